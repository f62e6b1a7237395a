namespace Kroxy.Server;

/// <summary>An island, its players, and their digs in order, from which everything else about a room follows.</summary>
sealed class RaceRoom
{
    public RaceRoom(int number, RaceMap map, List<string> players, List<(int Cell, int Seat)> digs)
    {
        (Number, Map, Players) = (number, map, players);
        CellsLeft = map.BoneAt.Values.CountBy(bone => bone).ToDictionary();
        foreach (var (cell, seat) in digs) Dig(cell, seat);
    }

    public int Number { get; }
    public RaceMap Map { get; }

    /// <summary>The names, by seat.</summary>
    public List<string> Players { get; }

    /// <summary>The seat that dug each open cell.</summary>
    public Dictionary<int, int> Diggers { get; } = [];

    /// <summary>Where each seat dug last.</summary>
    public Dictionary<int, int> LastDigs { get; } = [];

    /// <summary>How many cells still cover each bone.</summary>
    public Dictionary<int, int> CellsLeft { get; }

    public int BonesLeft => CellsLeft.Values.Count(cells => cells > 0);

    /// <summary>The seat that dug the last cell of each open bone, and so has won it.</summary>
    public Dictionary<int, int> Winners { get; } = [];

    public bool CanDig(int cell) => Map.IsDiggable(cell) && !Diggers.ContainsKey(cell);

    public MoveResult Dig(int cell, int seat)
    {
        Diggers.Add(cell, seat);
        LastDigs[seat] = cell;
        if (!Map.BoneAt.TryGetValue(cell, out int bone) || --CellsLeft[bone] > 0) return new(MoveResult.Dug, cell, 0);
        Winners.Add(bone, seat);
        return new(MoveResult.Bone, cell, bone);
    }
}
