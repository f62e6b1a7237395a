namespace Kroxy.Tests.Dinos;

/// <summary>How dinosaurs share their cage and the screen.</summary>
public sealed class DinoRoomTests : CageDinoTest
{
    [WorldTheory]
    [InlineData(eDinoID.Dino2, new[] { 1, 1, 3, 5 }, 0.02f)]
    [InlineData(eDinoID.Dino1, new[] { 2, 2, 4, 1 }, 0.02f)]
    [InlineData(eDinoID.Dino1, new[] { 1, 1, 1, 1, 2, 3, 4, 6 }, 0.04f)]
    [InlineData(eDinoID.Dino11, new[] { 1, 2, 3, 4, 5, 6 }, 0.11f)]
    [InlineData(eDinoID.Dino23, new[] { 1, 1, 2, 3, 4, 6 }, 0.04f)]
    public void Everybody_stays_on_the_screen_and_is_seldom_hidden_behind_a_mate(eDinoID species, int[] levels, float share)
    {
        const int Looks = 1200;
        Visit(species, levels);
        int hidden = 0;
        for (int look = 0; look < Looks; look++)
        {
            Host.Run(0.25f);
            hidden += Dinos.Count(dino => Dinos.Any(mate => Hides(mate, dino)));
            Assert.All(Dinos, dino => Assert.InRange(Eye._Camera.WorldToScreen(BodyOf(dino).Min).X, 0, Screen.Width));
            Assert.All(Dinos, dino => Assert.InRange(Eye._Camera.WorldToScreen(BodyOf(dino).Max).X, 0, Screen.Width));
        }

        Assert.InRange(hidden / (float)(Looks * Dinos.Count), 0, share);
    }

    [WorldFact]
    public void A_hatchling_makes_itself_smaller_as_its_cage_fills()
    {
        Visit(eDinoID.Dino2, [1]);
        float alone = Dinos[0]._Posture.Girth;

        for (int level = 2; level <= 6; level++) Cage.AddNewDinoFromReconstruction(Cage.SaveData.CreateDino("Dino2", level));
        Host.Step();
        Assert.Equal(alone, Dinos[0]._Posture.Girth, 0.01f);
        Host.Run(4);

        Assert.InRange(Dinos[0]._Posture.Girth / alone, 0.6f, 0.8f);
    }

    static Rect BodyOf(KroxyParkCageDino dino) => new(dino.Position + dino.SpriteBounds.Min, dino.SpriteBounds.Size);

    static bool Hides(KroxyParkCageDino front, KroxyParkCageDino back) =>
        front.Position.Y < back.Position.Y && BodyOf(front).Grown(-0.15f).Contains(BodyOf(back).Center);
}
