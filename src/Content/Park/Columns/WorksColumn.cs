namespace Kroxy.Content;

/// <summary>Column -12, the end of the street: the factory and the sign painter.</summary>
static class WorksColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        cell.Drive(-0.5f, length: 2.3f);
        FactoryContent.House(cell, new(-0.4f, 2.2f));
        MinigamesContent.SignPainter(cell, new(1.9f, 0.55f));
        cell.Thing("habitats;meadow1", 2.45f, 3.7f, scale: 1.1f);
        cell.Thing("cage;bush-hard", -3.6f, 0.3f);
        cell.Plant(kind: 11, -2.1f, 0.9f, scale: 0.8f);

        Cells.Beyond(cell.Object, side: -1, Cells.GardenGround);
    }
}
