namespace Kroxy.Hatchery;

/// <summary>The screen on which eggs hatch.</summary>
public sealed class KroxyIncubatorPage : Component
{
    /// <summary>The player takes a hatchling to the park; with the record of its cage, if it has one.</summary>
    public static QelEvent<KroxyEggsManager.EggData, SaveFile.cDinoCage?> EventButtonCollectPressed;
}
