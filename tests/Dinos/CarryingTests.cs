/*
 * Carries a dinosaur over its mates and checks which of them is marked as partner, what the hints
 * show and when the camera is free again. Visit loads the cage and LineUp sets the places; Grab,
 * CarryOver and LetGo then work the hand in that order. Marks are read from SelectedToMerge during
 * the carrying, merges from Dinos after the release, since a merging pair leaves that list at
 * once.
 */
namespace Kroxy.Tests.Dinos;

/// <summary>Whom a carried dinosaur would merge with, how that is shown, and what the camera does meanwhile.</summary>
public sealed class CarryingTests : CageDinoTest
{
    /// <summary>
    /// How far above the grip the pointer is held, in park units, for the body to be over the
    /// intended ground.
    /// </summary>
    const float Dangle = 0.34f;

    [WorldTheory]
    [InlineData(1)]
    [InlineData(5)]
    public void Of_three_alike_it_merges_with_the_one_it_is_dropped_on(int level)
    {
        Visit(eDinoID.Dino2, [level, level, level]);
        LineUp(-1.5f, 0.6f, 1.4f);
        var (held, passed, wanted) = (Dinos[0], Dinos[1], Dinos[2]);

        Grab(held);
        CarryOver(held, passed.Position);
        // The nearer mate is marked first, which shows that a mark moves on to the next one
        // instead of sticking.
        Assert.True(passed.SelectedToMerge);
        CarryOver(held, wanted.Position);
        LetGo();

        Assert.Equal([passed], Dinos);
    }

    [WorldTheory]
    [InlineData(0.3f)]
    [InlineData(-1.2f)]
    public void Twins_merge_however_quickly_one_is_dropped_on_the_other(float fromDepth)
    {
        Visit(eDinoID.Dino2, [1, 1]);
        LineUp(-1.5f, 1.4f);
        Dinos[0].LocalPosition = new(-1.5f, fromDepth);
        Host.Step();
        var way = PointOn(Dinos[1]) - PointOn(Dinos[0]);
        Grab(Dinos[0]);
        // Five frames cover the whole way and the release follows without a rest, so the partner
        // must be found in the last of them.
        for (int i = 0; i < 5; i++)
        {
            Input.Move(Input.Pointer.Position + way / 5);
            Host.Step();
        }
        LetGo();
        Assert.Empty(Dinos);
    }

    [WorldFact]
    public void A_giant_can_be_put_down_beside_its_twin_and_keeps_only_a_partner_it_has_marked()
    {
        Visit(eDinoID.Dino2, [5, 5]);
        LineUp(-1.4f, 1.2f);
        var (held, twin) = (Dinos[0], Dinos[1]);
        Grab(held);

        // The order matters: a gap of 1.15 is too wide to gain a mark, but after 0.5 has gained
        // it, 1.15 keeps it and 1.5 loses it.
        foreach (var (gap, marked) in (ReadOnlySpan<(float, bool)>)[(1.15f, false), (0.5f, true), (1.15f, true), (1.5f, false)])
        {
            CarryOver(held, twin.Position - new Vector2(gap, 0));
            Assert.Equal(marked, twin.SelectedToMerge);
        }
    }

    [WorldFact]
    public void Twins_glow_and_all_wear_their_levels_for_as_long_as_one_is_carried()
    {
        // The fourth has the right level but is special, so it is no twin and must not glow.
        Visit(eDinoID.Dino2, [2, 2, 3, 2], cage => cage._Dinos[3]._Special = true);
        LineUp(-2, 2, 0.7f, -0.6f);

        Grab(Dinos[0]);
        Host.Run(0.5f);
        Assert.Equal([false, true, false, false], Dinos.Select(dino => dino._MergeHint._Glow.IsShown));
        Assert.Equal(["2", "2", "3", "2"],
            Dinos.Select(dino => dino._MergeHint._Level).Where(it => it.IsShown).Select(it => it.Value));

        LetGo();
        Host.Run(0.5f);
        Assert.DoesNotContain(Dinos, dino => dino._MergeHint._Glow.IsShown || dino._MergeHint._Badge.IsShown);
    }

    [WorldFact]
    public void Letting_go_leaves_the_camera_locked_if_a_script_has_locked_it_meanwhile()
    {
        Visit(eDinoID.Dino2, [1]);
        Grab(Dinos[0]);
        Assert.False(Eye.IsFree);

        Park.CameraMovementActive = false;
        // Taking the input away for a moment makes the hand let go. The script's lock must outlast
        // the lock of the hand.
        KroxyGameInput.Hold(Park).Dispose();
        Host.Step(3);

        Assert.False(Dinos[0].IsGrabbed || Eye.IsFree);
        Park.CameraMovementActive = true;
        Assert.True(Eye.IsFree);
    }

    void CarryOver(KroxyParkCageDino held, Vector2 ground) =>
        Carry(Park.ParkToScreenPoint(ground + new Vector2(0, held._Posture.GripHeight + Dangle)));
}
