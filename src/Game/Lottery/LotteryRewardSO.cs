namespace Kroxy.Lottery;

/// <summary>What one segment of the wheel promises.</summary>
public sealed class LotteryRewardSO : Asset
{
    public enum EType
    {
        EMPTY = -1,
        BONE_COMMON, BONE_EPIC, CARD_COMMON, CARD_RARE, CARD_EPIC, DINO_DECO_COMMON, DINO_DECO_EXPEDITION,
        COINS, GEMS, DYNAMITES, PIGGY_GEMS,
    }

    public EType _Type;
    /// <summary>What flies to the top panel; null for what flies into a crate.</summary>
    public CurrencyVariable? _Currency;
    /// <summary>Coins come so many times for every like.</summary>
    public int _Quantity = 1;
    public Sprite _Icon = null!;
    /// <summary>For the kinds that bring no picture of their own.</summary>
    public Sprite _UIRewardImage = null!;
    public Color _BackgroundColor = Color.White;
    public Template? _FxReward;
    public Color _ColorRewardBackgroundFX1 = Color.White, _ColorRewardBackgroundFX2 = Color.White;
    /// <summary>When the wheel stops on it, and when it is collected.</summary>
    public AudioClip? _SfxReward, _SfxCollect;
    public string? _LIDCaption;

    public bool IsBlank => _Type == EType.EMPTY;
    public bool IsCurrency => _Currency is not null;

    /// <summary>What it brings now.</summary>
    public int Amount => _Type == EType.COINS ? _Quantity * Price.Purse._Likes.RealValue : _Quantity;

    /// <summary>"12 480" for money, "×2" for things, and nothing for a single one.</summary>
    public void WriteAmount(Text label)
    {
        if (IsCurrency) label.SetGrouped(Amount);
        else label.Value = _Quantity > 1 ? $"×{_Quantity}" : "";
    }
}
