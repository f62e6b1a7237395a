namespace Kroxy.Tutorials;

/// <summary>Presents the star that leads to the goals.</summary>
public sealed class KroxyTutorial_AchievementButton : KroxyTutorialSO
{
    public static QelEvent EventEmitXP;
}
