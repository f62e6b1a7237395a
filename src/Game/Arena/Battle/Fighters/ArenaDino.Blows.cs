/*
 * Carries a blow from attacker to target. Attack lets the attacker's cards change the values,
 * picks fury, normal blow, shield or miss, and gives the body a callback for the moment of impact.
 * For a blow that callback is TakeDamage on the target, which takes the power through cards and
 * defence, lowers CurrentHealth and reports the hit. EvKilled follows if no health is left.
 */
using static Kroxy.Arena.BattleBlows;

namespace Kroxy.Arena;

public abstract partial class ArenaDino
{
    /// <summary>A blow that has landed: what it was worth, what got through the defence, and the health that it cost.</summary>
    public readonly record struct AttackData(
        ArenaDino _Dino, ArenaDino _Attacker, int _Power, int _Passed, int _Damage, int _NumCriticalHits, int _NumFuryHits);

    public static QelEvent<ArenaDino, int> EventReducedDamage;

    /// <summary>With the number of the way in which it misses, from 0.</summary>
    public static QelEvent<ArenaDino, int> EventMissAttack;

    public QelEvent<AttackData> EventTookDamage;
    public QelEvent<ArenaDino> EventFuryAttack, EventKilled;

    /// <summary>The move that it is making, or made last.</summary>
    public EAttackID AttackID { get; private set; }

    /// <summary>Of its last fury.</summary>
    public int NumFuryHits { get; private set; }

    /// <summary>
    /// An unspent shield goes first, so that one set by a card's handler is not wiped.
    /// </summary>
    public void PrepareForAttack()
    {
        (DefenseTemporary, _Marks.DefenseSpriteVisible) = (0, false);
        _LocalPlayerCardsContainer?.EvDinoPrepareForAttack(this);
    }

    public IEnumerator<Wait> Attack(ArenaDino target, AttackValues values)
    {
        var (damage, defense, criticalHits, furyHits) = values;
        _LocalPlayerCardsContainer?.EvDinoAttack(target, this, ref damage, ref criticalHits, ref furyHits);
        _Marks.FxFasterDinoVisible = false;
        _Marks.HideCollected();
        target._Marks.DefenseSpriteVisible = target.DefenseTemporary > 0;

        if (furyHits > 0)
        {
            (AttackID, NumFuryHits) = (Fury(furyHits, NumAttacksPerRound), furyHits);
            // AttackID and NumFuryHits are already set, so listeners can read them from the
            // dinosaur.
            EventFuryAttack.FastInvoke(this);
            yield return Wait.For(_Body.Strike(AttackID, Species._FurryAttackAnimationSpeed, Land, spotlit: target._Body));
        }
        else if (damage > 0)
        {
            // Taken from the damage before the cards: a quarter of TotalPower gives a speed a
            // quarter of the way from X to Y. The 1 prevents a division by zero.
            float share = (float)values.Damage / Math.Max(TotalPower, 1);
            float speed = Maths.Lerp(Species._MinMaxAttackSpeed.X, Species._MinMaxAttackSpeed.Y, share);
            yield return Wait.For(_Body.Strike(AttackID = EAttackID.NORMAL, speed, Land));
        }
        else if (defense > 0)
        {
            yield return Wait.Frames(2);
            _Marks.DefenseSpriteVisible = DefenseTemporary > 0;
        }
        else
        {
            AttackID = Miss(Species._ArenaAttackMissProb, Dice.Value);
            yield return Wait.For(_Body.Strike(AttackID, Species._MinMaxAttackSpeed.X, Stumble));
        }

        // Uses the figures as the cards left them, since it runs only at the impact.
        void Land() => target.TakeDamage(damage, this, criticalHits, furyHits);
        void Stumble() => EventMissAttack.FastInvoke(this, AttackID - EAttackID.MISS_1);
    }

    public void TakeDamage(int power, ArenaDino attacker, int criticalHits, int furyHits)
    {
        // A blow of 0 still goes on: it spends the shield, makes the body flinch and raises the
        // event.
        if (power < 0 || !CanFight) return;
        int damage = power;
        _LocalPlayerCardsContainer?.EvDinoTookDamagePre(this, attacker, ref damage, ref criticalHits, ref furyHits);
        // Health stops at 0: if 50 pass and 30 are left, 30 are lost, and the event tells both
        // numbers.
        int passed = damage = ApplyDefense(damage), lost = Math.Min(passed, CurrentHealth);
        CurrentHealth -= lost;
        _Marks.HideCollected();   // the damage rises where they float
        _Body.Flinch(fromAbove: attacker.Species._ArenaAttackFromUp);
        // The loss is already booked, so a changed damage has no effect here, but changed hit
        // counts still reach the event.
        _LocalPlayerCardsContainer?.EvDinoTookDamagePost(this, attacker, ref damage, ref criticalHits, ref furyHits);
        EventTookDamage.FastInvoke(new(this, attacker, power, passed, lost, criticalHits, furyHits));
        if (!CanFight) EvKilled();
    }

    protected virtual void EvKilled()
    {
        // HideAll hides only the effect; the flag itself has to be cleared here.
        IsDinoInRage = false;
        _Marks.HideAll();
        _Body.Fall();
        EventKilled.FastInvoke(this);
    }

    int ApplyDefense(int damage)
    {
        int passed = ThroughDefense(Math.Max(damage, 0), DefensePersistent, DefensePercentPersistent, DefenseTemporary);
        if (DefenseTemporary > 0) _Marks.SpendShield(held: passed == 0);
        DefenseTemporary = 0;
        // If 25 of 40 pass, listeners get 15.
        if (passed < damage) EventReducedDamage.FastInvoke(this, damage - passed);
        return passed;
    }
}
