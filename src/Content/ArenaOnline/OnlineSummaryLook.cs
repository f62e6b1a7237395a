/*
 * Builds the result dialog of an online battle on top of the window and card that
 * BattleSummaryLook makes. Build adds the rating with its change, the reward or a text in its
 * place, an extra message and two buttons, and stores them in the dialog with its delays, sounds
 * and colours. The dialog then fills in the numbers and plays the parts; Register also gives it a
 * sample of a won battle.
 */
namespace Kroxy.Content;

/// <summary>The result of a battle against another player: the coins of the league, and the rating as it changes.</summary>
static class OnlineSummaryLook
{
    /// <summary>
    /// Distances from the top of the card, negative because they go downwards.
    /// </summary>
    const float RatingY = -548, RewardY = -698;

    public static void Register()
    {
        Dialogs.Register<DialogMultiplayerSummary>(Build);
        // The ratings 122 and 132 give a change of 10, and the extra coins give the later refresh
        // of the reward something to add.
        Dialogs.Sample<DialogMultiplayerSummary>(dialog => dialog.InitDialog(
            new(Won: true, IsFriendly: false, Coins: 200, ExtraCoins: [20], PrevRating: 122, Rating: 132, Message: "")));
    }

    static void Build(DialogMultiplayerSummary dialog)
    {
        var (window, card) = BattleSummaryLook.Build(dialog);
        (dialog._DelayShowReward, dialog._DelayShowButtons, dialog._DelayRefresExtraCoins) = (1.2f, 1.9f, 0.5f);
        (dialog._SfxReward, dialog._SfxRefreshExtraCoins) = ("sfx/ui/star_1", "sfx/ui/star_2");
        dialog._ExtraMessageRoot = card.AddPicture("Message", "ui;tooltip").Across(390, 100, margin: 70).Object;
        dialog._ExtraMessage = dialog._ExtraMessageRoot.AddParagraph("Label", Words.None, Styles.Light).Fill(24, 12, 24, 16);

        var rating = card.AddRow("Rating", spacing: 14).At(Anchor.Top, 0, RatingY - 14);
        rating.AddIcon("Cup", "icons;trophy", 92);
        dialog._CurrentRatingVal = AddNumber(rating, "Value", Styles.Heading with { Size = 60 });
        dialog._CurrentRatingRoot = rating.AddInOut().Fades().Pops(rating);
        // The change stands at the same height as the rating but outside its row, so its width and
        // its later appearance do not push the rating aside.
        var change = card.Add("Change").Sized(130, 90).At(Anchor.Top, 194, RatingY - 14);
        dialog._DeltaRatingVal = change.AddLabel("Value", Words.None, Styles.Heading with { Size = 44 }, TextAlign.Left);
        dialog._DeltaRatingRoot = change.AddInOut().Fades().Pops(change);
        (dialog._RatingColorWon, dialog._RatingColorLost) = (Palette.Good, Palette.Bad);

        dialog._RewardTray = card.AddPicture("Tray", "ui;row_dark").Sized(520, 176).At(Anchor.Top, 0, RewardY - 2).Object;
        dialog._ForHonour = card.AddParagraph("Honour", "ID_ONLINE_HONOUR").Across(560, 180, margin: 64).Object;
        dialog._Reward = ArenaSummaryLook.AddReward(card, "Coins", "icons;coins");
        // Read from the reward just built, so it must come after AddReward. Only the count jumps,
        // not the icon.
        var jump = dialog._Reward._SlotCountRoot;
        // Unscaled time lets the jump run while the game's time is slowed or stopped. It ends at
        // the size it began with, so playing it again for further coins does not make the count
        // grow.
        dialog._RewardJump = jump.Add(new ClipPlayer { UnscaledTime = true })
            .Add(new Clip("Jump").Scale(jump, (0, 1), (0.12f, 1.3f), (0.3f, 1)));

        var park = window.AddButton("ButtonPark", Hue.Blue, "ID_ARENA_TO_PARK", dialog.EvBtnBackToSaurvalePressed, width: 290);
        var again = window.AddBigButton("ButtonAgain", Hue.Orange, "ID_ARENA_AGAIN", dialog.EvBtnDigAgainPressed, width: 410);
        // The positions follow from the widths: 290 around -205 reaches from -350 to -60, and 410
        // around 145 from -60 to 350. The two meet without overlapping and are centred together,
        // so a new width needs new positions.
        dialog._FaderButtonReturnToPark = park.Enters(x: -205);
        dialog._FaderButtonFightAgain = again.OnEnter().Enters(x: 145);
    }

    static Text AddNumber(SceneObject row, string name, TextStyle style) =>
        row.AddLabel(name, Words.None, style).Fitted().Sized(60, 90);
}
