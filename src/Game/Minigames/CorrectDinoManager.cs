namespace Kroxy.Minigames;

/// <summary>The dinosaur quiz.</summary>
public static class CorrectDinoManager
{
    public static QelEvent EventMinigameCompleted;
}

/// <summary>Starts the dinosaur quiz.</summary>
public sealed class CorrectDinoButtonStart : Component
{
    public static QelEvent EventButtonPressed;
}
