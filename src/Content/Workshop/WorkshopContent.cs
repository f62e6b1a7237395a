/*
 * Sets up the workshop's data and scenes, adds rebuilt dinosaurs and the skeleton card to the
 * park, and stocks sample saves with bones. Register completes the bones before the species, whose
 * schemes read the paths written there.
 */
namespace Kroxy.Content;

/// <summary>The crates of bones and the rebuilding of dinosaurs.</summary>
public sealed class WorkshopContent : RoomContent
{
    public override Component Routes => new WorkshopRoutes();

    public override void Register()
    {
        Economy.Finish<BoneSO>(SkeletonLooks.Finish);
        Economy.Finish<DinosaurSO>(species => species._ReconstructionDino = SkeletonLooks.Of(species));
        WorkshopScene.Register();
        WorkshopSellingBox.Register();
    }

    public override void AddToPark(KroxyParkManager park)
    {
        park.Object.Add<RebuiltDinos>();
        var canvas = park.Object.Scene!.AddCanvas("SkeletonInfo", SortingLayers.Screen);
        canvas.Add(SkeletonCard.Fill(new KroxyPark_ReconstructionInfo(), canvas));
    }

    /// <summary>The species have bones left over: in turn a whole set and a spare, half a skeleton, or just two.</summary>
    public override void Furnish(SamplePark sample)
    {
        var gameplay = Shared.Gameplay;
        if (sample.Save._XPNum == 0) return;
        // Null when every species already has its cage; then just the housed ones are stocked.
        var newcomer = Array.Find(gameplay._Dinozaury, species => !sample.Save.isCageAvailable($"{species._ID}"));
        var housed = sample.Save._DinoCagesOrder.Select(id => gameplay.GetDino(id)!);
        // Cages 0, 1, 2, 3 get kinds 0, 1, 2, 0.
        foreach (var (index, species) in housed.Index()) Stock(sample.Save, species, kind: index % 3);
        if (newcomer is not null) Stock(sample.Save, newcomer, kind: 0);
    }

    static void Stock(SaveFile save, DinosaurSO species, int kind)
    {
        var (chest, bones) = (new SaveFile.cBoneChest(), species._AllBones);
        // For bones A, B, C, kind 0 gives A twice and B and C once; the other kinds give B and C.
        // A species therefore needs at least two bones, or the range throws.
        foreach (var bone in kind == 0 ? bones.Append(bones[0]) : bones[^2..])
            chest._Bones[bone._ID] = chest.GetBonesNo(bone._ID) + 1;
        // Records the first bone as already built in, beside the two still in the chest.
        if (kind == 1) chest._ReconstructedDinoBones[bones[0]._ID] = [0];
        save.SetBoneChest($"{species._ID}", chest);
    }
}
