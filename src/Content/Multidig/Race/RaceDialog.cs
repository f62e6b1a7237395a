namespace Kroxy.Content;

using eStatus = DialogMultiDig.eStatus;

/// <summary>The door to the digging race: a picture of the island, and below it what can be done there now.</summary>
static class RaceDialog
{
    const float PictureHeight = 350, PrizeHeight = 236;

    public static void Register() => Dialogs.Register<DialogMultiDig>(Build);

    static void Build(DialogMultiDig dialog)
    {
        var body = dialog.AddFrame(Screens.TitleOf(Place.Multidig), height: 950, dialog.HideDialog);
        (dialog._Gameplay, dialog._Names, dialog._Fee) = (Shared.Gameplay, MultidigContent.RaceNames, MultidigContent.Fee);
        var view = body.AddCard("Card", Cards.Width(), PictureHeight).Pin(Anchor.Top, 0, 6).AddScenery("View");
        view.AddIsland();
        dialog._RaceName = view.AddLabel("Race", Words.None, Styles.Outlined with { Size = 36 }).Across(14, 46, margin: 20);
        dialog._TimeRoot = view.AddTimer("Time", out dialog._TimeText, width: 250).At(Anchor.Bottom, 0, 38);

        var page = body.Add("Page").Fill(0, PictureHeight - 6, 0, 0);
        AddPrize(dialog, page);
        dialog._Roots = [.. Enum.GetValues<eStatus>().Select(status => page.Add($"{status}").Fill().Hidden())];
        FillIn(dialog, status => dialog._Roots[(int)status]);
    }

    static void FillIn(DialogMultiDig dialog, Func<eStatus, SceneObject> root)
    {
        var bar = root(eStatus.no_helicopter).AddBar("Bar", Hue.Green, out dialog._WaitingProgressBar, width: 560);
        dialog._WaitTimeText = bar.At(Anchor.Bottom, 0, 68).AddLabel("Time", Words.None, Styles.Outlined).Fill(20, 10, 20, 12);
        bar.AddIcon("Helicopter", "buildings;heli1", 150).At(Anchor.Top, 0, 44).Object.Add(new Bob { Reach = new(0, 5), Period = 2 });
        dialog._JoinPrice = AddGo(root(eStatus.not_connected), "ButtonJoin", dialog.OnJoinMulti);
        dialog._ResumePrice = AddGo(root(eStatus.in_game), "ButtonResume", dialog.OnResumeMulti);
        AddPromise(root(eStatus.no_helicopter), "ID_RACE_WAITING");
        AddPromise(root(eStatus.not_connected), "ID_RACE_JOIN");
        AddPromise(root(eStatus.in_game), "ID_RACE_RESUME");

        root(eStatus.none).AddMessage("ID_RACE_NONE");
        root(eStatus.asking).AddSpinner();
        root(eStatus.joining).AddMessage("ID_RACE_JOINING");
        root(eStatus.joining).AddSpinner().At(Anchor.Bottom, 0, 90);
        root(eStatus.failed).AddEmptyNote("Note", "ui;offline", "ID_RACE_FAILED");

        dialog._PlayerEntryFactory =
            RaceRow.Build(root(eStatus.game_over).AddFrameList("Players", top: 14).Items, Cards.Width(), height: 104, Styles.Body).Hidden();
        dialog._NetBlocker = root(eStatus.game_over).AddSpinner();
    }

    /// <summary>The skeleton whose bones lie on the island, with room for some words beside it.</summary>
    static void AddPrize(DialogMultiDig dialog, SceneObject page)
    {
        var card = dialog._PrizeRoot = page.AddCard("Prize", Cards.Width(), PrizeHeight).Pin(Anchor.Top);
        var view = card.Add("View").Sized(230, PrizeHeight - 44).At(Anchor.Left, 140, 2).Add<Mask>().Object;
        view.AddRays(size: 330, period: 40, Palette.Gold);
        var skeleton = view.AddIcon("Skeleton", null, 0).Fill(6, 20, 6, 20);
        skeleton.Object.Add(new Bob { Reach = new(0, 3), Period = 2 });
        dialog._ShowPrize = species => skeleton.Sprite = $"bones;skeleton_{Species.FamilyOf(species._ID)}";
    }

    static void AddPromise(SceneObject root, Words words) =>
        root.AddParagraph("Message", words, Styles.Prose, TextAlign.Left).Box(262, 20, 304, PrizeHeight - 40);

    static PriceTag AddGo(SceneObject root, string name, Action pressed)
    {
        var button = root.AddFootButton(name, Hue.Orange, "ID_GO", pressed, width: 560);
        button.Label.Fill(44, 16, 260, 32);
        return button.Inside.AddPrice("Price", coinsWidth: 220).Pin(Anchor.Right, -34, 8).Dims(button);
    }
}
