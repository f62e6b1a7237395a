/*
 * Holds the templates for seasonal things and places them in the park. Register stores five of
 * them under the Seasons folder, and Decorate adds loaders that name them by that path and are
 * tied to a season's variable, so Register must have run before a loader looks one up. Gift and
 * Sleigh are not stored there, as they are handed over directly as templates. Swap changes
 * backdrop pictures in the same way, and Moonlight tints scenery for Halloween.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>
/// What the seasons and the park's birthday bring: another sky, snow on the trees, ornaments, the sleigh, its present
/// and the cake.
/// </summary>
static class SeasonLooks
{
    const string Folder = "Seasons";
    const float FlightSeconds = 5;

    public static readonly Template<XMasGift> Gift = new("SantasGift", root =>
    {
        var box = root.Add("Box");
        Effects.Stream(box.Add("Glitter"), Particles.Sparkles, 5, ParticleShape.Disc(0.55f) with { Position = new(0, 0.5f) });
        Put(box, "buildings;gift4", 0, 0, scale: 0.85f).Add(new Sway { Degrees = 5, Period = 1.4f });
        // The opening effect is a child of root, not of the box, so it can still be seen when the
        // box is gone. It starts hidden and is handed to XMasGift as _OpenFX.
        var open = Cells.Layer(root, "OpenFX", SortingLayers.Effects).At(0, 0.45f).Hidden();
        Effects.Burst(open, Particles.Confetti, 30, ParticleShape.Disc(0.2f));
        Effects.Burst(open.Add("Stars"), Particles.Stars, 12);
        var gift = root.Add(Economy.Fill(new XMasGift
        {
            _LikesNo = Shared.Likes, _CoinsNo = Shared.Coins, _GemsNo = Shared.Gems, _SfxOpen = "sfx/park/gift_open",
            _GiftRoot = box, _OpenFX = open, _Button = Cells.Button(box, new(-0.55f, -0.1f, 1.1f, 1.25f)),
        }));
        // The click is connected last because the handler belongs to the gift, which itself needs
        // the button when it is made.
        gift._Button._OnClick.Add(gift.OnButtonClick);
    });

    /// <summary>Crosses the view of the camera that it hangs on, from right to left.</summary>
    public static readonly Template Sleigh = new("Sleigh", root =>
    {
        root.Sorting = new(SortingLayers.Spotlight);
        // The present hangs on root beside the team, not in it, so its fall does not follow the
        // sleigh's flight.
        var present = Put(root, "buildings;gift4", 0, 0, scale: 0.7f);
        var team = root.Add("Team").Scaled(0.8f);
        Team(team);
        var intro = root.Add(new KroxyParkIntroSanta { _SfxSanta = "sfx/jingles/daily_gift" });
        // The team crosses at an even pace, from x 6.4 to -5.8 in 5 seconds. At 2.8 seconds it is
        // near (-0.43, 2.65), and there the present appears, at (0.2, 3.2), then drops out of view
        // while spinning. The times of the present must be tuned again if FlightSeconds changes.
        // The last step tells the intro that the flight is over.
        root.Plays(new Clip("Fly")
            .Cross(team, (0, 6.4f, 1.7f), (FlightSeconds, -5.8f, 3.4f)).Eased(Curve.Linear)
            .Turn(team, (0, -2), (1.7f, -12), (3.4f, -4), (FlightSeconds, -14))
            .Active(present, (0, false), (2.8f, true))
            .Move(present, (2.8f, 0.2f, 3.2f), (4.4f, 0.9f, -7)).Eased(Curve.EaseIn).Turn(present, (2.8f, 0), (4.4f, -220))
            .At(FlightSeconds, intro.OnAnimationCompleted));
    });

    static readonly Template<SpecialEventAnniversaryPlayer> Cake = new("Cake", root =>
    {
        var cake = root.Add("Cake");
        Put(cake, "buildings;cake", 0, 0, scale: 0.36f);
        var confetti = Effects.Burst(Cells.Layer(root, "Confetti", SortingLayers.Effects).At(0, 0.9f), Particles.Confetti, 40,
            ParticleShape.Disc(0.2f), times: [0, 0.3f]);
        // The burst must not start by itself when the cake appears; it waits for the player
        // component, which holds it as _FxSettings.
        confetti.PlayOnShow = false;
        var player = root.Add(new SpecialEventAnniversaryPlayer
        {
            _FxSettings = confetti, _InOutCake = Hints.Popping(cake).StartsOut(),
            _SfxCakeShow = "sfx/ui/unlock", _SfxConfetti = "sfx/park/gift_open",
        });
        // Relies on the cake's picture being its first child, so nothing may be added to the cake
        // before the Put above.
        Cells.Button(cake.Children[0])._OnClick.Add(player.OnClick);
    });

    static readonly Template Snow = new("Snow", root =>
    {
        root.Sorting = new(SortingLayers.Effects);
        // The with expression makes a changed copy, so Particles.Leaves itself stays as it is for
        // other users.
        var flakes = Particles.Leaves with
        {
            Sprites = ["backdrop;snowflake"],
            Life = (9, 12),
            Speed = (0.8f, 1.2f),
            Direction = (-95, -70),
            Size = (0.3f, 0.6f),
        };
        // At 27 flakes a second and a life of 9 to 12 seconds, the number in the air settles near
        // 280. The head start of 10 seconds is about one life, so the sky need not fill up first.
        var fall = Effects.Stream(root.Add("Flakes").At(-1.5f, 6), flakes, 27, ParticleShape.Box(42, 0.2f));
        fall.HeadStart = 10;
        root.Add(new Winter
        {
            _TutorialIntro = Shared.Tutorials[KroxyTutorialSO.eTutorialID.Intro], _Items = [fall.Object], _UseRandom = true,
        });
    });

    static readonly Template Fir = Ornament("Fir", "buildings;christmas-tree", -2.75f, 2.2f, scale: 0.52f),
        Snowman = Ornament("Snowman", "buildings;snowman", 0.85f, 0.4f, scale: 0.5f),
        Pumpkin = Ornament("Pumpkin", "buildings;pumpkin", 2.3f, 2.15f, scale: 0.48f);

    public static void Register()
    {
        // Templates missing from this list cannot be found by the paths that Bring and the cake's
        // manager build from Folder and Name. The cast gives the list its element type, since Cake
        // is a more specific template.
        foreach (var template in (Template[])[Cake, Snow, Fir, Snowman, Pumpkin]) Resources.Register(Folder, template);
    }

    public static void Decorate(KroxyParkManager park)
    {
        // The first cell serves as the entrance; the fir, the pumpkin and the cake's spot are
        // placed relative to it.
        var entrance = park._CellsOnAwake[0]._Cell;
        Bring(Shared.Christmas, Snow, park._ParkCamera.Object);
        Bring(Shared.Christmas, Fir, entrance.Object);
        Bring(Shared.Christmas, Snowman, park.Object.Find("Training")!);
        Bring(Shared.Halloween, Pumpkin, entrance.Object);

        var sky = park.Object.Find("Backdrop/Sky")!;
        Swap(Shared.Christmas, sky, ("sky", "sky-snow"), ("halo", "halo-snow"));
        // The seasonal name is made from the first child's own name plus "-snow", so each jungle
        // layer needs a child and a backdrop picture named to match.
        foreach (var jungle in sky.Parent!.Children.Where(it => it.Name == "Jungle"))
            Swap(Shared.Christmas, jungle, (jungle.Children[0].Name, $"{jungle.Children[0].Name}-snow"));
        Swap(Shared.Halloween, sky, ("sky", "sky-night"), ("halo", "halo-night"), ("sun", "moon"));
        // The sky is left out because it gets night pictures instead of a tint.
        foreach (var distance in sky.Parent.Children.Where(it => it != sky))
            distance.Add(new Moonlight { _SpecialEventActive = Shared.Halloween });

        // In front of everybody who walks by, so that nobody hides it or takes its tap.
        entrance._CellElements.Add(Cells.Spot(entrance.Object, "Anniversary", -1.3f, -2.05f).Add(Economy.Fill(
            new AnniversaryManager { _XPNo = Shared.XP, _AssetPath = $"{Folder}/{Cake.Name}" })));
    }

    /// <summary>Lays the dusk of Halloween over a piece of the park's ground.</summary>
    public static SceneObject Dusky(this SceneObject ground)
    {
        // This tint is lighter than Moonlight's default in all three channels, so the ground stays
        // brighter than the distant scenery.
        ground.Add(new Moonlight { _SpecialEventActive = Shared.Halloween, _Tint = Color.Rgb(0xa8b6ee) });
        return ground;
    }

    static Template Ornament(string name, string picture, float x, float y, float scale) =>
        new(name, root => Cells.Stand(root, picture, x, y, scale));

    /// <summary>
    /// Only the loader and its holder are added now; the thing itself is named by path and depends
    /// on the season's variable.
    /// </summary>
    static void Bring(BoolVariable season, Template thing, SceneObject parent) => parent.Add($"Season{thing.Name}")
        .Add(new SpecialEventAssetLoader_Template { _SpecialEventActive = season, _AssetPath = $"{Folder}/{thing.Name}" });

    static void Swap(BoolVariable season, SceneObject sky, params (string Usual, string InSeason)[] pictures)
    {
        // ToList takes a snapshot, because the loop adds to the same object whose children it
        // searches. A name without a match is passed over silently, so a misspelt picture name
        // shows no error.
        foreach (var (usual, inSeason) in pictures)
            foreach (var picture in sky.Children.Where(it => it.Name == usual).ToList())
                sky.Add(new SpecialEventAssetLoader_Sprite
                {
                    _SpecialEventActive = season, _AssetPath = $"backdrop;{inSeason}",
                    _Renderer = picture.Get<SpriteRenderer>(),
                });
    }

    /// <summary>Darkens scenery under a night sky. Whatever lives or stands in the park has its lamps.</summary>
    sealed class Moonlight : SpecialEventAssetLoader
    {
        public Color _Tint = Color.Rgb(0x8f93d6);

        /// <summary>
        /// GetOrAdd reuses a Group that is already there, whose tint is then overwritten.
        /// </summary>
        protected override void LoadAsset() => Object.GetOrAdd<Group>().Tint = _Tint;
    }

    /// <summary>
    /// The calls set the order of the children: Santa comes between the back and the front of the
    /// sleigh, and the reins come last, after both runners. The runners stand at negative x, ahead
    /// of the sleigh as it flies left.
    /// </summary>
    static void Team(SceneObject team)
    {
        Part("sleigh_trail").Add(new Pulse { Amount = 0.03f, Period = 0.4f });
        Part("sleigh_back");
        Runner("people;santa", "people", "wave", new(-0.07f, 0.2f));
        Part("sleigh_front");
        Runner("rooms;sleigh_dino1", "raptor", "run", new(-3, 0));
        Runner("rooms;sleigh_dino2", "duckbill", "run", new(-1.7f, 0));
        Part("sleigh_reins");

        SceneObject Part(string name) =>
            team.Add(name).Add(new SpriteRenderer { Sprite = $"rooms;{name}", PixelsPerUnit = 200 }).Object;

        void Runner(string figure, string motion, string clip, Vector2 at) =>
            team.Add(motion).At(at.X, at.Y).Add(new Puppet { Figure = figure, Motion = motion, DefaultClip = clip });
    }
}
