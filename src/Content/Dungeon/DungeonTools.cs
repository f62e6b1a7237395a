/*
 * Builds the tool row of a dungeon dig: a tray, a shovel count and a DungeonToolbox that is handed
 * templates rather than finished tools. AddTo is the way in; it hangs the row on the mine's plank
 * and passes on the shovel, dynamite and radar templates with the measures for the row. Each
 * template stacks its active, used and disabled looks on one spot and gives them to the tool
 * component as separate objects. Both special tools come from one builder, Special.
 */
using static Kroxy.Catalogue.VehicleSO;

namespace Kroxy.Content;

/// <summary>What lies on the dungeon's plank, from left to right: the count, the shovels, and the vehicle's tool.</summary>
static class DungeonTools
{
    /// <summary>
    /// The tray and the tools both start from RowLeft, so they move together: the tray begins at
    /// 118 - 20 = 98. SlotSize sets the special tools' frames as well as the width reported to the
    /// toolbox.
    /// </summary>
    const float RowLeft = 118, RowWidth = 598, SlotSize = 112;

    /// <summary>
    /// Stands above the templates because static fields are set in textual order and their builders
    /// read it.
    /// </summary>
    static readonly Color Alarm = Color.Rgb(0xff5548);

    /// <summary>
    /// The three blades share picture, place and tilt and differ by tint alone, so a change in
    /// Blade keeps them aligned.
    /// </summary>
    static readonly Template<DungeonTool> Shovel = new("Shovel", root =>
    {
        var active = Blade("Active");
        root.Add(new DungeonTool
        {
            _StateActive = active.Object,
            _StateUsed = Blade("Used").Tinted(Palette.Deep(Hue.Yellow).WithAlpha(0.3f)).Object,
            _StateDisabled = Blade("Disabled").Tinted(Alarm).Object,
            _SfxShowed = Sounds.Source(root, "Sound", "sfx/games/puzzle_slide"),
        });

        Image Blade(string name) => root.AddIcon(name, "mine;shovel", 82).At(0, 4).Turned(18);
    });

    static readonly Template<DungeonTool_Special>
        Dynamite = Special("Dynamite", eSpecialAbility.Dynamite, "dig;dynamite_1", "sfx/digsite/explosion_big"),
        Radar = Special("Radar", eSpecialAbility.Scanner, "dig;radar", "sfx/digsite/radar_ping");

    public static DungeonToolbox AddTo(MineScene mine, DungeonManager dig)
    {
        mine.Plank.AddPicture("Tray", "ui;row_light").Fill(RowLeft - 20, 6, 10, 12).Tinted(Color.Rgb(0xffe9c4));
        var plate = mine.Counts.AddPicture("Shovels", "ui;plate").Wide(92).At(Anchor.Left, 64, 3).Object;
        return mine.Plank.Add("Tools").At(Anchor.Left, RowLeft, 0).Add(new DungeonToolbox
        {
            _Dig = dig,
            _NumShovels = plate.AddLabel("Value", Words.None, Styles.Outlined with { Size = 32 }).Fill(14, 8, 14, 12),
            _ToolShovelTemplate = Shovel,
            _ToolDynamiteTemplate = Dynamite,
            _ToolRadarKaboomTemplate = Radar,
            _ToolWidth = RowWidth,
            _SpecialWidth = SlotSize,
            _TimeBtwShowingTools = 0.06f,
        });
    }

    static Template<DungeonTool_Special> Special(string name, eSpecialAbility ability, Sprite picture, AudioClip used) =>
        new(name, root =>
        {
            root.Sized(SlotSize + 10).Add<HitArea>();
            // Each look carries its own icon as a child, so switching the look's object takes
            // frame and picture along.
            var (active, spent, last) =
                (Slot("Active", "mine;slot_active"), Slot("Used", "mine;slot"), Slot("Disabled", "mine;slot_empty"));
            active.AddIcon("Icon", picture, 84).At(0, 4).Object.Add(new Sway { Degrees = 5, Period = 2 });
            spent.AddIcon("Icon", picture, 84).At(0, 4).Tinted(Palette.Deep(Hue.Yellow).WithAlpha(0.25f));
            last.AddIcon("Icon", "ui;cross", 54).At(0, 4);
            // Target and Drag hang from the root, not from a look, so hiding a look does not hide
            // them; both start hidden.
            var target = root.AddPicture("Target", "dig;cell_target").Scaled(1.2f).Hidden().Object;
            var drag = root.AddIcon("Drag", picture, 88).Hidden();
            root.Add(new DungeonTool_Special
            {
                _Ability = ability,
                _StateActive = active,
                _StateUsed = spent,
                _StateDisabled = last,
                _Drag = drag.Object.Add(new Carried { _Lift = 0.015f, _FollowRate = 22, _FlightRate = 20 }),
                _DragImage = drag,
                _ColorDisabled = Alarm.WithAlpha(0.8f),
                _Target = target,
                _SfxShowed = Sounds.Source(root, "Sound", "sfx/digsite/pickaxe"),
                _SfxPickUp = "sfx/digsite/bone_pick",
                _SfxReturn = "sfx/digsite/bone_return",
                _SfxUsed = used,
            });

            SceneObject Slot(string look, Sprite frame) => root.AddIcon(look, frame, SlotSize).At(4, 4).Object;
        });
}
