namespace Kroxy.Prizes;

/// <summary>Lays its children out in centred rows, on a tray as high as they need.</summary>
public sealed class ExpeditionLayoutGroupGrid : Component
{
    public int _NumColumns = 4;

    /// <summary>Lies under the rows, and keeps its width.</summary>
    public Transform _Tray = null!;
    public float _TrayMargins;

    public void Refresh()
    {
        var rows = Object.Children.Select(child => child.Transform).Chunk(_NumColumns).ToList();
        float height = rows.Sum(GetRowMaxHeight), top = height / 2;
        _Tray.Size = _Tray.Size with { Y = height + _TrayMargins };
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
