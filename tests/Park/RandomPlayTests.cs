namespace Kroxy.Tests.Park;

/// <summary>The whole game in the hands of a <see cref="RandomPlayer"/>. To hunt for faults, add seeds.</summary>
public sealed class RandomPlayTests : GameTest
{
    const int Rounds = 8, MovesInRound = 25;

    RandomPlayer m_pPlayer = null!;
    int m_nWorth;

    static bool IsCalm => IsInPark && Places.Current == Place.Park && DialogManager.singleton.NumOpenedDialogs == 0
        && Eye is { IsFree: true, IsTransitioning: false };

    [WorldTheory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_the_player_does_no_dinosaur_is_lost_and_the_park_comes_to_rest(int seed)
    {
        m_pPlayer = new(Host, seed);
        Dice.Source = new Random(seed);
        BootIntoPark(SampleSaves.Grown());
        m_nWorth = WorthOf(SaveGame.File);
        KroxyParkManager.EventIncubatorButtonCollectEggPressed += (_, _, _) => m_nWorth++;

        for (int round = 1; round <= Rounds; round++)
        {
            for (int move = 0; move < MovesInRound; move++)
            {
                m_pPlayer.Move();
                PassTitle();
                Check(WorthOf(SaveGame.File) == m_nWorth + m_pPlayer.Rebuilt);
            }
            if (round % 3 == 0) CloseAndStartAgain();
            CalmDown();
            CheckCamera();
            CheckDinosaurs();
            CheckCounters();
        }
    }

    [WorldFact]
    public void Keys_do_not_reach_the_park_behind_the_title()
    {
        BootToTitle(SampleSaves.Grown());
        Host.Press(Key.Right);
        PressPlay();
        Host.Run(2);
        Assert.Equal((0, WorthOf(SampleSaves.Grown().Save)), (Eye.ParkPosition.X, WorthOf(SaveGame.File)));
    }

    /// <summary>The hatchlings that went into the park's dinosaurs: no merge changes their number.</summary>
    static int WorthOf(SaveFile save) => save._Cages.Values.SelectMany(cage => cage._Dinos).Sum(dino => 1 << dino._Level - 1);

    void Check(bool holds, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(holds))] string what = "") =>
        Assert.True(holds, $"Not so at frame {Time.Frame}: {what}\n{string.Join("\n", m_pPlayer.Diary.TakeLast(MovesInRound))}");

    /// <summary>In the middle of whatever goes on, as closing the window would be.</summary>
    void CloseAndStartAgain()
    {
        m_pPlayer.Diary.Add($"{Time.Frame} restart");
        SaveGame.Save();
        Scenes.Replace(Loader.SceneName);
        Host.Step(2);
        PressPlay();
    }

    /// <summary>A long absence restarts the game.</summary>
    void PassTitle()
    {
        if (Scenes.IsLoaded(Loader.SceneName)) PressPlay();
    }

    /// <summary>Escape, and Enter on a dig's haul, must lead back to a park that is free and stays so.</summary>
    void CalmDown()
    {
        for (int second = 0, calm = 0; calm < 6; second++)
        {
            Check(second < 40, $"at rest, but in {Places.Current} with input {(KroxyGameInput.IsActive ? "on" : "off")}");
            PassTitle();
            if (DialogManager.singleton.OpenedDialogs is [.., DialogDigSiteExit]) Host.Press(Key.Enter);
            else if (Places.Current != Place.Park || DialogManager.singleton.NumOpenedDialogs > 0) Host.Press(Key.Escape);
            Host.Run(1);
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
        Check(WorthOf(SaveGame.File) == m_nWorth + m_pPlayer.Rebuilt);
        Check(Park.NumCages + Park.NumCagesUnderConstruction == SaveGame.File._Cages.Count);
        foreach (var cage in Park.GetAllCages())
        {
            var alive = cage.Object.GetAllInChildren<KroxyParkCageDino>(includeInactive: true);
            Check(alive.Select(dino => dino.SaveData).ToHashSet().SetEquals(cage.HasDinoBox ? [] : cage.SaveData._Dinos));
            Check(alive.Count == cage.NumDinosActive + cage.NumDinosDisabled + cage.NumDinosTraining);
            Check(cage.ActiveDinos.All(dino => dino is { IsInPlay: false, Object.IsActiveSelf: true, LocalScale.Y: 1 }));
            Check(cage.ActiveDinos.All(dino => dino._DinoRoot.LocalPosition == default));
        }
    }

    void CheckCounters()
    {
        Check(Shared.Likes.RealValue == SaveGame.File.CalcParkIncome(Shared.Gameplay));
        Check(Shared.Likes.CounterValue == Shared.Likes.RealValue);
        Check(Shared.Gems.CounterValue == Shared.Gems.RealValue && Shared.Coins.CounterValue == Shared.Coins.RealValue);
    }
}
