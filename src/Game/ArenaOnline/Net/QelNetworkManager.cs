using System.Text.Json;
using Kroxy.Wire;

namespace Kroxy.ArenaOnline;

/// <summary>
/// Finds an opponent: a person of like strength, the challenged friend, or the computer in their place. One deadline runs
/// whatever is being waited for, and every failure of a search ends in a battle with the computer.
/// </summary>
public sealed partial class QelNetworkManager : Component
{
    /// <summary>A person has been found, and the teams are being exchanged. Should that fail, the search goes on.</summary>
    public static QelEvent<QelNetworkManager> EventStartMultiplayerBattle;

    /// <summary>The computer takes the opponent's place.</summary>
    public static QelEvent<QelNetworkManager> EventTimeOutSearchingForPlayers;

    /// <summary>The search has found no opponent, not even the computer, as there is no connection.</summary>
    public static QelEvent<QelNetworkManager> EventTimeOutStartBattle;

    /// <summary>With a code, and what went wrong.</summary>
    public static QelEvent<QelNetworkManager, int, string> EventStartFriendlyBattleFailed;

    /// <summary>The opponent has left the battle, or has been silent for too long.</summary>
    public static QelEvent<QelNetworkManager> EventPlayerLeftRoom;

    /// <summary>The line is gone, and why.</summary>
    public static QelEvent<QelNetworkManager, string> EventDisconnected;

    /// <summary>
    /// The game has stood still for so long that nobody could wait for it: minimised, or asleep with the whole computer. Comes
    /// before anything that the line has brought meanwhile.
    /// </summary>
    public static QelEvent EventWasAway;

    public GameplaySO _Gameplay = null!;

    /// <summary>After so many losses in a row, and below this rating, only the computer is a fair opponent.</summary>
    public int _NumLostStrikeToEnableBot = 3, _MinRankToPlayWithPlayers = 100;

    /// <summary>How far the battle value of a room may be from the player's own, attempt by attempt.</summary>
    public int[] _JoinAttemptDeltaRating = [];

    /// <summary>Seconds, like all that follow.</summary>
    public float _DelayToStartPlayingWithBot = 6;

    public float _TimeOutWaitingToStartBattle = 30, _TimeOutWaitingPlayerToJoinRoom = 4, _TimeOutToJoinFriendlyBattleRoom = 30;
    public float _TimeOutToExchangeTeams = 10, _TimeOutWaitingEnemyToAttack = 30, _LongestAbsence = 10;

    /// <summary>The code of a friendly battle that fails because the two games are of different versions.</summary>
    public const int UnequalGames = 1;

    SocketLine? m_pLine;
    bool m_bIsOpen, m_bAwaitsAnswer;
    int m_nAttacksAhead;
    double m_fDeadline = double.PositiveInfinity;
    DateTimeOffset m_pLastFrame;

    /// <summary>Only games that agree on what decides a battle are brought together.</summary>
    public string Balance { get; set; } = "";

    /// <summary>From the press of the button until both teams stand.</summary>
    public bool IsSearching { get; private set; }

    /// <summary>The room is this player's, which breaks the ties of the battle.</summary>
    public bool IsMasterClient { get; private set; }

    /// <summary>The two in the room; none while it does not hold two.</summary>
    public (ArenaNetworkPlayer Local, ArenaNetworkPlayer Remote)? Players { get; private set; }

    /// <summary>Newcomers, and those who have lost again and again, meet only the computer.</summary>
    public bool CanPlayWithPlayers => !IsMultiplayerBattle
        || (!IsOnlyWithBots && SaveGame.File._ArenaMultiplayerLostStrike < _NumLostStrikeToEnableBot
            && SaveGame.File.ArenaMultiplayerRating >= _MinRankToPlayWithPlayers);

    static bool IsOnlyWithBots => RemoteSettings.GetInt("1PlayWithBots_Android") > 0;

    /// <summary>Ends the connection, and with it whatever is going on.</summary>
    public void Disconnect(string cause)
    {
        HangUp();
        EvDisconnected(cause);
    }

    /// <summary>The teams stand, so from here on the battle's own rules say what a loss of connection means.</summary>
    public void EndSearch()
    {
        StopAllRoutines();
        (IsSearching, m_fDeadline) = (false, double.PositiveInfinity);
    }

    public void LeaveRoom()
    {
        if (m_bIsOpen) Send(new("leave"));
        Players = null;
    }

    /// <summary>Ends a search without an opponent: the computer steps in, or the friends' battle is off.</summary>
    public void GiveUp(string why, int code = 0)
    {
        if (!IsSearching) return;
        Note($"The search has ended: {why}");
        EndSearch();
        LeaveRoom();
        if (!IsFriendlyBattle) EventTimeOutSearchingForPlayers.FastInvoke(this);
        else
        {
            HangUp();
            EventStartFriendlyBattleFailed.FastInvoke(this, code, why);
        }
    }

    protected override void OnCreated()
    {
        m_pLastFrame = Time.Device.GetUtcNow();
        ArenaNetworkButtonStartBattle.EventButtonEndHiding.Listen(this, EvBtnMultiplayerPressed);
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(this, EvCancelMultiplayer);
        ArenaNetworkManager.EventBtnFightAgainPressed.Listen(this, LeaveRoom);
        ArenaNetworkPlayer.EventDinoAttack.Listen(this, EvNetworkPlayerAttack);
        HerokuFriends.EventChallengedFriendLeft.Listen(this, () =>
        {
            if (IsSearching && Players is null) Allow(_TimeOutWaitingPlayerToJoinRoom);
        });
    }

    protected override void Tick()
    {
        var (before, now) = (m_pLastFrame, Time.Device.GetUtcNow());
        m_pLastFrame = now;
        if ((now - before).TotalSeconds >= _LongestAbsence) EventWasAway.FastInvoke();
        while (m_pLine is { } line && line.TryTake(out var news)) Handle(news.Kind, news.Text);
        if (Time.Real >= m_fDeadline) EvTimeOut();
    }

    protected override void OnDestroyed() => HangUp();

    void EvBtnMultiplayerPressed()
    {
        QelAnalytics.Custom("Arena.Start");
        IsSearching = true;
        if (IsFriendlyBattle && IsOnlyWithBots) GiveUp("Force Play With Bot");
        else if (!CanPlayWithPlayers) Allow(_DelayToStartPlayingWithBot);
        else
        {
            Allow(_TimeOutWaitingToStartBattle);
            StartRoutine(Search());
        }
    }

    IEnumerator<Wait> Search()
    {
        while (!IsInternetConnection) yield return Wait.RealSeconds(1);
        m_pLine ??= SocketLine.To(Roles.Battles);
        while (!m_bIsOpen) yield return Wait.NextFrame;

        if (IsFriendlyBattle)
        {
            Ask(new("enter", Room: FriendRoom, Balance: Balance));
            Allow(_TimeOutToJoinFriendlyBattleRoom);
            yield break;
        }

        int value = SaveGame.File._ArenaMultiplayerCurrentBattleValue;
        var wish = new BattleCommand("join", value, Balance: Balance);
        foreach (int delta in _JoinAttemptDeltaRating)
        {
            yield return Wait.RealSeconds(Dice.Range(100, 150) / 100f);   // two who search at once must not keep step
            Ask(wish = wish with { Min = Math.Max(0, value - delta), Max = Math.Max(0, value + delta) });
            while (m_bAwaitsAnswer) yield return Wait.NextFrame;
        }
        Ask(wish with { Cmd = "create" });
        Allow(_TimeOutWaitingPlayerToJoinRoom);
    }

    void Allow(float seconds) => m_fDeadline = Time.Real + seconds;

    void Ask(BattleCommand command)
    {
        m_bAwaitsAnswer = true;
        Note($"{command.Cmd} {command.Room}{command.Min}-{command.Max}");
        Send(command);
    }

    void Send(BattleCommand command) => m_pLine?.Send(Envelope.Write(command));

    static void Note(string message) => MultiplayerLogManager.Write(nameof(QelNetworkManager), message);

    void HangUp()
    {
        m_pLine?.Close();
        (m_pLine, m_bIsOpen, Players) = (null, false, null);
    }

    void Handle(SocketLine.EKind kind, string text)
    {
        switch (kind)
        {
            case SocketLine.EKind.Opened: m_bIsOpen = true; break;
            case SocketLine.EKind.Text: EvNews(Envelope.Read<BattleNews>(text)); break;
            case SocketLine.EKind.Closed: Disconnect("ConnectionLost"); break;
        }
    }

    void EvNews(BattleNews news)
    {
        switch (news.News)
        {
            case "joined" or "entered":
                (m_bAwaitsAnswer, IsMasterClient) = (false, news.IsMaster);
                if (news.Players > 1 && IsSearching) EvStartedMultiplayer();
                break;
            case "failed":
                m_bAwaitsAnswer = false;
                if (IsFriendlyBattle) GiveUp("Refused");
                break;
            case "unequal":
                GiveUp("Unequal", UnequalGames);
                break;
            case "left" when Players is not null: EvPlayerLeft(); break;
            case "told" when Players is var (local, remote): EvTold(local, remote, Read(news.Data)); break;
        }
    }

    void EvStartedMultiplayer()
    {
        StopAllRoutines();
        Allow(_TimeOutToExchangeTeams);
        m_nAttacksAhead = 0;
        Players = (new(isLocal: true, _Gameplay, Tell), new(isLocal: false, _Gameplay, Tell));
        EventStartMultiplayerBattle.FastInvoke(this);

        void Tell(PlayerMessage message) => Send(new("tell", Data: Envelope.Write(message)));
    }

    /// <summary>Null for a message that an honest game would not send.</summary>
    static PlayerMessage? Read(string? text)
    {
        try { return Envelope.Read<PlayerMessage>(text ?? ""); }
        catch (JsonException) { return null; }
    }

    static void EvTold(ArenaNetworkPlayer local, ArenaNetworkPlayer remote, PlayerMessage? message)
    {
        if (message?.Rpc == ArenaNetworkPlayer.Accept) local.EvAccepted();
        else if (message is not null) remote.Hear(message);
    }

    /// <summary>Before the battle it is only a failed search.</summary>
    void EvPlayerLeft()
    {
        if (IsSearching)
        {
            GiveUp("Left");
            return;
        }
        EventPlayerLeftRoom.FastInvoke(this);
        LeaveRoom();
    }

    void EvDisconnected(string cause)
    {
        Note($"Disconnected: {cause}");
        EventDisconnected.FastInvoke(this, cause);
        GiveUp(cause);
    }

    void EvTimeOut()
    {
        m_fDeadline = double.PositiveInfinity;
        if (!IsSearching) EvSilence();
        else if (IsFriendlyBattle && Players is null && HerokuFriends.IsChallengedFriendHere)
            Allow(_TimeOutToJoinFriendlyBattleRoom);   // the friend is still picking a team
        else if (IsFriendlyBattle || m_bIsOpen || !CanPlayWithPlayers || IsInternetConnection) GiveUp("Time Out");
        else
        {
            EvCancelMultiplayer();
            EventTimeOutStartBattle.FastInvoke(this);
            DialogManager.ShowNoInternetConnection();
        }
    }

    /// <summary>An opponent whose answer to an attack does not come has gone, unless it is the player who is cut off.</summary>
    void EvSilence()
    {
        if (SystemManager.IsConnected) EvPlayerLeft();
        else Disconnect("ConnectionLost");
    }

    void EvNetworkPlayerAttack(ArenaNetworkPlayer player)
    {
        if (IsSearching) return;   // no honest game strikes before the battle, and the exchange of teams has its own deadline
        m_nAttacksAhead += player.isLocalPlayer ? 1 : -1;
        m_fDeadline = double.PositiveInfinity;
        if (m_nAttacksAhead > 0) Allow(_TimeOutWaitingEnemyToAttack);
        else if (m_nAttacksAhead < -1) EvPlayerLeft();   // nobody can be two rounds ahead
    }

    void EvCancelMultiplayer()
    {
        EndSearch();
        HangUp();
    }
}
