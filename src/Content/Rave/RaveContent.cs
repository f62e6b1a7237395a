namespace Kroxy.Content;

/// <summary>The party and its DJ.</summary>
public sealed class RaveContent : RoomContent
{
    public override Component Routes => new RaveRoutes();

    public static readonly Template<KroxyParkCell> Cell = new("CellRaveParty", root =>
    {
        var cell = Houses.Garden(root, new KroxyParkCell());
        var stage = cell.Thing("buildings;rave-stage", 0, 2.1f, 0.98f).OpeningLater();
        stage.Add<SortingGroup>();
        Scenery.Put(stage, "buildings;dj-desk", 0, 0.44f);
        Scenery.Put(Cells.Layer(root, "Floor", SortingLayers.Ground, order: 2), "buildings;dance-floor1", 0, 0.65f);
        cell.Thing("path;lamp", -2.85f, -0.3f);
        cell.Thing("path;lamp", 2.85f, -0.3f);
    });

    public override void Register()
    {
        Resources.Register("Cells", Cell);
    }
}
