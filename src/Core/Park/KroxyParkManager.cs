namespace Kroxy.Park;

/// <summary>The park: builds its row of cells from the save at every load of its scene, and knows what stands where.</summary>
public sealed class KroxyParkManager : TSingleton<KroxyParkManager>
{
    public const string SceneName = "KroxyPark";

    /// <summary>A cell that is laid out in the scene.</summary>
    public sealed record CellOnAwake(KroxyParkCell _Cell, GridPoint _ParkPosition);

    /// <summary>The steps of the park's start, in their order. The features' managers set themselves up on them.</summary>
    public static QelEvent<KroxyParkManager> EventInitBeforeCells, EventInitCellsCompleted, EventInitEggInCage;
    public static QelEvent<KroxyParkManager> EventInitAfterCells, EventInitCompleted;

    /// <summary>The park is built, and a downloaded save waits for the player's decision.</summary>
    public static QelEvent<KroxyParkManager> EventInitCloudSave;

    /// <summary>The player has to choose between this park and the cloud's.</summary>
    public static QelEvent<KroxyParkManager> EventCloudConflict;

    /// <summary>The park is being taken down: for a journey, or because the game starts anew.</summary>
    public static QelEvent<KroxyParkManager> EventGone;

    /// <summary>The park has opened for the first time after the loader, and the player is free to play.</summary>
    public static QelEvent<KroxyParkManager> EventIntroCompleted;

    /// <summary>The player has come on one more day in a row.</summary>
    public static QelEvent<KroxyParkManager> EventDailyGift;

    /// <summary>The ticket booth lets the queue in.</summary>
    public static QelEvent<KroxyParkManager> EventParkOpened;

    /// <summary>The navigator answers with a fade behind which a finished cage is put up, and with a reload.</summary>
    public static QelEvent<KroxyParkManager> EventFadeInToCompleteCageConstruction, EventGameNeedReload;

    /// <summary>The park was hidden for a screen that lies over it, or shown again.</summary>
    public static QelEvent<KroxyParkManager> EventParkDisabled, EventParkEnabled;

    /// <summary>The park wants the whole screen for itself, or no longer does.</summary>
    public static QelEvent<KroxyParkManager> EventHideUI, EventShowUI;

    /// <summary>The flag is false for the cells that are placed at start-up.</summary>
    public static QelEvent<KroxyParkManager, KroxyParkCell, bool> EventCellAdded;

    public static QelEvent<KroxyParkManager, KroxyParkCell> EventCellRemoved;

    /// <summary>The player takes the dinosaur of this egg home, to the cage of this record if it has one.</summary>
    public static QelEvent<KroxyParkManager, SaveFile.cIncubatorEgg, SaveFile.cDinoCage?> EventIncubatorButtonCollectEggPressed;

    public static QelEvent<KroxyParkManager, KroxyCameraPark> EventCameraTransitionToCellBegin;
    public static QelEvent<KroxyParkManager, KroxyCameraPark> EventCameraTransitionToCellCompleted;

    /// <summary>The dress room has been unlocked: the cages open their lairs.</summary>
    public static QelEvent<KroxyParkManager> EventDinoLairUnlocked;

    /// <summary>A building site has been replaced by its cage.</summary>
    public static QelEvent<KroxyParkCell_CageUnderConstruction> EventCageUnderconstructionCompleted;

    public KroxyCameraPark _ParkCamera = null!;

    /// <summary>X is how far the view can be dragged beyond the ends of the row.</summary>
    public Vector2 _LastCellExtraSize = new(5, 0);

    public BoolVariable _ParkOpen = null!, _CheckNewDay = null!;
    public CurrencyVariable _LikesNo = null!, _XPNo = null!, _CoinsNo = null!, _CoinsInBoothNo = null!, _GemsNo = null!;
    public GameplaySO _Gameplay = null!;
    public string _LIDNewDayDailyReward = "ID_MENTOR_DAILY_REWARD";

    /// <summary>The lair notes here who is on its stage, and who lives in that cage.</summary>
    public StringVariable _DinoLairDinoGUID = null!;
    public StringListVariable _DinoLairCageDinosGUID = null!;

    /// <summary>Writes the clip with which something new springs up.</summary>
    public Func<SceneObject, Clip> _UnlockClip = null!;

    /// <summary>Listed outward from the entrance, each after the neighbour it leans on.</summary>
    public List<CellOnAwake> _CellsOnAwake = [];

    /// <summary>A special cell stands after every so many cages.</summary>
    public int _SpecialCageQueue = 5;

    public KroxyCageSpecialSettingsContainerSO _SpecialCagesSettings = null!;
    public Template _EmptyCell = null!, _CellRaveParty = null!;
    public string _CageUndeConstractionPath = "";
    public KroxyTutorialsContainerSO _TutorialsContainer = null!;
    public KroxyTutorialSO _TutorialIntro = null!;
    public Template<KroxyTutorialArrow> _TutorialArrowTemplate = null!;

    public Template<ParticleSystem> _FXPreMergeTemplate = null!, _FXNewDino = null!, _FXNewDinoConfetti = null!;
    public Template<KroxyParkMergingDinoFX> _FXMergingTemplate = null!;

    /// <summary>Resource paths of the boxes in which new dinosaurs wait.</summary>
    public string _CageDinoBoxTemplate = "", _CageDinoBoxTemplateWater = "";

    readonly ParkGrid m_pGrid = new();
    readonly CageRegistry m_pCages = new();
    readonly List<KroxyParkCell_CageSpecial> m_vSpecialCages = [];

    /// <summary>The parent of all cells: hiding it hides the park.</summary>
    public Transform RootTransform => Transform;

    public bool InitCompleted => StartUp.IsCompleted;
    public bool IsParkEnabled => Object.IsActiveSelf;
    public bool IsParkOpen => _ParkOpen.Value;
    public bool CheckNewDay => _CheckNewDay.Value;
    public int NumCages => m_pCages.All.Count;
    public int NumSpecialCages => m_vSpecialCages.Count;
    public int NumCagesUnderConstruction => Sites.All.Count;
    public bool IsIntroCompleted => _TutorialIntro.IsCompleted;
    public Template CageUndeConstraction => Resources.Load<Template>(_CageUndeConstractionPath)!;

    /// <summary>Since the park was last built.</summary>
    public int AwayMinutes => Day.AwayMinutes;

    /// <summary>True only while the park starts up.</summary>
    public bool IsNewDay => Day.IsNewDay;

    public bool ShowNewDay => Day.ShowNewDay;
    public ParkOpening Opening => field ??= new(this);
    public DinoDeliveries Deliveries => field ??= new(this);

    public Camera MainCamera => _ParkCamera._Camera;
    public Vector2 CameraVisibleSize => MainCamera.View.Size;
    public bool Interactable { get => _ParkCamera.Interactable; set => _ParkCamera.Interactable = value; }
    public bool CameraMovementActive { set => _ParkCamera.MovementActive = value; }
    public bool CameraTutorialActive { set => _ParkCamera.CameraTutorialActive = value; }
    public bool BlackVisible { set => _ParkCamera.BlackVisible = value; }

    /// <summary>The cell that the camera glides to when the park is next shown: where a new dinosaur went.</summary>
    internal KroxyParkCell? FocusCellOnParkEnabled { get; set; }

    internal CellActivity Activity => field ??= new(this, m_pGrid, _ParkCamera);
    internal ParkDay Day => field ??= new(this);
    internal ParkRow Row => field ??= new(this);
    BuildingSites Sites => field ??= new(this);
    ParkStartUp StartUp => field ??= new(this);

    public static bool IsPosValid(GridPoint position) => ParkGrid.IsPosValid(position);

    public KroxyParkCell? GetCell(GridPoint position) => m_pGrid[position];
    public KroxyParkCell? GetCell(int x, int y = 0) => m_pGrid[new(x, y)];
    public T? GetCell<T>(GridPoint position) where T : KroxyParkCell => m_pGrid[position] as T;
    public bool HasCell(GridPoint position) => m_pGrid[position] is not null;
    public List<KroxyParkCell> GetAllCells() => [.. m_pGrid.Cells];
    public KroxyParkCell? GetRandomCell() => m_pGrid.Cells.Count > 0 ? Dice.Pick(m_pGrid.Cells) : null;
    public Vector2 GetCellGlobalPosition(GridPoint position) => m_pGrid[position]?.GlobalPosition ?? Vector2.Zero;
    public Vector2 GetCellGlobalPositionForCamera(int x, int y = 0) => GetCell(x, y)!.GlobalPositionForCamera;
    public Vector2 CalcGlobalPosition(GridPoint position, Vector2 size) => m_pGrid.CalcGlobalPosition(position, size);
    public Vector2 ParkToScreenPoint(Vector2 worldPoint) => MainCamera.WorldToScreen(worldPoint);

    public List<KroxyParkCell_Cage> GetAllCages() => [.. m_pCages.All];
    public KroxyParkCell_Cage? GetCage(DinosaurSO species) => m_pCages[species];
    public KroxyParkCell_Cage? GetCage(int index) => m_pCages[index];
    public KroxyParkCell_Cage? GetCage(string name) => m_pCages[name];
    public KroxyParkCell_Cage? GetRandomCage() => m_pCages.Random;

    public List<KroxyParkCell_CageUnderConstruction> GetCagesUnderConstruction() => [.. Sites.All];

    public KroxyParkCell_CageUnderConstruction? GetCageUnderConstruction(DinosaurSO species) =>
        Sites.All.FirstOrDefault(site => site.DinoData == species);

    public KroxyParkCell_CageSpecial? GetFirstSpecialCageOnTheLeft(int x) =>
        m_vSpecialCages.FindLast(cell => cell.ParkPosition.X < x);

    public KroxyParkCell_CageSpecial? GetFirstSpecialCageOnTheRight(int x) =>
        m_vSpecialCages.Find(cell => cell.ParkPosition.X > x);

    public KroxyTutorialSO GetTutorial(KroxyTutorialSO.eTutorialID id) => _TutorialsContainer[id];

    /// <summary>An arrow with its tip on a point of the park, until it is hidden.</summary>
    public KroxyTutorialArrow PointAt(Vector2 worldPoint) => _TutorialArrowTemplate.Instantiate(Object, worldPoint);

    /// <summary>Gives the mentor one more thing to say on a new day.</summary>
    public void AddNewDayText(string text) => Day.Texts.Add(text);

    public void InsertNewDayText(int index, string text) => Day.Texts.Insert(index, text);

    /// <summary>What the cages earn beyond the likes that the player has.</summary>
    public int GetDeltaLikes() => Math.Max(0, SaveGame.File.CalcParkIncome(_Gameplay) - _LikesNo.RealValue);

    /// <summary>Whether the coins, with those waiting in the ticket booth, pay for a dig at any open, ordinary site.</summary>
    public bool CanAffordToDig() => SaveGame.IsSaveExists && _Gameplay._Lokacje.Any(site =>
        site._Type == LocationSO.EType.NORMAL && SaveGame.File.isLocationAvailable(site._ID) &&
        site.GetPrice() <= (long)_CoinsNo.RealValue + _CoinsInBoothNo.RealValue);

    /// <summary>Stands a cell beside its neighbour; it still has to be added.</summary>
    public void PlaceCell(KroxyParkCell cell, GridPoint position) =>
        cell.Init(this, position, CalcGlobalPosition(position, cell._CellSize));

    public void AddCell(KroxyParkCell cell, GridPoint position, bool isNew)
    {
        if (!m_pGrid.Add(cell, position)) return;
        UpdateCellNavPointsNextCell(cell);
        if (isNew) Activity.Welcome(cell);
        EventCellAdded.FastInvoke(this, cell, isNew);
    }

    public void AddCage(KroxyParkCell_Cage cage, GridPoint position, bool isNew)
    {
        m_pCages.All.Add(cage);
        AddCell(cage, position, isNew);
    }

    public void AddCageUnderConstruction(KroxyParkCell_CageUnderConstruction site, GridPoint position, bool isNew) =>
        Sites.Add(site, position, isNew);

    public void AddSpecialCage(KroxyParkCell_CageSpecial cell, GridPoint position, bool isNew)
    {
        m_vSpecialCages.Add(cell);
        AddCell(cell, position, isNew);
    }

    /// <summary>Takes a cell out of the row without destroying it.</summary>
    public void RemoveCell(KroxyParkCell cell)
    {
        if (m_pGrid.Remove(cell)) EventCellRemoved.FastInvoke(this, cell);
    }

    /// <summary>Hides the park for a screen that is loaded over it.</summary>
    public void DisablePark()
    {
        _ParkCamera.SetCameraActive(false);
        Activity.SleepAll();
        Object.SetActive(false);
        EventParkDisabled.FastInvoke(this);
        QelAnalytics.FlushEvents();
    }

    public void EnablePark()
    {
        Scenes.Active = Object.Scene!;
        Object.SetActive(true);
        _ParkCamera.SetCameraActive(true);
        Activity.Rest();
        EventParkEnabled.FastInvoke(this);
        if (FocusCellOnParkEnabled is { ParkPosition: var position })
            _ParkCamera.MoveToParkCellEasyIn(position.Beside(-1), position, Vector2.Zero, _ParkCamera._MoveTimeCageEasyIn);
        FocusCellOnParkEnabled = null;
        QelAnalytics.FlushEvents();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        SceneManagementExtension.LoadCommonScenes();
        new ParkJourneys(this).RegisterEvents();
        Opening.RegisterEvents();
        new NewDinoLikes(this).RegisterStaticEvents();
        Sites.RegisterStaticEvents();
    }

    protected override void SingletonStart() => StartRoutine(StartUp.DelayedInitPark());

    protected override void OnDestroyed()
    {
        if (IsSingleton) EventGone.FastInvoke(this);
        base.OnDestroyed();
    }

    void UpdateCellNavPointsNextCell(KroxyParkCell cell)
    {
        for (int side = -1; side <= 1; side++)
            foreach (var border in GetCell(cell.ParkPosition.Beside(side))?._NavPointsInOutCell ?? [])
                border.InitNextCellNavPoint(this);
    }
}
