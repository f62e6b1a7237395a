/*
 * Shows switches, text inputs and three scrolling lists on one gallery page. The lists lie on top
 * of each other in one card, and each tab is given the sheet it stands for. The queue reuses a few
 * rows for its many entries, while the icons and flags are read from the art folders, so a new
 * picture appears there by itself.
 */
namespace Kroxy.Content;

/// <summary>What the player sets, types and scrolls.</summary>
static class GalleryControls
{
    const int Visitors = 10_000;

    static readonly string[] Treats = ["popcorn", "ice_cream", "burger", "drink", "candy", "ticket", "hat"];

    public static void Build(SceneObject page)
    {
        page.AddSection("Switches, boxes and choices", 0);
        var toggles = page.AddRow("Toggles", spacing: 2).Pin(Anchor.Top, 0, -40);
        toggles.AddSwitch("Switch", on: true);
        toggles.AddCheckBox("CheckOn", on: true);
        toggles.AddCheckBox("CheckOff");
        for (int i = 0; i < 3; i++) toggles.AddRadio($"Radio{i}", on: i == 0);

        page.AddSection("Typing", 138);
        // The two inputs share the page's full width: 410 + 212 = 622.
        page.AddInput("InputName", Words.Plain("Name your park"), limit: 18).Box(0, 174, 410, 104);
        page.AddInput("InputAge", Words.Plain("Digits"), limit: 4, digitsOnly: true).Box(410, 174, 212, 104);

        page.AddSection("Lists: drag them, or turn the wheel", 284);
        var card = page.AddPanel("Card", "ui;card").Across(396, 604, margin: -6);
        var tabs = page.AddRow("Tabs", spacing: -8).Pin(Anchor.Top, 0, -320);
        // Each sheet is built while the arguments are evaluated, so all three lists exist from the
        // start, whichever tab is on.
        tabs.AddTab("TabQueue", Words.Plain("Queue"), BuildQueue(card.Add("Queue").Fill(22)), on: true, width: 190);
        tabs.AddTab("TabIcons", Words.Plain("Icons"), BuildIcons(card.Add("Icons").Fill(22)), width: 190);
        tabs.AddTab("TabFlags", Words.Plain("Flags"), BuildFlags(card.Add("Flags").Fill(22)), width: 190);
    }

    static SceneObject BuildQueue(SceneObject sheet)
    {
        var view = sheet.AddScrollView("View");
        // The handler below finds the parts of this row as "Icon" and as its first Text, so rename
        // or reorder them in both places.
        var pattern = view.Items.AddListRow("Visitor", width: 570, height: 120).At(-10, 0);
        pattern.AddIcon("Icon", null, 68).At(Anchor.Left, 68, 2);
        pattern.AddLabel("Name", Words.None, align: TextAlign.Left).Fill(120, 20, 40, 24);

        var rows = view.Recycles(pattern, pitch: 106);
        // A row is used again for other entries, so everything that depends on the index must be
        // set each time. Entry 9, for example, gets the dark row, treat 9 % 7 = 2, the burger, and
        // the text "Visitor 10 of 10000".
        rows._Fill.Add(entry =>
        {
            entry.Row.Get<Image>()!.Sprite = entry.Index % 2 == 0 ? "ui;row_light" : "ui;row_dark";
            entry.Row.Find("Icon")!.Get<Image>()!.Sprite = $"icons;{Treats[entry.Index % Treats.Length]}";
            entry.Row.GetInChildren<Text>()!.Value = $"Visitor {entry.Index + 1} of {Visitors}";
        });
        // Set last, so that the handler is in place before there are any entries to fill.
        rows.Count = Visitors;
        return sheet;
    }

    static SceneObject BuildIcons(SceneObject sheet)
    {
        var grid = sheet.AddScrollList("View", spacing: 6, columns: 6).Items;
        foreach (string name in PicturesIn("icons", "*")) grid.AddIcon(name, $"icons;{name}", 84);
        return sheet;
    }

    static SceneObject BuildFlags(SceneObject sheet)
    {
        var grid = sheet.AddScrollStrip("View").Items.AddGrid("Grid", columns: 7, spacing: 12);
        foreach (string name in PicturesIn("ui", "flag_*")) grid.AddSlot(name, $"ui;{name}", 144);
        return sheet;
    }

    /// <summary>
    /// The file system promises no order, so the names are sorted. Cutting four characters removes
    /// ".svg", which leaves the name a sprite is asked for by. A missing folder throws.
    /// </summary>
    static IEnumerable<string> PicturesIn(string sheet, string pattern) =>
        Directory.GetFiles(ContentFiles.PathOf($"art/{sheet}"), $"{pattern}.svg")
            .Select(file => Path.GetFileName(file)[..^4]).Order();
}
