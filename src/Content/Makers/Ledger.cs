/*
 * Registers a scene that lists power-ups, totem perks, dig sites and dinosaur battle values from
 * the shared gameplay data. Register has to run before the scene can be opened by name. Build goes
 * through the data once, so the set of rows and their names stay fixed, while the value line of a
 * row is asked for anew through the function given to AddRow. The page is not just for reading, as
 * tapping a power-up starts it.
 */
namespace Kroxy.Content;

/// <summary>The makers' view of the economy as the loaded save sees it. Open it with <c>--scene Ledger</c>.</summary>
public static class Ledger
{
    const float RowWidth = 590, RowHeight = 112;

    public static void Register() => Scenes.Register("Ledger", Build);

    static void Build(Scene scene)
    {
        var gameplay = Shared.Gameplay;
        var canvas = scene.AddCanvas("Ledger");
        canvas.AddSheet("Sky", Palette.Sky).Solid();
        var sheet = canvas.AddPaper("Sheet").Fill(0, 8, 0, 8);
        sheet.AddTitle(Words.Plain("LEDGER"));
        var list = sheet.AddScrollList("List").Fill(64, 112, 64, 72).Items;

        AddHeading(list, "Power-ups (tap to start)");
        foreach (var powerUp in gameplay._PowerUP)
            AddRow(list, "icons;hourglass", $"{powerUp._Type} x{powerUp._Value}", () => powerUp.FormatedTimeLeft)
                .AddTapArea("Start", powerUp.StartPowerup).Fill();

        AddHeading(list, "Totem perks");
        foreach (var perk in gameplay._TotemsPerksContainer._Totems)
            AddRow(list, perk._IconActive, perk.AssetName, () => Describe(perk));

        AddHeading(list, "Digs");
        foreach (var site in gameplay._Lokacje)
            AddRow(list, "icons;shovel", site._ID, () => $"{site.GetPrice()} coins, open from {site._UnlockXP} XP");

        AddHeading(list, "Battle values, levels 1 to 6");
        foreach (var kind in gameplay._Dinozaury) AddRow(list, kind._StickerIcon, kind.GetLocalizedName(), () => Describe(kind));
    }

    static string Describe(TotemPerk perk) =>
        $"+{perk._Value}%, {perk.NumCollectedTotems} of {perk._NumTotemsToActivate} totems{(perk.IsActive ? ", active" : "")}";

    /// <summary>
    /// Levels are counted from 0 here, so a kind with six levels asks for 0 to 5 under a heading
    /// that says 1 to 6. The values are rounded to whole numbers.
    /// </summary>
    static string Describe(DinosaurSO kind) => string.Join("  ",
        Enumerable.Range(0, kind.NumLevels).Select(level => $"{kind.GetBattleValue(level, false, 0, 0, 0, 0):0}"));

    static void AddHeading(SceneObject list, string title) => list.Add("Heading").Sized(RowWidth, 52).AddSection(title, 12);

    /// <summary>
    /// Returns the row so that a caller can add to it, as the power-ups do with their tap area.
    /// </summary>
    static SceneObject AddRow(SceneObject list, Sprite icon, string name, Func<string> describe)
    {
        var row = list.AddListRow(name, width: RowWidth, height: RowHeight);
        row.AddIcon("Icon", icon, 72).At(Anchor.Left, 66, 2);
        row.AddLabel("Name", Words.Plain(name), Styles.Body, TextAlign.Left).Box(120, 16, 440, 40);
        var values = row.AddLabel("Values", Words.None, Styles.Note, TextAlign.Left).Box(120, 54, 440, 34);
        // The label starts empty and is refilled every half second, so describe must read live
        // data when called rather than return a text made beforehand.
        values.CallEvery(0, 0.5f, () => values.Value = describe());
        return row;
    }
}
