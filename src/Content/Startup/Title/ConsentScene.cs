/*
 * Builds the scene that asks for the player's age before the game begins. Build paints the title
 * scenery, then BuildCard adds the card with wheel, links and continue button, and AddReader makes
 * the two sheets of text that the links open. RodoUI holds the parts and handlers, and joins the
 * scene only when all are in place. Two small components add the greeters and the hand that shows
 * how to turn the wheel.
 */
namespace Kroxy.Content;

/// <summary>Before sunrise: the card that asks a new player's age, and the two texts that they agree to.</summary>
public static class ConsentScene
{
    public static void Register() => Scenes.Register(RodoUI.SceneName, Build);

    static void Build(Scene scene)
    {
        var screen = TitleScenery.Paint(scene, "Consent");
        TitleSounds.On(screen);
        // Exists as a plain object from here on, so the builders below can take its handlers and
        // fill its fields. Its canvas starts inactive, so the question stays unseen until it is
        // switched on.
        var consent = new RodoUI
        {
            _Splash = screen.AddSheet("Dusk", Palette.Night.WithAlpha(0.4f)).Object.Add<WindowCover>().Object
                .AddInOut(0.05f).Fades(Curve.Linear),
            _RodoCanvas = screen.Add("Question", active: false).Fill(),
            _TextEnabled = Palette.Ink,
            _TextDisabled = Palette.SoftInk,
            _ButtonEnabled = Color.White,
            _ButtonDisabled = Color.White.WithAlpha(0.85f),
        };
        BuildCard(consent._RodoCanvas, consent);
        // The readers are added after the card on the same canvas, so they lie over it when open.
        consent._Agreement = AddReader(consent._RodoCanvas, "Terms", "ID_CONSENT_TERMS", "ID_CONSENT_TERMS_TEXT");
        consent._Coppa = AddReader(consent._RodoCanvas, "Children", "ID_CONSENT_CHILDREN", "ID_CONSENT_CHILDREN_TEXT");
        // Stays last: the component must not start before card and readers are in its fields.
        scene.Add(nameof(RodoUI)).Add(consent);
    }

    static void BuildCard(SceneObject view, RodoUI consent)
    {
        // Added before the card, which therefore covers the lower part of the figures and lets
        // them look over its edge.
        view.Add("Greeters").At(Anchor.Top, 0, -336).Sized(0).Add<Greeters>();
        var card = view.AddPaper("Card").Box(20, 222, Dialogs.Width, 740);
        card.AddTitle("ID_CONSENT_TITLE");

        var body = card.AddBody();
        body.AddLabel("Ask", "ID_CONSENT_AGE", Styles.Heading).Across(6, 52);
        // Gathers the paragraph and the labels of both links, so that the three can change colour
        // as one.
        consent._PrivacyTexts =
        [
            body.AddParagraph("Privacy", "ID_CONSENT_TEXT", Styles.Prose with { Size = 26 }).Across(210, 146, margin: 8),
            AddLink(body, "ButtonTerms", "ID_CONSENT_TERMS", consent.EvBtnReadTOS, -146),
            AddLink(body, "ButtonChildren", "ID_CONSENT_CHILDREN", consent.EvBtnReadCoppa, 146),
        ];
        consent._AgeSelector = BuildWheel(body.AddPanel("AgeWheel", "ui;inset").Across(62, 146));
        consent._Continue = body.AddButtonRow().At(Anchor.Bottom, 0, 58)
            .AddButton("ButtonContinue", Hue.Green, "ID_CONSENT_CONTINUE", consent.EvBtnContinue, width: 440).OnEnter();
        consent._ContinueImage = consent._Continue.Face!;
    }

    /// <summary>
    /// Builds the wheel in layers: the seat that marks the middle, the strip of ages that slides
    /// over it, and the hand on top.
    /// </summary>
    static RodoAgeSelector BuildWheel(SceneObject wheel)
    {
        wheel.AddPicture("Seat", "ui;slot_filled").Sized(132).At(0, 0);
        // The mask clips the strip to a window 18 inside the wheel, so ages that slide past the
        // edge disappear.
        var strip = wheel.Add("Window").Fill(18).Add<Mask>().Object.Add("Strip");
        // The hand drags from 190 to -150, right to left. It hangs beside the window, so the mask
        // does not cut it, and ShowsHow finds it by the name "Hand".
        TutorialPointers.Drags(wheel.Add<ShowsHow>().Object.Add("Hand").At(0, -30), [new(190, 0), new(-150, 0)], out _);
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

    /// <summary>
    /// Returns the label, not the button, as the caller collects texts. At 290 wide and 146 off the
    /// middle, the two links leave a gap of 2 between them.
    /// </summary>
    static Text AddLink(SceneObject body, string name, Words words, Action pressed, float x) =>
        body.AddSmallButton(name, Hue.White, words, pressed, width: 290).At(Anchor.Top, x, -410).Label;

    /// <summary>
    /// Makes a closed sheet of text over a shade and returns the group that opens and closes it.
    /// The sheet has to exist before the group that pops it, and the group before the corner button
    /// that closes it.
    /// </summary>
    static ObjectInOutGroup AddReader(SceneObject view, string name, Words title, Words text)
    {
        var reader = view.AddShade(name, Palette.Night.WithAlpha(0.6f));
        var sheet = reader.AddPaper("Sheet", Hue.Blue).Sized(Dialogs.Width, 1120);
        var group = reader.AddInOut().Fades().Pops(sheet).StartsOut();
        sheet.AddTitle(title, Hue.Blue, besideClose: true);
        sheet.AddCornerClose(group.StartTransitionOut);
        sheet.AddParagraph("Text", text, Styles.Prose with { Size = 26 }, TextAlign.Left).Fill(72, 128, 72, 76);
        return group;
    }

    /// <summary>The director and two youngsters look over the card's upper edge. They come only if the question is asked.</summary>
    sealed class Greeters : Component
    {
        /// <summary>
        /// Drawn from back to front: rays, the two dinosaurs, then the director.
        /// </summary>
        protected override void OnCreated()
        {
            Object.AddRays(size: 620, period: 50, Palette.Gold.WithAlpha(0.5f)).At(0, 138);
            Object.AddDino(eDinoID.Dino2, level: 2, x: -205, height: 186);
            Object.AddDino(eDinoID.Dino1, level: 2, x: 222, height: 204);
            Object.AddPicture("Director", "portraits;mentor_happy").Sized(231, 270).Pin(Anchor.Bottom, 0, 26)
                .Object.Add(new Bob { Reach = new(0, 4), Period = 2.6f });
        }
    }

    /// <summary>Shows a hand that turns the wheel, until an age is chosen.</summary>
    sealed class ShowsHow : Component
    {
        /// <summary>
        /// The event is static and outlives this object, so the handler must be taken off again on
        /// destruction; otherwise it would be called for a hand that is gone.
        /// </summary>
        protected override void OnCreated() => RodoAgeSelector.EventAgeSelected += EvAgeSelected;
        protected override void OnDestroyed() => RodoAgeSelector.EventAgeSelected -= EvAgeSelected;
        /// <summary>
        /// Age 0 stands for no choice: 0 shows the hand, and 8, for example, hides it. Going back
        /// to 0 brings it out again.
        /// </summary>
        void EvAgeSelected(int age) => Object.Find("Hand")!.SetActive(age == 0);
    }
}
