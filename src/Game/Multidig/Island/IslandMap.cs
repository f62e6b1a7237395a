namespace Kroxy.Multidig;

/// <summary>What is known of an island's land. A cell is numbered x + y * width, from the lower left.</summary>
public sealed class IslandMap(MultiDigIslandSO island, bool bigBones)
{
    public int Width => island._Width;
    public int Height => island._Height;
    public int Size => Width * Height;

    /// <summary>The cells that have been dug, and the slots of those who dug them.</summary>
    public Dictionary<int, int> Dug { get; } = [];

    /// <summary>The cells that something stands on, and the lot that picks its look.</summary>
    public Dictionary<int, int> Decorations { get; } = [];

    public List<BuriedBone> Bones { get; } = [];

    /// <summary>Nothing is left to do: no bone to pay for, and no untouched ground for the pickaxes that the player still has.</summary>
    public bool IsDugUp(int pickaxesLeft) => pickaxesLeft > 0
        ? Dug.Count + Decorations.Count >= Size : !Bones.Exists(bone => bone.State == BuriedBone.EState.Buried);

    public GridPoint PlaceOf(int cell) => new(cell % Width, cell / Width);

    /// <summary>In cells, with the middle of the first at the origin.</summary>
    public Vector2 MiddleOf(int cell) => new(cell % Width, cell / Width);

    /// <summary>Null beside the island.</summary>
    public int? CellAt(GridPoint place) =>
        place is { X: >= 0, Y: >= 0 } && place.X < Width && place.Y < Height ? place.X + place.Y * Width : null;

    /// <summary>Begins anew with these bones. Those that do not belong here are left out.</summary>
    /// <param name="boneAt">The bone below each cell, if a server has said so; it decides over the bone's size here.</param>
    public void Bury(IEnumerable<MultiDigView.cServerBone> bones, Dictionary<int, int>? boneAt = null)
    {
        Bones.Clear();
        foreach (var record in bones)
            if (island._Dinosaur?.GetBone(record.id ?? "") is { } bone
                && (boneAt is null ? CellsUnder(record, bone) : CellsOf(record.index, boneAt)) is { Length: > 0 } cells)
                Bones.Add(new(record, bone, cells));
    }

    /// <summary>Begins anew with these pairs of a cell and a lot.</summary>
    public void Decorate(IReadOnlyList<int> pairs)
    {
        Decorations.Clear();
        for (int i = 0; i + 1 < pairs.Count; i += 2)
            if (pairs[i] >= 0 && pairs[i] < Size) Decorations[pairs[i]] = pairs[i + 1] & int.MaxValue;
    }

    /// <summary>Where nothing lies, stands or has been dug.</summary>
    public List<int> FreeCells()
    {
        var bones = Bones.SelectMany(bone => bone.Cells).ToHashSet();
        return [.. Enumerable.Range(0, Size)
            .Where(cell => !bones.Contains(cell) && !Dug.ContainsKey(cell) && !Decorations.ContainsKey(cell))];
    }

    /// <summary>All places within two steps of the cells that this player has dug.</summary>
    public HashSet<GridPoint> ExploredBy(int slot)
    {
        HashSet<GridPoint> explored = [];
        foreach (int cell in Dug.Where(dug => dug.Value == slot).Select(dug => dug.Key))
            for (int x = -2; x <= 2; x++)
                for (int y = -2; y <= 2; y++)
                    if (x * x + y * y <= 4) explored.Add(PlaceOf(cell) + new GridPoint(x, y));
        return explored;
    }

    /// <summary>How many whole cells the nearest buried bone is away; none if there is none.</summary>
    public int? DistanceToBone(int from)
    {
        float? nearest = null;
        foreach (var bone in Bones)
        {
            if (bone.State != BuriedBone.EState.Buried) continue;
            foreach (int cell in bone.Cells)
                nearest = MathF.Min(nearest ?? float.MaxValue, Vector2.Distance(MiddleOf(from), MiddleOf(cell)));
        }
        return (int?)nearest;
    }

    int[] CellsOf(int bone, Dictionary<int, int> boneAt) =>
        [.. boneAt.Where(spot => spot.Value == bone && spot.Key >= 0 && spot.Key < Size).Select(spot => spot.Key).Order()];

    int[]? CellsUnder(MultiDigView.cServerBone record, BoneSO bone)
    {
        if (record.pi < 0) return null;
        var (x, y) = PlaceOf(record.pi);
        int[] cells = [.. Footprint(bone, bigBones, record.r).Select(step => CellAt(new(x + step.x, y + step.y)) ?? -1)];
        return cells.Contains(-1) ? null : cells;
    }

    /// <summary>The steps from a bone's anchor to each of its cells.</summary>
    internal static XYOffset[] Footprint(BoneSO bone, bool big, bool turned)
    {
        var steps = big ? bone.GetOffsetsBig() : bone.GetOffsets();
        return turned ? Array.ConvertAll(steps, step => new XYOffset(step.y, step.x)) : steps;
    }
}
