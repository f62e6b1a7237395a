/*
 * Scales each pack's base coins by the player's bank level.
 */
namespace Kroxy.Shop;

/// <summary>The coin packs, which grow with the bank.</summary>
public sealed class QelInAppSettings : Asset
{
    public sealed class cCoinsForGems
    {
        public int _GemPrice, _CoinsReward;
    }

    public cCoinsForGems[] _GemToCoins = [];
    public float _BankLevelMultiplier = 5;

    /// <summary>
    /// With multiplier 5, bank level 0 gives 5 times the reward, level 3 gives 20 times; never
    /// below once.
    /// </summary>
    public int CoinsOf(int pack, int bankLevel) =>
        Maths.Round(MathF.Max(1, _BankLevelMultiplier * (bankLevel + 1)) * _GemToCoins[pack]._CoinsReward);
}
