/*
 * Builds two dialogs for a tournament's battles: the result with the run's crowns and prize, and
 * the timed offer to go on after a defeat for gems. Both start from shared frames, and the
 * builders store each part in the dialog, which shows it when the outcome is known. The two
 * dialogs share the variable PurchasedLastChanse, through which a purchase in one can be seen in
 * the other.
 */
namespace Kroxy.Content;

/// <summary>The result of a tournament's battle, and the offer to buy the last one back.</summary>
static class TournamentSummaryLook
{
    const float CrownsY = -540, TrayY = -698;

    public static void Register()
    {
        Dialogs.Register<DialogTournamentSummary>(Build);
        Dialogs.Register<DialogTournamentLastChance>(BuildLastChance);
        // Going from 4 to 5 wins completes the run of five, so the sample shows the ribbon and the
        // prize as well as the crowns.
        Dialogs.Sample<DialogTournamentSummary>(dialog =>
            dialog.InitDialog(new() { PrevNumTournamentsBattlesWon = 4, NumTournamentsBattlesWon = 5 }, won: true));
    }

    /// <summary>
    /// Winning, losing and completing the run all use this one layout, so several parts are built
    /// for the same spot and the dialog has to choose between them.
    /// </summary>
    static void Build(DialogTournamentSummary dialog)
    {
        var (window, card) = BattleSummaryLook.Build(dialog);
        (dialog._DelayShowReward, dialog._DelayShowButtonFightAgainWon) = (1.4f, 1.9f);
        // The same delay as for the winner's button above, so losing and winning keep the same
        // pace.
        dialog._DelayShowButtonReturnToParkLost = 1.9f;
        (dialog._PurchasedLastChanse, dialog._Prizes) = (TournamentsContent.PurchasedLastChanse, TournamentsContent.Prizes);
        (dialog._PlayerCrownPosition, dialog._SfxCrown) = (TournamentsContent.PlayerCrownPosition, "sfx/jingles/tournament");

        dialog._ArenaProgress = card.AddTournamentCrowns("Crowns").At(Anchor.Top, 0, CrownsY);
        (dialog._LIDWon, dialog._LIDLost) = ("ID_TOURNAMENT_GO_ON", "ID_TOURNAMENT_LOST_TEXT");
        // The message covers the heights from 628 to 768, which lie within the tray's, so the two
        // cannot be read together.
        dialog._ExtraMessage = card.AddParagraph("Message", Words.None, Styles.Prose).Across(-TrayY - 70, 140, margin: 64);
        // Placed from the lower edge of the battle scene, 42 above it, so it follows if the
        // scene's top or height changes.
        dialog._RootArenaCompleted = card.AddRibbon("Completed", "ID_TOURNAMENT_WON", Hue.Green, width: 600)
            .At(Anchor.Top, 0, 42 - BattleSummaryLook.SceneTop - BattleSummaryLook.SceneHeight);

        var tray = card.AddPicture("Reward", "ui;row_dark").Sized(520, 176).At(Anchor.Top, 0, TrayY - 2).Object;
        // The closed and the open box lie on the same spot, and the open one starts hidden.
        // Opening the prize is a swap, so both need the same size and position.
        dialog._RewardNotCollected = tray.AddIcon("Closed", "dig;itembox_closed", 136).At(100, 4).Object;
        dialog._RewardCollected = tray.AddIcon("Open", "dig;itembox_open", 136).At(100, 4).Hidden().Object;
        // Hidden at first so that the stars wait for the dialog. They share the crown's position
        // and must be moved along with it.
        dialog._CrownFX = tray.Add("Stars").At(-100, 10).Scaled(70).Hidden();
        Effects.Burst(dialog._CrownFX, Particles.Stars, 16);
        dialog._Crown = tray.AddIcon("Crown", "icons;crown_gold", 140).At(-100, 10).Object;
        dialog._FaderReward = tray.AddInOut().Fades().Pops(tray);

        var park = window.AddButton("ButtonPark", Hue.Blue, "ID_ARENA_TO_PARK", dialog.EvBtnBackToSaurvalePressed, width: 360);
        var next = window.AddBigButton("ButtonNext", Hue.Orange, "ID_TOURNAMENT_NEXT", dialog.EvBtnDigAgainPressed, width: 480);
        var collect = window.AddBigButton("ButtonCollect", Hue.Green, "ID_REWARD_TAKE", dialog.EvButtonCollectPressed);
        // All three buttons enter at the middle and all answer OnEnter. Showing two at once would
        // put one over the other and leave unclear which is meant.
        dialog._FaderButtonReturnToPark = park.OnEnter().Enters(x: 0);
        dialog._FaderButtonFightAgain = next.OnEnter().Enters(x: 0);
        dialog._FaderButtonCollect = collect.OnEnter().Enters(x: 0);
    }

    /// <summary>
    /// Economy.Fill supplies the dialog first and returns it for the frame. Closing the frame runs
    /// the dialog's own handler, so refusing the offer is handled there and not merely hidden.
    /// </summary>
    static void BuildLastChance(DialogTournamentLastChance dialog)
    {
        var body = Economy.Fill(dialog).AddFrame("ID_TOURNAMENT_LAST_TITLE", height: 750, dialog.OnButtonClosePressed);
        dialog._PurchasedLastChanseVariable = TournamentsContent.PurchasedLastChanse;
        var hall = body.AddDiorama("hall");
        hall.AddThing("Gong", "arena;gong", x: 0, size: 190);
        hall.AddDino(eDinoID.Dino2, level: 4, x: -170, height: 140, "ready");

        var clock = body.AddPicture("Clock", "ui;rosette_yellow").Sized(170).At(Anchor.Top, 196, -84).Object;
        dialog._TextCounter = clock.AddLabel("Seconds", Words.None, Styles.Shout).Fill(20, 22, 20, 30);
        dialog._InOutTimer = clock.AddInOut().Grows(clock).StartsOut();
        // The digits shrink from 1.4 to 1 within 0.25 at a tick. The clip scales only the label,
        // because the clock around it has its own growing animation.
        dialog._AnimTimer = clock.Add<ClipPlayer>()
            .Add(new Clip("Tick").Scale(dialog._TextCounter.Object, (0, 1.4f), (0.25f, 1)));
        dialog._TickAudioSource = Sounds.Source(clock, "Tick", "sfx/arena/countdown");
        dialog._TimeOutAudioSource = Sounds.Source(clock, "TimeOut", "sfx/arena/lose");

        // The lower margin keeps the text clear of the price button, which is centred in that same
        // foot room.
        body.AddParagraph("Message", "ID_TOURNAMENT_LAST_TEXT", Styles.Prose).Fill(12, 270, 12, Dialogs.FootRoom);
        var buy = body.AddPriceButton("ButtonBuy", "icons;gem", dialog.ObButtonPurchasePressed, width: 300);
        // The dialog writes the price itself, into the text that Priced returns.
        dialog._TextPrice = buy.At(Anchor.Bottom, 0, Dialogs.FootRoom / 2 - 6).Priced(inGems: true);
    }
}
