namespace Kroxy.Lottery;

/// <summary>The prize wheel's dialog, and the event that opens it.</summary>
public sealed class LotteryRoutes : Component
{
    public static readonly Route LotteryReward = new("DialogLotteryReward");
}
