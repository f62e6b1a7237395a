/*
 * Checks how a saved record shows on the dinosaur in the cage: boost eyes, silhouettes, hiding and
 * eggshells. Visit loads the records, and later arrivals go through Cage or the park's deliveries.
 * The tests look at the renderers and at the figure, since the record alone does not tell what the
 * player sees.
 */
namespace Kroxy.Tests.Dinos;

/// <summary>What a dinosaur in its cage shows of its record.</summary>
public sealed class DinoLooksTests : CageDinoTest
{
    [WorldTheory]
    [InlineData(null)]
    [InlineData("glasses_sun")]
    public void The_eyes_of_a_boost_that_ran_at_load_give_way_to_its_own_glasses_or_to_none(string? own)
    {
        // A date far ahead keeps the boost running at load, so it ends only when the test ends it.
        Visit(eDinoID.Dino2, [3], cage => cage._Dinos[0]._TrainingBoostActiveDate = "1/1/2099 1:00:00 PM");
        var (dino, glasses) = (Dinos[0], own is null ? null : Economy.Named<DinosaurDecorationSO>(own));
        var eyes = dino.Figure._Decorations._DecorationsEyes[0];
        // The dinosaur's own glasses are stored while the boost is on and must not show yet. They
        // appear once it ends, and without any the sprite is null.
        if (glasses is not null) SaveGame.DressRoomFile.SetDecoration(dino.GUID, glasses);
        Assert.Equal(dino.DinoData._BoostEyeDecoration._Sprite, eyes.Sprite);

        dino.IsBoostActive = false;

        Assert.Equal(glasses?._Sprite, eyes.Sprite);
    }

    [WorldFact]
    public void In_a_friends_park_an_undiscovered_level_is_a_shadow_that_never_blinks()
    {
        Visit(eDinoID.Dino2, [1]);
        KroxySpectatorManager.SpectatorMode = true;
        // The entry joins species and level, so level 2 is known and level 3 is not. It has to be
        // there before AddDino, where the figure gets its look.
        KroxySpectatorManager.LocalDiscoveredItems.Add("Dino2_2");

        var known = Cage.AddDino(Cage.SaveData.CreateDino("Dino2", 2))!.Figure;
        var secret = Cage.AddDino(Cage.SaveData.CreateDino("Dino2", 3))!.Figure;

        Assert.Equal((false, true), (known.IsSilhouette, known._Eyes.Enabled));
        Assert.Equal((true, false), (secret.IsSilhouette, secret._Eyes.Enabled));
    }

    [WorldFact]
    public void One_that_hides_slips_out_of_the_hand_and_comes_back_on_its_feet()
    {
        Visit(eDinoID.Dino2, [3]);
        LineUp(0);
        var dino = Dinos[0];
        Grab(dino);
        Carry(new(375, 800));

        dino.StartEventHiding();
        // Hiding takes effect at once: the dinosaur moves from the active to the disabled ones,
        // and the hand gives the camera back before the pointer is released.
        Assert.Equal((0, 1, true), (Cage.NumDinosActive, Cage.NumDinosDisabled, Eye.MovementActive));
        LetGo();
        dino.StopEventHiding();

        Assert.Equal([dino], Dinos);
        // The lift must be gone as well, or it would return at the height it was carried to.
        Assert.Equal((true, false, 0), (dino.IsShown, dino.IsGrabbed, dino._Posture.Lift));
    }

    [WorldTheory]
    [InlineData(1, 2)]
    [InlineData(2, 0)]
    public void Only_a_hatchling_arrives_in_a_shell_and_only_for_a_moment(int level, int pieces)
    {
        Visit(eDinoID.Dino2, [1]);
        // A dinosaur that was loaded with the cage wears no shell, so the pieces counted later
        // belong to the arrival.
        Assert.Equal(0, PiecesShown());

        Cage.AddNewDinoFromEgg(Cage.SaveData.CreateDino("Dino2", level));
        Host.Run(0.3f);
        Assert.Equal(pieces, PiecesShown());
        Host.Run(1);

        Assert.Equal(0, PiecesShown());

        // Counts the visible pieces in the whole cage, so a shell left behind on any dinosaur
        // would be noticed.
        int PiecesShown() => Cage.Object.GetAllInChildren<DinoShells>()
            .Sum(shells => shells.Object.GetAllInChildren<SpriteRenderer>().Count(piece => piece.IsShown));
    }

    [WorldFact]
    public void A_hatchling_that_arrives_while_the_player_is_elsewhere_bursts_its_shell_before_their_eyes()
    {
        Visit(eDinoID.Dino5, [1]);
        KroxyParkManager.singleton.DisablePark();
        KroxyParkManager.singleton.Deliveries.Deliver(Cage.DinoData, Cage.SaveData.CreateDino("Dino5", 1));
        // A second passes with the park switched off, during which the shell must not get stuck.
        // Three seconds after the return no piece may be left.
        Host.Run(1);
        KroxyParkManager.singleton.EnablePark();
        Host.Run(3);
        Assert.Equal(0, Cage.Object.GetAllInChildren<DinoShells>()
            .Sum(shells => shells.Object.GetAllInChildren<SpriteRenderer>().Count(piece => piece.IsShown)));
    }
}
