namespace Kroxy.Content;

/// <summary>The cage's dialog from top to bottom: how full it is, the six levels, the next upgrade.</summary>
static class CageStatsLook
{
    public static void Build(DialogCageStats dialog)
    {
        var body = dialog.AddFrame(Words.None, height: 1090, dialog.Close, Hue.Green);
        dialog._Header = dialog.Title;
        dialog._LIDUpgradeLevel = "ID_CAGE_LEVEL";
        dialog._SfxUpgradeCage = "sfx/ui/upgrade";

        Capacity(dialog, body.Add("Capacity").Across(4, 132));
        var cards = body.AddGrid("Cards", columns: 3, spacing: -4).Pin(Anchor.Top, 0, -142);
        dialog._Cards = cards.Add(new CageLevelCards
        {
            _DinoCardsRoot = cards.Transform,
            _UnlockedDinoCardFactory = LevelCards.Present,
            _NADinoCardFactory = LevelCards.Absent,
            _LockedDinoCardFactory = LevelCards.Locked,
        });

        var foot = body.AddListRow("Foot", height: 280).Pin(Anchor.Bottom, 0, 6);
        dialog._UpgradeMiniature = foot.AddHabitat("Miniature", 224, 240, horizon: 92, zoom: 0.4f).At(Anchor.Left, 130, 0);
        dialog._UpgradePanelRoot = Offer(dialog, foot.Add("Upgrade").Fill(240, 20, 22, 18));
        dialog._FullyUpgradedRoot = Praise(foot.Add("FullyUpgraded").Fill(240, 20, 22, 18)).Hidden();
    }

    static void Capacity(DialogCageStats dialog, SceneObject row)
    {
        dialog._DinoSticker = row.AddIcon("Sticker", null, 128).At(Anchor.Left, 60, 0);
        dialog._CurrentLevel = row.AddLabel("Level", Words.None, Styles.Heading with { Size = 32 }, TextAlign.Left)
            .Box(138, 8, 236, 50);
        row.AddLabel("Caption", "ID_CAGE_CAPACITY", Styles.Note, TextAlign.Right).Box(380, 10, 152, 50);
        dialog._CurrentCapacity = row.AddLabel("Value", Words.None, Styles.Heading with { Size = 32 }).Box(534, 8, 38, 50);

        var bar = row.AddBar("Bar", Hue.Green, out var fill).Box(124, 54, 464, 72);
        var track = bar.Add("Track").Fill(17, 17, 17, 19);
        fill.Object.SetParent(track, keepWorldPlace: false);
        dialog._ProgressBar = bar.Add(new IntVariableProgressBar
        {
            _Variable = new(),
            _ProgressBar = fill.Pin(Anchor.Left).Sized(0, fill.Sprite!.Size.Y).Transform,
            _ValueText = track.AddLabel("Count", Words.None, Styles.Outlined),
        });
    }

    static SceneObject Offer(DialogCageStats dialog, SceneObject panel)
    {
        panel.AddParagraph("Promise", "ID_CAGE_UPGRADE_PROMISE", Styles.Body with { Size = 27 }).Across(4, 54, 8);
        dialog._ButtonUpgrade = panel.AddButton("ButtonUpgrade", Hue.Green, "ID_CAGE_UPGRADE", dialog.EvBtnUpgradePressed, 344)
            .WithIcon("icons;upgrade").At(Anchor.Bottom, 0, 58);
        dialog._Price = panel.AddPrice("Price", coinsWidth: 186, gemsWidth: 124).At(Anchor.Top, 0, -90)
            .Dims(dialog._ButtonUpgrade);
        return panel;
    }

    static SceneObject Praise(SceneObject panel)
    {
        panel.AddIcon("Crown", "icons;crown_gold", 88).At(Anchor.Top, 0, -58).Object
            .Add(new Sway { Degrees = 5, Period = 3.5f });
        panel.AddLabel("Heading", "ID_CAGE_FINEST", Styles.Heading with { Size = 32 }).Across(92, 44, 10);
        panel.AddParagraph("Note", "ID_CAGE_FINEST_NOTE", Styles.Note).Across(136, 84, 14);
        return panel;
    }
}
