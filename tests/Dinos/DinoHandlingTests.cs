/*
 * Picks dinosaurs up and checks every kind of ending tried here: a drop, a throw, a merge, a visit
 * to the lair or an interruption. Visit loads the records, LineUp sets the places, and Grab has to
 * come before Carry and LetGo, which move the pointer and release it. The outcome is then read
 * from the state machine, from Dinos or from an event. Several tests also check that the camera
 * can move again once the hand is empty.
 */
namespace Kroxy.Tests.Dinos;

/// <summary>Dinosaurs in the player's hand.</summary>
public sealed class DinoHandlingTests : CageDinoTest
{
    [WorldFact]
    public void A_held_dinosaur_stays_in_its_cage_and_the_view_stays_on_it()
    {
        Visit(eDinoID.Dino2, [3]);
        LineUp(1.5f);
        var view = Eye.Transform.Position;

        // The pointer goes to the left edge of the screen and time runs on. The dinosaur follows
        // to the left but stops within its walking area, and the view does not scroll after it.
        Host.Drag(PointOn(Dinos[0]), new(0, 100), 0.4f);
        Host.Run(1);

        Assert.True(Dinos[0].LocalPosition.X < -1 && Dinos[0].WalkingArea.Contains(Dinos[0].LocalPosition));
        Assert.Equal(view, Eye.Transform.Position);
        Assert.True(Eye.MovementActive);
    }

    /// <summary>
    /// The limit for a throw lies between 12 and 15 pixels upward. The case of -200 shows that
    /// direction counts and not speed alone.
    /// </summary>
    [WorldTheory]
    [InlineData(12, false)]
    [InlineData(15, true)]
    [InlineData(500, true)]
    [InlineData(-200, false)]
    public void Only_an_upward_flick_throws_and_the_landing_scares_the_healthy(float flick, bool thrown)
    {
        // The third is injured for another hour, so it must stay idle even when the landing scares
        // the second.
        Visit(eDinoID.Dino2, [1, 2, 3], cage => cage._Dinos[2]._ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddHours(1)));
        LineUp(0, -2, 2);
        Grab(Dinos[0]);
        Carry(new(375, 600));

        LetGo(flick);
        Assert.Equal(thrown, Dinos[0].FSM.State is FSMDinoStateThrow);
        // A gentle drop and a throw both end in this state, so one wait serves all the cases. The
        // root must be back at zero height by then.
        Until(() => Dinos[0].FSM.State is FSMDinoStateDropped, 1.2f);

        Assert.Equal(Vector2.Zero, Dinos[0]._DinoRoot.LocalPosition);
        Assert.Equal(thrown, Dinos[1].FSM.State is FSMDinoStateScared);
        Assert.IsType<FSMDinoStateIdle>(Dinos[2].FSM.State);
    }

    [WorldFact]
    public void A_partner_is_kept_from_farther_than_it_is_found()
    {
        Visit(eDinoID.Dino2, [2, 2]);
        LineUp(-2, 0);
        var (held, partner, settings) = (Dinos[0], Dinos[1], Dinos[0]._CommonSettings);
        // Halfway between the distance at which a partner is found and the larger one at which it
        // is kept, scaled by the girth of the held one.
        float between = (settings._MinDistanceToMerge + settings._MinDistanceToMergeSelected) / 2 * held._Posture.Girth;
        Grab(held);

        // Each distance is carried to in turn, and the order matters. The middle distance gives no
        // mark at first, keeps one gained at 0, and twice that distance loses it. The final 0
        // marks the partner again for the merge below.
        Assert.Equal([false, true, true, false, true], new[] { between, 0, between, 2 * between, 0 }.Select(IsMarkedFrom));
        LetGo();

        // Two of level 2 become one of level 3, and nobody else remains.
        Until(() => Dinos is [{ Level: 3 }], 5);

        bool IsMarkedFrom(float distance)
        {
            Carry(Eye._Camera.WorldToScreen(partner.Position + new Vector2(-distance, held._Posture.GripHeight + 0.3f)));
            return partner.SelectedToMerge;
        }
    }

    [WorldTheory]
    [InlineData("input off")]
    [InlineData("minimised")]
    [InlineData("dialog")]
    [InlineData("cell asleep")]
    [InlineData("called away")]
    public void Whatever_interrupts_the_hand_leaves_both_dinosaurs_free_and_unmerged(string interruption)
    {
        Visit(eDinoID.Dino2, [2, 2]);
        LineUp(-2, 0);
        Grab(Dinos[0]);
        Carry(PointOn(Dinos[1]) + new Vector2(0, 40));
        // The mark is confirmed first, so that letting go at this moment would merge the two if
        // nothing came between.
        Assert.True(Dinos[1].SelectedToMerge);

        switch (interruption)
        {
            case "input off": KroxyGameInput.IsActive = false; break;
            case "minimised": App.Pause(true); break;
            case "dialog": Eye.Interactable = false; break;
            case "cell asleep": Cage.CellOnBecameDisabled(); break;
            case "called away": Cage.DisableDino(Dinos[0].SaveData); break;
        }
        // The interruption gets two frames before the pointer is released, and that late release
        // must not start a merge.
        Host.Step(2);
        LetGo();

        Assert.Equal(0, Cage.NumMergingDinos);
        // Searches the objects of the cage and not Dinos, so that the one called away is checked
        // as well.
        Assert.All(Cage.Object.GetAllInChildren<KroxyParkCageDino>(true), dino => Assert.False(dino.IsInPlay || dino.IsGrabbed));
        Assert.True(Eye.MovementActive);
    }

    [WorldTheory]
    [InlineData(eDinoID.Dino4, 1)]
    [InlineData(eDinoID.Dino4, 6)]
    [InlineData(eDinoID.Dino9, 6)]
    public void The_smallest_and_the_biggest_can_be_taken_to_the_lair(eDinoID species, int level)
    {
        Visit(species, [level]);
        LineUp(1);
        KroxyParkCageDino? guest = null;
        KroxyParkCell_Cage.EventButtonLairPressed += (_, dino) => guest = dino;

        Grab(Dinos[0]);
        // The pointer goes to the same spot above the dress room whatever the size of the body, so
        // the lair has to accept very small and very big guests alike.
        Carry(Eye._Camera.WorldToScreen(Cage._DressRoom.Transform.Position + new Vector2(0, 0.7f)));
        LetGo();

        Assert.Same(Dinos[0], guest);
    }

    [WorldFact]
    public void Teasing_one_sets_the_others_running_and_more_teasing_does_not_stop_them()
    {
        Visit(eDinoID.Dino2, [3, 1, 2]);
        LineUp(0, -2, 2);
        Dinos[0].LocalPosition = Vector2.Zero;
        var point = PointOn(Dinos[0]) + new Vector2(0, 60);

        // Four quick grabs are enough to set the others running. The two further taps must not
        // send them back to another state.
        for (int taps = 0; taps < 6; taps++) Host.Tap(point);

        Assert.All(Dinos.Skip(1), dino => Assert.IsType<FSMDinoStateNewDinoRunAround>(dino.FSM.State));
    }

    [WorldFact]
    public void Nothing_in_the_cage_calls_a_flying_dinosaur_away()
    {
        Visit(eDinoID.Dino2, [1, 2]);
        LineUp(-2, 1);
        Grab(Dinos[0]);
        LetGo(flickPixels: 100);
        // The first is still in the air after five frames, which is when grabbing the second could
        // disturb it.
        Host.Step(5);

        Grab(Dinos[1]);

        Assert.True(Dinos[1].IsGrabbed);
        Assert.IsType<FSMDinoStateThrow>(Dinos[0].FSM.State);
    }
}
