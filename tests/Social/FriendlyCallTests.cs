/*
 * Lets two friends, Bob and Cy, call the player to battles through their own connections, and
 * checks which calls are told, held back or dropped. A battle's id tells a repeated call from a
 * new one. m_vCalls collects the callers in the order in which the game announces them, and Call
 * waits until the message has arrived before the test goes on. In the other direction, Hear reads
 * what the server passes on to a friend's game.
 */
using Kroxy.Wire;
using static Kroxy.Services.HerokuSessionManager;

namespace Kroxy.Tests.Social;

/// <summary>Friends who call each other to battles.</summary>
public sealed class FriendlyCallTests : OnlineTest
{
    readonly List<string> m_vCalls = [];
    readonly OtherGame m_pBob, m_pCy;
    readonly int m_nBob, m_nCy;

    public FriendlyCallTests()
    {
        Boot();
        Init();
        // Befriending uses the player's own id and the open connection, so the session must be
        // online first.
        UntilHeard(() => HerokuFriends.IsOnline);
        (m_pBob, m_nBob) = Befriend("Bob");
        (m_pCy, m_nCy) = Befriend("Cy");
        HerokuFriends.EventChallengeReceived += caller => m_vCalls.Add(caller._HerokuAlias);
    }

    [WorldFact]
    public void Calls_come_one_at_a_time_and_each_is_answered_once()
    {
        Call(m_pBob, "b1");
        // Cy's call is held back as long as Bob's is open; only when Bob withdraws is Cy
        // announced.
        Call(m_pCy, "c1");
        Assert.Equal(["Bob"], m_vCalls);

        Call(m_pBob, "", withdraws: true);
        Assert.Equal(["Bob", "Cy"], m_vCalls);

        IgnoreBattle(m_nCy);
        // The same battle id as the call just refused, so it is not announced again. A new id, as
        // in "c2", counts as a new call.
        Call(m_pCy, "c1");
        Assert.Equal((2, 0), (m_vCalls.Count, HerokuFriends.ChallengedFriendId));

        Call(m_pCy, "c2");
        Call(m_pBob, "b2");
        Assert.Equal(["Bob", "Cy", "Cy"], m_vCalls);
        IgnoreBattle(m_nCy);   // and Bob is heard at once
        SaveGame.MaxDinoPower = 50;
        Scenes.FindAll<HerokuFriends>()[0].ChallengeFriend(m_nBob, HerokuFriends.ChallengedFriendInfo!);
        FriendState answer;
        // Bob also hears messages with state 0, so these are read past until the one that accepts
        // his battle.
        do answer = Envelope.Read<FriendState>(m_pBob.Hear("evArenaState")); while (answer.St == 0);   // what Cy was told
        Assert.Equal((m_nBob, 50, 2), (answer.Bi, answer.MaxPow, answer.St));
        DisconnectArena();
        // Battle b2 was announced when Cy was refused and has been answered since, so its
        // repetition adds nothing to the list.
        Call(m_pBob, "b2");
        Assert.Equal(["Bob", "Cy", "Cy", "Bob"], m_vCalls);

        // This fifth call is still open when the friendship ends, and it must vanish with it.
        Call(m_pBob, "b3");
        RemoveHerokuFriend(m_nBob);
        UntilHeard(() => !HerokuFriends.IsFriend(m_nBob));
        Assert.Equal((5, 0), (m_vCalls.Count, HerokuFriends.ChallengedFriendId));
    }

    [WorldFact]
    public void A_call_that_is_left_alone_is_not_told_again_makes_room_and_can_still_be_answered()
    {
        Call(m_pBob, "b1");
        Call(m_pCy, "c1");
        // Once for Bob's call and once for Cy's, which is announced as soon as the first has made
        // room.
        LeaveCallAlone();
        LeaveCallAlone();
        Call(m_pBob, "b1");
        Assert.Equal(["Bob", "Cy"], m_vCalls);
        // No call is on show any more, yet Bob's is remembered. That is why refusing it later
        // still sends him his own battle id b1, while Cy's call stays.
        Assert.Equal((0, true), (HerokuFriends.ChallengedFriendId, HerokuFriends.IsCalledBy(m_nBob)));
        IgnoreBattle(m_nBob);
        Assert.Equal("b1", Envelope.Read<FriendState>(m_pBob.Hear("evArenaState")).Bu);
        Assert.Equal((false, true), (HerokuFriends.IsCalledBy(m_nBob), HerokuFriends.IsCalledBy(m_nCy)));
    }

    /// <summary>
    /// Bob goes away in two ways: he refuses by sending back the player's battle id with state 0,
    /// or he first calls and then withdraws with no friend and no id.
    /// </summary>
    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_left_or_said_no_is_called_anew_by_the_next_press_on_start_and_by_nothing_else(bool refuses)
    {
        Scenes.FindAll<HerokuFriends>()[0].ChallengeFriend(m_nBob, new() { _HerokuID = m_nBob });
        string first = HeardByBob();
        StartArenaBattle();
        // Pressing start while the call stands keeps its id; a new one would look to Bob like a
        // second call.
        Assert.Equal(first, HeardByBob());
        int left = 0;
        HerokuFriends.EventChallengedFriendLeft += () => left++;
        if (!refuses) Call(m_pBob, "b1");
        Call(m_pBob, refuses ? first : "", withdraws: !refuses, state: 0);
        Assert.Equal((refuses, 1), (HerokuFriends.HasChallengedFriendRefused, left));

        FreezeArenaBattle();   // the search has been closed
        // Closing the search still speaks of the old battle. Only the next start makes a new id
        // and clears the refusal.
        Assert.Equal(first, HeardByBob());
        StartArenaBattle();
        Assert.NotEqual(first, HeardByBob());
        Assert.False(HerokuFriends.HasChallengedFriendRefused);

        string HeardByBob() => Envelope.Read<FriendState>(m_pBob.Hear("evArenaState")).Bu;
    }

    /// <summary>
    /// Here the call goes straight to the session manager instead of through the HerokuFriends
    /// object, and afterwards neither a challenged friend nor a connection may remain.
    /// </summary>
    [WorldFact]
    public void A_call_that_the_arena_refuses_reaches_nobody()
    {
        ChallengeFriend(m_nBob, new() { _HerokuID = m_nBob });
        Assert.Equal((0, HerokuFriends.ArenaState.Disconnected), (HerokuFriends.ChallengedFriendId, HerokuFriends.State));
    }

    [WorldFact]
    public void Strangers_neither_call_nor_visit()
    {
        using var stranger = OtherGame.Online(Server, Server.AddPlayer(), "Eve");
        HerokuFriends.EventFriendVisitedPark += (id, state) => m_vCalls.Add($"{HerokuFriends.GetFriendAlias(id)} {state}");
        stranger.Say("visitPark", $$"""
            "fuid":{{HerokuId}},"state":1
            """);
        // A stranger's call should never arrive, so waiting for it would only run out of time.
        Call(stranger, "e1", heard: false);
        // Bob's visit is sent last and ends the wait, so a list with only his entry shows that
        // Eve's visit and call were not passed on.
        m_pBob.Say("visitPark", $$"""
            "fuid":{{HerokuId}},"state":1
            """);
        UntilHeard(() => m_vCalls.Count > 0);
        Assert.Equal(["Bob Started"], m_vCalls);
    }

    (OtherGame Game, int Id) Befriend(string name)
    {
        int id = Server.AddPlayer();
        var game = OtherGame.Online(Server, id, name);
        // The friendship is asked for from both sides, then Bob or Cy must be seen online before a
        // call makes sense.
        Server.AddFriend(id, HerokuId);
        AddHerokuFriend(id);
        UntilHeard(() => HerokuFriends.IsFriendOnline(id));
        return (game, id);
    }

    void Call(OtherGame caller, string battle, bool withdraws = false, bool heard = true, int state = 2)
    {
        bool arrived = false;
        // The listener is added before the message is sent, so that a quick arrival is not missed.
        // A withdrawal carries friend id 0.
        HerokuSocketClient.EventDataReceived += (_, news, _) => arrived |= news == "evArenaState";
        caller.Say("arenaUpdate", $$"""
            "arenaState":{{state}},"friendId":{{(withdraws ? 0 : HerokuId)}},"battleGuid":"{{battle}}","maxPow":9,"visible":true
            """);
        if (heard) UntilHeard(() => arrived);
    }
}
