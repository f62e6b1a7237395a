/*
 * Builds the currency plates of the top panel and stores each in the panel's field. AddRow makes
 * the four that stay, AddPassing the two that come and go. Each currency creates its panel element
 * and a counter, then Plate draws the shared face and connects icon, number, counter and button.
 * Extras such as the bank bar, plus hint, MAX badge and XP ring are put on the face that Plate
 * returns, so they must come after it.
 */
namespace Kroxy.Content;

using EType = KroxyCollectedResource.EType;

/// <summary>The plates of the six currencies, each with its icon and its counting number.</summary>
static class CurrencyPanels
{
    const float RowTop = 22, Height = 70;

    /// <summary>
    /// Starts and ends at normal size. Over the 0.16 seconds used for numbers, the peak of 1.1
    /// comes after 0.064 seconds.
    /// </summary>
    static readonly Curve Nudge = Curve.Through((0, 1), (0.4f, 1.1f), (1, 1));
    /// <summary>
    /// The icon jumps to 1.12 at once, peaks at 1.3 after a quarter of the time, dips to 0.95 and
    /// settles at 1, like something caught and let go.
    /// </summary>
    static readonly Curve Catch = Curve.Through((0, 1.12f), (0.25f, 1.3f), (0.7f, 0.95f), (1, 1));

    /// <summary>
    /// The boxes touch without gaps: 6 + 140 = 146, 146 + 200 = 346, 346 + 150 = 496. Widening one
    /// means moving those to its right.
    /// </summary>
    public static void AddRow(SceneObject row, KroxyTopPanelPark panel)
    {
        panel._XP = Xp(row.Add("XP").Box(6, RowTop, 140, Height), panel);
        panel._Coins = Coins(row.Add("Coins").Box(146, RowTop, 200, Height), panel);
        panel._Gems = Gems(row.Add("Gems").Box(346, RowTop, 150, Height), panel);
        panel._Likes = Likes(row.Add("Likes").Box(496, RowTop, 180, Height), panel);
    }

    /// <summary>The two that only drop in while their currency flies.</summary>
    public static void AddPassing(SceneObject side, KroxyTopPanelPark panel)
    {
        var piggy = new KroxyTopPanelPiggy { _PiggyUnlocked = Shared.PiggyUnlocked, _PiggyNo = Shared.Piggy };
        var look = Passing(side.Add("Piggy").Box(146, -8, 200, Height), panel, piggy, EType.PIGGY);
        // The badge needs the face, so it can be set only after Passing has built it.
        piggy._ScaleInOutMaxValue = MaxBadge(look);
        piggy._MaxValue = piggy._ScaleInOutMaxValue.Object;
        panel._Piggy = piggy;

        var candy = new KroxyTopPanelChristmas { _SpecialEventWinterEnabled = Shared.Christmas };
        Passing(side.Add("Candy").Box(346, -8, 150, Height), panel, candy, EType.XMAS);
        panel._XMass = candy;
    }

    static KroxyTopPanelCoins Coins(SceneObject root, KroxyTopPanel panel)
    {
        var coins = root.AddElement(panel, new KroxyTopPanelCoins { _CoinsNo = Shared.Coins });
        var counter = new KroxyValueCounter_Coins
        {
            _SfxCounter = Sounds.Source(root, "Counting", "sfx/ui/count_loop"),
            _SfxCounterEnd = Sounds.Source(root, "Counted", "sfx/ui/count_end"),
        };
        (counter._SfxCounter.Loop, counter._SfxCounter.Volume) = (true, 0.5f);
        // Plate fills the counter's label, currency and timing; the bank bar, which only coins
        // have, is added to the same counter below.
        var face = Plate(root, coins, counter, EType.COIN, coins.OnPressed, says: "ID_SHOP_COINS");
        // The long press sits on the root beside the button that Plate adds there, so one plate
        // answers both a tap and a hold.
        root.Add<LongPress>()._Held.Add(coins.OnHeld);
        counter._ProgressBar = BankBar(face);
        coins._CoinsAddIconInOut = AddHint(face);
        coins._ScaleInOutMaxCoins = MaxBadge(face);
        coins._MaxValue = coins._ScaleInOutMaxCoins.Object;
        return coins;
    }

    static KroxyTopPanelGems Gems(SceneObject root, KroxyTopPanel panel)
    {
        var gems = root.AddElement(panel, new KroxyTopPanelGems { _GemsNo = Shared.Gems });
        gems._GemsAddIconInOut = AddHint(Plate(root, gems, new(), EType.GEM, gems.OnPressed, says: "ID_SHOP_GEMS"));
        root.Add<LongPress>()._Held.Add(gems.OnHeld);
        return gems;
    }

    static KroxyTopPanelLikes Likes(SceneObject root, KroxyTopPanel panel)
    {
        var likes = root.AddElement(panel, new KroxyTopPanelLikes { _MentorDialog = "ID_MENTOR_LIKES" });
        Plate(root, likes, new(), EType.LIKE, likes.OnPressed, says: "ID_STAT_LIKES");
        return likes;
    }

    static KroxyTopPanelXp Xp(SceneObject root, KroxyTopPanel panel)
    {
        var xp = root.AddElement(panel, new KroxyTopPanelXp());
        var counter = new KroxyValueCounter_Ring();
        var face = Plate(root, xp, counter, EType.XP, xp.OnPressed, says: "ID_GOALS_TITLE");
        // _ValueIcon is set inside Plate, so this line fails if it is moved above that call.
        var star = xp._ValueIcon.Object.Sized(56);
        var ring = face.AddProgressRing("Ring", Hue.Green, out counter._Ring).At(Anchor.Left, 34, -1).Scaled(0.84f);
        // Taking the star's place among its siblings pushes the star one further, so the ring is
        // drawn beneath it and not across it.
        ring.SiblingIndex = star.SiblingIndex;
        // Replaces the inset that Plate gave the number: it starts at 74 instead of 66 to leave
        // room for the ring.
        counter._Value.Fill(74, 10, 20, 12);

        xp._AchievementMarkerTemplate = new("AchievementMarker", marker =>
            marker.At(Anchor.Left, 66, 30).Scaled(0.72f).AddPicture("Alert", "ui;badge_alert").Object.Add(Markers.Throb()));
        // The plate pops up from nothing while the star makes one full turn. Both end at 0.7
        // seconds, which is also when OnAnimationCompleted is called, so a longer motion needs a
        // later call.
        xp._AnimClipUnlock = new Clip("Unlock")
            .Scale(root, (0, 0), (0.3f, 1.35f), (0.5f, 0.92f), (0.7f, 1))
            .Turn(star, (0, 360), (0.7f, 0)).Eased(Curve.EaseOut)
            .At(0.05f, () => KroxySfxManager.PlayOnceSfx("sfx/ui/unlock"))
            .At(0.7f, xp.OnAnimationCompleted);
        // The motion ends at 0.54 of 1.2 seconds, which leaves a rest of 0.66 seconds before each
        // repeat.
        xp._AnimClipShake = new Clip("Shake", 1.2f).Looping()
            .Turn(root, (0, 0), (0.08f, 6), (0.2f, -6), (0.32f, 4), (0.44f, -3), (0.54f, 0))
            .Scale(root, (0, 1), (0.2f, 1.08f), (0.54f, 1));
        return xp;
    }

    /// <summary>
    /// The face goes on a child that fades, but the counter goes on the root, outside the part that
    /// is faded out. With no action given, the plate cannot be pressed.
    /// </summary>
    static SceneObject Passing(SceneObject root, KroxyTopPanel panel, KroxyTopPanelPassingValue value, EType kind)
    {
        root.AddElement(panel, value);
        var look = root.Add("Look").Fill();
        value._FadeInOut = look.AddInOut().Fades(Curve.Linear).StartsOut();
        return Plate(look, value, new(), kind, pressed: null, counterHome: root);
    }

    /// <summary>Gives out the face, which swells under the pointer with all that is put on it.</summary>
    static SceneObject Plate(SceneObject parent, KroxyTopPanelValue panel, KroxyValueCounter_TextValue counter, EType kind,
        Action? pressed, SceneObject? counterHome = null, string says = "")
    {
        var currency = Currency.Of(kind);
        var face = parent.AddIcon("Face", sprite: null, 0).Fill();
        face.Object.AddPicture("Plate", "ui;plate").Fill(18, 0, 0, 0);
        var icon = face.Object.AddIcon("Icon", currency.Icon, 70).At(Anchor.Left, 34, 0).Object;
        // The icon bounces by itself when something of its kind arrives, apart from the number,
        // which has its own bounce below.
        icon.Add(new IconCatch { _Type = kind, _Bounce = Bounce(icon, Catch, 0.22f) });
        (panel._ValueIcon, panel._IconScreenPosition) = (icon.Transform, currency.Target);

        counter._Value = face.Object.AddLabel("Value", Words.None, Styles.Outlined).Fill(66, 10, 20, 12);
        counter._AnimCounter = Bounce(counter._Value.Object, Nudge, 0.16f);
        (counter._Currency, counter._ResourceType, counter._MaxCounterTime) = (currency.Variable, kind, 0.5f);
        counter._MinCounterSpeed = 20;
        (counterHome ?? parent).Add(counter);

        // A plate without an action ends here: it gets no hit area and no button, and its spoken
        // label is not used.
        if (pressed is null) return face.Object;
        parent.Add<HitArea>();
        // The button sits on the parent and only moves the face, so the area that takes the press
        // does not swell with it.
        parent.Add(new Button { Face = face }).Says(says).Calls(pressed);
        return face.Object;
    }

    /// <summary>
    /// The group supplies the time and the scale value the curve. Both sit on the piece itself, so
    /// it is the piece that changes size.
    /// </summary>
    static ObjectInOutGroup Bounce(SceneObject piece, Curve scale, float seconds) =>
        piece.Add(new ObjectInOutGroup { _TimeInOut = seconds })
            .Drives(piece.Add(new ObjectInOutScaleValue { _ScaleCurveValue = scale }));

    static Transform BankBar(SceneObject face)
    {
        var track = face.AddSheet("Bank", Palette.Paper.WithAlpha(0.4f)).Object.Fill(72, 49, 32, 16);
        track.Transform.Scale = new(-1, 1);   // the counter fills it from the right
        // The anchors stretch the bar over the whole track, and the size of (0, 5) adds no width
        // and makes it 5 high. The counter gets this transform, not the track's.
        var bar = track.AddSheet("Fill", Palette.Gold).Transform;
        (bar.AnchorMin, bar.AnchorMax, bar.SizeDelta) = (Anchor.Left, Anchor.Right, new(0, 5));
        return bar;
    }

    static ObjectInOutGroup AddHint(SceneObject face)
    {
        var hint = face.Add("Hint").At(Anchor.Right, -18, 0);
        hint.AddPicture("Plus", "ui;badge_plus").Object.Add(Markers.Throb());
        return hint.AddInOut().Grows(hint).StartsOut();
    }

    /// <summary>
    /// Returns the fader and not the badge; callers that need the badge itself take the fader's
    /// Object, as coins and piggy do for _MaxValue.
    /// </summary>
    static ObjectInOutGroup MaxBadge(SceneObject face)
    {
        var badge = face.AddPicture("Max", "ui;badge").At(Anchor.BottomRight, -44, 4).Wide(104).Scaled(0.72f).Turned(6).Object;
        badge.AddLabel("Label", "ID_HUD_MAX", Styles.On(Hue.Red, 28)).Fill(16, 10, 16, 14);
        return badge.AddInOut().Pops(badge).StartsOut();
    }
}
