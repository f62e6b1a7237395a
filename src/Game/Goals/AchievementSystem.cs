namespace Kroxy.Goals;

/// <summary>Watches the player's progress for achievements.</summary>
public sealed class AchievementSystem : Component
{
    /// <summary>Tells the id of an achievement whose reward now waits.</summary>
    public static QelEvent<AchievementSystem, string> EventAchievementUnlocked;

    /// <summary>Whether one more species would bring a goal of the current group nearer.</summary>
    public static bool isUnderConstructionUsed() => SaveGame.singleton._Gameplay._Achivements._Achievements.Any(goal =>
        goal._Type == AchievementSO.eType.SpiecesNumber
        && goal._GroupID == SaveGame.File._AchievementGroupID
        && !SaveGame.File.isAchievementUnlocked(goal._ID));
}
