namespace Kroxy.Engine;

/// <summary>Shows a list of any length in an upright scroll view with only as many rows as can be seen at once.</summary>
public sealed class RecycledRows : Component
{
    /// <summary>Called to fill a row with the entry of an index, whenever it comes to stand for another one.</summary>
    public readonly CallList<(SceneObject Row, int Index)> _Fill = new();

    readonly List<(SceneObject Row, int Index)> m_vRows = [];

    public ScrollView View { get; set; } = null!;

    /// <summary>The inactive object that every row is a copy of; it hangs from the top of the content.</summary>
    public SceneObject Pattern { get; set; } = null!;

    /// <summary>From the top of one row to the top of the next.</summary>
    public float Pitch { get; set; } = 120;

    /// <summary>The length of the list. Setting it has all rows filled anew.</summary>
    public int Count
    {
        get;
        set
        {
            field = value;
            View.Content.Size = View.Content.Size with { Y = value * Pitch };
            if (View.Offset.Y > View.Range.Y) View.VerticalPosition = 0;
            for (int i = 0; i < m_vRows.Count; i++) m_vRows[i] = (m_vRows[i].Row, -1);
        }
    }

    protected override void Arrange()
    {
        int needed = Math.Min(Count, Maths.Ceiling(View.Transform.Size.Y / Pitch) + 1);
        while (m_vRows.Count < needed) m_vRows.Add((Copier.Copy(Pattern, View.Content.Object, name: Pattern.Name), -1));

        int first = Math.Clamp(Maths.Floor(View.Offset.Y / Pitch), 0, Count - needed);
        for (int index = first; index < first + m_vRows.Count; index++)
        {
            var (row, shown) = m_vRows[index % m_vRows.Count];
            row.SetActive(index < Count);
            if (shown == index || index >= Count) continue;
            m_vRows[index % m_vRows.Count] = (row, index);
            row.Transform.AnchoredPosition = Pattern.Transform.AnchoredPosition - new Vector2(0, index * Pitch);
            _Fill.Invoke((row, index));
        }
    }
}
