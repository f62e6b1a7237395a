namespace Kroxy.Content;

/// <summary>Achievements and daily tasks.</summary>
public sealed class GoalsContent : RoomContent
{
    public override Component Routes => new GoalsRoutes();

    public override void Register()
    {
        Economy.Finish<MiniAchievementsSO>(tasks => tasks._MiniAchievements = Economy.All<MiniAchievementSO>());
    }
}
