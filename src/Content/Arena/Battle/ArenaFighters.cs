/*
 * Builds the three fighters of a side, complete with everything that hangs on them. AddRow makes a
 * root for each place and lets AddBody add the figure and AddMarks the auras, bubbles and tags;
 * the fighter component on the root then ties body, marks and card together. Facing is 1 for the
 * player and -1 for the opponent, and every sideways offset is multiplied by it. What must move
 * with a fighter hangs on its root, while the tags hang on the side and stay put.
 */
using static Kroxy.Content.ArenaScene;
using static Kroxy.Content.Effects;

namespace Kroxy.Content;

/// <summary>A side's row: its dinosaurs on the field with all that surrounds them, and their cards on the wall below.</summary>
static class ArenaFighters
{
    /// <summary>The player's places, the front line first; the opponent's mirror them.</summary>
    public static readonly Vector2[] Places = [new(344, 838), new(236, 862), new(122, 722)];

    /// <summary>The icons of what cards can raise, in the order of the marks.</summary>
    static readonly string[] Raisable = ["health", "speed", "power", "defence"];

    /// <summary>
    /// The type parameter decides who controls the fighters. The first place gets no card, so
    /// _Panel is null there and code that uses it has to allow for that.
    /// </summary>
    public static void AddRow<T>(BattleSide side, SceneObject screen, int facing, TotemPerkContainer? perks)
        where T : ArenaDino, new() => side._Dinos = [.. Places.Select((place, index) =>
    {
        var root = side.Object.Add($"Place{index}");
        var look = root.Add("Look");
        look.Sorting = new(SortingLayers.Zoo, ByHeight: true);
        // The order matters: Behind is made first, then the figure in AddBody, and Before only in
        // the call of AddMarks. That is how rage burns behind the body and the shield lies over
        // it.
        var (behind, body) = (look.Add("Behind"), AddBody(root, look, facing));
        // Mirrors the place about the middle of the screen: x stays as it is for 1 and becomes
        // twice the middle less x for -1.
        body._Home = Spot(Screen.Center.X + facing * (place.X - Screen.Center.X), place.Y);
        return root.Add(new T
        {
            _Body = body,
            _SpriteRoot = root.Transform,
            _Marks = AddMarks(root, behind, look.Add("Before"), facing),
            _Panel = index == 0 ? null : ArenaDinoCard.Add(screen, index, facing),
            _TotemPerks = perks,
        });
    })];

    static ArenaDinoBody AddBody(SceneObject root, SceneObject look, int facing)
    {
        // The pool and the portrait share this parent, so one fader shows and hides both. The
        // auras lie outside it and have faders of their own.
        var figure = look.Add("Figure");
        var pool = figure.Add("Pool");
        pool.Add("Water").At(0, 0.07f).Add(new SpriteRenderer { Sprite = "arena;pool", PixelsPerUnit = 290 });
        // The pivot is moved to the lower edge, so the feet stay on the ground when the portrait
        // changes size, and its shadow is put back at the origin.
        var portrait = figure.AddPortrait("Portrait", youngest: 0.62f).Sized(3.3f, 3);
        (portrait.Transform.Pivot, portrait._Shadow!.AnchoredPosition) = (Anchor.Bottom, default);

        // Sits on the root and not in the look, in a layer of its own, so it isn't sorted by
        // height with the bodies.
        var dizzy = root.Add("Dizzy").Hidden();
        dizzy.Sorting = new(SortingLayers.Effects);
        dizzy.Add("Stars").At(0, 0.55f).Scaled(0.8f).Add(new SpriteRenderer { Sprite = "arena;dizzy1" })
            .Flickers("arena;dizzy", frames: 3, seconds: 0.11f);

        var mouth = root.Add("Roar");
        mouth.Sorting = new(SortingLayers.Effects);
        // Gives 10 degrees for the player and 170 for the opponent: towards the other side and
        // slightly upwards.
        var waves = Particles.Wave with { Size = 1.15f, Speed = 1.9f, Direction = 90 - 80 * facing };

        return root.Add(new ArenaDinoBody
        {
            _Gameplay = Shared.Gameplay,
            _Portrait = portrait,
            _SortingGroup = look.Add<SortingGroup>(),
            _Fader = figure.AddInOut(0.2f).Fades().Pops(figure),
            _Dizzy = dizzy,
            _Pool = pool.Transform,
            _FxEpickDino = ArenaEffectLooks.Special,
            _FxRoar = Burst(mouth, waves, 1, times: [0, 0.15f, 0.3f]).OnCall(),
            _Facing = facing,
            _RowScale = 0.64f,
        });
    }

    static ArenaDinoMarks AddMarks(SceneObject root, SceneObject behind, SceneObject before, int facing)
    {
        var rage = behind.Add("Rage");
        var flames = rage.Add("Flames").Add(new SpriteRenderer { Sprite = "arena;rage1" });
        flames.Transform.Scale = new(0.29f, 0.37f);
        flames.Flickers("arena;rage", frames: 2, seconds: 0.16f);
        var shield = before.Add("Shield");
        shield.Add("Dome").Add(new SpriteRenderer { Sprite = "arena;shield" }).Transform.Scale = new(0.33f, 0.42f);

        var overhead = root.Add("Overhead");
        // The signs go with the fighter's head. The tags are children of the side, so they keep
        // their place when the fighter leaps forward.
        var (signs, tags) = (AddSigns(overhead, "Signs"), AddSigns(root.Parent!, "Tags"));
        // 32 pixels below the feet of the front line, as Spot counts y downwards, and 170 from the
        // middle. All three fighters of a side have their own tags at this one spot, so those of
        // two would cover each other.
        tags.Transform.Position = Spot(x: Screen.Center.X - 170 * facing, y: Places[0].Y + 32);
        // Power hangs on the side towards the opponent, defence on the one away from it.
        var power = AddBubble(signs, "Power", "arena;bubble_power", Hue.Orange, x: 62 * facing, out var powerValue);
        var defence = AddBubble(signs, "Defence", "arena;bubble_defence", Hue.Blue, x: -62 * facing, out var defenceValue);
        var waiting = signs.Add("Waiting").At(40 * facing, 20).Scaled(1.4f);
        waiting.AddPicture("Dots", "effects;bubble-dots").At(0, 20).Object.Add(new Bob { Reach = new(0, 3), Period = 1.1f });
        var raised = AddSigns(root, "Feet").AddRow("Raised", spacing: 4).At(0, 16);

        // The icons follow the order of Raisable, in which speed comes before power. The values of
        // a card have these two the other way round, so an index from one list doesn't fit the
        // other.
        return root.Add(new ArenaDinoMarks
        {
            _DefenseSprite = Appears(shield),
            _FxDinoInRage = Appears(rage),
            _FxFasterDino = Appears(AddTag(tags, "Faster", "icons;speed", "ID_ARENA_FIRST")),
            _RageTag = Appears(AddTag(tags, "Raging", "icons;fury", "ID_ARENA_RAGE")),
            _IconWaiting = Appears(waiting),
            _RootCollectedPower = power,
            _CollectedPowerValue = powerValue,
            _RootCollectedDefense = defence,
            _CollectedDefenseValue = defenceValue,
            _PUpIcons = [.. Raisable.Select(value => raised.AddIcon("Icon", $"icons;{value}", 40).Object)],
            _PUpIconsFader = Appears(raised),
            _Auras = [behind.Transform, before.Transform],
            _Overhead = overhead.Transform,
            _FxDefenseDestroyed = AddShieldEffect(overhead, ArenaEffectLooks.Shards, 22),
            _FxTotalDefense = AddShieldEffect(overhead, Particles.Wave with { Size = 3.4f, Colors = [Palette.Sky] }, 1),
            _SfxShieldUp = "sfx/arena/shield_up",
        });
    }

    /// <summary>Counts in pixels, like a canvas.</summary>
    static SceneObject AddSigns(SceneObject parent, string name)
    {
        // A hundredth turns pixels into the units of the field.
        var signs = parent.Add(name).Scaled(0.01f);
        signs.Sorting = new(SortingLayers.Overlay);
        return signs;
    }

    /// <summary>
    /// Every mark begins out of sight and has to be shown by ArenaDinoMarks.
    /// </summary>
    static ObjectInOutGroup Appears(SceneObject piece) => piece.AddInOut(0.22f).Fades().Pops(piece).StartsOut();

    static ObjectInOutGroup AddBubble(SceneObject signs, string name, Sprite picture, Hue hue, float x, out Text value)
    {
        var bubble = signs.AddPicture(name, picture).At(x, 72).Object;
        // The same box as on the bubble of the timing bar, since both use the same pictures.
        value = bubble.AddLabel("Value", Words.None, Styles.On(hue, 40)).Box(left: 16, top: 42, width: 88, height: 54);
        Burst(bubble.Add("Stars").Scaled(60), Particles.Stars with { Life = 0.5f }, 7, ParticleShape.Ring(0.9f));
        return Appears(bubble);
    }

    static SceneObject AddTag(SceneObject tags, string name, Sprite icon, string textId)
    {
        var tag = tags.AddPlate(name, icon, out var words, width: 220);
        // Sets the words from their id, so the tag needs no text from its caller.
        words.Object.Add(new LocalizationText { _TextID = textId });
        words.Style = Styles.Caption with { Size = 24 };
        return tag;
    }

    static ParticleSystem AddShieldEffect(SceneObject overhead, ParticleLook look, int count)
    {
        // Lowered from the overhead to about the middle of the body, which the shield surrounds.
        var at = overhead.Add("ShieldEffect").At(0, -0.7f);
        at.Sorting = new(SortingLayers.Effects);
        // Many shards start from a ring, like the rim of the shield. A single wave would begin off
        // centre there, so it takes the default shape.
        return Burst(at, look, count, count > 1 ? ParticleShape.Ring(1.1f) : default).OnCall();
    }
}
