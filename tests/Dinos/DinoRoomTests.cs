/*
 * Measures how much dinosaurs cover one another, whether they stay on the screen, how a hatchling
 * shrinks in a full cage and which grounds lie next to each other. The crowding test samples a
 * cage many times and compares averages, as a brief overlap is allowed. BodyOf, Covered and Hides
 * do the measuring, all on the sprite's box placed at the dinosaur's position.
 */
namespace Kroxy.Tests.Dinos;

/// <summary>How dinosaurs share their cage and the screen.</summary>
public sealed class DinoRoomTests : CageDinoTest
{
    [WorldTheory]
    [InlineData(eDinoID.Dino2, new[] { 1, 1, 3, 5 }, 0.03f)]
    [InlineData(eDinoID.Dino1, new[] { 2, 2, 4, 1 }, 0.03f)]
    [InlineData(eDinoID.Dino1, new[] { 1, 1, 1, 1, 2, 3, 4, 6 }, 0.08f)]
    [InlineData(eDinoID.Dino11, new[] { 1, 2, 3, 4, 5, 6 }, 0.15f)]
    [InlineData(eDinoID.Dino23, new[] { 1, 1, 2, 3, 4, 6 }, 0.13f)]
    public void Everybody_stays_on_the_screen_and_keeps_clear_of_its_mates(eDinoID species, int[] levels, float overlap)
    {
        // At a quarter of a second each, these looks span five minutes of life in the cage.
        const int Looks = 1200;
        Visit(species, levels);
        (int hidden, float covered) = (0, 0);
        for (int look = 0; look < Looks; look++)
        {
            Host.Run(0.25f);
            // Counts dinosaurs and not pairs: one hidden by two mates adds 1, whereas the covered
            // share adds up over all mates.
            hidden += Dinos.Count(dino => Dinos.Any(mate => Hides(mate, dino)));
            covered += Dinos.Sum(dino => Dinos.Sum(mate => Covered(dino, mate)));
            Assert.All(Dinos, dino => Assert.InRange(Eye._Camera.WorldToScreen(BodyOf(dino).Min).X, 0, Screen.Width));
            Assert.All(Dinos, dino => Assert.InRange(Eye._Camera.WorldToScreen(BodyOf(dino).Max).X, 0, Screen.Width));
        }

        // The averages are per dinosaur and look. Four dinosaurs give 4800 samples, so at most 144
        // of them may be hidden.
        Assert.InRange(hidden / (float)(Looks * Dinos.Count), 0, 0.03f);
        Assert.InRange(covered / (Looks * Dinos.Count), 0, overlap);
    }

    [WorldFact]
    public void A_hatchling_makes_itself_smaller_as_its_cage_fills()
    {
        Visit(eDinoID.Dino2, [1]);
        float alone = Dinos[0]._Posture.Girth;

        for (int level = 2; level <= 6; level++) Cage.AddNewDinoFromReconstruction(Cage.SaveData.CreateDino("Dino2", level));
        Host.Step();
        // One frame after the others have come the girth is still the same, so the shrinking is
        // gradual and not a jump.
        Assert.Equal(alone, Dinos[0]._Posture.Girth, 0.01f);
        Host.Run(4);

        Assert.InRange(Dinos[0]._Posture.Girth / alone, 0.6f, 0.8f);
    }

    [WorldFact]
    public void Neighbours_never_share_a_ground()
    {
        var sample = new SamplePark(xp: 22, coins: 0, gems: 0);
        foreach (var species in (eDinoID[])[eDinoID.Dino5, eDinoID.Dino8, eDinoID.Dino3, eDinoID.Dino4]) sample.Cage(species, 1);
        EnterPark(sample);

        var grounds = Park.GetAllCages()
            .Select(cage => cage.Object.Find("Lawn")!.Children[0].Get<SpriteRenderer>()!.Sprite!.Name);
        // The fourth cage has the first one's ground again: grounds may repeat, but not side by
        // side.
        Assert.Equal(["meadow", "snow", "ash", "meadow"], grounds.Select(name => name["habitats;ground-".Length..]));
    }

    static Rect BodyOf(KroxyParkCageDino dino) => new(dino.Position + dino.SpriteBounds.Min, dino.SpriteBounds.Size);

    /// <summary>The share of a body's box that lies under a mate's.</summary>
    static float Covered(KroxyParkCageDino dino, KroxyParkCageDino mate)
    {
        var (own, shared) = (BodyOf(dino).Size, BodyOf(dino).Intersection(BodyOf(mate)).Size);
        // A body of 2 by 3 with 1 by 1.5 of it shared gives 1.5 / 6 = 0.25. A dinosaur would cover
        // itself entirely, so that case counts as 0.
        return mate == dino ? 0 : shared.X * shared.Y / (own.X * own.Y);
    }

    /// <summary>
    /// The lower one on the screen stands in front. Its box is shrunk by 0.15 on each side, so a
    /// centre just inside the edge is not hidden. Nobody stands lower than itself, so the caller
    /// need not leave itself out.
    /// </summary>
    static bool Hides(KroxyParkCageDino front, KroxyParkCageDino back) =>
        front.Position.Y < back.Position.Y && BodyOf(front).Grown(-0.15f).Contains(BodyOf(back).Center);
}
