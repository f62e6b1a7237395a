namespace Kroxy.Street;

/// <summary>One of the things that can lie in the fifth day's boxes.</summary>
public sealed class GiftOfTheDaySO : Asset
{
    public enum eRewardType { gem, piggygem, dynamite, powerup }

    /// <summary>The XP above which the gift can be drawn.</summary>
    public int _UnlockXP;

    public eRewardType _Type;

    /// <summary>What a gift of money pays in.</summary>
    public CurrencyVariable? _Currency;

    public Template<GiftOfTheDayItem> _GiftTemplate = null!;
    public int _Value;
    public PowerUpSO? _PowerUP;
}

/// <summary>A gift's picture in its box.</summary>
public sealed class GiftOfTheDayItem : Component
{
    public Text? _GiftAmountText;

    public void Inject(int amount) => _GiftAmountText?.Value = $"x{amount}";
}
