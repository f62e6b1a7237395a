/*
 * Checks what happens in the arena before the blows: who may stand on which place, what the first
 * lesson keeps shut, and how long a boost counts. The tests shape the sample game before
 * EnterArena, because the saved team, the lesson and the boosts are looked at on the way in.
 * Afterwards they compare the places, the screen and the save.
 */
namespace Kroxy.Tests.Arena;

/// <summary>Before a battle: the saved team, the first lesson, and boosts.</summary>
public sealed class PreparationTests : BattleTest
{
    [WorldFact]
    public void Whoever_goes_on_to_the_next_place_at_once_finds_all_fighters_again()
    {
        Team(Raptor, 2, 2);
        EnterArena();
        // The second list is opened while the first is still leaving. Finding two cards both times
        // shows that none is missing and none is left over.
        foreach (int place in (int[])[1, 2])
        {
            ArenaDinosSelector.EventSlotPressed.FastInvoke(place, Arena);
            Host.Run(1);
            Assert.Equal(2, Scenes.FindAll<DinoListCard>().Count);
            Host.Press(Key.Escape);
            Host.Step(3);   // the list is still on its way out
        }
    }

    [WorldFact]
    public void The_saved_team_passes_over_who_heals_and_a_dinosaur_stands_on_one_place_only()
    {
        Team(Raptor, 2, 2);
        // A time one minute ahead keeps this dinosaur healing, so only the other one has a
        // _PauseTime of 0.
        Sample.Save._Cages.Values.Single()._Dinos[0]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(1));
        EnterArena();
        var fit = Arena.GetAllPlayerDinos().Single(dino => dino._PauseTime == 0);
        Assert.Equal([null, fit, null], Arena.Book.Team);

        // The dinosaur already stands at index 1. Choosing it for index 2 has to empty the old
        // place, and the save notes an empty place as -1.
        DialogDinoSelector.EventDinoSelected.FastInvoke(2, fit);
        Assert.Equal([null, null, fit], Player._Dinos.Select(dino => dino.Data));
        Assert.Equal([-1, -1, (int)Raptor], SaveGame.File._ArenaSelectedPlayerDinosID.Select(entry => entry._DinoID));

        // A card that can be pressed still says what its numbers mean.
        Input.Move(Screen.PointOf(Find("PlayerCard2/health")));
        Host.Run(1);
        Assert.Equal((true, "ID_STAT_HEALTH"), (Find("Slot2/Taps/Card").IsActive, IconLabel.Pointed?._TextID));
        StartBattle();
        Assert.Same(fit, Player.SelectedDino.Data);
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_first_lesson_keeps_the_way_out_shut_only_if_somebody_can_be_chosen(bool anyFit)
    {
        Sample.Save._ArenaTutorialShowed = false;
        // With false the only dinosaur is still healing and nobody can be picked. ButtonBack has
        // to show then, as the lesson could not be finished.
        Sample.Cage(Raptor, 2)._Dinos[0]._ArenaRebornTime = anyFit ? "" : UtilTime.SaveTime(TimeManager.Now.AddMinutes(1));
        EnterArena();
        TapAndWait("DialogArenaTutorial/ButtonOk");
        Assert.Equal((true, !anyFit), (Find("Arena/Dark").IsActive, Find("Arena/ButtonBack").IsActive));
        if (!anyFit) return;

        TapAndWait("Slot2/Taps/Pad");
        TapAndWait("DialogDinoSelector/ButtonPick");
        // The pick is what ends the lesson: it is saved as shown, the dark goes, and the way out
        // opens.
        Assert.True(SaveGame.File._ArenaTutorialShowed && !Find("Arena/Dark").IsActive && Find("Arena/ButtonBack").IsActive);
    }

    [WorldFact]
    public void A_battle_begun_while_the_rules_fade_ends_the_lesson_and_keeps_the_places_shut()
    {
        Sample.Save._ArenaTutorialShowed = false;
        Team(Raptor, 2);
        EnterArena();
        // The tap is not waited for, so the battle is started while the dialog is still closing.
        Tap("DialogArenaTutorial/ButtonOk");
        Only<ArenaButtonStartBattle>().EvBtnPressed();
        Until(() => Marker.IsMoving);
        Assert.Equal((true, false), (Stored._ArenaTutorialShowed, Find("Slot2/Taps").IsActive));
    }

    [WorldFact]
    public void A_boost_that_wears_off_counts_no_longer_unless_the_battle_has_begun()
    {
        Team(Raptor, 2, 2);
        // The boosts of 50 end 6 and 12 seconds from now, one after the other.
        foreach (var (index, record) in Sample.Save._Cages.Values.Single()._Dinos.Index())
            (record._BoostHP, record._TrainingBoostActiveDate) =
                (50, UtilTime.SaveTime(TimeManager.Now.AddSeconds(6 + 6 * index)));
        EnterArena();
        // A boosted dinosaur has 123 + 50 = 173.
        Assert.Equal([173, 173], Healths());
        // Together with the time spent entering, these five seconds pass the first end but not the
        // second.
        Host.Run(5);
        Assert.Equal([123, 173], Healths());
        Assert.Equal("123", Find("PlayerCard1/health/Value").Get<Text>()!.Value);
        Tap("ButtonStart");
        // The second boost runs out in this time, but the battle has begun and its 173 must stay.
        Host.Run(6);
        Assert.Equal([123, 173], Healths());

        static int[] Healths() => [.. Player._Dinos[1..].Select(dino => dino.BaseHealth)];
    }
}
