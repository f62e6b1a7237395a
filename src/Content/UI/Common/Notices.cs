/*
 * Registers five small dialogs and builds each from the same parts: a frame of one height, a scene
 * with dinosaurs, a message and a row of buttons. The builders store the labels and state objects
 * that change later in the dialog's fields, and wire buttons straight to the dialog's methods.
 * AddNoConnection is shared by the plain connection notice and by one of the three states of the
 * offline dialog.
 */
namespace Kroxy.Content;

/// <summary>Short questions and notices: leaving the game, reminders, and a missing connection.</summary>
static class Notices
{
    const float Height = 770;

    public static void Register()
    {
        Dialogs.Register<DialogExitGame>(BuildExit);
        Dialogs.Register<DialogNotifications>(BuildReminders);
        Dialogs.Register<DialogNoInternetConnection>(BuildNoConnection);
        Dialogs.Register<DialogOffline>(BuildOffline);
        Dialogs.Register<NativeAlert>(BuildAlert);
        Dialogs.Sample<DialogNotifications>(dialog => dialog.InitDialog(DialogNotifications.EType.EXPEDITION));
        // The alert shows finished text and not IDs, so the sample writes its three labels
        // directly, with each ID looked up first by Say.
        Dialogs.Sample<NativeAlert>(alert => (alert._Title.Value, alert._Message.Value, alert._Button.Value) =
            (Say("ID_IAP_SYS_TITLE"), Say("ID_IAP_SYS_PERMISSION_ERR"), Say("ID_OK")));

        static string Say(string id) => LocalizationManager.singleton[id];
    }

    static void BuildExit(DialogExitGame dialog)
    {
        // The frame's close button and the button for staying both just hide the dialog; only
        // ButtonYes reaches OnButtonYesPressed.
        var body = dialog.AddFrame("ID_EXIT_TITLE", Height, close: dialog.HideDialog);
        var evening = body.AddDiorama("evening");
        evening.AddDino(eDinoID.Dino2, level: 2, x: -180, height: 150);
        evening.AddDino(eDinoID.Dino4, level: 1, x: -30, height: 120);
        evening.AddDino(eDinoID.Dino5, level: 2, x: 150, height: 150, "dance_1");
        body.AddMessage("ID_EXIT_QUESTION", top: Dialogs.EmblemRoom);
        var buttons = body.AddButtonRow();
        buttons.AddButton("ButtonYes", Hue.Red, "ID_EXIT_LEAVE", dialog.OnButtonYesPressed);
        // The Enter key belongs to the button that stays, so that a careless press does not leave
        // the game.
        buttons.AddButton("ButtonNo", Hue.Green, "ID_EXIT_STAY", dialog.HideDialog).OnEnter();
    }

    /// <summary>
    /// Title, message and button caption all start empty. The alert keeps the three labels, and
    /// whoever shows it supplies the words.
    /// </summary>
    static void BuildAlert(NativeAlert alert)
    {
        var body = alert.AddFrame(Words.None, Height, close: alert.CloseDialog);
        var park = body.AddDiorama("park");
        park.AddThing("Warning", "icons;warning", x: 0, size: 170);
        park.AddDino(eDinoID.Dino7, level: 2, x: -180, height: 130, "scared");
        park.AddDino(eDinoID.Dino1, level: 1, x: 175, height: 100, "scared");
        (alert._Title, alert._Message) = (alert.Title, body.AddMessage(Words.None, top: Dialogs.EmblemRoom));
        // Only the label is kept, since the caption is all that changes about this button; its
        // action is already bound to CloseDialog.
        alert._Button = body.AddButtonRow().AddButton("ButtonOK", Hue.Green, Words.None, alert.CloseDialog).OnEnter().Label;
    }

    static void BuildReminders(DialogNotifications dialog)
    {
        (dialog._LIDExpedition, dialog._LIDCageWakeUp) = ("ID_NOTIFICATION_ASK_EXPEDITION", "ID_NOTIFICATION_ASK_BOOTH");
        var body = dialog.AddFrame("ID_REMINDERS_TITLE", Height, close: dialog.Close, Hue.Green);
        var park = body.AddDiorama("park");
        park.AddDino(eDinoID.Dino2, level: 3, x: -150, height: 170);
        park.AddPerson("pilot", x: 190, scale: 0.72f);
        // The bell swings on unscaled time, so it also moves while game time is stopped.
        park.AddIcon("Bell", "icons;bell", 130).At(40, 30)
            .Object.Add(new Sway { Degrees = 9, Period = 1.1f, UnscaledTime = true });
        dialog._Text = body.AddMessage(Words.None, top: Dialogs.EmblemRoom);
        var buttons = body.AddButtonRow();
        buttons.AddButton("ButtonNo", Hue.Blue, "ID_REMINDERS_NO", dialog.EvBtnNoPressed);
        // Here Enter accepts, unlike in the exit dialog, where it declines.
        buttons.AddButton("ButtonYes", Hue.Green, "ID_REMINDERS_YES", dialog.EvBtnYesPressed).OnEnter();
    }

    static void BuildNoConnection(DialogNoInternetConnection dialog)
    {
        var body = dialog.AddFrame("ID_NO_CONNECTION_TITLE", Height, close: dialog.EvBtnClosePressed, Hue.Purple);
        AddNoConnection(body, dialog.EvBtnClosePressed);
    }

    /// <summary>
    /// Each of the three states fills the same body and would cover the others, so each has a root
    /// object of its own, kept in a field through which the dialog can switch them. A new state
    /// needs its own root and field as well.
    /// </summary>
    static void BuildOffline(DialogOffline dialog)
    {
        var body = dialog.AddFrame("ID_OFFLINE_TITLE", Height, close: dialog.EvBtnClosePressed, Hue.Purple);
        // The assignment inside the call stores the state's root and passes it on in one step, so
        // the shared notice is built inside that root and not directly in the body.
        AddNoConnection(dialog._StateNoInternet = body.Add("NoInternet").Fill(), dialog.EvBtnClosePressed);

        var offline = dialog._StateOffline = body.Add("Offline").Fill();
        var evening = offline.AddDiorama("evening");
        evening.AddDino(eDinoID.Dino4, level: 2, x: -150, height: 110, "sleep");
        evening.AddDino(eDinoID.Dino6, level: 2, x: 150, height: 90, "sleep");
        evening.AddIcon("Cloud", "icons;cloud_save", 140).At(0, 34)
            .Object.Add(new Bob { Reach = new(0, 5), UnscaledTime = true });
        offline.AddMessage("ID_OFFLINE_TEXT", top: Dialogs.EmblemRoom);
        offline.AddButtonRow().AddButton("ButtonConnect", Hue.Green, "ID_OFFLINE_CONNECT", dialog.OnButtonConnectPressed, 340)
            .OnEnter();

        var connecting = dialog._StateConnecting = body.Add("Connecting").Fill();
        var park = connecting.AddDiorama("park");
        park.AddDino(eDinoID.Dino4, level: 2, x: -150, height: 160);
        park.AddDino(eDinoID.Dino6, level: 2, x: 160, height: 110);
        park.AddIcon("Online", "ui;online", 130).At(0, 34);
        connecting.AddMessage("ID_OFFLINE_CONNECTING", top: Dialogs.EmblemRoom);
        // A spinner takes the place of a button while connecting, which leaves the frame's close
        // button as the one way out built here.
        connecting.AddButtonRow().AddSpinner();
    }

    /// <summary>
    /// The body may be a whole frame or just one state of a dialog. The close action is passed in
    /// because the two dialogs that use this have no shared type here.
    /// </summary>
    static void AddNoConnection(SceneObject body, Action close)
    {
        var park = body.AddDiorama("park");
        park.AddDino(eDinoID.Dino13, level: 2, x: -130, height: 130, "eat");
        park.AddIcon("Offline", "ui;offline", 150).At(90, 20);
        body.AddMessage("ID_NO_CONNECTION_TEXT", top: Dialogs.EmblemRoom);
        body.AddButtonRow().AddButton("ButtonOK", Hue.Green, "ID_OK", close).OnEnter();
    }
}
