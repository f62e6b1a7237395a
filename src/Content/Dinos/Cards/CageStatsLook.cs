/*
 * Lays out a cage's dialog and hands the changeable pieces to the dialog's fields; texts, bar and
 * cards are left empty for it to fill. Build makes the frame first, because the capacity row, the
 * grid and the feet all hang in its body. The three feet at the bottom share one place, and the
 * upgrade offer is the one that starts visible.
 */
namespace Kroxy.Content;

/// <summary>The cage's dialog from top to bottom: how full it is, the six levels, and what can be done next.</summary>
static class CageStatsLook
{
    const float FootHeight = 330;

    public static void Build(DialogCageStats dialog)
    {
        var body = dialog.AddFrame(Words.None, height: 1010, dialog.Close, Hue.Green);
        (dialog._Header, dialog._LIDUpgradeLevel, dialog._SfxUpgradeCage) = (dialog.Title, "ID_CAGE_LEVEL", "sfx/ui/upgrade");

        Capacity(dialog, body.Add("Capacity").Across(4, 132));
        var cards = body.AddGrid("Cards", columns: 3, Cards.Spacing).Pin(Anchor.Top, 0, -134);
        // No card is made here: the component sits on the grid and gets it as root, along with
        // three templates. LevelCards sizes those with Cards.Width(across: 3), so the column count
        // has to change together with that.
        dialog._Cards = cards.Add(new CageLevelCards
        {
            _DinoCardsRoot = cards.Transform,
            _UnlockedDinoCardFactory = LevelCards.Present,
            _NADinoCardFactory = LevelCards.Absent,
            _LockedDinoCardFactory = LevelCards.Locked,
        });

        dialog._UpgradePanelRoot = Upgrade(dialog, Foot(body, "Upgrade"));
        // Praise and release start hidden because Foot pins them exactly over the upgrade card;
        // two shown together would cover each other.
        dialog._FullyUpgradedRoot = Praise(Foot(body, "FullyUpgraded")).Hidden();
        dialog._Release = CageReleaseLook.Build(dialog, Foot(body, "Release", Palette.Ready).Hidden());
    }

    static SceneObject Foot(SceneObject body, string name, Color? tint = null) =>
        body.AddCard(name, Cards.Width(), FootHeight, tint).Pin(Anchor.Bottom, 0, -2);

    static void Capacity(DialogCageStats dialog, SceneObject row)
    {
        dialog._DinoSticker = row.AddIcon("Sticker", null, 128).At(Anchor.Left, 60, 0);
        dialog._CurrentLevel = row.AddLabel("Level", Words.None, Styles.Heading with { Size = 32 }, TextAlign.Left)
            .Box(138, 8, 436, 50);

        var bar = row.AddBar("Bar", Hue.Green, out var fill).Box(124, 54, 464, 72);
        var track = bar.Add("Track").Fill(17, 17, 17, 19);
        // The fill moves into the track, whose insets keep it inside the bar's rim. It starts at
        // width 0 with its sprite's own height, so it needs a sprite by then.
        fill.Object.SetParent(track, keepWorldPlace: false);
        dialog._ProgressBar = bar.Add(new IntVariableProgressBar
        {
            _Variable = new(),
            _ProgressBar = fill.Pin(Anchor.Left).Sized(0, fill.Sprite!.Size.Y).Transform,
            _ValueText = track.AddLabel("Count", Words.None, Styles.Outlined),
        });
    }

    static SceneObject Upgrade(DialogCageStats dialog, SceneObject card)
    {
        // Margins of 14 leave a height of 330 - 28 = 302; the right edge at 14 + 214 = 228 stops
        // just short of the text at 232.
        dialog._UpgradeMiniature = card.AddHabitat("Miniature", horizon: 84, zoom: 0.8f).Box(14, 14, 214, FootHeight - 28);
        card.AddParagraph("Promise", "ID_CAGE_UPGRADE_PROMISE").Box(232, 28, 346, 92);
        var button = card.AddButton("ButtonUpgrade", Hue.Green, "ID_CAGE_UPGRADE", dialog.EvBtnUpgradePressed, width: 360)
            .WithIcon("icons;upgrade").At(Anchor.BottomRight, -202, 76);
        dialog._Price = card.AddPrice("Price", coinsWidth: 200, gemsWidth: 124).At(Anchor.Right, -200, 4).Dims(button);
        return card;
    }

    static SceneObject Praise(SceneObject card)
    {
        card.AddRays(size: 200, period: 30, Palette.Gold).At(Anchor.Top, 0, -104);
        card.AddIcon("Crown", "icons;crown_gold", 130).At(Anchor.Top, 0, -100)
            .Object.Add(new Sway { Degrees = 5, Period = 3.5f });
        card.AddLabel("Heading", "ID_CAGE_FINEST", Styles.Heading).Across(180, 50, margin: 30);
        card.AddParagraph("Note", "ID_CAGE_FINEST_NOTE", Styles.Note).Across(230, 70, margin: 34);
        return card;
    }
}
