/*
 * Tests the dialog manager on its own, with two plain dialogs, A and B, and a backdrop called
 * black instead of the whole game. The constructor registers the dialogs as templates and hangs
 * the manager and the backdrop under one object. Most tests show or hide dialogs, let the
 * animations run, and compare Picture, which lists the fading groups from back to front: "A black
 * B" means that B is on top and A lies behind the backdrop. They also watch whether game input is
 * free again.
 */
namespace Kroxy.Tests.UI;

/// <summary>How dialogs stack, queue and give the screen back.</summary>
public sealed class DialogManagerTests : WorldTest
{
    readonly DialogManager m_pDialogs;
    readonly ObjectInOutGroup m_pBlack;

    public DialogManagerTests()
    {
        foreach (string name in (string[])["A", "B"])
        {
            // The templates have to be registered before a test shows a dialog by name. Each
            // dialog hides itself on the back button, which is what Escape triggers in these
            // tests.
            Resources.Register(DialogManager.Folder, new Template(name, root =>
            {
                var dialog = root.Add(new TDialog { _DialogInOut = InOutTests.Fading(root) });
                dialog._OnDeviceButtonBack.Add(dialog.HideDialog);
            }));
        }
        var home = Canvas.On(new SceneObject("dialogs"));
        m_pBlack = InOutTests.Fading(home.Add("black"));
        m_pDialogs = home.Add(new DialogManager { _Black = m_pBlack });
        Host.Step();
    }

    /// <summary>What is on the screen, from back to front.</summary>
    string Picture => string.Join(' ', m_pDialogs.Object.GetAllInChildren<ObjectInOutGroup>().Select(group => group.Object.Name));

    [WorldFact]
    public void A_dialog_that_has_locked_itself_stays_locked_when_a_non_modal_one_arrives()
    {
        var a = m_pDialogs.ShowDialog("A")!;
        Host.Run(1);
        // The dialog locks itself here. A newcomer that is not modal gives the manager no reason
        // to touch that, so the lock must survive.
        a.Interactable = false;
        m_pDialogs.ShowDialog<TDialog>("B", b => b._IsModal = false);
        Host.Run(1);
        Assert.False(a.Interactable);
    }

    [WorldFact]
    public void Dialogs_stack_over_the_backdrop_and_Escape_takes_them_off_one_by_one()
    {
        int escapes = 0;
        // Counts the presses that no dialog has taken for itself.
        DialogManager.EventDeviceButtonBackPressed += _ => escapes++;

        var a = m_pDialogs.ShowDialog("A")!;
        // Right after the call only the backdrop is there, yet game input is blocked already, so
        // no tap can slip through while the dialog comes in.
        Assert.Equal(("black", false), (Picture, KroxyGameInput.IsActive));
        Host.Run(1);
        m_pDialogs.ShowDialog("B");
        Host.Run(1);
        Assert.Equal(("A black B", false), (Picture, a.Interactable));

        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.Equal(("black A", true, true), (Picture, a.Interactable, m_pDialogs.HasFocus("A")));

        Host.Press(Key.Escape);
        Host.Run(1);
        // Both presses were used up by dialogs, so the count is still 0. Only the third, with
        // nothing open, is passed on.
        Assert.Equal(("", 0, 0), (Picture, m_pDialogs.NumDialogs, escapes));
        Host.Press(Key.Escape);
        Assert.Equal(1, escapes);
    }

    [WorldFact]
    public void Escape_takes_a_dialog_off_even_if_it_came_while_the_dialog_was_still_coming_in()
    {
        m_pDialogs.ShowDialog("A");
        Host.Press(Key.Escape);   // behind it the backdrop still fades in
        Host.Run(1);
        Assert.Equal("", Picture);

        m_pDialogs.ShowDialog("A");
        Host.Run(1);
        m_pDialogs.ShowDialog("B");
        // B is only a tenth of a second into its entrance. Escape must take off B and leave A,
        // which was there before.
        Host.Run(0.1f);
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.Equal("black A", Picture);
    }

    /// <summary>
    /// The frame counts catch the dialog at different stages, from just coming in to having been
    /// open for a while. Each way of closing must leave the same state.
    /// </summary>
    [WorldTheory]
    [InlineData("hides itself", 3)]
    [InlineData("hides itself", 20)]
    [InlineData("hides at once", 3)]
    [InlineData("hides at once", 60)]
    [InlineData("is hidden by name", 3)]
    [InlineData("is hidden by name", 60)]
    [InlineData("is destroyed", 3)]
    [InlineData("is destroyed", 60)]
    public void However_and_whenever_a_dialog_goes_the_screen_is_free_and_the_next_one_opens(string way, int frames)
    {
        var panel = new SceneObject("top panel").Add<Group>();
        // This panel stands for a part of the game that is shut off under a dialog and has to take
        // the pointer again afterwards.
        panel.Object.Add(new KroxyGraphicRaycasterController { _Raycaster = panel });
        var a = m_pDialogs.ShowDialog("A")!;
        Host.Step(frames);
        if (way == "hides itself") a.HideDialog();
        if (way == "hides at once") a.HideDialogNow();
        if (way == "is hidden by name") m_pDialogs.HideDialog("A");
        if (way == "is destroyed") a.Object.Destroy();
        Host.Run(1);
        Assert.Equal(("", 0, true), (Picture, m_pDialogs.NumOpenedDialogs, KroxyGameInput.IsActive));
        Assert.True(panel.TakesPointer);

        // Opening the same name again shows that nothing of the first dialog has been left behind
        // in the manager.
        m_pDialogs.ShowDialog("A");
        Host.Run(1);
        Assert.Equal(("black A", true), (Picture, KroxyGameInput.IsActive));
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_dialog_can_be_opened_again_on_its_way_out(bool midway)
    {
        var a = m_pDialogs.ShowDialog("A")!;
        Host.Run(1);
        a.HideDialog();
        Host.Step(5);
        // The new request comes either in the middle of the fade or from the event at its very
        // end, when the manager is still busy with the old dialog.
        if (midway) m_pDialogs.ShowDialog("A");
        else DialogManager.EventDialogEndHiding += (dialogs, _) => dialogs.ShowDialog("A");
        Host.Run(2);
        Assert.Equal("black A", Picture);
        Assert.True(m_pDialogs["A"] is { IsActive: true, Interactable: true });
        Assert.False(a.IsAlive);   // or it would show what it was filled with before
    }

    [WorldFact]
    public void Two_dialogs_asked_for_at_once_both_appear_and_only_the_top_one_takes_taps()
    {
        // No frame passes between the two calls, so B is asked for before A has appeared.
        var (a, b) = (m_pDialogs.ShowDialog("A")!, m_pDialogs.ShowDialog("B")!);
        Host.Run(1);
        Assert.Equal(("A black B", false, true), (Picture, a.Interactable, b.Interactable));
    }

    [WorldFact]
    public void A_missing_dialog_is_named_once_and_holds_nothing_up()
    {
        List<string> lines = [];
        Log.Written += line => lines.Add(line.Text);
        // The callback fails the test if it is run, since there is no dialog to prepare. The
        // second request must return null too, but without another line in the log.
        Assert.Null(m_pDialogs.ShowDialog<TDialog>("Nowhere", _ => Assert.Fail()));
        Assert.Null(m_pDialogs.ShowDialog("Nowhere"));
        Assert.Contains("Nowhere", Assert.Single(lines));
        Assert.Equal(("", true), (Picture, KroxyGameInput.IsActive));
    }
}
