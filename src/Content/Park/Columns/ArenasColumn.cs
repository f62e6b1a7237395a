namespace Kroxy.Content;

/// <summary>Column -6: the two arenas.</summary>
static class ArenasColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        var (back, front) = cell.TwoPlots(backOn: -1);
        ArenaOnlineContent.House(cell, back);
        ArenaContent.House(cell, front);
    }
}
