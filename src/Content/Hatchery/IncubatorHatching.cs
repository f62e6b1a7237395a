/*
 * Builds the machine's last two states, "Ready" and "Hatched", both hidden at first, and hands
 * their parts to the device and its IncubatorHatchling. A tap on the egg or the button calls
 * OnOpenEgg. The "Open" clip shakes the egg, calls Crack on the way and ends with
 * OnOpeningEggCompleted. In the other state the "Burst" clip throws off the lid, lifts the
 * hatchling out of the shell and brings up the collect button.
 */
using static Kroxy.Content.IncubatorMachine;
using static Kroxy.Content.IncubatorScene;

namespace Kroxy.Content;

/// <summary>A ready egg rocks, cracks and looks at the player; then its lid flies off, and there is the hatchling.</summary>
static class IncubatorHatching
{
    /// <summary>
    /// LidSeconds has to outlast the machine's "Opening" clip, whose last key is at 1.4 s. Change
    /// the two together.
    /// </summary>
    const float LidSeconds = 1.5f, BurstAt = 2.3f, HeadHeight = 428;

    public static void Build(IncubatorDevice device, SceneObject machine)
    {
        // Must be set before Ready and Hatched run, as both read it back from the device.
        var hatchling = device._Hatchling = machine.Add<IncubatorHatchling>();
        hatchling._StateReadyAndOpenSpecialDinoGlow = Rays(machine, Color.Rgb(0xff9df0), size: 900).Hidden();
        device._StateReady = Ready(device, machine.Add("Ready").Hidden());
        device._StateReadyAndOpen = Hatched(device, machine.Add("Hatched").Hidden());
    }

    static SceneObject Ready(IncubatorDevice device, SceneObject state)
    {
        var hatchling = device._Hatchling;
        Awake(state, "ID_INCUBATOR_READY");
        // The pivot is 110 below the egg's origin and the egg is put 110 above the pivot, so the
        // egg still sits at EggHeight but rocks on its foot instead of spinning about its middle.
        var rocker = state.Add("Rocker").At(0, EggHeight - 110);
        hatchling._StateReadyEgg = Glue(rocker, "eggs;plain", 0, 110).Scaled(EggSize);
        state.AddTapArea("EggButton", device.OnOpenEgg).At(0, EggHeight).Sized(260, 300);

        // The button springs up only when the lid is open and a press would count.
        var button = state.AddButton("ButtonOpen", Hue.Orange, "ID_EGG_OPEN", device.OnOpenEgg, width: 360)
            .At(0, ButtonHeight).OnEnter();
        state.Plays(new Clip("Offer")
            .Active(button.Object, (0, false), (LidSeconds, true))
            .Scale(button.Object, (LidSeconds, 0), (LidSeconds + 0.3f, 1)).Eased(Curve.Overshoot));

        // The shakes grow from 7 to 17 degrees. Each lasts 0.45 s, so they end at 0.45, 1.05 and
        // 2.2, before the next one starts; overlapping them would put the keys out of order. The
        // egg then swells until BurstAt, when the device is told.
        var open = new Clip("Open").Active(button.Object, (0, false))
            .Turn(rocker, [.. Shake(0, 7), .. Shake(0.6f, 12), .. Shake(1.75f, 17)])
            .Stretch(rocker, (1.05f, 1, 1), (1.12f, 0.94f, 1.1f), (1.25f, 1, 1), (2.05f, 1, 1), (BurstAt, 1.16f, 0.84f))
            .At(1.1f, hatchling.Crack).At(BurstAt, device.OnOpeningEggCompleted)
            .At(BurstAt, () => KroxySfxManager.PlayOnceSfx("sfx/dinos/hatch"));
        // Three of the sounds fall on the first swing of a shake, 0.1 s after its start; the one
        // at 1.1 goes with Crack.
        foreach (float time in (float[])[0.1f, 0.7f, 1.1f, 1.85f])
            open.At(time, () => KroxySfxManager.PlayOnceSfx("sfx/dinos/egg_crack"));
        // One shake of 0.45 s in a loop of 1.5 s leaves the egg still for about a second between
        // stirs.
        hatchling._EggAnimation = rocker.Add(new ClipPlayer { PlayOnShow = true }
            .Add(new Clip("Rock", 1.5f).Looping().Turn(rocker, Shake(0, 6))).Add(open));
        return state;
    }

    static SceneObject Hatched(IncubatorDevice device, SceneObject state)
    {
        var hatchling = device._Hatchling;
        Awake(state, "ID_INCUBATOR_HATCHED");
        hatchling._StateReadyAndOpenDinoGlow = Rays(state, Palette.Gold, size: 700);
        hatchling._Back = Glue(state, "eggs;plain_back", 0, EggHeight).Scaled(EggSize);
        // Added between the back and the front of the shell, so the head comes up out of the egg
        // and not before or behind it.
        var neck = state.Add("Hatchling").At(-6, HeadHeight);
        hatchling._StateReadyAndOpenDino = Glue(neck, "dino_heads;dino1").Scaled(1.15f);
        hatchling._StateReadyAndOpenDino.Centered = true;
        hatchling._StateReadyAndOpenDino.Object.Add(new Sway { Degrees = 6, Period = 1.8f });
        hatchling._StateReadyAndOpenEgg = Glue(state, "eggs;plain_front", 0, EggHeight).Scaled(EggSize);

        // Lid, sign and button are sorted with the machine's face, or the casing's glass would
        // cover them.
        var front = state.Add("Front");
        front.Sorting = Face;
        var lid = hatchling._Lid = Glue(front, "eggs;plain_top", 0, EggHeight).Scaled(EggSize);
        var sign = front.AddSection("Species", Words.None, width: 440).At(0, 228);
        hatchling._Name = sign.Find("Label")!.Get<Text>()!;
        // Particles are measured in small units but the canvas in pixels; scaled by 100, the disc
        // of 0.4 becomes 40 pixels.
        var party = front.Add("Party").At(0, HeadHeight).Scaled(100);
        Effects.Burst(party, Particles.Confetti, 50, ParticleShape.Disc(0.4f));
        Effects.Burst(party.Add("Stars"), Particles.Stars with { Speed = (5, 9) }, 16, ParticleShape.Disc(0.4f));
        var button = front.AddButton("ButtonCollect", Hue.Green, "ID_EGG_COLLECT", device._IncubationPage.onCollectDino,
            width: 360)
            .At(0, ButtonHeight).OnEnter();

        // The neck starts small at the egg's height, rises 40 past HeadHeight and settles there,
        // while the lid flies up and left and fades as it falls. Sign and button grow later so
        // that the hatchling is seen first.
        state.Plays(new Clip("Burst")
            .Move(lid.Object, (0, 0, EggHeight), (0.35f, -190, EggHeight + 300), (0.9f, -420, EggHeight + 60))
            .Turn(lid.Object, (0, 0), (0.9f, 200)).Fade(lid, (0.6f, 1), (0.9f, 0))
            .Move(neck, (0, -6, EggHeight), (0.25f, -6, HeadHeight + 40), (0.5f, -6, HeadHeight))
            .Scale(neck, (0, 0.6f), (0.25f, 1.2f), (0.5f, 1))
            .Scale(sign, (0.3f, 0), (0.6f, 1)).Eased(Curve.Overshoot)
            .Scale(button.Object, (0.5f, 0), (0.8f, 1)).Eased(Curve.Overshoot));
        return state;
    }

    static void Awake(SceneObject state, Words display)
    {
        Mood(state, "ready", display);
        // Lies on the same spot as the casing's red light, but in a higher sorting order, so it
        // covers it.
        Glue(state, "rooms;signal_green", 168, 140).Object.Sorting = Face;
    }

    static SceneObject Rays(SceneObject parent, Color color, float size) =>
        parent.AddRays(size, period: 14, color).At(0, HeadHeight - 30).Object;

    /// <summary>
    /// Swings out, back to the other side, half as far again and to rest: Shake(0.6, 12) gives 0 at
    /// 0.6, 12 at 0.7, -12 at 0.82, 6 at 0.94 and 0 at 1.05.
    /// </summary>
    static (float, float)[] Shake(float start, float degrees) =>
        [(start, 0), (start + 0.1f, degrees), (start + 0.22f, -degrees), (start + 0.34f, degrees / 2), (start + 0.45f, 0)];
}
