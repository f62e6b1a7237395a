/*
 * Plays small scripts through `Visit` on a canvas with a bell, a hidden secret, a ghost and an
 * object without a picture. Clicks on the bell raise its count and later reveal the secret, which
 * gives the scripts something to wait for and ask about. `Play` returns the failure, or null if
 * all went well, and `m_vShots` collects the names of the pictures asked for instead of taking
 * them.
 */
namespace Kroxy.Tests.Engine;

/// <summary>Scripts that play the game, and what they say when they fail.</summary>
public sealed class VisitTests : WorldTest
{
    readonly List<string> m_vShots = [];

    public VisitTests()
    {
        var canvas = Canvas.On(new SceneObject("Canvas"));
        var bell = canvas.Add("Big bell");
        // 200 wide and high around 375 667, so 380 670 still hits the bell and 10 10 misses it.
        bell.Transform.Size = new(200);
        bell.Add(new Image { TakesPointer = true });
        bell.Add("Count").Add(new Text { Value = "0" });
        bell.Add<Bell>();
        // It lies where the bell does but has nothing that takes a pointer, so a tap on it must be
        // refused, with the bell named as what lies there.
        canvas.Add("Behind");
        canvas.Add("Secret", active: false);
        canvas.Add("Ghost").Add(new Group { Alpha = 0 });
    }

    [WorldFact]
    public void A_visit_plays_like_a_person()
    {
        var start = Time.Device.Now;
        // Two taps hit and the third misses, hence "2". Press, small move and release make the
        // third click, while the long drag makes none. The secret appears 2 seconds after a click,
        // within the 5 allowed.
        Assert.Null(Play("""
            # both ways to name a point
            tap "Big bell"
            tap 375 667   # the middle
            tap 10 10
            expect "Big bell" text "2"
            press "Big bell"
            move 380 670
            release
            drag "Big bell" 700 1300 0.2
            expect "Big bell/Count" text 3
            expect Ghost hidden
            pause
            clock +2h
            resume
            until Secret visible 5
            shot end.png
            """));
        Assert.Equal(["end.png"], m_vShots);
        // 0.01 hours are 36 seconds, room enough for the time that the script itself takes.
        Assert.Equal(2, (Time.Device.Now - start).TotalHours, 0.01);
    }

    [WorldFact]
    public void Lines_are_repeated_while_their_question_holds_and_can_come_from_another_file()
    {
        // The first loop ends after one ring, when the count is no longer 0. The second question
        // stays true, so its limit of 2 rounds ends it, without a failure: 1 + 2 = 3.
        string[] script =
            ["while Count text 0 5", "play ring", "end", "while Count visible 2", "play ring", "end", "expect Count text 3"];
        // The reader gives the same two lines for any name, so no file is needed. The offset of 20
        // and -20 from the middle still lies on the bell.
        var visit = new Visit(script, m_vShots.Add, readFile: _ => ["press Behind plus 20 -20", "release"]);
        visit.PlayOn(Host);
        Assert.Null(visit.Failure);
    }

    [WorldTheory]
    [InlineData("expect Secret visible", "Canvas/Secret is switched off; at 375 667 lies Canvas/Big bell")]
    [InlineData("tap Behind", "Canvas/Behind cannot be tapped; at 375 667 lies Canvas/Big bell")]
    [InlineData("tap Nobody", "there is no Nobody")]
    [InlineData("until Count text 7 0.5", "Canvas/Big bell/Count reads \"0\"")]
    [InlineData("expect Count hidden", "is visible")]
    public void A_failure_says_what_was_there_instead(string line, string complaint)
    {
        // The short wait makes the tested line the second, and the shot after it shows that
        // nothing is played once a line has failed: only the failure picture is taken.
        string? failure = Play($"wait 0.1\n{line}\nshot never.png");
        Assert.StartsWith("line 2", failure);
        Assert.Contains(complaint, failure);
        Assert.Equal(["failure.png"], m_vShots);
    }

    [WorldFact]
    public void An_exception_in_the_game_fails_the_visit()
    {
        // Thrown half a second into the wait, so the visit must notice it although no line of the
        // script asks.
        Find("Big bell").Get<Bell>()!.CallAfter(0.5f, () => throw new InvalidOperationException("cracked"));
        Assert.Contains("cracked", Play("wait 1"));
        ExpectError("cracked");
    }

    [WorldTheory]
    [InlineData("dance")]
    [InlineData("while Ghost hidden 3")]
    [InlineData("play nowhere")]
    [InlineData("wait soon")]
    [InlineData("tap 5")]
    [InlineData("key escape twice")]
    [InlineData("clock 2")]
    [InlineData("expect Ghost pale")]
    public void A_mistake_is_found_before_anything_is_played(string line) =>
        Assert.StartsWith("line 2", Assert.Throws<VisitException>(() => new Visit(["wait 1", line], m_vShots.Add)).Message);

    string? Play(string script)
    {
        var visit = new Visit(script.Split('\n'), m_vShots.Add) { FailurePicture = "failure.png" };
        visit.PlayOn(Host);
        return visit.Failure;
    }

    sealed class Bell : Component, IPointerClick
    {
        int m_nRung;

        public void OnPointerClick(Pointer pointer)
        {
            Object.GetInChildren<Text>()!.Set(++m_nRung);
            // Each click starts a delay of its own, and the first to run out shows the secret.
            // `Find` has to reach it while it is still switched off.
            CallAfter(2, () => Find("Secret").SetActive(true));
        }
    }
}
