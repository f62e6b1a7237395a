namespace Kroxy.Content;

using EType = KroxyCollectedResource.EType;
using GiftType = GiftOfTheDaySO.eRewardType;
using PrizeType = LotteryRewardSO.EType;

/// <summary>
/// The one table of the currencies: what counts each, how it looks, sounds and flies, and by which names the rooms know it.
/// A gain of <c>CrowdAt</c> or more flies as a whole <c>Crowd</c> of sprites.
/// </summary>
sealed record Currency(CurrencyVariable Variable, Sprite Icon, string Sound, string Landing, int Crowd, int CrowdAt)
{
    public static readonly Currency[] All =
    [
        new(Shared.Coins, "icons;coin", Sound: "coin_small", Landing: "coin_land_1", Crowd: 24, CrowdAt: 400)
        {
            Prize = PrizesContent.CoinsPicture, PrizeSound = "coin_big",
            Names = [PrizeType.COINS, FactoryItem.EType.COIN, KroxyParkDropItem.eType.Coins],
        },
        new(Shared.Gems, "icons;gem", Sound: "gem", Landing: "gem_land", Crowd: 16, CrowdAt: 40)
        {
            Prize = PrizesContent.GemsPicture,
            Names = [PrizeType.GEMS, GiftType.gem, FactoryItem.EType.GEM, KroxyParkDropItem.eType.Diamonds],
        },
        new(Shared.Piggy, "icons;piggy_1", Sound: "piggy", Landing: "coin_land_2", Crowd: 8, CrowdAt: 20)
        {
            Flier = "icons;gem", Prize = "offers;piggy_jar_3", Names = [PrizeType.PIGGY_GEMS, GiftType.piggygem],
        },
        new(Shared.Likes, "icons;heart", Sound: "like_land", Landing: "like_land", Crowd: 18, CrowdAt: 50),
        new(Shared.XP, "icons;xp", Sound: "xp", Landing: "xp", Crowd: 6, CrowdAt: 6),
        new(Shared.Candy, "icons;candy", Sound: "candy", Landing: "coin_land_3", Crowd: 12, CrowdAt: 30),
    ];

    public EType Type => Variable._Type;

    /// <summary>What flies to the icon.</summary>
    public Sprite Flier { get; init; } = Icon;

    /// <summary>The picture and sound of a prize, which is more than one coin.</summary>
    public Sprite Prize { get; init; } = Icon;
    public string PrizeSound { get; init; } = Sound;

    /// <summary>The values of other enums that mean this currency.</summary>
    public Enum[] Names { get; init; } = [];

    /// <summary>The point on the screen at which the currency is counted.</summary>
    public Vector3Variable Target { get; } = new() { AssetName = $"{Variable._Type}IconPoint" };

    public static Currency Of(EType type) => Array.Find(All, row => row.Type == type)!;

    /// <summary>For what may also be something else, such as dynamite.</summary>
    public static Currency? Of(Enum name) => Array.Find(All, row => row.Names.Contains(name));
}
