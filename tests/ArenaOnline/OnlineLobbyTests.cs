/*
 * Follows the player from the park into the online arena and back. GoToHouse starts the game in a
 * park and turns to the house; from there a battle is reached by the dialog's button or by a
 * challenge to a friend, and the choice is read from BattleType and RemoteFriendID. Befriend adds
 * a second player whose line the test holds, so that it can read the states the game sends out and
 * answer them. Battles are decided through the arena's flow, as only their consequences count
 * here.
 */
using Kroxy.Wire;
using static Kroxy.ArenaOnline.QelNetworkManager;

namespace Kroxy.Tests.ArenaOnline;

/// <summary>The house in the park, and who it lets in.</summary>
public sealed class OnlineLobbyTests : GameTest
{
    static SceneObject House => Find("DoorMultiplayer");
    static string State => Find("FriendState/Text").Get<Text>()!.Value;

    [WorldFact]
    public void The_arena_says_what_it_needs_and_opens_with_the_star_that_was_missing()
    {
        GoToHouse(xp: 17);
        Tap("DoorMultiplayer/Closed");
        UntilDialog<DialogMultiplayerLocked>();
        Assert.Equal("18", Find("Locked/Needs/Value").Get<Text>()!.Value);
        TapAndWait("Locked/ButtonOk");

        // 17 + 1 reaches the 18 shown on the locked door, and the house opens without a new start
        // of the game.
        Shared.XP.Add(1, 1);
        UntilDialog<DialogMentor>();
        Assert.True(House.Find("Open")!.IsActive && Stored._ArenaMultiplayerUnlocked);
    }

    [WorldFact]
    public void A_challenge_that_is_turned_away_leaves_no_trace_in_the_next_battle()
    {
        GoToHouse(xp: 20);
        RemoteSettings.Apply("""{"1CurrentVersion_Android": "99", "1UnderMaintnance_Android": 1}""");
        HerokuSessionManager.EventChallengeFriend.FastInvoke(123);
        Assert.True(UntilDialog<DialogMultiplayerLocked>()._StateNeedUpdate.IsActive);
        Assert.Equal(("", EBattleType.MULTIPLAYER), (RemoteFriendID, BattleType));
        Host.Press(Key.Escape);
        Host.Run(1);

        RemoteSettings.Apply("{}");
        HerokuSessionManager.EventChallengeFriend.FastInvoke(123);
        Assert.Equal(("123", EBattleType.FRIENDLY), (RemoteFriendID, BattleType));
        UntilIn(Place.Multiplayer);
        KroxyParkFader.GoTo(Place.Park);
        UntilIn(Place.Park);

        // Whatever the friendly visit left behind must be gone once the ordinary button is
        // pressed, or this battle too would wait for 123.
        DialogSelectBattleArena.EventButtonGoToMultiplayerPressed.FastInvoke();
        Assert.Equal(("", EBattleType.MULTIPLAYER), (RemoteFriendID, BattleType));
        UntilIn(Place.Multiplayer);
    }

    [WorldFact]
    public void The_two_weakest_who_are_fit_may_meet_a_friend_who_has_only_weaker_ones()
    {
        GoToHouse(xp: 20, 5, 4, 3, 2, 1);
        // The dinosaurs stand in the order of the levels given, so [3..] hurts those of level 2
        // and 1 and leaves 5, 4 and 3 fit.
        foreach (var hurt in SaveGame.File._Cages["Dino5"]._Dinos[3..])
            hurt._ArenaRebornTime = Shared.Gameplay.GetDino(eDinoID.Dino5)!.GetHealingDate(hurt._Level);
        using var beginner = Befriend(out int bob);
        beginner.Say("arenaUpdate", """
            "arenaState":0,"friendId":0,"battleGuid":"","maxPow":1,"visible":true
            """);
        UntilHeard(() => HerokuFriends.GetFriend(bob) is { _MaxPower: 1 });

        HerokuSessionManager.ChallengeFriend(bob, new() { _HerokuID = bob });
        UntilIn(Place.Multiplayer);
        ArenaNetworkDinosSelector.EventSlotPressed.FastInvoke(1, ArenaNetworkManager.singleton);
        var list = UntilDialog<DialogDinoSelector>()._List;
        // _Level counts from 0, hence the + 1. The hurt ones drop out, and of the fit 5, 4 and 3
        // the strongest is refused, so two remain even against a friend who has nothing as strong.
        Assert.Equal([4, 3], Enumerable.Range(0, 5).Select(index => list._AllAvailableDinos[index]!)
            .Where(dino => dino._PauseTime <= 0 && list.RefusalOf(dino) is null).Select(dino => dino._Level + 1));
    }

    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_has_waited_in_vain_for_a_friend_calls_and_awaits_them_anew_by_the_next_press_on_start(bool refused)
    {
        GoToHouse(xp: 20);
        using var game = Befriend(out int bob);
        UntilHeard(() => HerokuFriends.IsFriendOnline(bob));
        HerokuSessionManager.ChallengeFriend(bob, new() { _HerokuID = bob, _HerokuAlias = "Bob" });
        UntilIn(Place.Multiplayer);
        DialogDinoSelector.EventDinoSelected.FastInvoke(1, ArenaNetworkManager.singleton.GetAllPlayerDinos()[0]);
        Host.Run(1);
        string first = Call();
        if (refused)
        {
            // Bob turns down this very call by its id, with state 0; in the other run he is merely
            // silent. Both ways lead into the same time-out, from which the next press must start
            // afresh.
            game.Say("arenaUpdate", $$"""
                "arenaState":0,"friendId":{{HerokuSessionManager.HerokuId}},"battleGuid":"{{first}}","maxPow":9,"visible":true
                """);
            UntilHeard(() => State.StartsWith("Not free"));
        }
        UntilHeard(() => Find("DialogMultiplayerMatchMaker").Get<DialogMultiplayerMatchMaker>()!._StateTimeOut.IsActive);
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.NotEqual(first, Call());
        Assert.Equal("Waiting for Bob", State);

        string Call()
        {
            Tap("Arena/ButtonStart");
            Host.Run(1);
            FriendState heard;
            // The challenge may have sent other states before, such as Preparing, which are still
            // unread on Bob's line. They are skipped until the one for a battle comes, whose Bu is
            // the id of the call.
            do heard = Envelope.Read<FriendState>(game.Hear("evArenaState"));
            while (heard.St != (int)HerokuFriends.ArenaState.Battle);
            return heard.Bu;
        }
    }

    [WorldFact]
    public void A_new_division_is_told_of_on_the_way_home_too()
    {
        GoToHouse(xp: 20);
        SaveGame.File._ArenaMultiplayerRating = 30;
        DialogSelectBattleArena.EventButtonGoToMultiplayerPressed.FastInvoke();
        UntilIn(Place.Multiplayer);
        var arena = ArenaNetworkManager.singleton;
        DialogDinoSelector.EventDinoSelected.FastInvoke(1, arena.GetAllPlayerDinos()[0]);
        EventTimeOutSearchingForPlayers.FastInvoke(arena._Network);
        arena._Flow.End(winner: arena._PlayerDinosManager);
        UntilDialog<DialogMultiplayerSummary>();
        Host.Run(4);
        // The button leads to the park, yet the league dialog must come in between, and only its
        // own button then completes the journey.
        Tap("DialogMultiplayerSummary/ButtonPark");
        UntilDialog<DialogMultiplayerLeague>();
        Host.Run(4);
        Tap("DialogMultiplayerLeague/ButtonOk");
        UntilIn(Place.Park);
    }

    [WorldFact]
    public void Points_once_won_count_for_a_goal_although_the_next_battle_loses_them_and_pays_only_for_its_time()
    {
        GoToHouse(xp: 20);
        SaveGame.File._ArenaMultiplayerRating = 44;
        Shared.Likes.Add(5000, 5000);
        DialogSelectBattleArena.EventButtonGoToMultiplayerPressed.FastInvoke();
        UntilIn(Place.Multiplayer);
        int won = Fight(arena => arena._PlayerDinosManager, "ButtonAgain");
        // The only dinosaur went off to heal as the first battle began, and has to be fit again
        // for the second.
        foreach (var dino in SaveGame.File._Cages.Values.SelectMany(cage => cage._Dinos)) dino._ArenaRebornTime = "";
        int lost = Fight(arena => arena._EnemyAIDinosManager, "ButtonPark");
        Assert.InRange(won / (float)lost, 25, 30);

        UntilIn(Place.Park);
        // The win lifts 44 to 54 and the loss takes 6 off again. The 48 that remain are short of
        // the 50 asked for, so the goal can only be met by the highest rating reached.
        Assert.Equal(48, Stored._ArenaMultiplayerRating);
        Assert.True(AchievementSystem.singleton.DetectAchievement(
            new() { _Type = AchievementSO.eType.ArenaLeague, _DescriptionValue = 50 }, out _));

        int Fight(Func<ArenaNetworkManager, BattleSide> winner, string button)
        {
            var arena = ArenaNetworkManager.singleton;
            DialogDinoSelector.EventDinoSelected.FastInvoke(1, arena.GetAllPlayerDinos()[0]);
            EventTimeOutSearchingForPlayers.FastInvoke(arena._Network);
            arena._Flow.End(winner(arena));
            UntilDialog<DialogMultiplayerSummary>();
            Host.Run(4);
            // Taken after the summary has had its time and just before the tap, so the difference
            // is what the button itself pays out.
            int coins = Shared.Coins.RealValue;
            Tap($"DialogMultiplayerSummary/{button}");
            Host.Run(1);
            return Shared.Coins.RealValue - coins;
        }
    }

    [WorldFact]
    public void No_friend_waits_for_a_player_whose_arena_does_not_load()
    {
        GoToHouse(xp: 20);
        Scenes.ReplaceBuilder(Place.Multiplayer.SceneName, _ => throw new InvalidDataException("The arena is torn."));
        HerokuSessionManager.ChallengeFriend(123, new() { _HerokuID = 123 });
        // The state changes as the journey begins, before it is known whether the arena loads.
        // When it does not, the player ends up in the park and the state has to be taken back.
        Assert.Equal(HerokuFriends.ArenaState.Preparing, HerokuFriends.State);
        UntilArrival();
        Assert.Equal((Place.Park, HerokuFriends.ArenaState.Disconnected), (Places.Current, HerokuFriends.State));
        ExpectError("The arena is torn.");
    }

    OtherGame Befriend(out int bob)
    {
        UntilHeard(() => HerokuFriends.IsOnline);
        bob = Server.AddPlayer();
        Server.AddFriend(bob, HerokuSessionManager.HerokuId);
        HerokuSessionManager.AddHerokuFriend(bob);
        return OtherGame.Online(Server, bob, "Bob");
    }

    void GoToHouse(int xp, params int[] levels)
    {
        var park = new SamplePark(xp, coins: 0, gems: 0) { Save = { _ArenaTutorialShowed = true } };
        // Below 18 stars the arena is still locked, so its tutorial must count as yet to come, or
        // the mentor would not appear.
        if (xp < 18) park.Save._TutorialCompleted.Remove($"{KroxyTutorialSO.eTutorialID.ArenaMultiplayerUnlock}");
        park.Cage(eDinoID.Dino5, levels.Length > 0 ? levels : [1]);
        BootIntoPark(park);
        Eye.MoveToParkCellNow(new(-6));
        Host.Run(1);
    }
}
