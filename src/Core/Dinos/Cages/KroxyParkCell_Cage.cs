namespace Kroxy.Dinos;

/// <summary>
/// The cell that holds the dinosaurs of one species. It is built anew from its save record at every entry to the park;
/// who lives here, who arrives, who merges and who is stirred by a grab is each the business of one collaborator.
/// </summary>
public sealed class KroxyParkCell_Cage : KroxyParkCell
{
    /// <summary>A merge under way: the dinosaur that was held, and the one it was dropped onto.</summary>
    public sealed record MergeData(KroxyParkCageDino _Dino1, KroxyParkCageDino _Dino2);

    public static QelEvent<KroxyParkCell_Cage> EventInfoBoardPressed, EventDinoBoxPressed, EventButtonTotemsPressed;
    public static QelEvent<KroxyParkCell_Cage> EventCageUpgraded, EventShowedBoxFirstTime;

    /// <summary>The released dinosaur is gone and its totem saved; a moment later the totem has sprung up.</summary>
    public static QelEvent<KroxyParkCell_Cage> EventDinoReleased, EventNewTotemInCage;

    public static QelEvent<KroxyParkCell_Cage, MergeData> EventMergingBegin, EventMergingCompleted;
    public static QelEvent<KroxyParkCell_Cage, KroxyParkCageDino> EventNewDinoInCage;

    /// <summary>The newcomer is the first of its level that the player sees, or it is special.</summary>
    public static QelEvent<KroxyParkCell_Cage, KroxyParkCageDino> EventNewDinoDiscovered;

    /// <summary>With the dinosaur that was dropped on the lair; with none when the lair was tapped.</summary>
    public static QelEvent<KroxyParkCell_Cage, KroxyParkCageDino?> EventButtonLairPressed;

    /// <summary>Something worth a visitor's remark happens here; the picture, if any, is what the remark shows.</summary>
    public static QelEvent<KroxyParkCell_Cage, Sprite?> EventCageEventForHumans;

    public QelEvent<KroxyParkCageDino> EventThrewDinoHitTheGround;

    /// <summary>The middle of the walking area, and the parent of the dinosaurs and the box.</summary>
    public Transform _CageRoot = null!;

    /// <summary>Half the width and half the height of the walking area.</summary>
    public Vector2 _MoveQuadSize;

    /// <summary>What the info board hides, in the space of <see cref="_CageRoot"/>; nobody likes to stand there.</summary>
    public Rect _BlindSpot;

    public KroxyParkCellObject_CageInfoBoard _InfoBoard = null!;
    public CageEventHandlerSO? _EventOnFocus;
    public KroxyCageCommonSettingsSO _CommonSettings = null!;
    public KroxyNavPoint _NavPointViewArea = null!;

    /// <summary>The lair, which is the door to the dress room.</summary>
    public SceneObject _DressRoom = null!;

    public Animator _DressRoomAnimator = null!;

    /// <summary>The mouth of the bin for droppings.</summary>
    public Transform _PooTrash = null!;

    public Animator _PooTrashAnimator = null!;
    public CageLook _Look = null!;

    public DinosaurSO DinoData { get; private set; } = null!;
    public SaveFile.cDinoCage SaveData { get; private set; } = null!;

    /// <summary>Around <see cref="_CageRoot"/>, in its space.</summary>
    public Rect WalkingArea => new(-_MoveQuadSize, 2 * _MoveQuadSize);

    public int NumSpectators { get; private set; }
    public bool NewDinoInCage { get; set; }

    /// <summary>The one in the player's hand.</summary>
    public KroxyParkCageDino? CarriedDino { get; internal set; }

    public bool Visited => SaveData._WasShown;
    public bool HasDinoBox => Arrivals.Box is not null;
    public int UpgradeLevel => SaveData._CurrentLevel;
    public int NumTotems => SaveData._GoldsNo;
    public Template FxDinoStateFirstDay => ParkManager._FXNewDino;

    /// <summary>The dinosaurs that are present; unlike <see cref="GetAllActiveDinos"/> this is no copy.</summary>
    public IReadOnlyList<KroxyParkCageDino> ActiveDinos => Residents.Active;

    public int NumDinosActive => Residents.Active.Count;
    public int NumDinosDisabled => Residents.Disabled.Count;
    public int NumDinosTraining => Residents.Training.Count;
    public int NumDinosWithBoost => Residents.WithBoost.Count;
    public int NumMergingDinos => Merging.Count;
    public int NumDinosNotInjured => Residents.CountActive(static dino => !dino.IsInjured);
    public int GrabbedDinoNo => Residents.CountActive(static dino => dino.IsGrabbed);
    public bool HasActiveDino => Residents.Active.Exists(static dino => dino.IsActive && !dino.IsInjured);

    public bool IsCurrentLevelCageFull => !SaveData.isCapacityAvailable();
    public bool IsFullHouse => SaveData.isFullHouse(DinoData.NumLevels);
    public bool HasMaxLevelDino => SaveData.GetMaxLevel() + 1 == DinoData.NumLevels;
    public bool IsMaxLevelUpgrade => UpgradeLevel + 1 >= DinoData._CageUpgradeLevels.Length;
    public bool IsMaxDinosInCage => IsMaxLevelUpgrade && IsFullHouse && HasMaxLevelDino;

    public bool DinoLairUnlocked => SaveGame.File._DressRoomUnlocked;
    public bool DinoLairInteractable { set => LairButton.Interactable = value; }
    public bool DinoInfoBoardInteractable { set => _InfoBoard.Object.GetInChildren<KroxyParkButton>(true)!.Interactable = value; }

    public override string GiftSlotPrefixID => SpecialEventPrefix;
    public override string SpecialEventPrefix => DinoData?._ID.ToString() ?? "";

    public CageItems Items => field ??= new(this);

    internal CageResidents Residents => field ??= new(this);
    internal CageArrivals Arrivals => field ??= new(this);
    internal CageGrabReactions Grabs => field ??= new(this);
    internal CageRelease Release => field ??= new(this);
    CageTotemHints TotemHints => field ??= new(this);
    CageMerging Merging => field ??= new(this);
    KroxyParkButton LairButton => _DressRoom.Get<KroxyParkButton>()!;

    public override void Init(KroxyParkManager manager, GridPoint parkPosition, Vector2 position)
    {
        base.Init(manager, parkPosition, position);
        _NavPointViewArea.Init(manager, this);
        _EventOnFocus?.Init(this);
    }

    /// <summary>Fills the cage from its record, after <see cref="Init"/>.</summary>
    public void InitCage(DinosaurSO species, SaveFile.cDinoCage record)
    {
        (DinoData, SaveData) = (species, record);
        _Look.Show(species, UpgradeLevel);
        InitLair();
        if (record._FirstTime) Arrivals.CreateDinoBox();
        else Residents.InitDinos();
        _InfoBoard.Init(ParkManager, this);
        _InfoBoard.EventPressed += _ => EventInfoBoardPressed.FastInvoke(this);
        Release.InitTotems();
        Items.InitPoos();
    }

    public List<KroxyParkCageDino> GetAllActiveDinos() => [.. Residents.Active];
    public List<KroxyParkCageDino> GetAllTrainingDinos() => [.. Residents.Training];

    /// <summary>An index outside the list gives its last entry.</summary>
    public KroxyParkCageDino? GetDinoActive(int index) => Residents.Active.AtOrLast(index);

    /// <inheritdoc cref="GetDinoActive(int)"/>
    public KroxyParkCageDino? GetDinoTraining(int index) => Residents.Training.AtOrLast(index);

    public KroxyParkCageDino? GetDinoActive(SaveFile.cZooDino record) => Residents.Active.WithRecord(record);
    public KroxyParkCageDino? GetDinoDisabled(SaveFile.cZooDino record) => Residents.Disabled.WithRecord(record);
    public KroxyParkCageDino? GetDinoAciveRandom() => GetDinoActive(Dice.Range(0, NumDinosActive));

    /// <summary>Whether a plain dinosaur of this level is present.</summary>
    public bool ContainsActiveDinoWithLevel(int level) => GetDinoActive(level, special: false) is not null;

    public int GetDinoIndex(KroxyParkCageDino dino) => Residents.Active.IndexOf(dino);
    public KroxyParkCageDino? FindNearestDino(KroxyParkCageDino dino) => Residents.Nearest(dino);

    public KroxyParkCageDino? GetDinoActive(int level, bool special) =>
        Residents.Active.Find(dino => dino.Level == level && dino.IsSpecial == special);

    /// <summary>The nearest place in the cage at which a small thing is not hidden by the info board.</summary>
    public Vector2 InSight(Vector2 localPosition) =>
        WalkingArea.Clamp(_BlindSpot.Contains(localPosition) ? localPosition with { Y = _BlindSpot.Top } : localPosition);

    public bool IsDinoInRangeHome(KroxyParkCageDino dino) => _DressRoom.IsActiveSelf
        && Vector2.Distance(dino.Position, _DressRoom.Transform.Position) <= dino._CommonSettings._MinDistanceToDinoHome;

    /// <summary>Brings a record to life; none if it has no figure.</summary>
    public KroxyParkCageDino? AddDino(SaveFile.cZooDino record) => Residents.Add(record);

    public void AddDino(KroxyParkCageDino dino) => Residents.Add(dino);

    /// <summary>Takes a dinosaur out of the cage's lists; its record stays.</summary>
    public void RemoveDino(KroxyParkCageDino dino, bool destroy) => Residents.Remove(dino, destroy);

    /// <summary>Welcomes a dinosaur whose record is already in the cage's.</summary>
    public void AddNewDinoFromReconstruction(SaveFile.cZooDino record) => Arrivals.Deliver(record);

    /// <inheritdoc cref="AddNewDinoFromReconstruction"/>
    public void AddNewDinoFromEgg(SaveFile.cZooDino record) => Arrivals.Deliver(record, Vector2.Zero);

    public void AddTrainingDino(SaveFile.cZooDino record) => Residents.SendToTraining(GetDinoActive(record));

    /// <summary>Takes a dinosaur back from the training camp, with a boost or without.</summary>
    public void ReturnFromTraining(SaveFile.cZooDino record, bool boosted) => Residents.ReturnFromTraining(record, boosted);

    /// <summary>Sees which boosts have ended.</summary>
    public void ReviewBoosts() => Residents.ReviewBoosts();

    /// <summary>Lends a dinosaur to the rave party, until <see cref="ActivateDino"/>.</summary>
    public void DisableDino(SaveFile.cZooDino record) => CageResidents.SetPresent(GetDinoActive(record), false);

    public void ActivateDino(SaveFile.cZooDino record) => CageResidents.SetPresent(GetDinoDisabled(record), true);

    public bool GetCanMergeDinos() => Merging.FirstPair() is not null;

    /// <summary>The first two dinosaurs that could merge; none if there are no such two.</summary>
    public MergeData? GetDinosToMerge() => Merging.FirstPair();

    public bool CanMerge(KroxyParkCageDino held, KroxyParkCageDino partner) => Merging.Suits(held, partner);

    /// <summary>The nearest partner for the held dinosaur, if it is nearer than the distance.</summary>
    public KroxyParkCageDino? GetDinoToMerge(KroxyParkCageDino? held, float distance) => Merging.PartnerFor(held, distance);

    public void MergeDinos(KroxyParkCageDino held, KroxyParkCageDino partner) => Merging.Begin(new(held, partner));

    /// <summary>Makes room for one more dinosaur. Paying, saving and <see cref="ShowFxUpgradeCage"/> are the caller's.</summary>
    public void UpgradeCage()
    {
        if (IsMaxLevelUpgrade) return;
        SaveData._CurrentLevel++;
        _InfoBoard.EvCageUpgraded();
        EventCageUpgraded.FastInvoke(this);
    }

    /// <summary>Lets a dinosaur of the top level go, if there is one and room for its totem.</summary>
    public void ReleaseDinoForTotem() => Release.Begin();

    public void StartTutorialReleaseDino() => TotemHints.PointAtBoard();
    public void StartTutorialTotems() => TotemHints.LightTotems();
    public void EndTutorialTotems() => TotemHints.DimTotems();

    public void ShowFxUpgradeCage() => _Look.ShowUpgrade(UpgradeLevel);

    public void EvThrewDinoHitTheGround(KroxyParkCageDino dino) => EventThrewDinoHitTheGround.FastInvoke(dino);
    public void OnButtonLairPressed() => EventButtonLairPressed.FastInvoke(this, null);
    public void OnButtonTotemsPressed() => EventButtonTotemsPressed.FastInvoke(this);

    public override void CellOnBecameActive()
    {
        if (IsCellActive) return;
        base.CellOnBecameActive();
        foreach (var dino in Residents.Active) dino.CellOnBecameActive();
        Arrivals.Box?.CellOnBecameActive();
    }

    /// <summary>A sleeping cage stands still, so no merge or release may wait there with the player's input.</summary>
    public override void CellOnBecameDisabled()
    {
        if (!IsCellActive) return;
        Merging.FinishAll();
        Release.Skip();
        base.CellOnBecameDisabled();
        foreach (var dino in Residents.Active) dino.CellOnBecameDisabled();
    }

    public override void CellOnGotFocus()
    {
        if (HasFocus) return;
        base.CellOnGotFocus();
        Arrivals.Box?.CellOnGotFocus();
        if (!Visited)
        {
            SaveData._WasShown = true;
            EventShowedBoxFirstTime.FastInvoke(this);
        }
        _EventOnFocus?.CellOnGotFocus(this);
    }

    public override void CellOnLostFocus()
    {
        if (!HasFocus) return;
        base.CellOnLostFocus();
        _EventOnFocus?.CellOnLostFocus(this);
    }

    public override void HumanSpectatorStart(Component human)
    {
        NumSpectators++;
        _EventOnFocus?.HumanSpectatorStart(this, human);
    }

    public override void HumanSpectatorEnd(Component human)
    {
        NumSpectators--;
        _EventOnFocus?.HumanSpectatorEnd(this, human);
    }

    protected override void OnDestroyed() => _EventOnFocus?.OnDestroyEvent(this);

    void InitLair()
    {
        LairButton.onClick.Add(OnButtonLairPressed);
        _DressRoom.SetActive(DinoLairUnlocked);
        if (!DinoLairUnlocked) KroxyParkManager.EventDinoLairUnlocked.Listen(this, _ => _DressRoom.SetActive(true));
    }
}
