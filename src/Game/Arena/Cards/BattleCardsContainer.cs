namespace Kroxy.Arena;

/// <summary>A collection of battle cards. The one that lists them all keeps the player's counts in the live save.</summary>
public sealed partial class BattleCardsContainer : SavedAsset
{
    const string PP_CARDS_STATUS = "BattleCardsStatus_";

    public BattleCardSO[] _Cards = [];

    /// <summary>The XP at which each slot for a card opens. The last entry opens none.</summary>
    public int[] _XPToSlots = [];

    readonly Dictionary<string, BattleCardSO> m_vCards = [];

    public int Length => _Cards.Length;
    public int TotalNumCards => _Cards.Sum(card => card.NumAvailableCards);
    public bool HasAvailableCards => _Cards.Any(card => card.Available);
    public string SaveKey => PP_CARDS_STATUS + AssetName;

    public BattleCardSO this[int index] => _Cards[index];

    /// <summary>Takes the counts of the live save, and keeps none of the save before it.</summary>
    public override void Init()
    {
        foreach (var card in _Cards)
        {
            AddCard(card);
            card.NumAvailableCards = 0;
        }
        Load(SaveGame.File._BattleCards.GetValueOrDefault(SaveKey));
    }

    /// <summary>A card that the text does not name keeps its count.</summary>
    public void Load(string? json)
    {
        var counts = Json.Read<Dictionary<string, int>>(json) ?? [];
        foreach (var card in _Cards) card.NumAvailableCards = counts.GetValueOrDefault(card._ID, card.NumAvailableCards);
    }

    /// <summary>Writes into the live save; the caller stores it.</summary>
    public void Save() =>
        SaveGame.File._BattleCards[SaveKey] = Json.Write(_Cards.ToDictionary(card => card._ID, card => card.NumAvailableCards));

    public void Reset()
    {
        foreach (var card in _Cards) card.NumAvailableCards = 0;
        Save();
    }

    public int GetNumSlots(int xp) => _XPToSlots.SkipLast(1).TakeWhile(needed => xp >= needed).Count();

    public void AddCard(BattleCardSO? card)
    {
        if (card is not null) m_vCards.TryAdd(card._ID, card);
    }

    public void RemoveCard(BattleCardSO? card)
    {
        if (card is not null) m_vCards.Remove(card._ID);
    }

    public bool Contains(string id) => m_vCards.ContainsKey(id);
    public BattleCardSO? GetCard(string id) => m_vCards.GetValueOrDefault(id);
    public BattleCardSO[] GetCards(BattleCardSO.ERarity rarity) => Array.FindAll(_Cards, card => card._Rarity == rarity);
    public BattleCardSO[] GetAvailableCards() => Array.FindAll(_Cards, card => card.Available);

    public void DisableAllCards() => Array.ForEach(_Cards, card => card.IsEnabled = false);
    public void EnableAllCards() => Array.ForEach(_Cards, card => card.IsEnabled = true);
}
