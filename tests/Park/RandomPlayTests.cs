namespace Kroxy.Tests.Park;

/// <summary>The whole game in the hands of a <see cref="RandomPlayer"/>. More <see cref="Rounds"/> hunt for faults.</summary>
public sealed class RandomPlayTests : GameTest
{
    const int MovesInRound = 40, DaysToFriday = 4;

    static readonly Place[][] Attractions =
    [
        [Place.Arena], [Place.SpecialDigSite], [Place.Superminer, Place.Superdrill], [Place.PhotoBooth, Place.DinoLair],
        [Place.Lottery], [Place.MinigameCorrectDino, Place.MinigameCorrectDinoShadow, Place.MinigameCorrectLevel, Place.Puzzle],
        [Place.Arena, Place.DinoLair, Place.Lottery, Place.PhotoBooth, Place.MinigameCorrectDinoShadow, Place.Fonts],
    ];

    static readonly Place[] Company =
        [Place.Park, Place.Multiplayer, Place.Multiplayer, Place.SpectatorPark, Place.Multidig, Place.MultidigLocal];

    RandomPlayer m_pPlayer = null!;
    Neighbour? m_pNeighbour;

    public static TheoryData<int> Outings => [.. Enumerable.Range(0, Rounds.Usually(Attractions.Length))];
    public static TheoryData<int> Gatherings => [.. Enumerable.Range(0, Rounds.Usually(3))];

    static bool IsCalm => IsInPark && Places.Current == Place.Park
        && TutorialSteps.IsParkCalm && Eye is { IsFree: true, IsTransitioning: false };

    [WorldTheory]
    [InlineData("grown", 1)]
    [InlineData("party", 2)]
    [InlineData("festive", 3)]
    [InlineData("pupil", 4)]
    [InlineData("a new game", 5)]
    public void Whatever_the_player_does_nothing_is_lost_and_the_park_comes_to_rest(string sample, int seed) =>
        Play(sample, seed, rounds: 5);

    [WorldTheory]
    [MemberData(nameof(Outings))]
    public void No_attraction_keeps_the_player_or_anything_of_theirs(int seed)
    {
        string[] samples = ["grown", "party", "festive", "grown", "rookie"];
        Play(samples[seed / Attractions.Length % samples.Length], seed, rounds: 3, Attractions[seed % Attractions.Length]);
    }

    [WorldTheory]
    [MemberData(nameof(Gatherings))]
    public void Neither_friends_nor_rivals_nor_services_that_come_and_go_cost_the_player_anything(int seed)
    {
        string[] samples = ["party", "champion", "huge"];
        m_pNeighbour = new(Server, new(seed));
        Play(samples[seed % samples.Length], seed, rounds: 3, Company);
    }

    [WorldFact]
    public void Keys_do_not_reach_the_park_behind_the_title()
    {
        BootToTitle(SampleSaves.Grown());
        Host.Press(Key.Right);
        PressPlay();
        Host.Run(2);
        Assert.Equal((0, CountDinosaurs(SampleSaves.Grown().Save)), (Eye.ParkPosition.X, CountDinosaurs(SaveGame.File)));

        static int CountDinosaurs(SaveFile save) => save._Cages.Values.Sum(cage => cage._Dinos.Count);
    }

    static void FillBank(SaveFile save) => save._CoinsNo = Economy.One<DinoBankSO>().CapacityAt(save._BankLevel) - 1;

    static bool IsTraining(SaveFile.cZooDino dino) => !string.IsNullOrEmpty(dino._TrainingCompletedDate);

    void Play(string sample, int seed, int rounds, params Place[] haunts)
    {
        var luck = new Random(seed);
        (m_pPlayer, Dice.Source) = (new(Host, seed) { Haunts = haunts }, new Random(seed));
        int days = sample switch { "festive" => luck.Next(140, 205), "party" => DaysToFriday, _ => luck.Next(7) };
        Time.Device.Advance(TimeSpan.FromDays(days));
        if (luck.Next(2) == 0) ShopTrial.Switches = ShopTrial.Switch.Late | ShopTrial.Switch.Twice;
        var park = SampleSaves.Named(sample);
        if (park is not null && luck.Next(4) == 0) (park.Save._CoinsNo, park.Save._BillsNo) = (0, 1);
        else if (park is not null && luck.Next(4) == 0) FillBank(park.Save);
        BootIntoPark(park);
        if (luck.Next(6) == 0 && m_pNeighbour is null) Server.Stop();
        var (audit, watch) = (new SaveAudit(), new StallWatch());

        for (int round = 0; round < rounds; round++)
        {
            for (int move = 0; move < MovesInRound; move++)
            {
                m_pNeighbour?.Act();
                m_pPlayer.Move();
                PassTitle();
                if (luck.Next(100) == 0) KillAndComeBack(TimeSpan.FromHours(luck.GetItems([0, 0, 3, 24, 80], 1)[0]));
                Check((audit.Fault ?? watch.Fault) is null, audit.Fault ?? watch.Fault);
            }
            CalmDown();
            CheckCamera();
            CheckDinosaurs();
            CheckCounters();
            Check(audit.UngrantedPurchases == 0);
        }
    }

    void Check(bool holds, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(holds))] string? what = "")
    {
        if (!holds) Assert.Fail($"At frame {Time.Frame}: {what}\n{string.Join("\n", m_pPlayer.Diary.TakeLast(MovesInRound))}");
    }

    /// <summary>In the middle of whatever goes on, and nothing is saved on the way out.</summary>
    void KillAndComeBack(TimeSpan absence)
    {
        m_pPlayer.Note($"killed for {absence}");
        HerokuSessionManager.RestartGame();
        Host.Step();
        Time.Device.Advance(absence);
        PassTitle();
    }

    /// <summary>A long absence restarts the game.</summary>
    void PassTitle()
    {
        if (!Scenes.IsLoaded(Loader.SceneName)) return;
        Until(() => IsPlayUp && KroxyGameInput.IsActive);

        // The store outlives a restart, so it is opened anew as at a real start, and delivers what is still open.
        StoreIAP.singleton._Store.Initialize(StoreIAP.singleton, StoreIAP.singleton._Catalog);
        PressPlay();
    }

    /// <summary>There is always a way back to a park that is free and stays so.</summary>
    void CalmDown()
    {
        m_pPlayer.Note("going home");
        for (int beat = 0, calm = 0; calm < 12; beat++)
        {
            Check(beat < 1200, $"at rest, but in {Places.Current} with input {(KroxyGameInput.IsActive ? "on" : "off")}");
            PassTitle();
            if (!IsCalm) m_pPlayer.HeadHome(desperate: beat % 60 is >= 15 and < 45);
            Host.Run(0.5f);
            calm = IsCalm ? calm + 1 : 0;
        }
    }

    void CheckCamera()
    {
        Check(Eye._Black.IsInState(ObjectInOutGroup.EState.OUT) && Time.Scale == 1);
        Check(Vector2.Distance(Eye.Transform.Position, Park.GetCell(Eye.ParkPosition)!.GlobalPositionForCamera) < 0.01f);
        foreach (var cell in Park.GetAllCells())
        {
            int distance = Math.Abs(cell.ParkPosition.X - Eye.ParkPosition.X);
            Check(cell.HasFocus == (distance == 0));
            Check(cell.IsCellActive == distance <= 1);
        }
    }

    void CheckDinosaurs()
    {
        Check(Park.NumCages + Park.NumCagesUnderConstruction == SaveGame.File._Cages.Count);
        var everyone = Scenes.FindAll<KroxyParkCageDino>(includeInactive: true);
        int hiding = Scenes.FindAll<KroxyParkCellObject_HidingDino>(includeInactive: true).Count;
        int running = everyone.Count(dino => dino.FSM.State is FSMDinoStateRunaway);
        int dancing = Scenes.FindAll<KroxyParkCellObject_RaveSlot>(includeInactive: true)
            .Count(slot => slot.SelectedDino?._SaveFileDino is { } dino && !IsTraining(dino));
        Check(Park.GetAllCages().Sum(cage => cage.NumDinosDisabled) == dancing + hiding + running);
        Check(Park.GetAllCages().Sum(cage => cage.NumDinosTraining) <= 1);
        foreach (var cage in Park.GetAllCages())
        {
            var alive = everyone.FindAll(dino => dino.Cage == cage);
            Check(alive.Select(dino => dino.SaveData).ToHashSet().SetEquals(cage.HasDinoBox ? [] : cage.SaveData._Dinos));
            Check(alive.Count(dino => dino.FSM.State is not FSMDinoStateSwitchedCage)
                == cage.NumDinosActive + cage.NumDinosDisabled + cage.NumDinosTraining);
            Check(cage.NumDinosTraining == cage.SaveData._Dinos.Count(IsTraining));
            Check(cage.SaveData.GetNormalDinoNo() <= cage.SaveData.GetMaxCapacity() || cage.HasDinoBox);
            Check(cage.ActiveDinos.All(dino => dino is { IsInPlay: false, Object.IsActiveSelf: true, LocalScale.Y: 1 }));
            Check(cage.ActiveDinos.All(dino => dino._DinoRoot.LocalPosition == default));
        }
    }

    void CheckCounters()
    {
        Check(Shared.Likes.RealValue == SaveGame.File.CalcParkIncome(Shared.Gameplay),
            $"{Shared.Likes.RealValue} likes for {SaveGame.File.CalcParkIncome(Shared.Gameplay)}");
        CurrencyVariable[] purse = [Shared.Likes, Shared.Gems, Shared.Coins, Shared.Piggy, Shared.Candy, Shared.XP];
        foreach (var money in purse)
            Check(Host.RunUntil(() => money.CounterValue == money.RealValue, seconds: 5) && money.RealValue >= 0,
                $"{money} shows {money.CounterValue} of {money.RealValue}");
    }
}
