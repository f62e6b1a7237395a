namespace Kroxy.Tests.Keeper;

// What hands learn in the first minutes of the game.
sealed partial class Hands
{
    /// <summary>How high a carried bone hangs above the finger.</summary>
    static readonly Vector2 AboveFinger = new(0, 133);

    /// <summary>Whether the skeleton has a place left for this bone, and the cage for its dinosaur.</summary>
    public static bool Fits(BoneInventoryElement bone) =>
        bone is { CanBeCarried: true, Page.CanReconstructDino: true } && SocketOf(bone) is not null;

    public void Fit(BoneInventoryElement bone)
    {
        var socket = Screen.PointOf(SocketOf(bone)!.Object);
        Carry(Screen.PointOf(bone.Object), () => socket - AboveFinger, 0.8f);
    }

    /// <summary>Drags one dinosaur onto its twin, and sees what comes of it.</summary>
    public void Merge(KroxyParkCell_Cage cage)
    {
        if (cage.GetDinosToMerge() is not var (held, partner)) return;
        Carry(PointOn(held), () => partner.IsAlive ? PointOn(partner) : Input.Pointer.Position, 1);
        Until(() => !cage.IsAlive || cage.NumMergingDinos == 0, 8);

        static Vector2 PointOn(KroxyParkCageDino dino) =>
            dino.ParkManager.ParkToScreenPoint(dino.Position + new Vector2(0, dino._Posture.GripHeight));
    }

    static BoneSlot? SocketOf(BoneInventoryElement bone) => Array.Find(bone.Page.DinoBones, place =>
        place._Sprite == bone.Bone.Sprite && !Array.Exists(place._Pieces, piece => piece.Enabled));
}
