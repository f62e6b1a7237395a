using static Kroxy.Content.Cells;
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The cells that every park has: the entrance, and the houses to its left.</summary>
public static class FixedCells
{
    public static List<KroxyParkManager.CellOnAwake> Build(SceneObject park) =>
    [
        new(Entrance(park.Add("Entrance")), new(0)),
    ];

    static KroxyParkCell Entrance(SceneObject root)
    {
        Lawn(root);
        Put(Layer(root, "Drive", SortingLayers.Ground, order: 2), "path;drive", 0, 0);
        Stand(root, "buildings;gate-logs", 0, 1.5f, 0.9f);
        Stand(root, "buildings;tickets1", -2.05f, 0.2f, 0.9f);
        return Cell(root, new KroxyParkCell());
    }
}
