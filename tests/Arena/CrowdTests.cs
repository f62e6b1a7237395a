/*
 * Watches the spectators on the real arena scene, first through a long battle and then on their
 * walks before one. Both tests collect the crowd once after `EnterArena` and follow the same
 * spectators from then on. The strong fighters and, in the first test, a harmless computer keep
 * the battle from ending early.
 */
namespace Kroxy.Tests.Arena;

/// <summary>The spectators of a battle.</summary>
public sealed class CrowdTests : BattleTest
{
    [WorldFact]
    public void Everybody_in_the_crowd_finds_a_seat_and_keeps_it_while_the_battle_runs()
    {
        Team(Horned, 6);
        Opponents(Horned, 6);
        EnterArena();
        // Blows without power and a very long delay keep the battle running through the 200
        // seconds.
        Arena._EnemyAIDinosManager.Tier = new() { _PowerMultiplier = 0, _CriticalChance = -1, _DelayToAttack = 500 };
        var crowd = Scenes.FindAll<ArenaSpectator>();
        StartBattle();
        Host.Run(200);
        Assert.All(crowd, one => Assert.Equal((ArenaSpectator.EState.SITTING, one.Bench.Transform.Position),
            (one.State, one.Transform.Position)));
        // Sitting at a bench's place is not enough, since two could share one.
        Assert.Distinct(crowd.Select(one => one.Bench));
    }

    [WorldFact]
    public void The_crowd_goes_round_the_ring_and_who_is_back_from_a_snack_cheers_any_blow()
    {
        Team(Horned, 6);
        Opponents(Horned, 6);
        EnterArena();
        var crowd = Scenes.FindAll<ArenaSpectator>();
        var ring = Rect.Between(ArenaScene.Spot(x: 100, y: 930), ArenaScene.Spot(x: 650, y: 640));
        bool trespassed = false;
        // The condition also does the watching: each time it is asked, it notes anyone inside the
        // ring, until the first spectator is eager.
        Until(() =>
        {
            trespassed |= crowd.Exists(one => ring.Contains(one.Transform.Position));
            return crowd.Exists(one => one.IsEager);
        }, seconds: 200);
        Assert.False(trespassed);

        StartBattle();
        // Stops at the first wound, while the cheering for that blow is still going on.
        FightUntil(() => Enemy.SelectedDino.NormalizedHealth < 1);
        // Some must cheer, but not more than half: an ordinary blow moves only the eager ones.
        Assert.InRange(crowd.Count(one => one.State == ArenaSpectator.EState.FURY), 1, crowd.Count / 2);
    }
}
