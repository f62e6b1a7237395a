namespace Kroxy.Prizes;

/// <summary>Something that the player has been given, as it is shown.</summary>
public sealed record Reward(int _Num, Sprite _Sprite, Reward.EType _Type)
{
    public enum EType { BONE, ITEM, COINS, BILLS, CARD, DINO_DECORATION }

    public bool _EpicReward { get; init; }
    public Color _Color { get; init; } = Color.White;

    public BoneSO? Bone { get; init; }

    /// <summary>A battle card is revealed whole, though only its icon goes into the slot.</summary>
    public BattleCardSO? Card { get; init; }

    /// <summary>For coins and gems.</summary>
    public CurrencyVariable? Currency { get; init; }

    /// <summary>"12 480" for money, "×2" for things.</summary>
    public void WriteCount(Text label)
    {
        if (Currency is not null) label.SetGrouped(_Num);
        else label.Value = $"×{_Num}";
    }
}
