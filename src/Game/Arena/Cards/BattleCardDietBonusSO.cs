/*
 * Extends the bonus cards to both sides of the battle: the hook for the other side's dinosaurs
 * runs the same steps as the one for the card's own, and the species' diet decides who gains.
 */
namespace Kroxy.Arena;

/// <summary>A bonus for all plant eaters or all meat eaters, the opponent's too.</summary>
public abstract class BattleCardDietBonusSO : BattleCardBonusSO
{
    public DinosaurSO.EDinoType _DinoType;

    /// <summary>
    /// Forwarding keeps the enabled check, the diet check and the visible effect the same for an
    /// opponent.
    /// </summary>
    public override void EvRemotePlayerDinoPreInitialized(ArenaDino dino, ArenaManagerDinoData data) =>
        EvLocalPlayerDinoPreInitialized(dino, data);

    /// <summary>
    /// Compares with this card's own field; the inherited _EffectOnDinoType plays no part, so the
    /// two must be set to agree.
    /// </summary>
    protected override bool Suits(DinosaurSO species) => species._DinoType == _DinoType;
}

public sealed class BattleCardExtraHealthPercentAllDinoTypeSO : BattleCardDietBonusSO
{
    public int _ExtraHealthPercent = 10;

    protected override int Amount => _ExtraHealthPercent;

    protected override void Raise(ArenaDino dino, ArenaManagerDinoData data) => data._ExtraHPPercent += Amount;
}

public sealed class BattleCardExtraPowerPercentAllDinoTypeSO : BattleCardDietBonusSO
{
    public int _ExtraPowerPercent = 10;

    protected override int Amount => _ExtraPowerPercent;

    protected override void Raise(ArenaDino dino, ArenaManagerDinoData data) => data._ExtraPowerPercent += Amount;
}

public sealed class BattleCardDefensePercentAllDinoTypeSO : BattleCardDietBonusSO
{
    public int _DefensePercent = 10;

    protected override int Amount => _DefensePercent;

    protected override void Raise(ArenaDino dino, ArenaManagerDinoData data) => dino.DefensePercentPersistent += Amount;
}
