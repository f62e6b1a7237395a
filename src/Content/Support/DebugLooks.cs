/*
 * Lays out two dialogs for the makers, one for the clock and one for the swipe settings. Register
 * ties each dialog type to its builder, which fills the frame and hands the controls to the
 * dialog. Their words are plain text and not text ids.
 */
using Kroxy.Support;

namespace Kroxy.Content;

/// <summary>The makers' two dialogs, which the F2 overlay opens.</summary>
static class DebugLooks
{
    const float RowHeight = 92;

    public static void Register()
    {
        Dialogs.Register<DialogDebugTimeManager>(Clock);
        Dialogs.Register<DialogSwipeSettings>(Swipes);
    }

    static void Clock(DialogDebugTimeManager dialog)
    {
        var body = dialog.AddFrame(Words.Plain("Clock"), height: 560, dialog.CloseDialog, Hue.Blue);
        dialog._DebugInfo = body.AddParagraph("Info", Words.None, Styles.Prose, TextAlign.Left).Fill(24, 24, 24, 140);
        body.AddButtonRow().AddButton("ButtonClear", Hue.Blue, Words.Plain("Count from today"), dialog.ClearData, width: 500);
    }

    static void Swipes(DialogSwipeSettings dialog)
    {
        // The frame grows with the settings: three of them give 276 for the rows and 466 for the
        // frame.
        float height = RowHeight * DialogSwipeSettings.Settings.Length;
        var body = dialog.AddFrame(Words.Plain("Swipes"), height + 190, dialog.HideDialog, Hue.Blue);
        dialog._Inputs = [.. DialogSwipeSettings.Settings.Select((setting, index) =>
        {
            var row = body.Add(setting.Name.Replace(" ", "")).Across(8 + index * RowHeight, RowHeight);
            row.AddLabel("Caption", Words.Plain(setting.Name), Styles.Note, TextAlign.Left).Fill(8, 0, 230, 0);
            var input = row.AddInput("Field", Words.None, limit: 8, width: 250).Scaled(0.8f).Pin(Anchor.Right);
            // The typed value is ignored and only the index is passed on, so _Inputs must keep the
            // order of Settings.
            input._Ended.Add(_ => dialog.OnSet(index));
            return input;
        })];
    }
}
