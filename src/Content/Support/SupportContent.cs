using Kroxy.Support;

namespace Kroxy.Content;

/// <summary>The tools with which those who look after the services help players. No way of the game leads to them.</summary>
public sealed class SupportContent : RoomContent
{
    public override Component Routes => new SupportRoutes();

    public override void Register()
    {
        ConsoleScene.Register();
        SaveEditorScene.Register();
        DebugLooks.Register();
    }
}
