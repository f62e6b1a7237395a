/*
 * Builds the boxes that new dinosaurs arrive in, a crate and a tank, from one method that differs
 * by picture and a wet flag. The animator goes from Shut to Fidget once Initialized is on, and to
 * Open from any state by trigger; Open has no way out. The Open clip takes its times from the
 * constants of the box component, so that picture, sound and sorting change at the moments its
 * code names.
 */
using static Kroxy.Content.Particles;
using static Kroxy.Dinos.KroxyParkCellObject_CageDinoBox;
using static Kroxy.Engine.ParticleShape;

namespace Kroxy.Content;

/// <summary>The crate and the tank of new dinosaurs: they fidget until they are tapped, then rattle, burst and fade.</summary>
public static class DinoBoxes
{
    /// <summary>
    /// Each has to match the folder and template name in Register.
    /// </summary>
    public const string CratePath = "Dinos/DinoBox", TankPath = "Dinos/DinoBoxWater";

    /// <summary>
    /// The lid jumps 0.15 seconds before the burst. SecondsToBurst has to stay above 0.32, or the
    /// stretch keys in Open, at 0.12 and at LidJumps - 0.05, would no longer be in order.
    /// </summary>
    const float Size = 1.25f, LidJumps = SecondsToBurst - 0.15f, Gone = SecondsToBurst + SecondsToVanish;

    static readonly Sorting BeforeTheGlitter = new(SortingLayers.Effects, 1), Underfoot = new(SortingLayers.Zoo, -1);

    static readonly AnimatorController Moods = new AnimatorController()
        .Still("Shut").State("Fidget").State("Open")
        .Go(AnimatorController.Any, "Open", When.Trigger("Open")).Go("Shut", "Fidget", When.On("Initialized"));

    public static void Register()
    {
        Resources.Register("Dinos", new Template("DinoBox", root => Build(root, "cage;crate", wet: false)));
        Resources.Register("Dinos", new Template("DinoBoxWater", root => Build(root, "cage;tank", wet: true)));
    }

    static void Build(SceneObject root, string picture, bool wet)
    {
        root.Sorting = new(SortingLayers.Zoo, Order: 1);
        var stand = root.Add("Stand").At(0, -0.4f);
        if (wet) stand.Add(new Bob { Reach = new(0, 0.07f) });
        var glow = Scenery.Put(stand, "effects;rays", 0, 0.75f, 1.05f);
        glow.Add(new Spin { Period = -16 });
        // The size sits on a parent because the clips write the body's own scale around 1; set on
        // the body, 1.25 would be lost with the first key.
        var body = Scenery.Put(stand.Add("Size").Scaled(Size), picture, 0, 0);
        var hints = body.Add("Hints");

        // Hints and glow go at the very start of the opening; the hints would otherwise rattle
        // along with the body.
        var open = Open(root, body, picture, wet).Active(hints, (0, false)).Active(glow, (0, false));
        root.Add<ClipPlayer>().Add(Fidget(body)).Add(open);
        root.Add(new KroxyParkCellObject_CageDinoBox
        {
            _Collider = root.Add(new BoxCollider { Box = Rect.Around(new(0, 0.45f), new(2.5f, 2)) }),
            _Animator = root.Add(new Animator { Controller = Moods }),
            _OpenFX = [Burst(stand.Add("Burst", active: false), wet)],
            _DinosNoRoot = Hints.Count(hints, 0.72f, 1.15f, out var number),
            _DinosNo = number,
            _AchievementMarker = Hints.GoalMarker(hints, -0.72f, 1.15f),
            _TutorialArrowPoint = stand.Add("ArrowPoint").At(0, 1.8f).Transform,
        });
    }

    /// <summary>Somebody in there wants out.</summary>
    static Clip Fidget(SceneObject body) => new Clip("Fidget", 2.4f).Looping()
        .Stretch(body, (0, 1, 1), (0.14f, 1.09f, 0.88f), (0.28f, 0.94f, 1.1f), (0.46f, 1, 1), (0.54f, 1.08f, 0.9f), (0.7f, 1, 1))
        .Move(body, (0.14f, 0, 0), (0.33f, 0, 0.2f), (0.5f, 0, 0))
        .Turn(body, (0.9f, 0), (1, 5), (1.12f, -5), (1.24f, 3), (1.36f, 0));

    static Clip Open(SceneObject root, SceneObject body, string picture, bool wet)
    {
        var looks = body.Get<SpriteRenderer>()!;
        // Nine swings that grow and change sides: 0, -1.2, 2.4, -3.6 and so on to 9.6 degrees,
        // evenly spread up to the jump of the lid, where a last key sets the box upright.
        var rattle = Enumerable.Range(0, 9).Select(i => (i * LidJumps / 9, i * (i % 2 == 0 ? 1.2f : -1.2f)));
        AudioClip creak = "sfx/mine/crate_open", cheer = "sfx/park/gift_open";
        return new Clip("Open")
            .Move(body, (0, 0, 0))
            .Turn(body, [.. rattle, (LidJumps, 0)])
            .Stretch(body, (0, 0.92f, 0.92f), (0.12f, 1, 1), (LidJumps - 0.05f, 1.15f, 0.8f), (LidJumps + 0.06f, 0.95f, 1.2f),
                (SecondsToBurst + 0.05f, 1.12f, 0.85f), (SecondsToBurst + 0.25f, 1, 1))
            .Frames(looks, (0, picture), (LidJumps, $"{picture}-open1"), (SecondsToBurst, $"{picture}-open2"))
            .Step(place => root.Sorting = place, (0, BeforeTheGlitter), (SecondsToBurst, Underfoot))
            .Fade(looks, (wet ? SecondsToBurst + 0.2f : Gone - 1.2f, 1), (wet ? SecondsToBurst + 0.7f : Gone - 0.2f, 0))
            .At(0.02f, () => KroxySfxManager.PlayOnceSfx(creak))
            .At(LidJumps, () => KroxySfxManager.PlayOnceSfx(cheer));
    }

    /// <summary>
    /// Stars and bits are children of the object that carries the wave, and the wave's system is
    /// the one returned. Build adds that object inactive, to be switched on for the opening.
    /// </summary>
    static ParticleSystem Burst(SceneObject at, bool wet)
    {
        at.Sorting = new(SortingLayers.Effects);
        at.Transform.LocalPosition = new(0, 0.6f);
        Effects.Burst(at.Add("Stars"), Stars with { Direction = (10, 170) }, 14, Disc(0.3f));
        var bits = wet ? Drops with { Direction = (20, 160) } : Puffs with { Speed = (2, 3.2f) };
        Effects.Burst(at.Add("Bits"), bits, 16, Ring(0.5f));
        return Effects.Burst(at, Wave with { Size = 3 }, 1);
    }
}
