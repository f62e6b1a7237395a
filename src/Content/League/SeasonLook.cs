/*
 * Builds the dialog that closes a league season, from the emblem at the top down to the buttons at
 * the foot. Build hands the labels, rows and buttons to DialogSeasonChanged, whose own methods
 * handle the clicks; Count makes the two number rows alike.
 */
namespace Kroxy.Content;

/// <summary>The end of a season: the league's plate in rays, the rating that counts to its new value, and the gems.</summary>
static class SeasonLook
{
    public static void Register()
    {
        Dialogs.Register<DialogSeasonChanged>(Build);
        Dialogs.Sample<DialogSeasonChanged>(dialog => dialog.InitDialog(new(false, 24, 420, 356, _LastSeason: 12)));
    }

    static void Build(DialogSeasonChanged dialog)
    {
        var body = dialog.AddFrame("ID_SEASON_OVER", height: 1110);
        (dialog._LeagueSettingsContainer, dialog._GemsNo) = (LeagueContent.Leagues, Shared.Gems);
        dialog._SfxNameCollectGems = "sfx/jingles/season_end";
        dialog._Plate = body.AddEmblem(null, height: 330, "stadium");

        dialog._LeagueName = body.AddLabel("League", Words.None, Styles.Heading with { Size = 46 }).Across(350, 64);
        body.AddParagraph("Message", "ID_SEASON_TEXT", Styles.Prose).Across(414, 84, margin: 12);
        dialog._Trophies = Count(body.Add("Rating").Sized(360, 110).At(Anchor.Top, 0, -562), "icons;trophy");
        // The row itself is kept as well as its number, so the dialog can reach the whole reward.
        // Rows are 110 high and their middles 116 apart, which leaves a gap of 6 below the rating.
        dialog._Reward = body.Add("Reward").Sized(360, 110).At(Anchor.Top, 0, -678);
        dialog._RewardGems = Count(dialog._Reward, "icons;gem");

        // Both buttons are made by the same foot call with no place of their own, and the dialog
        // holds a reference to each.
        dialog._OkButton = body.AddFootButton("ButtonOk", Hue.Green, "ID_OK", dialog.OnButtonOkPressed).OnEnter();
        dialog._CollectButton =
            body.AddFootButton("ButtonCollect", Hue.Green, "ID_SEASON_COLLECT", dialog.OnButtonCollectPressed).OnEnter();
    }

    static Text Count(SceneObject row, Sprite icon)
    {
        row.AddPicture("Tray", "ui;row_dark").Fill();
        row.AddIcon("Icon", icon, 72).At(-76, 2);
        return row.AddLabel("Value", Words.None, Styles.Heading with { Size = 52 }, TextAlign.Left).Box(154, 18, 180, 70);
    }
}
