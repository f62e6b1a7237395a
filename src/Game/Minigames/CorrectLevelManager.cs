namespace Kroxy.Minigames;

/// <summary>The level quiz.</summary>
public static class CorrectLevelManager
{
    public static QelEvent EventMinigameCompleted;
}

/// <summary>Starts the level quiz.</summary>
public sealed class CorrectLevelButtonStart : Component
{
    public static QelEvent EventButtonPressed;
}
