/*
 * Furnishes the last column by hand, without TwoPlots: the factory behind, the sign painter in
 * front on the right, plants at the edges, and then more scenery past the cell's left side, where
 * no further fixed column follows.
 */
namespace Kroxy.Content;

/// <summary>Column -12, the end of the street: the factory and the sign painter.</summary>
static class WorksColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        // The drive's length of 2.3 reaches just past the factory's foot at 2.2, so moving the
        // house means changing both.
        cell.Drive(-0.5f, length: 2.3f);
        FactoryContent.House(cell, new(-0.4f, 2.2f));
        MinigamesContent.SignPainter(cell, new(1.9f, 0.55f));
        cell.Thing("habitats;meadow1", 2.45f, 3.7f, scale: 1.1f);
        cell.Thing("cage;bush-hard", -3.6f, 0.3f);
        cell.Plant(kind: 11, -2.1f, 0.9f, scale: 0.8f);

        // Side -1 is the left, as in Grove.
        Cells.Beyond(cell.Object, side: -1, Cells.GardenGround,
        [
            ("habitats;moss1", 1.7f, 3.8f, 1), ("cage;decor6", 0.4f, 3.5f, 0.8f), ("habitats;meadow1", -2.1f, 3.7f, 1.1f),
            ("path;lamp", 1.9f, -0.25f, 0.9f), ("path;bench", 0.3f, -0.5f, 0.85f), ("habitats;meadow3", -1.2f, 1.1f, 0.8f),
        ],
        [
            ("habitats;moss1", -0.5f, 3.9f, 1.1f), ("habitats;meadow1", 2.2f, 4, 0.95f), ("habitats;moss2", 1.3f, 1.8f, 0.9f),
            ("cage;decor8", -2.4f, 1.4f, 0.9f), ("cage;decor10", -1.4f, 0.6f, 0.8f),
        ],
        [
            ("habitats;meadow1", -2.3f, 3.8f, 1.2f), ("habitats;meadow1", 0.1f, 4, 1), ("habitats;moss1", 2, 3.6f, 1.05f),
            ("cage;decor2", -0.9f, 1.7f, 1), ("habitats;moss3", 1.4f, 1, 0.8f),
        ]);
    }
}
