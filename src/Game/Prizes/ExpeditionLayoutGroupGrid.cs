namespace Kroxy.Prizes;

/// <summary>Lays its children out in centred rows, on a tray as high as they need.</summary>
public sealed class ExpeditionLayoutGroupGrid : Component
{
    /// <summary>The screen has room for no more: a dragon's many bones get smaller slots instead.</summary>
    const int MostRows = 2;

    public int _NumColumns = 4;

    /// <summary>Lies under the rows, and keeps its width.</summary>
    public Transform _Tray = null!;
    public float _TrayMargins;

    public void Refresh()
    {
        int columns = Math.Max(_NumColumns, (Object.Children.Count() + MostRows - 1) / MostRows);
        Transform.Scale = new((float)_NumColumns / columns);
        var rows = Object.Children.Select(child => child.Transform).Chunk(columns).ToList();
        float height = rows.Sum(GetRowMaxHeight), top = height / 2;
        _Tray.Size = _Tray.Size with { Y = height * Transform.Scale.Y + _TrayMargins };
        foreach (var row in rows)
        {
            float left = -row.Sum(element => element.Size.X) / 2;
            foreach (var element in row)
            {
                element.LocalPosition = new(left + element.Size.X / 2, top - GetRowMaxHeight(row) / 2);
                left += element.Size.X;
            }
            top -= GetRowMaxHeight(row);
        }
    }

    static float GetRowMaxHeight(Transform[] row) => row.Max(element => element.Size.Y);
}
