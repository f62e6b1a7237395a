/*
 * Builds the achievements dialog and its cards. Register ties Build to DialogAchievements, and
 * Build hands the dialog the Card template, the column for the cards and the shared objects it
 * needs. BuildCard makes one card around an AchievementItem, whose fields the smaller builders
 * fill with the roots, pictures and texts of its states. Open, Reached and Done lie in one root
 * under a common Face, while Soon has a root of its own.
 */
namespace Kroxy.Content;

/// <summary>Four cards with a stamp each, under a trophy that two youngsters admire.</summary>
static class GoalsLook
{
    const float CardWidth = 606, CardHeight = 226, TextLeft = 186;

    static readonly Template<AchievementItem> Card = new("Goal", BuildCard);

    public static void Register()
    {
        Dialogs.Register<DialogAchievements>(Build);
        Dialogs.Sample<DialogAchievements>(goals => goals.InitDialog());
    }

    static void Build(DialogAchievements dialog)
    {
        var body = dialog.AddFrame("ID_GOALS_TITLE", height: 1010, dialog.onBackButton, Hue.Blue);
        // The whole window moves down by 144, which leaves room above its top edge for the trophy
        // and the two figures.
        var window = body.Parent!.At(0, -144);
        Admirers(window.Add("Admirers").At(Anchor.Top, 0, -14));
        // The negative spacing lets neighbours overlap by 15, so cards of 226 follow each other
        // every 211, and four of them take 859 of the frame's 1010.
        dialog._ItemsRoot = body.AddColumn("Goals", spacing: -15).Pin(Anchor.Top, 0, 12);
        (dialog._ItemTemplate, dialog._XPNo, dialog._AchievementsContainer) = (Card, Shared.XP, Shared.Gameplay._Achivements);
    }

    static void Admirers(SceneObject ledge)
    {
        // As the first child of the window it is drawn before its siblings, so the figures seem to
        // stand behind the frame's edge.
        ledge.SiblingIndex = 0;
        // Unscaled time keeps the rays turning even while game time is slowed or stopped.
        ledge.AddRays(size: 480, period: 50, Palette.Gold.WithAlpha(0.6f), unscaledTime: true).At(0, 70);
        ledge.AddIcon("Trophy", "league;trophy", 226).At(0, 98);
        Admirer("dinos;dino1_2", "horned", x: -220, side: -1);
        Admirer("dinos;dino2_2", "theropod", x: 222, side: 1);

        // The smaller ratio wins, so the figure fits both limits: bounds of 300 by 430 give
        // min(0.9, 0.5) = 0.5. A side of -1 makes only the x scale negative, which mirrors the
        // figure so that the two face opposite ways. The bounds can be read only once the puppet
        // has its figure.
        void Admirer(string figure, string family, float x, int side)
        {
            var puppet = ledge.Add(family).At(x, -16).Add(new Puppet { Figure = figure, Motion = family, DefaultClip = "idle" });
            puppet.Transform.Scale = new Vector2(side, 1) * MathF.Min(270 / puppet.Bounds.Width, 215 / puppet.Bounds.Height);
        }
    }

    static void BuildCard(SceneObject root)
    {
        // The item comes first because the flip clip needs its methods and the builders below
        // write into its fields.
        var item = root.Sized(CardWidth, CardHeight).Add(new AchievementItem
        {
            _Colors = Shared.Colors, _CoinsNo = Shared.Coins, _GemsNo = Shared.Gems, _XPNo = Shared.XP,
            _CoinSprite = "icons;coin", _BillSprite = "icons;gem",
            _SfxClaim = "sfx/jingles/achievement", _SfxSwitch = "sfx/arena/card_play",
        });
        var card = root.Add("Card").Fill();
        // The card shrinks to no width at 0.14 s, and just then the item is told to switch, so the
        // change of content happens while nothing can be seen. The second call comes when the card
        // is back at full width. Only the child "Card" is stretched; the root keeps the size that
        // the column lays out.
        item._AnimSwitchToNewAnim = root.Add<ClipPlayer>().Add(new Clip("Flip")
            .Stretch(card, (0, 1, 1), (0.14f, 1.03f, 0), (0.28f, 1, 1))
            .At(0.14f, item.OnAnimSwitchAchievement).At(0.28f, item.OnAnimSwitchAchievementCompleted));

        // The papers of the three states go in before Face, so that stamp, texts and reward lie
        // over whichever of them is shown.
        var goal = item._AchievementRoot = card.Add("Real").Fill();
        Open(item, item._OpenRoot = goal.Add("Open").Fill());
        Reached(item, item._ClaimRewardRoot = goal.Add("Reached").Fill());
        Done(item._CompletedRoot = goal.Add("Done").Fill());
        Face(item, goal);
        Soon(item, item._CommingSoonRoot = card.Add("Soon").Fill());
    }

    /// <summary>
    /// Adds what the open, reached and done states share. Pictures and words start empty and are
    /// kept on the item to be filled in later.
    /// </summary>
    static void Face(AchievementItem item, SceneObject goal)
    {
        item._TypeImage = goal.AddIcon("Stamp", null, 150).At(Anchor.Left, 98, 0).Turned(3);
        item._SpeciesImage = goal.AddIcon("Species", null, 84).At(Anchor.Left, 136, -52);
        item._HeaderText = goal.AddLabel("Title", Words.None, Styles.Body, TextAlign.Left).Box(TextLeft, 21, 390, 42);
        item._DescriptionText = goal.AddParagraph("Task", Words.None, Styles.Note, TextAlign.Left).Box(TextLeft, 60, 396, 60);
        item._DescriptionText.VerticalAlign = VerticalAlign.Top;

        // Two rows of 40 with a gap of 2 make up the height of 82. Money has the upper row to
        // itself; stars and gems share the lower one, up to 70 and from 72.
        var reward = item._RewardRoot = goal.Add("Reward").Box(TextLeft, 123, 150, 82);
        (item._RewardImage, item._RewardValueText) = AddReward(reward.Add("Money").Box(0, 0, 150, 40), "icons;coin");
        item._StarsValueText = AddReward(reward.Add("Stars").Box(0, 42, 70, 40), "icons;xp").Value;
        item._GemsRoot = reward.Add("Gems").Box(72, 42, 78, 40);
        item._GemsValueText = AddReward(item._GemsRoot, "icons;gem").Value;
    }

    /// <summary>
    /// The icon is 38 wide around x = 20 and so ends at 39; the value starts at 44, which leaves a
    /// gap of 5.
    /// </summary>
    static (Image Icon, Text Value) AddReward(SceneObject place, Sprite icon) => (
        place.AddIcon("Icon", icon, 38).At(Anchor.Left, 20, 0),
        place.AddLabel("Value", Words.None, Styles.Body with { Size = 28 }, TextAlign.Left).Fill(44, 0, 0, 2));

    static void Open(AchievementItem item, SceneObject open)
    {
        open.AddListRow("Paper").Fill();
        // The group's alpha fades the tint alone, so any colour given to the picture stays a light
        // wash over the paper, and the bar beside it keeps its full strength.
        var wash = open.Add("Wash").Fill().Add(new Group { Alpha = 0.2f }).Object;
        item._BkgImage = wash.AddPicture("Tint", "ui;row_light").Fill();
        var bar = open.AddBar("Progress", Hue.Blue, out item._ProgressBar, width: 254).At(Anchor.BottomRight, -142, 60);
        item._ProgressValueText = bar.AddLabel("Value", Words.None, Styles.Outlined with { Size = 26 }).Fill(22, 14, 22, 18);
    }

    static void Reached(AchievementItem item, SceneObject reached)
    {
        reached.AddPicture("Paper", "ui;row_light").Fill().Tinted(Palette.Ready);
        // The rays are 330 across but the card is only 226 high, so a mask, set 18 inside the
        // edges, cuts them off at the paper.
        reached.Add("Window").Fill(18).Add<Mask>().Object
            .AddRays(size: 330, period: 24, Color.Rgb(0xffb52e)).At(Anchor.Left, 80, 0);
        reached.AddPicture("Slip", "ui;row_light").Box(TextLeft - 14, 115, 176, 96);   // gold would be lost on yellow
        reached.AddAlert().At(Anchor.TopLeft, 30, -28);
        // Stands almost exactly where Open has its progress bar, so a reached goal shows the
        // button in place of the bar.
        reached.AddSmallButton("ButtonClaim", Hue.Green, "ID_GOALS_CLAIM", item.onClaimRewardButton, width: 244)
            .At(Anchor.BottomRight, -140, 58).Object.Add(new Pulse { Amount = 0.025f, Period = 1.2f });
    }

    /// <summary>
    /// Takes no item because nothing on this layer changes with the goal; the caller keeps only its
    /// root.
    /// </summary>
    static void Done(SceneObject done)
    {
        done.AddListRow("Paper", dark: true).Fill();
        done.AddLabel("Word", "ID_GOALS_DONE", Styles.Body with { Color = Palette.Good }, TextAlign.Left)
            .Box(TextLeft, 140, 280, 48);
        done.AddIcon("Tick", "ui;tick", 92).At(Anchor.BottomRight, -84, 66);
    }

    /// <summary>
    /// Brings its own stamp and texts, since Face belongs to the other root and is not shown along
    /// with this one.
    /// </summary>
    static void Soon(AchievementItem item, SceneObject soon)
    {
        soon.AddListRow("Paper", dark: true).Fill();
        item._CommingSoonTypeImage = soon.AddIcon("Stamp", null, 150).At(Anchor.Left, 98, 0).Turned(3);
        soon.AddLabel("Title", "ID_ACH_SOON", Styles.Body, TextAlign.Left).Box(TextLeft, 58, 390, 42);
        soon.AddParagraph("Task", "ID_ACH_SOON_TEXT", Styles.Note, TextAlign.Left).Box(TextLeft, 100, 390, 64);
    }
}
