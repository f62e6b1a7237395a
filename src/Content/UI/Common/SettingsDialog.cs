/*
 * Builds the settings as one column: the player's card, a row of switches, two grids of buttons,
 * the support file button and the version. Labels, toggles and some buttons are stored in the
 * dialog's fields, since their content or state is not known while building. The privacy text is a
 * second, plain dialog under its own route. CopiesDinoId can also be used outside this class and
 * turns a given button into one that copies the player's ID.
 */
namespace Kroxy.Content;

/// <summary>The settings: the player's card, three switches, and buttons that lead on.</summary>
static class SettingsDialog
{
    /// <summary>
    /// Two of these with the spacing of -6 make a grid 594 wide, close to the player's card of 606
    /// and the support button of 580.
    /// </summary>
    const float ButtonWidth = 300;

    public static void Register()
    {
        Dialogs.Register<DialogSettings>(Build);
        // TDialog is a general type, so the route's name is what ties this build to the privacy
        // page.
        Dialogs.Register<TDialog>(BuildPrivacy, RouteTo.Privacy.Dialog);
    }

    static void Build(DialogSettings dialog)
    {
        var body = dialog.AddFrame("ID_SETTINGS_TITLE", height: 1090, close: dialog.CloseDialog);
        var page = body.AddColumn("Page", spacing: 4).Pin(Anchor.Top, 0, 2);
        // The component sits on the body's parent and measures the page through its transform, so
        // the page must exist by now and the body must already have a parent.
        body.Parent!.Add(new FitToPage { _Page = page.Transform, _Margins = 160 });
        AddPlayerCard(dialog, page);

        var switches = page.AddRow("Switches", spacing: -6);
        dialog._SfxToggle = AddSwitch(switches, "Sounds", "icons;sound_on", "ID_SETTINGS_SOUNDS", dialog.onSFXToggle);
        dialog._MsxToggle = AddSwitch(switches, "Music", "icons;music_on", "ID_SETTINGS_MUSIC", dialog.onMSXToggle);
        dialog._NotificationToggle =
            AddSwitch(switches, "Reminders", "icons;bell", "ID_SETTINGS_REMINDERS", dialog.onNotificationToggle);

        AddButtons(dialog, page.AddGrid("Buttons", columns: 2, spacing: -6));
        AddExtras(dialog, page.AddGrid("Extras", columns: 2, spacing: -6));
        AddSupportFile(dialog, page);
        dialog._VersionText = page.AddLabel("Version", Words.None, Styles.Note).At(0, 0).Sized(400, 34);
    }

    static void BuildPrivacy(TDialog dialog) =>
        dialog.AddFrame("ID_SETTINGS_PRIVACY", height: 1120, close: dialog.HideDialog, Hue.Blue)
            .AddParagraph("Text", "ID_CONSENT_TERMS_TEXT", Styles.Prose with { Size = 26 }, TextAlign.Left).Fill(10);

    /// <summary>The player's name and number on a board in the park.</summary>
    static void AddPlayerCard(DialogSettings dialog, SceneObject page)
    {
        var card = page.AddCard("Player", width: 606, height: 212);
        var park = card.AddScenery("View").AddPlace("park");
        park.AddDino(eDinoID.Dino2, level: 2, x: -222, height: 136);

        var board = card.AddPicture("Board", "ui;card_wood").Sized(396, 152).At(Anchor.Right, -234, 0).Object;
        // Name and number stay empty here; the dialog fills them through the fields set in this
        // method.
        dialog._PlayerNameText = board.AddLabel("Name", Words.None, Styles.Heading).Fill(32, 25, 76, 75).Verbatim();
        var number = board.AddRow("Number", spacing: 8).At(Anchor.Bottom, -22, 48);
        number.AddLabel("Caption", "ID_SETTINGS_DINO_ID", Styles.Note).Fitted().Sized(90, 34);
        dialog._PlayerIdText = number.AddLabel("DinoId", Words.None, Styles.Note with { Color = Palette.Link })
            .Fitted().Sized(90, 34);
        dialog._ButtonChangeName = card.AddRoundButton("ButtonName", Hue.White, "icons;pencil", dialog.onChangeNameButton)
            .Says("ID_NAME_CHANGE").At(Anchor.Right, -64, 0).Object;
    }

    /// <summary>
    /// The action receives the toggle's own value, so true means switched off. The handlers for
    /// sounds, music and reminders all get it in this sense.
    /// </summary>
    static Toggle AddSwitch(SceneObject row, string name, Sprite icon, Words words, Action<bool> switchedOff)
    {
        var tile = row.AddListRow(name, width: 206, height: 208);
        tile.AddIcon("Icon", icon, 72).At(Anchor.Top, 0, -52);
        tile.AddLabel("Label", words, Styles.Body with { Size = 26 }).Across(85, 36, margin: 22);

        // The toggle says "muted", but a player reads a green switch as "plays".
        var toggle = tile.AddSwitch("Switch", switchedOff).At(Anchor.Bottom, 0, 50);
        (toggle.OnSprite, toggle.OffSprite) = (toggle.OffSprite, toggle.OnSprite);
        // This must follow the swap. False means "not muted" and shows OffSprite, which by now
        // holds the green picture, so a new switch reads as on.
        toggle.Show(false);
        return toggle;
    }

    static void AddButtons(DialogSettings dialog, SceneObject grid)
    {
        dialog._LIDHelp = "ID_MENTOR_HELP";
        AddButton(grid, "ButtonLanguage", Hue.Blue, "icons;language", "ID_SETTINGS_LANGUAGE", dialog.onLanguageButton);
        AddButton(grid, "ButtonAge", Hue.Blue, "icons;calendar", "ID_SETTINGS_AGE", dialog.onChangeAgeButton);
        AddButton(grid, "ButtonSupport", Hue.Blue, "icons;support", "ID_SETTINGS_HELP", dialog.onSupportButton);
        AddButton(grid, "ButtonPrivacy", Hue.Blue, "icons;book", "ID_SETTINGS_PRIVACY", dialog.onPrivacyPolicy);
        AddButton(grid, "ButtonCredits", Hue.Blue, "icons;heart", "ID_SETTINGS_CREDITS", dialog.onCreditsButton);
        // No action is passed, because CopiesDinoId adds the click itself and returns the same
        // button, which is then stored.
        dialog._InviteBtn =
            AddButton(grid, "ButtonInvite", Hue.Blue, "icons;add_friend", "ID_SETTINGS_INVITE", null).CopiesDinoId(invites: true);
    }

    static void AddExtras(DialogSettings dialog, SceneObject row)
    {
        // The sign-in and rating buttons are kept in fields of the dialog; the friends button is
        // not, so the dialog has no direct hold on it.
        dialog._GpgsBtn = row.AddCloudButton("ButtonSignIn", ButtonWidth);
        row.AddFriendsButton("ButtonFriends", ButtonWidth);
        dialog._RateUsBtn =
            AddButton(row, "ButtonRate", Hue.Yellow, "icons;xp", "ID_SETTINGS_RATE", dialog.onRateUsButton).Object;
    }

    static void AddSupportFile(DialogSettings dialog, SceneObject page)
    {
        var button = page.AddButton("ButtonSupportFile", Hue.Orange, "ID_SETTINGS_SUPPORT_FILE", dialog.onConsoleButton, 580)
            .WithIcon("icons;gift");
        // The slow pulse runs on unscaled time and so does not depend on the game's speed.
        button.Object.Add(new Pulse { Amount = 0.025f, Period = 1.4f, UnscaledTime = true });
        (dialog._ConsoleBtn, dialog._Reward) = (button.Object, Shared.Reward);
    }

    /// <summary>Puts the player's Dino ID on the clipboard, alone or in an invitation.</summary>
    public static Button CopiesDinoId(this Button button, bool invites = false)
    {
        // The notice is a child of the button and therefore moves with it. It starts hidden, and
        // the copier holds the fader that brings it in.
        var notice = button.Object.AddTooltip("Copied", "ID_SETTINGS_INVITE_COPIED", width: 330).At(Anchor.Top, 0, 62);
        var copier = button.Object.Add(new DinoIdCopier
        {
            _Invites = invites, _Copied = notice.AddInOut(0.2f).Fades().Pops(notice).StartsOut(),
        });
        return button.Calls(copier.Copy);
    }

    /// <summary>
    /// The action may be null when the caller wires the button afterwards, as the invitation does.
    /// The label's style is replaced by one that suits the hue, at size 28.
    /// </summary>
    static Button AddButton(SceneObject parent, string name, Hue hue, Sprite icon, Words words, Action? pressed)
    {
        var button = parent.AddButton(name, hue, words, pressed, ButtonWidth).WithIcon(icon);
        button.Label.Style = Styles.On(hue, 28);
        return button;
    }
}
