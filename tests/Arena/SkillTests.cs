namespace Kroxy.Tests.Arena;

/// <summary>A strong team alone wins nothing: somebody has to stop the marker, and to do it well.</summary>
public sealed class SkillTests : OnlineTest
{
    /// <summary>Seconds after which a battle is not won: hatchlings would need an hour for giants who only stand there.</summary>
    const float Patience = 240;

    static readonly int Battles = Rounds.Usually(3);

    [WorldTheory]
    [InlineData("grown")]
    [InlineData("champion")]
    [InlineData("huge")]
    public void The_best_team_wins_nowhere_hands_off_and_everywhere_in_good_hands(string sample)
    {
        Enter(SampleSaves.Named(sample)!, Place.Arena);
        // Arenas that ask for more XP than the sample has are passed over.
        foreach (var arena in Arenas.Where(open => open._UnlockXP <= Shared.XP.RealValue))
            AssertSkillDecides(arena, ArenaManager.singleton.Book.All.Take(2));
    }

    [WorldFact]
    public void So_does_a_casual_player_who_comes_as_soon_as_an_arena_opens()
    {
        const eDinoID raptor = eDinoID.Dino5, horned = eDinoID.Dino1, spinosaur = eDinoID.Dino10, baryonyx = eDinoID.Dino32;
        var park = new SamplePark(xp: 100, coins: 0, gems: 0);
        foreach (var kind in (eDinoID[])[raptor, horned, spinosaur, baryonyx]) park.Cage(kind, 2, 3, 4, 5);
        Enter(park, Place.Arena);
        // Zip pairs the arenas with the teams in order and stops at the shorter of the two. Levels
        // are written from 1 here, but _Level counts from 0, so level 2 is looked up as 1.
        foreach (var (arena, (first, second, level)) in Arenas.Zip(
            [(raptor, horned, 2), (raptor, horned, 3), (raptor, horned, 4), (raptor, horned, 5), (spinosaur, baryonyx, 5)]))
            AssertSkillDecides(arena, ArenaManager.singleton.Book.All.Where(dino =>
                dino._Level == level - 1 && (dino._DinoSO._ID == first || dino._DinoSO._ID == second)));
    }

    [WorldTheory]
    [InlineData("grown", EBattleType.MULTIPLAYER)]
    [InlineData("champion", EBattleType.MULTIPLAYER)]
    [InlineData("huge", EBattleType.MULTIPLAYER)]
    [InlineData("grown", EBattleType.TOURNAMENT)]
    [InlineData("champion", EBattleType.TOURNAMENT)]
    [InlineData("huge", EBattleType.TOURNAMENT)]
    public void So_it_is_with_the_computer_who_stands_in_for_a_person(string sample, EBattleType type)
    {
        QelNetworkManager.BattleType = type;
        Enter(SampleSaves.Named(sample)!, Place.Multiplayer);
        var arena = ArenaNetworkManager.singleton;
        AssertSkillDecides($"{type}", arena._Flow, begin: () =>
        {
            // Healing times and the count of losses would carry over from the battle before, so
            // they are cleared each time.
            foreach (var dino in SaveGame.File._Cages.Values.SelectMany(cage => cage._Dinos)) dino._ArenaRebornTime = "";
            SaveGame.File._ArenaMultiplayerLostStrike = 0;
            DialogMultiplayerSummary.EventBtnFightAgainPressed.FastInvoke();
            // Place 1 takes the dinosaur at index 0 and place 2 the one at index 1, so the sample
            // must have at least two that are fit.
            foreach (int place in (int[])[1, 2])
                DialogDinoSelector.EventDinoSelected.FastInvoke(place, arena.GetAllPlayerDinos()[place - 1]);
            // Raising the timeout directly ends the search without waiting for it, and the
            // computer takes the opponent's part.
            QelNetworkManager.EventTimeOutSearchingForPlayers.FastInvoke(arena._Network);

            float own = Strength(arena._PlayerDinosManager), other = Strength(arena._EnemyAIDinosManager);
            // The opponents must be worth more than 70 percent of the own team: against 100, 71
            // will do and 70 will not. Wins over a much weaker team would say nothing about skill.
            Assert.True(other > own * 0.7f, $"{own} meets {other}.");
        });
    }

    static ArenaBattleSettings[] Arenas => ArenaManager.singleton._BattleSettings._Items;

    /// <summary>In the last battle of an arena.</summary>
    void AssertSkillDecides(ArenaBattleSettings settings, IEnumerable<ArenaManagerDinoData> team)
    {
        var arena = ArenaManager.singleton;
        arena._Flow.EventBattleCompleted.Dispose();   // no result, no dialog: the next battle follows at once
        // Wins are counted from 0, so the last battle of an arena that takes 4 wins is number 3.
        arena._EnemyAIDinosManager.Tier =
            arena._BotSettings.GetSettingsForRating(settings.GetBotRank(settings._NumWinsToComplete - 1));
        AssertSkillDecides(settings._ResourceMiniature, arena._Flow, begin: () =>
        {
            // The first place stays empty and the team fills those after it. A new seed for each
            // battle varies the opponents.
            arena._Flow.Prepare([null, .. team], settings.DrawRow(Dice.Range(100, 10_000), places: 3));
            arena._Flow.Fight();
        });
    }

    /// <summary>
    /// An empty place has no Data and adds 0.
    /// </summary>
    static float Strength(BattleSide side) => side._Dinos.Sum(dino => dino.Data?.GetBattleValue() ?? 0);

    void Enter(SamplePark park, Place place)
    {
        Agree(park);
        Scenes.Load(SystemScene.Name);
        Scenes.Load(place.SceneName);
        Host.Run(3);
    }

    void AssertSkillDecides(string where, BattleFlow flow, Action begin)
    {
        var player = (ArenaDinosManager_Player)flow._Player;
        BattleSide? winner = null;
        flow.EventBattleCompleted.Listen(flow, side => winner = side);
        int[] wins = [0, 0];
        for (int battle = 0; battle < 2 * Battles; battle++)
        {
            // Even battles are left alone and odd ones are played. The winner has to be cleared
            // before begin, or the one from the battle before would end the wait at once.
            bool plays = battle % 2 == 1;
            (winner, _) = (null, Sounds.Started.RemoveAll(_ => true));
            begin();
            Host.RunUntil(() =>
            {
                // The tap waits for a range that multiplies the power by more than 1; with no
                // range under the marker the pattern does not match.
                if (plays && player._AttackUI.GetCurrentPowerRange() is { _PowerMultiplier: > 1 }) player.Tap(default);
                return winner is not null;
            }, Patience);
            // A battle that outlasts Patience leaves the winner null and so counts as not won.
            if (winner == player) wins[battle % 2]++;
        }
        // Both halves need a clear majority: of 3 battles each, at most 1 may be won hands off and
        // at least 2 must be won by playing.
        Assert.True(wins[0] * 2 < Battles && wins[1] * 2 > Battles, $"{where}: of {Battles}, {wins[0]} hands off and {wins[1]} played.");
    }
}
