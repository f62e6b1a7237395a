/*
 * Stands a single house at the end of a central drive; since TwoPlots is not called here, the
 * flowerbeds, lamp and butterfly it would bring are placed one by one around that house.
 */
namespace Kroxy.Content;

/// <summary>Column -3: the training camp.</summary>
static class TrainingColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        cell.Drive(0, length: 1.6f, width: 0.7f);
        TrainingContent.House(cell, new(0, 2.1f));
        cell.Thing("habitats;meadow3", -2.65f, 3.6f);
        cell.Plant(kind: 3, 2.6f, 3.8f);
        cell.Thing("path;flowerbed", 2.35f, 1.5f, scale: 0.7f);
        cell.Thing("path;flowerbed", -2.1f, 0.7f, scale: 0.8f);
        cell.Thing("path;bench", 1.55f, 0.45f, scale: 0.85f);
        cell.Butterfly(-1.4f, 0.6f);
        cell.Thing("path;lamp", 2.6f, -0.25f, scale: 0.9f);
    }
}
