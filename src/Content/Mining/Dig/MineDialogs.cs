/*
 * Registers the builders of two mine dialogs, along with sample contents for them. Both take their
 * frame from DigDialogs and add what is particular to a mine, including a MineReveal with its
 * sound. AddHaul is the part that other haul dialogs can share.
 */
namespace Kroxy.Content;

/// <summary>The offer and the summary of the mines, which look like those of the dig site.</summary>
static class MineDialogs
{
    public static void Register()
    {
        Dialogs.Register<DialogMineNoTools>(BuildNoTools);
        Dialogs.Register<DialogMineSummary>(BuildSummary);
        Dialogs.Sample<DialogMineNoTools>(dialog => dialog.Describe(DungeonScene.Shovels, "+10"));
        Dialogs.Sample<DialogMineSummary>(DigDialogs.DescribeSample);
    }

    /// <summary>Returns the column, for the ways out.</summary>
    public static SceneObject AddHaul(DialogMineHaul dialog, Action? close)
    {
        dialog._Reveal = AddReveal(dialog);
        var page = DigDialogs.AddHaul(dialog, close, "mine;earth_crate_open");
        DigDialogs.AddDigAgain(dialog, page, dialog.EvBtnDigAgainPressed);
        return page;
    }

    static void BuildSummary(DialogMineSummary dialog)
    {
        // Without a close action, the ways out are the two buttons: this one joins the column that
        // AddHaul returns, after "dig again".
        var park = AddHaul(dialog, close: null)
            .AddButton("ButtonPark", Hue.Blue, "ID_DIG_EXIT_TO_PARK", dialog.EvBtnBackToSaurvalePressed, width: 400).OnEnter();
        (dialog._LIDHaul, dialog._LIDNothing) = ("ID_DIG_EXIT_TITLE", "ID_MINE_SUMMARY_NOTHING");
        dialog._Buttons = [park.Object, dialog._DigAgainButton];
    }

    static void BuildNoTools(DialogMineNoTools dialog)
    {
        // Title and message are left blank here; the dialog keeps hold of both texts below, to be
        // filled when it is described.
        var view = DigDialogs.AddOffer(dialog, Words.None, Words.None, "dig;sand_desert");
        view.AddRays(size: 620, period: 40);
        view.AddPicture("Rock", "mine;rock1_0").At(-225, -72);
        view.AddPicture("Rock", "mine;rock3_0").At(228, -76);
        // The middle tool is made last and so is drawn over its neighbours. This array must be set
        // before Amount runs, since Amount appends to it; it ends with five pictures, three large
        // and two on the tags.
        dialog._Pictures = [Tool(-1), Tool(1), Tool(0)];

        // These paths repeat the names that AddOffer gives its objects; a renamed one would fail
        // here, as the dialog is built.
        var body = dialog.Object.Find("Window/Body")!;
        (dialog._Title, dialog._Message) = (dialog.Title, body.Find("Message")!.Get<Text>()!);
        dialog._Choices = [body.Find("ButtonBuy")!, body.Find("Ads")!, body.Find("ButtonNoThanks")!];
        dialog._NumExtraToolsForBuy = Amount(dialog._Choices[0]);
        dialog._NumExtraToolsForWatchAd = Amount(dialog._WatchAdsRoot);
        dialog._Reveal = AddReveal(dialog);

        Text Amount(SceneObject choice)
        {
            var tag = choice.AddPicture("Amount", "ui;plate").Sized(140, 50).At(Anchor.TopRight, -66, 4);
            tag.SliceScale = 0.7f;
            dialog._Pictures = [.. dialog._Pictures, tag.Object.AddIcon("Tool", null, 54).At(Anchor.Left, 24, 3)];
            return tag.Object.AddLabel("Value", Words.None, Styles.Outlined).Fill(46, 5, 10, 8);
        }

        Image Tool(int place)
        {
            // Place -1 gives a tool of 180 at x -118, turned by 14; place 0 an upright one of 220,
            // a little higher; place 1 mirrors the first.
            var tool = view.AddIcon("Tool", null, place == 0 ? 220 : 180)
                .At(118 * place, place == 0 ? 6 : -14).Turned(-14 * place);
            tool.Object.Add(new Sway { Degrees = 4, Period = 2.2f });
            return tool;
        }
    }

    static MineReveal AddReveal(TDialog dialog) =>
        dialog.Object.Add(new MineReveal { _Sfx = Sounds.Source(dialog.Object, "Pop", "sfx/games/sticker_place") });
}
