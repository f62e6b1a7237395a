namespace Kroxy.Prizes;

/// <summary>Something that the player has been given, as it is shown.</summary>
public sealed record Reward(int _Num, Sprite _Sprite, Reward.EType _Type)
{
    public enum EType { BONE, ITEM, COINS, BILLS, CARD, DINO_DECORATION }

    public bool _EpicReward { get; init; }
    public Color _Color { get; init; } = Color.White;

    /// <summary>A battle card is revealed whole, though only its icon goes into the slot.</summary>
    public BattleCardSO? Card { get; init; }
}
