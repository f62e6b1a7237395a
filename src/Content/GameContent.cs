/*
 * Runs the game's registrations from one call, Register, which goes through start-up, interface
 * and park, then the rooms, then the makers' scenes. Rooms is the shared list: its instances are
 * made once, when the class is set up, and Register calls them in array order.
 */
namespace Kroxy.Content;

/// <summary>The table of contents: makes every scene, template and settings asset known by its name.</summary>
public static class GameContent
{
    /// <summary>In this order their managers are made, and so hear of the park's start.</summary>
    public static readonly RoomContent[] Rooms =
    [
        new DinosContent(),
        new StreetContent(),
        new DigMapContent(),
        new DigSiteContent(),
        new WorkshopContent(),
        new MuseumContent(),
        new FactoryContent(),
        new PrizesContent(),
        new ExpeditionsContent(),
        new HatcheryContent(),
        new TrainingContent(),
        new RaveContent(),
        new VisitorsContent(),
        new SocialContent(),
        new LeagueContent(),
        new LiveEventsContent(),
        new GoalsContent(),
        new TutorialsContent(),
        new ShopContent(),
        new ArenaContent(),
        new ArenaOnlineContent(),
        new TournamentsContent(),
        new MiningContent(),
        new DungeonContent(),
        new SuperminerContent(),
        new MultidigContent(),
        new CoopContent(),
        new PhotoBoothContent(),
        new DinoHomeContent(),
        new LotteryContent(),
        new MinigamesContent(),
        new SupportContent(),
    ];

    /// <summary>
    /// Plain calls in sequence: if one throws, those after it do not run, so a failing room leaves
    /// the later rooms and the makers' scenes unregistered.
    /// </summary>
    public static void Register()
    {
        RegisterStartUp();
        RegisterInterface();
        RegisterPark();
        // A room has to stand in the array to be registered here, and just once, since a second
        // entry would register it again.
        foreach (var room in Rooms) room.Register();
        RegisterMakersScenes();
    }

    static void RegisterStartUp()
    {
        SystemScene.Register();
        ConsentScene.Register();
        LoaderScene.Register();
        CommonScene.Register();
    }

    static void RegisterInterface()
    {
        Sounds.Register();
        CommonDialogs.Register();
        SignIns.Register();
        SaveCompare.Register();
    }

    static void RegisterPark()
    {
        ParkScene.Register();
        Effects.Register();
        ParkDrops.Register();
    }

    static void RegisterMakersScenes()
    {
        Gallery.Register();
        Ledger.Register();
        SkeletalBench.Register();
        SocketBench.Register();
        TopPanelBench.Register();
    }
}
