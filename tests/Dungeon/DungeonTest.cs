/*
 * Prepares a park, travels from it to a dig site and offers the steps that dungeon tests share,
 * such as digging, pressing dialog buttons and buying from the offer. Digger makes the park, Enter
 * or EnterPlain brings it to the mine, and only then can the properties that look up the dungeon
 * be used. The steps drive the game through the pointer and wait for its answer, so each leaves
 * the game ready for the next.
 */
namespace Kroxy.Tests.Dungeon;

/// <summary>The base of tests that go down a mine of the map, and play with the pointer.</summary>
public abstract class DungeonTest : ParkTest
{
    protected const int Coins = 100_000_000, Gems = 5_000;

    protected static DungeonManager Dig => Find("Dungeon").Get<DungeonManager>()!;
    protected static MineGrid Grid => Dig._Grid;
    protected static DungeonToolbox Tools => Dig._Toolbox;
    protected static SaveFile Live => SaveGame.File;
    protected static string CrateCount => Dig._Finds._Crate._BonesProgress.Value;

    protected static SamplePark Digger(string? vehicle = null, int charges = 6)
    {
        // A test that wants hidden trash lowers _NextTrashEvent itself after this.
        var park = new SamplePark(xp: 20, Coins, Gems) { Save = { _DungeonTutorialShowed = true, _NextTrashEvent = 99 } };
        if (vehicle is null) return park;
        park.Save._Vehicles.Add(vehicle);
        park.Save._VehiclesAbilityCounter.Set(vehicle, charges);
        park.Save.SelectVehicle(vehicle);
        return park;
    }

    /// <summary>The first mine, with two bones in nothing but sand and so many cells of these kinds.</summary>
    protected void EnterPlain(SamplePark? park = null, params MineStageSettings.CellSettings[] extras)
    {
        // The settings are changed before Enter, since the stage is built from them on the way in.
        var stage = Economy.Named<MineStageSettings>("mine_meadow");
        stage._CellsSettings = [new() { _Type = MineCellType.SAND }, .. extras];
        // Equal limits leave no chance in the number of bones.
        stage._MinNumBones = stage._MaxNumBones = 2;
        Enter(park ?? Digger(), "mine_meadow");
    }

    protected void Enter(SamplePark park, string location)
    {
        EnterPark(park);
        // Needs the park to be entered already, because Live is the save of the running game.
        Live.SelectedLocationID = location;
        Travel(Place.DigSiteSelector);
        Travel(Place.SpecialDigSite);
        Host.Run(2);
    }

    /// <summary>
    /// Leaves out the cells of all finds, so digging here uncovers nothing. The list is a snapshot
    /// and does not follow later digging.
    /// </summary>
    protected static List<GridPoint> PlainSand() => [.. Grid.Cells.Where(cell => cell.Type == MineCellType.SAND)
        .Select(cell => cell.Place).Except(Dig._Finds.All.SelectMany(find => find.Cells))];

    protected void DigUp(IEnumerable<GridPoint> places)
    {
        // Taps all places first and waits once, until the last of them is dug.
        foreach (var place in places) Host.Tap(Grid.ScreenPointOf(place));
        Until(() => !Grid.IsDigging);
    }

    /// <summary>
    /// Uses one plain cell per shovel, so it needs at least as many plain cells as there are
    /// shovels.
    /// </summary>
    protected void SpendShovels() => DigUp(PlainSand().Take(Tools.NumToolsShovels));

    /// <summary>Waits until a dialog has shown all its buttons, and presses one.</summary>
    protected void Choose(string dialog, string button)
    {
        UntilDialog(dialog, seconds: 6);
        Host.Run(2);
        Tap($"{dialog}/{button}");
        Host.Run(0.6f);
    }

    protected void ChooseFromOffer(string button)
    {
        // The button becomes active only after a while, and a tap before that would open nothing.
        Until(() => Find("BuyMore").Get<MineButtonBuyMore>()!.IsActive, seconds: 1);
        Tap("ButtonBuyMore");
        Choose(nameof(DialogMineNoTools), button);
    }
}
