/*
 * Checks the list of fighters, opened from the arena or from the house, and the cures sold there.
 * Each test prepares a cage in which a dinosaur is hurt or in training for another minute, then
 * works through the dialogs by their buttons. Left and Right are the two cards of the list; their
 * order follows who can be used, not the order of the cage. Results are checked on the screen, on
 * the live dinosaurs and in the save.
 */
using static Kroxy.Arena.ArenaDlgSummaryProgressCrown.EState;

namespace Kroxy.Tests.Arena;

/// <summary>The list of fighters, and the cures that it sells.</summary>
public sealed class CureTests : LobbyTest
{
    [WorldFact]
    public void The_chooser_refuses_a_trainee_sells_a_cure_and_marks_the_team()
    {
        GoToHouse(xp: 8, rank: 0, park =>
        {
            var dinos = park.Cage(eDinoID.Dino5, 3, 2)._Dinos;
            // Both need another minute, one for its training and one for its wound. Only the wound
            // can be cured for a bill.
            dinos[0]._TrainingCompletedDate = dinos[1]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(1));
            park.Save._BillsNo = 1;
        });
        EnterArena();
        Choose(place: 1);
        Assert.True(Find("Right/Lock").IsActive && !Find("Right/ButtonPick").IsActive && !Find("Left/ButtonPick").IsActive);
        TapAndWait("Left/ButtonHeal");
        TapAndWait("DialogSpeedUpDino/ButtonSpeedUp");
        TapAndWait("Left/ButtonPick");
        // The dinosaur is already in place 1. Choosing it again for place 2 moves it, so it is
        // never in the team twice: place 1 ends up empty.
        Choose(place: 2);
        TapAndWait("Left/ButtonInTeam");
        // Level 2 is stored as 1, so this is the cured one.
        Assert.Equal([null, null, 1], Battle.GetAllSelectedPlayerDinos().Select(dino => dino?._Level));
        Assert.Equal(0, Stored._BillsNo);
    }

    /// <summary>
    /// A cure has to arrive in two places: at the dinosaur in the park, which was created before
    /// the purchase, and in the save.
    /// </summary>
    [WorldFact]
    public void A_cure_bought_at_the_house_is_stored_and_reaches_the_cage()
    {
        GoToHouse(xp: 8, rank: 0, park =>
        {
            park.Cage(eDinoID.Dino5, 3)._Dinos[0]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(1));
            park.Save._BillsNo = 1;
        });
        var patient = DinoList.OpenCages.Single().GetAllActiveDinos().Single();
        Assert.True(patient.IsInjured);
        Host.Tap(Screen.PointOf(Find("DoorArena/Team")));
        UntilDialog<DialogDinoSelector>();
        TapAndWait("Left/ButtonHeal");
        TapAndWait("DialogSpeedUpDino/ButtonSpeedUp");
        Escape();
        Assert.Equal((false, ""), (patient.IsInjured, Stored._Cages.Values.Single()._Dinos[0]._ArenaRebornTime));
    }

    [WorldFact]
    public void A_cure_that_has_come_while_the_game_was_minimised_is_not_for_sale()
    {
        GoToHouse(xp: 8, rank: 0, park =>
            park.Cage(eDinoID.Dino5, 3)._Dinos[0]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(1)));
        Host.Tap(Screen.PointOf(Find("DoorArena/Team")));
        UntilDialog<DialogDinoSelector>();
        Assert.True(Find("Left/Healing").IsActive);
        App.Pause(true);
        // Moves the clock by more than the minute that was left, without running any pictures. The
        // list has to notice this itself after the pause.
        Time.Device.Advance(TimeSpan.FromMinutes(2));
        App.Pause(false);
        Host.Run(0.2f);
        Assert.True(Find("Left/Fit").IsActive && !Find("Left/Healing").IsActive);
    }

    [WorldFact]
    public void An_empty_purse_heals_nobody_and_a_lost_fight_still_counts_for_the_professor()
    {
        GoToHouse(xp: 12, rank: 0, park =>
            park.Cage(eDinoID.Dino5, 3, 2)._Dinos[1]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(1)));
        var tasks = Economy.One<MiniAchievementsSO>();
        // One fight short of its goal, so the single battle below decides whether the task is
        // completed.
        tasks.SelectActiveMiniAchievement(tasks.GetTask("fight"), tasks.GetTask("fight")!._TaskQuantity - 1);
        EnterArena();
        Choose(place: 1);
        TapAndWait("Right/ButtonHeal");
        TapAndWait("DialogSpeedUpDino/ButtonSpeedUp");
        // No bill is in the park, so the purchase leads to the shop. The dialogs on top are then
        // closed until only the list is left.
        Assert.Contains("Shop", DialogManager.singleton.OpenedDialogs[^1].Object.Name);
        while (DialogManager.singleton.NumOpenedDialogs > 1) Escape();
        // The failed purchase must not have healed anyone.
        Assert.True(Find("Right/Healing").IsActive);

        TapAndWait("Left/ButtonPick");
        Host.Run(1);
        Tap("Arena/ButtonStart");
        End(won: false, [JUST_LOST, NOT_COMPLETED, NOT_COMPLETED, NOT_COMPLETED]);
        Tap("DialogArenaSummary/ButtonPark");
        UntilIn(Place.Park);
        // The task counts battles fought, so the defeat completes it.
        Assert.Equal((int)ProfessorTasks.EMiniAchievementStatus.COMPLETED, SaveGame.File._MiniAchievementStatus);
    }
}
