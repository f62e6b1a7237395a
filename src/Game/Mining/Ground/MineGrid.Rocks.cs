namespace Kroxy.Mining;

// Which rocks can still be moved where none falls.
public sealed partial class MineGrid
{
    /// <summary>Every place where a rock lies or may yet fly.</summary>
    readonly HashSet<GridPoint> m_vRockPaths = [];

    /// <summary>A rock hangs there, and neither a blast nor another rock can push it away, however the ground is dug.</summary>
    public bool IsRockStuck(GridPoint place)
    {
        if (Rules.GravityActive || !Holds(place, MineItem.EType.ROCK)) return false;
        if (!Array.Exists(m_vCells, CanGoOff)) return true;
        if (Array.Exists(m_vCells, HoldsGas)) return false;   // it can creep beside any rock

        m_vRockPaths.Clear();
        foreach (var cell in m_vCells)
            if (cell.HasItemType(MineItem.EType.ROCK)) m_vRockPaths.Add(cell.Place);
        int known;
        do
        {
            known = m_vRockPaths.Count;
            foreach (var cell in m_vCells)
                foreach (var way in Sides)
                    if (CanGoOff(cell) && DrivesAway(place, cell.Place, way)) return false;
        }
        while (m_vRockPaths.Count > known);   // a rock that has flown may lie beside the next blast
        return true;
    }

    static bool CanGoOff(MineCell cell) => cell is MineCell_SandBomb || cell.HasItemType(MineItem.EType.DYNAMITE);

    static bool HoldsGas(MineCell cell) => cell.HasItemType(MineItem.EType.GAS) || cell.HasItemType(MineItem.EType.CONTAINER);

    /// <summary>Whether a blast, or a rock that it sends this way, can push the rock on. Notes how far that one may fly.</summary>
    bool DrivesAway(GridPoint rock, GridPoint blast, GridPoint way)
    {
        if (!m_vRockPaths.Contains(blast + way)) return false;
        for (var place = blast + way; this[place] is not null; place += way)
        {
            if (place == rock && this[place + way] is not null) return true;
            m_vRockPaths.Add(place);
        }
        return false;
    }
}
