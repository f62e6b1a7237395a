/*
 * Builds the dialog of a team challenge as a column: banner, progress, waiting sign, reward rows,
 * members and a button to leave. Build makes the fixed parts and hands the dialog three templates
 * with two empty roots; the dialog fills these with a row for each reward and a card for each
 * member or free place. The bars show the player's share over the total, with both fills laid
 * exactly on each other by OwnFill. ShowSample prepares shared state and the save before it opens
 * the dialog with made-up members.
 */
namespace Kroxy.Content;

/// <summary>The team's banner with the time left, its progress, a row for each reward, and the members two by two.</summary>
static class ChallengeInfoLook
{
    const float BannerHeight = 226, TaskHeight = 98, PlayerHeight = 104;

    /// <summary>
    /// Keep it above the templates: static fields are set in the order they are written, and
    /// building a player's card reads it.
    /// </summary>
    static readonly TextStyle Small = Styles.Body with { Size = 26 };

    static readonly Template<ChallengeTaskItem> Task = new("Task", BuildTask);
    static readonly Template<ChallengePlayerItem> Player = new("Player", BuildPlayer);
    static readonly Template FreePlace = new("FreePlace", BuildFreePlace);

    public static void Register()
    {
        Dialogs.Register<DialogChallengeInfo>(Build);
        Dialogs.Sample<DialogChallengeInfo>(ShowSample);
    }

    /// <summary>
    /// This writes to the current save and the shared challenge, not to copies. The team is joined
    /// and the first tier marked as consumed before InitDialog, so the dialog finds both. One
    /// member carries the save's own user ID, which lets one card appear as the player's.
    /// </summary>
    static void ShowSample(DialogChallengeInfo dialog)
    {
        var contract = Shared.CurrentChallenge.Value = Shared.Gameplay.GetChallenge("stones_big")!;
        var save = SaveGame.File;
        save.JoinTeam("The Bone Rangers", UtilTime.SaveTime(TimeManager.Now.AddHours(50)), contract);
        save.SetStatusOfTier(0, ContractSO.cReward.eStatus.consumed);
        dialog.InitDialog(new("", [
            new("1", "Wolfgang Mammoth", 156), new(save._ChallengeUserID!, "Robin", 98),
            new("2", "Ann", 41), new("3", "Player #15-3fa2-09bc", 0),
        ]));
    }

    static void Build(DialogChallengeInfo dialog)
    {
        (dialog._StonesNo, dialog._GemsNo, dialog._CurrentChallenge) = (Shared.StonesNo, Shared.Gems, Shared.CurrentChallenge);
        dialog._Names = Economy.One<RaceNames>();
        (dialog._TaskFactory, dialog._CoopItemFactory, dialog._EmptyCoopItemFactory) = (Task, Player, FreePlace);
        var body = dialog.AddFrame(Words.None, height: 900, dialog.OnCloseButton, Hue.Blue);
        dialog._ContractNameText = dialog.Title;
        var page = body.AddColumn("Page", Cards.Spacing).Pin(Anchor.Top, 0, 8);
        // Sits on the body's parent and is given the page, because the number of rows is known
        // only when the dialog fills it and the frame's height of 900 cannot suit every challenge.
        body.Parent!.Add(new FitToPage { _Page = page.Transform, _Margins = 166 });

        Banner(dialog, page.AddCard("Banner", Cards.Width(), BannerHeight));
        Progress(dialog, page.Add("Progress").Sized(Cards.Width(), 92));
        // A part of the column in its own right, so it can stand in for the rows while the members
        // are awaited.
        dialog._Waiting = page.Add("Waiting").Sized(Cards.Width(), 300);
        dialog._Waiting.AddSpinner();
        // Both roots stay empty here. Tasks take the full width; players go two to a line, which
        // is why their templates use Cards.Width(2).
        dialog._TasksRoot = page.AddColumn("Tasks", Cards.Spacing);
        dialog._PlayersRoot = page.AddGrid("Players", columns: 2, Cards.Spacing);
        // The dialog holds the whole row and not just the button, so hiding it leaves no gap in
        // the column.
        dialog._RestartButton = page.Add("Leave").Sized(Cards.Width(), 110);
        // Three calls hang on the button: the dialog's own, the opening of the sign-in, and the
        // hiding of this dialog. Keep them in this order, so that leaving is dealt with before the
        // sign-in opens.
        dialog._RestartButton.AddSmallButton("ButtonLeave", Hue.Blue, "ID_COOP_CHANGE", dialog.OnRestartButton, width: 340)
            .Calls(CoopRoutes.ChallengeSignInAfterLeaving.Open).Calls(dialog.HideDialog);
    }

    static void Banner(DialogChallengeInfo dialog, SceneObject card)
    {
        card.AddScenery("View", "events;banner_coop_stones");
        card.AddPlate("Team", "icons;friends", out dialog._RoomNameText, width: 320).Pin(Anchor.TopLeft, 28, -22);
        dialog._RoomNameText.Verbatim();
        dialog._TimeRoot = card.AddTimer("Time", out dialog._TimeText, width: 286);
        // The remaining time and the word that it is over are two plates pinned to the same
        // corner, to be shown in turn. The second has a fixed text, so the dialog only has to
        // switch it on.
        dialog._FinishedRoot = card.AddPlate("Over", "icons;hourglass", out var over, width: 286);
        foreach (var plate in (SceneObject[])[dialog._TimeRoot, dialog._FinishedRoot])
            plate.Pin(Anchor.BottomLeft, 28, 22).Scaled(0.86f);
        over.Object.Add(new LocalizationText { _TextID = "ID_COOP_OVER" });
    }

    /// <summary>The player's own stones lie over the team's.</summary>
    static void Progress(DialogChallengeInfo dialog, SceneObject root)
    {
        var bar = root.AddBar("Bar", Hue.Blue, out dialog._ProgressBar, width: 540).At(-12, 0);
        dialog._ProgressBarYou = OwnFill(dialog._ProgressBar, "ui;bar_wide_green");
        dialog._ProgressBarValue = bar.AddLabel("Value", Words.None, Styles.Outlined).Fill(24, 12, 60, 14);
        bar.AddIcon("Icon", "icons;pickaxe", 92).At(Anchor.Right, 4, 4);
    }

    /// <summary>The player's colour, exactly over a bar's own.</summary>
    static Image OwnFill(Image fill, Sprite picture)
    {
        var own = fill.Object.Parent!.AddPicture("You", picture);
        var (from, to) = (fill.Transform, own.Transform);
        (to.AnchorMin, to.AnchorMax) = (from.AnchorMin, from.AnchorMax);
        (to.SizeDelta, to.AnchoredPosition) = (from.SizeDelta, from.AnchoredPosition);
        return own;
    }

    /// <summary>
    /// Three backgrounds fill the row, for a goal that is open, reached or consumed, and the item
    /// switches between them. The stone, goal and reward are added last and belong to the root, so
    /// they lie over whichever background is shown.
    /// </summary>
    static void BuildTask(SceneObject root)
    {
        var item = root.Sized(Cards.Width(), TaskHeight).Add(new ChallengeTaskItem { _LIDDescription = "ID_COOP_TASK" });
        item._NotCompleted = root.AddListRow("Open").Fill();
        item._Completed = root.AddPicture("Reached", "ui;row_light").Fill().Tinted(Palette.Ready).Object;
        item._Consumed = root.AddListRow("Done", dark: true).Fill();
        // The button is a child of the reached background and the tick of the consumed one, so
        // each appears and disappears with its state.
        item._Completed.AddSmallButton("ButtonCollect", Hue.Green, "ID_GOALS_CLAIM", item.onCollectButton, width: 212)
            .Scaled(0.8f).At(Anchor.Right, -104, 0);
        item._Consumed.AddIcon("Tick", "ui;tick", 58).At(Anchor.Right, -64, 2);

        root.AddIcon("Stone", "dig;stone1_0", 62).At(Anchor.Left, 62, 2);
        item._DescriptionText =
            root.AddLabel("Goal", Words.None, Styles.Body with { Size = 28 }, TextAlign.Left).Fill(104, 14, 286, 16);
        root.AddAmount("Reward", "icons;gem", out item._RewardValueText, size: 32).Pin(Anchor.Left, 316, 2);
    }

    /// <summary>
    /// Every card has the plain paper, and the player's own is marked by a tinted picture over it.
    /// Of the height of 104, the name uses the part from 18 to 54 and the stones that from 52 to
    /// 88; the bar's middle, 34 from the bottom, is level with the number beside it.
    /// </summary>
    static void BuildPlayer(SceneObject root)
    {
        var item = root.Sized(Cards.Width(2), PlayerHeight).Add<ChallengePlayerItem>();
        root.AddListRow("Paper").Fill();
        item._LocalPlayerRoot = root.AddPicture("Own", "ui;row_light").Fill().Tinted(Palette.Ready).Object;
        item._AliasText = root.AddLabel("Alias", Words.None, Small, TextAlign.Left).Fill(34, 18, 34, 50).Verbatim();
        root.AddThinBar("Bar", Hue.Blue, out item._ProgressBar, width: 190).At(Anchor.BottomLeft, 122, 34);
        item._ProgressBarLocalPlayer = OwnFill(item._ProgressBar, "ui;bar_thin_green");
        item._ProgressBarValue = root.AddLabel("Stones", Words.None, Small, TextAlign.Right).Fill(210, 52, 34, 16);
    }

    /// <summary>
    /// It has the same size as a player's card, so the grid keeps its shape when someone joins.
    /// </summary>
    static void BuildFreePlace(SceneObject root)
    {
        root.Sized(Cards.Width(2), PlayerHeight).AddPicture("Hollow", "ui;inset").Fill(12);
        root.AddLabel("Free", "ID_COOP_FREE", Styles.Note).Fill(30, 14, 30, 14);
    }
}
