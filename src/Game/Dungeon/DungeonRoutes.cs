namespace Kroxy.Dungeon;

/// <summary>The dialogs of the caves below the special dig sites, and the events that open them.</summary>
public sealed class DungeonRoutes : Component
{
    public static readonly Route Tutorial = new(nameof(DialogDungeonTutorial));

    protected override void OnCreated() => DungeonTutorial.EventShowTutorial.Listen(this, Tutorial.Open);
}
