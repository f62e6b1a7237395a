/*
 * Shows the card of one friend, Bob, while a second line plays his part and sends his states
 * through the server. The constructor brings the player online and makes the two friends, but
 * leaves Bob offline. A test brings him in with OtherGame.Online, reports his state with Call, and
 * waits with UntilHeard until the game has taken it in. What the player decides on the card
 * travels back to Bob as evArenaState.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.ArenaOnline;

/// <summary>The card of a friend, who comes and goes while it is open.</summary>
public sealed class FriendCardTests : OnlineTest
{
    readonly int m_nBob;

    public FriendCardTests()
    {
        Agree(new(xp: 20, coins: 0, gems: 0));
        Boot();
        Scenes.Load(CommonScene.Name);
        HerokuSessionManager.Init();
        UntilHeard(() => HerokuFriends.IsOnline);
        m_nBob = Server.AddPlayer();
        Server.AddFriend(m_nBob, HerokuSessionManager.HerokuId);
        HerokuSessionManager.AddHerokuFriend(m_nBob);
        UntilHeard(() => HerokuFriends.IsFriend(m_nBob));
    }

    [WorldFact]
    public void It_offers_a_battle_only_while_the_friend_is_there_and_closes_with_the_call_that_opened_it()
    {
        var card = Open();
        Assert.False(card._FightBtn.Interactable);
        using var bob = OtherGame.Online(Server, m_nBob, "Bob");
        UntilHeard(() => card._FightBtn.Interactable);
        Assert.True(card._RemovePlayerBtn.IsActive);
        int carl = Server.AddPlayer();
        Server.Database.Run("INSERT INTO friendships VALUES ($1, $2), ($2, $1)", m_nBob, carl);
        // A call to somebody else makes Bob busy: he is still online, but the button goes dead and
        // the card says why.
        Call(bob, carl);
        UntilHeard(() => !card._FightBtn.Interactable);
        Assert.StartsWith("Not free", card._WhyNot.Value);
        card.Close();
        Host.Run(1);

        Call(bob, HerokuSessionManager.HerokuId);
        UntilHeard(() => HerokuFriends.ChallengedFriendId == m_nBob);
        card = Open();
        Assert.True(card._FightBtn.Interactable && card._RemovePlayerBtn.IsActive);
        Assert.Equal("Bob challenges you to a battle!", card._Why.Value);
        // Friend 0 takes the call back, and the card that was opened on it closes by itself.
        Call(bob, friend: 0);
        UntilHeard(() => !card.IsAlive);
    }

    [WorldFact]
    public void A_call_is_turned_down_by_closing_the_card_on_which_it_stood()
    {
        using var bob = OtherGame.Online(Server, m_nBob, "Bob");
        UntilHeard(() => HerokuFriends.IsFriendOnline(m_nBob));
        // This card is opened before the call arrives, so closing it says nothing about the call.
        // The one opened afterwards shows it, and closing that one turns it down.
        var card = Open();
        Call(bob, HerokuSessionManager.HerokuId);
        UntilHeard(() => HerokuFriends.ChallengedFriendId == m_nBob);
        card.Close();
        Host.Run(1);
        Assert.Equal(m_nBob, HerokuFriends.ChallengedFriendId);
        Open().Close();
        Assert.Equal(0, HerokuFriends.ChallengedFriendId);
        var answer = Envelope.Read<FriendState>(bob.Hear("evArenaState"));
        Assert.Equal((0, m_nBob, "b1"), (answer.St, answer.Bi, answer.Bu));
    }

    [WorldFact]
    public void A_call_is_taken_up_from_the_card_even_while_another_is_told_and_is_not_turned_down_as_that_closes()
    {
        int carl = Server.AddPlayer();
        Server.AddFriend(carl, HerokuSessionManager.HerokuId);
        HerokuSessionManager.AddHerokuFriend(carl);
        UntilHeard(() => HerokuFriends.IsFriend(carl));
        using var bob = OtherGame.Online(Server, m_nBob, "Bob");
        using var other = OtherGame.Online(Server, carl, "Carl");
        Call(bob, HerokuSessionManager.HerokuId);
        UntilHeard(() => HerokuFriends.ChallengedFriendId == m_nBob);
        HerokuSessionManager.LeaveCallAlone();
        // Carl's later call takes the place of Bob's in ChallengedFriendId, so accepting on Bob's
        // card has to bring his id back.
        Call(other, HerokuSessionManager.HerokuId, "b2");
        UntilHeard(() => HerokuFriends.ChallengedFriendId == carl);
        Scenes.ReplaceBuilder(Place.Park.SceneName, _ => { });
        Scenes.Load(Place.Park.SceneName);
        var way = DialogManager.singleton;
        HerokuSessionManager.EventChallengeFriend += id => way.StartRoutine(KroxyParkFader.GoAfterDialogs(
            way, Place.Multiplayer, luggage: new BattleTicket(EBattleType.FRIENDLY, $"{id}")));
        var card = Open();
        card.EvButtonStartBattlePressed();
        Assert.True(card.IsHiding);
        // Gives the card time to close. Had that counted as a refusal, the state would no longer
        // be Preparing, and Bob would have read 0 instead of 2.
        Host.Run(1);
        Assert.Equal((m_nBob, HerokuFriends.ArenaState.Preparing), (HerokuFriends.ChallengedFriendId, HerokuFriends.State));
        Assert.Equal(2, Envelope.Read<FriendState>(bob.Hear("evArenaState")).St);
    }

    DialogFriendlyBattle Open()
    {
        var card = DialogManager.singleton.ShowDialog<DialogFriendlyBattle>(
            it => it.InitDialog(new() { _HerokuID = m_nBob, _HerokuAlias = "Bob" }))!;
        Host.Run(1);
        return card;
    }

    /// <summary>
    /// Say is given the name of the message and its bare fields, without outer braces. Friend 0
    /// calls nobody, and battle tells one call from another.
    /// </summary>
    static void Call(OtherGame caller, int friend, string battle = "b1") => caller.Say("arenaUpdate", $$"""
        "arenaState":2,"friendId":{{friend}},"battleGuid":"{{battle}}","maxPow":9,"visible":true
        """);
}
