/*
 * Builds an arena's card, which can be locked, open or won and can stand wide in the middle or
 * narrow at the side. Build sets the common picture and tap area, then adds the three looks,
 * filled by Locked, Open and Won, and gives each to the slot as a fading group. Across the looks,
 * whatever belongs to one width has its Group in slot._Wide or slot._Narrow, so width and state
 * can change independently. The slot needs its _Arena before Build is called, since Locked and
 * Open read it.
 */
namespace Kroxy.Content;

/// <summary>The card of one arena. Each of its looks has a wide foot for the middle and a narrow one for the side.</summary>
static class ArenaCardLook
{
    /// <summary>
    /// What these leave for the view: 436 - 2 * 29 = 378 by 860 - 29 - 336 = 495 on a wide card,
    /// 114 by 335 on a narrow one.
    /// </summary>
    const float FootHeight = 336, Edge = 29;

    public static readonly Vector2 Wide = new(436, 860), Narrow = new(172, 700);

    static readonly TextStyle Small = Styles.Body with { Size = 26, LineHeight = 1.05f };

    public static void Build(
        SceneObject root, DlgSelectBattleArenaSlot slot, int number, Sprite picture, Words name, Action tapped)
    {
        root.Sized(Wide.X, Wide.Y).Add(slot);
        (slot._XPNo, slot._ArenaRank) = (Shared.XP, Shared.ArenaRank);
        (slot._SfxJustCompleted, slot._SfxJustUnlocked) = ("sfx/jingles/level_complete", "sfx/ui/unlock");
        root.AddPicture("Card", "ui;card_wood").Fill().SliceScale = 0.8f;
        // The picture has a fixed scale and hangs on the bottom centre of the view, so a narrowing
        // card crops it through the mask and does not squeeze it.
        AddView(root).AddPicture("Picture", picture).Scaled(0.58f).At(Anchor.Bottom, 0, 114);
        root.AddTapArea("Button", tapped);

        slot._RootLocked = AddLook("Locked", Hue.Grey, Hue.Blue, Locked);
        slot._RootUnlocked = AddLook("Open", Hue.Orange, Hue.Green, Open);
        slot._RootCompleted = AddLook("Won", Hue.Green, Hue.Red, Won);
        slot._FxJustCompleted = Effects.Burst(root.Add("Confetti").At(0, 60).Scaled(110), Particles.Confetti, 50).OnCall();

        // The name gets feet of its own, laid over those made by the fill method; all of them join
        // the same two lists. The narrow foot has a paragraph and no ribbon, as just 172 - 48 =
        // 124 is left for the text.
        ObjectInOutGroup AddLook(string title, Hue badge, Hue ribbon, Action<DlgSelectBattleArenaSlot, SceneObject> fill)
        {
            var look = root.Add(title).Fill();
            fill(slot, look);
            AddFoot(look, slot._Wide, Wide).AddRibbon("Name", name, ribbon, width: Wide.X).At(Anchor.Top, 0, -22);
            AddFoot(look, slot._Narrow, Narrow).AddParagraph("Name", name, Small).Across(14, 76, margin: 24);
            look.AddPicture("Number", Palette.Picture("round", badge)).Sized(84, 90).At(Anchor.Top, 0, -18).Object
                .AddLabel("Value", Words.Plain($"{number}"), Styles.On(badge, 38)).Fill(10, 8, 10, 18);
            return look.AddInOut(0.3f).Fades(Curve.Linear);
        }
    }

    static void Locked(DlgSelectBattleArenaSlot slot, SceneObject look)
    {
        var view = AddView(look);
        view.AddSheet("Shade", Palette.Drawer.WithAlpha(0.6f));
        view.AddIcon("Lock", "ui;lock", 110);
        // Both needs fill the same area, so the slot gets each as an object to switch. The amount
        // of XP is fixed here, at build time; a rank has no number.
        slot._NeedsXP = AddNeed("NeedsXP", "icons;xp", $"{slot._Arena._UnlockXP}", "ID_ARENAS_NEEDS_XP");
        slot._NeedsRank = AddNeed("NeedsRank", "icons;crown_silver", "", "ID_ARENAS_NEEDS_RANK");

        SceneObject AddNeed(string name, Sprite icon, string amount, Words words)
        {
            var need = look.Add(name).Fill();
            var wide = AddFoot(need, slot._Wide, Wide);
            wide.AddAmount("Amount", icon, out var number, size: 56).At(Anchor.Top, 0, -120);
            number.Value = amount;
            // Without an amount the wide foot shows the icon alone.
            number.Object.SetActive(amount != "");
            wide.AddParagraph("Label", words, Styles.Prose).Across(168, 124, margin: 44);
            AddSign(AddFoot(need, slot._Narrow, Narrow), icon, Words.Plain(amount), Styles.Heading);
            return need;
        }
    }

    static void Open(DlgSelectBattleArenaSlot slot, SceneObject look)
    {
        // With a height of 0 the stage is merely a floor line, 48 above the view's lower edge, on
        // which the fighters stand. Its Group joins the wide list because two fighters have no
        // room on a narrow card.
        var stage = AddView(look).Add("Fighters").Sized(Wide.X - 2 * Edge, 0).At(Anchor.Bottom, 0, 48);
        slot._Wide.Add(stage.Add<Group>());
        slot._Opponents = [AddFighter(stage, side: -1), AddFighter(stage, side: 1)];
        AddSign(AddFoot(look, slot._Narrow, Narrow), "icons;battle", "ID_ARENAS_OPEN", Small with { Color = Palette.Link });

        var foot = AddFoot(look, slot._Wide, Wide);
        var bar = foot.AddBar("Progress", Hue.Green, out slot._ProgressBar, width: 346).At(Anchor.Top, 12, -102);
        bar.AddIcon("Icon", slot._Arena.LoadCrownCompleted(), 76).At(Anchor.Left, 6, 4);
        slot._TextProgress = bar.AddLabel("Value", Words.None, Styles.Outlined).Fill(20, 10, 20, 12);

        var reward = slot._RewardRoot = foot.Add("Reward").Across(138, 50, margin: 44);
        reward.AddLabel("Label", "ID_ARENAS_NEXT_WIN", Styles.Note, TextAlign.Left).Fill(0, 0, 172, 0);
        // Coins and gems are pinned to the same right end, for which the label keeps 172 free.
        // Each has its own root, so that one can be shown without the other.
        slot._RewardBattleRoot = reward.AddAmount("Coins", "icons;coin", out slot._RewardBattleValue).Pin(Anchor.Right);
        slot._RewardArenaRoot = reward.AddAmount("Gems", "icons;gem", out slot._RewardArenaValue).Pin(Anchor.Right);
        foot.AddBigButton("ButtonFight", Hue.Orange, "ID_BANNER_FIGHT", slot.EvBtnSelectPressed, width: 376)
            .At(Anchor.Bottom, 0, 84).OnEnter();

        // An online arena has no progress and no known opponents to show. Bar and stage are still
        // built first and then hidden, so the slot's fields for them are set for this kind too.
        if (slot is not DlgSelectBattleArenaSlotMultiplayer) return;
        bar.SetActive(false);
        stage.Hidden();
        foot.AddParagraph("Promise", "ID_ARENAS_ONLINE", Styles.Prose with { Size = 26 }).Across(74, 106, margin: 44);
    }

    /// <summary>
    /// The two widths show different things in the view, a tick when narrow and a cup with rays
    /// when wide. Each therefore has its own Group, entered in the list for its width.
    /// </summary>
    static void Won(DlgSelectBattleArenaSlot slot, SceneObject look)
    {
        var tick = AddView(look).AddIcon("Tick", "ui;tick", 116).Object;
        slot._Narrow.Add(tick.Add<Group>());
        AddSign(AddFoot(look, slot._Narrow, Narrow), "icons;trophy", "ID_ARENAS_WON", Small with { Color = Palette.Good });

        var glory = AddView(look);
        slot._Wide.Add(glory.Add<Group>());
        glory.AddRays(size: 620, period: 30, Palette.Gold);
        glory.AddIcon("Cup", "league;trophy", 330);
        Effects.Stream(glory.Add("Glitter").Scaled(90), Particles.Sparkles, 6, ParticleShape.Disc(1.6f));
        var caption = AddFoot(look, slot._Wide, Wide).Add("Caption").Across(80, 210, margin: 40);
        caption.AddLabel("Won", "ID_ARENAS_WON", Styles.Heading with { Size = 56, Color = Palette.Good }).Across(10, 80);
        caption.AddParagraph("Praise", "ID_ARENAS_WON_TEXT", Styles.Prose).Across(90, 110, margin: 16);
        // Separate from the fade of the whole look, so that the caption can grow in by itself,
        // over 0.6 seconds.
        slot._CompletedTextInOut = caption.AddInOut(0.6f).Grows(caption);
    }

    /// <summary>
    /// Each call adds a new window over the same area, above the foot. The mask keeps oversized
    /// content such as the rays, 620 across, inside it.
    /// </summary>
    static SceneObject AddView(SceneObject parent) => parent.Add("View").Fill(Edge, Edge, Edge, FootHeight).Add<Mask>().Object;

    /// <summary>
    /// Entering the foot's Group in the given list is what ties it to a width; a foot made in
    /// another way would stay visible in both. Its own width is fixed, so its contents are not laid
    /// out anew while the card changes size.
    /// </summary>
    static SceneObject AddFoot(SceneObject look, List<Group> shownWith, Vector2 card)
    {
        var foot = look.Add(card == Wide ? "Wide" : "Narrow").Sized(card.X, FootHeight).Pin(Anchor.Bottom);
        shownWith.Add(foot.Add<Group>());
        return foot;
    }

    /// <summary>
    /// The label takes 222 to 278 of the foot's 336, well below the narrow name, which ends at 90.
    /// </summary>
    static void AddSign(SceneObject foot, Sprite icon, Words words, TextStyle style)
    {
        foot.AddIcon("Icon", icon, 98).At(Anchor.Top, 0, -158);
        foot.AddLabel("Label", words, style).Across(222, 56, margin: 24);
    }

    /// <summary>
    /// Side sets both place and direction: -1 stands at x -98 and is mirrored, 1 stands at 98 as
    /// drawn. With a width of 184 the two keep a gap of 12 between them.
    /// </summary>
    static DinoPortrait AddFighter(SceneObject stage, int side)
    {
        var portrait = stage.AddPortrait(side < 0 ? "Left" : "Right", youngest: 0.9f).Sized(184, 200);
        portrait.Pin(Anchor.Bottom, side * 98, 0).Transform.Scale = new(side, 1);
        portrait._Pastimes = ["roar", "happy"];
        return portrait;
    }
}
