/*
 * Builds the dig sites of the map and the padlocked look they share with the locked areas. Field
 * and Mine go through Paid, which calls Site and then adds name, price and camp; Portal calls Site
 * directly, as it has no price. Site makes an open and a locked state under one root, wires the
 * clicks of both and prepares the unlock clip. All of them fill a component that the caller
 * receives.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The places on the map, each on its little stage with a board before it.</summary>
static class MapSites
{
    /// <summary>
    /// Used for the open and the locked picture alike, so the two lie exactly over each other when
    /// the state changes.
    /// </summary>
    const float StageScale = 1.12f, Lift = 0.12f;

    /// <summary>
    /// Reaches from -1.5 to 1.5 across and from -0.98 to 1.32 in height, for both states.
    /// </summary>
    static readonly Rect TapBox = new(-1.5f, -0.98f, 3, 2.3f);

    /// <summary>A pickaxe strikes the first blow while the iris closes.</summary>
    static readonly Template Camp = new("Camp", root =>
    {
        root.Sorting = new(SortingLayers.Effects);
        var pickaxe = root.Add("Pickaxe").At(0.75f, 0.1f);
        // The picture sits 0.4 above the pivot, so a turn swings it about a point below; the
        // negative width mirrors it.
        Put(pickaxe, "dig;pickaxe", 0, 0.4f).Transform.Scale = new(-1, 1);
        // The dust, the sound and the pickaxe's lowest swing all fall at 0.2; move one and the
        // others must follow.
        Effects.Burst(root.Add("Dust").At(0, 0.1f), Particles.Puffs, 10, ParticleShape.Disc(0.5f), times: [0.2f]);
        root.Plays(new Clip("Dig")
            .Turn(pickaxe, (0, -35), (0.2f, 45), (0.4f, -20), (0.55f, 45))
            .At(0.2f, () => KroxySfxManager.PlayOnceSfx("sfx/digsite/pickaxe")));
    });

    /// <summary>
    /// The text for the threshold is dropped here, whereas Mine keeps it.
    /// </summary>
    public static KroxyDigSiteSelector_Location Field(SceneObject root, LocationSO site) =>
        Paid(root, new KroxyDigSiteSelector_LocationNormal(), $"map;place_{site._ID}", site.LIDName, out _);

    public static KroxyDigSiteSelector_Location Mine(SceneObject root)
    {
        var mine = new KroxyDigSiteSelector_LocationSpecial();
        Paid(root, mine, "map;mine", "ID_MAP_MINE", out mine._RequiredXP);
        // Only after Paid does _StateLockedRoot exist. Unlock is called at 0.8, when the lock has
        // shrunk to nothing.
        mine._HideClip = Bursting(mine._StateLockedRoot).At(0.8f, mine.Unlock);
        return mine;
    }

    public static KroxyDigSiteSelector_Location Portal(SceneObject root)
    {
        var portal = new KroxyDigSiteSelector_LocationPortal
        {
            _Gameplay = Shared.Gameplay, _PortalTarget = DigMapContent.PortalTarget, _PortalActive = DigMapContent.PortalActive,
        };
        Site(root, portal, "map;portal", out var board, out _);
        board.AddLabel("Name", "ID_MAP_PORTAL", Styles.Body with { Size = 26 }).At(0, 14).Sized(260, 44);
        return portal;
    }

    /// <summary>A place in grey with a padlock, and a plate for what it takes.</summary>
    public static KroxyParkButton Locked(SceneObject root, Sprite open, Sprite needs, out Text threshold)
    {
        // A picture named with "_locked" is used as drawn, without grey or padlock; if there is
        // none, the open picture is greyed by 0.85 and a padlock laid on it.
        var drawn = Pictures.Find($"{open.Name}_locked");
        Put(root, (drawn ?? open).Name, 0, Lift, StageScale).Add(new Group { Grey = drawn is null ? 0.85f : 0 });
        var pixels = root.Add("Pixels").Scaled(0.01f);
        if (drawn is null) pixels.AddPicture("Lock", "ui;lock").At(0, 46).Scaled(0.85f);
        pixels.AddPlate("Needs", needs, out threshold, width: 150).At(4, -58);
        var button = Cells.Button(root, TapBox);
        // Added before the button is returned, so the sound stands ahead of the callers' own
        // handlers.
        button._OnClick.Add(KroxySfxManager.PlayButtonActivePressed);
        return button;
    }

    /// <summary>A lock rattles, swells and is gone.</summary>
    public static Clip Bursting(SceneObject padlock) => new Clip("Burst")
        .Turn(padlock, (0, 0), (0.1f, 7), (0.2f, -7), (0.3f, 7), (0.4f, -7), (0.5f, 0))
        .Scale(padlock, (0.4f, 1), (0.6f, 1.25f), (0.8f, 0));

    static T Paid<T>(SceneObject root, T site, Sprite picture, Words name, out Text threshold)
        where T : KroxyDigSiteSelector_LocationPaid
    {
        Site(root, site, picture, out var board, out threshold);
        // Set left of the middle to leave room for the price plate; the portal, with no plate,
        // centres a wider label.
        board.AddLabel("Name", name, Styles.Body with { Size = 26 }).At(-73, 14).Sized(160, 50);
        var plate = board.AddPlate("Price", "icons;coin", out var amount, width: 164).At(94, 13);
        site._Price = plate.Add(new PriceTag { _Colors = Shared.Colors, _Coins = amount });
        site._AnimDigSiteCamp = Camp;
        // Starts from 0.01, the scale Site gives the board, swells by a tenth and ends at nothing;
        // change the two together.
        site._ButtonHideClip = new Clip("Leave").Scale(board, (0, 0.01f), (0.1f, 0.011f), (0.3f, 0));
        return site;
    }

    static void Site(
        SceneObject root, KroxyDigSiteSelector_Location site, Sprite picture, out SceneObject board, out Text threshold)
    {
        root.Add(site);
        var open = site._StateUnlockedRoot = root.Add("Open");
        var look = open.Add("Look");
        // Rays and burst both hang under the marker, so switching it shows or hides them together.
        site._Marker = look.Add("New");
        site._Marker.AddRays(size: 3.4f, period: 20, Palette.Gold).At(0, 0.4f);
        // MapAreas.Lock finds this image by its name.
        Put(look, picture.Name, 0, Lift, StageScale).Named("Picture");
        Hints.Floating(site._Marker, "Burst", -1, 1).AddNewBurst().At(0, 0).Scaled(1.2f);
        site._AchievementIcon = Hints.GoalMarker(look, 1.05f, 0.85f);

        // At 0.01 the board's children are measured in pixels, a hundred to a unit.
        board = look.Add("Board").At(0, -0.7f).Scaled(0.01f);
        board.AddPicture("Wood", "map;sign").Sized(450, 130).Scaled(0.8f).At(0, -2);
        site._Button = Cells.Button(look, TapBox);
        site._Button._OnClick.Add(site.OnPointerClick);

        site._StateLockedRoot = root.Add("Locked");
        // The locked look is built even for a site that starts open, and its threshold text is
        // what the caller gets back.
        Locked(site._StateLockedRoot.Add("Look"), picture, "icons;xp", out threshold)._OnClick.Add(site.OnPointerClickLocked);
        (site._XPNo, site._ParkFaderCircleScreenPos) = (Shared.XP, Shared.CircleScreenPos);
        site._Animation = root.Add<ClipPlayer>();
        // The open state springs up from nothing, overshoots and settles at 1 by 0.5, when the
        // site is told that it has finished.
        site._UnlockClip = new Clip("Unlock")
            .Stretch(open, (0, 0, 0), (0.2f, 0.9f, 1.25f), (0.35f, 1.12f, 0.9f), (0.5f, 1, 1))
            .At(0.5f, site.OnAnimationCompleted);
    }
}
