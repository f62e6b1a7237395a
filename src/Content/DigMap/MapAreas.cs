/*
 * Builds an area of the map for each band, and the padlock for an area that can be locked. Build
 * must run for the bands from south to north, because Road looks up the area added just before to
 * know where its dots begin. Lock comes after Build, as it reads the finished area's height, data
 * and site picture. MapSites makes the sites and the padlock's look.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>One band of the map with the signs of its species and its stretch of road, and the padlock that lies on it.</summary>
static class MapAreas
{
    const float MineAbove = 3.3f, SignPitch = 0.84f;
    const int StepsOfArrival = 5;

    public static KroxyDigSiteSelector_LocationArea Build(SceneObject map, Row band, float y, List<Vector2> road)
    {
        // Filled from the table first, since the object's name and all that follows need
        // _DigSiteData.
        var area =
            Economy.Fill(new KroxyDigSiteSelector_LocationArea { _XPNo = Shared.XP, _UnlockSfx = "sfx/ui/unlock" }, band.Id);
        var root = map.Add($"Area_{area._DigSiteData._ID}").At(0, y).Add(area).Object;
        // Runs once the area is in place, because it reads the area's position and its neighbours
        // under the map.
        Road(area, road);
        // The mere presence of "portal" decides, whatever its value.
        area._DigSite = band.Values.TryGetProperty("portal", out _)
            ? MapSites.Portal(root.Add("Site"))
            : MapSites.Field(root.Add("Site"), area._DigSiteData);
        if (area._SpecialDigSiteData is not null) area._SpecialDigSite = MapSites.Mine(root.Add("Mine").At(0, MineAbove));

        int species = area._DigSiteData._Dinos.Length;
        // The signs are centred on the area: two stand at -0.42 and 0.42, three at -0.84, 0 and
        // 0.84; with no species the array is empty.
        area._DinoSigns = [.. Enumerable.Range(0, species)
            .Select(i => Sign(root.Add($"Sign{i + 1}").At((i - (species - 1) / 2f) * SignPitch, -1.42f)))];
        if (area._DigSite is KroxyDigSiteSelector_LocationPortal portal) PortalLights.Add(portal, area._DinoSigns);
        return area;
    }

    public static KroxyDigSiteSelector_LockedArea Lock(SceneObject map, KroxyDigSiteSelector_LocationArea area, float cloudLine)
    {
        var site = area._DigSiteData;
        var place = map.Add($"Lock_{site._ID}").At(0, area.Transform.Position.Y);
        var root = place.Add("Root");
        // Relies on the name "Picture" that MapSites gives the open site's image; without it this
        // throws.
        var picture = area._DigSite.Object.Find("Picture")!.Get<SpriteRenderer>()!.Sprite!;
        // Every reason other than XP shows the heart.
        string needs = site._UnlockReason == LocationSO.eUnlockReason.XP ? "icons;xp" : "icons;heart";
        var locked = place.Add(new KroxyDigSiteSelector_LockedArea
        {
            _UnlockLocation = site, _LocationArea = area, _XPNo = Shared.XP, _LikesNo = Shared.Likes,
            _LockedBackgroundPosition = place.Add("CloudLine").At(0, cloudLine).Transform,
            _Root = root,
            _Button = MapSites.Locked(root.Add("Look"), picture, needs, out var threshold),
            _UnlockValue = threshold,
            _UnlockSfx = "sfx/digsite/reveal_1",
            _UnlockFX = Effects.Unlock,
        });
        locked._Button._OnClick.Add(locked.OnPointerClick);
        // The burst shrinks Root to nothing at 0.8, the moment the callback fires. The cloud line
        // hangs beside Root and keeps its scale.
        locked._Animation = place.Add<ClipPlayer>()
            .Add(MapSites.Bursting(root).At(0.8f, locked.EvTransitionOutToUnlockCompleted));
        return locked;
    }

    static void Road(KroxyDigSiteSelector_LocationArea area, List<Vector2> road)
    {
        var origin = area.Transform.Position;
        // The first point no more than 0.1 below the area's middle. It needs at least five points
        // before it, or GetRange further down throws.
        int stop = road.FindIndex(point => point.Y >= origin.Y - 0.1f);
        // SkipLast drops this area itself, which was added last. For the first area no earlier one
        // is found, and the trail starts at 0.
        var earlier = area.Object.Parent!.Children.SkipLast(1).LastOrDefault()?.Get<KroxyDigSiteSelector_LocationArea>();
        int start = earlier is null ? 0 : road.FindIndex(point => point.Y >= earlier.Transform.Position.Y - 0.1f);

        area._Trail = area.Object.Add("Trail");
        area._Trail.Sorting = new(SortingLayers.Sky, 1);   // on the land, under all that stands there
        // Dots lie on even points only, which keeps their spacing across areas: with stop 23 and
        // start 10 they are 22 down to 12, and the next area's last is 24.
        for (int step = stop - stop % 2; step > start; step -= 2)
            Put(area._Trail, "map;dot_done", road[step].X, road[step].Y - origin.Y, 0.75f);

        var point = Cells.Layer(area.Object, "Parking", SortingLayers.Fences);
        var way = road.GetRange(stop - StepsOfArrival, StepsOfArrival + 1);
        area._VehicleDestPoint = point.Transform;
        // Six points at 0, 0.12, 0.28, 0.48, 0.72 and 1: the gaps grow from 0.12 to 0.28, so the
        // car slows toward its stop although the curve is linear.
        area._Drive = point.Add<ClipPlayer>().Add(new Clip("Arrive")
            .Move(point, [.. way.Select((at, i) => (0.1f * i + 0.02f * i * i, at.X, at.Y - origin.Y))]).Eased(Curve.Linear)
            .Scale(point, (0, 0), (0.2f, 0.95f)));
    }

    static KroxyDigSiteSelector_DinoSign Sign(SceneObject sign)
    {
        sign.AddPicture("Seat", "ui;seat").Scaled(0.0105f);
        // Half the pitch, so neighbouring signs touch without overlapping.
        sign.Add(new CircleCollider { Radius = SignPitch / 2 });
        return sign.Add(new KroxyDigSiteSelector_DinoSign
        {
            _SpriteRenderer = sign.Add("Head").Add(new SpriteRenderer { Centered = true, PixelsPerUnit = 215 }),
            _QuestionMark = "icons;question",
        });
    }
}
