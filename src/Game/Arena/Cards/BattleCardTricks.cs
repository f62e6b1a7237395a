/*
 * Card effects that hook into a battle by overriding methods of BattleCardSO, which a
 * BattleCardsContainer calls for the cards in play. Damage and coin figures arrive by reference,
 * so a card acts by writing to its arguments or to the fighter. Effects on damage and coins start
 * only while IsEnabled is set, the flag that the disabling card switches through a container.
 * Fields of a card object are shared by all its copies in play, so paired calls must stay paired.
 */
namespace Kroxy.Arena;

/// <summary>With some luck softens one hit, and is then used up.</summary>
public sealed class BattleCardDefensePercentOneTimeSO : BattleCardSO
{
    public float _Probability = 0.1f;
    public int _DefensePercent = 10;

    /// <summary>
    /// Set from the Pre call to the Post call of the softened hit, so that Post knows there is a
    /// bonus to take back.
    /// </summary>
    bool m_bJustUsed;

    public override string GetDescription() => Describe(_DefensePercent);

    public override void EvActivated() => m_bJustUsed = false;

    public override void EvDinoTookDamagePre(
        ArenaDino defender, ArenaDino attacker, ref int damage, ref int criticalHits, ref int furyHits)
    {
        // Luck is read last because each read draws a new number, and hits that fail the other
        // tests must draw none. With 0.1, a draw of 0.07 softens the hit and 0.4 does not.
        if (!IsEnabled || m_bJustUsed || damage < 1 || defender._LocalPlayerCardsContainer!.Luck > _Probability) return;
        defender.DefensePercentPersistent += _DefensePercent;
        m_bJustUsed = true;
        BattleActivate(defender._SpriteRoot);
    }

    public override void EvDinoTookDamagePost(
        ArenaDino defender, ArenaDino attacker, ref int damage, ref int criticalHits, ref int furyHits)
    {
        // IsEnabled is not asked here, since a bonus once given has to come off even if cards were
        // disabled in between.
        if (!m_bJustUsed) return;
        defender.DefensePercentPersistent -= _DefensePercent;
        m_bJustUsed = false;
        EventCardConsumed.FastInvoke(this);
    }
}

/// <summary>Strikes harder at plant eaters, or at meat eaters.</summary>
public sealed class BattleCardDamagePercentDinoTypeSO : BattleCardSO
{
    public DinosaurSO.EDinoType _DinoType;
    public int _ExtraDamagePercent = 10;

    public override string GetDescription() => Describe(_ExtraDamagePercent);

    public override void EvDinoAttack(
        ArenaDino defender, ArenaDino attacker, ref int damage, ref int criticalHits, ref int furyHits)
    {
        if (!IsEnabled || defender.DinoType != _DinoType || damage < 1) return;   // a miss gets no harder
        damage += Percent(_ExtraDamagePercent, damage);
        BattleActivate(attacker._SpriteRoot);
    }
}

/// <summary>A dinosaur with little health left strikes harder.</summary>
public sealed class BattleCardDamagePercentHPBelowSO : BattleCardSO
{
    /// <summary>The defender, the attacker, and what was added.</summary>
    public static QelEvent<ArenaDino, ArenaDino, int> EventExtraDamage;

    /// <summary>In points of health.</summary>
    public int _MinHP = 10;

    public int _ExtraDamagePercent = 100;

    public override string GetDescription() => Describe(_ExtraDamagePercent, _MinHP);

    /// <summary>
    /// Announces the card before the blow; the damage itself is added in EvDinoAttack.
    /// </summary>
    public override void EvDinoPrepareForAttack(ArenaDino dino)
    {
        if (Helps(dino)) BattleActivate(dino._SpriteRoot);
    }

    public override void EvDinoAttack(
        ArenaDino defender, ArenaDino attacker, ref int damage, ref int criticalHits, ref int furyHits)
    {
        int extra = Percent(_ExtraDamagePercent, damage);
        if (!Helps(attacker) || extra <= 0) return;
        damage += extra;
        EventExtraDamage.FastInvoke(defender, attacker, extra);
    }

    /// <summary>
    /// Strictly below: with 10, a dinosaur at 9 qualifies and one at 10 does not.
    /// </summary>
    bool Helps(ArenaDino dino) => IsEnabled && dino.CurrentHealth < _MinHP;
}

/// <summary>A win against a stranger pays more.</summary>
public sealed class BattleCardExtraCoinsPercentSO : BattleCardSO
{
    public int _ExtraCoinsPercent = 50;

    public override string GetDescription() => Describe(_ExtraCoinsPercent);

    public override bool CanBeSelected(EBattleType battleType) =>
        battleType == EBattleType.MULTIPLAYER;

    public override void EvArenaNetworkDlgSummaryInit(ref int coins, bool won, ref List<int> extraCoins)
    {
        // The bonus is an entry of its own and coins stays unchanged, so two copies both count
        // from the same base.
        if (IsEnabled && won) extraCoins.Add(Percent(_ExtraCoinsPercent, coins));
    }
}

/// <summary>While it is active no card works, on either side.</summary>
public sealed class BattleCardAllCardsDisabler : BattleCardSO
{
    public BattleCardsContainer _AllCardsContainer = null!;

    /// <summary>How often it lies on the table, for either side.</summary>
    int m_nPlayed;

    public override string GetDescription() => LocalizationManager.singleton[_LIDDescription];

    public override void EvActivated()
    {
        // Only the step from 0 to 1 disables. Played twice the count is 2, and the first to leave
        // brings it to 1, so the cards stay off until the second leaves too.
        if (++m_nPlayed == 1) _AllCardsContainer.DisableAllCards();
    }

    public override void EvDeactivated()
    {
        if (--m_nPlayed == 0) _AllCardsContainer.EnableAllCards();
    }
}
