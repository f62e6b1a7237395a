/*
 * Builds the dialog shown for an ad break and hands that builder to Dialogs. Build takes each
 * piece of the cinema from a sprite whose own bounds say where it belongs, then adds two dancers,
 * starts the curtain and lamp clips, and gives the dialog its countdown label and ways to close.
 * The two small components work after that: one keeps the hall's sorting in step with the stack of
 * open dialogs, the other starts a dance. Clips and puppets run in unscaled time, so the show does
 * not depend on the game's time scale.
 */
namespace Kroxy.Content;

/// <summary>The break that stands for an ad: the curtain opens, and two dinosaurs dance before a full house.</summary>
static class AdCinema
{
    /// <summary>
    /// Measured down from the top edge; AddDancer negates it because offsets from an anchor grow
    /// upwards.
    /// </summary>
    const float DanceFloor = 836;

    public static void Register()
    {
        Dialogs.Register<DialogIntermission>(Build);
        Dialogs.Sample<DialogIntermission>(dialog => dialog.InitDialog(_ => { }));
    }

    static void Build(DialogIntermission dialog)
    {
        var hall = dialog.Object;
        hall.Add(new FillsWindow { _Dialog = dialog });
        hall.Add<Framed>();
        hall.AddGround("Dark", Color.Rgb(0x35306e));
        PlaceBroad(hall, "hall");
        Place(hall, "screen");
        AddDancer(hall, eDinoID.Dino2, x: 262, "dance_1");
        AddDancer(hall, eDinoID.Dino4, x: 490, "dance_2");
        // Each curtain hangs from its outer top corner with mirrored offsets, and its object is
        // kept because the opening clip below stretches it.
        var left = Place(hall, "curtain_left").Pin(Anchor.TopLeft, 85, -400).Object;
        var right = Place(hall, "curtain_right").Pin(Anchor.TopRight, -85, -400).Object;
        Place(hall, "frame");
        var lamps = Place(hall, "lamps1");
        PlaceBroad(hall, "seats");

        // Between 0.3 and 1.1 seconds each curtain narrows from its full width to a fifth, while
        // its height stays at 1.
        hall.Plays(new Clip("Open")
            .Stretch(left, (0.3f, 1, 1), (1.1f, 0.2f, 1)).Eased(Curve.EaseInOut)
            .Stretch(right, (0.3f, 1, 1), (1.1f, 0.2f, 1)).Eased(Curve.EaseInOut), unscaledTime: true);
        // Two pictures share a loop of 0.8 seconds, so each one shows for 0.4. The loop plays on
        // the lamps' own object, apart from the curtain clip on the hall.
        lamps.Object.Plays(new Clip("Blink", 0.8f).Looping()
            .Frames(lit => lamps.Sprite = lit, (0, "rooms;cinema_lamps1"), (0.4f, "rooms;cinema_lamps2")), unscaledTime: true);

        dialog._Countdown = hall.AddLabel("Countdown", Words.None, Styles.Outlined with { Size = 40 }).Box(215, 916, 320, 48);
        hall.AddParagraph("Note", "ID_AD_NOTE", Styles.Outlined with { Size = 34 }).Box(70, 1190, 610, 110);
        hall.AddSmallButton("ButtonSkip", Hue.Blue, "ID_AD_SKIP", dialog.CloseDialog, width: 250).Pin(Anchor.TopRight, -8, -12);
        dialog._OnDeviceButtonBack.Add(dialog.CloseDialog);
    }

    static Image Place(SceneObject hall, string piece) => Place(hall, piece, new Image { Sprite = Picture(piece) });

    static void PlaceBroad(SceneObject hall, string piece) => Place(hall, piece, new Panorama { Sprite = Picture(piece) });

    /// <summary>Each piece was drawn in its place on the screen.</summary>
    static T Place<T>(SceneObject hall, string piece, T drawn) where T : Renderer
    {
        // Box counts downwards from the top while the sprite's bounds count upwards, hence the
        // minus: a Bounds.Top of -300 becomes a top of 300.
        var place = Picture(piece);
        return hall.Add(piece).Box(place.Bounds.Left, -place.Bounds.Top, place.Size.X, place.Size.Y).Add(drawn);
    }

    static Sprite Picture(string piece) => $"rooms;cinema_{piece}";

    static void AddDancer(SceneObject hall, eDinoID species, float x, string dance)
    {
        var feet = hall.Add("Dancer").At(Anchor.TopLeft, x, -DanceFloor);
        var figure = DinoFigure.Make(Shared.Gameplay.GetDino(species)!, level: 3, feet)!;
        // The scale is worked out from the unscaled width, so every species ends up 215 wide: a
        // figure 430 wide is halved. A dancer left of the middle faces right and the other faces
        // left, so they look at each other.
        figure.Scaled(215 / figure.Bounds.Width).FacesRight = x < Screen.Center.X;
        feet.Add(new Dancer { _Puppet = figure._Puppet, _Dance = dance });
    }

    /// <summary>Hides the top panel too, until another dialog lies over the hall.</summary>
    sealed class FillsWindow : Component
    {
        public TDialog _Dialog = null!;

        /// <summary>
        /// Checked anew on each tick. With no dialog open, or another one on top, the sorting goes
        /// back to null.
        /// </summary>
        protected override void Tick() => Object.Sorting =
            DialogManager.singleton.OpenedDialogs is [.., var top] && top == _Dialog ? new(SortingLayers.Alerty) : null;
    }

    sealed class Dancer : Component
    {
        public Puppet _Puppet = null!;
        public string _Dance = "";

        protected override void OnStarted()
        {
            // Set before Play, so the dance runs on unscaled time from its start.
            _Puppet.UnscaledTime = true;
            _Puppet.Play(_Dance);
        }
    }
}
