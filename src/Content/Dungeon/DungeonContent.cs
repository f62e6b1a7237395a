namespace Kroxy.Content;

/// <summary>The caves below the special dig sites.</summary>
public sealed class DungeonContent : RoomContent
{
    public override Component Routes => new DungeonRoutes();

    public override void Register()
    {
        Scenes.Register(Place.SpecialDigSite.SceneName, DungeonScene.Build);
        DungeonDialogs.Register();
    }
}
