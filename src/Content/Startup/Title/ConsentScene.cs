namespace Kroxy.Content;

/// <summary>Before sunrise: the card that asks a new player's age, and the two texts that they agree to.</summary>
public static class ConsentScene
{
    public static void Register() => Scenes.Register(RodoUI.SceneName, Build);

    static void Build(Scene scene)
    {
        var screen = scene.AddCanvas("Consent", TitleScenery.Layer);
        TitleSounds.On(screen);
        TitleScenery.Paint(screen);
        var consent = new RodoUI
        {
            _Splash = screen.AddSheet("Dusk", Palette.Night.WithAlpha(0.4f)).Object.AddInOut(0.15f).Fades(Curve.Linear),
            _RodoCanvas = screen.Add("Question", active: false).Fill(),
            _TextEnabled = Palette.Ink,
            _TextDisabled = Palette.SoftInk,
            _ButtonEnabled = Color.White,
            _ButtonDisabled = Color.White.WithAlpha(0.85f),
        };
        BuildCard(consent._RodoCanvas, consent);
        consent._Agreement = AddReader(consent._RodoCanvas, "Terms", "ID_CONSENT_TERMS", "ID_CONSENT_TERMS_TEXT");
        consent._Coppa = AddReader(consent._RodoCanvas, "Children", "ID_CONSENT_CHILDREN", "ID_CONSENT_CHILDREN_TEXT");
        scene.Add(nameof(RodoUI)).Add(consent);
    }

    static void BuildCard(SceneObject view, RodoUI consent)
    {
        var card = view.AddPaper("Card").Box(20, 190, Dialogs.Width, 770);
        card.AddTitle("ID_CONSENT_TITLE");
        view.AddIcon("Greeter", "title;app_icon", 190).At(Anchor.Top, 0, -112).Object
            .Add(new Sway { Degrees = 4, Period = 3.4f });

        var body = card.AddBody();
        body.AddLabel("Ask", "ID_CONSENT_AGE", Styles.Heading).Across(6, 52);
        consent._AgeSelector = BuildWheel(body.AddPanel("AgeWheel", "ui;inset").Across(64, 150));
        consent._PrivacyTexts =
        [
            body.AddParagraph("Privacy", "ID_CONSENT_TEXT", Styles.Prose with { Size = 26 }).Across(220, 156, margin: 8),
            AddLink(body, "ButtonTerms", "ID_CONSENT_TERMS", consent.EvBtnReadTOS, -146),
            AddLink(body, "ButtonChildren", "ID_CONSENT_CHILDREN", consent.EvBtnReadCoppa, 146),
        ];
        consent._Continue = body.AddButtonRow()
            .AddButton("ButtonContinue", Hue.Green, "ID_CONSENT_CONTINUE", consent.EvBtnContinue, width: 440).OnEnter();
        consent._ContinueImage = consent._Continue.Face!;
    }

    static RodoAgeSelector BuildWheel(SceneObject wheel)
    {
        wheel.AddPicture("Seat", "ui;slot_filled").Sized(132).At(0, 0);
        var strip = wheel.Add("Window").Fill(18).Add<Mask>().Object.Add("Strip");
        return wheel.Add(new RodoAgeSelector
        {
            _ScaleAnim = Curve.EaseIn,
            _AlphaAnim = Curve.Through((0, 0.2f), (0.6f, 0.8f), (1, 1)),
            _Template = strip.AddLabel("Item", Words.None, Styles.Heading with { Size = 54 }).At(0, 3).Sized(100, 80),
            _Slider = strip.Transform,
            _Background = wheel.Transform,
            _Tick = Sounds.Source(wheel, "Tick", "sfx/ui/tab"),
        });
    }

    static Text AddLink(SceneObject body, string name, Words words, Action pressed, float x) =>
        body.AddSmallButton(name, Hue.White, words, pressed, width: 290).At(Anchor.Top, x, -422).Label;

    static ObjectInOutGroup AddReader(SceneObject view, string name, Words title, Words text)
    {
        var reader = view.AddSheet(name, Palette.Night.WithAlpha(0.6f)).Solid().Object;
        var sheet = reader.AddPaper("Sheet", Hue.Blue).Sized(Dialogs.Width, 1120);
        var group = reader.AddInOut().Fades().Pops(sheet).StartsOut();
        sheet.AddTitle(title, Hue.Blue, besideClose: true);
        sheet.AddCornerClose(group.StartTransitionOut);
        sheet.AddParagraph("Text", text, Styles.Prose with { Size = 26 }, TextAlign.Left).Fill(72, 128, 72, 76);
        return group;
    }
}
