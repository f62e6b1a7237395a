/*
 * Lets a seeded player act at random in the running game and checks that nothing gets lost. A
 * round is 40 calls of Play, in which fate acts, the player moves and the game may be killed; then
 * CalmDown leads home, and the Check methods compare the scene with the save. They need the calm,
 * since cells and counters may rightly differ while things are moving. Two shorter tests cover
 * keys behind the title and the tools of those who help players.
 */
namespace Kroxy.Tests.Park;

/// <summary>
/// The whole game in the hands of a <see cref="RandomPlayer"/>, ten minutes a seed. More <see cref="Rounds"/> hunt for faults.
/// </summary>
public sealed class RandomPlayTests : GameTest
{
    /// <summary>
    /// Playtime counts frames and is looked at between rounds, so the last round is played and
    /// checked to its end. MovesInRound is also the number of diary entries in a failure report.
    /// </summary>
    const int Playtime = 10 * 60 * Time.StepsPerSecond, MovesInRound = 40;

    /// <summary>Where the player is drawn, a round at a time; nowhere is a stroll.</summary>
    static readonly Place[][] Outings =
    [
        [], [Place.Park], [Place.DigSite], [Place.Arena], [Place.SpecialDigSite], [Place.Superminer, Place.Superdrill],
        [Place.PhotoBooth, Place.DinoLair], [Place.Lottery, Place.Fonts], [Place.Puzzle, Place.MinigameCorrectLevel],
        [Place.MinigameCorrectDino, Place.MinigameCorrectDinoShadow], [Place.Multiplayer], [Place.Multiplayer],
        [Place.SpectatorPark], [Place.SpectatorPark], [Place.Multidig], [Place.MultidigLocal],
        [Place.Expeditions, Place.Factory], [Place.Incubator, Place.Reconstruction], [Place.Collectables, Place.DinoBestiary],
    ];

    RandomPlayer m_pPlayer = null!;
    SaveAudit m_pAudit = null!;
    StallWatch m_pWatch = null!;
    Fate m_pFate = null!;
    /// <summary>
    /// Stays null in the tests that do not play a whole game, so Dispose has to ask.
    /// </summary>
    Sights? m_pSights;
    int m_nSeed;

    public static TheoryData<int> Seeds => [.. Rounds.Seeds(8)];

    static bool IsCalm => IsInPark && Places.Current == Place.Park
        && TutorialSteps.IsParkCalm && Eye is { IsFree: true, IsTransitioning: false };

    [WorldTheory]
    [MemberData(nameof(Seeds))]
    public void Whatever_the_player_does_nothing_is_lost_and_the_park_comes_to_rest(int seed)
    {
        // The seed feeds separate generators, so an extra draw by one does not shift the numbers
        // of the others.
        var luck = new Random(m_nSeed = seed);
        (m_pPlayer, Dice.Source) = (new(Host, seed), new Random(seed));
        Screen.WindowSize = RandomPlayer.Windows[seed % RandomPlayer.Windows.Length];
        // Fate and the player come before Begin, which takes the age from the one and lets the
        // other get past the consent.
        m_pFate = new Fate(Host, Server, luck, seed);
        Begin(m_pFate.Park);
        (m_pAudit, m_pWatch) = (new(), new());
        m_pSights = new();

        // A copy is shuffled, so the shared table keeps its order for the next seed. Multiplayer
        // and SpectatorPark are in it twice and so come up twice as often.
        Place[][] outings = [.. Outings];
        luck.Shuffle(outings);
        for (int round = 0; Time.Frame < Playtime; round++)
        {
            m_pPlayer.Haunts = outings[round % outings.Length];
            for (int move = 0; move < MovesInRound; move++) Play();
            CalmDown();
            CheckCamera();
            CheckDinosaurs();
            CheckCounters();
            Check(m_pAudit.UngrantedPurchases == 0);
        }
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

    [WorldTheory]
    [InlineData("Console")]
    [InlineData("SaveEditor")]
    public void Those_who_help_players_may_tap_anything_as_well(string tool)
    {
        Agree(SampleSaves.Grown());
        m_pPlayer = new(Host, Rounds.Seeds(1).First());
        for (int move = Rounds.Usually(400); move > 0; move--)
        {
            if (!Scenes.IsLoaded(tool)) Opening.Scene(tool);
            m_pPlayer.Tinker();
        }
    }

    public override void Dispose()
    {
        m_pSights?.Write($"{m_nSeed}", m_pPlayer.Diary);
        // Fate goes before the base class, which is disposed even if Fate throws.
        try { m_pFate?.Dispose(); }
        finally { base.Dispose(); }
    }

    static bool IsTraining(SaveFile.cZooDino dino) => !string.IsNullOrEmpty(dino._TrainingCompletedDate);

    /// <summary>A new player has yet to say how old they are.</summary>
    void Begin(SamplePark? park)
    {
        if (park is not null)
        {
            BootIntoPark(park, m_pFate.Age);
            return;
        }
        Opening.Game();
        for (int move = 0; Scenes.IsLoaded(RodoUI.SceneName); move++)
        {
            Check(move < 2000, "no way past the consent");
            m_pPlayer.Agree();
        }
        PressPlay();
    }

    void Play()
    {
        m_pFate.Act();
        m_pPlayer.Move();
        PassTitle();
        if (m_pFate.Strikes()) KillAndComeBack();
        // A fault of the audit is reported before one of the watch. Both are looked at after every
        // move, so the diary ends near the cause.
        Check((m_pAudit.Fault ?? m_pWatch.Fault) is null, m_pAudit.Fault ?? m_pWatch.Fault);
    }

    /// <summary>
    /// Without a text of its own, the message quotes the condition as written in the call, such as
    /// "m_pAudit.UngrantedPurchases == 0", followed by the last 40 diary entries.
    /// </summary>
    void Check(bool holds, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(holds))] string? what = "")
    {
        if (!holds) Assert.Fail($"At frame {Time.Frame}: {what}\n{string.Join("\n", m_pPlayer.Diary.TakeLast(MovesInRound))}");
    }

    /// <summary>In the middle of whatever goes on, and nothing is saved on the way out.</summary>
    void KillAndComeBack()
    {
        // Read once, so that the diary and the clock get the same span.
        var absence = m_pFate.Absence;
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
        Until(() => IsPlayUp && KroxyGameInput.IsActive || IsInPark);   // a park from the cloud opens without a tap

        // The store outlives a restart, so it is opened anew as at a real start, and delivers what is still open.
        StoreIAP.singleton._Store.Initialize(StoreIAP.singleton, StoreIAP.singleton._Catalog);
        if (!IsInPark) PressPlay();
    }

    /// <summary>Checks that there is a way back to a park that is free and stays so.</summary>
    void CalmDown()
    {
        m_pPlayer.Note("going home");
        // Calm has to hold for 12 beats of half a second in a row, that is 6 seconds; one restless
        // beat starts the count again. The limit of 1200 beats is ten minutes. Beats 15 to 44 of
        // every 60 are desperate, so both ways of heading home get their turn.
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
            // The comparison binds before the equality: awake must mean within reach, and asleep
            // beyond it. At column 3 with a reach of 1, columns 2, 3 and 4 are awake.
            Check(cell.IsCellActive == distance <= Eye.Reach);
        }
    }

    void CheckDinosaurs()
    {
        Check(Park.NumCages + Park.NumCagesUnderConstruction == SaveGame.File._Cages.Count);
        var everyone = Scenes.FindAll<KroxyParkCageDino>(includeInactive: true);
        int hiding = Scenes.FindAll<KroxyParkCellObject_HidingDino>(includeInactive: true).Count;
        int running = everyone.Count(dino => dino.FSM.State is FSMDinoStateRunaway);
        // Dancers in training are left out, since the cages count them as training and not as
        // disabled.
        int dancing = Scenes.FindAll<KroxyParkCellObject_RaveSlot>(includeInactive: true)
            .Count(slot => slot.SelectedDino?._SaveFileDino is { } dino && !IsTraining(dino));
        Check(Park.GetAllCages().Sum(cage => cage.NumDinosDisabled) == dancing + hiding + running);
        Check(Park.GetAllCages().Sum(cage => cage.NumDinosTraining) <= 1);
        foreach (var cage in Park.GetAllCages())
        {
            var alive = everyone.FindAll(dino => dino.Cage == cage);
            // A cage with its box still there must have no dinosaurs in the scene; otherwise scene
            // and save must hold the same ones.
            Check(alive.Select(dino => dino.SaveData).ToHashSet().SetEquals(cage.HasDinoBox ? [] : cage.SaveData._Dinos));
            // A dinosaur in the switched state may still name this cage, but belongs to none of
            // its three counts.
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
        const float SecondsOnTheGround = 13;   // at most, until coins that nobody picks up count by themselves
        CurrencyVariable[] purse = [Shared.Likes, Shared.Gems, Shared.Coins, Shared.Piggy, Shared.Candy, Shared.XP];
        // The counter may lag by what still lies unfound, and no more: with 100 in the purse and
        // 10 under a rock, 90 to 100 pass. The game runs on while this waits, up to 13 seconds for
        // each currency.
        foreach (var money in purse)
            Check(Host.RunUntil(() => money.CounterValue <= money.RealValue
                && money.CounterValue >= money.RealValue - Unfound(money), SecondsOnTheGround),
                $"{money} shows {money.CounterValue} of {money.RealValue}");

        // What lies under a rock is in the purse before it is picked up, and can be spent from there.
        static int Unfound(CurrencyVariable money) => Scenes.FindAll<ParkCollectableObject>(includeInactive: true)
            .Where(find => find.Unshown.Currency == money).Sum(find => find.Unshown.Amount);
    }
}
