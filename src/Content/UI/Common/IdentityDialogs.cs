namespace Kroxy.Content;

/// <summary>The dialogs in which the player gives a name or an age, and the questions around them.</summary>
static class IdentityDialogs
{
    public static void Register()
    {
        Dialogs.Register<DialogConfirmChangeName>(BuildNameQuestion);
        Dialogs.Register<DialogEnterName>(BuildName);
        Dialogs.Register<DialogEnterAge>(BuildAge);
        Dialogs.Register<DialogConfirmChangeAge>(BuildParentalGate);
        Dialogs.Sample<DialogConfirmChangeAge>(gate => gate.InitDialog(21));
    }

    static void BuildNameQuestion(DialogConfirmChangeName dialog)
    {
        var body = dialog.AddFrame("ID_NAME_CHANGE_TITLE", height: 770, close: dialog.OnButtonCancelPressed, Hue.Green);
        var hall = body.AddDiorama("hall");
        hall.AddPerson("teacher", x: -180, "point", scale: 0.74f);
        hall.AddDino(eDinoID.Dino4, level: 1, x: 30, height: 120);
        hall.AddDino(eDinoID.Dino2, level: 2, x: 170, height: 140);
        body.AddMessage("ID_NAME_CHANGE_QUESTION", top: Dialogs.EmblemRoom);
        var buttons = body.AddButtonRow();
        buttons.AddButton("ButtonCancel", Hue.Blue, "ID_NAME_KEEP", dialog.OnButtonCancelPressed);
        buttons.AddButton("ButtonConfirm", Hue.Green, "ID_NAME_CHANGE", dialog.OnButtonConfirmPressed).OnEnter();
    }

    static void BuildName(DialogEnterName dialog)
    {
        var body = dialog.AddFrame("ID_NAME_TITLE", height: 810, close: dialog.Close, Hue.Green);
        body.AddParagraph("Message", "ID_NAME_QUESTION").Across(0, 84, margin: 12);
        OfficeDoor(body.AddCard("Door", Cards.Width(), 400).Pin(Anchor.Top, 0, -86).AddScenery("View"));
        dialog._InputField = AddField(dialog, body, "ID_NAME_HINT", dialog._NameMaxLength, dialog.EvEnterNameCompleted)
            .At(Anchor.Top, 0, -392).Wide(390);
        dialog._Reminder = dialog._InputField.Object.Rattles(3);
        body.AddButtonRow().AddButton("ButtonOK", Hue.Green, "ID_OK", dialog.EvEnterNameCompleted).OnEnter();
        dialog._ButtonClose = dialog.Object.Find("Window/ButtonClose")!;
        (dialog._BadWords, dialog._NiceWords) = ("BadWords.txt", "ID_NICE_NAMES");
    }

    /// <summary>The name is written on the board of a door, through whose window somebody looks.</summary>
    static void OfficeDoor(SceneObject view)
    {
        view.AddSheet("Light", Palette.Gold);
        view.AddRays(size: 300, period: 40, Palette.Paper, unscaledTime: true).At(Anchor.Top, 0, -112);
        var clerk = view.Add("Clerk").At(Anchor.Top, 14, -206);
        var figure = DinoFigure.Make(Shared.Gameplay.GetDino(eDinoID.Dino4)!, level: 1, clerk)!;
        figure.FitInto(new(-90, 0, 180, 180));
        (figure._Puppet.DefaultClip, figure._Puppet.UnscaledTime) = ("idle", true);
        view.AddPicture("Leaf", "places;office_door").Fill();
    }

    static void BuildAge(DialogEnterAge dialog)
    {
        var body = dialog.AddFrame("ID_AGE_CHANGE_TITLE", height: 830, close: dialog.Close, Hue.Green);
        var park = body.AddDiorama("park");
        park.AddThing("Cake", "buildings;cake", x: 0, size: 190);
        park.AddDino(eDinoID.Dino11, level: 5, x: -180, height: 170);
        park.AddDino(eDinoID.Dino5, level: 1, x: 170, height: 120);
        AddQuestion(body, "ID_AGE_CHANGE_QUESTION");
        dialog._PlayerAge = AddField(dialog, body, Words.None, 3, dialog.OnAgeEndEdit, number: true);
        dialog._PlayerAge._Changed.Add(dialog.OnAgeChanged);
        body.AddButtonRow().AddButton("ButtonOK", Hue.Green, "ID_OK", dialog.OnAgeEndEdit).OnEnter();
    }

    static void BuildParentalGate(DialogConfirmChangeAge dialog)
    {
        var body = dialog.AddFrame("ID_AGE_GATE_TITLE", height: 900, close: dialog.OnVerifyCancelPressed, Hue.Purple);
        var park = body.AddDiorama("park");
        park.AddPerson("child2", x: -110, "point");
        park.AddPerson("visitor1_front", x: 70, "talk", scale: 0.74f);
        park.AddDino(eDinoID.Dino14, level: 1, x: 200, height: 110);
        dialog._AgeQuestion = AddQuestion(body, Words.None);
        dialog._EquationResult = AddField(dialog, body, Words.None, 3, dialog.OnVerifyOkPressed, number: true);
        dialog._EquationResult._Changed.Add(dialog.CheckResult);

        var buttons = body.AddButtonRow();
        buttons.AddButton("ButtonCancel", Hue.Blue, "ID_AGE_GATE_CANCEL", dialog.OnVerifyCancelPressed);
        dialog._ButtonOkActive = buttons.AddButton("ButtonOK", Hue.Green, "ID_OK", dialog.OnVerifyOkPressed).Object;
        dialog._ButtonOkNA = buttons.AddButton("ButtonOKGrey", Hue.Green, "ID_OK").Disabled().Object;
    }

    static Text AddQuestion(SceneObject body, Words words) =>
        body.AddParagraph("Message", words).Fill(12, Dialogs.EmblemRoom, 12, 262);

    static InputField AddField(TDialog dialog, SceneObject body, Words hint, int limit, Action entered, bool number = false)
    {
        var field = body.AddInput("Input", hint, limit, number, width: number ? 200 : 520).At(Anchor.Bottom, 0, 204);
        field.Label.Style = Styles.Heading;
        field.Label.Align = field.Placeholder!.Align = TextAlign.Center;
        field._Submitted.Add(_ => entered());

        // The field takes Escape for itself, but here there is nothing to go back to except the dialog below.
        field._Ended.Add(_ =>
        {
            if (field.WasCancelled) dialog.EvKeyBackPressed();
        });
        return field;
    }
}
