/*
 * Furnishes one column by fixed coordinates instead of the two common plots.
 */
namespace Kroxy.Content;

/// <summary>Column -2: the helicopters' tower and the incubator.</summary>
static class NurseryColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        // Runs up 2.3 towards the tower, which stands at a height of 2.2.
        cell.Drive(-1.2f, length: 2.3f, width: 0.55f);
        ExpeditionsContent.House(cell, new(-1.05f, 2.2f));
        HatcheryContent.House(cell, new(1.55f, 0.5f));
        cell.Thing("habitats;meadow1", 2.45f, 3.9f);
        cell.Plant(kind: 7, -2.55f, 0.5f, scale: 0.8f);
        cell.Thing("path;bench", 1.4f, -0.5f, scale: 0.85f);
    }
}
