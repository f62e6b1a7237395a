namespace Kroxy.Hatchery;

/// <summary>The park's eggs, from the cage to the incubator.</summary>
public sealed class KroxyEggsManager : Component
{
    /// <summary>An egg, and the species that hatches from it.</summary>
    public sealed record EggData(string DinoID, bool IsSpecial = false);

    public static QelEvent<KroxyEggsManager, SaveFile.cIncubatorEgg> EventIncubatorEggStartIncubating;
    public static QelEvent<KroxyEggsManager, SaveFile.cIncubatorEgg> EventIncubatorEggReadyToCollect, EventIncubatorEggCollected;
    public static QelEvent<KroxyEggsManager, SaveFile.cIncubatorEgg> EventCageEggCollected, EventDigSiteEggCollected;

    public static int NumEggsIncubating => SaveGame.File._Eggs.GetIncubatorEggs().Count;
    public static int NumWaitingEggs => SaveGame.File._Eggs.GetBagEggs().Count;
    public static bool IsEggReady => SaveGame.File._Eggs._Eggs.Exists(egg => UtilTime.HasCome(egg._TimeToIncubate));
}
