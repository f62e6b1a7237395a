namespace Kroxy.Save;

/// <summary>
/// The visit to a friend's park, which is built from the friend's last backup. The player can only look: from the moment the
/// screen is covered on the way there until it is covered on the way back, nothing of the own park is written.
/// </summary>
public sealed class KroxySpectatorManager : Component
{
    /// <summary>The friend's park is there, and the journey can begin.</summary>
    public static QelEvent EventLoadingFriendSaveSuccess;

    /// <summary>The friend has no park to show: none was ever left, or it is not sound.</summary>
    public static QelEvent EventLoadingFriendSaveFailed;

    static QelEvent<int, string> EventAsked;

    IDisposable? m_pHold;

    /// <summary>A friend's park is on its way here.</summary>
    public static bool IsFetching { get; private set; }

    /// <summary>While set, the live save is the friend's and nothing is written.</summary>
    public static bool SpectatorMode { get; set; }

    /// <summary>Whose park it is, or was last.</summary>
    public static int _FriendID { get; private set; }

    public static string _FriendAlias { get; set; } = "";

    /// <summary>The friend's rating.</summary>
    public static int Trophies { get; set; }

    /// <summary>What the visitor has discovered at home.</summary>
    public static HashSet<string> LocalDiscoveredItems { get; } = [];

    public static bool isDiscoveredID(string fullID) => LocalDiscoveredItems.Contains(fullID);

    /// <summary>Fetches a friend's park, and announces it.</summary>
    public static void Visit(int friend, string alias) => EventAsked.FastInvoke(friend, alias);

    protected override void OnCreated()
    {
        IsFetching = false;
        EventAsked.Listen(this, EvButtonVisitFriendPressed);
        SpectatorSave.EventLoadFriendSaveCompleted.Listen(this, EvLoadFriendSaveCompleted);
        KroxyParkFader.EventJourneyBegan.Listen(this, _ => EndFetching());
        KroxyParkFader.EventJourneyCovered.Listen(this, EvJourneyCovered);
    }

    void EvButtonVisitFriendPressed(int friend, string alias)
    {
        if (m_pHold is not null || SpectatorMode) return;
        (_FriendID, _FriendAlias) = (friend, alias);
        Trophies = HerokuLeaderboards.GetFriendScore(friend)?._Value ?? 0;
        (m_pHold, IsFetching) = (KroxyGameInput.Hold(this), true);
        SpectatorSave.LoadFriendSave(friend);
    }

    void EvLoadFriendSaveCompleted(bool success)
    {
        if (!IsFetching) return;   // asked for before a restart, or before the player went elsewhere, such as into a battle
        EndFetching();
        (success ? EventLoadingFriendSaveSuccess : EventLoadingFriendSaveFailed).FastInvoke();
    }

    void EndFetching()
    {
        m_pHold?.Dispose();
        (m_pHold, IsFetching) = (null, false);
    }

    /// <summary>Begins or ends the visit, before the save holder changes the live save.</summary>
    static void EvJourneyCovered(Journey journey)
    {
        if (journey.To == Place.SpectatorPark) Begin();
        else if (journey.From == Place.SpectatorPark) End();
    }

    static void Begin()
    {
        LocalDiscoveredItems.Clear();
        LocalDiscoveredItems.UnionWith(SaveGame.File._DiscoveredIDs);
        SaveGame.Save();
        SpectatorMode = true;
        QelAnalytics.Custom("Spectator.Start");
        HerokuFriends.VisitPark(_FriendID, HerokuFriends.VisitParkState.Started);
    }

    /// <summary>The friend's park stops before the own save is live again, or it would go on living in that.</summary>
    static void End()
    {
        HerokuFriends.VisitPark(_FriendID, HerokuFriends.VisitParkState.Finished);
        KroxyParkManager.singleton.Object.SetActive(false);
        SaveGame.UnloadSave();
        SpectatorMode = false;
    }
}
