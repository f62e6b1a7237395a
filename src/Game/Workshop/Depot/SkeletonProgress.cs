namespace Kroxy.Workshop;

/// <summary>How many bones a skeleton needs, how many are in it, and how many loose ones have a place waiting.</summary>
public readonly record struct SkeletonProgress(int Total, int Inserted, int Waiting)
{
    /// <summary>The loose bones would finish it.</summary>
    public bool IsReady => Waiting > 0 && Inserted + Waiting >= Total;

    public static SkeletonProgress Of(IReadOnlyCollection<string> needed, SaveFile.cBoneChest chest)
    {
        int inserted = 0, waiting = 0;
        foreach (var (bone, count) in needed.CountBy(bone => bone))
        {
            int placed = Math.Min(count, chest._ReconstructedDinoBones.GetValueOrDefault(bone)?.Count ?? 0);
            inserted += placed;
            waiting += Math.Min(count - placed, chest.GetBonesNo(bone));
        }
        return new(needed.Count, inserted, waiting);
    }
}
