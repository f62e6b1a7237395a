/*
 * Drives the merging of two equal dinosaurs through the real input and game loop, from a dragged
 * drop down to direct calls of `MergeDinos`. A sample cage is filled first, `Enter` opens the park
 * on it, and then merges are started and host time is run. A merge takes time: while it runs,
 * input is held and the cage record keeps both partners; only at its end does one dinosaur of the
 * next level replace them. The tests disturb that interval with a second merge, a sleeping cage or
 * an unloaded scene, then compare the saved cage with the live one.
 */
namespace Kroxy.Tests.Dinos;

/// <summary>Two equals become one, however the merge is disturbed.</summary>
public sealed class MergeTests : CageTest
{
    /// <summary>
    /// Starts a merge without the drag; the arguments are indices among the active dinosaurs, so a
    /// merge shifts them.
    /// </summary>
    static void Merge(int held, int partner) => Cage.MergeDinos(Cage.GetDinoActive(held)!, Cage.GetDinoActive(partner)!);

    /// <summary>
    /// Pass the levels in ascending order: the live ones are sorted before the comparison, the
    /// expected ones are not.
    /// </summary>
    static void AssertPlayable(params int[] levels)
    {
        Assert.Equal(levels, Levels(StoredCage));
        Assert.Equal(levels, Cage.ActiveDinos.Select(dino => dino.Level).Order());
        Assert.True(KroxyGameInput.IsActive && Park.Interactable);
    }

    [WorldFact]
    public void Dropping_one_on_its_equal_makes_the_next_level_and_saves_it()
    {
        Sample.Dress(Sample.Cage(Raptor, 1, 1)._Dinos[1], "hat_party");
        Enter();
        var (held, partner) = Cage.GetDinosToMerge()!;
        (held.LocalPosition, partner.LocalPosition) = (new(-1.5f, 0), new(1.5f, 0));
        List<int> discovered = [];
        KroxyParkCell_Cage.EventNewDinoDiscovered += (_, dino) => discovered.Add(dino.Level);

        Input.Press(PointOn(held));
        // The target is computed anew on each frame, so the hand follows a partner that moves
        // during the drag.
        for (int frame = 0; frame < 90; frame++)
        {
            Host.Step();
            Input.Move(PointOn(partner));
        }
        Input.Release(Input.Pointer.Position);
        Host.Run(0.5f);
        Assert.False(KroxyGameInput.IsActive);
        Assert.Equal([1, 1], Levels(Cage.SaveData));   // what a game that ends now would keep

        Until(() => Cage.NumMergingDinos == 0, 3);
        AssertPlayable(2);
        Assert.Equal([2], discovered);
        Assert.Equal((2, false), (StoredCage._TotalDinosNo, StoredCage._Dinos[0]._FirstTime));
        Assert.True(Stored.isDiscoveredID("Dino5_2"));
        // The hat was worn by one of the two that vanished, so it has to be back in stock.
        Assert.Equal(1, Json.Read<DressRoomSaveFile>(SaveGame.GetDressData())!.NumAvailableItems("hat_party"));
        Assert.True(Vector2.Distance(held.Position, Cage.GetDinoActive(0)!.Position) < 0.3f);
    }

    [WorldTheory]
    [InlineData(2, 2, "", true)]
    [InlineData(2, 3, "", false)]
    [InlineData(6, 6, "", false)]
    [InlineData(2, 2, "one special", false)]
    [InlineData(2, 2, "both special", true)]
    [InlineData(2, 2, "injured", false)]
    public void Only_healthy_equals_below_the_top_level_are_a_pair(int first, int second, string twist, bool pair)
    {
        // Both special twists end in "special": "one special" marks just the second dinosaur,
        // "both special" marks the two.
        var dinos = Sample.Cage(Raptor, first, second)._Dinos;
        (dinos[0]._Special, dinos[1]._Special) = (twist == "both special", twist.EndsWith("special"));
        if (twist == "injured") dinos[1]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddHours(1));
        Enter();

        Assert.Equal(pair, Cage.GetCanMergeDinos());
        Assert.Equal(pair, Cage.GetDinoToMerge(Cage.GetDinoActive(0), 100) is not null);
        // Called for forbidden pairs as well, so `MergeDinos` itself has to refuse them and leave
        // two records.
        Merge(0, 1);
        Host.Run(2);
        Assert.Equal(pair ? 1 : 2, Cage.SaveData._Dinos.Count);
        Assert.Equal(dinos[0]._Special, Cage.SaveData._Dinos[0]._Special);
    }

    [WorldFact]
    public void Input_returns_after_the_last_of_two_merges_and_nobody_merges_twice()
    {
        Sample.Cage(Raptor, 1, 1, 1, 3, 3);
        Enter();
        var dinos = Cage.GetAllActiveDinos();
        Cage.MergeDinos(dinos[0], dinos[1]);
        Host.Run(0.5f);
        // `dinos[1]` is already merging, so this call must change nothing. Of 1, 1, 1, 3, 3 the
        // third dinosaur stays at level 1, which gives 1, 2, 4.
        Cage.MergeDinos(dinos[2], dinos[1]);
        Cage.MergeDinos(dinos[3], dinos[4]);

        Until(() => Cage.NumMergingDinos == 1, 3);
        Host.Tap(PointOn(dinos[2]));
        Assert.False(KroxyGameInput.IsActive || dinos[2].IsGrabbed);
        Until(() => Cage.NumMergingDinos == 0, 3);
        AssertPlayable(1, 2, 4);
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_cage_that_falls_asleep_finishes_its_merge(bool parkHidden)
    {
        Sample.Cage(Raptor, 1, 1);
        Enter();
        Merge(0, 1);
        Host.Run(0.5f);
        if (parkHidden) Park.DisablePark();
        else Eye.MoveToParkCellNow(default);
        // Input is free at once, although the merge has still to be finished.
        Assert.True(KroxyGameInput.IsActive);

        if (parkHidden) Park.EnablePark();
        Host.Run(3);
        AssertPlayable(2);
        // Inactive objects are searched too, so an effect that was merely hidden would be found.
        Assert.Null(Cage.Object.GetInChildren<KroxyParkMergingDinoFX>(includeInactive: true));
    }

    [WorldFact]
    public void A_park_that_is_unloaded_in_a_merge_keeps_both_and_gives_input_back()
    {
        Sample.Cage(Raptor, 1, 1);
        Enter();
        Merge(0, 1);
        Host.Run(0.5f);
        // Saving in mid-merge writes the record as it stands; had the pair been replaced at the
        // start, one entry would be stored.
        SaveGame.Save();
        Scenes.Unload(KroxyParkManager.SceneName);
        Host.Run(3);

        Assert.Equal([1, 1], Levels(StoredCage));
        Assert.True(KroxyGameInput.IsActive);
    }
}
