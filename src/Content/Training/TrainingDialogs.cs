namespace Kroxy.Content;

/// <summary>The dialogs of the training camp: who trains, how far it is, whether to give up, and what it has brought.</summary>
static class TrainingDialogs
{
    const float PictureHeight = 360;

    public static void Register()
    {
        Dialogs.Register<DialogTrainingDinoSelector>(dialog =>
        {
            dialog._List = DinoListLook.Build(dialog, "ID_TRAINING_PICK", "ID_TRAINING_START", dialog.HideDialog);
            dialog._LIDBoosted = "ID_PICK_BOOSTED";
        });
        Dialogs.Sample<DialogTrainingDinoSelector>(dialog => dialog.InitDialogForTraining(DinoListLook.Sample()));

        Dialogs.Register<DialogTrainingCamp>(Camp);
        Dialogs.Register<DialogTrainingCampCancel>(Cancel);
        Dialogs.Register<DialogTrainingCompleted>(Completed);
        Dialogs.Sample<DialogTrainingCompleted>(dialog =>
        {
            var boosted = DinoListLook.Sample()[1];
            dialog.Describe(boosted._DinoSO, boosted._SaveFileDino!);
        });
    }

    static void Camp(DialogTrainingCamp dialog)
    {
        var body = dialog.AddFrame("ID_TRAINING_CAMP", height: 1130, dialog.HideDialog, Hue.Green);
        (dialog._TrainingSharedData, dialog._LIDSpeedUpsLeft) = (TrainingContent.Training, "ID_TRAINING_SPEED_UPS");
        (dialog._SfxBuy, dialog._SfxSpeedUp) = ("sfx/ui/purchase", "sfx/ui/speed_up");
        dialog._TimeUpdateProgressBarAds = 4;

        var view = AddView(body, out _);
        var ground = view.Add("Camp").At(Anchor.Bottom, 0, 30).Scaled(94);
        Scenery.Put(ground, "buildings;training", 0, 0);
        var jumper = ground.Add("Mat").At(0, TrainingGround.Mat).Add("Jumper");
        dialog._Trainee = TrainingGround.AddTrainee(jumper);
        ground.Plays(TrainingGround.Bounce(jumper, dialog._Trainee));

        var bar = body.AddBar("Bar", Hue.Yellow, out dialog._SpeedUpProgressBar, width: 590).At(Anchor.Top, 0, -392);
        dialog._WaitingProgressBar = Copier.Copy(dialog._SpeedUpProgressBar, bar);
        dialog._WaitingProgressBar.Sprite = Palette.Picture("bar_wide", Hue.Green);
        dialog._TextWaitingTime = bar.AddLabel("Time", Words.None, Styles.Outlined).Fill(20, 10, 20, 12);
        body.AddParagraph("Promise", "ID_TRAINING_PROMISE", Styles.Note).Across(430, 66, margin: 10);

        var gems = AddOffer(body, "Gems", side: -1, "icons;speedup", TrainingContent.Training._SpeedUpTimeGems);
        dialog._BuySpeedUp = AddButton(gems, "ButtonSpeedUp", Hue.Yellow, Words.None, "icons;gem", dialog.OnButtonSpeedUpPressed);
        dialog._SpeedUpPrice = dialog._BuySpeedUp.Priced(inGems: true);
        var ad = AddOffer(body, "Ad", side: 1, "icons;ad", TrainingContent.Training._SpeedUpTimeAds);
        dialog._WatchAd =
            AddButton(ad, "ButtonWatchAd", Hue.Green, "ID_TRAINING_WATCH", "ui;sign_play", dialog.OnButtonWatchAdPressed);
        dialog._WatchAdsWaitingRoot = ad.AddSpinner().Sized(64).At(Anchor.TopRight, -52, -52);

        dialog._TextSpeedUpsLeft = body.AddLabel("SpeedUpsLeft", Words.None, Styles.Note).Across(790, 40);
        dialog._Cancel =
            body.AddSmallButton("ButtonCancel", Hue.Blue, "ID_TRAINING_CANCEL", dialog.OnButtonCancelPressed, width: 380)
            .At(Anchor.Bottom, 0, 60);
    }

    static SceneObject AddOffer(SceneObject body, string name, int side, Sprite icon, float seconds)
    {
        float width = Cards.Width(across: 2);
        var card = body.AddCard(name, width, 296).Pin(Anchor.Top, side * (width + Cards.Spacing) / 2, -496);
        card.AddIcon("Icon", icon, 116).At(Anchor.Top, 0, -84);
        string saved = KroxyExpeditionPage_ExpeditionType.GetFormattedExpeditionTravelTime(seconds);
        card.AddLabel("Saves", Words.Plain($"−{saved}"), Styles.Heading with { Color = Palette.Good }).Across(142, 46);
        return card;
    }

    static Button AddButton(SceneObject card, string name, Hue hue, Words words, Sprite icon, Action pressed) =>
        card.AddSmallButton(name, hue, words, pressed, width: 276).At(Anchor.Bottom, 0, 60)
            .WithIcon(icon, seated: hue == Hue.Yellow);

    static void Cancel(DialogTrainingCampCancel dialog)
    {
        var body = dialog.AddFrame("ID_TRAINING_CANCEL", height: 770, dialog.HideDialog);
        dialog._TrainingSharedData = TrainingContent.Training;
        var park = body.AddDiorama("park");
        park.AddThing("Camp", "buildings;training", x: 0, size: 330);
        park.AddDino(eDinoID.Dino12, level: 2, x: -20, height: 120);
        body.AddMessage("ID_TRAINING_CANCEL_TEXT", top: Dialogs.EmblemRoom);
        var buttons = body.AddButtonRow();
        buttons.AddButton("ButtonYes", Hue.Red, "ID_TRAINING_STOP", dialog.OnButtonYesPressed);
        buttons.AddButton("ButtonNo", Hue.Green, "ID_TRAINING_GO_ON", dialog.HideDialog).OnEnter();
    }

    static void Completed(DialogTrainingCompleted dialog)
    {
        var body = dialog.AddFrame("ID_TRAINING_DONE", height: 1110, dialog.Close);
        (dialog._Gameplay, dialog._LIDLevel) = (Shared.Gameplay, "ID_TRAINING_LEVEL");
        (dialog._SfxShow, dialog._SfxShowParams, dialog._DelayShowFirstParam) =
            ("sfx/jingles/level_complete", "sfx/ui/star_1", 0.2f);

        var view = AddView(body, out dialog._Habitat);
        view.AddRays(size: 720, period: 30, Palette.Gold);
        dialog._DinoIcon = view.AddGuest("Figure", youngest: 0.7f).Fill(70, 56, 70, 22);
        dialog._Header = body.AddLabel("Name", Words.None, Styles.Heading).Across(PictureHeight - 6, 50);

        var facts = body.AddRow("Facts", spacing: 36).At(Anchor.Top, 0, -428);
        facts.AddAmount("Level", "icons;xp", out dialog._Level, size: 26);
        facts.AddAmount("Attacks", "icons;battle", out dialog._NumAttacks, size: 26);
        facts.AddAmount("Totems", "icons;totem", out dialog._Totems, size: 26);

        var gains = body.AddGrid("Gains", columns: 2, spacing: -6).Pin(Anchor.Top, 0, -452);
        dialog._ParamsRoot =
        [
            Grows(dialog._HP = gains.AddStat("Health", "icons;health", "ID_STAT_HEALTH")),
            Grows(dialog._Power = gains.AddStat("Power", "icons;power", "ID_STAT_POWER")),
            Grows(dialog._Defense = gains.AddStat("Defence", "icons;defence", "ID_STAT_DEFENCE")),
            Grows(dialog._Speed = gains.AddStat("Speed", "icons;speed", "ID_STAT_SPEED")),
        ];
        body.AddParagraph("Note", "ID_TRAINING_DONE_TEXT", Styles.Note).Across(716, 66, margin: 10);
        body.AddFootButton("ButtonOk", Hue.Green, "ID_REWARD_DONE", dialog.Close).OnEnter();

        static ObjectInOutGroup Grows(Text value) => value.Object.AddInOut().Grows(value.Object).StartsOut();
    }

    static SceneObject AddView(SceneObject body, out Habitat habitat)
    {
        var view = body.AddCard("Card", Cards.Width(), PictureHeight).Pin(Anchor.Top, 0, 6).AddScenery("View");
        habitat = view.AddLandscape(horizon: 110, zoom: 0.95f, walled: false);
        return view;
    }
}
