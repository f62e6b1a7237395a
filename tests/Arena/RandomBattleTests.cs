/*
 * Lets random teams fight whole battles with careless taps, and checks what has to hold in each:
 * one side alone survives, and both sides go through the same number of orderly rounds. One flow
 * serves all battles, so the listeners are attached once and write to shared stories, which are
 * emptied before each battle.
 */
namespace Kroxy.Tests.Arena;

/// <summary>Battles of any teams, tapped anyhow.</summary>
public sealed class RandomBattleTests : BattleTest
{
    static readonly int Battles = Rounds.Usually(8);

    [WorldFact]
    public void Every_battle_ends_and_every_round_runs_once()
    {
        EnterArena();
        Find("Crowd").SetActive(false);
        var (flow, species) = (Arena._Flow, Shared.Gameplay._Dinozaury);
        flow.EventBattleCompleted.Dispose();   // no result, no dialog: the next battle follows at once
        bool over = false;
        flow.EventBattleCompleted.Listen(flow, _ => over = true);

        // For each side a round is begun, made ready, and lands at most one blow.
        string[] stories = ["", ""];
        foreach (var (index, side) in new[] { Player, Enemy }.Index())
        {
            side.EventAttackRoundBegan.Listen(flow, _ => stories[index] += "b");
            side.EventReadyToExecuteAttack.Listen(flow, _ => stories[index] += "r");
            // The blow is noted for the side that dealt it, not for the one that was hit, hence
            // the other index.
            side.EventDinoTookDamage.Listen(flow, _ => stories[1 - index] += "s");
        }

        for (int battle = 0; battle < Battles; battle++)
        {
            (over, stories[0], stories[1]) = (false, "", "");
            Arena._EnemyAIDinosManager.Tier = Dice.Pick(Arena._BotSettings._BotSettings);
            flow.Prepare([null, Anyone(), Dice.Chance(0.8f) ? Anyone() : null], [null, Anyone(), Anyone()]);
            flow.Fight();
            Until(() =>
            {
                // The condition doubles as the player's hand: each time it is checked there is a
                // chance of 2 in 100 for a tap, and a quarter of the taps are for defense.
                if (Dice.Chance(0.02f)) Player.Tap(Dice.Chance(0.75f) ? default : ArenaHitData.EAttackType.DEFENSE);
                return over;
            }, seconds: 3600);

            Assert.NotEqual(Player.HasAnyDinoAlive, Enemy.HasAnyDinoAlive);
            // "brsbr" passes, as a round may end without a blow. "bs" and "brss" fail: a blow
            // without being ready, and two blows in one round.
            Assert.All(stories, story => Assert.Matches("^(brs?)+$", story));
            Assert.Equal(stories[0].Count('b'), stories[1].Count('b'));
            Sounds.Started.Clear();
        }

        ArenaManagerDinoData Anyone() => new(Dice.Pick(species), Dice.Range(1, 7), null, 0);
    }

    [WorldFact]
    public void The_seed_of_the_opponents_leaves_the_game_s_dice_alone()
    {
        // Both generators start from 5, so their next numbers agree only if DrawRow has taken none
        // from the game's source. The source must also still be the same object.
        var (dice, twin) = (Dice.Source = new Random(5), new Random(5));
        ArenaContent.Arenas._Items[0].DrawRow(seed: 1234, places: 3);
        Assert.Equal((dice, twin.Next()), (Dice.Source, Dice.Source.Next()));
    }
}
