/*
 * Holds the templates from which the park's walkers are built. Dress makes the grown-ups, the
 * mascot and the runaway, and Child makes the children; both take their settings from Economy by
 * name and get their body from Figure. What sets one kind apart is its component, its settings,
 * its looks and a few values changed after Dress returns.
 */
namespace Kroxy.Content;

/// <summary>The templates of everybody who walks in the park.</summary>
public static class HumanKinds
{
    /// <summary>
    /// Adult and Family differ only in the settings they name, and it is there that their behaviour
    /// can be told apart.
    /// </summary>
    public static readonly Template<KroxyHuman>
        Adult = new("Visitor", root => Dress(root, new KroxyHumanAdult(), "adult", HumanLooks.Adults)),
        Family = new("Family", root => Dress(root, new KroxyHumanAdult(), "family", HumanLooks.Adults)),
        SchoolTrip = new("Teacher", root => Dress(root, new KroxyHumanAdult(), "school_trip", HumanLooks.Only("teacher"))),
        Mascot = new("Mascot", root => Dress(root, new KroxyHumanMascot { _MascotRange = 2, _MinTimeBtwReactions = 1 }, "staff",
            HumanLooks.Only("mascot"))._Figure._Habit = "wave"),
        Janitor = new("Janitor", root =>
            Dress(root, new KroxyHumanJanitor(), "staff", HumanLooks.Only("janitor"))._Figure._Habit = "sweep");

    /// <summary>
    /// Pupil and Toddler share component and settings and differ only in looks. The looks are read
    /// as soon as this class is initialised, whereas those of the grown-ups are read inside the
    /// lambda, when a template is built.
    /// </summary>
    public static readonly Template<KroxyHumanChild>
        Pupil = Child<KroxyHumanChild_Follow>("follows", HumanLooks.Children),
        Toddler = Child<KroxyHumanChild_Follow>("follows", HumanLooks.Toddlers),
        Rascal = Child<KroxyHumanChild_ADHD>("runs_around", HumanLooks.Children);

    public static readonly Template<KroxyHumanVip> Vip =
        new("FamousGuest", root => Dress(root, new KroxyHumanVip(), "adult", Shared.Gameplay._VIPs));

    public static readonly Template<KroxyHumanInCage> InCage = new("VisitorInCage", root => Dress(
        root, new KroxyHumanInCage { _FXCollected = Effects.NewDino, _SfxPressed = "sfx/digsite/find_item" }, "adult",
        HumanLooks.Adults));

    /// <summary>A dinosaur on the run. The walker who carries it is neither seen nor touched.</summary>
    public static readonly Template<KroxyHumanDino> Runaway = new("Runaway", root =>
    {
        var walker = Dress(root, new KroxyHumanDino(), "staff", HumanLooks.Only("mascot"));
        (walker._FxCollected, walker._SfxCollected) = (Effects.NewDino, "sfx/digsite/find_item");
        (walker._MinTimeBtwReactions, walker._MaxTimeBtwReactions) = (1, 2);
        var figure = walker._Figure;
        // Both puppets sit on the one Paper object, so switching off the front's object hides the
        // back too. Their parent, _Human, stays on, because the clip below animates it.
        figure._Front.Object.SetActive(false);
        figure._Shadow.Object.SetActive(false);
        walker.Interactable = false;
        figure._Human.Object.Add<SortingGroup>();
        // The figure is squashed, springs up, then shrinks to nothing at 0.7 seconds while rising
        // by 1.4. The completion call comes at 0.75, so that it doesn't cut the clip short.
        walker._AnimCollected = root.Add<ClipPlayer>().Add(new Clip("Collected")
            .Stretch(figure._Human.Object, (0, 1, 1), (0.15f, 1.15f, 0.8f), (0.35f, 0.9f, 1.15f), (0.7f, 0, 0))
            .Move(figure._Human.Object, (0.15f, 0, 0), (0.7f, 0, 1.4f)).At(0.75f, walker.OnAnimationCompleted));
    });

    /// <summary>Makes an object a grown-up with these settings, who can be tapped.</summary>
    public static T Dress<T>(SceneObject root, T human, string settings, KroxyHumanGenderContainerSO looks) where T : KroxyHuman
    {
        root.Add(human);
        (human._Settings, human._SpritesContainer) = (Economy.Named<KroxyHumanSettingsSO>(settings), looks);
        human._Figure = Figure(root, snack: 1.15f);
        // The collider goes on the figure, not on the root. Child adds none.
        human._Figure._Collider = human._Figure.Object.Add<BoxCollider>();
        return human;
    }

    static Template<KroxyHumanChild> Child<T>(string settings, KroxyHumanGenderContainerSO looks)
        where T : KroxyHumanChild, new() => new("Child", root =>
        {
            var child = root.Add(new T { _Settings = Economy.Named<KroxyHumanChildSettingsSO>(settings) });
            (child._SpritesContainer, child._Figure) = (looks, Figure(root, snack: 0.9f));
        });

    /// <summary>
    /// Shadow, Human and Mood are siblings under Figure, so that lifting or stretching Human leaves
    /// the shadow on the ground and the bubble in place.
    /// </summary>
    static HumanFigure Figure(SceneObject root, float snack)
    {
        var body = root.Add("Figure");
        var shadow = Cells.Layer(body, "Shadow", SortingLayers.Ground, order: 9);
        shadow.Add(new SpriteRenderer { Sprite = "habitats;shadow", Centered = true });
        var lifted = body.Add("Human");
        var paper = lifted.Add("Paper");
        var mood = Cells.Layer(body, "Mood", SortingLayers.Effects).Hidden();
        return body.Add(new HumanFigure
        {
            _Human = lifted.Transform, _Shadow = shadow.Transform, _Front = Side(), _Back = Side(), _Group = body.Add<Group>(),
            _Mood = mood.Add(new HumanMood
            {
                _Sheet = "moods;",
                _Bubble = mood.Add(new SpriteRenderer { Sprite = "effects;bubble", PixelsPerUnit = 102 }),
                _Icon = mood.Add("Icon").At(0, 0.34f).Add(new SpriteRenderer { Centered = true }),
            }),
        });

        // Each call makes a puppet with two hand pieces of its own, so front and back share no
        // state. The snack scale sizes what hangs from the hands: 1.15 for grown-ups, 0.9 for
        // children.
        Puppet Side() => paper.Add(new Puppet { Motion = "people", Pieces = { Hand("arm_near"), Hand("arm_far") } });
        PuppetPiece Hand(string arm) => new() { Part = arm, Scale = snack, Hangs = true };
    }
}
