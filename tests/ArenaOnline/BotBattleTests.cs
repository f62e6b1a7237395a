/*
 * Plays battles against the bot in the loaded arena and looks at what is stored and whom the bot
 * fields. Enter prepares a park with one dinosaur, sets the battle type and loads the arena;
 * MeetBot then puts that dinosaur into its slot and lets the search for a person time out, upon
 * which the bot takes the empty place. A battle is ended by naming its winner to the flow, not by
 * fighting, so MeetBot can be called again for the next one.
 */
using static Kroxy.ArenaOnline.QelNetworkManager;

namespace Kroxy.Tests.ArenaOnline;

/// <summary>Battles against the computer, who stands in for a person: who it is, and what is at stake.</summary>
public sealed class BotBattleTests : OnlineTest
{
    static ArenaNetworkManager Arena => ArenaNetworkManager.singleton;
    static ArenaNetworkBot Bot => Arena._EnenyAIBot;

    /// <summary>
    /// In a multiplayer battle the loss is written down at the start, 50 - 6 = 44, and a win leads
    /// to 10 above the rating before the battle, 60. From 3 the stake stops at 0, and the win still
    /// comes to 13, so it is counted from the rating before the stake. A tournament leaves the
    /// rating alone, and its loss does not lengthen the losing streak, though a win clears it.
    /// </summary>
    [WorldTheory]
    [InlineData(EBattleType.MULTIPLAYER, 50, true, 44, 60, 0)]
    [InlineData(EBattleType.MULTIPLAYER, 50, false, 44, 44, 3)]
    [InlineData(EBattleType.MULTIPLAYER, 3, true, 0, 13, 0)]
    [InlineData(EBattleType.TOURNAMENT, 50, true, 50, 50, 0)]
    [InlineData(EBattleType.TOURNAMENT, 50, false, 50, 50, 2)]
    public void The_stake_is_stored_as_the_battle_begins_and_settled_once(
        EBattleType type, int rating, bool wins, int atStart, int atEnd, int lostStrike)
    {
        Enter(xp: 20, rating, lostStrike: 2, type);
        SaveGame.File._TournamentLastChanceGems = 30;
        MeetBot();
        Assert.Equal((atStart, 0), (Stored._ArenaMultiplayerRating, Stored._TournamentLastChanceGems));
        Assert.NotEqual("", Stored._Cages[nameof(eDinoID.Dino2)]._Dinos[0]._ArenaRebornTime);

        Arena._Flow.End(winner: wins ? Arena._PlayerDinosManager : Arena._EnemyAIDinosManager);
        Host.Run(12);   // the countdown would be over, but there is nothing left to fight for
        Assert.Equal((atEnd, lostStrike), (Stored._ArenaMultiplayerRating, Stored._ArenaMultiplayerLostStrike));
        Assert.Equal(wins && type == EBattleType.TOURNAMENT ? 1 : 0, Arena.NumTournamentsBattlesWon);
    }

    [WorldFact]
    public void Five_wins_in_a_row_are_a_crown_and_a_loss_begins_anew()
    {
        Enter(xp: 20, rating: 50, lostStrike: 0, EBattleType.TOURNAMENT);
        // Each number is the count of wins expected after that battle, with 0 for a loss. run / 5
        // is a whole-number division, so crown and owed reward stay 0 until the fifth win.
        foreach (int run in (int[])[1, 0, 1, 2, 3, 4, 5])
        {
            MeetBot();
            Arena._Flow.End(winner: run > 0 ? Arena._PlayerDinosManager : Arena._EnemyAIDinosManager);
            Assert.Equal((run, run / 5, run / 5),
                (Arena.NumTournamentsBattlesWon, Stored._NumTournamentWins, Stored._TournamentOwedRewards));
            DialogTournamentSummary.EventBtnFightAgainPressed.FastInvoke();
            Host.Run(3);
        }
    }

    [WorldTheory]
    [InlineData(20, 0, 24, 14, 23)]
    [InlineData(50, 3, 14, 6, 13)]   // after three losses in a row its team is no stronger than the player's
    [InlineData(160, 0, 999, 160, 164)]
    public void The_computer_is_as_far_as_the_player_and_kind_to_the_unlucky(
        int xp, int lostStrike, int rating, int fewestStars, int mostStars)
    {
        Enter(xp, rating: 50, lostStrike, EBattleType.MULTIPLAYER);
        MeetBot();
        Assert.Equal(rating, Bot.Settings._Rating);
        Assert.InRange(Bot.BotXP, fewestStars, mostStars);

        // The best tier mirrors the player, who has only one.
        var expected = rating == 999 ? [eDinoID.Dino2] : Bot.Settings._BotDinos.Select(dino => dino._Dino._ID);
        Assert.Equal(expected, Arena._EnemyAIDinosManager._Dinos.Where(dino => dino.CanFight).Select(dino => dino.Species._ID));
    }

    [WorldFact]
    public void Who_sets_the_clock_back_has_not_been_away()
    {
        Enter(xp: 20, rating: 50, lostStrike: 0, EBattleType.MULTIPLAYER);
        MeetBot();
        Time.Device.Shift(TimeSpan.FromHours(-1));
        Host.Step(2);
        Assert.True(Arena.IsBattleActive);
    }

    [WorldFact]
    public void The_stadium_is_lit_in_the_colour_of_the_players_league()
    {
        Enter(xp: 20, rating: 900, lostStrike: 0, EBattleType.MULTIPLAYER);
        Assert.Equal(LeagueContent.Leagues[3]._ArenaColor, Find("Backdrop").Get<Panorama>()!.Color);
    }

    /// <summary>With a single dinosaur, which even the best tier can only mirror once.</summary>
    void Enter(int xp, int rating, int lostStrike, EBattleType type)
    {
        var park = new SamplePark(xp, coins: 0, gems: 0);
        park.Cage(eDinoID.Dino2, 4);
        (park.Save._ArenaMultiplayerRating, park.Save._ArenaMultiplayerLostStrike) = (rating, lostStrike);
        Agree(park);
        BattleType = type;
        Scenes.Load(SystemScene.Name);
        Scenes.Load(Place.Multiplayer.SceneName);
        Host.Run(3);
    }

    void MeetBot()
    {
        // The start of a battle sends the dinosaur off to heal, and it is the only one in the
        // park. Unless both marks are cleared, it could not be sent into a second battle.
        SaveGame.File._Cages[nameof(eDinoID.Dino2)]._Dinos[0]._ArenaRebornTime = "";
        Arena.GetAllPlayerDinos()[0]._PauseTime = 0;
        DialogDinoSelector.EventDinoSelected.FastInvoke(1, Arena.GetAllPlayerDinos()[0]);
        EventTimeOutSearchingForPlayers.FastInvoke(Arena._Network);
        Assert.True(Arena is { IsBattleActive: true, IsBotActive: true });
    }
}
