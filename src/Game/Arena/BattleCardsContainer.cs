namespace Kroxy.Arena;

/// <summary>A card that can be played in an online battle.</summary>
public class BattleCardSO : Asset
{
    public enum ERarity { COMMON, RARE, EPIC }
    public enum EDinoType { NONE, HERB, CARNI, ALL }

    public string _ID = "BC_";
    public string _ImageAssetPath = "";
    public string _IconAssetPath = "";
    public ERarity _Rarity;
    public EDinoType _EffectOnDinoType;
    public bool _IsPassiveCard = true;

    /// <summary>How many the player owns.</summary>
    public int NumAvailableCards { get; set; }

    public string GetLocalizedName() => LocalizationManager.singleton[$"ID_{_ID.ToUpperInvariant()}"];
}

/// <summary>The player's battle cards, counted in the live save.</summary>
public sealed class BattleCardsContainer : Asset
{
    const string PP_CARDS_STATUS = "BattleCardsStatus_";

    public BattleCardSO[] _Cards = [];

    /// <summary>The XP at which each slot for a card opens.</summary>
    public int[] _XPToSlots = [];

    string Key => PP_CARDS_STATUS + AssetName;

    public BattleCardSO[] GetCards(BattleCardSO.ERarity rarity) => Array.FindAll(_Cards, card => card._Rarity == rarity);

    public void Init()
    {
        var counts = Json.Read<Dictionary<string, int>>(SaveGame.File._BattleCards.GetValueOrDefault(Key)) ?? [];
        foreach (var card in _Cards) card.NumAvailableCards = counts.GetValueOrDefault(card._ID);
    }

    public void Save() =>
        SaveGame.File._BattleCards[Key] = Json.Write(_Cards.ToDictionary(card => card._ID, card => card.NumAvailableCards));
}
