/*
 * Turns one number per card into both its description and its effect. As a dinosaur of the card's
 * side works out its values, the shared hook checks that the card is enabled and suits the
 * species, lets the subclass add its amount, then plays the visible effect. Subclasses differ only
 * in which value they raise.
 */
namespace Kroxy.Arena;

/// <summary>A card that raises one value of its side's dinosaurs for the whole battle.</summary>
public abstract class BattleCardBonusSO : BattleCardSO
{
    /// <summary>
    /// Read by the description and by the raise alike, so the text cannot drift from the effect.
    /// </summary>
    protected abstract int Amount { get; }

    public override string GetDescription() => Describe(Amount);

    public override void EvLocalPlayerDinoPreInitialized(ArenaDino dino, ArenaManagerDinoData data)
    {
        // Leaving here also skips the effect and its event, so a card that does nothing does not
        // flash.
        if (!IsEnabled || !Suits(data._DinoSO)) return;
        Raise(dino, data);
        BattleActivate(dino._SpriteRoot);
    }

    /// <summary>
    /// Any species suits unless a subclass narrows it, as the diet cards do.
    /// </summary>
    protected virtual bool Suits(DinosaurSO species) => true;

    /// <summary>
    /// Implementations add and never assign, so several cards stack; running the hook twice on the
    /// same data would count the card twice.
    /// </summary>
    protected abstract void Raise(ArenaDino dino, ArenaManagerDinoData data);
}

public sealed class BattleCardExtraHealthSO : BattleCardBonusSO
{
    public int _ExtraHealth = 50;

    protected override int Amount => _ExtraHealth;

    protected override void Raise(ArenaDino dino, ArenaManagerDinoData data) => data._ExtraHP += Amount;
}

public sealed class BattleCardExtraHealthPercentSO : BattleCardBonusSO
{
    public int _ExtraHealthPercent = 50;

    protected override int Amount => _ExtraHealthPercent;

    /// <summary>
    /// Adds percentage points, not health: two cards of 50 make 100 here, not a compounded 125.
    /// </summary>
    protected override void Raise(ArenaDino dino, ArenaManagerDinoData data) => data._ExtraHPPercent += Amount;
}

public sealed class BattleCardExtraPowerSO : BattleCardBonusSO
{
    public int _ExtraPower = 10;

    protected override int Amount => _ExtraPower;

    protected override void Raise(ArenaDino dino, ArenaManagerDinoData data) => data._ExtraPower += Amount;
}

public sealed class BattleCardExtraPowerPercentSO : BattleCardBonusSO
{
    public int _ExtraPowerPercent = 50;

    protected override int Amount => _ExtraPowerPercent;

    protected override void Raise(ArenaDino dino, ArenaManagerDinoData data) => data._ExtraPowerPercent += Amount;
}

public sealed class BattleCardExtraSpeedSO : BattleCardBonusSO
{
    public int _ExtraSpeed = 10;

    protected override int Amount => _ExtraSpeed;

    protected override void Raise(ArenaDino dino, ArenaManagerDinoData data) => data._ExtraSpeed += Amount;
}

public sealed class BattleCardExtraSpeedPercentSO : BattleCardBonusSO
{
    public int _ExtraSpeedPercent = 50;

    protected override int Amount => _ExtraSpeedPercent;

    protected override void Raise(ArenaDino dino, ArenaManagerDinoData data) => data._ExtraSpeedPercent += Amount;
}

public sealed class BattleCardDefenseSO : BattleCardBonusSO
{
    public int _Defense = 10;

    protected override int Amount => _Defense;

    /// <summary>
    /// Defence is kept on the fighter itself, unlike health, power and speed, which go into its
    /// data.
    /// </summary>
    protected override void Raise(ArenaDino dino, ArenaManagerDinoData data) => dino.DefensePersistent += Amount;
}

public sealed class BattleCardDefensePercentSO : BattleCardBonusSO
{
    public int _DefensePercent = 10;

    protected override int Amount => _DefensePercent;

    protected override void Raise(ArenaDino dino, ArenaManagerDinoData data) => dino.DefensePercentPersistent += Amount;
}
