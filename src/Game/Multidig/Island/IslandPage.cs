namespace Kroxy.Multidig;

/// <summary>The controls of a dig on an island: pickaxes and their refill, the time, the finds and the way out.</summary>
public sealed class IslandPage : Component
{
    public static QelEvent<IslandPage> EventButtonExitPressed;

    /// <summary>The time is over: what has been dug is the player's, but nobody digs any more.</summary>
    public static QelEvent<IslandPage> EventTimeOut;

    public IslandView _View = null!;
    public IslandFee _Fee = null!;

    /// <summary>The pickaxes left.</summary>
    public IntVariable _KilofNo = null!;

    /// <summary>What a new set of pickaxes costs.</summary>
    public int ToolsCost => _Fee.Now.Coins;

    public bool IsTimeOut { get; private set; }

    /// <summary>How many bones the player has picked up on this visit.</summary>
    public int NumBonesPickedUp { get; private set; }
}
