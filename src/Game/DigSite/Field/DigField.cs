/*
 * Fills the site's cells for one dig, in passes run by GenerateField. True parts go first, as
 * their layout assumes an empty field; decoys and coins take cells still free, then stones are
 * laid, and finds such as bills and eggs look for a free cell with a stone. The passes ask the
 * site's cells anew instead of sharing a list, so their order matters. Countdowns in the save
 * decide when ordinary trash and eggs are due.
 */
namespace Kroxy.DigSite;

/// <summary>Buries everything that one dig holds. Each pass finds the cells as the passes before have left them.</summary>
sealed class DigField(KroxyDigSiteManager site)
{
    const int StonesInFirstDig = 3, MostEggsForAnother = 2, MostPiggyBanks = 3;

    readonly LocationSO m_pLocation = site.SelectedLocation;
    readonly bool m_bIntroCompleted = site._TutorialContrainer[KroxyTutorialSO.eTutorialID.Intro].IsCompleted;
    readonly KroxyTutorialSO m_pFirstEgg = site._TutorialContrainer[KroxyTutorialSO.eTutorialID.FirstEgg];

    static SaveFile Save => SaveGame.File;

    public void GenerateField(List<BoneBox> boxes)
    {
        var trueAnchors = BuryTrueParts([.. boxes.SelectMany(box => box.GetTrueElements())]);
        BuryDecoys([.. boxes.SelectMany(box => box.GetFalseElements())]);
        BuryCoins();
        LayStones(trueAnchors);
        if (m_bIntroCompleted && Dice.Value < site._Gameplay._BillSlotProbabity)
            PlaceCollectable(Any(FindFreeStones()), site._DigBillTemplate);
        // Must come before the question below: an active first egg keeps trash out of this dig.
        // The site has room for one BuriedTutorial, which BuryTrash and BuryEgg both set.
        m_pFirstEgg.StartTutorial();
        if (!m_pFirstEgg.IsActive) BuryTrash();
        if (m_pFirstEgg.IsCompleted && Dice.Value <= site._ProbExtraTool)
            Place(Any(FindFreeStones()), site._DigJunkPickaxeTemplate)?.AttachJunk(site._ExtraPickaxeTrash);
        BuryEgg();
        if (site._PiggUnlocked.Value) BuryPiggyBanks();
        if (m_bIntroCompleted && site._SpecialEventCandiesEnabled.Value)
            PlaceCollectable(Any(FindFreeStones()), site._DigXMasTemplates.RandomItem());
    }

    /// <summary>
    /// Null passes on through Place, so a full field yields fewer things and no error.
    /// </summary>
    static KroxyDigSiteCell? Any(List<KroxyDigSiteCell> cells) => cells.Count > 0 ? cells.RandomItem() : null;

    /// <summary>A stone does not count as a thing.</summary>
    List<KroxyDigSiteCell> FindFreeCells() => site.Cells.FindAll(cell => !cell.HasPickableObject);

    List<KroxyDigSiteCell> FindFreeStones() => FindFreeCells().FindAll(cell => cell.HasStone);

    /// <summary>Returns each part's first cell, once for every cell that the part covers.</summary>
    List<KroxyDigSiteCell> BuryTrueParts(List<BoneBox.cBonePart> parts)
    {
        // The repeats weigh the choice of the first stone: with parts of 3 cells and 1 cell, the
        // larger gets it 3 times in 4.
        List<KroxyDigSiteCell> anchors = [];
        foreach (var (part, anchor) in BoneLayout.Arrange(parts))
        {
            PlaceBone(part, anchor, isTrue: true);
            anchors.AddRange(Enumerable.Repeat(site.CellAt(anchor)!, part.GetOffsets().Length));
        }
        return anchors;
    }

    void BuryDecoys(List<BoneBox.cBonePart> decoys)
    {
        // The upper bound is exclusive: 1 and 3 give one or two decoys. Room is sought anew for
        // each, after the one before has been placed; a decoy that fits nowhere is skipped without
        // a substitute.
        foreach (var decoy in decoys.Take(Dice.Range(m_pLocation._FalseBonesNoMin, m_pLocation._FalseBonesNoMax)))
            if (BoneLayout.findFreeBoneCells(decoy, cell => !site.CellAt(cell)!.HasPickableObject) is [_, ..] anchors)
                PlaceBone(decoy, anchors.RandomItem(), isTrue: false);
    }

    void BuryCoins()
    {
        // Takes the last entry already reached, so the list must ascend by startingXP: with starts
        // of 0, 100 and 500, a player at 250 gets the second.
        var coins = site._DigCoinTemplates
            .LastOrDefault(entry => entry.startingXP <= site._XPNo.RealValue, site._DigCoinTemplates[0]);
        for (int left = Dice.Range(m_pLocation._CoinsNoMin, m_pLocation._CoinsNoMax); left > 0; left--)
            PlaceCollectable(Any(FindFreeCells()), coins._DigCoinTemplates.RandomItem());
    }

    /// <summary>The first stone always lies on a true part.</summary>
    void LayStones(List<KroxyDigSiteCell> trueAnchors)
    {
        int count = m_bIntroCompleted ? Dice.Range(m_pLocation._StonesNoMin, m_pLocation._StonesNoMax) : StonesInFirstDig;
        for (int i = 0; i < count; i++)
        {
            // Later stones go to any cell without one, and laying ends early once all cells have
            // theirs.
            var places = i == 0 && trueAnchors.Count > 0 ? trueAnchors : site.Cells.FindAll(cell => !cell.HasStone);
            if (Any(places) is not { } cell) return;
            var stone = m_pLocation.DigStoneTemplate!.Instantiate(cell.Object, name: "Stone").Get<KroxyDigSiteObject_Stone>()!;
            stone.Init(site, cell.DigSitePosition);
            cell.AttachStone(stone);
        }
    }

    /// <summary>A tutorial's find lies open, and so does the player's very first.</summary>
    void BuryTrash()
    {
        // A waiting tutorial leaves the trash countdown untouched. Otherwise it drops by one per
        // call: from 3, the third call reaches 0 and tries to bury. It is not reset here, so the
        // next call tries again.
        if (RefreshCollectableTutorials() is { } tutorial)
        {
            if (Place(Any(FindFreeCells()), site._DigJunkTemplate, bRemoveStone: true) is not { } find) return;
            find.AttachJunk(tutorial._Collectable);
            (site.BuriedTutorial, site.TutorialCell) = (tutorial, site.CellAt(find.DigSitePosition));
        }
        else if (--Save._NextTrashEvent < 1 && DigFinds.PullAvailableTrashItem(m_pLocation) is { } kind)
            Place(Any(FindFreeStones()), site._DigJunkTemplate, bRemoveStone: Save._Trashe.Count == 0)?.AttachJunk(kind);
    }

    KroxyTutorial_DigSiteCollectable? RefreshCollectableTutorials()
    {
        site._TutorialContrainer_Collectables.StartAll();
        return site._TutorialContrainer_Collectables._Items.OfType<KroxyTutorial_DigSiteCollectable>()
            .FirstOrDefault(tutorial => tutorial is { IsActive: true, IsCollectableCollected: false });
    }

    void BuryEgg()
    {
        if (m_pFirstEgg.IsCompleted && Save._Eggs.getCount() <= MostEggsForAnother)
        {
            // The countdown runs only while the player holds two eggs or fewer. A cell is found
            // before NextEgg is asked, since that may draw an egg and store it in the save.
            if (--Save._NextEggEvent >= 1 || Any(FindFreeStones()) is not { } cell) return;
            if (DigFinds.NextEgg(site._Gameplay, m_pLocation) is var (kind, species))
                Place(cell, site._DigEggTemplate)!.AttachEgg(kind, species);
        }
        else if (m_pFirstEgg is KroxyTutorial_DigSiteCollectable { IsActive: true, IsCollectableCollected: false } tutorial)
        {
            if (Place(Any(FindFreeCells()), site._DigEggTemplate, bRemoveStone: true) is not { } egg) return;
            egg.AttachEgg(site._FirstEgg, site._FirstEggDino);
            (site.BuriedTutorial, site.TutorialCell) = (tutorial, site.CellAt(egg.DigSitePosition));
        }
    }

    /// <summary>A bank may share its stone with anything else.</summary>
    void BuryPiggyBanks()
    {
        // Each bank takes its stone off this list, so no two banks share one.
        var stones = site.Cells.FindAll(cell => cell.HasStone);
        for (int left = Dice.Range(0, MostPiggyBanks + 1); left > 0 && stones.Count > 0; left--)
            PlaceCollectable(stones.RemoveRandom(), site._DigPiggyTemplate);
    }

    void PlaceBone(BoneBox.cBonePart part, GridPoint anchor, bool isTrue)
    {
        // The anchor must leave every offset inside the grid, as BoneLayout's anchors do.
        var cells = Array.ConvertAll(part.GetOffsets(), offset => site.CellAt(anchor, offset)!);
        // Centres the picture between the first and last cell, though the object hangs on the
        // first cell alone.
        var middle = cells[0].Area.Union(cells[^1].Area).Center;
        var bone = site._DigBone.Instantiate(cells[0].Object, middle, name: isTrue ? "TruePart" : "Decoy");
        bone.Init(site, anchor);
        bone.AttachBone(part._BonePart, m_pLocation._BoneRandomRotation, m_pLocation._BonesColor, isTrue);
        foreach (var cell in cells)
        {
            cell.AttachDigSiteObject(bone, bRemoveStone: isTrue);
            bone.AttachDigCell(cell);
        }
    }

    void PlaceCollectable(KroxyDigSiteCell? cell, KroxyDigSiteManager.cTreasure treasure)
    {
        if (Place(cell, treasure._Template) is { } thing) (thing._Type, thing._ItemsNo) = (treasure._Type, treasure._ItemsNo);
    }

    /// <summary>Buries a thing below all else in a cell. Without a cell there is no thing.</summary>
    T? Place<T>(KroxyDigSiteCell? cell, Template<T> template, bool bRemoveStone = false) where T : KroxyDigSiteObject
    {
        if (cell is null) return null;
        var thing = template.Instantiate(cell.Object, name: template.Name);
        // The stone is already a child of the cell, so the thing has to move in front of it in
        // sibling order.
        thing.Object.SiblingIndex = 0;
        thing.Init(site, cell.DigSitePosition);
        cell.AttachDigSiteObject(thing, bRemoveStone);
        return thing;
    }
}
