namespace Kroxy.DigSite;

/// <summary>Finds room in the grid for bone parts.</summary>
public static class BoneLayout
{
    const int Width = KroxyDigSiteManager.m_nNumCellsWidth, Height = KroxyDigSiteManager.m_nNumCellsHeight;
    const int RandomTries = 20;

    /// <summary>A place in an empty field for every part. Where chance leaves one without room, all are laid anew.</summary>
    public static List<(BoneBox.cBonePart Part, GridPoint Anchor)> Arrange(List<BoneBox.cBonePart> parts)
    {
        for (int i = 0; i < RandomTries; i++)
            if (Lay(parts.OrderBy(_ => Dice.Value), Dice.Pick) is var laid && laid.Count == parts.Count) return laid;
        return Lay(parts.OrderByDescending(part => part.GetOffsets().Length), anchors => anchors[0]);
    }

    /// <summary>Every upper left cell from which the part lies on free cells only, row by row.</summary>
    public static List<GridPoint> findFreeBoneCells(BoneBox.cBonePart part, Func<GridPoint, bool> isFree)
    {
        var footprint = part.GetOffsets();
        List<GridPoint> anchors = [];
        for (int y = 0; y + footprint[^1].y < Height; y++)
            for (int x = 0; x + footprint[^1].x < Width; x++)
                if (Array.TrueForAll(footprint, cell => isFree(new(x + cell.x, y + cell.y)))) anchors.Add(new(x, y));
        return anchors;
    }

    static List<(BoneBox.cBonePart, GridPoint)> Lay(
        IEnumerable<BoneBox.cBonePart> parts, Func<IReadOnlyList<GridPoint>, GridPoint> choose)
    {
        List<(BoneBox.cBonePart, GridPoint)> laid = [];
        HashSet<GridPoint> taken = [];
        foreach (var part in parts)
        {
            if (findFreeBoneCells(part, cell => !taken.Contains(cell)) is not [_, ..] anchors) continue;
            var anchor = choose(anchors);
            taken.UnionWith(part.GetOffsets().Select(cell => new GridPoint(anchor.X + cell.x, anchor.Y + cell.y)));
            laid.Add((part, anchor));
        }
        return laid;
    }
}
