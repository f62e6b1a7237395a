namespace Kroxy.DigSite;

/// <summary>One dig, from dealing its bones to the way out. Digging again loads the scene anew.</summary>
public sealed class KroxyDigSitePage : Component
{
    /// <summary>The pause before leaving: plain, or so long for each cell with a missed part and a moment more.</summary>
    const float LeaveSeconds = 0.5f, SecondsPerMissedCell = 0.3f, LongestReveal = 2.5f, SecondsAfterReveal = 0.4f;

    public static QelEvent<KroxyDigSitePage> EventInitCompleted;

    /// <summary>A box's bone is in its chest and saved; the second follows when that was the last box.</summary>
    public static QelEvent<KroxyDigSitePage> EventBoxFull, EventAllBoxesFull;
    public static QelEvent<KroxyDigSitePage> EventButtonExitPressed;

    /// <summary>All is settled and saved: the navigator may take the player away.</summary>
    public static QelEvent<KroxyDigSitePage> EventReturnToPark, EventDigAgain;

    /// <summary>How many digs are left until the next one with a single box.</summary>
    public static int m_nNextGameWithOneBox;

    public KroxyDigSiteManager _DigSiteManager = null!;
    public GameplaySO _Gameplay = null!;

    /// <summary>The stones broken for the team's challenge.</summary>
    public IntVariable _StonesNo = null!;
    public PiasekManager _PiasekManager = null!;
    public DigSiteSkin _Skin = null!;
    public ItemsBox _ItemBox = null!;
    public BoneBoxRow _Boxes = null!;
    public AudioClip _SfxBoxFull = null!;
    public KroxyDigSiteToolsManager _ToolsManager = null!;
    public CollectedDigItemsSet _CollectedItemsSet = null!;
    public KroxyTutorialSO _TutorialIntro = null!;
    public DigSiteIntro _Intro = null!;

    readonly NetTransporterContainer m_pTransporterContainer = new();
    List<BoneBox> m_vBoneBoxes = [];

    public LocationSO SelectedLocation { get; set; } = null!;

    /// <summary>Something lies in a box that is not full yet, and is lost with the dig.</summary>
    public bool HasBegunBox => m_vBoneBoxes.Exists(static box => box.IsBegun);

    /// <summary>Off after a find that the mentor wants to show in the park.</summary>
    public bool DigAgainEnabled { get; set; } = true;

    public LocationSO GetSelectedLocation() => _Gameplay.GetLocation(SaveGame.File.SelectedLocationID) ?? _Gameplay._Lokacje[0];

    public void OpenItemBoxLid() => _ItemBox.OpenItemBoxLid();

    public void InitDigSite()
    {
        _CollectedItemsSet.Clear();
        SelectedLocation = GetSelectedLocation();
        CountDig();
        _Skin.Show(SelectedLocation);
        m_vBoneBoxes = _Boxes.Fill(DealBones(), SelectedLocation._BonesColor, EvBoxFull);
        _DigSiteManager.Clear();
        _PiasekManager.ClearMask();
        _DigSiteManager.InitSite(SelectedLocation, m_vBoneBoxes);
        _ToolsManager.Init();
        if (!_TutorialIntro.IsCompleted) _Intro.Begin();
        EventInitCompleted.FastInvoke(this);
    }

    public void SaveDataForExit()
    {
        CoopReport.SendStones(_StonesNo.Value, Object, m_pTransporterContainer);
        foreach (var box in m_vBoneBoxes) box.DropIncompleteBones();
        DigBonesDispenser.Cleanup(SelectedLocation);
        SaveGame.Save();
    }

    protected override void OnCreated()
    {
        KroxyDigSiteButtonExit.EventPressed.Listen(this, EvButtonExitPressed);
        DialogDigSiteExit.EventButtonDigAgainPressed.Listen(this, () => StartRoutine(Leave(digAgain: true)));
        DialogDigSiteExit.EventButtonReturnToParkPressed.Listen(this, () => StartRoutine(Leave(digAgain: false)));
        KroxyTutorial_DigSiteCollectable.EventCollectableCompleted.Listen(this, find =>
            DigAgainEnabled = !find._ForceReturnToPark);
    }

    protected override void OnStarted() => InitDigSite();

    protected override void OnDestroyed() => m_pTransporterContainer.OnDestroyed();

    void CountDig()
    {
        SaveGame.File._GamesNoCounter++;
        SaveGame.File._LocationVisitCounter.Add(SelectedLocation._ID, 1);
        StartRoutine(CountFirstScratch());
    }

    /// <summary>Coming and going is no dig.</summary>
    IEnumerator<Wait> CountFirstScratch()
    {
        yield return Wait.Until(() => _DigSiteManager.Cells.Exists(static cell => cell.isDigged));
        MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.DigExpeditions);
    }

    List<DigBonesDispenser.cDispenserBone> DealBones()
    {
        var dealt = DigBonesDispenser.GetBones(SelectedLocation, DrawNumBoxes(SelectedLocation));
        if (_TutorialIntro.IsCompleted) return dealt;
        return [.. _Gameplay._TutorialDino._Bones.Select(bone => new DigBonesDispenser.cDispenserBone
        {
            _Bone = bone, _Location = SelectedLocation, _Color = SelectedLocation._BonesColor,
        })];
    }

    /// <summary>Where a single box is possible at all, it comes only now and then.</summary>
    public static int DrawNumBoxes(LocationSO location)
    {
        if (location._RealBonesNoMin != 1) return Dice.Range(location._RealBonesNoMin, location._RealBonesNoMax + 1);
        if (--m_nNextGameWithOneBox >= 0) return Dice.Range(2, location._RealBonesNoMax + 1);
        m_nNextGameWithOneBox = Dice.Range(4, 9);
        return 1;
    }

    // Into the chest and out of the queue in one save: whenever the game ends, the bone is in exactly one of them.
    void EvBoxFull(BoneBox box)
    {
        var (save, species) = (SaveGame.File, box.Bone._Bone._DinoID.ToString());
        save.AddBone(box.Bone._Bone);
        save.IncreaseBoneCounter(SelectedLocation._ID, species, 1);
        MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.FindBones);
        DigBonesDispenser.RemoveBone(box.Bone);
        SaveGame.Save();

        KroxySfxManager.PlayOnceSfx(_SfxBoxFull);
        EventBoxFull.FastInvoke(this);
        if (m_vBoneBoxes.TrueForAll(each => each.BoxFull)) EventAllBoxesFull.FastInvoke(this);
    }

    void EvButtonExitPressed()
    {
        _DigSiteManager.IsDigSiteActive = false;
        EventButtonExitPressed.FastInvoke(this);
    }

    /// <summary>What was missed shows itself for a moment first.</summary>
    IEnumerator<Wait> Leave(bool digAgain)
    {
        SaveDataForExit();
        _DigSiteManager.CloseSite();
        using var hold = KroxyGameInput.Hold(this);
        yield return Wait.Seconds(_DigSiteManager.isTrueBonesLeft()
            ? MathF.Min(SecondsPerMissedCell * _DigSiteManager.ShowTrueBones(), LongestReveal) + SecondsAfterReveal
            : LeaveSeconds);
        (digAgain ? EventDigAgain : EventReturnToPark).FastInvoke(this);
    }
}
