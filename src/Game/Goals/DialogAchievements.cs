namespace Kroxy.Goals;

/// <summary>Lists the achievements and hands out their rewards.</summary>
public sealed class DialogAchievements : TDialog
{
    public static QelEvent EventButtonClosePressed;
}
