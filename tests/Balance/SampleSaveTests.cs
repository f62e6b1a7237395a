/*
 * Seeds named sample saves, loads them through the real Saving scene and checks that the result
 * obeys the game's own limits. A second test covers when seeding must leave the stored save alone.
 */
namespace Kroxy.Tests.Balance;

/// <summary>The sample parks are parks that somebody could have played.</summary>
public sealed class SampleSaveTests : WorldTest
{
    [WorldTheory]
    [InlineData("new", 1, 0, 2, 0)]
    [InlineData("grown", 9, 1, 31, 22)]
    [InlineData("huge", 40, 0, 300, 112)]
    public void A_sample_loads_as_a_park_that_could_have_been_played(string name, int cages, int sites, int dinos, int xp)
    {
        // Seeding must precede the scene, which loads whatever save it finds.
        SampleSaves.Seed($"sample-{name}");
        Scenes.Register("Saving", Saving.AddTo);
        Scenes.Load("Saving");
        Until(() => SaveGame.IsSaveExists);

        var park = SaveGame.File._Cages.Values;
        Assert.Equal((cages, sites), (park.Count, park.Count(cage => cage.isUnderConstruction())));
        // Dinosaurs are counted by their identifier, so two that shared one would make the total
        // fall short.
        Assert.Equal(dinos, park.SelectMany(cage => cage._Dinos).DistinctBy(dino => dino._GUID).Count());
        Assert.Equal(xp, Shared.XP.RealValue);
        Assert.All(park, cage =>
        {
            Assert.InRange(cage.GetNormalDinoNo(), 1, cage.GetMaxCapacity());
            // The level is an index into the upgrades of the cage's species, so it must stay below
            // their number.
            Assert.InRange(cage._CurrentLevel, 0, Shared.Gameplay.GetDino(cage._DinoID)!._CageUpgradeLevels.Length - 1);
        });
        // Clothes are kept in a separate file by identifier; each entry must belong to a dinosaur
        // that the park really has.
        Assert.All(SaveGame.DressRoomFile.m_vDinoDecorations.Keys, guid => Assert.NotNull(SaveGame.File.FindZooDino(guid)));
    }

    [WorldFact]
    public void Only_a_sample_profile_without_a_save_is_seeded()
    {
        // Without the "sample-" prefix nothing is written. With it, an existing save still wins,
        // as the untouched "{}" shows.
        SampleSaves.Seed("grown");
        Assert.Equal("", LocalSave.SaveText);
        LocalSave.WriteSave("{}");
        SampleSaves.Seed("sample-grown");
        Assert.Equal("{}", LocalSave.SaveText);
    }
}
