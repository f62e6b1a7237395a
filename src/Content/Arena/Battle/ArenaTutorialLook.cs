/*
 * Builds the dialog that explains a battle on three cards, closed by its frame or by the button at
 * its foot. For each card AddRule sets the text and returns the view above it, which AddTiming,
 * AddDefence or AddTeam then fills with a scene. The movements run on unscaled time, so they go on
 * even while the game's time scale is zero.
 */
namespace Kroxy.Content;

/// <summary>The rules of a battle on three cards, each with a picture that moves.</summary>
static class ArenaTutorialLook
{
    const float CardHeight = 300, PictureHeight = 164;

    public static void Register() => Dialogs.Register<DialogArenaTutorial>(dialog =>
    {
        var body = dialog.AddFrame("ID_ARENA_RULES", height: 1196, dialog.EvBtnClosePressed);
        AddTiming(AddRule(body, index: 0, "ID_ARENA_RULE_TIMING", "arena;bg_canyon"));
        AddDefence(AddRule(body, index: 1, "ID_ARENA_RULE_GUARD", "arena;bg_ice"));
        AddTeam(AddRule(body, index: 2, "ID_ARENA_RULE_TEAM", "arena;bg_beach"));
        body.AddFootButton("ButtonOk", Hue.Green, "ID_ARENA_RULES_OK", dialog.EvBtnClosePressed).OnEnter();
    });

    /// <summary>
    /// Cards stack downward by index: the first is pinned at 6, the second at 6 - 300 -
    /// Cards.Spacing. A further card would need a taller frame than the 1196 set in Register.
    /// </summary>
    static SceneObject AddRule(SceneObject body, int index, Words words, Sprite arena)
    {
        var card = body.AddCard($"Rule{index + 1}", Cards.Width(), CardHeight)
            .Pin(Anchor.Top, 0, 6 - index * (CardHeight + Cards.Spacing));
        card.AddParagraph("Text", words, Styles.Prose with { Size = 24 }).Fill(28, PictureHeight + 16, 28, 22);
        var view = card.Add("Picture").Across(0, PictureHeight + 36).AddScenery("View");
        view.AddPicture("Arena", arena).Scaled(0.76f).At(0, -14);
        return view;
    }

    static void AddTiming(SceneObject view)
    {
        var bar = view.Add("Bar").Sized(540, 122).Scaled(0.8f).At(-58, -8);
        var strip = ArenaBarLook.AddFrame(bar).Object;
        var marker = ArenaBarLook.AddMarker(bar);
        var flash = bar.AddPicture("Flash", "arena;hit_flash").At(128, 3).Object;
        var button = AddButton(view, Hue.Orange, "icons;power", Key.Left);
        // A key begins with its time in seconds. The marker leaves the strip's left end at 0.3 and
        // reaches x 128 at 1.6, where the flash sits, just as the button is down. If the flash is
        // moved, the marker's last key has to follow.
        view.Plays(new Clip("Timing", 3).Looping()
            .Move(marker, (0.3f, -strip.Transform.Size.X / 2, 3), (1.6f, 128, 3))
            .Scale(flash, (1.6f, 0), (1.7f, 0.6f), (2, 0))
            .Scale(button, (1.5f, 1), (1.6f, 0.85f), (1.8f, 1)), unscaledTime: true);
    }

    static void AddDefence(SceneObject view)
    {
        AddDino(view, "dino1_3", x: -170, facing: 1);
        var shield = view.AddPicture("Shield", "arena;shield").Sized(210, 150).Pin(Anchor.Bottom, -170, 0).Object;
        var attacker = AddDino(view, "dino5_3", x: 60, facing: -1);
        var button = AddButton(view, Hue.Blue, "icons;defence", Key.Right);
        // Cause comes before effect: button down at 0.3, shield full at 0.5, attacker drawn back
        // at 1.15 and forward at 1.3, shield pressed to 0.92 at 1.38. The shield is gone by 2.8,
        // so the loop of 3 seconds closes without a jump.
        view.Plays(new Clip("Defence", 3).Looping()
            .Scale(button, (0.2f, 1), (0.3f, 0.85f), (0.5f, 1))
            .Scale(shield, (0.3f, 0), (0.5f, 1), (1.3f, 1), (1.38f, 0.92f), (1.5f, 1), (2.6f, 1), (2.8f, 0))
            .Move(attacker, (1, 60, 18), (1.15f, 80, 18), (1.3f, -10, 24), (1.7f, 60, 18)), unscaledTime: true);
    }

    static void AddTeam(SceneObject view)
    {
        foreach (float x in (float[])[-130, 130])
            view.AddPicture("Pad", "arena;pad_selected").Scaled(0.7f).At(Anchor.Bottom, x, 34);
        AddDino(view, "dino2_3", x: 130, facing: 1).At(Anchor.Bottom, 130, 28);
        view.AddPicture("Plus", "ui;plus").At(-130, 6).Object
            .Add(new Bob { Reach = new(0, 6), Period = 1.2f, UnscaledTime = true });
        view.AddPicture("Hand", "ui;hand_point").Scaled(0.6f).At(-78, -26);
    }

    static SceneObject AddButton(SceneObject view, Hue hue, Sprite icon, Key key)
    {
        var button = view.AddPicture("Button", Palette.Picture("round", hue)).At(Anchor.Right, -66, 14).Object;
        button.AddIcon("Icon", icon, 64).At(0, 7);
        view.AddSlot("Key", key == Key.Left ? "ui;sign_left" : "ui;sign_right", size: 54).At(Anchor.BottomRight, -30, 28)
            .Find("Icon")!.Get<Image>()!.Tinted(Palette.Ink);
        return button;
    }

    static SceneObject AddDino(SceneObject view, string picture, float x, int facing)
    {
        // The sign is turned round because the pictures look left as drawn: facing 1 gives a scale
        // of -1 and mirrors them.
        var dino = view.AddIcon("Dino", $"dinos;{picture}", 0).Sized(160, 116).Pin(Anchor.Bottom, x, 18).Object;
        dino.Transform.Scale = new(-facing, 1);
        return dino;
    }
}
