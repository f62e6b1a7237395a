/*
 * Builds the rankings dialog: a card of four division steps above a sheet with three leaderboard
 * pages, one page per tab. Build is registered with Dialogs and calls Ladder for the steps and
 * Board for the pages. The objects are handed to DialogArenaRankings, LeaderboardData and
 * SeasonClock through their fields, and labels for changing values start empty. The boards must be
 * made before the tabs are collected, because Board adds its own tab to the row.
 */
using static Kroxy.League.DialogArenaRankings;

namespace Kroxy.Content;

/// <summary>The player's division on the lowest of four rising steps, over three boards with a tab each.</summary>
static class RankingsLook
{
    /// <summary>
    /// StepPitch is 19 less than StepWidth, so neighbouring steps overlap by that much. ListTop
    /// places both the sheet and the tabs, so changing it moves them together.
    /// </summary>
    const float LadderHeight = 474, StepWidth = 158, StepPitch = 139, StepRise = 44, ListTop = 540;

    static readonly Template<ArenaRankingSlot> Row = new("Player", RankingRowLook.Build);

    public static void Register() => Dialogs.Register<DialogArenaRankings>(Build);

    static void Build(DialogArenaRankings dialog)
    {
        var body = dialog.AddFrame("ID_RANKINGS", Dialogs.MaxHeight, dialog.Close, Hue.Blue);
        dialog._LeagueSettingsContainer = LeagueContent.Leagues;
        Ladder(dialog, body.AddCard("Ladder", Cards.Width(), LadderHeight).Pin(Anchor.Top, 0, 12));

        var sheet = body.AddPanel("Sheet", "ui;card").Fill(-12, ListTop, -12, -12);
        // The row starts 80 - 540 = -460, which is 80 above the top of the sheet. The ladder card
        // starts 12 above the body and is 474 high, so it ends at 462, just where the tabs begin.
        var tabs = body.AddRow("Tabs", spacing: -8).Pin(Anchor.Top, 0, 80 - ListTop);
        dialog._Leaderboards =
        [
            Board(dialog, tabs, sheet, ELeaderboardType.Global, "ID_RANKINGS_WORLD"),
            Board(dialog, tabs, sheet, ELeaderboardType.Local, "ID_RANKINGS_REGION"),
            Board(dialog, tabs, sheet, ELeaderboardType.Friends, "ID_RANKINGS_FRIENDS"),
        ];
        // The toggles come in the order of the Board calls above. The next line indexes them by
        // the enum's value, so that order has to agree with the values of ELeaderboardType.
        dialog._Tabs = [.. tabs.GetAllInChildren<Toggle>()];
        var region = dialog._Tabs[(int)ELeaderboardType.Local].Object;
        // The label gives up 66 on its right so that the country's short text fits beside it on
        // the same tab.
        region.Find("Label")!.Fill(16, 30, 66, 10);
        dialog._CoutryCode = region.AddLabel("Country", Words.None, Styles.Note).Fill(130, 32, 26, 10);
    }

    static void Ladder(DialogArenaRankings dialog, SceneObject card)
    {
        var view = card.AddScenery("View");
        view.AddPicture("Arena", "arena;bg_online_rated").Scaled(0.75f).At(0, -90);
        // ToArray builds the steps once and in order from left to right. The lowest becomes the
        // current division and the other three the next ones.
        var steps = Enumerable.Range(0, 4).Select(index => Step(view, index)).ToArray();
        (dialog._CurrentDivision, dialog._NextDivisions) = (steps[0], steps[1..]);

        var season = view.AddLabel("Season", Words.None, Styles.Outlined with { Size = 32 }, TextAlign.Left);
        season.Box(18, 10, 300, 46);
        view.AddTimer("SeasonTimer", out var time, width: 330).Pin(Anchor.TopLeft, 4, -58);
        view.Add(new SeasonClock { _SeasonId = season, _SeasonTimer = time });
    }

    /// <summary>
    /// Index 0 is the lowest step, at the left. Heights grow by 44: 150, 194, 238 and 282, and the
    /// left edges lie at -6, 133, 272 and 411. The offset of -14 sinks the foot below the view's
    /// edge. Only index 0 gets rays and a colour of its own; the others leave _OwnColor null.
    /// </summary>
    static DivisionSettings Step(SceneObject view, int index)
    {
        var step = view.Add($"Step{index + 1}").Sized(StepWidth, 150 + index * StepRise)
            .Pin(Anchor.BottomLeft, index * StepPitch - 6, -14);
        if (index == 0) step.AddRays(300, period: 40, Palette.Gold.WithAlpha(0.8f), unscaledTime: true).At(Anchor.Top, 0, 50);
        var sheet = step.AddPicture("Sheet", "ui;row_light").Fill();
        return new()
        {
            _Root = step, _Bkg = sheet, _OwnColor = index == 0 ? Palette.Ready : null,
            _Plate = step.AddIcon("Plate", null, 132).At(Anchor.Top, 0, 42),
            _Name = step.AddLabel("Name", Words.None, Styles.Body with { Size = 26 }).Across(24, 34, margin: 20),
            _Range = step.AddLabel("Range", Words.None, Styles.Note with { Size = 22 }).Across(56, 30, margin: 20),
            _Reward = Gems(step),
        };
    }

    static Text Gems(SceneObject step)
    {
        step.AddAmount("Gems", "icons;gem", out var number, size: 28).At(Anchor.Top, 0, -106);
        return number;
    }

    static LeaderboardData Board(
        DialogArenaRankings dialog, SceneObject tabs, SceneObject sheet, ELeaderboardType type, Words name)
    {
        // LeaderboardData sits on root, while the tab is given the page below it, so the component
        // is not on the object that the tab controls.
        var root = sheet.Add($"{type}").Fill(12, 14, 12, 14);
        var page = root.Add("Page").Fill();
        tabs.AddTab($"Tab{type}", name, page)._Clicked.Add(() => dialog.EvTabPressed(type));

        var active = page.Add("Active").Fill();
        var podium = Podium(active.Add("Podium").At(Anchor.Bottom, 0, 10));
        // The friends' page needs room for its row of buttons: the podium shrinks and moves up
        // from 10 to 108, and the list below stops 100 short of the bottom.
        if (type == ELeaderboardType.Friends) podium.Scaled(0.75f).At(Anchor.Bottom, 0, 108);
        var list = active.AddScrollList("List", spacing: -24).Fill(-30, 0, -30, type == ELeaderboardType.Friends ? 100 : 0);
        var board = root.Add(new LeaderboardData
        {
            _LeaderboardType = type, _DelayShow = 0.04f, _Slot = Row, _List = list, _StateActive = active, _Podium = podium,
            _StateUpdating = page.Add("Updating").Fill(),
        });
        board._StateUpdating.AddSpinner();
        // The two trouble notes are filled in after the board exists, because their button calls
        // the board's RefreshPlayersList.
        board._StateError = Trouble(page, "Error", "ID_RANKINGS_ERROR", board);
        board._StateErrorNoInternet = Trouble(page, "NoInternet", "ID_RANKINGS_OFFLINE", board);
        if (type != ELeaderboardType.Friends) return board;

        var ways = active.AddRow("Ways").At(Anchor.Bottom, 0, 50);   // a child has only the second
        ways.AddFriendsButton("ButtonAccount", width: 280);
        ways.AddButton("ButtonAddFriend", Hue.Green, "ID_RANKINGS_ADD_FRIEND", dialog.EvButtonAddFriendPressed, width: 280)
            .WithIcon("icons;add_friend");
        return board;
    }

    static SceneObject Podium(SceneObject ground)
    {
        ground.AddPicture("Steps", "league;podium").Scaled(0.8f).Pin(Anchor.Bottom);
        var winner = ground.Add("Winner").At(0, 142).Add(new Puppet
        {
            Figure = "dinos;dino2_2", Motion = "theropod", DefaultClip = "idle",
        });
        // Brings the figure to a height of 130 whatever its picture measures: one 260 high gets a
        // scale of 0.5. The puppet has to be added first, as Bounds is read from it and must not
        // have a height of zero.
        winner.Transform.Scale = new(130 / winner.Bounds.Height);
        return ground;
    }

    static SceneObject Trouble(SceneObject page, string name, Words words, LeaderboardData board)
    {
        var trouble = page.Add(name).Fill();
        trouble.AddEmptyNote("Note", "ui;offline", words).At(0, 60);
        trouble.AddButton("ButtonAgain", Hue.Blue, "ID_RANKINGS_AGAIN", board.RefreshPlayersList).At(0, -180);
        return trouble;
    }
}
