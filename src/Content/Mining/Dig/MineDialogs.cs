namespace Kroxy.Content;

/// <summary>The offer and the summary of the mines, which look like those of the dig site.</summary>
static class MineDialogs
{
    public static void Register()
    {
        Dialogs.Register<DialogMineNoTools>(BuildNoTools);
        Dialogs.Register<DialogMineSummary>(BuildSummary);
        Dialogs.Sample<DialogMineNoTools>(dialog => dialog.Describe(MineScene.Fuel, "100%"));
        Dialogs.Sample<DialogMineSummary>(DigDialogs.DescribeSample);
    }

    /// <summary>Returns the column, for the ways out.</summary>
    public static SceneObject AddHaul(DialogMineHaul dialog, Action? close)
    {
        dialog._Reveal = AddReveal(dialog);
        return DigDialogs.AddHaul(dialog, close, dialog.EvBtnDigAgainPressed, "ID_MINE_NOTHING", "mine;earth_crate_open");
    }

    static void BuildSummary(DialogMineSummary dialog)
    {
        var park = AddHaul(dialog, close: null)
            .AddButton("ButtonPark", Hue.Blue, "ID_DIG_EXIT_TO_PARK", dialog.EvBtnBackToParkPressed, width: 400).OnEnter();
        (dialog._LIDHaul, dialog._LIDNothing) = ("ID_DIG_EXIT_TITLE", "ID_MINE_SUMMARY_NOTHING");
        dialog._Buttons = [park.Object, dialog._DigAgainButton];
    }

    static void BuildNoTools(DialogMineNoTools dialog)
    {
        var view = DigDialogs.AddOffer(dialog, Words.None, Words.None, "dig;sand_desert");
        view.AddRays(size: 620, period: 40);
        view.AddPicture("Rock", "mine;rock1_0").At(-225, -72);
        view.AddPicture("Rock", "mine;rock3_0").At(228, -76);
        dialog._Pictures = [Tool(-1), Tool(1), Tool(0)];
        dialog._NumExtraTools = view.AddLabel("Amount", Words.None, Styles.Shout).At(0, -82).Sized(300, 84);

        var body = dialog.Object.Find("Window/Body")!;
        (dialog._Title, dialog._Message) = (dialog.Title, body.Find("Message")!.Get<Text>()!);
        dialog._Choices = [body.Find("ButtonBuy")!, body.Find("Ads")!, body.Find("ButtonNoThanks")!];
        dialog._Reveal = AddReveal(dialog);

        Image Tool(int place)
        {
            var tool = view.AddIcon("Tool", null, place == 0 ? 180 : 150)
                .At(112 * place, place == 0 ? 32 : 12).Turned(-14 * place);
            tool.Object.Add(new Sway { Degrees = 4, Period = 2.2f });
            return tool;
        }
    }

    static MineReveal AddReveal(TDialog dialog) =>
        dialog.Object.Add(new MineReveal { _Sfx = Sounds.Source(dialog.Object, "Pop", "sfx/games/sticker_place") });
}
