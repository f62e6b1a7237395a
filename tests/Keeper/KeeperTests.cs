namespace Kroxy.Tests.Keeper;

/// <summary>A casual player with a new profile.</summary>
public sealed class KeeperTests : GameTest
{
    [WorldFact]
    public void The_first_visit_leads_through_all_lessons_of_the_first_hour()
    {
        var hands = new Hands(Host);
        BootIntoPark();
        Assert.True(new Manners(hands, Host).ObeyUntil(() => SaveGame.File._TutorialCompleted.Count >= 8 && Hands.IsParkCalm),
            string.Join("\n", hands.Diary));
    }
}
