/*
 * Turns the rows of the food booth table into templates and ties them to the settings. For each
 * row, Register stores a park cell under "Cells" and three models under the FoodBooths folder,
 * then passes Finish to Economy. Finish finds those templates again by name, so CellName and the
 * model names are a contract between the two steps. Cell builds the garden and calls Booth for the
 * house with its till, and WayBack for the button to the gate.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The food booths between the cages: a cell for each kind, and a model for each of its levels.</summary>
static class FoodBoothCells
{
    const string Folder = "FoodBooths";

    /// <summary>Where the booth's counter meets the ground.</summary>
    public const float CounterY = 2;

    public static void Register()
    {
        foreach (var row in Tables.RowsOf(typeof(KroxyFoodBoothSettingsSO)))
        {
            // The id "popcorn" gives the text key ID_FOOD_POPCORN. The seal is created inside the
            // loop, so each template's lambda keeps the seal of its own row.
            var seal = new OpeningSeal(Icon(row), $"ID_FOOD_{row.Id.ToUpperInvariant()}");
            Resources.Register("Cells", new Template(CellName(row), root => Cell(root, seal)));
            for (int size = 1; size <= 3; size++) Resources.Register(Folder, Model(row.Id, size, row.Note("food")));
        }
        // Comes after the loop because Finish loads cells that the loop registers.
        Economy.Finish<KroxyFoodBoothSettingsSO>(Finish);
    }

    /// <summary>
    /// "popcorn" becomes "CellPopcorn". The id must not be empty, as its first character is read
    /// without a check.
    /// </summary>
    static string CellName(Row row) => $"Cell{char.ToUpperInvariant(row.Id[0])}{row.Id[1..]}";

    /// <summary>
    /// The picture's name has an underscore that the id lacks: "icecream" gives "icons;ice_cream",
    /// and other ids pass unchanged.
    /// </summary>
    static string Icon(Row row) => $"icons;{row.Id.Replace("icecream", "ice_cream")}";

    static void Finish(KroxyFoodBoothSettingsSO settings, Row row)
    {
        settings._CageSpecialTemplate = Resources.Load<Template>($"Cells/{CellName(row)}");
        settings._SellingFoodHand = settings._SellingFoodHead = settings._SellingFoodBooth = row.Note("food");
        settings._SellingObjectMiniature = Icon(row);
        // Takes the part after the semicolon, so a miniature "buildings;popcorn2" leads to
        // "FoodBooths/popcorn2", the name Model gives its template. A miniature without a
        // semicolon would throw here.
        foreach (var level in settings._Upgrades._Items)
            level._ResourceObjectPath = $"{Folder}/{level._ResourceMiniature.Split(';')[1]}";
    }

    static Template Model(string id, int size, string food) => new($"{id}{size}", model =>
    {
        model.Scaled(size == 3 ? 1.05f : 1.2f).Add(new SpriteRenderer { Sprite = $"buildings;{id}{size}" });
        var slots = model.Add("SlotsRoot");
        // A booth of level n shows n + 1 portions, centred on the counter: level 1 puts them at
        // -0.19 and 0.19, level 2 at -0.38, 0 and 0.38. Dividing by 2f matters, as whole-number
        // division would shift levels 1 and 3 to one side.
        for (int i = 0; i <= size; i++) Put(slots, food, 0.38f * (i - size / 2f), 0.84f, scale: id == "popcorn" ? 0.6f : 0.8f);
    });

    static void Cell(SceneObject root, OpeningSeal seal)
    {
        var cell = Houses.Garden(root, new KroxyParkCell_FoodBooth { _Seal = seal });
        cell.Hideouts(easyOn: -1, hardOn: 1);
        // The drive's length follows the counter, 2.2 for a CounterY of 2, so moving the counter
        // does not leave a gap before it.
        cell.Drive(0, length: CounterY + 0.2f, width: 0.7f);
        cell.Plant(kind: 3, -2.5f, 3.9f, scale: 1.1f);
        cell.Plant(kind: 1, 2.5f, 3.9f);
        cell.Butterfly(-1.5f, 2.6f);
        cell.Thing("path;bin", 2.1f, -0.3f, scale: 0.8f);
        cell._FoodBooth = Booth(root, seal.TextID);
        HumanWalkways.Counter(cell, CounterY - 0.55f);
        cell._Decorations =
        [
            cell.Decoration("booth", "DecorationLeft", -2.05f, 0.55f),
            cell.Decoration("booth", "DecorationRight", 1.85f, 0.55f),
            cell.Decoration("booth", "DecorationBack", 2.35f, 1.45f),
        ];
        cell._Statue = cell.Decoration("statue", "Statue", -2.4f, 1.45f);
        cell._TutorialSelectDecoration = Shared.Tutorials[KroxyTutorialSO.eTutorialID.RebuildPark];
        cell._TutorialArrowOffset = new(0, CounterY + 3);
        WayBack(cell);
    }

    static KroxyParkCellObject_FoodBooth Booth(SceneObject cell, Words name)
    {
        var root = Cells.Spot(cell, "FoodBooth", 0, CounterY);
        var swap = root.AddSwap(Effects.Upgrade, "sfx/ui/upgrade");
        // The swap's node is the booth's _Root, so the models change in there while the board and
        // the button, which hang on the outer root, stay as they are.
        var booth = root.Add(new KroxyParkCellObject_FoodBooth { _CoinsNo = Shared.Coins, _Swap = swap, _Root = swap.Object });
        Houses.Board(root, name, 0, -0.32f);
        Cells.Button(root, new(-1.5f, -0.3f, 3, 3.5f)).Calls(booth.EvObjectPressed);
        // Hangs on the cell and not on the booth's root, hence CounterY in its height, 4.55 in
        // all. The booth must exist already, since AddTill takes its handler and fills its fields.
        var till = cell.AddTill(0.95f, CounterY + 2.55f, booth.EvBtnBankPressed, out booth._BankFaderGroup,
            out booth._NumCoinsInTheBank);
        // AddTill has already added the collecting handler, so this sound is second in the list.
        till._OnClick.Add(() => KroxySfxManager.PlayOnceSfx("sfx/currency/coin_small"));
        booth._BankFull = till.Object.AddIcon("Full", "ui;burst_max", 80).At(Anchor.TopRight, -14, -18).Object;
        return booth;
    }

    /// <summary>The way back floats over the jungle, where no queue can stand in front of it.</summary>
    static void WayBack(KroxyParkCell_FoodBooth cell)
    {
        var root = Hints.Floating(cell.Object, "BackToGate", -2.25f, 5.9f);
        var face = root.AddPicture("Button", "ui;round_blue").Object;
        face.AddPicture("Arrow", "ui;sign_left").At(0, 7);
        root.AddLabel("Name", "ID_BACK_TO_GATE", Styles.Outlined with { Size = 24 }).At(0, -66).Sized(180, 36);
        // The area runs from 90 below the centre to 60 above it, so a press on the name, which
        // sits at -66, counts as well.
        Cells.Button(face, new(-70, -90, 140, 150)).Calls(cell.OnButtonBackToGatePressed);
    }
}
