/*
 * Keeps the list of warming eggs in step with the save and announces what happens to them. Init
 * loads the list, AddIncubatingEgg extends it, and collecting takes an egg out of both list and
 * bag. In between, UpdateEggsInIncubator announces ready eggs and WaitForFirstEgg keeps one
 * routine waiting for the next. The static questions read the save directly and so need no
 * instance.
 */
namespace Kroxy.Hatchery;

/// <summary>The park's eggs, from the bag through the incubator to the hatchling. The bag itself is the save's.</summary>
public sealed partial class KroxyEggsManager : Component
{
    public static QelEvent<KroxyEggsManager, SaveFile.cIncubatorEgg> EventCageEggCollected, EventDigSiteEggCollected;
    public static QelEvent<KroxyEggsManager, SaveFile.cIncubatorEgg> EventIncubatorEggStartIncubating, EventIncubatorEggCollected;
    public static QelEvent<KroxyEggsManager, EggData> EventIncubatorEggReadyToCollect;

    public GameplaySO _GameplaySO = null!;

    /// <summary>
    /// Sorted by time left when Init loads it; later eggs go to the end. The first entry is the one
    /// waited for and the one in the house's window.
    /// </summary>
    readonly List<EggData> m_vEggsInIncubator = [];
    Routine? m_enumUpdateEggs;

    // The top panel asks these on screens where there is no park.
    public static int NumEggsIncubating => Bag.GetIncubatorEggs().Count;
    public static int NumWaitingEggs => Bag.GetBagEggs().Count;
    public static int TotalNumEggs => Bag.getCount();
    /// <summary>
    /// True for an egg already opened as well as for one whose time has come.
    /// </summary>
    public static bool IsEggReady => Bag._Eggs.Exists(egg => egg._ReadyAndOpen || UtilTime.HasCome(egg._TimeToIncubate));

    /// <summary>An egg is ready, or eggs wait while the incubator stands empty.</summary>
    public static bool NeedsAttention => IsEggReady || (NumEggsIncubating == 0 && NumWaitingEggs > 0);

    static SaveFile.cEggBag Bag => SaveGame.File._Eggs;

    /// <summary>Null outside the list.</summary>
    public static SaveFile.cIncubatorEgg? GetWaitingEgg(int index) => Bag.GetBagEggs().ElementAtOrDefault(index);

    /// <inheritdoc cref="GetWaitingEgg"/>
    public EggData? GetIncubatingEgg(int index) => m_vEggsInIncubator.ElementAtOrDefault(index);

    /// <summary>Takes over an egg whose record says by now when it hatches.</summary>
    public EggData AddIncubatingEgg(SaveFile.cIncubatorEgg record)
    {
        // The egg joins the list before the event, because the house answers it by asking for the
        // first egg.
        m_vEggsInIncubator.Add(new(record, _GameplaySO));
        EventIncubatorEggStartIncubating.FastInvoke(this, record);
        return m_vEggsInIncubator[^1];
    }

    /// <summary>Announces the eggs that are ready, and waits for the first if it is not.</summary>
    public void UpdateEggsInIncubator()
    {
        // The page calls this every second, so a ready egg is announced again and again until it
        // is collected; listeners must bear repeats.
        foreach (var egg in m_vEggsInIncubator)
            if (egg.IsReady) EventIncubatorEggReadyToCollect.FastInvoke(this, egg);
        WaitForFirstEgg();
    }

    protected override void OnCreated()
    {
        KroxyParkManager.EventInitBeforeCells.Listen(this, _ => Init());
        KroxyParkCellObject_Egg.EventPressed.Listen(this, EvEggInCagePressed);
        KroxyDigSiteObject_Egg.EventEggCollected.Listen(this, egg => EventDigSiteEggCollected.FastInvoke(this, egg.EggSaveData!));
        KroxyIncubatorPage.EventCreated.Listen(this, page => page.Init(this));
        KroxyIncubatorPage.EventButtonCollectPressed.Listen(this, EvIncubatorButtonCollectEggPressed);
    }

    // Hiding the park has ended the wait.
    protected override void OnShown() => UpdateEggsInIncubator();

    void Init()
    {
        var eggs = Bag.GetIncubatorEggs().Select(record => new EggData(record, _GameplaySO));
        m_vEggsInIncubator.AddRange(eggs.OrderBy(egg => egg.TimeSecondsToComplete));
        WaitForFirstEgg();
    }

    void WaitForFirstEgg()
    {
        // Stopping the old wait keeps it to one at a time. A new one starts only while the park is
        // shown and the first egg is not ready, so an empty list starts none.
        m_enumUpdateEggs?.Stop();
        if (IsShown && m_vEggsInIncubator is [{ IsReady: false } first, ..])
            m_enumUpdateEggs = StartRoutine(DelayUpdateEggs(first.IncubationDate));
    }

    IEnumerator<Wait> DelayUpdateEggs(DateTime hatching)
    {
        yield return TimeManager.Until(hatching);
        // Forgets itself first, or WaitForFirstEgg would stop the very routine that is calling it.
        m_enumUpdateEggs = null;
        UpdateEggsInIncubator();
    }

    /// <summary>
    /// The egg is in the bag and saved before the event, so listeners that count eggs already find
    /// it.
    /// </summary>
    void EvEggInCagePressed(KroxyParkCellObject_Egg egg)
    {
        var record = Bag.AddEgg(egg.EggID, egg.DinoID);
        ((KroxyParkCell_Cage)egg.Cell).WaitForNextEgg();
        SaveGame.Save();
        EventCageEggCollected.FastInvoke(this, record);
    }

    void EvIncubatorButtonCollectEggPressed(EggData egg, SaveFile.cDinoCage? cage)
    {
        // Listeners in the park, such as the first special dinosaur's tutorial, hear of it before
        // the hatchling is delivered.
        KroxyParkManager.EventIncubatorButtonCollectEggPressed.FastInvoke(KroxyParkManager.singleton, egg.SaveData, cage);
        // An egg of unknown species yields no dinosaur but still leaves the list and the bag.
        // Without a cage one is ordered first.
        if (_GameplaySO.GetDino(egg.DinoID) is { } species) Hatch(egg, species, cage ?? DinoDeliveries.OrderCage(species));
        m_vEggsInIncubator.Remove(egg);
        Bag.RemoveEgg(egg.SaveData);
        // Comes after both removals, so that house and top panel judge by the eggs that remain.
        // The page saves once its own event returns.
        EventIncubatorEggCollected.FastInvoke(this, egg.SaveData);
    }

    static void Hatch(EggData egg, DinosaurSO species, SaveFile.cDinoCage cage)
    {
        SaveGame.File.DiscoverID(egg.DinoID);
        cage._AutoShow = true;
        var dino = egg.IsSpecial ? cage.CreateSpecialDino(egg.DinoID) : cage.CreateDino(egg.DinoID, 1);
        KroxyParkManager.singleton.Deliveries.Deliver(species, dino, fromEgg: true);
    }
}
