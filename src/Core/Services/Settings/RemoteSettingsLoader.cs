using static Kroxy.Services.RemoteSettings;

namespace Kroxy.Services;

/// <summary>
/// Fetches the remote settings whenever the services come within reach, and copies them into the game's balance.
/// </summary>
public sealed class RemoteSettingsLoader : Component
{
    /// <summary>Raised after every copy.</summary>
    public static QelEvent<RemoteSettingsLoader> EventUpdated;

    public GameplaySO _Gameplay = null!;
    public AchievementsSO _Achievements = null!;
    public TicketBoothSO _TicketBooth = null!;
    public BoolVariable _SpecialEvent_WinterActive = null!, _SpecialEvent_HalloweenActive = null!;

    RequestRepeater m_pFetching = null!;

    public static bool IsChallengeEnabled { get; set; } = true;
    public static int MultiDigVersion { get; set; } = 1;

    /// <summary>A key that is missing leaves a balance value as it is, and turns a switch off.</summary>
    public void Updated()
    {
        CopySwitches();
        CopyBalance(_Gameplay);
        PassOnBalance();
        EventUpdated.FastInvoke(this);
    }

    protected override void OnCreated()
    {
        PassOnBalance();
        RemoteSettings.Updated += EvArrived;
        SystemManager.EventInternetConnectionChanged += EvInternetConnectionChanged;
        m_pFetching = Object.Add(new RequestRepeater(Fetch));
        m_pFetching.Begin();
    }

    protected override void OnStarted() => Updated();

    protected override void OnDestroyed()
    {
        RemoteSettings.Updated -= EvArrived;
        SystemManager.EventInternetConnectionChanged -= EvInternetConnectionChanged;
    }

    // Pending from the moment the connection goes, and so fetched when it is back.
    void EvInternetConnectionChanged(bool connected)
    {
        if (!connected) m_pFetching.Begin();
    }

    void EvArrived()
    {
        m_pFetching.Done();
        Updated();
    }

    static void CopyBalance(GameplaySO game)
    {
        game._StartMoney = GetInt("StartCoins", game._StartMoney);
        game._StartBills = GetInt("StartGems ", game._StartBills);   // the key does end in a space
        game._LocationPriceModificator = GetFloat("LocationPrice_Modificator", game._LocationPriceModificator);
        game._LocationPriceMaxStartValue = GetFloat("LocationPriceMax_StartValue", game._LocationPriceMaxStartValue);
        game._LocationPriceMaxModificator = GetFloat("LocationPriceMax_Modificator", game._LocationPriceMaxModificator);
        game._AchivementsReward = GetInt("AchievementsReward", game._AchivementsReward);
        game._IncomeValueScale = GetFloat("IncomeValueScale", game._IncomeValueScale);
        game._IncomeTimeScale = GetFloat("IncomeTimeScale", game._IncomeTimeScale);
        game._ExtraAdsRatio = GetFloat("ExtraAdsRatio");
        game._UseExtraAd = GetBool("ExtraAds");
    }

    void CopySwitches()
    {
        _SpecialEvent_WinterActive.Value = GetBool("Winter2020");
        _SpecialEvent_HalloweenActive.Value = GetBool("Halloween2020");
        IsChallengeEnabled = GetBool("Challenges");
        MultiDigVersion = GetInt("MultiDigVersion", 10000);
    }

    void PassOnBalance()
    {
        _Achievements.UpdateRewards(_Gameplay._AchivementsReward);
        _TicketBooth.SetModificator(_Gameplay._IncomeTimeScale);
    }
}
