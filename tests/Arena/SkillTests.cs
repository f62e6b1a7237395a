namespace Kroxy.Tests.Arena;

/// <summary>A strong team alone wins nothing: somebody has to stop the marker, and to do it well.</summary>
public sealed class SkillTests : OnlineTest
{
    static readonly int Battles = Rounds.Usually(3);

    [WorldTheory]
    [InlineData("grown")]
    [InlineData("huge")]
    public void The_best_team_loses_its_latest_arenas_hands_off_and_wins_them_in_good_hands(string sample)
    {
        Enter(sample, Place.Arena);
        var arena = ArenaManager.singleton;
        var flow = arena._Flow;
        flow.EventBattleCompleted.Dispose();   // no result, no dialog: the next battle follows at once
        foreach (var settings in arena._BattleSettings._Items.Where(open => open._UnlockXP <= Shared.XP.RealValue).TakeLast(2))
            AssertSkillDecides(settings._ResourceMiniature, flow, begin: () =>
            {
                arena._EnemyAIDinosManager.Tier =
                    arena._BotSettings.GetSettingsForRating(settings.GetBotRank(settings._NumWinsToComplete - 1));
                flow.Prepare([null, .. arena.Book.All.Take(2)], settings.DrawRow(Dice.Range(100, 10_000), places: 3));
                flow.Fight();
            });
    }

    [WorldTheory]
    [InlineData("grown", EBattleType.MULTIPLAYER)]
    [InlineData("grown", EBattleType.TOURNAMENT)]
    [InlineData("huge", EBattleType.MULTIPLAYER)]
    public void So_it_is_with_the_computer_who_stands_in_for_a_person(string sample, EBattleType type)
    {
        QelNetworkManager.BattleType = type;
        Enter(sample, Place.Multiplayer);
        var arena = ArenaNetworkManager.singleton;
        AssertSkillDecides($"{type}", arena._Flow, begin: () =>
        {
            foreach (var dino in SaveGame.File._Cages.Values.SelectMany(cage => cage._Dinos)) dino._ArenaRebornTime = "";
            SaveGame.File._ArenaMultiplayerLostStrike = 0;
            DialogMultiplayerSummary.EventBtnFightAgainPressed.FastInvoke();
            foreach (int place in (int[])[1, 2])
                DialogDinoSelector.EventDinoSelected.FastInvoke(place, arena.GetAllPlayerDinos()[place - 1]);
            QelNetworkManager.EventTimeOutSearchingForPlayers.FastInvoke(arena._Network);

            float own = Strength(arena._PlayerDinosManager), other = Strength(arena._EnemyAIDinosManager);
            Assert.True(other > own * 0.7f, $"{own} meets {other}.");
        });
    }

    static float Strength(BattleSide side) => side._Dinos.Sum(dino => dino.Data?.GetBattleValue() ?? 0);

    void Enter(string sample, Place place)
    {
        Agree(SampleSaves.Named(sample));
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
            bool plays = battle % 2 == 1;
            (winner, _) = (null, Sounds.Started.RemoveAll(_ => true));
            begin();
            Until(() =>
            {
                if (plays && player._AttackUI.GetCurrentPowerRange() is { _PowerMultiplier: > 1 }) player.Tap(default);
                return winner is not null;
            }, seconds: 1800);
            if (winner == player) wins[battle % 2]++;
        }
        Assert.True(wins[0] * 2 < Battles && wins[1] * 2 > Battles, $"{where}: of {Battles}, {wins[0]} hands off and {wins[1]} played.");
    }
}
