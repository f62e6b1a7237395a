/*
 * Builds the panels around a battle and connects each to the flow, which they follow by themselves
 * afterwards. AddPreparation sets up the screen before the fight: the balance of power, the
 * selector with its slots, and the buttons to start and go back. AddBattlePanels adds the health
 * bars and the countdown, and AddProgress the count with the crown. Nearly all panels start out of
 * sight and are brought in through the fader handed to their component. Pieces added later are
 * drawn over earlier ones, so the order of the calls matters.
 */
namespace Kroxy.Content;

/// <summary>What frames a battle: the choice of the team before it, the countdown, and the health of the two who fight.</summary>
static class ArenaPanels
{
    /// <summary>For any arena: the health of the two who fight, and the countdown.</summary>
    public static void AddBattlePanels(SceneObject screen, BattleFlow flow)
    {
        AddHealth(screen, flow, flow._Player, "player", Hue.Blue, facing: 1);
        AddHealth(screen, flow, flow._Enemy, "enemy", Hue.Red, facing: -1);
        AddCountdown(screen, flow);
    }

    public static void AddProgress(SceneObject screen, BattleFlow flow)
    {
        // The boxes inside are measured on the picture at full size and shrink with it: the crown
        // of 88 pixels shows at about 49.
        var progress = screen.AddPicture("Progress", "arena;ko_panel").Scaled(0.56f).At(Anchor.Top, 0, -178).Object;
        screen.Add(new ArenaBattlePanelUI_KO
        {
            _Flow = flow,
            _Crown = progress.AddIcon("Crown", "icons;crown_gold", 0).Box(left: 36, top: 48, width: 88, height: 88),
            _Progress = progress.AddLabel("Value", Words.None, Styles.Outlined with { Size = 62 })
                .Box(left: 140, top: 54, width: 200, height: 76),
            _InOut = progress.AddInOut(0.4f).Fades().Slides(progress, 0, 200).StartsOut(),
        });
    }

    public static void AddPreparation(SceneObject screen, ArenaManager arena)
    {
        // Added before the selector, so the lesson's dark sheet covers the balance, while the
        // slots and the buttons that follow stay bright.
        AddBalance(screen, arena._Flow);
        var selector = AddSelector(screen, arena._Flow, new ArenaDinosSelector { _Arena = arena });

        // The component is made before its button, which needs its handler, and receives the fader
        // back through the out parameter. The selector gets the button's parent, the piece named
        // Size, and can scale that without touching the button or the fader.
        var start = screen.Add(new ArenaButtonStartBattle { _Flow = arena._Flow, _SfxStartBattle = "sfx/arena/battle_start" });
        selector._ButtonStart = AddStartButton(screen, "ID_ARENA_START", start.EvBtnPressed, out start._Fader)
            .Transform.Parent!;

        // Takes the tutorial that AddSelector has created, so it can't come before the selector.
        var back = screen.Add(new ArenaButtonBackToPark { _Arena = arena, _Tutorial = selector._Tutorial });
        back._Button = AddBackButton(screen, back.EvBtnPressed, out back._Fader);
    }

    /// <summary>For any arena: the places to tap and, before the first battle of all, the lesson.</summary>
    public static T AddSelector<T>(SceneObject screen, BattleFlow flow, T selector) where T : DinosSelector
    {
        // Starts out of sight and belongs to the tutorial, which decides when to darken the
        // screen.
        var dark = screen.AddShade("Dark", Palette.Night.WithAlpha(0.6f)).AddInOut(0.4f).Fades().StartsOut();
        (selector._Flow, selector._Tutorial) = (flow, screen.Add(new ArenaTutorial { _Flow = flow, _Dark = dark }));
        // The first entry is place 2 and the second place 1, so an index in this list is not a
        // place; _SlotIndex tells which one a slot stands for. Place 0, the front line, isn't
        // chosen here.
        selector._Slots = [AddSlot(screen, place: 2), AddSlot(screen, place: 1)];

        // A child of the dark sheet, so it appears and disappears with it.
        var hint = dark.Object.AddParagraph("Hint", "ID_ARENA_CHOOSE", Styles.Shout with { Size = 42 })
            .Across(400, 150, margin: 60);
        hint.Object.Add(new Pulse { Amount = 0.02f, Period = 1.4f });
        return screen.Add(selector);
    }

    public static Button AddStartButton(SceneObject screen, Words words, Action pressed, out ObjectInOutGroup fader)
    {
        // Three nested pieces share the work: the place pops in and out, Size is left for the
        // selector, and the button handles the press.
        var place = screen.Add("StartPlace").At(Anchor.Bottom, 0, 78);
        var button = place.Add("Size").AddBigButton("ButtonStart", Hue.Orange, words, pressed, width: 520)
            .WithIcon("icons;battle", seated: false).OnEnter();
        fader = place.AddInOut().Fades().Pops(place).StartsOut();
        return button;
    }

    public static Button AddBackButton(SceneObject screen, Action pressed, out ObjectInOutGroup fader)
    {
        // The Escape key does the same as a tap on the button.
        var button = screen.AddPageBack(pressed).OnEscape();
        fader = button.Object.AddInOut().Fades().StartsOut();
        return button;
    }

    static ArenaDinosSelector_Slot AddSlot(SceneObject screen, int place)
    {
        var (feet, card) = (ArenaFighters.Places[place], ArenaDinoCard.PositionOf(place, facing: 1));
        var root = screen.Add($"Slot{place}").Fill();
        // One hidden parent holds both tap areas, so the slot switches them on and off together.
        var slot = root.Add(new ArenaDinosSelector_Slot { _SlotIndex = place, _TapTarget = root.Add("Taps").Fill().Hidden() });
        // Feet are measured from the top of the screen. The area is centred 60 above them and 190
        // high, so it reaches from 155 above the feet to 35 below and takes in the body.
        slot._TapTarget.AddTapArea("Pad", slot.OnPressed).Sized(200, 190).At(Anchor.TopLeft, feet.X, 60 - feet.Y);
        // Neighbouring cards overlap by 18. At 196 - 20 = 176 wide and 178 apart, the tap areas
        // leave a gap of 2, so a tap never belongs to two places.
        var cover = slot._TapTarget.AddTapArea("Card", slot.OnPressed)
            .Sized(ArenaDinoCard.Width - 20, ArenaDinoCard.Height).At(Anchor.Bottom, card.X, card.Y);
        // Placed inside the tap area, which lies in front of the card and would otherwise keep the
        // pointer from the hints.
        slot._Names = ArenaDinoCard.AddNames(cover.Object, out slot._TotemsName);

        var marker = root.Add("Marker").At(Anchor.TopLeft, feet.X, -feet.Y);
        marker.AddPicture("Pad", "arena;pad_selected").Scaled(0.8f).Object.Add(new Pulse { Amount = 0.03f, Period = 1.2f });
        var plus = marker.AddPicture("Plus", "ui;plus").Sized(132).At(0, 84).Object;
        plus.Add(new Bob { Reach = new(0, 10), Period = 1.2f });
        plus.Add(new Pulse { Amount = 0.08f, Period = 1.2f });
        // The marker itself pops, while its pad and plus pulse on their own, so the scales
        // multiply instead of overwriting each other.
        slot._Fader = marker.AddInOut().Fades().Pops(marker).StartsOut();
        return slot;
    }

    static void AddBalance(SceneObject screen, BattleFlow flow)
    {
        var root = screen.Add("Balance").At(Anchor.Top, 0, -262);
        var bar = root.AddPicture("Bar", "arena;balance").Object;
        // Pinned at its left end, so a change of width moves the right end alone. The mark hangs
        // there and thus always shows where the two powers meet.
        var own = bar.AddPicture("Own", "arena;balance_own").Pin(Anchor.Left, 12, 0).Object;
        own.AddPicture("Mark", "arena;balance_mark").At(Anchor.Right, 0, -2);
        root.Add(new ArenaBattlePanelPowerBalance
        {
            _Flow = flow,
            _InOut = bar.AddInOut().Fades().Pops(bar).StartsOut(),
            _BalanceProgressBar = own.Transform,
            _PlayerPower = bar.AddLabel("Player", Words.None, Styles.On(Hue.Blue, 30), TextAlign.Left).Fill(32, 0, 400, 2),
            _EnemyPlayerPower = bar.AddLabel("Enemy", Words.None, Styles.On(Hue.Red, 30), TextAlign.Right).Fill(400, 0, 32, 2),
        });
    }

    /// <summary>The opponent's is the player's mirrored, so both lose health towards their heads.</summary>
    static void AddHealth(SceneObject screen, BattleFlow flow, BattleSide side, string whose, Hue hue, int facing)
    {
        var panel = screen.AddPicture($"Health{side.Object.Name}", $"arena;health_{whose}")
            .At(Anchor.Top, -182 * facing, -78).Object;
        var bars = panel.Add("Bars").Sized(234, 22).At(34 * facing, -10);
        // Flips the bars for the opponent. The name and the value hang on the panel instead, or
        // their letters would be mirrored too.
        bars.Transform.Scale = new(facing, 1);
        // Lies under the fill, so health just lost can still be seen where the fill has already
        // drawn back.
        var chip = bars.AddPicture("Chip", "arena;health_chip").Fill();
        var fill = bars.AddPicture("Fill", "arena;health_fill").Fill();
        fill.Spares.Add("arena;health_low");
        var head = panel.AddIcon("Head", null, 92).At(-120 * facing, 1);
        // Mirrored the other way round from the bars: the player's head is flipped and the
        // opponent's is not.
        head.Transform.Scale = new(-facing, 1);
        screen.Add(new ArenaBattlePanelUI
        {
            _Flow = flow,
            _Side = side,
            _InOut = panel.AddInOut(0.4f).Slides(panel, 0, 200).StartsOut(),
            _Head = head,
            _DinoName = panel.AddLabel("Name", Words.None, Styles.On(hue, 24)).Sized(228, 32).At(42 * facing, 21),
            _Health = panel.AddLabel("Value", Words.None, Styles.Caption).Sized(220, 30).At(36 * facing, -10),
            _HealthProgressBar = bars.Add(new ArenaHealthProgressBarUI
            {
                _HealthProgressbar = fill, _Full = "arena;health_fill", _Low = "arena;health_low",
            }),
            _DamageProgressBar = chip.Object.Add(new ArenaHealthDamageProgressBarUI { _HealthProgressbar = chip }),
        });
    }

    static void AddCountdown(SceneObject screen, BattleFlow flow)
    {
        var step = screen.Add("Countdown").At(0, 170);
        step.AddPicture("Burst", "arena;count_burst").Object.Add(new Spin { Period = 14 });
        // Read from right to left: the number leaps from 0.4 to 1.1, settles at 1, holds, and
        // swells to 1.15 at the end. Of the 0.7 seconds, it holds from 0.21 to 0.49, and the fade
        // takes up the last fifth.
        var backwards = Curve.Through((0, 1.15f), (0.3f, 1), (0.7f, 1), (0.84f, 1.1f), (1, 0.4f));   // a step fades out
        var leap = new ObjectInOutScale { _ScaleCurve = backwards };

        var big = Styles.Shout with { Size = 170, Capitals = true, Outline = Palette.Deep(Hue.Orange) };

        var meter = screen.Add("SpeedMeter").At(Anchor.Bottom, 0, 220);
        meter.AddPicture("Dial", "arena;speed_dial").At(0, 62);
        // An empty pivot at the foot of the needle, which is lifted by 46. Turning the arrow
        // therefore swings the needle round its foot and not round its middle.
        var arrow = meter.Add("Arrow");
        arrow.AddPicture("Needle", "arena;speed_needle").At(0, 46);
        meter.AddLabel("Caption", "ID_ARENA_WHO_FIRST", Styles.Outlined with { Size = 32 }).Sized(600, 44).At(0, -72);

        // Both curves of the meter start at 0 and end at 1. With unequal speeds the arrow first
        // draws back by 0.3, then overshoots by 0.1 and settles; with equal ones it swings to and
        // fro across 0 before it comes to rest.
        screen.Add(new ArenaStartBattleCounter
        {
            _Flow = flow,
            _Counter = step.AddLabel("Value", Words.None, big).Sized(440, 230).At(0, 4).Tinted(Color.Rgb(0xff8a3c)),
            _Fader = step.AddInOut(0.7f).Fades(Curve.Through((0, 0), (0.2f, 1))).Drives(step.Add(leap)).StartsOut(),
            _LIDFight = "ID_ARENA_FIGHT",
            _SfxCount = "sfx/arena/countdown",
            _SfxFight = "sfx/arena/countdown_go",
            _SpeedMeterFader = meter.AddInOut().Fades().Pops(meter).StartsOut(),
            _SpeedMeterArrow = arrow.Transform,
            _SpeedIcon = meter.AddIcon("Icon", "icons;speed", 50).Object,
            _AnimNotEqualSpeed = Curve.Through((0, 0), (0.2f, -0.3f), (0.6f, 1.1f), (0.8f, 0.94f), (1, 1)),
            _AnimEqualSpeed = Curve.Through((0, 0), (0.2f, 0.5f), (0.45f, -0.6f), (0.65f, 0.3f), (0.8f, -0.2f), (1, 1)),
        });
    }
}
