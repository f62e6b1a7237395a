/*
 * Takes a dinosaur through training by way of the dialogs at the camp's door, with speed-ups, an
 * ad, cancelling, healing and changes of the clock. The constructor prepares a park with one cage
 * of two dinosaurs. A test first adjusts that save or the economy, then GoToCamp boots the game
 * from it, so such changes have to come before that call. Knock opens whichever dialog suits the
 * state of the camp. Results are read from the running game through the static properties.
 */
[assembly: Kroxy.Tests.ChangingLabel("DialogTrainingCamp/.*/SpeedUpsLeft", "ID_TRAINING_SPEED_UPS", "4")]
[assembly: Kroxy.Tests.ChangingLabel("DialogTrainingCompleted/Window/Body/Name", @"ID_DINO_\d+")]

namespace Kroxy.Tests.Training;

/// <summary>A dinosaur's way to the camp and back into its cage.</summary>
public sealed class TrainingTests : GameTest
{
    readonly SamplePark m_pSample;
    readonly SaveFile.cDinoCage m_pRecord;

    public TrainingTests()
    {
        m_pSample = new(xp: 0, coins: 0, gems: 6);
        // The order of the levels matters: index 1 is the dinosaur of level 3, which Strongest and
        // the tests rely on.
        m_pRecord = m_pSample.Cage(eDinoID.Dino5, 1, 3);
    }

    /// <summary>
    /// Looked up anew at each use, so it shows the save of the running game.
    /// </summary>
    static SaveFile.cZooDino Strongest => Stored.getCage("Dino5")!._Dinos[1];
    static TrainingCampManagerSharedData Training => TrainingContent.Training;
    static KroxyParkCell_Cage Cage => Park.GetCage(0)!;
    static KroxyParkCellObject_TrainingCamp Camp => Find("TrainingCamp").Get<KroxyParkCellObject_TrainingCamp>()!;

    [WorldFact]
    public void Gems_and_an_ad_finish_a_training_and_the_boost_comes_home_and_wears_off()
    {
        // 3000 seconds less one speed-up of 1800 leave 1200. The range below allows ten seconds
        // for the taps, and the ad then covers the rest.
        Economy.Named<DinosaurSO>("Dino5")._TrainingTime = 3000;
        int completions = 0;
        Training.EventTrainingCompleted += _ => completions++;
        GoToCamp();
        Knock("DialogTrainingDinoSelector");
        TapAndWait("Left/ButtonPick");
        // The trainee leaves the active dinosaurs of its cage but still belongs to it, so the two
        // counts add up to 2.
        Assert.Equal((1, 1), (Cage.NumDinosActive, Cage.NumDinosTraining));
        Assert.NotEmpty(Strongest._TrainingCompletedDate!);

        Knock("DialogTrainingCamp");
        TapAndWait("ButtonSpeedUp");
        Assert.Equal((5, 1), (Stored._BillsNo, Stored._TrainingNumSpeedUps));
        Assert.InRange(Training.TrainingTimeLeft, 1190, 1200);
        TapAndWait("ButtonWatchAd");
        Until(() => DialogManager.singleton.NumOpenedDialogs == 0 && Training.IsTrainingCompleted);
        // The event must come exactly once, although the ad ends the training early.
        Assert.Equal(1, completions);

        Host.Run(1);
        Knock("DialogTrainingCompleted");
        // Opening the dialog is enough to clear the date and the count of speed-ups; ButtonOk has
        // not been tapped yet.
        Assert.Equal(("", 0), (Strongest._TrainingCompletedDate, Stored._TrainingNumSpeedUps));
        Assert.Equal($"<color=#00FF17> +{Strongest._BoostSpeed}</color>", Find("Gains/Speed/Plate/Value").Get<Text>()!.Value);
        Assert.InRange(Strongest._BoostSpeed, 10, 49);
        TapAndWait("ButtonOk");

        // Whoever looks away in the middle of the run home finds the camp free all the same.
        Eye.MoveToParkCellNow(Cage.ParkPosition);
        Host.Run(1);
        // Both dinosaurs are back in the cage, and the one of level 3 carries the boost.
        Assert.True(Cage.NumDinosActive == 2 && Cage.ActiveDinos.Single(dino => dino.Level == 3).IsBoostActive);
        Eye.MoveToParkCellNow(new(-3));
        Host.Run(1);
        Knock("DialogTrainingDinoSelector");
        Assert.True(Find("Right/Lock").IsActive && !Find("Right/ButtonPick").IsActive);

        // Twelve hours outlast the boost, and two frames are enough for the cage to notice.
        Time.Device.Advance(TimeSpan.FromHours(12));
        Host.Step(2);
        Assert.DoesNotContain(Cage.ActiveDinos, dino => dino.IsBoostActive);
    }

    [WorldFact]
    public void Speed_ups_run_out_and_a_cancelled_trainee_goes_home_without_a_boost()
    {
        Economy.Named<DinosaurSO>("Dino5")._TrainingTime = 36_000;
        m_pRecord._Dinos[1]._TrainingCompletedDate = UtilTime.SaveTime(TimeManager.Now.AddHours(9));
        GoToCamp();
        Knock("DialogTrainingCamp");
        // Six taps, with a gem for each, but just four of the six gems are spent: the last two
        // taps come after the speed-ups have run out and cost nothing.
        for (int tap = 0; tap < 6; tap++) Tap("ButtonSpeedUp");
        Assert.Equal((2, false), (Shared.Gems.RealValue, Find("ButtonWatchAd").Get<Button>()!.Interactable));

        // Starts with notifications off, so that no reminder from the other round can be lying in
        // the tray.
        foreach (bool wanted in (bool[])[false, true])
        {
            NotificationsManager.singleton.IsEnabled = wanted;
            App.Pause(true);
            Assert.Equal(wanted, ReminderTray.Booked.Any(reminder => reminder.Channel == NotificationsManager.TrainingChannel));
            App.Pause(false);
            Host.Run(1);
        }

        TapAndWait("ButtonCancel");
        TapAndWait("DialogTrainingCampCancel/ButtonYes");
        Assert.Equal((2, 0, 0), (Cage.NumDinosActive, Stored._TrainingNumSpeedUps, DialogManager.singleton.NumOpenedDialogs));
        // Both dates are joined into one string, so it is empty only if the training has neither
        // finished nor left a boost.
        Assert.True(!Camp.HasDino && string.IsNullOrEmpty(Strongest._TrainingCompletedDate + Strongest._TrainingBoostActiveDate));
    }

    [WorldFact]
    public void A_training_that_ends_closes_its_dialogs_and_calls_the_player()
    {
        // 25 seconds leave time to open the camp's dialog and the question about cancelling, so
        // the training ends while both are open. They must then close without a tap.
        m_pRecord._Dinos[1]._TrainingCompletedDate = UtilTime.SaveTime(TimeManager.Now.AddSeconds(25));
        GoToCamp();
        Knock("DialogTrainingCamp");
        TapAndWait("ButtonCancel");
        Assert.Equal(2, DialogManager.singleton.NumOpenedDialogs);
        Until(() => DialogManager.singleton.NumOpenedDialogs == 0);
        Assert.True(Camp._StateTrainingCompleted.IsActive);

        Host.Run(1);
        Host.Press(Key.Right);
        Host.Run(2);
        Assert.True(Find("MarkerTraining/Look").IsActive);
    }

    [WorldFact]
    public void No_boost_is_longer_than_its_time_and_a_clock_set_back_undoes_no_finished_training()
    {
        var (boosted, trained) = (m_pRecord._Dinos[0], m_pRecord._Dinos[1]);
        // Far longer than a boost can last: the time left must be cut to the full length of a
        // boost.
        boosted._TrainingBoostActiveDate = UtilTime.SaveTime(TimeManager.Now.AddDays(30));
        trained._TrainingCompletedDate = UtilTime.SaveTime(TimeManager.Now);
        GoToCamp();
        AssertBoostIsWhole();

        // The training ended at the old time, which now lies 20 minutes ahead, yet it must stay
        // completed. The boost must not gain those 1200 seconds either, and the tolerance of 30
        // would show it.
        Time.Device.Shift(TimeSpan.FromMinutes(-20));
        Host.Run(2);
        AssertBoostIsWhole();
        Assert.True(Training.IsTrainingCompleted);

        static void AssertBoostIsWhole() => Assert.Equal(Cage.DinoData._TrainingBoostActiveTime,
            Cage.DinoData.GetDinoBoostTimeLeft(Cage.SaveData._Dinos[0]), tolerance: 30);
    }

    [WorldFact]
    public void An_injured_dinosaur_is_healed_on_its_card_and_may_then_train()
    {
        Shared.Gameplay.GetDino(m_pRecord._DinoID)!._ArenaKilledPauseTime = 600;
        m_pRecord._Dinos[1]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(30));
        GoToCamp();
        Knock("DialogTrainingDinoSelector");
        // The injured dinosaur cannot be picked. Healing costs two of the six gems and clears its
        // rebirth time, and after that the same card offers the button again.
        Assert.False(Find("Left/ButtonPick").IsActive);
        TapAndWait("Left/ButtonHeal");
        TapAndWait("DialogSpeedUpDino/ButtonSpeedUp");
        Assert.Equal((4, ""), (Stored._BillsNo, Strongest._ArenaRebornTime));
        TapAndWait("Left/ButtonPick");
        Assert.Equal(3, Training.TrainingDinoSaveData!._Level);
    }

    [WorldFact]
    public void The_found_whistle_opens_the_camp()
    {
        var find = (KroxyTutorial_DigSiteCollectable)Shared.Tutorials[KroxyTutorialSO.eTutorialID.TrainingCamp];
        (find._NumGamesToActivate, find._NumXPToActivate) = (0, 0);
        m_pSample.Save._TutorialCompleted.Remove($"{find._ID}");
        // The whistle counts as found already, and with both thresholds at 0 neither games nor
        // experience hold the lesson back.
        m_pSample.Save._Trashe.Set(find._Collectable._ID, 1);
        GoToCamp();
        find.StartTutorial();
        Until(() => Stored._ArenaTrainingCampUnlocked);
        Host.Run(1);
        // The door answers with the choice of a dinosaur, so the camp is not just marked as
        // unlocked but can be used.
        Knock("DialogTrainingDinoSelector");
    }

    void GoToCamp()
    {
        // The game starts from the sample here, so whatever a test wants changed in it has to be
        // changed before.
        BootIntoPark(m_pSample);
        Eye.MoveToParkCellNow(new(-3));
        Host.Run(1);
    }

    void Knock(string dialog)
    {
        // The same mat leads to the selector, the running training or the finished one, so the
        // dialog that a caller names also checks the state of the camp.
        Tap("DoorTraining/Mat");
        UntilDialog(dialog);
    }
}
