/*
 * Builds the title scene in code and hands its parts to a Loader. Register stores Build under
 * Loader.SceneName; Build paints the shared landscape, hangs the sky, places the dinosaurs and
 * then lays out the splash. The progress bar is made before the start screen, because LoginWithFB
 * takes the bar's object. The Loader comes last, since its fields refer to the parts made before
 * it.
 */
namespace Kroxy.Content;

/// <summary>The title: the sign comes down, dinosaurs run to the egg, and the bar gives way to Play.</summary>
public static class LoaderScene
{
    /// <summary>
    /// Heights above the lower edge: the dinosaurs stand at 266, while the bar, the start buttons
    /// and the corner buttons sit around 140, at 138, 148 and 136.
    /// </summary>
    const float Meadow = 266, FootLine = 140;

    /// <summary>So broad a view has room for two dinosaurs more.</summary>
    const float Broad = 1700;

    /// <summary>How far from the middle, and from the top. Those farther out show in a broad window.</summary>
    static readonly (float X, float Top)[]
        Gliders = [(-150, 575), (165, 440), (640, 330), (-1290, 380), (1480, 430)],
        Clouds =
        [
            (-262, 440), (270, 510), (-570, 360), (870, 280), (-850, 210), (1190, 400), (-1130, 470), (1650, 250), (-1560, 260),
        ];

    public static void Register() => Scenes.Register(Loader.SceneName, Build);

    static void Build(Scene scene)
    {
        var screen = TitleScenery.Paint(scene, "Title", order: 1);
        // TitleSounds looks for buttons once, in its OnCreated, and has to find those added
        // further down; a button that joins the screen after that search makes no click.
        var sounds = TitleSounds.On(screen);
        screen.Find("Egg")!.Add(new Sway { Degrees = 4, Period = 1.7f });
        HangSky(screen);
        AddDino(screen, sounds, eDinoID.Dino4, level: 1, x: -225, height: 200);
        AddDino(screen, sounds, eDinoID.Dino2, level: 3, x: 185, height: 255);
        // The width is read once, while the scene is built, so a window widened later gains no
        // dinosaurs. At exactly 1700 there are two.
        if (Screen.Shown.Width > Broad)
        {
            AddDino(screen, sounds, eDinoID.Dino1, level: 2, x: -585, height: 190);
            AddDino(screen, sounds, eDinoID.Dino3, level: 3, x: 610, height: 215);
        }

        var splash = screen.Add("Splash").Fill();
        var bar = BuildBar(splash);
        var startScreen = BuildStartScreen(splash.Add("StartScreen").Fill(), bar.Object);
        var version = splash.AddLabel("Version", Words.None, Styles.Light with { Size = 22 })
            .At(Anchor.Bottom, 0, 16).Sized(200, 26);
        version.Alpha = 0.65f;
        var fader = screen.AddShade("Fader", Palette.Night);
        fader.Get<WindowCover>()!.SparesFrame = true;

        // _LoginButton receives the whole start screen, not one button. The fader hangs beside the
        // splash, not in it, so the splash can fade without it.
        scene.Add(nameof(Loader)).Add(new Loader
        {
            _Bar = bar,
            _ver = version,
            _Splash = splash.AddInOut(0.05f).Fades().StartsOut(),
            _FaderInOut = fader.AddInOut(0.3f).Fades(Curve.EaseInOut).StartsOut(),
            _LoginButton = startScreen,
            _Gameplay = Shared.Gameplay,
        });
    }

    static void HangSky(SceneObject screen)
    {
        // The period grows with the distance from the top, so that pieces swing out of step: 4.3
        // for a glider at 440, 7.75 for a cloud at 440.
        foreach (var (x, top) in Gliders) Hang("title;glider", x, top, degrees: 1.1f, period: 3.2f + top / 400);
        foreach (var (x, top) in Clouds) Hang("title;cloud", x, top, degrees: 0.65f, period: 5 + top / 160);
        TitleScenery.Hang(screen, "Sign", "title;sign", 0, 0, -210, 210).Add(new Sway { Degrees = 1.1f, Period = 4.6f });

        // The sway goes on the line, which hangs from a point 420 above the screen, while
        // TitleDescent moves the piece inside it, so neither motion overwrites the other.
        void Hang(Sprite picture, float x, float top, float degrees, float period) =>
            TitleScenery.Hang(screen, picture.Name, picture, x, top, 0).Add(new Sway { Degrees = degrees, Period = period });
    }

    /// <summary>The dinosaur faces the egg, and comes in from the side on which it stands.</summary>
    static void AddDino(SceneObject screen, TitleSounds sounds, eDinoID id, int level, float x, float height)
    {
        var dino = screen.Add(id.ToString()).Sized(height).Pin(Anchor.Bottom, x, Meadow).Add<HitArea>().Object;
        var feet = dino.Add("Feet").At(Anchor.Bottom, 0, 0);
        feet.AddPicture("Shadow", "effects;shadow").Sized(height * 0.8f, 34);
        var figure = DinoFigure.Make(Shared.Gameplay.GetDino(id)!, level, feet)!;
        figure.Scaled(height / figure.Bounds.Height).FacesRight = x < 0;
        // The sign keeps the side: at x = -225 in a view 1000 wide the run-up is -505, so it
        // starts at -730, which is 230 beyond the left edge. The figure must be set here, as
        // TitleDino uses its puppet in OnCreated.
        dino.Add(new TitleDino { _Figure = figure, _Sounds = sounds, _RunUp = MathF.Sign(x) * (Screen.Shown.Width / 2 + 5) });
    }

    static LoadingBar BuildBar(SceneObject splash)
    {
        var bar = splash.AddBar("Progress", Hue.Yellow, out var fill, width: 510).At(Anchor.Bottom, 0, FootLine - 2);
        return bar.Add(new LoadingBar
        {
            _ProgressBar = fill,
            _Progress = bar.AddLabel("Percentage", Words.None, Styles.Outlined).Fill(20, 8, 20, 12),
            _Connecting = bar.AddLabel("Connecting", Words.None, Styles.Outlined).Fill(20, 8, 20, 12).Hidden(),
            _ProgressSpeed = 0.15f,
        });
    }

    static SceneObject BuildStartScreen(SceneObject root, SceneObject bar)
    {
        var screen = root.Add(new LoginWithFB { _Progressbar = bar });
        screen._Play = AddStartButton(root, "ButtonPlay", Hue.Orange, "ID_START_PLAY", screen.EvPlayBtnPressed);
        screen._Update = AddStartButton(root, "ButtonUpdate", Hue.Green, "ID_START_UPDATE", screen.EvUpdateBtnPressed);
        // Begins inactive, yet its button gets the click sounds, because TitleSounds searches
        // inactive children too.
        screen._SignIn = root.Add("SignIn", active: false).At(Anchor.Top, 0, -486);
        screen._SignIn.AddCloudButton("ButtonSignIn");
        screen._Hint = AddNote(root, "Hint", Words.None);
        // The pool has twelve hints, ID_START_HINT and the numbers 1 to 11, as the second argument
        // of Range is a count.
        screen._Hint.Add(new RandomHint
        {
            _Text = screen._Hint.Get<Text>()!,
            _HintPool = ["ID_START_HINT", .. Enumerable.Range(1, 11).Select(hint => $"ID_START_HINT_{hint}")],
            _HintNoCloud = "ID_START_HINT_NO_CLOUD",
            _HintLogin = "ID_START_HINT_LOGIN",
        });
        screen._NoConnection = AddNote(root, "NoConnection", "ID_START_NO_CONNECTION", Palette.Gold);
        root.AddRoundButton("ButtonSupport", Hue.Blue, "icons;support", screen.EvSupportPressed)
            .Says("ID_SETTINGS_HELP").At(Anchor.BottomLeft, 56, FootLine - 4).Scaled(0.72f);
        root.AddRoundButton("ButtonGameLink", Hue.Blue, "icons;shop", screen.EvGameLinkPressed)
            .Says("ID_SHOP_TITLE").At(Anchor.BottomRight, -56, FootLine - 4).Scaled(0.72f);
        return root;
    }

    /// <summary>
    /// Play and Update are put on the same spot, where the bar also stands, so showing one calls
    /// for hiding the others.
    /// </summary>
    static SceneObject AddStartButton(SceneObject root, string name, Hue hue, Words words, Action pressed) =>
        root.AddBigButton(name, hue, words, pressed).OnEnter().At(Anchor.Bottom, 0, FootLine + 8).Object
            .Add(new Pulse { Amount = 0.025f, Period = 1.6f }).Object;

    static SceneObject AddNote(SceneObject root, string name, Words words, Color? color = null) =>
        root.AddParagraph(name, words, Styles.Light with { Size = 22, LineHeight = 1.15f })
            .Tinted(color ?? Palette.Paper).At(Anchor.Bottom, 0, 58).Sized(470, 56).Object;
}
