namespace Kroxy.Expeditions;

/// <summary>One of the three trips. Its record holds the date of its return; everything else follows from that.</summary>
public sealed class Expedition
{
    public enum EState
    {
        INITIALIZING, DOWNLOADING_DATE, NO_INTERNET, ERROR, READY_TO_COLLECT, UPDATING, READY_TO_START, COLLECTING,
    }

    /// <summary>The record counts the time flown in such parts of a second.</summary>
    const float TimeUnits = 256;

    public QelEvent<Expedition> EventCurrentStateChanged, EventExpeditionCompleted;

    public ExpeditionHelicopter.EType _Type;
    public ExpeditionSO _ExpeditionSO = null!;
    public GameplaySO _Gameplay = null!;

    SaveFile.ExpeditionData m_pData = new();
    DateTime m_pSuccessDate;

    public EState CurrentState { get; private set; }

    /// <summary>What it brought, while that is being shown.</summary>
    public List<Reward> Haul { get; private set; } = [];

    public bool IsActive => m_pData._IsActive;
    public bool IsUpdating => CurrentState == EState.UPDATING;
    public bool IsUnlocked => SaveGame.File.isDiscoveredID(_ExpeditionSO._UnlockItem._ID);

    public float TravelTime => _ExpeditionSO.ExpeditionTime;
    public float TimeLeft => Math.Clamp(TravelTime - CurrentTime, 0, TravelTime);

    public float CurrentTime
    {
        get => m_pData._ExpeditionTime / TimeUnits;
        private set => m_pData._ExpeditionTime = Maths.Round(MathF.Max(0, value) * TimeUnits);
    }

    public int Price => m_pData._ExpeditionPrice;
    public int SpeedUpPrice => IsUpdating ? _Gameplay.MinutesToBills(Maths.Floor(TimeLeft / 60)) : 0;

    public void Init(SaveFile.ExpeditionData data)
    {
        m_pData = data;
        if (IsActive) m_pSuccessDate = UtilTime.LoadTime(data._ExpeditionSuccessDate);
        InitState(EState.INITIALIZING);
    }

    /// <summary>Works out how far it has flown by now.</summary>
    public void Init(DateTime currentDate)
    {
        if (!IsActive) return;
        float left = (float)(m_pSuccessDate - currentDate).TotalSeconds;
        if (left > TravelTime + 1) Book(currentDate);   // a damaged save may say anything
        CurrentTime = TravelTime - MathF.Max(0, left);
    }

    public void InitState(EState state)
    {
        if (state == EState.READY_TO_COLLECT) EventExpeditionCompleted.FastInvoke(this);
        if (state == EState.READY_TO_START && Price == 0) RefreshExpeditionPrice();
        if (state == CurrentState) return;
        CurrentState = state;
        EventCurrentStateChanged.FastInvoke(this);
    }

    /// <summary>Writes the trip into its record, so that it is under way even if the game ends before the take-off.</summary>
    public void Book(DateTime currentDate)
    {
        (m_pData._IsActive, CurrentTime) = (true, 0);
        SetSuccessDate(currentDate.AddSeconds(Maths.Round(TravelTime)));
    }

    public void StartExpedition(DateTime currentDate)
    {
        Book(currentDate);
        m_pData._ExpeditionPrice = 0;
        InitState(EState.UPDATING);
    }

    /// <summary>Goes by the date, not by frames: those stand still while the game is minimised.</summary>
    public void Update()
    {
        if (!IsUpdating) return;
        Init(TimeManager.Now);
        if (CurrentTime >= TravelTime) InitState(EState.READY_TO_COLLECT);
    }

    public void SpeedUp(DateTime currentDate)
    {
        CurrentTime = TravelTime;
        SetSuccessDate(currentDate);
    }

    /// <summary>The trip ends and its haul is granted in the same save.</summary>
    public void CollectRewards(Rewards rewards)
    {
        m_pData._IsActive = false;
        Haul = rewards.Grant(_ExpeditionSO);
        InitState(EState.COLLECTING);
    }

    public void FinishCollecting() => InitState(EState.READY_TO_START);

    public void RefreshExpeditionPrice() => m_pData._ExpeditionPrice = Maths.Round(_ExpeditionSO._Price);

    public string GetFormatedTimeLeft() => ArenaManagerDinoData.GetFormattedTime(Maths.Ceiling(TimeLeft));

    void SetSuccessDate(DateTime date) => m_pData._ExpeditionSuccessDate = UtilTime.SaveTime(m_pSuccessDate = date);
}
