/*
 * Defines how the events of a battle look and sound, and wires the results into ArenaEffects and
 * ArenaSfxManager, which follow the flow. Effects that appear at changing spots are templates:
 * Effect makes bursts that remove themselves, Floating makes signs that rise, fade and are
 * destroyed. The good tap and the confetti have fixed places on the screen and are bursts played
 * on call. Templates run on unscaled time, so they go on while the battle is slowed or halted.
 */
using static Kroxy.Content.Effects;
using static Kroxy.Content.Particles;

namespace Kroxy.Content;

/// <summary>The stars, numbers and sounds of a battle.</summary>
static class ArenaEffectLooks
{
    static readonly Color Ember = Color.Rgb(0xff7a4a);

    /// <summary>
    /// Negative gravity lets the sparkles drift upwards, out of a box whose middle is 0.7 above the
    /// origin.
    /// </summary>
    public static readonly Template Special = new("FXArenaSpecial", top =>
        Stream(top, Sparkles with { Colors = [Palette.Gold, Color.White], Gravity = -0.35f }, 8,
            ParticleShape.Box(1.4f, 1) with { Position = new(0, 0.7f) }));

    public static ParticleLook Shards =>
        Sparkles with { Colors = [Palette.Sky, Color.White], Speed = (2, 5), Gravity = 6, Size = (0.8f, 1.4f) };

    public static void Add(SceneObject root, SceneObject screen, BattleFlow flow, Camera camera)
    {
        // The flow knows its player by a more general type. The cast throws for any other kind of
        // side, so this needs a battle with an ArenaDinosManager_Player.
        var player = (ArenaDinosManager_Player)flow._Player;
        var shade = root.Add("FuryShade");
        // Field and wall are drawn in different layers, so one sheet could not darken both at the
        // right depth. The two meet at WallTop without overlapping, as a doubled strip would be
        // darker, and fade together through their parent.
        AddShade("Field", new(SortingLayers.Zoo, ArenaScene.FuryShadeOrder), bottom: ArenaScene.WallTop, top: 16);
        AddShade("Wall", new(SortingLayers.Fences, 1), bottom: -2, top: ArenaScene.WallTop);

        var tap = screen.Add("GoodTap").Scaled(100);
        var victory = screen.Add("Victory").At(0, -100).Scaled(130);
        // The defence sign starts 0.72 lower than the damage number. Both rise alike, so they keep
        // that distance and can be read together when a blow is partly blocked.
        var effects = root.Add(new ArenaEffects
        {
            _Flow = flow,
            _Player = player,
            _Camera = camera,
            _FuryShade = shade.AddInOut(0.3f).Fades(Curve.Linear).StartsOut(),
            _FuryAttack = [new(_Percent: 67, Fury(size: 0.7f)), new(_Percent: 100, Fury(size: 1.1f))],
            _FxDinoHitDino = Effect("FXArenaHit", top => Burst(top, Flip("impact", size: 0.75f), 1), stars: 5),
            _FxCriticalHit = Effect("FXArenaCritical", MightyHit, stars: 14),
            _FxMiss = Floating("FXArenaMiss", y: 0, sign => AddNumber(sign, size: 44, Palette.Night)),
            _LIDMiss = "ID_ARENA_MISS",
            _FxDamage = Floating("FXArenaDamage", y: 0, sign => AddNumber(sign, size: 76, Palette.Deep(Hue.Red))),
            _FxDefense = Floating("FXArenaDefence", y: -0.72f, ShieldNumber),
            _FxGoodTap = Burst(tap, Glow with { Sprites = ["arena;hit_flash"], Size = 0.5f, Life = 0.22f }, 1).OnCall(),
            _FxVictory = Burst(victory, Particles.Confetti, 50, ParticleShape.Box(4, 0.4f), times: [0, 0.3f]).OnCall(),
        });
        AddSounds(root, flow, player);

        // These pictures are in no object of the scene until an effect is first made, so they are
        // registered ahead. One fury is enough, since the two differ in size alone, and the plain
        // hit uses nothing that the critical one lacks.
        Template[] passing = [effects._FxCriticalHit, effects._FxDefense, effects._FuryAttack[0]._Fx];
        root.AddSpares(Pictures.UsedBy(passing.Select(effect => effect.Prototype)));

        void AddShade(string name, Sorting sorting, float bottom, float top)
        {
            // Positions count in units of 100 pixels. A sheet is placed by its middle, so the mean
            // of bottom and top goes with a height of their difference.
            var sheet = shade.Add(name).Sized(64, top - bottom).At(Screen.Center.X / 100, (bottom + top) / 2);
            sheet.Sorting = sorting;
            sheet.Add(new Image { Color = Color.Rgb(0x3a1440).WithAlpha(0.55f) });
        }
    }

    static void AddSounds(SceneObject root, BattleFlow flow, ArenaDinosManager_Player player) => root.Add(new ArenaSfxManager
    {
        _Flow = flow,
        _Player = player,
        _ButtonAttackPressed = "sfx/arena/hit_normal",
        _ButtonAttackCriticalHitPressed = "sfx/arena/hit_critical",
        _ButtonAttackCriticalMissPressed = "sfx/ui/error",
        _DinoTookDamage = ["sfx/arena/strike_1", "sfx/arena/strike_2", "sfx/arena/strike_3"],
        _DinoTookDamageShield = "sfx/arena/hit_weak",
        _DinoTookDamageShieldTotal = "sfx/arena/shield_hit",
        _DinoKilled = "sfx/arena/knock_out",
        _DinoEnterRing = "sfx/dinos/jump",
        _PlayerWon = "sfx/arena/win",
        _PlayerLost = "sfx/arena/lose",
        _CollectedRewardCoins = "sfx/ui/purchase",
        _CollectedRewardGems = "sfx/ui/upgrade",
        _FuryAttack = "sfx/arena/hit_fury",
        _FuryMiniAttack = "sfx/arena/hit_critical",
        _MissAttack = ["sfx/arena/miss_1", "sfx/arena/miss_2", "sfx/arena/miss_3"],
    });

    /// <summary>
    /// The four numbered pictures are the frames of one particle, played through during its life of
    /// 0.32 seconds.
    /// </summary>
    static ParticleLook Flip(string family, float size) => new()
    {
        Sprites = Clips.Numbered($"arena;{family}", count: 4),
        Frames = true, Life = 0.32f, Size = size, Rotation = (-15, 15),
    };

    static void MightyHit(SceneObject top)
    {
        // The first burst belongs on the top itself, because Effect looks there for the system
        // that ends the whole effect. The others need children of their own.
        Burst(top, Flip("impact", size: 1.15f), 1);
        Burst(top.Add("Swipe"), Flip("swipe", size: 1), 1);
        Burst(top.Add("Wave"), Wave with { Size = 3.6f }, 1);
    }

    /// <summary>
    /// One step above the shade over the field, so the fury glows while the field behind it is
    /// dark. The size scales rays and waves, not the stars.
    /// </summary>
    static Template Fury(float size) => Effect("FXArenaFury", top =>
    {
        Burst(top, Rays with { Size = 1.3f * size, Colors = [Ember] }, 1);
        Burst(top.Add("Waves"), Wave with { Size = 3.5f * size, Colors = [Palette.Gold] }, 1, times: [0, 0.2f]);
    }, stars: 8, new(SortingLayers.Zoo, ArenaScene.FuryShadeOrder + 1));

    static Template Effect(string name, Action<SceneObject> build, int stars, Sorting? sorting = null) => new(name, top =>
    {
        top.Sorting = sorting ?? new(SortingLayers.Effects);
        // Has to leave a particle system on the top, or the lookup two lines further down finds
        // null.
        build(top);
        Burst(top.Add("Stars"), Stars, stars);
        top.Get<ParticleSystem>()!.DestroyWhenDone = true;
        // Comes after everything is built, so that it reaches the stars and the parts made by
        // build as well.
        foreach (var part in top.GetAllInChildren<ParticleSystem>(includeInactive: true))
            part.UnscaledTime = true;   // it blooms while the fighters stand still
    });

    /// <summary>A sign that pops up over a head, rises and fades.</summary>
    static Template Floating(string name, float y, Action<SceneObject> fill) => new(name, top =>
    {
        top.Sorting = new(SortingLayers.Overlay, 1);
        // Laid out in pixels and shrunk by the clip: at a scale of 0.01, 320 by 100 becomes 3.2 by
        // 1 units.
        var sign = top.Add("Sign").Sized(320, 100);
        fill(sign);
        // The sign leaps 0.6 in the first 0.2 seconds and climbs another 0.35 in the remaining
        // 1.3. It overshoots to 1.3 times its size, begins to fade at 1.15 and is destroyed at
        // 1.5, the very end of the clip.
        var rise = new Clip("Rise", 1.5f)
            .Move(sign, (0, 0, y), (0.2f, 0, y + 0.6f), (1.5f, 0, y + 0.95f))
            .Scale(sign, (0, 0.006f), (0.1f, 0.013f), (0.24f, 0.01f))
            .Fade(sign.Add<Group>(), (1.15f, 1), (1.5f, 0))
            .At(1.5f, top.Destroy);
        top.Plays(rise, unscaledTime: true);
    });

    static Text AddNumber(SceneObject sign, float size, Color outline) =>
        sign.AddLabel("Value", Words.None, Styles.Shout with { Size = size, Outline = outline });

    static void ShieldNumber(SceneObject sign)
    {
        sign.AddIcon("Icon", "icons;defence", 56).At(-42, 0);
        // The icon ends at 160 - 42 + 28 = 146 pixels from the left, so an inset of 148 starts the
        // number right beside it, however many digits it has.
        AddNumber(sign, size: 48, Palette.Deep(Hue.Blue)).Fill(148, 0, 0, 0).Align = TextAlign.Left;
    }
}
