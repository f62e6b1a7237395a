/*
 * Lets the player fill slots with cards and keeps two records in step: the active cards in
 * _CardsContainer and each card's NumAvailableCards. OpenSlots empties the row once the player's
 * side has entered; a tap then raises EventSlotPressed, and the dialog's choice comes back to
 * EvBattleCardSelected. Starting the battle locks the row and lights its passive cards, cancelling
 * undoes both, and returning to the park settles the counts.
 */
namespace Kroxy.ArenaOnline;

/// <summary>The player's row. Before a battle a tap on a slot offers the player's cards for it.</summary>
public sealed class ArenaNetworkBattleCardsSelector : ArenaNetworkBattleCardsRow
{
    /// <summary>The slot, and the card that lies in it.</summary>
    public static QelEvent<int, ArenaNetworkManager, BattleCardSO?> EventSlotPressed;

    public ArenaNetworkManager _Arena = null!;
    public CurrencyVariable _XPNo = null!;

    /// <summary>Says that the player has cards and plays none.</summary>
    public ObjectInOutGroup _CardsAvailableMarker = null!;

    /// <summary>
    /// Stays 0 until OpenSlots has run, so Offer opens no slot before that.
    /// </summary>
    int m_nNumOpen;

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var slot in _Slots)
            slot.EventPressed.Listen(this, it => EventSlotPressed.FastInvoke(it._SlotIndex, _Arena, it.SelectedBattleCard));
        _Arena._PlayerDinosManager.EventAnimEnterCompleted.Listen(this, _ => OpenSlots());
        DialogSelectorBattleCards.EventCardSelected.Listen(this, EvBattleCardSelected);
        ArenaNetworkButtonStartBattle.EventButtonPressed.Listen(this, EvButtonStartBattlePressed);
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(this, EvButtonCancelPressed);
        ArenaNetworkManager.EventReturnToParkPressed.Listen(this, EvButtonBackToParkPressed);
    }

    void OpenSlots()
    {
        m_nNumOpen = _AllCardsContainer.GetNumSlots(_XPNo.RealValue);
        foreach (var slot in _Slots)
        {
            // NumAvailableCards is not raised here, so a card still lying in the slot from an
            // earlier battle stays spent.
            _CardsContainer.DeactivateCard(slot.SelectedBattleCard);
            slot.SelectedBattleCard = null;
        }
        Offer(true);
    }

    /// <summary>The card that lay there goes back to the collection. The battle's start makes the new counts last.</summary>
    void EvBattleCardSelected(int index, BattleCardSO? card)
    {
        // The index is a position in _Slots, while a tap reports _SlotIndex, so the two must
        // agree. An index outside the array is ignored.
        if (_Slots.ElementAtOrDefault(index) is not { } slot) return;
        var former = slot.SelectedBattleCard;
        former?.NumAvailableCards += 1;
        card?.NumAvailableCards -= 1;
        // Choosing the same card again leaves its count as it was, say from 3 to 4 and back to 3,
        // and it stays active.
        if (former != card)
        {
            _CardsContainer.DeactivateCard(former);
            _CardsContainer.ActivateCard(card);
        }
        slot.SelectedBattleCard = card;
        ShowMarker(true);
    }

    void EvButtonStartBattlePressed()
    {
        Offer(false);
        Glow(true);
    }

    void EvButtonCancelPressed()
    {
        Offer(true);
        Glow(false);
    }

    void EvButtonBackToParkPressed(bool fromResult)
    {
        // Without a result each laid card returns to the collection; after one they stay spent.
        if (!fromResult)
            foreach (var slot in _Slots) slot.SelectedBattleCard?.NumAvailableCards += 1;
        _CardsContainer.RemoveAllActiveCards();
    }

    void Offer(bool tappable)
    {
        foreach (var slot in _Slots) slot.Show(slot._SlotIndex < m_nNumOpen, tappable);
        ShowMarker(tappable);
    }

    void ShowMarker(bool offered) => _CardsAvailableMarker.StartTransition(
        offered && _CardsContainer.NumActiveCards == 0 && _AllCardsContainer.HasAvailableCards);
}
