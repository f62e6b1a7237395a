/*
 * Checks the species data that ships with the game, then the rules that build on it: battle
 * values, healing, totem perks and clothes. The data and totem tests use the shared assets, while
 * the battle and healing tests make their own species with round numbers, so that each bonus can
 * be read from the result. The clothes test takes a DressRoomSaveFile through JSON and back before
 * it returns the items.
 */
using Slot = Kroxy.Dinos.DinosaurDecorationSO.EType;

namespace Kroxy.Tests.Balance;

/// <summary>What a species is worth in a battle, and what totems and clothes do for it.</summary>
public sealed class SpeciesTests : WorldTest
{
    [WorldFact]
    public void Every_species_has_a_name_a_voice_and_six_levels()
    {
        // The first value of the enum is not a species and is skipped; every other one must occur
        // exactly once.
        Assert.Equal(Enum.GetValues<eDinoID>().Skip(1), Shared.Gameplay._Dinozaury.Select(kind => kind._ID).Order());
        foreach (var kind in Shared.Gameplay._Dinozaury)
        {
            // A name that still contains "ID_" is a key without a translation.
            Assert.DoesNotContain("ID_", kind.GetLocalizedName());
            Assert.Equal((6, 6), (kind.NumLevels, kind._ArenaSettings.Length));
            Assert.True(kind._SfxSettings is { _ClipRoar.Exists: true, _ClipBabyRoar.Exists: true });
            Assert.All(kind._AllBones, bone => Assert.Equal(kind._ID, bone._DinoID));
            Assert.All(kind._CageUpgradeLevels, level => Assert.NotNull(level.CageSprite));
            Assert.All(kind._GfxContainer._DinoGfxLvl, level =>
            {
                Assert.Equal(level._SpritePath, level.Sprite.Name);
                Assert.True(File.Exists(ContentFiles.PathOf($"motion/{level._Family}.json")));
                Assert.True(level._RunSpeed > level._WalkSpeed && level._Grip.Y < level._Size.Y, level.AssetName);
            });
        }
        Assert.All(Shared.Gameplay._Lokacje, site => Assert.Equal(site._LocationPiasekPath, site.LocationPiasek.Name));
        Assert.Equal("Dino35_3", Shared.Gameplay.GetDino(eDinoID.Dino35)!.getFullID(3));
        // Six levels have the indices 0 to 5, so 6 gives null and logs the error that is expected
        // next.
        Assert.Null(Shared.Gameplay._TutorialDino.GetSprite(6));
        ExpectError("GetSprite -> nDinoLevel = 6 -> Length = 6");
    }

    [WorldFact]
    public void Battle_values_follow_totems_perks_and_boosts()
    {
        // With 100 health, 10 power and 40 speed a bonus can be read off directly: 110 is 10
        // percent for a special one, 105 comes from five totems in all, and 130 from two at the
        // cage.
        var level = new ArenaDinoSettings.LevelSettings { _HP = 100, _Power = 10, _Speed = 40, _NumAttacksPerRound = 2 };
        var kind = new DinosaurSO { _Gameplay = new(), _ArenaSettings = new() { _DinoLevelSettings = [level] } };
        Assert.Equal(110, kind.GetTotalHP(0, special: true, 0, 0, 0, 0));
        Assert.Equal(105, kind.GetTotalHP(0, false, 0, 0, 0, totalTotems: 5));
        Assert.Equal(130, kind.GetTotalHP(0, false, 0, 0, cageTotems: 2, 0));
        Assert.Equal(10.25f, kind.GetBasePowerFloat(0, false, 0, 0, 0, totalTotems: 1));
        // One totem makes the power 10.25. Four times that is 41, but GetTotalPower gives 40, four
        // times 10: the fraction is dropped before multiplying, not after.
        Assert.Equal((41, 40), (kind.GetTotalPowerBaseFloat(0, false, 0, 0, 0, 1), kind.GetTotalPower(0, false, 0, 0, 0, 1)));
        Assert.Equal(67.5f, kind.GetBattleValueNoScale(0, false, 0, 0, 0, hpPerk: 10));
        Assert.Equal(90, kind.GetTotalSpeed(0, false, extra: 7, share: 0.5f, cageTotems: 1, totalTotems: 3));
        Assert.Equal(71, kind.GetTotalDefenseBaseFloat(0, false, extra: 8, cageTotems: 1, totalTotems: 2, perk: 40));
    }

    [WorldFact]
    public void A_healed_dinosaur_loses_its_date()
    {
        var kind = new DinosaurSO { _ArenaKilledPauseTime = 1 };
        var dino = new SaveFile.cZooDino { _Level = 2, _ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddSeconds(2)) };
        Assert.Equal(2, kind.GetDinoHealingTimeLeft(dino));
        Host.Run(2.1f);
        // Asking for the time left also changes the dinosaur: once the date has passed, the call
        // empties it.
        Assert.Equal((0f, ""), (kind.GetDinoHealingTimeLeft(dino), dino._ArenaRebornTime));
    }

    [WorldFact]
    public void Totems_fill_the_perks_in_order_and_only_a_new_perk_is_news()
    {
        int news = 0;
        var perks = Shared.Perks;
        TotemPerkContainer.EventNewPerkUnlocked += _ => news++;
        perks.Init(8);
        // The first perk is full with 3, and the remaining 5 of the 8 go to the second, which is
        // not yet complete.
        Assert.Equal([3, 5, 0, 0, 0], perks._Totems.Select(perk => perk.NumCollectedTotems));
        // One perk is active after the first Init but was not announced, as it was not gained
        // during play.
        Assert.Equal((1, 0), (perks.NumActiveTotems, news));
        perks.Init(9);
        perks.Init(10);
        // The second perk is completed on the way from 8 to 10 and announced once, although Init
        // ran twice.
        Assert.Equal((2, 1, 10), (perks.NumActiveTotems, news, Shared.TotalNumTotems.Value));
        Assert.All(perks._Totems, perk => Assert.Contains($"{perk._Value}%", perk.Description));
    }

    [WorldFact]
    public void Clothes_survive_storing_and_go_back_to_stock()
    {
        var room = new DressRoomSaveFile();
        // Cap and crown share the head, so the crown replaces the cap. Putting things on does not
        // touch the stock; only DecDecorationItem does, and it may go below zero.
        foreach (string id in new[] { "hat_cap", "hat_crown", "tail_bow" })
            room.SetDecoration("rex", Economy.Named<DinosaurDecorationSO>(id));
        room.DecDecorationItem("tail_bow");
        string stored = Json.Write(room);
        // Slots are stored by number: 0 is the head, and 4 holds the bow.
        Assert.Equal(
            """{"m_vAvailableDecorations":{"tail_bow":-1},"m_vUnlockedDecorations":[],"m_vDinoDecorations":""" +
            """{"rex":{"_Decorations":{"0":"hat_crown","4":"tail_bow"},"NumDecorations":2}}}""", stored);

        room = Json.Read<DressRoomSaveFile>(stored)!;
        Assert.Equal(("hat_crown", null), (room.GetDecorationID("rex", Slot.HEAD), room.GetDecorationID("rex", Slot.EYES)));
        List<string> changes = [];
        DressRoomSaveFile.EventNumItemsChanged += (id, count) => changes.Add($"{id} {count}");
        room.ReleaseDinoItems("rex");
        // The second release finds nothing to give back. The first raised the crown from nothing
        // to 1 and the bow from -1 to 0.
        room.ReleaseDinoItems("rex");
        Assert.Equal(["hat_crown 1", "tail_bow 0"], changes);
        Assert.False(room.HasAnyDecoration("rex"));
    }
}
