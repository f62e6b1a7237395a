/*
 * Copies the opponent's active cards into the slots once a player's team or the computer is ready,
 * then empties the row and deactivates those cards when _Player has finished entering or the
 * search is cancelled.
 */
namespace Kroxy.ArenaOnline;

/// <summary>The opponent's row, from the moment the opponent is known.</summary>
public sealed class ArenaNetworkBattleCardsRemotePlayer : ArenaNetworkBattleCardsRow
{
    public BattleSide _Player = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        ArenaNetworkManager.EventInitRemotePlayerDinosCompleted.Listen(this, (_, player) => Show(player.Settings._PlayerXP));
        ArenaNetworkManager.EventBotInitCompleted.Listen(this, (_, bot) => Show(bot.BotXP));
        _Player.EventAnimEnterCompleted.Listen(this, _ => Clear());
        DialogMultiplayerMatchMaker.EventButtonClosePressed.Listen(this, Clear);
    }

    void Show(int xp)
    {
        var cards = _CardsContainer.GetActiveCards();
        // Cards win over XP: three cards with XP worth two slots still open three, so no card lies
        // in a hidden slot.
        int numOpen = Math.Max(cards.Length, _AllCardsContainer.GetNumSlots(xp));
        foreach (var slot in _Slots)
        {
            slot.SelectedBattleCard = cards.ElementAtOrDefault(slot._SlotIndex);
            slot.Show(slot._SlotIndex < numOpen, tappable: false);
        }
        // Comes last, because a slot glows only if it already holds a passive card.
        Glow(true);
    }

    void Clear()
    {
        foreach (var slot in _Slots)
        {
            _CardsContainer.DeactivateCard(slot.SelectedBattleCard);
            slot.SelectedBattleCard = null;
            slot.Show(visible: false, tappable: false);
        }
        Glow(false);
    }
}
