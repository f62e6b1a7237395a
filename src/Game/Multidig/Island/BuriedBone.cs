namespace Kroxy.Multidig;

/// <summary>One bone of an island, and whose it is.</summary>
public sealed class BuriedBone(MultiDigView.cServerBone record, BoneSO bone, int[] cells)
{
    public enum EState
    {
        /// <summary>Still to be won, though parts of it may show already.</summary>
        Buried,

        /// <summary>The player's: in the chest, and waiting on the island to be picked up.</summary>
        Won,

        /// <summary>Only its hole is left.</summary>
        Gone,
    }

    public EState State { get; set; }

    /// <summary>The bone's number among those of the island, from 1.</summary>
    public int Index => record.index;

    public BoneSO Bone => bone;

    /// <summary>The cells that it lies under, row after row from its anchor.</summary>
    public IReadOnlyList<int> Cells => cells;

    /// <summary>Whether it lies turned by a quarter.</summary>
    public bool IsTurned => record.r;

    /// <summary>Puts it into its chest for good; on the island it waits to be picked up.</summary>
    public void Win()
    {
        State = EState.Won;
        SaveGame.File.AddBone(bone);
        MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.FindBones);
    }
}
