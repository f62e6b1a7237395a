namespace Kroxy.Content;

/// <summary>The look into the chest at the end of a dig on an island.</summary>
static class IslandExit
{
    public static void Register()
    {
        Dialogs.Register<DialogMultidigExit>(Build);
        Dialogs.Sample<DialogMultidigExit>(DigDialogs.DescribeSample);
    }

    static void Build(DialogMultidigExit dialog)
    {
        var page = DigDialogs.AddHaul(dialog, close: dialog.onAbortButton);
        (dialog._LIDHaul, dialog._LIDNothing) = ("ID_DIG_EXIT_TITLE", "ID_DIG_EXIT_TITLE_NOTHING");
        dialog._ButtonClose = dialog.Object.Find("Window/ButtonClose")!;
        page.AddBigButton("ButtonPark", Hue.Green, "ID_DIG_EXIT_TO_PARK", dialog.onReturnToParkButton, width: 480).OnEnter();
    }
}
