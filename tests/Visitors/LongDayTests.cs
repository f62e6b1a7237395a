/*
 * Plays a seeded game of 1080 rounds of ten seconds and looks for faults that only build up with
 * time. In each round the test makes one move of the player, PlayRound lets time pass, and
 * CheckNobodyIsStuck compares the crowd with what it noted in earlier rounds. The sets and
 * counters it fills there are judged at the end, together with the dinosaurs, once a running event
 * has been called off.
 */
namespace Kroxy.Tests.Visitors;

/// <summary>Three hours of an open park in quick motion, with a player who keeps disturbing it.</summary>
public sealed class LongDayTests : CrowdTest
{
    const int QuickMotion = 15, SecondsInRound = 10, Rounds = 3 * 3600 / SecondsInRound, SecondsToStand = 50;

    /// <summary>
    /// Where each visitor was last seen to move to, and the game time at which that was noticed.
    /// </summary>
    readonly Dictionary<KroxyHuman, (Vector2 Place, double Since)> m_vStanding = [];
    readonly HashSet<KroxyHuman> m_vSeen = [], m_vFed = [];
    ZooEventsSO? m_pEvent;
    int m_nReturningVips;

    [WorldTheory]
    [InlineData(1)]
    public void Nobody_stands_for_ever_no_queue_silts_up_and_no_dinosaur_is_lost(int seed)
    {
        Dice.Source = new Random(seed);
        EnterCrowd();
        // Repeated entries are weights: four moves in ten roam and two keep the booth open.
        Action[] moves = [Roam, Roam, Roam, Roam, Startle, ShowOff, ChangeEvent, LookAway, KeepOpen, KeepOpen];
        List<KroxyHuman> halfway = [];
        int watched = 0, watching = 0;
        for (int round = 0; round < Rounds; round++)
        {
            // Building comes at rounds 100, 300, 500, 700 and 900, apart from the dice, so the row
            // is sure to grow five times.
            if (round % 200 == 100) Grow();
            else Dice.Pick(moves)();
            PlayRound();
            CheckNobodyIsStuck();
            if (round == Rounds / 2) halfway = [.. Crowd.ActiveHumans];
            // Adds the cages in each round and, below, the visitors at them; watching above
            // watched thus means more than one visitor to a cage on average.
            watched += Park.NumCages;
            watching += Crowd.ActiveHumans.Count(human => human.Route.CurrentNavPoint?.Cell is KroxyParkCell_Cage);
        }
        if (m_pEvent is not null) CallOff(m_pEvent);
        AssertAllDinosAtHome();
        Assert.DoesNotContain(halfway, human => human.IsAlive);
        Assert.InRange(m_nReturningVips, 1, m_vSeen.Count / 10);
        Assert.True(m_vSeen.Count > 400 && m_vFed.Count > 50 && watching > watched,
            $"{m_vSeen.Count} came, {m_vFed.Count} ate, and {(float)watching / watched} stood before a cage.");
    }

    void PlayRound()
    {
        for (int step = 0; step < SecondsInRound * Time.StepsPerSecond / QuickMotion; step++)
        {
            if (DialogManager.singleton.NumOpenedDialogs > 0) Input.Strike(Key.Escape);
            else Time.Scale = QuickMotion;
            // The clock goes forward by fourteen step lengths here and Host.Step adds its own, to
            // match the scale of 15. While a dialog is open, Escape is struck and the scale left
            // alone.
            Time.Device.Advance(TimeSpan.FromSeconds((QuickMotion - 1.0) / Time.StepsPerSecond));
            Host.Step();
        }
    }

    void CheckNobodyIsStuck()
    {
        foreach (var human in Everybody)
        {
            if (m_vSeen.Add(human) && human is KroxyHumanVip { IsEventActor: false }) m_nReturningVips++;
            if (human.HasItemInLeftHand) m_vFed.Add(human);
            // The time is renewed only when the place has changed, so it keeps the start of the
            // present stand.
            if (m_vStanding.GetValueOrDefault(human).Place != human.Position) m_vStanding[human] = (human.Position, Time.Game);
            Assert.True(Time.Game - m_vStanding[human].Since < SecondsToStand,
                $"{human} stands in {human.CurrentState} at {human.Position}.");
            // Having no destination is allowed: null differs from false and passes.
            Assert.True(human.Route.DestNavPoint?.IsAlive != false, $"{human} walks to a cell that is gone.");
        }
        // The booths' and cages' own counters must agree with the states of the visitors; a place
        // not given back would show here as a surplus.
        foreach (var booth in Park.GetAllCells().OfType<KroxyParkCell_FoodBooth>())
            Assert.Equal(booth.NumHumansInQueue, Everybody.Count(human =>
                human.CurrentState is FSMHumanStateFoodBooth && human.Route.CurrentNavPoint!.Cell == booth));
        Assert.Equal(Everybody.Count(human => human.CurrentState is FSMHumanStateCageView),
            Park.GetAllCages().Sum(cage => cage.NumSpectators));
    }

    static void Roam() => Eye.MoveToParkCellNow(Park.GetRandomCell()!.ParkPosition);

    static void KeepOpen() => Entrance._TicketBooth._IncomeButton._OnClick.Invoke();

    /// <summary>A new building site, which pushes the end of the row along and is torn down when its cage stands.</summary>
    static void Grow()
    {
        // The first species without a cage in the save; there must be one left for each call.
        var species = Array.Find(Shared.Gameplay._Dinozaury, kind => !SaveGame.File.isCageAvailable($"{kind._ID}"))!;
        Park.DisablePark();
        KroxyIncubatorPage.EventButtonCollectPressed.FastInvoke(new(new() { _DinoID = $"{species._ID}" }, Shared.Gameplay), null);
        Park.EnablePark();
    }

    void Startle()
    {
        if (Crowd.ActiveHumans.FirstOrDefault(human => human is { IsVisible: true, Interactable: true }) is not { } human) return;
        human.OnPointerClick(Input.Pointer);
        if (human.Interactable) human.OnPointerClick(Input.Pointer);
    }

    static void ShowOff()
    {
        // Needs a cage with a dinosaur out, and then still does nothing seven times in ten, which
        // leaves each event below a chance of 0.15.
        if (Park.GetRandomCage() is not { ActiveDinos: [var dino, ..] } cage || Dice.Chance(0.7f)) return;
        if (Dice.Chance(0.5f)) KroxyParkCell_Cage.EventNewDinoDiscovered.FastInvoke(cage, dino);
        else KroxyParkCell_Cage.EventCageEventForHumans.FastInvoke(cage, null);
    }

    void ChangeEvent()
    {
        // One event runs at a time, and the field lets the test call off the last one before it
        // checks the dinosaurs.
        if (m_pEvent is not null) CallOff(m_pEvent);
        (m_pEvent = Dice.Pick(Economy.All<ZooEventsSO>())).Activate(Park);
    }

    void LookAway()
    {
        Park.DisablePark();
        Host.Step();
        Park.EnablePark();
    }
}
