namespace Kroxy.Minigames;

/// <summary>The shadow quiz.</summary>
public static class CorrectDinoShadowManager
{
    public static QelEvent EventMinigameCompleted;
}

/// <summary>Starts the shadow quiz.</summary>
public sealed class CorrectDinoShadowButtonStart : Component
{
    public static QelEvent EventButtonPressed;
}
