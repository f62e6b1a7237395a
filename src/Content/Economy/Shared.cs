/*
 * Gives one place from which to reach the common assets. Some members look their asset up at every
 * access, through Economy or Named, while the currencies and colours are made here once, when the
 * class is initialised. Tutorials is made at its first use and then kept.
 */
using static Kroxy.Content.RoomContent;

namespace Kroxy.Content;

using EType = KroxyCollectedResource.EType;

/// <summary>The assets that the core shares with every room. A room's own stand in its <see cref="RoomContent"/>.</summary>
public static class Shared
{
    public static GameplaySO Gameplay => Economy.One<GameplaySO>();
    public static TotemPerkContainer Perks => Economy.One<TotemPerkContainer>();
    /// <summary>
    /// The id must match a row of the perks' table, or Economy throws; Catalogues picks the perk's
    /// icon by the same id.
    /// </summary>
    public static TotemPerk PiggyBankPerk => Economy.Named<TotemPerk>("piggy");

    /// <summary>
    /// These are made with new, outside Economy, so no table fills them and no finishing step
    /// reaches them. Coins leaves _Type at the class's default, and Currency.Of finds a currency by
    /// that type.
    /// </summary>
    public static CurrencyVariable Coins { get; } = new() { AssetName = nameof(Coins) };
    public static CurrencyVariable Gems { get; } = new() { AssetName = nameof(Gems), _Type = EType.GEM, _Validate = true };
    public static CurrencyVariable Likes { get; } = new() { AssetName = nameof(Likes), _Type = EType.LIKE };
    public static CurrencyVariable Piggy { get; } = new() { AssetName = nameof(Piggy), _Type = EType.PIGGY, _IsFirm = true };
    public static CurrencyVariable Candy { get; } = new() { AssetName = nameof(Candy), _Type = EType.XMAS };
    public static CurrencyVariable XP { get; } = new() { AssetName = nameof(XP), _Type = EType.XP };
    /// <summary>
    /// Like Coins, this and ArenaRank leave _Type at its default, so the type does not tell the
    /// three apart; compare the objects instead.
    /// </summary>
    public static CurrencyVariable BoothCoins { get; } = new() { AssetName = nameof(BoothCoins) };
    public static CurrencyVariable ArenaRank { get; } = new() { AssetName = nameof(ArenaRank) };

    /// <summary>
    /// Must stay below the currencies: static initialisers run in textual order, and any moved
    /// beneath this one would be stored as null.
    /// </summary>
    public static CurrencyVariableContainer Currencies { get; } =
        new() { _Coins = Coins, _Gems = Gems, _Likes = Likes, _Piggy = Piggy, _XMass = Candy, _XP = XP };

    public static ConfigColors Colors { get; } = MeaningfulColors.Make();

    public static IntVariable TotalNumTotems => Named<IntVariable>();
    public static FloatVariable DigDiscount => Named<FloatVariable>();
    public static BoolVariable ParkOpen => Named<BoolVariable>();
    public static BoolVariable CheckNewDay => Named<BoolVariable>();
    public static BoolVariable Reward => Named<BoolVariable>();
    public static BoolVariable Halloween => Named<BoolVariable>();
    public static BoolVariable Christmas => Named<BoolVariable>();

    /// <summary>
    /// Waits for the first request because it loads every tutorial, and filling assets may lead
    /// back into this class before its initialisers are done.
    /// </summary>
    public static KroxyTutorialsContainerSO Tutorials => field ??= new() { _Items = Economy.All<KroxyTutorialSO>() };

    public static StringVariable DinoLairDinoGUID => Named<StringVariable>();
    public static StringListVariable DinoLairCageDinosGUID => Named<StringListVariable>();
    public static Vector3Variable CircleScreenPos => Named<Vector3Variable>();
    public static GameEvent SaveAction => Named<GameEvent>();
    public static IntVariable StonesNo => Named<IntVariable>();
    public static IntVariable PiggyBankDestroyedCounter => Named<IntVariable>();
    public static ChallengeVariable CurrentChallenge => Named<ChallengeVariable>();
    public static BoolVariable ExpeditionUnlocked => Named<BoolVariable>();
    public static BoolVariable PiggyUnlocked => Named<BoolVariable>();
    public static BoolVariable CollectablesUnlocked => Named<BoolVariable>();
    public static BoolVariable IncubatorUnlocked => Named<BoolVariable>();
    public static BoolVariable PhotoBoothUnlocked => Named<BoolVariable>();
    public static BoolVariable MultidigUnlocked => Named<BoolVariable>();
    public static BoolVariable TrainingCampUnlocked => Named<BoolVariable>();
}
