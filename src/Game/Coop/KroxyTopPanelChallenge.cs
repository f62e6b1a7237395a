using Kroxy.Wire;

namespace Kroxy.Coop;

/// <summary>
/// The challenge in the top panel. Whenever the player comes to the park, it asks the services for news of the team, or for a
/// new challenge if there is no team.
/// </summary>
public sealed class KroxyTopPanelChallenge : KroxyTopPanelButtonPark
{
    const float SecondsBetweenRequests = 30;

    public static QelEvent EventButtonPressed;

    public GameplaySO _GamePlay = null!;
    public CurrencyVariable _XpNo = null!;
    public IntVariable _StonesNo = null!;
    public ChallengeVariable _CurrentChallenge = null!;

    /// <summary>The exclamation mark.</summary>
    public SceneObject _MarkerRoot = null!;

    readonly NetTransporterContainer m_pTransporterContainer = new();
    int m_TotalStones;
    double m_SyncTime = double.NegativeInfinity;
    DateTime m_End = DateTime.MaxValue;
    bool m_bAwaitsId;

    static SaveFile Save => SaveGame.File;

    protected override bool LeadsAway => false;

    /// <summary>The player has not taken the newest challenge.</summary>
    static bool IsSomethingNew => Save._ChallengeNextHash != Save._ChallengeAcceptedHash;

    /// <summary>Never in a friend's park, whose save is not the player's.</summary>
    bool IsUnlocked => RemoteSettingsLoader.IsChallengeEnabled && !KroxySpectatorManager.SpectatorMode
        && _XpNo.RealValue >= _GamePlay._ChallengesUnlockLevel;

    public static bool CanStartChallenge(DateTime start, DateTime end) => start < TimeManager.NowUTC && TimeManager.NowUTC < end;

    public override void OnPointerDown()
    {
        bool isOffer = !Save.HasTeam();
        if (isOffer && m_End <= TimeManager.NowUTC)
        {
            m_SyncTime = double.NegativeInfinity;   // the next challenge has begun since
            SyncWithServer();
            return;
        }
        if (isOffer)
        {
            Save._ChallengeVisitedHash = Save._ChallengeNextHash;
            UpdateMarker(news: false);
        }
        EventButtonPressed.FastInvoke();
    }

    public void SyncWithServer()
    {
        if (!IsUnlocked)
        {
            _MarkerRoot.SetActive(false);
            Offer(false);
            m_SyncTime = double.NegativeInfinity;   // on the way back from a friend it asks at once
            return;
        }
        m_bAwaitsId = HerokuSessionManager.HerokuId < 1;
        if (m_bAwaitsId || Time.Game - m_SyncTime < SecondsBetweenRequests) return;
        m_SyncTime = Time.Game;
        m_TotalStones = 0;
        _MarkerRoot.SetActive(false);   // until the answer is there
        Offer(false);
        if (Save.HasTeam()) AskForTeam();
        else AskForChallenge();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _MarkerRoot.SetActive(false);
        Offer(false);
        KroxyParkManager.EventInitCompleted.Listen(this, EvParkInitCompleted);
        KroxyParkManager.EventParkEnabled.Listen(this, _ => SyncWithServer());
        DialogChallengeInfo.EventButtonCollectRewardPressed.Listen(this, _ => UpdateMarker(news: false));
        DialogChallengeInfo.EventChallengeFinished.Listen(this, EvChallengeFinished);
        DialogChallengeInfo.EventTeamLeft.Listen(this, AskForChallenge);   // it may have been last week's
        HerokuSocketClient.EventSocketStateChanged += EvSocketStateChanged;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        HerokuSocketClient.EventSocketStateChanged -= EvSocketStateChanged;
        m_pTransporterContainer.OnDestroyed();
    }

    void Offer(bool active)
    {
        IsActive = active;
        Visible = active && m_bParkIsLoaded && Scenes.Active.Name == KroxyParkManager.SceneName;
    }

    void EvParkInitCompleted(KroxyParkManager park)
    {
        m_bParkIsLoaded = true;
        Offer(IsActive);   // whoever is back within the half minute finds the button where it was
        SyncWithServer();
    }

    /// <summary>The first park of a new player can be open before the services know who is playing.</summary>
    void EvSocketStateChanged(bool opened)
    {
        if (opened && m_bAwaitsId) SyncWithServer();
    }

    void EvChallengeFinished()
    {
        if (!IsSomethingNew) Offer(false);
    }

    void AskForChallenge()
    {
        var question = new CoopQuestion(HerokuSessionManager.HerokuId, CoopReport.ChallengeID);
        m_pTransporterContainer.Add(
            NetTransporterNew.PostCloud("Coop_GetCoopConfig", Envelope.Write(question), Object, EvChallengeAnnounced));
    }

    /// <summary>The report of the last dig may have been lost on its way.</summary>
    void AskForTeam()
    {
        CoopReport.SendStones(_StonesNo.Value, Object, m_pTransporterContainer);
        m_pTransporterContainer.Add(CoopReport.AskForTeam(Object, EvTeamReported));
    }

    void EvChallengeAnnounced(TNetTransporter request, bool ok, string? body)
    {
        m_pTransporterContainer.Remove(request);
        if (!IsUnlocked || TNetTransporter.Read<CoopConfig>(ok, body) is not { } config) return;
        if (config.Id is { } id) Save.NoteChallenge(id);
        Save._ChallengeContractID = config.ContractID ?? Save._ChallengeContractID;
        m_End = UtilTime.LoadUTC(config.End);
        if (!CanStartChallenge(UtilTime.LoadUTC(config.Start), m_End) || !IsSomethingNew) return;
        _CurrentChallenge.SetValue(_GamePlay.GetChallenge(Save._ChallengeContractID));
        Offer(true);
        UpdateMarker(news: Save._ChallengeNextHash != Save._ChallengeVisitedHash);
    }

    void EvTeamReported(TNetTransporter request, bool ok, string? body)
    {
        m_pTransporterContainer.Remove(request);
        if (!IsUnlocked) return;
        if (TeamReport.Read(ok, body) is { } team)
        {
            bool isGone = team.ChallengeId is { } id && id != Save._ChallengeAcceptedHash;
            if (isGone || _CurrentChallenge.Value is null)
            {
                Save.DropTeam();
                AskForChallenge();
                return;
            }
            m_TotalStones = team.Stones;
            Offer(true);
        }
        UpdateMarker(news: false);
    }

    /// <summary>The mark calls to a new challenge, to a reward, and to a team whose time is up.</summary>
    void UpdateMarker(bool news)
    {
        _MarkerRoot.SetActive(false);
        if (!IsUnlocked) Offer(false);
        if (!IsUnlocked || _CurrentChallenge.Value is not { } contract) return;
        bool isOver = Save.HasTeam() && UtilTime.LoadUTC(Save._ChallengeDueTime) <= TimeManager.NowUTC;
        _MarkerRoot.SetActive(news || isOver || Save.HasRewardWaiting(contract, m_TotalStones));
        if (IsSomethingNew) Offer(true);
    }
}
