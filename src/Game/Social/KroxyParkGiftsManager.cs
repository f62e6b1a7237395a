namespace Kroxy.Social;

/// <summary>The gifts that friends have left in the park.</summary>
public sealed class KroxyParkGiftsManager : Component
{
    public static QelEvent<KroxyParkGiftsManager> EventLoadGiftsSuccess, EventGiftCollected;

    public float _MinTimeBtwDataDowloads;
    public int _ActiveNumXP;

    public int NumGifts { get; set; }

    /// <summary>One of the gifts is from a friend whom the player has not been told of yet.</summary>
    public bool HasNewGift { get; set; }
}
