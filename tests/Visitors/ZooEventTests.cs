/*
 * Puts zoo events through interruptions, cancellations, unfit parks and limits, and checks who
 * plays in them. Actor finds the one object that plays a kind of event, and Cast turns it into
 * text, so that the player can be compared after a reload. The constructor hooks the five ways in
 * which an event can be solved to one counter, which a tap must raise exactly once and a
 * cancellation not at all.
 */
namespace Kroxy.Tests.Visitors;

/// <summary>Each zoo event from its start to the tap that ends it, whatever comes between.</summary>
public sealed class ZooEventTests : CrowdTest
{
    int m_nSolved;

    public ZooEventTests()
    {
        KroxyHumanVip.EventPressed += _ => m_nSolved++;
        KroxyHumanDino.EventCollected += _ => m_nSolved++;
        KroxyParkCageDino.EventDinoSwitchedCageCaptured += _ => m_nSolved++;
        KroxyParkCellObject_HidingDino.EventCompleted += _ => m_nSolved++;
        FSMHumanStateInCage.EventAnimCollectCompleted += () => m_nSolved++;
    }

    public static TheoryData<string> Kinds => ["vip", "escaped", "switched", "in_cage", "hiding"];

    [WorldTheory]
    [MemberData(nameof(Kinds))]
    public void It_outlasts_a_reload_a_closing_and_a_new_dinosaur_and_ends_with_a_tap(string kind)
    {
        EnterCrowd();
        Event(kind).Activate(Park);
        // Kept as text, because the trip to the arena and back may bring a different object for
        // the same part.
        string cast = Cast(kind);
        Travel(Place.Arena);
        // Deactivated while away and reactivated after the return, so the same cast has to come
        // from what was stored and not from a new draw.
        Event(kind).Deactivate();
        Travel(Place.Park);
        Event(kind).Reactivate(Park);
        Assert.Equal(cast, Cast(kind));

        // So large a call for spectators puts the actor at risk of being drawn in as one; the cast
        // must still be the same after it and after the closing.
        Crowd._MinMaxNumHumansNewDinoDiscovered = (40, 40);
        KroxyParkCell_Cage.EventNewDinoDiscovered.FastInvoke(Park.GetCage(1)!, Park.GetCage(1)!.ActiveDinos[0]);
        Host.Run(3);
        Park.DisablePark();
        Shared.ParkOpen.Value = false;
        Park.EnablePark();
        Assert.Equal(cast, Cast(kind));

        var actor = Actor(kind);
        // A human is followed by its Position, other actors by their transform.
        TapOn(actor.Object, () => (actor as KroxyHuman)?.Position ?? actor.Transform.Position);
        Until(() => m_nSolved > 0, seconds: 3);
        CallOff(Event(kind));
        Host.Run(3);
        // A count of 2 would mean that one tap was rewarded twice; input has to be active again as
        // well.
        Assert.Equal((1, true), (m_nSolved, KroxyGameInput.IsActive));
        // The runaway and the hiding dinosaur's bush leave with their event; the other actors live
        // on.
        Assert.Equal(kind is not ("escaped" or "hiding"), actor.IsAlive);
        if (actor is KroxyHumanVip vip) Assert.True(SaveGame.File.isDiscoveredID(vip.ID));
        AssertAllDinosAtHome();
    }

    [WorldFact]
    public void Only_its_own_cancellation_takes_an_actor_away()
    {
        EnterCrowd();
        foreach (string kind in Kinds)
        {
            Event(kind).Activate(Park);
            var actor = Actor(kind);
            // Cancelling an event outside Kinds must leave the very same actor in place.
            CallOff(Event("shadows"));
            Assert.Same(actor, Actor(kind));
            CallOff(Event(kind));
            // The stray is one of the park's own dinosaurs, so it outlives its event and must be
            // home a step later.
            Assert.Equal(kind == "switched", actor.IsAlive);
            Host.Step();
            AssertAllDinosAtHome();
        }
        Assert.Equal(0, m_nSolved);
    }

    [WorldFact]
    public void Without_a_fit_cast_an_event_neither_starts_nor_comes_back()
    {
        var park = new SamplePark(xp: 20, coins: 0, gems: 0);
        park.Cage(eDinoID.Dino8, 1);    // flies
        park.Cage(eDinoID.Dino9, 1);    // swims
        park.Boxed(eDinoID.Dino7, 1);
        EnterCrowd(park: park);
        // Nothing has been started in this save, so there is nothing to bring back. Activate then
        // starts three kinds, while "escaped" and "switched" find no dinosaur fit for the part.
        foreach (string kind in Kinds) Event(kind).Reactivate(Park);
        Assert.DoesNotContain(Economy.All<ZooEventsSO>(), zooEvent => zooEvent.IsActive);
        foreach (string kind in Kinds) Event(kind).Activate(Park);
        var running = Economy.All<ZooEventsSO>().Where(zooEvent => zooEvent.IsActive);
        Assert.Equal(["vip", "in_cage", "hiding"], running.Select(zooEvent => zooEvent.AssetName));
    }

    [WorldFact]
    public void An_event_asks_for_XP_cages_and_a_bank_that_is_low_enough()
    {
        EnterCrowd();
        (string Kind, int XP, int Coins, bool Allowed)[] cases =
        [
            ("hiding", 10, 0, false), ("hiding", 11, 0, true), ("in_cage", 5, 500, true), ("in_cage", 5, 501, false),
            ("shadows", 99, 0, false),
        ];
        // The cases sit on both sides of a limit: "hiding" is refused at 10 XP and allowed at 11,
        // "in_cage" allowed with 500 coins of at most 1000 and refused with 501.
        foreach (var (kind, xp, coins, allowed) in cases)
        {
            Shared.XP.Init(xp, int.MaxValue);
            Shared.Coins.Init(coins, max: 1000);
            Event(kind).Init(Park);
            Assert.True(allowed == Event(kind).CanBeActivated, $"{kind} at {xp} XP and {coins} coins");
        }
    }

    [WorldFact]
    public void The_runaway_sends_those_who_walk_toward_it_running_back()
    {
        EnterCrowd();
        Event("escaped").Activate(Park);
        var runaway = The<KroxyHumanDino>();
        KroxyHuman? met = null;
        Until(() =>
        {
            LookAt(runaway.Position);
            // Only a scared visitor to the left of the runaway will do, as the check below expects
            // a way back to a smaller or equal X.
            met = Crowd.ActiveHumans.FirstOrDefault(it =>
                it.CurrentState is FSMHumanStateScaredByDino && it.Position.X < runaway.Position.X);
            return met is not null;
        }, seconds: 120);
        Assert.True(met!.MayLeave && met.Route.DestNavPoint!.Position.X <= met.Route.CurrentNavPoint!.Position.X);
    }

    /// <summary>
    /// Fails unless exactly one actor is there. The stray is recognised as the only inactive
    /// dinosaur, so inactive objects have to be searched too.
    /// </summary>
    internal static Component Actor(string kind) => kind switch
    {
        "vip" => The<KroxyHumanVip>(),
        "escaped" => The<KroxyHumanDino>(),
        "in_cage" => The<KroxyHumanInCage>(),
        "hiding" => The<KroxyParkCellObject_HidingDino>(),
        _ => Assert.Single(Park.Object.GetAllInChildren<KroxyParkCageDino>(includeInactive: true), dino => !dino.IsActive),
    };

    /// <summary>Who plays the part, and where.</summary>
    static string Cast(string kind) => Actor(kind) switch
    {
        KroxyHumanVip vip => vip.ID,
        KroxyHumanInCage { CurrentState: FSMHumanStateInCage } caged => $"{caged.GenderSettings} {caged.WalkingArea}",
        KroxyParkCellObject_HidingDino bush => $"{Describe(bush.SelectedDino!)} {bush.Cell.ParkPosition} {bush._HardMode}",
        KroxyParkCageDino stray => $"{Describe(stray)} {Maths.Round(stray.Position.X / Cells.Width)}",
        var runaway => Describe(runaway.Object.GetInChildren<KroxyParkCageDino>(includeInactive: true)!),
    };

    static string Describe(KroxyParkCageDino dino) => $"{dino.DinoData._ID} {dino.Level} {dino.IsSpecial}";
}
