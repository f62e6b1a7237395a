/*
 * Turns the table of columns into the park's row of cells. Build makes an object and a cell for
 * each row, puts a lawn under it, lets the row's Furnish method fill it, and pairs it with its
 * position. The order of the table is the order of the street.
 */
namespace Kroxy.Content;

/// <summary>The cells that every park has: the entrance, and the street of houses to its left.</summary>
public static class FixedCells
{
    /// <summary>From the entrance outward.</summary>
    static readonly (string Name, Action<KroxyParkCell> Furnish)[] Columns =
    [
        ("Entrance", EntranceColumn.Furnish),
        ("Garage", GarageColumn.Furnish),
        ("Nursery", NurseryColumn.Furnish),
        ("Training", TrainingColumn.Furnish),
        ("Halls", HallsColumn.Furnish),
        ("Savings", SavingsColumn.Furnish),
        ("Arenas", ArenasColumn.Furnish),
        ("Harbour", HarbourColumn.Furnish),
        ("Studios", StudiosColumn.Furnish),
        ("Fair", FairColumn.Furnish),
        ("Quizzes", QuizzesColumn.Furnish),
        ("Mines", MinesColumn.Furnish),
        ("Works", WorksColumn.Furnish),
    ];

    /// <summary>
    /// The spread runs the whole query at once, so all cells stand when this returns.
    /// </summary>
    public static List<KroxyParkManager.CellOnAwake> Build(SceneObject park) => [.. Columns.Select((column, index) =>
    {
        // The first two rows get their own cell classes by index, so a row inserted before them
        // would shift those classes to other columns.
        var cell = Houses.Garden(park.Add(column.Name), index switch
        {
            0 => new KroxyParkCell_Entrance(),
            1 => new KroxyParkCell_Reconstruction(),
            _ => new KroxyParkCell(),
        });
        column.Furnish(cell);
        // Positions count down to the left: Training, at index 3, lands on -3.
        return new KroxyParkManager.CellOnAwake(cell, new(-index));
    })];
}
