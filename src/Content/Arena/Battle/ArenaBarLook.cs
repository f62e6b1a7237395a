/*
 * Assembles what the player times a blow with, and hands the pieces to the components that run it.
 * AddBar stacks three lines and a marker under one fading parent; each line comes from AddLine,
 * which sets a strip of ranges into AddFrame and adds a seat, a bubble and three hit marks.
 * AddControls adds the comment and two round buttons that start disabled and out of sight. Finish
 * works on the data instead, giving a range the tile it is drawn with.
 */
using static Kroxy.Arena.ArenaHitData;

namespace Kroxy.Content;

/// <summary>The timing bar on the wall, the word above it and the two buttons below.</summary>
static class ArenaBarLook
{
    /// <summary>
    /// Kept free at the right end of a line for the seat and its bubble, in the pixels of the line.
    /// </summary>
    const float BubbleRoom = 104;

    /// <summary>The ids of the ranges end in their kind. The late one and the end of the bar are weak again.</summary>
    public static void Finish(ArenaDinoPowerRange range)
    {
        // Takes the second part of the name, so a name without an underscore throws here. Where no
        // picture is found for the kind, the weak tile stands in.
        range._Tile = Pictures.Find($"arena;range_{range.AssetName.Split('_')[1]}") ?? "arena;range_weak";
        range._HitColor = range._Color;
    }

    public static ArenaAttackUI AddBar(SceneObject screen)
    {
        // The marker is added after the three lines and so lies over them. The scales 1, 0.86 and
        // 0.66 stand in the order of the slots, so a further line needs a further scale.
        var root = screen.Add("TimingBar").At(Anchor.Bottom, 0, 286);
        var lines = root.Add("Lines");
        return root.Add(new ArenaAttackUI
        {
            _InOut = lines.AddInOut().Fades().Slides(lines, 0, -60).StartsOut(),
            _AttackSlots = [AddLine(lines, "Line1"), AddLine(lines, "Line2"), AddLine(lines, "Line3")],
            _LineScales = [1, 0.86f, 0.66f],
            _LineSize = new(734, 104),
            _Marker = AddMarker(lines).Add(new ArenaAttackUIMarker { _SfxStart = "sfx/arena/marker_start" }),
            _DelayToStartMarker = 0.45f,
        });
    }

    public static void AddControls(SceneObject screen, BattleFlow flow, ArenaDinosManager_Player side)
    {
        var comment = screen.AddLabel("Comment", Words.None, Styles.Shout with { Size = 46, Capitals = true })
            .Sized(700, 64).At(Anchor.Bottom, 0, 416);
        screen.Add(new ArenaAttackComment
        {
            _Side = side,
            _Text = comment,
            _Fader = comment.Object.AddInOut(0.2f).Fades().Grows(comment.Object).StartsOut(),
            _DelayToHideText = 1.1f,
        });

        AddButton("ButtonHit", Hue.Orange, "icons;power", "ID_ARENA_HIT", x: -150, EAttackType.DAMAGE, Key.Left);
        AddButton("ButtonGuard", Hue.Blue, "icons;defence", "ID_ARENA_GUARD", x: 150, EAttackType.DEFENSE, Key.Right);

        void AddButton(string name, Hue hue, Sprite icon, Words words, float x, EAttackType kind, Key key)
        {
            // The component comes first because the button calls its method. It listens to _Down
            // instead of _Pressed, so a hit counts from the moment the finger lands, which matters
            // for timing.
            var hit = screen.Add(new ArenaButtonHit { _AttackType = kind, _Key = key, _Flow = flow, _Side = side });
            // The place fades and slides, while the button inside it keeps a position and a press
            // shift of its own. The two movements would otherwise disturb each other.
            var root = screen.Add($"{name}Place").At(Anchor.Bottom, x, 94);
            hit._Button = AddRoundButton(root, name, hue, icon, words).Disabled();
            hit._Button._Down.Add(hit.EvBtnPressed);
            hit._Fader = root.AddInOut().Fades().Slides(root, 0, -120).StartsOut();
        }
    }

    /// <summary>Silent: the bar has its own sounds.</summary>
    public static Button AddRoundButton(SceneObject parent, string name, Hue hue, Sprite icon, Words words)
    {
        var button = parent.AddPictureButton(name, Palette.Picture("round", hue)).Sized(182, 195);
        // Emptying both lists is what silences the button. It drops every other handler in them
        // too, so a caller adds its own afterwards.
        button._Pressed.Clear();
        button._Refused.Clear();
        button.PressShift = 11;
        button.Inside.AddIcon("Icon", icon, 100).At(0, 27);
        button.Inside.AddLabel("Label", words, Styles.Button(hue, 30)).Sized(170, 40).At(0, -36);
        return button;
    }

    public static SceneObject AddMarker(SceneObject parent)
    {
        var marker = parent.Add("Marker");
        marker.AddPicture("Needle", "arena;marker").At(0, 10);
        return marker;
    }

    /// <summary>Returns the strip; whatever is added to it lies under the frame's rim.</summary>
    public static ArenaRangeStrip AddFrame(SceneObject frame)
    {
        // Back, strip and cover have to be added in this order, since later pieces are drawn over
        // earlier ones. The strip begins with the easy ranges, so it has something to show before
        // others are set.
        frame.AddPicture("Back", "arena;timing").Fill();
        var strip = frame.Add("Ranges").Fill(27, 32, 27, 38)
            .Add(new ArenaRangeStrip { _Ranges = Economy.Named<ArenaDinoPowerRangeContainer>("easy") });
        frame.AddPicture("Cover", "arena;timing_cover").Fill();
        return strip;
    }

    static ArenaAttackLine AddLine(SceneObject lines, string name)
    {
        var root = lines.Add(name);
        // The inset on the right is 104 - 10 = 94, so the frame reaches 10 pixels into the room of
        // the bubble. The negative insets let it stand out 9 pixels above and below the line.
        var strip = AddFrame(root.Add("Frame").Fill(0, -9, BubbleRoom - 10, -9));
        var fill = strip.Object.AddSheet("Passed", Color.White).Fill(0, 43, 0, 0);
        // Its group fades from 1 to 0, the other way round from the rest: fully in, the shade is
        // gone and the line is bright; fully out, it darkens the line.
        var shade = strip.Object.AddSheet("Shade", Palette.Night.WithAlpha(0.62f)).Object;

        // The middle of the room kept free: 104 / 2 = 52 pixels in from the right edge.
        var seat = root.Add("Seat").At(Anchor.Right, -BubbleRoom / 2, 2);
        seat.AddPicture("Socket", "ui;seat").Sized(92).Tinted(Palette.Night.WithAlpha(0.35f));
        seat.AddIcon("Hand", "ui;hand_point", 54).Alpha = 0.8f;
        var taps = seat.AddLabel("Taps", Words.None, Styles.Outlined with { Size = 38 }).Sized(40, 50).At(24, -18);
        var trail = Effects.Stream(seat.Add("Trail").Scaled(100), Particles.Sparkles with { Life = 0.4f }, 70,
            ParticleShape.Disc(0.35f), seconds: 0.45f).OnCall();
        // Sparks already in the air stay where they were born when the seat moves, which is what
        // draws a trail.
        trail.WorldSpace = true;
        var bubble = seat.Add("Bubble");
        var face = bubble.AddPicture("Face", "arena;bubble_power").At(0, 3);
        // The face opens with the power picture and may be changed to this one, which nothing else
        // in the line shows.
        face.Spares.Add("arena;bubble_defence");
        return root.Add(new ArenaAttackLine
        {
            _PowerRangesAttackSlot = strip,
            _FillAttackSlot = fill,
            _NumHits = taps,
            _FxCollected = trail,
            _FxActivated = Effects.Burst(strip.Object.Add("Start").At(Anchor.Left, 0, 0).Scaled(80),
                Particles.Sparkles with { Speed = (1, 2), Life = 0.45f }, 9).OnCall(),
            _Activated = shade.Add(new ObjectInOutGroup { _TimeInOut = 0.15f }).Fades(Curve.Through((0, 1), (1, 0))),
            _HitMarkers = [.. Enumerable.Range(0, 3).Select(_ => AddHitMark(root))],
            _Bubble = bubble.AddInOut(0.22f).Grows(bubble),
            _AttackTypeIcon = face,
            _AttackTypeIconDamage = "arena;bubble_power",
            _AttackTypeIconDefense = "arena;bubble_defence",
            _CollectedPowerValue = face.Object.AddLabel("Value", Words.None, Styles.Outlined with { Size = 42 })
                .Box(left: 16, top: 42, width: 88, height: 54),
            _CollectedPowerInitScale = 0.85f,
            _CollectedPowerMaxScale = 1.1f,
        });
    }

    /// <summary>A pin whose head sits on the rim, so that the range under it can still be read.</summary>
    static ObjectInOutGroup AddHitMark(SceneObject line)
    {
        // The dark edge is 8 wide and the pin 4, which leaves an outline of 2 on either side. The
        // pin ends 27 above the middle and the head covers 19 to 57, so the two overlap by 8.
        var mark = line.Add("HitMark");
        mark.Add("Edge").Sized(8, 54).Add<Image>().Color = Palette.Night;
        mark.Add("Pin").Sized(4, 54).Add<Image>();
        mark.AddPicture("Head", "arena;hit_mark").Sized(38).At(0, 38);
        var ring = mark.Add("Ring").Scaled(100);
        Effects.Burst(ring, Particles.Wave with { Size = 1.3f, Life = 0.35f }, 1);
        return mark.AddInOut(0.18f).Grows(mark);
    }
}
