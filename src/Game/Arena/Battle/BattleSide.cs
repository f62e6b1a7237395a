namespace Kroxy.Arena;

/// <summary>
/// One side of a battle: its row, who of it stands at the front line, and what it has collected for the round. Where those
/// values come from is up to its kind.
/// </summary>
public abstract class BattleSide : Component
{
    public QelEvent<BattleSide> EventAnimEnterStart, EventAnimEnterCompleted;
    public QelEvent<BattleSide> EventDinoSelected, EventAttackRoundBegan, EventReadyToExecuteAttack;
    public QelEvent<ArenaDino> EventDinoEndMovingToFrontLine, EventDinoKilled, EventDinoStartsFuryAttack;
    public QelEvent<ArenaDino.AttackData> EventDinoTookDamage;

    /// <summary>The first stays empty: its place is the front line, to which the others walk in turn.</summary>
    public ArenaDino[] _Dinos = [];

    int m_nSelectedDinoIndex;

    public ArenaDino SelectedDino => _Dinos[m_nSelectedDinoIndex];
    public bool HasAnyDinoAlive => FirstAlive >= 0;
    public int TotalPowerBaseFloat => _Dinos.Where(dino => dino.CanFight).Sum(dino => dino.TotalPowerBaseFloat);

    /// <summary>The speed of whoever fights now, or next.</summary>
    public int Speed => HasAnyDinoAlive ? _Dinos[FirstAlive].TotalSpeed : 0;

    /// <summary>Kept from the moment it is ready until it strikes or its dinosaur falls.</summary>
    public AttackValues? Collected { get; private set; }

    public virtual bool AreValuesFlying => false;

    protected ArenaDinoMarks Marks => SelectedDino._Marks;

    int FirstAlive => Array.FindIndex(_Dinos, static dino => dino.CanFight);

    /// <summary>Lines the row up outside the arena.</summary>
    public void Init(IReadOnlyList<ArenaManagerDinoData?> row)
    {
        Halt();
        m_nSelectedDinoIndex = 0;
        foreach (var (place, dino) in _Dinos.Index()) dino.Init(row.ElementAtOrDefault(place));
    }

    public IEnumerator<Wait> EnterArena()
    {
        EventAnimEnterStart.FastInvoke(this);
        foreach (var dino in _Dinos.Where(dino => dino.CanFight)) dino._Body.Enter();
        yield return Wait.Until(() => !_Dinos.Any(dino => dino.IsMoving));
        StopBattle();
        EventAnimEnterCompleted.FastInvoke(this);
    }

    public void SwitchDino(int place, ArenaManagerDinoData? data)
    {
        _Dinos[place].SwitchToDino(data);
        EventDinoSelected.FastInvoke(this);
    }

    public void StartBattle()
    {
        foreach (var dino in _Dinos) dino.StartBattle();
    }

    /// <summary>The team may be changed, for the first time or again.</summary>
    public void StopBattle()
    {
        foreach (var dino in _Dinos) dino.StopBattle();
    }

    /// <summary>Sends the next one who can fight to the front line.</summary>
    public void PrepareNextDinoForAttack()
    {
        foreach (var dino in _Dinos) dino._Marks.HideActivePowerUpsIcons();
        m_nSelectedDinoIndex = FirstAlive;
        SelectedDino.MoveTo(_Dinos[0].InitLocalPosition);
    }

    public void FightWithSelectedDino()
    {
        SelectedDino.PrepareForAttack();
        EventAttackRoundBegan.FastInvoke(this);
        Collect(SelectedDino);
    }

    /// <summary>Drops the round, however far it has got.</summary>
    public virtual void Halt()
    {
        Collected = null;
        Marks.HideAll();
    }

    /// <summary>From where they were collected to the dinosaur, if that is a way to go.</summary>
    public virtual void FlyValues() { }

    public void ShowCollected() => Marks.ShowCollected(Collected ?? default);

    public IEnumerator<Wait> ExecuteAttack(BattleSide other)
    {
        var values = Collected ?? default;
        Collected = null;
        return SelectedDino.Attack(other.SelectedDino, values);
    }

    /// <summary>Leads to one call of <see cref="Ready"/>: at once, if the values have come early, or later.</summary>
    protected abstract void Collect(ArenaDino dino);

    protected void Ready(AttackValues values)
    {
        Collected = values;
        SelectedDino.DefenseTemporary = values.Defense;
        Marks.DefenseSpriteVisible = values is { Defense: > 0, Damage: < 1 };
        EventReadyToExecuteAttack.FastInvoke(this);
    }

    protected override void OnCreated()
    {
        foreach (var dino in _Dinos)
        {
            dino.EventEndMovingToPosition.Listen(this, arrived => EventDinoEndMovingToFrontLine.FastInvoke(arrived));
            dino.EventFuryAttack.Listen(this, furious => EventDinoStartsFuryAttack.FastInvoke(furious));
            dino.EventTookDamage.Listen(this, hit => EventDinoTookDamage.FastInvoke(hit));
            dino.EventKilled.Listen(this, EvDinoKilled);
        }
    }

    void EvDinoKilled(ArenaDino dino)
    {
        Collected = null;
        EventDinoKilled.FastInvoke(dino);
    }
}
