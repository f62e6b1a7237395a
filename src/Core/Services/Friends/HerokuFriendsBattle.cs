namespace Kroxy.Services;

/// <summary>The battle with a friend: who calls whom, and what friends see of it.</summary>
public sealed partial class HerokuFriends
{
    /// <summary>What a player does in the online arena.</summary>
    public enum ArenaState { Disconnected, Waiting, Preparing, Battle }

    /// <summary>A friend calls the player to a battle.</summary>
    public static QelEvent<HerokuLeaderboards.HerokuScore> EventChallengeReceived;

    /// <summary>Tells the id of a battle that the player has turned down.</summary>
    public static QelEvent<string> EventBattleIgnored;

    public static QelEvent<ArenaState> EventArenaStateChanged;

    /// <summary>The friend has said no, or had come to the battle and has gone before its end.</summary>
    public static QelEvent EventChallengedFriendLeft;

    /// <summary>The friend with whom a battle is being arranged or fought; 0 if there is none.</summary>
    public static int m_nChallengedFriendId;

    /// <summary>The challenged friend's entry in the rankings.</summary>
    public static HerokuLeaderboards.HerokuScore? m_pChallengedFriendInfo;

    /// <summary>The calls that have had their answer, whatever it was, and those that nobody is told of again.</summary>
    static readonly HashSet<string> m_vAnsweredBattles = [], m_vLeftAloneBattles = [];

    static string m_strBattleGuid = "";

    /// <summary>The player has called the friend, or taken up the friend's call.</summary>
    bool m_bTakesPart;

    bool m_bFriendWasHere;

    /// <summary>The friend will not hear of this battle again, so the next press on "start" has to be a new call.</summary>
    bool m_bIsCallOver;

    /// <summary>What friends see the player do.</summary>
    public static ArenaState State { get; private set; }

    /// <summary>The battle value of that friend's best dinosaur, above which none may be chosen.</summary>
    public static float ChallengedFriendMaxPower { get; private set; } = 100_000;

    /// <summary>How far that friend has got. One who has challenged somebody else is not here.</summary>
    public static ArenaState ChallengedFriendState =>
        GetFriend(m_nChallengedFriendId) is { } friend && Calls(friend) ? friend._State : ArenaState.Disconnected;

    public static bool IsChallengedFriendHere => ChallengedFriendState != ArenaState.Disconnected;

    /// <summary>That friend has turned down the player's latest call.</summary>
    public static bool HasChallengedFriendRefused { get; private set; }

    public static int ChallengedFriendId => m_nChallengedFriendId;
    public static HerokuLeaderboards.HerokuScore? ChallengedFriendInfo => m_pChallengedFriendInfo;

    /// <summary>The friend whose call the player is being told of.</summary>
    public static HerokuLeaderboards.HerokuScore? Caller =>
        State == ArenaState.Disconnected && m_nChallengedFriendId > 0 ? m_pChallengedFriendInfo : null;

    /// <summary>This friend waits in the arena for the player's answer.</summary>
    public static bool IsCalledBy(int id) => State == ArenaState.Disconnected
        && GetFriend(id) is { } friend && Calls(friend) && !m_vAnsweredBattles.Contains(friend._BattleGuid);

    /// <summary>Calls a friend to a battle, or takes up the friend's call.</summary>
    public void ChallengeFriend(int id, HerokuLeaderboards.HerokuScore friend)
    {
        // A call can come before the scores do.
        (m_nChallengedFriendId, m_pChallengedFriendInfo) = (id, HerokuLeaderboards.GetFriendScore(id) ?? friend);
        if (GetFriend(id) is { } known)
        {
            ChallengedFriendMaxPower = known._MaxPower;
            m_vAnsweredBattles.Add(known._BattleGuid);
        }
        (m_bTakesPart, m_bFriendWasHere) = (true, IsChallengedFriendHere);
        BeginCall();
        SetState(ArenaState.Preparing);
    }

    /// <summary>Turns down a friend's call, which makes room for the next. The friend hears of it.</summary>
    public void IgnoreBattle(int id)
    {
        if (!IsCalledBy(id)) return;
        string ignored = GetFriend(id)!._BattleGuid;
        m_vAnsweredBattles.Add(ignored);
        TellFriends(id, ignored);
        if (id == m_nChallengedFriendId) Forget();
        EventBattleIgnored.FastInvoke(ignored);
        HearCalls();
    }

    /// <summary>The player has heard of the call for long enough. It waits on the friend's card, and the next is heard.</summary>
    public void LeaveCallAlone()
    {
        if (Caller is null) return;
        m_vLeftAloneBattles.Add(m_strBattleGuid);
        Disconnect();
    }

    /// <summary>Ends the battle, or what was to become one. Another friend may have called meanwhile.</summary>
    public void Disconnect()
    {
        Forget();
        HearCalls();
    }

    public void SetState(ArenaState state)
    {
        if (state == State) return;
        m_bIsCallOver |= State == ArenaState.Battle && !IsChallengedFriendHere;   // the player has waited in vain
        State = state;
        if (state == ArenaState.Battle && m_bIsCallOver) BeginCall();
        EventArenaStateChanged.FastInvoke(state);
        UpdateArenaState();
    }

    /// <summary>Tells friends what the player does in the online arena, and with whom.</summary>
    public void UpdateArenaState() => TellFriends(m_bTakesPart ? m_nChallengedFriendId : 0, m_strBattleGuid);

    /// <summary>The friend is at a battle with somebody else, and would not hear a call.</summary>
    public static bool IsFriendBusy(int id) =>
        GetFriend(id) is { _IsOnline: true, _BattleId: > 0, _State: not ArenaState.Disconnected } friend && !Calls(friend);

    /// <summary>Who names the player without being in the arena says no to a call.</summary>
    static bool Calls(Friend? friend) => friend is { _IsOnline: true, _State: not ArenaState.Disconnected }
        && friend._BattleId == HerokuSessionManager.HerokuId;

    static bool Refuses(Friend? friend) => friend is { _State: ArenaState.Disconnected }
        && friend._BattleId == HerokuSessionManager.HerokuId && friend._BattleGuid == m_strBattleGuid;

    static void TellFriends(int partner, string battle) => HerokuSocketClient.Emit("arenaUpdate", new()
    {
        ["arenaState"] = (int)State,
        ["friendId"] = partner,
        ["battleGuid"] = battle,
        ["maxPow"] = SaveGame.MaxDinoPower,
        ["visible"] = SaveGame.IsSaveExists && SaveGame.File._ArenaUnlocked,
    });

    void BeginCall() =>
        (m_strBattleGuid, m_bIsCallOver, HasChallengedFriendRefused) = (Guid.NewGuid().ToString("N"), false, false);

    void Forget()
    {
        (m_nChallengedFriendId, m_pChallengedFriendInfo, m_strBattleGuid, m_bTakesPart) = (0, null, "", false);
        SetState(ArenaState.Disconnected);
    }

    /// <summary>One call at a time. One that nobody takes up ends when the caller gives up, and the next is heard.</summary>
    void HearCalls()
    {
        var partner = GetFriend(m_nChallengedFriendId);
        if (State != ArenaState.Disconnected)
        {
            m_vAnsweredBattles.Add(partner?._BattleGuid ?? "");
            NoteLeaving();
        }
        else if (!Calls(partner)) Forget();
        if (m_nChallengedFriendId != 0) return;
        var caller = Friends.FirstOrDefault(friend => IsCalledBy(friend._Uid) && !m_vLeftAloneBattles.Contains(friend._BattleGuid));
        if (caller is not null) TakeCall(caller);
    }

    void NoteLeaving()
    {
        if (!IsOnline) return;
        var (wasHere, wasOver) = (m_bFriendWasHere, m_bIsCallOver);
        m_bFriendWasHere = IsChallengedFriendHere;
        HasChallengedFriendRefused = !m_bFriendWasHere && (HasChallengedFriendRefused || Refuses(GetFriend(m_nChallengedFriendId)));
        m_bIsCallOver = !m_bFriendWasHere && (wasOver || wasHere || HasChallengedFriendRefused);
        if (m_bIsCallOver && !wasOver) EventChallengedFriendLeft.FastInvoke();
    }

    void TakeCall(Friend caller)
    {
        m_nChallengedFriendId = caller._Uid;
        m_pChallengedFriendInfo = HerokuLeaderboards.GetFriendScore(caller._Uid)
            ?? new() { _HerokuID = caller._Uid, _HerokuAlias = caller._Alias };
        m_strBattleGuid = caller._BattleGuid;
        ChallengedFriendMaxPower = caller._MaxPower;
        EventChallengeReceived.FastInvoke(m_pChallengedFriendInfo);
    }
}
