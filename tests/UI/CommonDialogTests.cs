/*
 * Plays the game's settings and the dialogs around them with taps and keys, then checks what
 * reached the save file, the preferences, the clipboard or the test server. Most tests enter
 * through OpenSettings, which boots into the park from a sample save; Open then taps a button and
 * waits for the dialog it brings, Enter submits a text, and UntilGone waits for a dialog to leave.
 * The game's state sits in singletons and static members such as SaveGame.File, so a test must
 * wait for a dialog to open or close before it looks at the result.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.UI;

/// <summary>The settings and their companions, played by taps and keys in the running game.</summary>
public sealed class CommonDialogTests : GameTest
{
    /// <summary>
    /// A name is cut to 16 characters, so the third row ends at "A name that is f". A null stands
    /// for a rude name, which the game replaces with one of its own.
    /// </summary>
    [WorldTheory]
    [InlineData("Ada", "Ada")]
    [InlineData("<b>Ada</b>", "<b>Ada</b>")]
    [InlineData("A name that is far too long", "A name that is f")]
    [InlineData("BullSHIT", null)]
    public void A_name_can_be_changed_once_and_reaches_the_server(string typed, string? expected)
    {
        var field = OpenNameEntry();
        Enter(field, typed);
        UntilGone("DialogEnterName");

        string name = SaveGame.File._PlayerName!;
        // The replacement may be any entry of the localized list, so only membership can be
        // checked.
        if (expected is null) Assert.Contains(name, LocalizationManager.singleton["ID_NICE_NAMES"].Split('\n'));
        else Assert.Equal(expected, name);
        // Tags must be drawn as plain letters: the second row shows 10 characters, where parsed
        // markup would leave 3.
        Assert.Equal(name.Length, Find("DialogSettings/Player/Name").Get<Text>()!.CharacterCount);
        Assert.False(Find("DialogSettings/ButtonName").IsActive);
        // The name travels to the server after the dialog has closed, so the database is polled.
        Until(() => Server.Database.Number("SELECT count(*) FROM players WHERE alias = $1", name) == 1);
    }

    [WorldFact]
    public void A_blank_name_is_asked_again_and_Escape_keeps_the_one_change()
    {
        var field = OpenNameEntry();
        // If the field is filled from this name, typing behind it would give "RobinAda" and fail
        // the check below.
        SaveGame.File._PlayerName = "Robin";
        // Spaces, zero-width characters and emoji all count as blank, and the field keeps the
        // focus for another try.
        foreach (string invisible in (string[])["   ", "\u200b\u200d", "🦖🦕"])
        {
            Enter(field, invisible);
            Assert.True(field.IsFocused);
        }
        Input.Type("Ada");
        Host.Step();
        Assert.Equal("Ada", field.Value);   // typed over the old name, not behind it
        Host.Press(Key.Escape);
        UntilGone("DialogEnterName");
        Assert.False(SaveGame.File._PlayerChangedName);
        Assert.True(Find("DialogSettings/ButtonName").IsActive);
    }

    /// <summary>
    /// The exit dialog is laid over the name entry twice: at once, before the entry had time to
    /// come in, and again with "Ad" already typed.
    /// </summary>
    [WorldFact]
    public void A_name_gets_no_keys_while_another_dialog_lies_on_it_even_if_it_came_in_below_that()
    {
        OpenSettings();
        DialogManager.singleton.ShowDialog<DialogEnterName>(it => it.InitDialog(changeName: true));
        var field = Find("DialogEnterName").GetInChildren<InputField>()!;
        TypeUnderAnother("");
        Input.Type("Ad");
        Host.Step();
        TypeUnderAnother("Ad");
        Input.Type("a");
        Host.Step();
        Host.Press(Key.Enter);
        Assert.Equal("Ada", SaveGame.File._PlayerName);

        // Neither the letter nor Enter may reach the covered field. Afterwards the tap brings the
        // focus back and End puts the caret behind the text, so that "a" after "Ad" makes "Ada"
        // rather than replacing it.
        void TypeUnderAnother(string name)
        {
            DialogManager.singleton.ShowDialog<DialogExitGame>();
            UntilDialog("DialogExitGame");
            Host.Run(1);
            Input.Type("x");
            Host.Press(Key.Enter);
            Assert.Equal((name, false), (field.Value, SaveGame.File._PlayerChangedName));

            DialogManager.singleton.HideDialog(nameof(DialogExitGame));
            UntilGone("DialogExitGame");
            Host.Tap(Screen.PointOf(field.Object));
            Host.Press(Key.End);
        }
    }

    [WorldFact]
    public void A_rude_name_is_asked_again_when_there_is_no_nice_one_to_give()
    {
        var field = OpenNameEntry();
        // With a key that yields no names there is no replacement, so the dialog has to stay open
        // and ask again.
        Find("DialogEnterName").Get<DialogEnterName>()!._NiceWords = "ID_NO_SUCH_LIST";
        Enter(field, "BullSHIT");
        Assert.True(field.IsFocused && !SaveGame.File._PlayerChangedName);
    }

    [WorldFact]
    public void Only_whole_rude_words_are_replaced_where_harmless_names_have_the_same_letters()
    {
        OpenSettings();
        string[] nice = LocalizationManager.singleton["ID_NICE_NAMES"].Split('\n');
        foreach (string name in (string[])["Dipshita", "FarmerDan", "Chujun", "BangSatya", "DrWhoRex", "OpenIsland"])
            Assert.Equal(name, Named(name));
        // Case, punctuation, joined capitalised words and an underscore or digit beside the word
        // do not hide it.
        foreach (string name in (string[])["sHiT", "O, merda!", "TeteDeMerde", "big_penis7"]) Assert.Contains(Named(name), nice);

        // Shows the dialog through the manager because the button in the settings goes away after
        // one change, while this has to run for every name.
        string Named(string typed)
        {
            DialogManager.singleton.ShowDialog<DialogEnterName>(it => it.InitDialog(changeName: false));
            UntilDialog("DialogEnterName");
            Enter(Find("DialogEnterName").GetInChildren<InputField>()!, typed);
            UntilGone("DialogEnterName");
            return SaveGame.File._PlayerName!;
        }
    }

    [WorldFact]
    public void Every_language_has_nice_names_that_fit_and_are_not_rude_themselves()
    {
        // TrimEnd comes first because a last line break would leave an empty word, which every
        // name contains.
        string[] rude = [.. ContentFiles.ReadText("BadWords.txt")!.TrimEnd().Split('\n').Select(word => word.Trim().Trim('_'))];
        foreach (var language in Enum.GetValues<LocalizationManager.ELanguageID>().Skip(1))
        {
            string[] names = LocalizationManager.LoadLocalizationFromFile(language)["ID_NICE_NAMES"].Split('\n');
            Assert.True(names.Length >= 30, $"{language} has only {names.Length}");
            // This is stricter than the check on typed names: a rude word may not even occur
            // inside a longer one.
            Assert.DoesNotContain(names, name => name.Length is 0 or > 16 || rude.Any(name.ToLowerInvariant().Contains));
        }
    }

    [WorldFact]
    public void A_new_age_needs_the_right_answer_and_restarts_the_game()
    {
        OpenSettings();
        var age = Open("DialogSettings/ButtonAge", "DialogEnterAge").GetInChildren<InputField>()!;
        Input.Type("4");
        Host.Step();
        Assert.Equal("4", age.Value);   // typed over the old age, not behind it
        // The rows build on each other. 250 is lowered to 100, a 0 is refused and leaves the 100
        // standing, and after clearing the field a 0 leaves it empty.
        foreach (var (typed, shown) in new[] { ("250", "100"), ("0", "100"), ("", ""), ("0", "") })
        {
            age.Value = typed;
            Assert.Equal(shown, age.Value);
        }
        Enter(age, "9");
        UntilDialog("DialogConfirmChangeAge");
        var answer = InputField.Focused!;
        // The leading zero makes the answer wrong although the number is the same, and the age
        // stays at 30.
        Enter(answer, "056");
        Assert.True(Find("ButtonOKGrey").IsActive);
        Assert.Equal(30, ParentalControl.PlayerAge);

        Enter(answer, "56");
        // The new age is read from the preferences because the game restarts now, which is also
        // why Play must be pressed again.
        Assert.Equal(9, Preferences.GetInt(ParentalControl.AgeKey));
        PressPlay();
        Open("Settings", "DialogSettings");
        Assert.False(Find("DialogSettings/ButtonSignIn").IsActive);
    }

    [WorldFact]
    public void Switches_are_remembered_and_the_invitation_carries_the_dino_id()
    {
        OpenSettings();
        // The starting state of the reminders is noted, as the switch is only expected to turn it
        // round.
        bool reminded = NotificationsManager.singleton.IsEnabled;
        foreach (string name in (string[])["Sounds", "Reminders"]) Tap($"DialogSettings/{name}/Switch");
        Tap("DialogSettings/ButtonInvite");
        Assert.Contains($"#{HerokuSessionManager.DinoId}", Clipboard.Text);
        Host.Press(Key.Escape);
        UntilGone("DialogSettings");

        // The dialog is opened afresh so that its switches have to show what was stored.
        var settings = Open("Settings", "DialogSettings").Get<DialogSettings>()!;
        Assert.Equal((1, 0), (Preferences.GetInt("MuteSfx"), Preferences.GetInt("MuteMsx")));
        Assert.Equal((true, false), (settings._SfxToggle.IsOn, settings._MsxToggle.IsOn));
        Assert.Equal((!reminded, reminded), (NotificationsManager.singleton.IsEnabled, settings._NotificationToggle.IsOn));
    }

    [WorldFact]
    public void A_support_file_is_fetched_when_the_park_starts_and_pays_once()
    {
        // The parcel carries the packed file together with its hash, and is handed to the server
        // before the restart because the file is fetched as the park starts.
        BootIntoPark(SampleSaves.Grown());
        string file = CloudText.Pack(Json.Write(new cSupportFile { _Modificators = { ["GemsChange"] = "7" } }));
        Server.Ask(0, "console/set_support_file", new SupportParcel(HerokuSessionManager.DinoId, file, SHA1.Hash(file)));
        HerokuSessionManager.RestartGame();
        PressPlay();
        Until(() => SupportDelivery.IsWaiting);

        int gems = SaveGame.File._BillsNo;
        Open("Settings", "DialogSettings");
        Tap("DialogSettings/ButtonSupportFile");
        Assert.Equal(gems + 7, SaveGame.File._BillsNo);
        Assert.False(SupportDelivery.IsWaiting || Find("DialogSettings/ButtonSupportFile").IsActive);
    }

    [WorldFact]
    public void Credits_roll_rest_while_held_and_start_over()
    {
        OpenSettings();
        var view = Open("DialogSettings/ButtonCredits", "DialogCredits").Get<DialogCredits>()!._Scroll;
        Until(() => view.Offset.Y > 50, seconds: 5);

        Input.Press(Screen.PointOf(view.Object));
        Host.Step();
        // The offset is taken one step after the press, then has to stay exactly the same for
        // three seconds.
        float held = view.Offset.Y;
        Host.Run(3);
        Assert.Equal(held, view.Offset.Y);
        Input.Release(Screen.PointOf(view.Object));
        // Close to the end the position can only climb above 0.9 by starting over, since rolling
        // lowers it.
        view.VerticalPosition = 0.02f;
        Until(() => view.VerticalPosition > 0.9f, seconds: 6);
    }

    [WorldFact]
    public void A_failed_connection_can_be_tried_again()
    {
        BootIntoPark(SampleSaves.Grown());
        (Server.Trial.Fail, Server.Trial.Only) = (true, "get_now");
        DialogManager.ShowOffline();
        UntilDialog("DialogOffline");
        Tap("DialogOffline/ButtonConnect");
        // Only the "get_now" request fails, and the button has to be back once the attempt is
        // over.
        Until(() => !TimeManager.IsUpdating);
        ExpectError("Failed Parse");
        Assert.True(Find("DialogOffline/ButtonConnect").IsActive);

        (Server.Trial.Fail, TimeManager.IsOffline) = (false, true);
        Tap("DialogOffline/ButtonConnect");
        // Waiting for the park to go comes first; otherwise the next condition could be met by the
        // old park.
        Until(() => !IsInPark);
        Until(() => IsInPark && !TimeManager.IsOffline);   // without another press on Play
    }

    [WorldFact]
    public void Leaving_works_while_time_stands_still()
    {
        BootIntoPark(SampleSaves.Grown());
        DialogManager.singleton.ShowDialog<DialogExitGame>();
        UntilDialog("DialogExitGame");
        // With the scale at zero, an exit that waited for game time would never come.
        Time.Scale = 0;
        Tap("DialogExitGame/ButtonYes");
        Until(() => App.WantsToQuit);
    }

    void OpenSettings()
    {
        BootIntoPark(SampleSaves.Grown());
        Open("Settings", "DialogSettings");
    }

    /// <summary>
    /// The name entry lies behind a confirmation, so two dialogs are opened in turn.
    /// </summary>
    InputField OpenNameEntry()
    {
        OpenSettings();
        Open("DialogSettings/ButtonName", "DialogConfirmChangeName");
        return Open("DialogConfirmChangeName/ButtonConfirm", "DialogEnterName").GetInChildren<InputField>()!;
    }

    /// <summary>
    /// The second before the tap lets an earlier dialog settle, and the step after it lets the new
    /// one take its first frame.
    /// </summary>
    SceneObject Open(string button, string dialog)
    {
        Host.Run(1);
        Tap(button);
        UntilDialog(dialog);
        Host.Step();
        return Find(dialog);
    }

    /// <summary>
    /// The step between typing and Enter lets the field take the letters before they are submitted.
    /// </summary>
    void Enter(InputField field, string text)
    {
        field.Value = "";
        Input.Type(text);
        Host.Step();
        Host.Press(Key.Enter);
    }

    void UntilGone(string dialog) => Until(() => !DialogManager.singleton.IsDialogVisible(dialog));
}
