namespace Kroxy.Arena;

/// <summary>The course of a battle between any two sides, from their entrance to the last one standing.</summary>
public sealed class BattleFlow : Component
{
    public QelEvent EventPrepareForBattle;
    public QelEvent<BattleSide> EventBattleCompleted;

    public BattleSide _Player = null!, _Enemy = null!;

    /// <summary>Seconds in which two who have just met size each other up.</summary>
    public float _DelayFirstRound = 1;

    /// <summary>Seconds between the collected values' arrival and the first strike.</summary>
    public float _DelayExecutePlayerAttack = 1;

    public bool PlayerWinsTies { get; set; } = true;

    public BattleSide Faster =>
        _Player.Speed > _Enemy.Speed || (_Player.Speed == _Enemy.Speed && PlayerWinsTies) ? _Player : _Enemy;

    /// <summary>A side that has just lost a friend is in rage, and strikes first however slow it is.</summary>
    BattleSide First => _Player.SelectedDino.IsDinoInRage ? _Player : _Enemy.SelectedDino.IsDinoInRage ? _Enemy : Faster;

    public void Prepare(IReadOnlyList<ArenaManagerDinoData?> playerRow, IReadOnlyList<ArenaManagerDinoData?> enemyRow)
    {
        StopAllRoutines();
        _Player.Init(playerRow);
        _Enemy.Init(enemyRow);
    }

    public void EnterArena()
    {
        EventPrepareForBattle.FastInvoke();
        StartRoutine(Entrance());
    }

    public void Fight() => StartRoutine(Battle());

    BattleSide Other(BattleSide side) => side == _Player ? _Enemy : _Player;

    IEnumerator<Wait> Entrance()
    {
        yield return Wait.For(_Player.EnterArena());
        yield return Wait.For(_Enemy.EnterArena());
    }

    IEnumerator<Wait> Battle()
    {
        _Player.PrepareNextDinoForAttack();
        _Enemy.PrepareNextDinoForAttack();
        while (true)
        {
            yield return Wait.Until(() => !_Player.SelectedDino.IsMoving && !_Enemy.SelectedDino.IsMoving);
            yield return Wait.Seconds(_DelayFirstRound);
            while (_Player.SelectedDino.CanFight && _Enemy.SelectedDino.CanFight) yield return Wait.For(Round());

            var beaten = _Player.SelectedDino.CanFight ? _Enemy : _Player;
            if (!beaten.HasAnyDinoAlive) break;
            yield return Wait.Until(() => !beaten.SelectedDino._Body.IsDown);
            beaten.PrepareNextDinoForAttack();
            beaten.SelectedDino.IsDinoInRage = true;
        }

        var winner = _Player.HasAnyDinoAlive ? _Player : _Enemy;
        foreach (var dino in winner._Dinos.Where(dino => dino.CanFight)) dino.Celebrate();
        EventBattleCompleted.FastInvoke(winner);
    }

    IEnumerator<Wait> Round()
    {
        var (first, second) = (First, Other(First));
        first.SelectedDino._Marks.FasterVisible = !first.SelectedDino.IsDinoInRage;
        _Enemy.FightWithSelectedDino();
        _Player.FightWithSelectedDino();
        while (_Player.Collected is null || _Enemy.Collected is null) yield return Wait.NextFrame;

        yield return Wait.For(_Player.ShowCollected());
        if (_Player.Collected is { Damage: > 0 } or { Defense: > 0 }) yield return Wait.Seconds(_DelayExecutePlayerAttack);

        first.SelectedDino.IsDinoInRage = false;
        yield return Wait.For(first.ExecuteAttack(second));
        if (second.SelectedDino.CanFight) yield return Wait.For(second.ExecuteAttack(first));
    }
}
