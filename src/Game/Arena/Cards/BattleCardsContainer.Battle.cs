/*
 * Keeps the list of cards in play and passes each battle event on to them. ActivateCard subscribes
 * to a card's reports and adds it; a card leaves by being deactivated, by being removed silently,
 * or by reporting itself consumed during a hook, and all three go through Drop. The hooks loop
 * over LastFirst, which also marks this container as the one asking, so that reports from a shared
 * card reach the right side.
 */
namespace Kroxy.Arena;

// The cards that one side has played. Every hook goes to all of them, the one played last first.
public sealed partial class BattleCardsContainer
{
    public static QelEvent<BattleCardsContainer, BattleCardSO> EventCardActivated, EventCardDeactivated;

    public QelEvent<BattleCardsContainer, BattleCardSO> EventCardConsumed, EventCardBattleActivated;

    /// <summary>
    /// In the order of play. A card played twice is in here twice, as the same object.
    /// </summary>
    readonly List<BattleCardSO> m_vActiveCards = [];
    /// <summary>
    /// Null until SeedLuck is called, and Luck then falls back to Dice. Once seeded, each read of
    /// Luck moves the sequence on, so both games must read it equally often to stay in step.
    /// </summary>
    Random? m_pLuck;

    // Both sides may have played the same card, whose reports are meant for the side that is asking.
    bool m_bAsking;

    /// <summary>From 0 to 1, for cards that need luck.</summary>
    public float Luck => m_pLuck?.NextSingle() ?? Dice.Value;

    public int NumActiveCards => m_vActiveCards.Count;

    public BattleCardSO[] GetActiveCards() => [.. m_vActiveCards];
    public bool IsActive(BattleCardSO? card) => m_vActiveCards.Contains(card!);

    /// <summary>Lets the cards have the same luck in the games of both players.</summary>
    public void SeedLuck(int seed) => m_pLuck = new(seed);

    /// <summary>A card that is played twice acts twice.</summary>
    public void ActivateCard(BattleCardSO? card)
    {
        if (card is null) return;
        card.EventCardConsumed += EvCardConsumed;
        card.EventCardBattleActivated += EvCardBattleActivated;
        m_vActiveCards.Add(card);
        card.EvActivated();
        // Told last, so that listeners find the card listed and already activated.
        EventCardActivated.FastInvoke(this, card);
    }

    public void DeactivateCard(BattleCardSO? card)
    {
        // Takes off one copy. A card that is not in play gets no EvDeactivated, which keeps those
        // calls matched with EvActivated.
        if (card is null || !Drop(card)) return;
        card.EvDeactivated();
        EventCardDeactivated.FastInvoke(this, card);
    }

    public void DeactivateAllCards()
    {
        // Loops over a copy, because each deactivation shrinks the list.
        foreach (var card in Enumerable.Reverse(GetActiveCards())) DeactivateCard(card);
    }

    /// <summary>Like <see cref="DeactivateAllCards"/>, but nobody is told.</summary>
    public void RemoveAllActiveCards()
    {
        foreach (var card in Enumerable.Reverse(GetActiveCards()))
        {
            Drop(card);
            // Still needed without an event: the disabling card counts these calls to know when to
            // enable the others again.
            card.EvDeactivated();
        }
    }

    public void EvLocalPlayerDinoPreInitialized(ArenaDino dino, ArenaManagerDinoData data)
    {
        foreach (var card in LastFirst()) card.EvLocalPlayerDinoPreInitialized(dino, data);
    }

    public void EvRemotePlayerDinoPreInitialized(ArenaDino dino, ArenaManagerDinoData data)
    {
        foreach (var card in LastFirst()) card.EvRemotePlayerDinoPreInitialized(dino, data);
    }

    public void EvDinoTookDamagePre(ArenaDino defender, ArenaDino attacker, ref int damage, ref int critical, ref int fury)
    {
        // The same three variables pass through all cards, so each card sees what the ones before
        // it have changed.
        foreach (var card in LastFirst()) card.EvDinoTookDamagePre(defender, attacker, ref damage, ref critical, ref fury);
    }

    public void EvDinoTookDamagePost(ArenaDino defender, ArenaDino attacker, ref int damage, ref int critical, ref int fury)
    {
        foreach (var card in LastFirst()) card.EvDinoTookDamagePost(defender, attacker, ref damage, ref critical, ref fury);
    }

    public void EvDinoPrepareForAttack(ArenaDino dino)
    {
        foreach (var card in LastFirst()) card.EvDinoPrepareForAttack(dino);
    }

    public void EvDinoAttack(ArenaDino defender, ArenaDino attacker, ref int damage, ref int critical, ref int fury)
    {
        foreach (var card in LastFirst()) card.EvDinoAttack(defender, attacker, ref damage, ref critical, ref fury);
    }

    public void EvArenaNetworkDlgSummaryInit(ref int coins, bool won, ref List<int> extraCoins)
    {
        foreach (var card in LastFirst()) card.EvArenaNetworkDlgSummaryInit(ref coins, won, ref extraCoins);
    }

    IEnumerable<BattleCardSO> LastFirst()
    {
        // Runs when the loop starts, not when LastFirst is called; the finally block clears the
        // flag when the loop ends, even by an exception.
        m_bAsking = true;
        try
        {
            // Counting down by index lets a card leave during its own hook. If the last of three
            // is consumed at index 2, index 1 still holds the next one due.
            for (int i = NumActiveCards - 1; i >= 0; i--) yield return m_vActiveCards[i];
        }
        finally { m_bAsking = false; }
    }

    bool Drop(BattleCardSO card)
    {
        if (!m_vActiveCards.Remove(card)) return false;
        // Another copy is still in play and needs the handlers, so they come off only when none is
        // left.
        if (IsActive(card)) return true;
        card.EventCardConsumed -= EvCardConsumed;
        card.EventCardBattleActivated -= EvCardBattleActivated;
        return true;
    }

    void EvCardConsumed(BattleCardSO card)
    {
        // A consumed card leaves without EvDeactivated or EventCardDeactivated; this container's
        // own event is the only notice.
        if (m_bAsking && Drop(card)) EventCardConsumed.FastInvoke(this, card);
    }

    void EvCardBattleActivated(BattleCardSO card)
    {
        if (m_bAsking) EventCardBattleActivated.FastInvoke(this, card);
    }
}
