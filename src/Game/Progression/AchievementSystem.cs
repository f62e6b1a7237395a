namespace Kroxy.Progression;

/// <summary>Watches the player's progress for achievements.</summary>
public sealed class AchievementSystem : Component
{
    /// <summary>Tells the id of an achievement whose reward now waits.</summary>
    public static QelEvent<AchievementSystem, int> EventAchievementUnlocked;
}
