/*
 * Runs the screen where a skeleton is put together. OnStarted unpacks the order and calls Init,
 * which loads the bone chest, builds the skeleton and sets one element on the truck for each bone
 * of the species. Elements and dragged bones then work through this page: they count from
 * BoneChest, place into ReconstructedDino and ask CanReconstructDino and IsClosing before a bone
 * goes in. SaveChest writes the chest back when the player leaves or the dinosaur is done.
 * DinoCompleted saves the new dinosaur first and announces it to the park after a delay.
 */
namespace Kroxy.Workshop;

/// <summary>The screen on which the bones of one species go from the truck into its skeleton, until that is a dinosaur.</summary>
public sealed class KroxyReconstructionPage : Component
{
    /// <summary>A rebuilt dinosaur, in its cage's record already, goes to the park. The flag marks the first one.</summary>
    public static QelEvent<bool, DinosaurSO, SaveFile.cZooDino> EventDinoCompleted;

    public static QelEvent<KroxyReconstructionPage> EventAllAvailableBonesPlaced;
    public static QelEvent EventButtonBackPressed;

    public GameplaySO _Gameplay = null!;
    public KroxyReconstructionPage_Car _Car = null!;
    public KroxyReconstructionSellingBones _SellingBones = null!;
    public Template<BoneInventoryElement> _ElementTemplate = null!;
    public Template<DraggedBone> _DragItemTemplate = null!;
    public SceneObject _DinoRoot = null!, _DragRoot = null!, _DinoCompletedFX = null!;
    public Button _ExitButton = null!;
    public ObjectInOutGroup _ExitButtonInOut = null!;

    /// <summary>The sign that says the cage is full.</summary>
    public SceneObject _DinoRootMax = null!;
    public ClipPlayer _DinoRootMaxShakeAnim = null!;
    public Color _BonesColorCanNotPlace = Color.White;

    public AudioClip? _DinoRootMaxShakeSfx, _SfxDinoCompleted, _SfxDinoFirstTimeCompleted;
    public KroxyTutorialSO _TutoriaIntro = null!;
    public Template<KroxyTutorialArrow> _TutorialHandMovingSand = null!;
    public string _LIDTutorialMentorText = "";
    public Rect _TutorialSubject;
    public string _LIDMaxDinosUpgradeCage = "", _LIDMaxDinosMege = "", _LIDMaxDinosReleaseDino = "";
    public string _LIDMaxDinosMax = "", _LIDMaxDinosOpenCage = "";
    public float _DelayShowDinoCompleted = 0.5f;
    public float _DelayReturnToParkDinoCompleted = 0.6f, _DelayReturnToParkFirstDinoCompleted = 3.5f;

    /// <summary>
    /// In the order of the species' bones; the tutorial points at the first.
    /// </summary>
    readonly List<BoneInventoryElement> m_CreatedElements = [];
    CageVacancy m_nMaxCageStatus;
    KroxyTutorialArrow? m_GOTutorialReconstructionHand;
    bool m_bCompleted;

    public DinosaurSO SelectedDino { get; private set; } = null!;
    public SaveFile.cBoneChest BoneChest { get; private set; } = null!;
    public DinoReconstructionScheme ReconstructedDino { get; private set; } = null!;
    public BoneSlot[] DinoBones { get; private set; } = [];

    public SaveFile.cDinoCage? CageSaveData => SaveGame.File.getCage(SpeciesId);
    /// <summary>
    /// Rests on the status that came with the order; it is not looked up again while the screen is
    /// open.
    /// </summary>
    public bool CanReconstructDino => m_nMaxCageStatus == CageVacancy.Free;

    /// <summary>The dinosaur is made, or the player on the way out: no bone may go in any more.</summary>
    public bool IsClosing => m_bCompleted || KroxyParkFader.Underway is not null;

    string SpeciesId => $"{SelectedDino._ID}";

    public static void AnalyticsReportNewDino(string dinoId, string reason) =>
        QelAnalytics.Custom("Dino Completed", new Dictionary<string, object>
        {
            ["Dino ID"] = dinoId,
            ["Reason"] = reason,
            ["Coins No"] = Price.Purse._Coins.RealValue,
            ["Gems No"] = Price.Purse._Gems.RealValue,
            ["XP No"] = Price.Purse._XP.RealValue,
        });

    /// <summary>
    /// The order matters: SpeciesId needs SelectedDino, and each element reads BoneChest as soon as
    /// it is initialised, so both are set before the truck is filled.
    /// </summary>
    public void Init(DinosaurSO species, CageVacancy room)
    {
        (SelectedDino, m_nMaxCageStatus) = (species, room);
        BoneChest = SaveGame.File.GetBoneChest(SpeciesId);
        // The exit is withheld only in the unfinished intro, and only if the skeleton can be
        // completed. With a full cage or missing bones it stays, or the player could not get out.
        _ExitButtonInOut.SetState(_ExitButton.Interactable = _TutoriaIntro.IsCompleted || !CanFinish);
        _DinoRootMax.SetActive(!CanReconstructDino);

        ReconstructedDino = DinoReconstructionScheme.Of(species).Instantiate(_DinoRoot, name: "Skeleton");
        // It is the first of its kind as long as the save has no cage for the species.
        ReconstructedDino.Init(this, species, firstDino: CageSaveData is null);
        DinoBones = ReconstructedDino.GetBonesList();
        foreach (var (index, bone) in species._Bones.Index())
        {
            m_CreatedElements.Add(_ElementTemplate.Instantiate(_Car.DeckFor(index), name: bone._ID));
            m_CreatedElements[^1].Init(bone, this);
        }
        _Car.Init(m_CreatedElements.Count);
        _SellingBones.Init(this);
    }

    public void ShakeMax()
    {
        _DinoRootMaxShakeAnim.Play();
        KroxySfxManager.PlayOnceSfx(_DinoRootMaxShakeSfx);
    }

    /// <summary>Saves the dinosaur at once; the park hears of it after the show. True for the first of its kind.</summary>
    public bool DinoCompleted()
    {
        // Set before all else, so that IsClosing turns back bones that are still flying to a
        // place.
        m_bCompleted = true;
        _ExitButton.Interactable = false;
        _ExitButtonInOut.StartTransitionOut();
        AnalyticsReportNewDino(SpeciesId, "Reconstrucion");
        SaveGameLocal.SetSummaryFullDinoMarkerCounter(SpeciesId, 0);
        MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.DinoReconstruct);

        // Read before the cage is ordered, because a species is new only while the save holds no
        // cage for it.
        bool first = CageSaveData is null;
        SaveGame.File.DiscoverID(SpeciesId);
        var cage = DinoDeliveries.OrderCage(SelectedDino);
        cage._AutoShow = true;
        var dino = cage.CreateDino(SpeciesId, level: 1);
        SaveGame.File.TutorialCompleted(_TutoriaIntro._ID);   // a game closed from here on keeps its first dinosaur
        // Comes after the discovery, the cage, the dinosaur and the tutorial, so that one write
        // holds them all. If the game is closed during the delay below, nothing is lost.
        SaveChest();

        KroxyGameInput.Hold(this);   // for as long as the screen lives
        KroxySfxManager.PlayOnceSfx(first ? _SfxDinoFirstTimeCompleted : _SfxDinoCompleted);
        if (first) CallAfter(_DelayShowDinoCompleted, () => _DinoCompletedFX.SetActive(true));
        // With the default times a first dinosaur gets its effect after 0.5 seconds and leaves
        // after 3.5, so it shines for 3; a later one leaves after 0.6 without the effect.
        CallAfter(first ? _DelayReturnToParkFirstDinoCompleted : _DelayReturnToParkDinoCompleted,
            () => EventDinoCompleted.FastInvoke(first, SelectedDino, dino));
        return first;
    }

    /// <summary>
    /// Hands the chest to the save file before the file is written. BonePlaced does not call this,
    /// so whoever ends the screen has to.
    /// </summary>
    public void SaveChest()
    {
        SaveGame.File.SetBoneChest(SpeciesId, BoneChest);
        SaveGame.Save();
    }

    public void onBackButton()
    {
        // Saved before the event, since its listeners may leave the screen.
        SaveChest();
        EventButtonBackPressed.FastInvoke();
    }

    protected override void OnCreated()
    {
        DinoReconstructionScheme.EventBonePlaced.Listen(this, BonePlaced);
        KroxyReconstructionPage_Car.EventEnterCompleted.Listen(this, _ => StartRoutine(TeachFirstBone()));
        // Waits until the view has opened on the way from the park, so that the mentor does not
        // speak to a covered screen.
        KroxyParkFader.WhenOpened(this, Place.Park, Place.Reconstruction, ExplainFullCage);
        DialogManager.EventDialogEndHiding.Listen(this, (_, _) => CountBonesAnew());
    }

    protected override void OnStarted()
    {
        // Without a packed order the first species is shown, as if its cage had room.
        var order = KroxyParkFader.Unpack<WorkshopOrder>() ?? new(_Gameplay._Dinozaury[0], CageVacancy.Free);
        Init(order.Species, order.Room);
    }

    /// <summary>In the intro the way out is the finished dinosaur, as long as there is such a way.</summary>
    bool CanFinish => CanReconstructDino && SaveGame.File.FindMissingBones(SelectedDino).Count == 0;

    void ExplainFullCage()
    {
        // Free ends here and so never reaches the switch, whose last arm takes whatever status is
        // not named.
        if (CanReconstructDino) return;
        DialogManager.ShowMentor(m_nMaxCageStatus switch
        {
            CageVacancy.Upgrade => _LIDMaxDinosUpgradeCage,
            CageVacancy.Merge => _LIDMaxDinosMege,
            CageVacancy.Release => _LIDMaxDinosReleaseDino,
            CageVacancy.Unopened => _LIDMaxDinosOpenCage,
            _ => _LIDMaxDinosMax,
        });
    }

    /// <summary>
    /// Runs when the truck has driven in, and only until the intro is completed or the screen
    /// closes.
    /// </summary>
    IEnumerator<Wait> TeachFirstBone()
    {
        if (_TutoriaIntro.IsCompleted || IsClosing) yield break;
        yield return TutorialSteps.Say(_LIDTutorialMentorText, _TutorialSubject);
        // Looked at after the mentor has spoken: if the first kind of bone is out of stock or
        // already in the hand, no pointer appears. The species must have at least one bone.
        if (m_CreatedElements[0] is { CanBeCarried: true } first)
            m_GOTutorialReconstructionHand = _TutorialHandMovingSand.Instantiate(_DragRoot, first.Transform.Position);
    }

    /// <summary>The shop sells bones, and can be opened from here.</summary>
    void CountBonesAnew()
    {
        m_CreatedElements.ForEach(element => element.UpdateBonesNo());
        // BoneChest is null until Init, and a dialog may finish hiding before that. The truck
        // returns only if there are loose bones and they can still be used.
        if (BoneChest?.GetAllBonesNo() > 0 && !IsClosing) _Car.ComeBack();
    }

    void BonePlaced(DinoReconstructionScheme scheme)
    {
        // The first bone placed ends the lesson; with the field cleared, later bones skip this.
        m_GOTutorialReconstructionHand?.Hide();
        m_GOTutorialReconstructionHand = null;
        // Bones in the selling box stay in the chest until the sale is confirmed, so while any lie
        // there this is not raised.
        if (BoneChest.GetAllBonesNo() == 0) EventAllAvailableBonesPlaced.FastInvoke(this);
    }
}
