namespace Kroxy.Minigames;

/// <summary>The way from the prize wheel back to the park.</summary>
public sealed class LotteryButtonBackToPark : Component
{
    public static QelEvent EventButtonPressed;
}
