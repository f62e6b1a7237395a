/*
 * Registers the scenes of both mines and the dialog for their steering, and builds their entrances
 * in the park. Entrances and scenes are tied by the same Place, so a change to one side needs the
 * other.
 */
namespace Kroxy.Content;

/// <summary>The old mine and the big drill.</summary>
public sealed class SuperminerContent : RoomContent
{
    public override Component Routes => new SuperminerRoutes();

    public override void Register()
    {
        Scenes.Register(Place.Superminer.SceneName, SuperminerScenes.Mine);
        Scenes.Register(Place.Superdrill.SceneName, SuperminerScenes.Drill);
        SuperminerSettingsDialog.Register();
    }

    public static void Drill(KroxyParkCell cell, Vector2 plot) =>
        MinigamesContent.Entrance(cell, Place.Superdrill, "buildings;drill", plot, scale: 0.85f);

    public static void Mine(KroxyParkCell cell, Vector2 plot) =>
        MinigamesContent.Entrance(cell, Place.Superminer, "buildings;mine", plot, scale: 0.64f);
}
