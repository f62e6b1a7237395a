/*
 * Drives buttons, scroll lists and input fields through simulated pointer, wheel and keyboard
 * input, and measures what the gallery allocates. Each test builds its controls on a canvas or
 * dialog, runs frames through Host, and compares positions, values or names of sprites with what a
 * player should see. A frame has to run between building something and asking where it is on the
 * screen.
 */
namespace Kroxy.Tests.Content;

/// <summary>Buttons, lists and fields as the kit builds them, under a real pointer.</summary>
public sealed class KitTests : WorldTest
{
    readonly SceneObject m_pCanvas = Canvas.On(new("Canvas"));

    [WorldFact]
    public void A_button_in_a_list_is_pressed_by_a_tap_but_not_by_a_drag_or_while_disabled()
    {
        int presses = 0;
        var list = m_pCanvas.AddScrollList("List");
        var button = list.Items.AddButton("Buy", Hue.Green, Words.None, () => presses++);
        Host.Step();
        var place = Screen.PointOf(button.Object);

        // The tap counts once. The drag starts on the button but moves 30 pixels, so it belongs to
        // the list and must leave the button with its normal face. The later tap meets a disabled
        // button, so presses stays 1.
        Host.Tap(place);
        Host.Drag(place, place + new Vector2(0, -30), 0.1f);
        Assert.Equal("ui;button_green", button.Face!.Sprite!.Name);
        Host.Run(1);
        button.Interactable = false;
        Host.Tap(place);
        Assert.Equal((1, "ui;button_green_disabled"), (presses, button.Face.Sprite.Name));
    }

    [WorldFact]
    public void A_flung_list_glides_on_and_springs_back_from_its_ends()
    {
        var view = m_pCanvas.AddScrollView("View");
        view.Items.Across(0, 4000);
        // The finger moves 300 in 0.2 seconds. An offset of at least 600 therefore shows that the
        // list glided as far again after it was let go.
        Host.Drag(new(300, 400), new(300, 700), 0.2f);
        Host.Run(4);
        Assert.InRange(view.Offset.Y, 600, 1200);

        // Position 1 is the top and 0 the bottom. Pulling 400 beyond the top may move the list by
        // 250 at most, so the end resists, and afterwards it returns to offset 0.
        view.VerticalPosition = 1;
        Host.Drag(new(300, 900), new(300, 500), 0.2f);
        Assert.InRange(view.Offset.Y, -250, -50);
        Host.Run(2);
        Assert.Equal(0, view.Offset.Y, 0.01f);

        Input.Wheel(-1000);
        Host.Run(2);
        Assert.Equal(0, view.VerticalPosition, 0.001f);
    }

    [WorldFact]
    public void A_few_rows_stand_for_a_long_list()
    {
        var view = m_pCanvas.AddScrollView("View");
        var rows = view.Recycles(view.Items.AddListRow("Row", height: 100), pitch: 100);
        rows._Fill.Add(entry => entry.Row.Name = $"{entry.Index}");
        rows.Count = 5000;
        // At the bottom the last of 5000 rows has its middle at 50, half its height of 100 above
        // the lower edge. Fifteen row objects are enough to show this place.
        view.VerticalPosition = 0;
        Host.Step();
        Assert.Equal(15, Shown().Count);
        Assert.Equal(50, Shown().Single(row => row.Name == "4999").Transform.Position.Y, 0.1f);

        rows.Count = 2;
        // The shorter list no longer reaches the old offset, so the view must come back to 0 and
        // fill its rows from the first entry. Rows not needed stay as inactive children, which
        // Shown leaves out.
        Host.Step();
        Assert.Equal(["0", "1"], Shown().Select(row => row.Name));
        Assert.Equal(0, view.Offset.Y, 0.1f);

        List<SceneObject> Shown() => [.. view.Items.Children.Where(row => row.IsActive)];
    }

    [WorldFact]
    public void A_field_takes_what_fits_and_Escape_ends_the_typing_before_it_closes_the_dialog()
    {
        Dialogs.Register<TDialog>(made =>
            made.AddFrame(Words.None, 400, made.HideDialog).AddInput("Age", Words.None, 4, digitsOnly: true));
        DialogStage.AddTo(Scenes.Active);
        Host.Step();
        var dialog = DialogManager.singleton.ShowDialog<TDialog>()!;
        Until(() => dialog.IsActive);
        var field = Find("Age").Get<InputField>()!;

        // The half emoji and the "a" are refused, which leaves "12". Left puts the caret between
        // the digits, and of the pasted 7, 8 and 9 two fit into the four places: "1782", with the
        // caret after the 8.
        Tap("Age");
        Input.Type(0xd83e);   // half an emoji
        Input.Type("1a2");
        Host.Press(Key.Left);
        Clipboard.Text = "7-8-9";
        Host.Press(Key.Paste);
        Assert.Equal("1782", field.Value);
        // A tap on nothing does not end the typing: Backspace still removes the 8 at the caret,
        // and Enter then keeps "172".
        Host.Tap(Screen.PointOf(Find("Window/Frame")) - new Vector2(0, 150));   // beside it, on nothing
        Host.Press(Key.Backspace);
        Host.Press(Key.Enter);
        Assert.Equal(("172", false), (field.Value, field.IsFocused));

        Tap("Age");
        Input.Type("5");
        // The first Escape drops the 5 and brings back "172" while the dialog stays; the second
        // closes the dialog.
        Host.Press(Key.Escape);
        Assert.Equal(("172", true), (field.Value, dialog.IsActive));
        Host.Press(Key.Escape);
        Until(() => DialogManager.singleton.NumOpenedDialogs == 0);
    }

    [WorldFact]
    public void Every_page_of_the_gallery_runs_without_allocating()
    {
        GameContent.Register();
        Opening.Scene("Gallery");
        Host.Step();
        var list = new DrawList();
        foreach (string page in (string[])["Buttons", "Controls", "Panels", "Letters", "Sounds"])
        {
            Tap($"Tab{page}");
            // The first 600 frames let the page settle and fill what it keeps, and the next 60
            // must not allocate a byte on this thread. Steps and drawing both count, with one
            // DrawList used throughout. The page stands in both tuples so that a failure names it.
            Play(600);
            long before = GC.GetAllocatedBytesForCurrentThread();
            Play(60);
            Assert.Equal((page, 0), (page, GC.GetAllocatedBytesForCurrentThread() - before));
            Assert.Equal($"Page{page}", Scenes.Roots.Single(root => root.IsActive && root.Name.StartsWith("Page")).Name);
        }

        void Play(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                App.Step();
                Stage.Draw(list);
            }
        }
    }
}
