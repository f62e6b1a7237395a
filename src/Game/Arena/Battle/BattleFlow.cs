namespace Kroxy.Arena;

/// <summary>The course of a battle between any two sides, from their entrance to the last one standing.</summary>
public sealed class BattleFlow : Component
{
    public QelEvent EventPrepareForBattle, EventStartBattle;
    public QelEvent<BattleSide> EventBattleCompleted;

    public BattleSide _Player = null!, _Enemy = null!;

    /// <summary>Seconds in which two who have just met size each other up.</summary>
    public float _DelayFirstRound = 1;

    /// <summary>Seconds between the collected values' arrival and the first strike.</summary>
    public float _DelayExecutePlayerAttack = 1;

    /// <summary>If not, the player's values fly as soon as they are collected, however long the other side may take.</summary>
    public bool _ValuesWaitForEnemy = true;

    bool m_bStriking;

    public bool PlayerWinsTies { get; set; } = true;

    /// <summary>The round's outcome can no longer change, and only has to be shown.</summary>
    public bool IsRoundDecided => m_bStriking || IsOver || (_Player.Collected is not null && _Enemy.Collected is not null);

    public BattleSide Faster =>
        _Player.Speed > _Enemy.Speed || (_Player.Speed == _Enemy.Speed && PlayerWinsTies) ? _Player : _Enemy;

    bool IsOver => !_Player.HasAnyDinoAlive || !_Enemy.HasAnyDinoAlive;

    /// <summary>A side that has just lost a friend is in rage, and strikes first however slow it is.</summary>
    BattleSide First => _Player.SelectedDino.IsDinoInRage ? _Player : _Enemy.SelectedDino.IsDinoInRage ? _Enemy : Faster;

    public void Prepare(IReadOnlyList<ArenaManagerDinoData?> playerRow, IReadOnlyList<ArenaManagerDinoData?> enemyRow)
    {
        Stop();
        _Player.Init(playerRow);
        _Enemy.Init(enemyRow);
    }

    public void EnterArena()
    {
        EventPrepareForBattle.FastInvoke();
        StartRoutine(Entrance());
    }

    /// <summary>For an opponent who is found only when the player's team already stands.</summary>
    public void Meet(IReadOnlyList<ArenaManagerDinoData?> enemyRow)
    {
        _Enemy.Init(enemyRow);
        StartRoutine(Arrival());
    }

    /// <summary>The teams are settled: the panels come, and the countdown runs.</summary>
    public void StartBattle() => EventStartBattle.FastInvoke();

    public void Fight() => StartRoutine(Battle());

    /// <summary>At any moment, also in the middle of a round or a blow: for a side that gives up.</summary>
    public void End(BattleSide winner)
    {
        Stop();
        _Player.Halt();
        _Enemy.Halt();
        foreach (var dino in winner._Dinos.Where(dino => dino.CanFight)) dino.Celebrate();
        EventBattleCompleted.FastInvoke(winner);
    }

    void Stop()
    {
        StopAllRoutines();
        m_bStriking = false;
    }

    BattleSide Other(BattleSide side) => side == _Player ? _Enemy : _Player;

    IEnumerator<Wait> Entrance()
    {
        yield return Wait.For(_Player.EnterArena());
        yield return Wait.For(_Enemy.EnterArena());
    }

    IEnumerator<Wait> Arrival()
    {
        yield return Wait.For(_Enemy.EnterArena());
        _Enemy.StartBattle();
    }

    IEnumerator<Wait> Battle()
    {
        BattleSide? beaten = null;
        while (!IsOver)
        {
            yield return Wait.For(Meeting(beaten));
            yield return Wait.For(Rounds());
            beaten = _Player.SelectedDino.CanFight ? _Enemy : _Player;
        }
        End(winner: _Player.HasAnyDinoAlive ? _Player : _Enemy);
    }

    /// <summary>Both sides step up at first; later the next of the beaten one, as soon as its friend is out of the way.</summary>
    IEnumerator<Wait> Meeting(BattleSide? beaten)
    {
        while (beaten is { SelectedDino._Body.IsDown: true }) yield return Wait.NextFrame;
        if (beaten != _Enemy) _Player.PrepareNextDinoForAttack();
        if (beaten != _Player) _Enemy.PrepareNextDinoForAttack();
        beaten?.SelectedDino.IsDinoInRage = true;
        while (_Player.SelectedDino.IsMoving || _Enemy.SelectedDino.IsMoving) yield return Wait.NextFrame;
        yield return Wait.Seconds(_DelayFirstRound);
    }

    /// <summary>Until one of the two falls.</summary>
    IEnumerator<Wait> Rounds()
    {
        while (_Player.SelectedDino.CanFight && _Enemy.SelectedDino.CanFight)
        {
            var (first, second) = (First, Other(First));
            first.SelectedDino._Marks.FxFasterDinoVisible = !first.SelectedDino.IsDinoInRage;
            _Enemy.FightWithSelectedDino();
            _Player.FightWithSelectedDino();

            while (_Player.Collected is null || (_ValuesWaitForEnemy && _Enemy.Collected is null)) yield return Wait.NextFrame;
            _Player.FlyValues();
            while (_Player.AreValuesFlying) yield return Wait.NextFrame;
            _Player.ShowCollected();
            while (_Enemy.Collected is null) yield return Wait.NextFrame;
            _Enemy.ShowCollected();
            if (_Player.Collected is { Damage: > 0 } or { Defense: > 0 }) yield return Wait.Seconds(_DelayExecutePlayerAttack);

            first.SelectedDino.IsDinoInRage = false;
            m_bStriking = true;
            yield return Wait.For(first.ExecuteAttack(second));
            if (second.SelectedDino.CanFight) yield return Wait.For(second.ExecuteAttack(first));
            m_bStriking = false;
        }
    }
}
