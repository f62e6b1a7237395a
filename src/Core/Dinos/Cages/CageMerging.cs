/*
 * Begin takes two matching dinosaurs out of the cage and puts an effect in their place; when that
 * effect reports completion, EvMergeDinosCompleted drops both records, brings in the successor and
 * saves. The rule for a match lies in Suits, which both searches and Begin go through. Effects
 * under way share one list, and each leaves it in its own completion handler.
 */
using MergeData = Kroxy.Dinos.KroxyParkCell_Cage.MergeData;

namespace Kroxy.Dinos;

/// <summary>
/// Two equal dinosaurs become one of the next level. The save changes only at the very end, all at once:
/// a game that ends in the middle of a merge still has both.
/// </summary>
sealed class CageMerging(KroxyParkCell_Cage cage)
{
    readonly List<KroxyParkMergingDinoFX> m_vRunning = [];

    public int Count => m_vRunning.Count;

    List<KroxyParkCageDino> Dinos => cage.Residents.Active;

    public MergeData? FirstPair()
    {
        for (int first = 0; first < Dinos.Count; first++)
            for (int second = first + 1; second < Dinos.Count; second++)
                if (!Dinos[first].IsInjured && Suits(Dinos[first], Dinos[second])) return new(Dinos[first], Dinos[second]);
        return null;
    }

    /// <summary>
    /// The top level cannot merge: with 5 levels, two of level 4 may, two of level 5 may not. Only
    /// the partner's injury is tested here, so FirstPair tests the first one itself.
    /// </summary>
    public bool Suits(KroxyParkCageDino held, KroxyParkCageDino partner) =>
        partner != held && partner.Level == held.Level && held.Level < cage.DinoData.NumLevels
        && partner.IsSpecial == held.IsSpecial && !partner.IsInjured;

    public KroxyParkCageDino? PartnerFor(KroxyParkCageDino? held, float distance)
    {
        if (held is null) return null;
        KroxyParkCageDino? nearest = null;
        // The limit shrinks to the best distance so far: starting at 2, with partners at 1.5, 1.8
        // and 0.9, the first is taken, the second refused and the third wins.
        foreach (var dino in Dinos)
            if (Suits(held, dino) && !dino.IsGrabbed && dino.DistanceTo(held) < distance)
                (nearest, distance) = (dino, dino.DistanceTo(held));
        return nearest;
    }

    public void Begin(MergeData merge)
    {
        // One who is already in another merge would be spent twice.
        if (!Dinos.Contains(merge._Dino1) || !Dinos.Contains(merge._Dino2) || !Suits(merge._Dino1, merge._Dino2)) return;
        TakeOut(merge._Dino1);
        TakeOut(merge._Dino2);
        var effect = cage.ParkManager._FXMergingTemplate.Instantiate(cage.Object, merge._Dino1.Position);
        m_vRunning.Add(effect);
        effect.EventMergingCompleted += EvMergeDinosCompleted;
        effect.Run(merge);
        // This has to follow Run, which sets the MergeData that is read there.
        OrderPictures(effect);
        KroxyParkCell_Cage.EventMergingBegin.FastInvoke(cage, merge);
    }

    /// <summary>
    /// Skip raises the completion event, whose handler removes the effect, so the first entry is a
    /// different one each round and the loop ends.
    /// </summary>
    public void FinishAll()
    {
        while (m_vRunning.Count > 0) m_vRunning[0].Skip();
    }

    static DinosaurDecorations? ClothesOf(KroxyParkCageDino dino) => dino.Object.GetInChildren<DinosaurDecorations>(true);

    /// <summary>The burst and the newcomer are painted while the two still dance.</summary>
    void OrderPictures(KroxyParkMergingDinoFX effect)
    {
        var next = cage.DinoData.GetSkeletalTemplate(levelIndex: effect.MergeData._Dino1.Level);
        Template?[] coming = [next, effect._FXMergingCompletedTemplate, cage.ParkManager._FXNewDinoConfetti];
        Pictures.Order(coming.OfType<Template>().Select(template => template.Prototype));
    }

    void TakeOut(KroxyParkCageDino dino)
    {
        dino.SelectedToMerge = false;
        ClothesOf(dino)?.ReturnAllDecorations(cage._DressRoom.Transform);
        // The object is only hidden for now, because the running effect and Retire still need it
        // and its record.
        cage.RemoveDino(dino, destroy: false);
        dino.Object.SetActive(false);
    }

    void EvMergeDinosCompleted(KroxyParkMergingDinoFX effect)
    {
        var merge = effect.MergeData;
        m_vRunning.Remove(effect);
        KroxyParkCell_Cage.EventMergingCompleted.FastInvoke(cage, merge);
        Retire(merge._Dino1);
        Retire(merge._Dino2);
        cage.Arrivals.AddDinoFromMerging(merge);
        SaveGame.SaveDressRoom();
        SaveGame.Save();
        // The board counts the records, so it is told after they have changed.
        cage._InfoBoard.EvNewDinoInCage();
    }

    void Retire(KroxyParkCageDino dino)
    {
        cage.SaveData.RemoveDino(dino.SaveData);
        SaveGame.DressRoomFile.ReleaseDinoItems(dino.GUID);
        dino.Object.Destroy();
    }
}
