/*
 * Boots the game into the common scene, where dialogs can live, and checks two ways to one: the
 * mentor, who stops time while she talks, and a Route, which opens a dialog at once, after a delay
 * or after the next hide. Say brings the mentor up and waits for her. The tests then press keys or
 * let time run and look at the pages, the time scale, the input and the number of open dialogs.
 */
namespace Kroxy.Tests.UI;

/// <summary>The mentor's talks, and the ways from events to dialogs.</summary>
public sealed class MentorAndRouteTests : OnlineTest
{
    static DialogManager Manager => DialogManager.singleton;
    static DialogMentor? Mentor => (DialogMentor?)Manager["DialogMentor"];

    public MentorAndRouteTests()
    {
        Boot();
        Opening.Scene(CommonScene.Name);
        Host.Step(2);
    }

    [WorldFact]
    public void The_mentor_stops_time_for_all_her_pages_and_leaves_once()
    {
        int farewells = 0;
        DialogMentor.EventMentorEndHiding += _ => farewells++;
        // The mark # ends a page, and the empty rest after the last one makes no page. What is
        // shown while she talks joins the queue, so three pages come with a single farewell.
        var mentor = Say("One#\nTwo#\n");
        DialogManager.ShowMentor(["Three"]);

        List<string> pages = [];
        while (mentor.IsActive)
        {
            Assert.True(mentor.IsTextAnimating);
            Assert.Equal((0, 0), (Time.Scale, farewells));
            // Escape completes the lettering of the page and does not close the dialog; the first
            // Enter turns the page. Before the next round the loop waits for new lettering or for
            // the mentor to be gone.
            Host.Press(Key.Escape);
            pages.Add(mentor._Text.Value);
            Assert.True(mentor._OKButton.Object.IsActive);
            Host.Press(Key.Enter);
            Host.Press(Key.Enter);   // too early: the page is still turning
            Until(() => mentor.IsTextAnimating || !mentor.Visible);
        }
        Assert.Equal(["One", "Two", "Three"], pages);
        Assert.Equal((1, 1), (Time.Scale, farewells));
    }

    [WorldFact]
    public void A_pause_counts_visible_letters_only()
    {
        // The bold tags are not counted, so the pause of 1.5 seconds falls after the second
        // letter: at 1.4 there are two, at 1.7 at least four. A pause that is no number is cut
        // from the text and takes no time.
        var text = Say("<b>ab</b>[pause=1.5]c[pause=soon]d")._Text;
        Assert.Equal("<b>ab</b>cd", text.Value);
        Host.Run(1.4f);
        Assert.Equal(2, text.MaxVisible);
        Host.Run(0.3f);
        Assert.True(text.MaxVisible >= 4);
    }

    [WorldFact]
    public void Time_runs_again_if_the_mentor_is_destroyed_while_she_talks()
    {
        Say("Hello").Object.Destroy();
        Host.Step();
        Assert.Equal(1, Time.Scale);
    }

    [WorldFact]
    public void A_missing_dialog_is_passed_over()
    {
        new Route("DialogOfTomorrow").Open();
        Assert.Equal(0, Manager.NumOpenedDialogs);
    }

    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_delayed_route_holds_the_input_unless_told_otherwise(bool leavesInputOn)
    {
        Time.Scale = 0;
        // Game time is stopped, so delays must run on real time. At 0.9 the first route is over
        // but the second is not, and the input must still be held: the end of one hold may not
        // release the other.
        new Route("DialogOfTomorrow") { Delay = 0.5f, LeavesInputOn = leavesInputOn }.Open();
        (RouteTo.Privacy with { Delay = 1, LeavesInputOn = leavesInputOn }).Open();
        Host.Run(0.9f);
        Assert.Equal((leavesInputOn, 0), (KroxyGameInput.IsActive, Manager.NumOpenedDialogs));
        Until(() => Manager.IsDialogVisible("DialogPrivacy") && KroxyGameInput.IsActive, seconds: 2);
    }

    [WorldFact]
    public void A_route_after_the_next_hide_opens_once()
    {
        var mentor = Say("Hello");
        (RouteTo.Privacy with { AfterNextHide = true }).Open();
        Assert.Equal(1, Manager.NumOpenedDialogs);
        // Hiding the mentor opens the dialog. Closing that dialog is a hide as well, and must not
        // open it again.
        mentor.HideDialog();
        Until(() => Manager["DialogPrivacy"] is { IsActive: true });
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.Equal(0, Manager.NumOpenedDialogs);
    }

    DialogMentor Say(string text)
    {
        DialogManager.ShowMentor([text]);
        Until(() => Mentor is { IsActive: true });
        return Mentor!;
    }
}
