using static Kroxy.Mentor.KroxyTutorialSO;

namespace Kroxy.Tests.Tutorials;

/// <summary>The base of tests about one lesson: a park that is past all the others, in a window that shows the neighbouring cells.</summary>
public abstract class LessonTest : ParkTest
{
    protected LessonTest() => Screen.WindowSize = new(1920, 1080);

    protected static DialogMentor? Mentor =>
        DialogManager.singleton["DialogMentor"] is DialogMentor { Visible: true } her ? her : null;

    protected static bool HasArrow => Scenes.Find("TutorialArrow (copy)") is { IsActive: true };

    protected static bool IsDone(eTutorialID id) => Stored.isTutorialCompleted(id);

    protected static SamplePark Before(params eTutorialID[] lessons)
    {
        var park = new SamplePark(xp: 14, coins: 100, gems: 20);
        foreach (var lesson in lessons) park.Save._TutorialCompleted.Remove(lesson.ToString());
        return park;
    }

    /// <summary>Waits for the mentor to say these words, and lets her finish.</summary>
    protected void Hear(string words)
    {
        Until(() => Mentor is { IsActive: true }, what: $"the mentor says \"{words}\"");
        Assert.Contains(words, Mentor!._Text.Value);
        for (int presses = 0; Mentor is { IsHiding: false }; presses++)
        {
            Assert.InRange(presses, 0, 20);
            Host.Press(Key.Enter);
            Host.Run(0.2f);
        }
        Until(() => Mentor is not { IsHiding: true });
    }

    protected void Swipe(int columns)
    {
        for (int step = 0; step < Math.Abs(columns); step++)
        {
            Host.Press(columns < 0 ? Key.Left : Key.Right);
            Host.Run(0.5f);
        }
    }

    protected void AssertFree()
    {
        Host.Run(1);
        Assert.True(Eye.IsFree && TutorialSteps.IsParkCalm && !HasArrow && Time.Scale == 1);
    }
}
