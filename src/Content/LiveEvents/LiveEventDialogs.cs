/*
 * Builds the dialogs for park events, the hidden explorer, Santa, the anniversary and the request
 * for a rating. Each builder starts with Page, which sizes the frame from the number of rows, then
 * stacks a banner or diorama, a paragraph and its rows using the same height constants. Values
 * that change are left empty, and references to their labels and pictures go into the dialog's
 * fields. Clicks go straight to the dialog's methods.
 */
namespace Kroxy.Content;

/// <summary>The dialogs of the park's events and guests. All are a banner, a few words, an amount and one big button.</summary>
static class LiveEventDialogs
{
    /// <summary>
    /// These heights are shared by Page and RowMiddle. Change them here, not in a single builder,
    /// or the rows no longer fit the frame.
    /// </summary>
    const float BannerHeight = 256, WordsHeight = 170, RowHeight = 104, FrameMargins = 174;

    static KroxyParkTobbelManager SampleHunt => Economy.Fill(new KroxyParkTobbelManager());
    static ZooEventsSO SampleEvent => Economy.All<ZooEventsSO>()[1];

    public static void Register()
    {
        Dialogs.Register<DialogParkSpecialEvent>(News);
        // Two dialog types share Reward and differ only in title, text, currency and picture. With
        // a null picture the cheering guests stand in the banner's place.
        Dialogs.Register<DialogParkSpecialEventCompleted>(dialog =>
            Reward(dialog, "ID_LIVE_DONE_TITLE", "ID_LIVE_DONE_TEXT", "icons;coin", picture: null));
        Dialogs.Register<DialogEventTobbelCompleted>(dialog =>
            Reward(dialog, "ID_EXPLORER_TITLE", "ID_EXPLORER_TEXT", "icons;gem", "events;banner_hidden_explorer"));
        Dialogs.Register<DialogEventTobbelPressed>(ExplorerFound);
        Dialogs.Register<DialogSanta>(Santa);
        Dialogs.Register<DialogAnniversary>(Anniversary);
        Dialogs.Register<DialogRateUs>(RateUs);

        // Samples are opened through the same InitDialog that fills the empty fields, with an
        // event or a hunt taken from Economy. SampleEvent is the second entry, so Economy needs at
        // least two events.
        Dialogs.Sample<DialogParkSpecialEvent>(dialog => dialog.InitDialog(SampleEvent));
        Dialogs.Sample<DialogParkSpecialEventCompleted>(dialog => dialog.InitDialog(SampleEvent));
        Dialogs.Sample<DialogEventTobbelCompleted>(dialog => dialog.InitDialog(SampleHunt));
        Dialogs.Sample<DialogEventTobbelPressed>(dialog => dialog.InitDialog(SampleHunt));
        Dialogs.Sample<DialogSanta>(dialog => dialog.InitDialog());
        Dialogs.Sample<DialogAnniversary>(dialog => dialog.InitDialog(year: 1));
    }

    static void News(DialogParkSpecialEvent dialog)
    {
        var body = Page(dialog, "ID_LIVE_EVENT_TITLE", rows: 1, dialog.HideDialog, Hue.Red);
        dialog._Icon = Banner(body, null);
        // The card's middle lies at half the banner's height, so it hangs over the left part of
        // the banner, tilted by 4 degrees. The dialog gets the card and its icon separately, as
        // root and picture.
        var wanted = body.AddCard("Wanted", 176, 230).At(Anchor.TopLeft, 104, -BannerHeight / 2).Turned(4);
        (dialog._TargetRoot, dialog._Target) = (wanted, wanted.AddIcon("Target", null, 0).Fill(26));
        dialog._DescriptionText = Says(body, Words.None);
        Amount(body, row: 0, "icons;coin", out dialog._RewardText);
        dialog._ButtonText = body.AddFootButton("ButtonOK", Hue.Green, Words.None, dialog.Close).OnEnter().Label;
    }

    public static void Reward(DialogPaidReward dialog, Words title, Words words, Sprite currency, Sprite? picture)
    {
        var body = Page(dialog, title, rows: 1, dialog.Close, Hue.Red);
        // The diorama gets the same height as the card in Banner, so the words below start at the
        // same place in both cases.
        if (picture is null) AddHappyGuests(body.AddDiorama("park", BannerHeight + 12));
        else Banner(body, picture);
        Says(body, words);
        Amount(body, row: 0, currency, out dialog._Reward);
        body.AddFootButton("ButtonCollect", Hue.Green, "ID_LIVE_COLLECT", dialog.Close).OnEnter();
    }

    static void AddHappyGuests(SceneObject park)
    {
        park.AddThing("Coins", "offers;coins_4", x: 0, size: 160);
        park.AddPerson("visitor1_front", x: -220, "cheer", scale: 0.62f);
        park.AddPerson("child6", x: -130, "jump_joy", scale: 0.75f);
        park.AddPerson("visitor5_front", x: 130, "cheer", scale: 0.62f);
        park.AddPerson("child2", x: 215, "jump_joy", scale: 0.75f);
    }

    static void ExplorerFound(DialogEventTobbelPressed dialog)
    {
        var body = Page(dialog, "ID_EXPLORER_TITLE", rows: 1, dialog.Close, Hue.Green);
        Banner(body, "events;banner_hidden_explorer");
        Says(body, "ID_EXPLORER_AGAIN");
        Progress(body, row: 0, "icons;gems", out dialog._ProgressBar, out dialog._Progress);
        body.AddFootButton("ButtonOK", Hue.Green, "ID_OK", dialog.Close).OnEnter();
    }

    static void Santa(DialogSanta dialog)
    {
        (dialog._XMasNo, dialog._GemsNo, dialog._SantaManager) = (Shared.Candy, Shared.Gems, Economy.One<SantaManagerSO>());
        // Two rows are asked for, since progress and reward each take one. No close action is
        // passed to the frame, so the device's back button is connected by hand below.
        var body = Page(dialog, "ID_SANTA_TITLE", rows: 2, close: null, Hue.Red);
        dialog._OnDeviceButtonBack.Add(dialog.OnDeviceButtonBackPressed);
        Banner(body, "events;banner_santa");
        dialog._Description = Says(body, Words.None);
        // The row number 0.5 puts the present midway between the two rows, at -524.8, over the
        // space of both. ThanksPicture reads _RewardRoot, which is set three lines later; that
        // works because the field is read only in LateTick, after the build.
        body.AddIcon("Presents", "icons;gift", 170).At(Anchor.Top, 0, RowMiddle(0.5f))
            .Object.Add(new ThanksPicture { _Dialog = dialog });
        dialog._ProgressbarRoot = Progress(body, row: 0, "icons;candy", out dialog._ProgressBar, out dialog._Progress);
        // The row that Amount returns is kept as the reward's root. ThanksPicture watches it, so
        // hiding this row also brings up the present.
        dialog._RewardRoot = Amount(body, row: 1, "icons;gem", out dialog._Reward);
        dialog._ExitButton = body.AddFootButton("ButtonOK", Hue.Green, "ID_OK", dialog.OnButtonClose).OnEnter().Object;
        dialog._CollectButton = body
            .AddFootButton("ButtonCollect", Hue.Green, "ID_LIVE_COLLECT", dialog.onCollectButton).OnEnter().Object;
    }

    static void Anniversary(DialogAnniversary dialog)
    {
        // Fill comes before the assignments below, so that the values set by hand stand if both
        // touch the same field.
        Economy.Fill(dialog);
        (dialog._GemsNo, dialog._LIDName, dialog._LIDAnniversary) = (Shared.Gems, "ID_ANNIVERSARY_NAME", "ID_ANNIVERSARY_TEXT");
        var body = Page(dialog, Words.None, rows: 1, dialog.Close, Hue.Red);
        // The title label exists only once Page has added the frame, so it cannot be handed over
        // earlier. It starts empty and the dialog writes the name into it.
        dialog._TextName = dialog.Title;
        Banner(body, "events;banner_anniversary");
        dialog._Text = Says(body, Words.None).Verbatim();
        Amount(body, row: 0, "icons;gem", out dialog._NumGemsValue);
        body.AddFootButton("ButtonCollect", Hue.Green, "ID_LIVE_COLLECT", dialog.EvBtnCollectPressed).OnEnter();
    }

    static void RateUs(DialogRateUs dialog)
    {
        dialog._LIDHelp = "ID_MENTOR_HELP";
        var body = Page(dialog, "ID_RATE_TITLE", rows: 1, dialog.CloseDialog, Hue.Green);
        var park = body.AddDiorama("park", BannerHeight + 12);
        // Lays five stars in an arch. The middle one is 92 in size at height 62; the outermost are
        // 76 in size at height 30, 184 to either side and turned 18 degrees outwards.
        for (int star = -2; star <= 2; star++)
            park.AddIcon("Star", "icons;xp", 92 - 8 * Math.Abs(star)).At(92 * star, 62 - 8 * star * star).Turned(-9 * star)
                .Object.Add(new Pulse { Amount = 0.05f, Period = 1.6f, UnscaledTime = true });
        park.AddDino(eDinoID.Dino1, level: 3, x: -130, height: 104, "happy");
        park.AddDino(eDinoID.Dino2, level: 3, x: 130, height: 124, "happy");
        Says(body, "ID_RATE_TEXT");
        // The support button takes the place of row 0, which is why Page is asked for one row
        // although there is no amount.
        body.AddSmallButton("ButtonSupport", Hue.Blue, "ID_RATE_SUPPORT", dialog.OnButtonSupportPressed, width: 280)
            .At(Anchor.Top, 0, RowMiddle(0));
        body.AddFootButton("ButtonRate", Hue.Green, "ID_SETTINGS_RATE", dialog.OnButtonRateUsPressed);
    }

    /// <summary>
    /// One row gives 174 + 256 + 170 + 104 = 704 plus the foot's room, and a second row adds 104
    /// more.
    /// </summary>
    static SceneObject Page(TDialog dialog, Words title, int rows, Action? close, Hue hue) =>
        dialog.AddFrame(title, FrameMargins + BannerHeight + WordsHeight + rows * RowHeight + Dialogs.FootRoom, close, hue);

    /// <summary>
    /// The card is 12 higher than BannerHeight and centred on half of it, so it reaches 6 past the
    /// space at top and bottom. A null picture is allowed for banners that the dialog fills through
    /// the returned Image.
    /// </summary>
    static Image Banner(SceneObject body, Sprite? picture) =>
        body.AddCard("Banner", Cards.Width(), BannerHeight + 12).At(Anchor.Top, 0, -BannerHeight / 2).AddScenery("View")
            .Add("Picture").Fill().Add(new Image { Sprite = picture });

    static Text Says(SceneObject body, Words words) => body.AddParagraph("Message", words).Across(BannerHeight, WordsHeight, 12);

    /// <summary>
    /// Gives the middle of a row, measured down from the top of the body: row 0 lies at -256 - 170
    /// - 46.8 = -472.8 and row 1 at -576.8. The factor 0.45 sets it slightly above the true middle.
    /// The row is a float so that places between rows can be asked for.
    /// </summary>
    static float RowMiddle(float row) => -BannerHeight - WordsHeight - (row + 0.45f) * RowHeight;

    static SceneObject Amount(SceneObject body, int row, Sprite currency, out Text number)
    {
        var card = body.AddCard("Reward", Cards.Width(), RowHeight + 12, Palette.Ready).At(Anchor.Top, 0, RowMiddle(row));
        card.AddLabel("Caption", "ID_LIVE_REWARD", align: TextAlign.Left).Fill(44, 12, 300, 16);
        card.AddAmount("Amount", currency, out number, size: 44).Pin(Anchor.Right, -44, 2);
        return card;
    }

    static SceneObject Progress(SceneObject body, int row, Sprite icon, out Image fill, out Text count)
    {
        var bar = body.AddBar("Progress", Hue.Green, out fill, width: 520).At(Anchor.Top, -16, RowMiddle(row));
        count = bar.AddLabel("Count", Words.None, Styles.Outlined).Fill(24, 12, 24, 14);
        bar.AddIcon("Icon", icon, 88).At(Anchor.Right, 0, 4);
        return bar;
    }

    /// <summary>Fills the room of Santa's task once there is none left.</summary>
    sealed class ThanksPicture : Component
    {
        public DialogSanta _Dialog = null!;

        /// <summary>
        /// Switches only the Image and not the object, so that this component goes on ticking and
        /// can hide the picture again. It must sit on an object that has an Image.
        /// </summary>
        protected override void LateTick() => Object.Get<Image>()!.Enabled = !_Dialog._RewardRoot.IsActiveSelf;
    }
}
