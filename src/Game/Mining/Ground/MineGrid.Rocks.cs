namespace Kroxy.Mining;

// Which rocks can still be moved where none falls.
public sealed partial class MineGrid
{
    /// <summary>A rock hangs there for good: no blast can push it away, nor drive another rock against it.</summary>
    public bool IsRockStuck(GridPoint place)
    {
        if (Rules.GravityActive || !Holds(place, MineItem.EType.ROCK)) return false;
        if (Array.Exists(m_vCells, HoldsGas)) return !Array.Exists(m_vCells, CanGoOff);   // it can creep beside any rock
        foreach (var side in Sides)
        {
            if (this[new(place.X - side.X, place.Y - side.Y)] is null) continue;   // the wall is behind it
            for (var rock = place; this[rock + side] is { } next; rock += side)
                if (CanGoOff(next) && Holds(rock, MineItem.EType.ROCK)) return false;
        }
        return true;
    }

    static bool CanGoOff(MineCell cell) => cell is MineCell_SandBomb || cell.HasItemType(MineItem.EType.DYNAMITE);

    static bool HoldsGas(MineCell cell) => cell.HasItemType(MineItem.EType.GAS) || cell.HasItemType(MineItem.EType.CONTAINER);
}
