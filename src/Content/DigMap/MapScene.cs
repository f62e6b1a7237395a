using System.Text.Json;
using static Kroxy.Content.Scenery;
using static Kroxy.Mentor.KroxyTutorialSO;

namespace Kroxy.Content;

/// <summary>The map: eight lands in a strip with a road through them, at a hundred pixels a unit.</summary>
static class MapScene
{
    /// <summary>The map's lower left corner, for a camera at the origin; and the height of one land.</summary>
    const float Left = -Screen.Width / 200f, Foot = -Screen.Height / 200f, LandHeight = 9;

    const float Give = 0.8f, CloudLine = 5.9f, CloudsBelowLock = 1.75f;

    /// <summary>Among the trees at the edges of the lands.</summary>
    static readonly Vector2[] Hideouts = [new(2.9f, 1.3f), new(-2.9f, 9.6f), new(2.8f, 13.4f), new(-2.8f, 22.4f)];

    static readonly Template<SpriteRenderer> Car = new("Car", root =>
    {
        root.Add<SpriteRenderer>();
        root.At(0, -0.2f).Add(new Bob { Reach = new(0, 0.015f), Period = 0.4f });
    });

    static IEnumerable<Row> Bands => Tables.Rows.Where(row => row.Class == typeof(KroxyDigSiteSelector_LocationArea));
    static List<string> Lands => [.. Bands.Select(band => band.Note("picture")).Distinct()];
    static float Top => Foot + Lands.Count * LandHeight;

    public static void Register()
    {
        Scenes.Register(Place.DigSiteSelector.SceneName, Build);
        LiveEventsContent.ExplorerMapSlots._Value =
            [.. Hideouts.Select((_, i) => $"{KroxyDigSiteSelector_TobbelSlot.Prefix}{i}")];
    }

    static void Build(Scene scene)
    {
        var root = scene.Add("Map");
        var ground = Cells.Layer(root, "Lands", SortingLayers.Sky);
        var below = Spread(ground, Lands[0], Foot + 0.02f - LandHeight / 2);   // what a drag beyond the end uncovers
        below.Transform.Scale = new(1, -1);
        for (int i = 0; i < Lands.Count; i++) Spread(ground, Lands[i], Foot + (i + 0.5f) * LandHeight);
        Spread(ground, "map;clouds", Top + 3.9f).Transform.Scale = new(1, -1);   // the world's end, whose clouds never lift

        var road = Road();
        KroxyDigSiteSelector_LocationArea[] areas = [.. Bands.Select(band => MapAreas.Build(root, band, HeightOf(band), road))];
        var canvas = scene.AddCanvas("MapControls", SortingLayers.Screen);
        canvas.Add(SkeletonCard.Fill(new KroxyDigSiteSelector_Reconstruction(), canvas));
        root.Add(new KroxyDigSiteSelector
        {
            _Gameplay = Shared.Gameplay,
            _CameraSelector = Eye(scene.Add("MapCamera")),
            _ButtonBackToPark = Back(canvas),
            _Lessons = root.Add(Lessons()),
            _Clouds = Clouds(root),
            _VehicleTemplate = Car,
            _SfxVehicleArrive = "sfx/park/vehicle_drive",
            _LocationsArea = areas,
            _LockedArea = [.. areas.Skip(1).Select(area => MapAreas.Lock(root, area, CloudLine))],
            _TobbelSelectedSlot = LiveEventsContent.ExplorerSlot,
            _TobbelSlotsIDs = LiveEventsContent.ExplorerMapSlots,
            _TobbelTemplate = LiveEventsContent.Explorer,
            _TobbelSlots = [.. Hideouts.Select((place, i) => root.Add($"Hideout{i}").At(place.X, Foot + place.Y)
                .Add(new KroxyDigSiteSelector_TobbelSlot { _IDPostfix = $"{i}", _FX = LiveEventsContent.ExplorerFound }))],
        });
    }

    /// <summary>A picture from one edge of the window to the other, with its middle at a height.</summary>
    static SceneObject Spread(SceneObject parent, Sprite picture, float middle)
    {
        var sheet = parent.Add(picture.Name).Sized(picture.Size.X / 100, picture.Size.Y / 100).At(0, middle);
        return sheet.Add(new Panorama { Sprite = picture }).Object;
    }

    static float HeightOf(Row band) => Foot + Lands.IndexOf(band.Note("picture")) * LandHeight
        + (band.Values.GetProperty("place").GetInt32() == 1 ? 2.85f : 6.15f);

    /// <summary>Points at even steps, from south to north; each land begins on the last point of the one before.</summary>
    static List<Vector2> Road() => [.. JsonElement.Parse(ContentFiles.ReadText("art/map/road.json")!).EnumerateObject()
        .SelectMany((land, index) => land.Value.EnumerateArray().Skip(1)
            .Select(point => new Vector2(point[0].GetSingle(), point[1].GetSingle()) / 100)
            .Select(point => point + new Vector2(Left, Foot + index * LandHeight)))];

    static KroxyDigSiteSelector_Camera Eye(SceneObject eye)
    {
        var camera = eye.Add(new Camera { ViewWidth = -2 * Left, Background = Palette.Sky, FillsWindow = true });
        return eye.Add(new KroxyDigSiteSelector_Camera
        {
            _Camera = camera,
            _Scrolling = eye.Add(new MapScrolling
            {
                _Camera = camera, _ExtraDragOffsetY = Give, _ExtraDragOffsetReturnSpeed = 0.2f, _DecelerationRate = 0.06f,
            }),
            _MaxPosY = Top + Foot + 1.6f,
            _IntroSpeed = 0.09f, _IntroDeltaPositionY = -3, _UnlockAreaMoveTime = 0.6f,
        });
    }

    /// <summary>The object lies on the cloud line; when all is open, they hang over the map's end.</summary>
    static ObjectInOutGroup Clouds(SceneObject root)
    {
        var clouds = Cells.Layer(root, "Clouds", SortingLayers.Foreground).At(0, Top + CloudLine + CloudsBelowLock);
        var bank = clouds.Add("Bank");
        var picture = Spread(bank, "map;clouds", 5.2f - CloudLine - CloudsBelowLock);
        picture.Transform.Scale = new(1.05f, -1);   // the billowing edge toward the open land
        picture.Add(new Bob { Reach = new(0.14f, 0.04f), Period = 9 });
        return clouds.AddInOut(0.7f).Fades(Curve.EaseInOut).Slides(bank, 0, 2.5f);
    }

    static KroxyDigSiteSelector_ButtonBack Back(SceneObject canvas)
    {
        var place = canvas.Add("Back").At(Anchor.TopLeft, 66, -160);
        var back = canvas.Add(new KroxyDigSiteSelector_ButtonBack
        {
            _TutorialSecondGO = Shared.Tutorials[eTutorialID.SecondGo], _Fader = Hints.Popping(place),
        });
        place.AddBackButton(back.OnPointerClick).OnEscape();
        return back;
    }

    static MapLessons Lessons() => new()
    {
        _TutorialIntro = Shared.Tutorials[eTutorialID.Intro],
        _TutorialSecondGO = Shared.Tutorials[eTutorialID.SecondGo],
        _TutorialSecondLocation = Shared.Tutorials[eTutorialID.SecondLocation],
        _TutorialArrowTemplate = TutorialPointers.Arrow,
        _TutorialArrowOffset = new(0, 0.9f),
    };
}
