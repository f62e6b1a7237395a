namespace Kroxy.Park;

/// <summary>The six currencies of the game.</summary>
public sealed class CurrencyVariableContainer : Asset
{
    public CurrencyVariable _Coins = null!;
    public CurrencyVariable _Gems = null!;

    /// <summary>The park's income per minute.</summary>
    public CurrencyVariable _Likes = null!;

    public CurrencyVariable _Piggy = null!;

    /// <summary>The candy of the Christmas season.</summary>
    public CurrencyVariable _XMass = null!;

    /// <summary>The number of goals reached.</summary>
    public CurrencyVariable _XP = null!;
}
