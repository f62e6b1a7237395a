namespace Kroxy.Dungeon;

/// <summary>The dialogs of the caves below the special dig sites, and the events that open them.</summary>
public sealed class DungeonRoutes : Component
{
    public static readonly Route DungeonTutorial = new("DialogDungeonTutorial");
    public static readonly Route DungeonPause = new("DialogDungeonPause");
    public static readonly Route DungeonNoTools = new("DialogDungeonNoTools");
    public static readonly Route DungeonSummary = new("DialogDungeonSummary");
}
