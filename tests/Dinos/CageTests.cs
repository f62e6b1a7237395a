/*
 * Puts a cage through arrivals, training, lending, grabs and upgrades, and checks who counts as
 * active afterwards. Every test first writes the saved records through Sample and then calls
 * Enter, because the cage is built from those records and Cage is used only from then on. Changes
 * then come in three ways: direct calls on Cage, game events fired by hand with FastInvoke, and
 * taps or drags through Host. Results are read from Cage, from the dinosaurs and, where it
 * matters, from the stored record, so that the live and the saved state are compared.
 */
namespace Kroxy.Tests.Dinos;

/// <summary>Who comes into a cage and who leaves it: boxes, discoveries, trainees and those who are lent out.</summary>
public sealed class CageTests : CageTest
{
    [WorldFact]
    public void A_delivery_to_a_shut_box_joins_it_and_comes_out_once()
    {
        Sample.Boxed(Raptor, 1, 1);
        Enter();
        // Two level 1 records wait in the box already, and the delivery makes three. While the box
        // is shut none of them is active, hence the 0 below.
        Cage.AddNewDinoFromEgg(Cage.SaveData.CreateDino(Raptor.ToString(), 1));
        Assert.Equal(0, Cage.NumDinosActive);

        var box = Cage.Object.GetInChildren<KroxyParkCellObject_CageDinoBox>()!;
        Host.Tap(Park.ParkToScreenPoint(box.Transform.Position + new Vector2(0, 0.3f)));
        // The tap only starts the opening; the run gives it time to finish. All three must then be
        // active, not just the two first boxed.
        Host.Run(4);
        Assert.Equal((3, false), (Cage.NumDinosActive, Cage.HasDinoBox));
        // The saved record is checked too: a count of three shows that the delivery was stored
        // once, neither lost nor doubled when the box opened.
        Assert.Equal((3, false), (StoredCage._Dinos.Count, StoredCage._FirstTime));
    }

    [WorldTheory]
    [InlineData(1, false, false)]
    [InlineData(1, true, true)]
    [InlineData(2, false, true)]
    public void Only_a_new_level_or_a_special_one_is_a_discovery(int level, bool special, bool discovery)
    {
        // The cage already knows an ordinary level 1. Another one is therefore no discovery, a
        // special level 1 is, and so is an ordinary level 2.
        Sample.Cage(Raptor, 1);
        Enter();
        var (arrivals, discoveries) = (0, 0);
        KroxyParkCell_Cage.EventNewDinoInCage += (_, _) => arrivals++;
        KroxyParkCell_Cage.EventNewDinoDiscovered += (_, _) => discoveries++;
        var record = Cage.SaveData.CreateDino(Raptor.ToString(), level);
        record._Special = special;

        // Both events are raised inside this call, as no frame runs before the counts are
        // compared. The record must have its special flag by now.
        Cage.AddNewDinoFromReconstruction(record);
        Assert.Equal((1, discovery ? 1 : 0), (arrivals, discoveries));
    }

    [WorldFact]
    public void A_record_of_a_level_that_does_not_exist_comes_back_at_the_top_level()
    {
        // The level is spoilt before Enter, so loading has to cope with it. Level 9 is brought
        // down to 6 and the dinosaur stays in the cage, which keeps the count at 2.
        Sample.Cage(Raptor, 1, 2)._Dinos[0]._Level = 9;
        Enter();
        Assert.Equal((2, 6), (Cage.NumDinosActive, Cage.SaveData._Dinos[0]._Level));
    }

    [WorldFact]
    public void Trainees_come_back_and_boosts_end_also_those_that_ran_at_load()
    {
        var records = Sample.Cage(Raptor, 1, 2)._Dinos;
        // One end time, an hour ahead, serves both records: the first loads as a trainee, hidden
        // and not active, the second as active with a boost.
        records[0]._TrainingCompletedDate = records[1]._TrainingBoostActiveDate = UtilTime.SaveTime(TimeManager.Now.AddHours(1));
        Enter();
        var trainee = Cage.GetDinoTraining(0)!;
        Assert.Equal((1, 1, false), (Cage.NumDinosActive, Cage.NumDinosWithBoost, trainee.Object.IsActive));

        var camp = new TrainingCampManager { SharedData = { TrainingDinoSaveData = trainee.SaveData } };
        // The date has to be on the trainee's record before the event is fired. The event then
        // brings the trainee back as well, so both counts rise from 1 to 2.
        trainee.SaveData._TrainingBoostActiveDate = records[1]._TrainingBoostActiveDate;
        TrainingCampManager.EventBoostActivated.FastInvoke(camp);
        Assert.Equal((2, 2, true), (Cage.NumDinosActive, Cage.NumDinosWithBoost, trainee.Object.IsActive));

        // The other dinosaur loses its date, yet the camp in the event still names the trainee.
        // The trainee must keep its boost, so what decides is the date on each record and not who
        // the event is about.
        Cage.SaveData._Dinos[1]._TrainingBoostActiveDate = "";
        TrainingCampManager.EventBoostDeactivated.FastInvoke(camp);
        Assert.Equal(trainee, Assert.Single(Cage.ActiveDinos, dino => dino.IsBoostActive));
    }

    [WorldTheory]
    [InlineData("the camera leaves")]
    [InlineData("training begins")]
    public void A_flight_that_is_cut_short_ends_on_the_ground(string interruption)
    {
        Sample.Cage(Raptor, 1);
        Enter();
        var dino = Cage.GetDinoActive(0)!;
        var camp = new TrainingCampManager { SharedData = { TrainingDinoData = Cage.DinoData } };
        camp.SharedData.TrainingDinoSaveData = dino.SaveData;
        // The upward drag of 400 pixels takes only 0.08 seconds, which makes the release a throw.
        // Five frames later the dinosaur is still in the air, where the interruption has to catch
        // it.
        Host.Drag(PointOn(dino), PointOn(dino) + new Vector2(0, 400), 0.08f);
        Host.Step(5);
        Assert.IsType<FSMDinoStateThrow>(dino.FSM.State);

        if (interruption == "training begins") TrainingCampManager.EventTreningBegin.FastInvoke(camp);
        else Eye.MoveToParkCellNow(new(-2));
        Assert.False(dino.Object.IsActive);
        // Both ways back run in both cases, so the cancellation also arrives for a training that
        // never began, and the camera is sent to a cage it may not have left.
        TrainingCampManager.EventTreningCancelled.FastInvoke(camp);
        Eye.MoveToParkCellNow(Cage.ParkPosition);
        Host.Step();
        // The root's local position holds the height of the flight. If it were not zero, the
        // dinosaur would come back hovering.
        Assert.Equal((true, false, Vector2.Zero), (dino.Object.IsActive, dino.IsInPlay, dino._DinoRoot.LocalPosition));
        Assert.True(Eye.IsFree);
    }

    [WorldFact]
    public void One_who_is_lent_out_cannot_merge_until_it_is_back()
    {
        Sample.Cage(Raptor, 1, 1);
        Enter();
        // Both events carry this same record. With two level 1 dinosaurs there is a pair to merge,
        // and lending one of them leaves the other without a partner.
        var record = Cage.SaveData._Dinos[0];
        KroxyParkCellObject_RaveSlot.EventDinoEnterParty.FastInvoke(record, Cage.DinoData);
        Assert.Equal((1, false), (Cage.NumDinosDisabled, Cage.GetCanMergeDinos()));
        KroxyParkCellObject_RaveSlot.EventDinoLeftParty.FastInvoke(record, Cage.DinoData);
        Assert.Equal((0, true), (Cage.NumDinosDisabled, Cage.GetCanMergeDinos()));
    }

    [WorldTheory]
    [InlineData(0.1f, 1)]
    [InlineData(0.4f, 0)]
    public void Four_quick_grabs_make_the_others_run_around(float pause, int scenes)
    {
        Sample.Cage(Raptor, 1, 2);
        Enter();
        var (held, other) = (Cage.GetDinoActive(0)!, Cage.GetDinoActive(1)!);
        int remarks = 0;
        KroxyParkCell_Cage.EventCageEventForHumans += (_, _) => remarks++;
        for (int grab = 0; grab < 4; grab++)
        {
            // The pause precedes each grab, so three pauses lie between the first and the last:
            // about 0.3 seconds in one case and 1.2 in the other. The places are then set again,
            // which keeps the other dinosaur away from the tap.
            Host.Run(pause);
            (held.LocalPosition, other.LocalPosition) = (default, new(-2, 0));
            Host.Tap(PointOn(held));
        }
        Assert.Equal((scenes, scenes > 0), (remarks, other.FSM.StateCurrent is FSMDinoStateNewDinoRunAround));
    }

    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_upgrade_changes_the_wall_even_if_the_camera_leaves(bool leaves)
    {
        Sample.Cage(Raptor, 1, 2, 3, 4);
        Enter();
        var wall = Cage._Look._CageRenderer;
        Assert.True(Cage.IsCurrentLevelCageFull);
        Cage.UpgradeCage();
        Cage.ShowFxUpgradeCage();
        // The upgrade makes room at once, while the wall keeps its old picture until the effect
        // has run for a while.
        Assert.Equal((false, Pictures.Get("cage;wall1")), (Cage.IsCurrentLevelCageFull, wall.Sprite));

        // The park is switched off in the middle of the effect, and the new picture must still
        // arrive.
        if (leaves) Park.DisablePark();
        Host.Run(1);
        Assert.Equal(Pictures.Get("cage;wall2"), wall.Sprite);
        // UpgradeLevel is an index into _CageUpgradeLevels, so repeated upgrades have to stop at
        // Length - 1.
        for (int more = 0; more < 9; more++) Cage.UpgradeCage();
        Assert.Equal(Cage.DinoData._CageUpgradeLevels.Length - 1, Cage.UpgradeLevel);
    }

    [WorldFact]
    public void The_lair_answers_only_once_the_dress_room_is_unlocked()
    {
        Sample.Cage(Raptor, 1);
        Enter();
        var dino = Cage.GetDinoActive(0)!;
        // At no distance from the dress room only the lock can make the answer false.
        dino.Position = Cage._DressRoom.Transform.Position;
        Assert.False(Cage.IsDinoInRangeHome(dino));
        KroxyParkManager.EventDinoLairUnlocked.FastInvoke(Park);
        Assert.True(Cage.IsDinoInRangeHome(dino));

        int presses = 0;
        KroxyParkCell_Cage.EventButtonLairPressed += (_, _) => presses++;
        // The dinosaur is moved aside so that the tap lands on the lair and not on it.
        dino.LocalPosition = new(2, 0);
        Host.Tap(Park.ParkToScreenPoint(Cage._DressRoom.Transform.Position + Vector2.UnitY));
        Assert.Equal(1, presses);
    }
}
