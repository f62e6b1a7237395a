/*
 * Builds the incubator machine and the IncubatorDevice that runs it. Build makes the device first,
 * then the empty, working, ready and hatched states between the back picture and the casing, so
 * that the egg lies behind glass. Each state brings its own head and display through Mood, while
 * the lid, the dial and the red light belong to the casing and stay through all states. The lid
 * follows the animator's "Occupied" flag.
 */
using static Kroxy.Content.IncubatorScene;

namespace Kroxy.Content;

/// <summary>A tin brachiosaur that holds a lamp over a glass egg. Places are pixels from the ground between its feet.</summary>
static class IncubatorMachine
{
    internal const float EggHeight = 376, EggSize = 1.1f, ButtonHeight = -71;

    const float LidOpen = -72;

    /// <summary>
    /// "Closing" and "Opening" can be left only at their end. If "Occupied" goes off while the lid
    /// is closing, it still shuts, passes through "Working" and then opens.
    /// </summary>
    static readonly AnimatorController Lid = new AnimatorController()
        .State("Open").State("Closing").State("Working").State("Opening")
        .Go("Open", "Closing", When.On("Occupied")).Go("Closing", "Working", When.Ended)
        .Go("Working", "Opening", When.Off("Occupied")).Go("Opening", "Open", When.Ended);

    public static IncubatorDevice Build(KroxyIncubatorPage page, SceneObject root)
    {
        var device = root.Add(new IncubatorDevice
        {
            _Gameplay = Shared.Gameplay,
            _IncubationPage = page,
            _SfxOpenDoor = "sfx/park/door",
            _DelayShowSpeedUp = 1,
            _DropPoint = root.Add("DropPoint").At(0, EggHeight - 50).Transform,
        });
        Glue(root, "rooms;incubator_back");
        // The only state that starts visible; the others are built hidden.
        device._StateEmpty = Empty(root.Add("Empty"));
        device._StateIncubating = Working(device, root.Add("Working").Hidden());
        IncubatorHatching.Build(device, root);
        Casing(device, root.Add("Casing"));
        return device;
    }

    /// <summary>The head with its lamp, and the words on the belly's display.</summary>
    internal static Text Mood(SceneObject state, string mood, Words display)
    {
        // An empty machine has no light, so only the other moods need a picture for it.
        if (mood != "empty") Glue(state, "rooms;incubator_light").Object.Add(new Pulse { Amount = 0.015f });
        // The lamp's offset undoes the neck's position, so the picture stays where it was drawn on
        // the canvas but sways about the neck's joint. Both pairs of numbers must change together.
        var neck = state.Add("Neck").At(-124, 690);
        neck.Sorting = Face;
        neck.Add(new Sway { Degrees = 2, Period = mood == "ready" ? 1.2f : 4 });
        Glue(neck, $"rooms;incubator_lamp_{mood}", 124, -690);

        var label = state.AddLabel("Display", display, Styles.Outlined with { Size = 34 }).At(0, 134).Sized(200, 60);
        label.Object.Sorting = Face;
        return label;
    }

    static SceneObject Empty(SceneObject state)
    {
        var target = state.Add("Target").At(0, EggHeight);
        target.Add(new Pulse { Amount = 0.04f, Period = 1.6f });
        // The same trick with the egg's height: the target pulses about its own middle, not about
        // the ground.
        Glue(target, "rooms;incubator_target", 0, -EggHeight);
        Mood(state, "empty", "ID_INCUBATOR_EMPTY");
        return state;
    }

    static SceneObject Working(IncubatorDevice device, SceneObject state)
    {
        // The display starts without words, since here it shows the timer.
        device._TimerText = Mood(state, "working", Words.None);
        device._IncubatingEggImage = Glue(state, "eggs;plain", 0, EggHeight).Scaled(EggSize);
        device._IncubatingEggImage.Object.Add(new Sway { Degrees = 2, Period = 3 });
        var steam = Particles.Puffs with { Direction = (70, 95), Life = (0.9f, 1.3f), Speed = 1.2f, Size = (0.5f, 0.7f) };
        Effects.Stream(state.Add("Steam").At(320, 345).Scaled(100), steam, 1.4f);

        var button = state.AddButton("ButtonSpeedUp", Hue.Yellow, "ID_EGG_SPEED_UP", device.onSpeedUp, width: 420)
            .At(0, ButtonHeight);
        // Of the button's 420 pixels the label gets 32 to 264, the gem, 54 wide around 290, takes
        // 263 to 317, and the price runs from 318 to 392. Another width or a larger gem means new
        // margins for all three.
        button.Label.Fill(32, 16, 156, 32);
        button.Inside.AddIcon("Gem", "icons;gem", 54).At(Anchor.Right, -130, 8);
        var gems = button.Inside.AddLabel("Price", Words.None, Styles.On(Hue.Yellow)).Fill(318, 16, 28, 32);
        device._SpeedUpPrice = button.Object.Add(new PriceTag { _Colors = Shared.Colors, _Gems = gems }).Dims(button);
        device._ButtonSpeedUpInOut = button.Object.AddInOut(0.35f).Grows(button.Object);
        return state;
    }

    static void Casing(IncubatorDevice device, SceneObject casing)
    {
        casing.Sorting = IncubatorScene.Casing;
        Glue(casing, "rooms;incubator_glass");
        // The hinge starts turned open, to match the animator's first state, and the lid's offset
        // undoes its position so that it swings about this point.
        var hinge = casing.Add("Hinge").At(152, 314).Turned(LidOpen);
        Glue(hinge, "rooms;incubator_lid", -152, -314);
        Glue(casing, "rooms;incubator_front");
        Glue(casing, "rooms;incubator_dial", -168, 140);
        var needle = Glue(casing, "rooms;needle", -168, 140).Turned(120);
        // Turns a share of 0 to 1 into a sweep of 240 degrees: 0 gives 120, where the needle was
        // placed, 0.5 gives 0 and 1 gives -120.
        device._Progress.Add(share => needle.Transform.Rotation = 120 - 240 * share);
        device._IncubatingRedDotLight = Glue(casing, "rooms;signal_red", 168, 140).Hidden().Object;

        // "Open" and "Working" merely hold the hinge still. "Closing" bounces once by 5 degrees
        // before it rests. "Opening" waits, rattles by the same 5 and swings only from 0.5 s on,
        // which is when the door is heard; it goes 6 too far and settles at 1.4 s.
        casing.Add<ClipPlayer>()
            .Add(new Clip("Open", 0.1f).Turn(hinge, (0, LidOpen)))
            .Add(new Clip("Closing").Turn(hinge, (0, LidOpen), (0.5f, 0), (0.62f, -5), (0.74f, 0)))
            .Add(new Clip("Working", 0.1f).Turn(hinge, (0, 0)))
            .Add(new Clip("Opening").Turn(hinge, (0.2f, 0), (0.35f, -5), (0.5f, 0), (1.1f, LidOpen - 6), (1.4f, LidOpen))
                .At(0.5f, () => KroxySfxManager.PlayOnceSfx("sfx/park/door")));
        device._Door = casing.Add(new Animator { Controller = Lid });
    }
}
