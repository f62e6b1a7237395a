namespace Kroxy.Mining;

/// <summary>A whole bone of one of the location's species.</summary>
public sealed class HiddenBone : HiddenFind
{
    public DigBonesDispenser.cDispenserBone Dispenser { get; private set; } = null!;

    public void Init(MineDig dig, GridPoint corner, DigBonesDispenser.cDispenserBone dealt)
    {
        (Dispenser, _SpriteRenderer.Object.Parent!.Name) = (dealt, dealt._Bone._ID);
        Lay(dig, corner, dealt._Bone._Width, dealt._Bone._Height, dealt._Bone.Sprite, dealt._Color);
    }

    // Into the chest and out of the queue in one save: whenever the game ends, the bone is in exactly one of them.
    protected override void Grant()
    {
        DigBonesDispenser.RemoveBone(Dispenser);
        SaveGame.File.AddBone(Dispenser._Bone);
        SaveGame.File.IncreaseBoneCounter(Dig.Location._ID, Dispenser._Bone._DinoID.ToString(), 1);
        MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.FindBones);
    }
}
