/*
 * Places the professor, the policeman and Santa in cells of the park and gives them hidden bubbles
 * that signal the state of their tasks. Professor and Policeman go through HumanKinds.Dress, which
 * has to run first because their markers hang on the figure it leaves in _Figure. Santa is put
 * together by hand at a fixed spot and wired to his own tap area. Marker builds the bubbles for
 * all three, and Entry gives the first two their way home.
 */
namespace Kroxy.Content;

/// <summary>The professor, the policeman and Santa: where they stand, and the markers over their heads.</summary>
static class ParkCharacters
{
    /// <summary>
    /// Shared by the bubbles and by Santa's tap area, so changing it moves both.
    /// </summary>
    const float MarkerHeight = 1.45f;

    public static void Professor(SceneObject crowd, KroxyParkCell cell)
    {
        // The post is a rectangle of no width or height, so it is one exact point.
        // _RateUsMarkerIndex is 4 because RateUs is the fifth entry of the marker array below;
        // reorder that array and this number must follow.
        var professor = HumanKinds.Dress(crowd.Add("Professor"), Economy.Fill(new KroxyHumanProfessor
        {
            _InitNavPoint = cell.Extra(new KroxyNavPoint(), "Professor's post", new(1.45f, -0.7f, 0, 0)),
            _EntryNavPoint = Entry(cell),
            _FaceTalking = "portraits;professor_neutral", _FaceWaiting = "portraits;professor_happy",
            _XPNo = Shared.XP, _MiniAchievementsDatabase = Economy.One<MiniAchievementsSO>(), _RateUsMarkerIndex = 4,
        }), "staff", HumanLooks.Only("professor"));
        var root = professor._Root = professor._Figure.Object.Add("Markers");
        professor._MiniAchievementMarker =
        [
            Marker(root, "NewTask", "effects;surprise", urgent: true), Marker(root, "InProgress", "icons;hourglass"),
            Marker(root, "Completed", "icons;gem", urgent: true), Marker(root, "Collected", "ui;tick"),
            Marker(root, "RateUs", "icons;heart", urgent: true),
        ];
        // Texts repeat in cycles: stages 0 to 3 take talks 1 to 4 and stage 4 takes talk 1 again,
        // while the busy and shoo lines alternate between 1 and 2.
        foreach (var (stage, talk) in professor._ProfesorTalk.Index())
        {
            talk._Talk = [$"ID_PROFESSOR_TALK_{stage % 4 + 1}"];
            talk._PostTalk = [$"ID_PROFESSOR_BUSY_{stage % 2 + 1}", $"ID_PROFESSOR_SHOO_{stage % 2 + 1}"];
        }
    }

    public static void Policeman(SceneObject crowd, KroxyParkCell cell)
    {
        KroxyNavPoint[] beat = [Post(0, -1), Post(-2.1f, -0.9f)];
        // Closes the posts into a ring: with two posts, 0 leads to 1, and (1 + 1) % 2 leads 1 back
        // to 0. A post added to the array joins the round by itself.
        for (int i = 0; i < beat.Length; i++) beat[i]._NextPoints = [beat[(i + 1) % beat.Length]];
        var policeman = HumanKinds.Dress(crowd.Add("Policeman"), new KroxyHumanPoliceman
        {
            _NavPoints = beat, _EntryNavPoint = Entry(cell), _XPNo = Shared.XP,
        }, "staff", HumanLooks.Only("policeman"));
        var root = policeman._Figure.Object.Add("Markers");
        policeman._Marker =
        [
            Marker(root, "NewTask", "effects;surprise", urgent: true), Marker(root, "InProgress", "icons;hourglass"),
            Marker(root, "Completed", "icons;gem", urgent: true),
        ];

        // A beat post covers a small area, unlike the professor's exact point.
        KroxyNavPoint Post(float x, float y) => cell.Extra(new KroxyNavPoint(), "Beat", Rect.Around(new(x, y), new(0.3f, 0.1f)));
    }

    public static void Santa(KroxyParkCell cell, float x, float y)
    {
        var root = Cells.Spot(cell.Object, "Santa", x, y);
        root.Add("Shadow").Scaled(0.75f).Add(new SpriteRenderer { Sprite = "habitats;shadow", Centered = true });
        root.Add("Figure").Add(new Puppet { Figure = "people;santa", Motion = "people", DefaultClip = "idle" });
        var santa = root.Add(new KroxyHumanSanta
        {
            _SantaManager = Economy.One<SantaManagerSO>(), _XMasNo = Shared.Candy, _XpNo = Shared.XP,
            _SantaAvailable = LiveEventsContent.SantaAvailable, _SpecialEvent_Christmass = Shared.Christmas,
            _NewTaskMarker = Marker(root, "NewTask", "effects;surprise", urgent: true),
            _InProgressMarker = Marker(root, "InProgress", "icons;candy"),
            _CompletedMarker = Marker(root, "Completed", "icons;gem", urgent: true),
            _NoneMarker = Marker(root, "None", "icons;heart"),
        });
        // Wired last, since the handler belongs to the component made just above. The box is 1
        // wide, centred on his feet, and reaches up to the height of the bubbles.
        Cells.Button(root, new(-0.5f, 0, 1, MarkerHeight))._OnClick.Add(santa.OnClicked);
    }

    static KroxyNavPoint Entry(KroxyParkCell cell) => cell.Extra(new KroxyNavPoint(), "Way home", new(3.1f, -1.3f, 0, 0));

    /// <summary>A bubble with a sign in it; a tap on it is a tap on its bearer. An urgent one is golden, and throbs.</summary>
    static SceneObject Marker(SceneObject parent, string name, Sprite sign, bool urgent = false)
    {
        var marker = Cells.Layer(parent, name, SortingLayers.Overlay).At(0, MarkerHeight).Scaled(urgent ? 1.25f : 1).Hidden();
        var bubble = marker.Add(new SpriteRenderer { Sprite = "effects;bubble", Color = urgent ? Palette.Ready : Color.White });
        // The collider takes its box from the bubble's sprite, so the renderer has to be there
        // first.
        marker.Add(new BoxCollider { Box = bubble.Bounds });
        // Brings the longer side of any sign to 42: a sign of 84 by 60 is scaled by 0.5 to 42 by
        // 30, keeping its proportions.
        marker.Add("Sign").At(0, 0.35f).Scaled(42 / MathF.Max(sign.Size.X, sign.Size.Y))
            .Add(new SpriteRenderer { Sprite = sign, Centered = true });
        marker.Add(new Bob { Reach = new(0, 0.03f), Period = 2 });
        marker.Add<OwnersSign>();
        if (urgent) marker.Add(new Pulse { Amount = 0.07f, Period = 0.9f });
        return marker;
    }
}
