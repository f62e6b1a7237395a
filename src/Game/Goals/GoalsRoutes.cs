namespace Kroxy.Goals;

/// <summary>The dialogs of achievements and daily tasks, and the events that open them.</summary>
public sealed class GoalsRoutes : Component
{
    public static readonly Route Achievements = new("DialogAchievements");
    public static readonly Route MiniAchievements = new("DialogMiniAchievements");

    protected override void OnCreated() =>
        KroxyTopPanelXp.EventPressed.Listen(this, () => Achievements.Open<DialogAchievements>(it => it.InitDialog()));
}
