namespace Kroxy.Visitors;

/// <summary>
/// The crowd: who is in the park. <see cref="CrowdArrivals"/> lets them in, <see cref="CrowdReactions"/> sends them to what
/// is worth seeing, and <see cref="ZooEventActors"/> casts the zoo events. None of them is saved.
/// </summary>
public sealed class KroxyHumanManager : TSingleton<KroxyHumanManager>
{
    public static QelEvent<KroxyParkManager, KroxyHumanManager> EventInitCompleted;

    /// <summary>The crowd has had its turn at a new dinosaur.</summary>
    public static QelEvent<KroxyHumanManager, KroxyParkCell_Cage, KroxyParkCageDino> EventNewDinoDiscovered;

    public BoolVariable _ParkIsOpen = null!;
    public CurrencyVariable _XPNo = null!;

    /// <summary>Whole seconds between two arrivals, the upper bound excluded.</summary>
    public (int Min, int Max) _MinMaxDelayHumanEnterPark = (10, 20);

    public float _NumHumansAdultPerCageNewDinoDiscovered = 0.5f;
    public (int Min, int Max) _MinMaxNumHumansNewDinoDiscovered = (1, 10);
    public int _MaxNumHumansCageEvent = 3, _RavePartyMaxNumHumansPerDino = 4;
    public int _NumHumansAdultPerCageOpen = 3, _MaxNumHumansAdultPerCageOpen = 100;
    public int _NumHumansAdultPerCageClosed = 1, _MaxNumHumansAdultPerCageClosed = 20;

    /// <summary>The share of the crowd that has yet to come when an open park is filled at once.</summary>
    public float _ParkOpenAdultsOutsidePark = 0.15f;

    public float _FamilyProbability = 0.2f, _SchoolTripProbability = 0.1f;
    public int _MinXPForFamily = 4, _MinXPForSchooltrip = 12, _MinXpForMascot = 4;

    /// <summary>The chance of a famous guest, and how it grows with everybody who comes instead.</summary>
    public float _ProbVIPEnterPark = 0.1f, _ExtraProbVIPEnterParkFailed = 0.01f;

    public Template<KroxyHuman> _HumanAdult = null!, _HumanAdultFamily = null!, _HumanAdultSchoolTrip = null!;
    public Template<KroxyHuman> _StaffJanitor = null!, _StaffMascot = null!;
    public Template<KroxyHumanVip> _HumanVip = null!;
    public Template<KroxyHumanInCage> _HumanInCage = null!;
    public Template<KroxyHumanDino> _DinoEscaped = null!;
    public Template<KroxyParkCellObject_HidingDino> _HidingDinoTemplateEasy = null!, _HidingDinoTemplateHard = null!;
    public KroxyTutorialSO _TutorialConnectDinos = null!, _TutorialFirstSpecialDino = null!;

    readonly List<KroxyHuman> m_vActiveHumans = [], m_vStaff = [];
    bool m_bHumanCanDropCoins = true;

    public KroxyParkManager Park { get; private set; } = null!;

    /// <summary>How many visitors the open park draws.</summary>
    public int MaxNumHumansInPark { get; private set; }

    /// <summary>Everybody but the staff, in the order in which they came.</summary>
    public IReadOnlyList<KroxyHuman> ActiveHumans => m_vActiveHumans;

    /// <summary>The janitor, and after him the mascot if there is one.</summary>
    public IReadOnlyList<KroxyHuman> Staff => m_vStaff;

    public int NumActiveHumans => m_vActiveHumans.Count;

    public int NumHumansWaitingToOpenGate =>
        Math.Clamp(Park.NumCages * _NumHumansAdultPerCageClosed, _NumHumansAdultPerCageClosed, _MaxNumHumansAdultPerCageClosed);

    internal KroxyParkCell_Entrance Entrance => (KroxyParkCell_Entrance)Park.GetCell(0)!;
    internal List<KroxyHuman> Everybody => Object.GetAllInChildren<KroxyHuman>();
    internal CrowdArrivals Arrivals => field ??= new(this);

    public void Init(KroxyParkManager park)
    {
        Park = park;
        InitMaxNumHumansInPark();
        Arrivals.Init();
        if (park.IsIntroCompleted) InitParkStaff();
        new CrowdReactions(this).RegisterStaticEvents();
        this.RegisterActorEvents();
        KroxyParkManager.EventCellAdded.Listen(this, EvCellAdded);
        EventInitCompleted.FastInvoke(park, this);
    }

    public List<KroxyHuman> GetAllVisibleHumansInRange(float range, float x) =>
        m_vActiveHumans.FindAll(human => human.IsVisible && MathF.Abs(human.Position.X - x) <= range);

    /// <summary>Somebody new at a point of the ways, who is not yet counted.</summary>
    internal T Create<T>(Template<T> template, KroxyNavPoint point) where T : KroxyHuman
    {
        var human = template.Instantiate(Object, name: template.Name);
        human.Init(Park, this, point);
        return human;
    }

    /// <summary>
    /// Somebody before any cage who has been here for a while, so that not all leave together. A latecomer appears where the
    /// player does not look.
    /// </summary>
    internal T InitForParkOpen<T>(Template<T> template, bool isLate = false) where T : KroxyHuman
    {
        var cages = isLate ? Park.GetAllCages().PreferUnseen() : Park.GetAllCages();
        if (cages is not [_, ..] || cages.RandomItem().GetRandomHumanSpawnPointParkOpen() is not { } point)
            return Create(template, Entrance._HumansSpawnPoint);
        var human = Create(template, point);
        human.TimeCreate -= Dice.Value * human._Settings._MinTimeInParkToExit;
        return human;
    }

    /// <summary>Every second one has loose coins.</summary>
    internal T AddActiveHuman<T>(T human) where T : KroxyHuman
    {
        human.EventLeftPark += RemoveActiveHuman;
        (human.CanDropCoins, m_bHumanCanDropCoins) = (m_bHumanCanDropCoins, !m_bHumanCanDropCoins);
        m_vActiveHumans.Add(human);
        return human;
    }

    internal void RemoveActiveHuman(KroxyHuman human)
    {
        if (m_vActiveHumans.Remove(human)) human.DestroyHuman();
    }

    internal void InitParkStaff()
    {
        if (m_vStaff.Count > 0) return;
        m_vStaff.Add(Create(_StaffJanitor, Entrance._HumansExitPoint));
        if (_XPNo.RealValue >= _MinXpForMascot) m_vStaff.Add(Create(_StaffMascot, Entrance._HumansExitPoint));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyParkManager.EventInitAfterCells.Listen(this, Init);
    }

    void InitMaxNumHumansInPark() => MaxNumHumansInPark = Math.Clamp(
        _NumHumansAdultPerCageOpen * (Park.NumCages + Park.NumSpecialCages),
        _NumHumansAdultPerCageOpen, _MaxNumHumansAdultPerCageOpen);

    void EvCellAdded(KroxyParkManager park, KroxyParkCell cell, bool isNew)
    {
        if (isNew) InitMaxNumHumansInPark();
        foreach (var human in Everybody) human.Route.EvCellAdded(cell);
    }
}
