/*
 * Builds the template of a stone: three kinds of look, the sounds and effects of being hit, and a
 * work display with a progress bar and a swinging pickaxe. The parts are created hidden or
 * inactive and handed to KroxyDigSiteObject_Stone, which shows them as needed.
 */
namespace Kroxy.Content;

/// <summary>The stones of the field, and the pickaxe that works on them.</summary>
static class DigStoneLook
{
    /// <summary>As long as the sound of one blow.</summary>
    const float BlowSeconds = 0.33f;

    public static readonly Template Stone = new("Stone", root =>
    {
        var stone = root.Add(new KroxyDigSiteObject_Stone
        {
            _KilofNo = DigSiteContent.Pickaxes,
            _StoneVariants2 = [.. Enumerable.Range(1, 3).Select(kind => AddLook(root.Add($"Look{kind}"), kind))],
            _TintStrength = 0.22f,
            _Crown = 38,
            _DigFxTemplate = DigEffects.StoneBurst,
            _DigFxTemplateSmall = DigEffects.StoneChip,
            _SfxStoneDestroyed = [.. Enumerable.Range(1, 3).Select(hit => AudioClip.Get($"sfx/digsite/stone_hit_{hit}"))],
            _SfxAllStoneDestroyed = "sfx/digsite/stone_break",
            _SfxDigging = Sounds.Source(root, "Blows", "sfx/digsite/pickaxe"),
        });
        (stone._SfxDigging.Loop, stone._SfxDigging.Volume) = (true, 0.6f);
        // Inactive until the stone is worked on. Its own sorting, one above the screen's layer,
        // keeps the bar and pickaxe in front of neighbouring cells.
        stone._ProgressRoot = root.Add("Work", active: false);
        stone._ProgressRoot.Sorting = new(SortingLayers.Screen, 1);
        stone._ProgressRoot.AddThinBar("Bar", Hue.Yellow, out stone._ProgressBar, width: 170).At(0, -62).Scaled(0.7f);
        AddPickaxe(stone._ProgressRoot);
    });

    /// <summary>
    /// A look is the whole stone plus its pieces. Each piece is placed at the centre of its
    /// sprite's bounds, so together they cover the whole picture.
    /// </summary>
    static KroxyDigSiteObject_Stone.Look AddLook(SceneObject root, int kind) => new(
        root.AddPicture("Whole", $"dig;stone{kind}_0").Hidden(),
        [.. Pictures.PartsOf($"dig;stone{kind}_pieces").Select(part =>
            root.AddPicture(part.Name, part.Sprite!).At(part.Sprite!.Bounds.Center.X, part.Sprite.Bounds.Center.Y).Hidden())]);

    /// <summary>The pickaxe swings about the end of its handle.</summary>
    static void AddPickaxe(SceneObject work)
    {
        // Turning happens about this point. The picture hangs off to the side of it, so the
        // pickaxe's head swings in an arc.
        var grip = work.Add("Grip").At(104, 6);
        grip.AddPicture("Pickaxe", "dig;pickaxe").At(-40, 46).Transform.Scale = new(-1, 1);
        // Starts and ends at 22 degrees, so the loop has no jump. One turn takes BlowSeconds to
        // keep time with the sound; the strike is the fall from 14 to -38 between 0.06 s and 0.24
        // s.
        var swing = new Clip("Swing").Turn(grip, (0, 22), (0.06f, 14), (0.24f, -38), (BlowSeconds, 22));
        work.Plays(swing.Looping());
    }
}
