namespace Kroxy.Mining;

/// <summary>What the grids of one theme are made of.</summary>
public sealed class MineGround : Asset
{
    public Dictionary<MineCellType, Template<MineCell>> _Cells = [];

    /// <summary>The kinds that are an empty cell with a thing in it.</summary>
    public Dictionary<MineCellType, Template<MineItem>> _Items = [];

    /// <summary>The colour of its crumbs.</summary>
    public Color _Dust = Color.White;
}
