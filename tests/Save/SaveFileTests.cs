/*
 * Checks the rules of the save's records on objects in memory; nothing here starts the save
 * holder. A test builds a SaveFile or one of its records, often through Park, changes it by the
 * record's own methods and compares the fields and results afterwards. Rules about time read
 * TimeManager.Now, so dates are set relative to it. The last test guards the list that shortens
 * JSON keys, which has to follow the records' members and the enum names.
 */
namespace Kroxy.Tests.Save;

/// <summary>The rules that the save's records keep by themselves.</summary>
public sealed class SaveFileTests : SaveTest
{
    [WorldFact]
    public void Special_dinosaurs_take_no_room_and_fill_no_house()
    {
        var cage = Park(0, 1, 3, 3)._Cages[Raptor];
        // The special raptor counts in _TotalDinosNo, which goes from 3 to 4, yet the cage still
        // has room afterwards.
        cage.CreateCombinedDino(cage.CreateSpecialDino(Raptor), 2);
        Assert.Equal((true, false, 4), (cage.isCapacityAvailable(), cage.isFullHouse(3), cage._TotalDinosNo));

        // With levels 1, 3 and 3 a level was lacking; this one completes 1 to 3 and takes the last
        // place. GetMaxLevel then gives 2 for raptors made with level 3, so the two scales differ
        // by one.
        cage.CreateDino(Raptor, 2);

        Assert.Equal((false, true, 2), (cage.isCapacityAvailable(), cage.isFullHouse(3), cage.GetMaxLevel()));
    }

    [WorldFact]
    public void A_cage_is_ready_when_its_date_has_come()
    {
        var cage = new SaveFile.cDinoCage();
        // A cage without any date counts as under construction, not as finished.
        Assert.True(cage.isUnderConstruction());
        cage._UnderConstructionTime = DateText.Invariant(TimeManager.Now.AddMinutes(1));
        Assert.True(cage.isUnderConstruction());

        cage._UnderConstructionTime = DateText.Invariant(TimeManager.Now);

        // The tuple is evaluated from left to right, so _Ready is read after the call that finds
        // the date has come. A date equal to now is enough.
        Assert.Equal((false, true), (cage.isUnderConstruction(), cage._Ready));
    }

    [WorldFact]
    public void Loose_and_placed_bones_together_make_a_dinosaur()
    {
        var save = Park();
        var chest = save.GetBoneChest(Raptor);
        chest.AddBone("dino5_head", 2);
        chest._ReconstructedDinoBones["dino5_body"] = [0];
        save.SetBoneChest(Raptor, chest);
        // Two loose heads and one placed body leave just the tail missing.
        Assert.Equal(["dino5_tail"], save.FindMissingBones(Shared.Gameplay.GetDino(Raptor)!).Select(bone => bone._ID));
        Assert.False(save.IsAnyFullDinoBonesAvailable(Shared.Gameplay));

        // The chest is changed after SetBoneChest and not set again; the save sees the new tail
        // all the same.
        chest.AddBone("dino5_tail", 1);
        Assert.True(save.IsAnyFullDinoBonesAvailable(Shared.Gameplay));

        // Taking 3 of 2 heads stops at 0 and does not go negative.
        chest.RemoveBone("dino5_head", 3);
        Assert.Equal((0, false), (chest.GetBonesNo("dino5_head"), save.IsAnyFullDinoBonesAvailable(Shared.Gameplay)));
    }

    [WorldFact]
    public void A_vehicle_leaves_with_its_last_charge()
    {
        var save = new SaveFile { _Vehicles = ["jeep", "truck"], _SelectedVehicleID = "truck" };
        save._VehiclesAbilityCounter.Add("truck", 2);

        // The first use brings 2 charges down to 1 and returns true. The second spends the last
        // one, returns false, removes the truck and selects the jeep named as second argument.
        Assert.Equal((true, false), (save.UseCarAbility("truck", "jeep"), save.UseCarAbility("truck", "jeep")));
        Assert.Equal(("jeep", "jeep"), (Assert.Single(save._Vehicles), save._SelectedVehicleID));
    }

    [WorldFact]
    public void Collectables_weigh_what_they_were_at_their_most()
    {
        var save = new SaveFile();
        save.InitEmpty(Shared.Gameplay);
        Assert.Equal(1, save.GetFileMetric());

        save.CollectableAdd("boot", "beach", 3);
        save.CollectableRemove("boot", 5);

        Assert.Equal((0, 1, true),
            (save.CollectableGet("boot"), save._CollectedTrashCounters["beach"].Get("boot"), save.isNewDiscoveredID("boot")));
        // Removing 5 of 3 boots empties the count, but the metric still contains all 3.
        Assert.Equal(1 + 3 + 1, save.GetFileMetric());   // the group, the boots, their discovery
    }

    [WorldFact]
    public void Income_is_remembered_for_thirty_days()
    {
        var save = new SaveFile();
        save._IncomeStats.Set($"{save.IncomeDay() - 31}", 1);
        save._IncomeStats.Set($"{save.IncomeDay() - 30}", 2);

        // The first income of the day drops the entry 31 days old and keeps the one of 30 days;
        // the second adds to the same day, 3 + 4 = 7.
        save.AddDayIncome(3);
        save.AddDayIncome(4);

        Assert.Equal((0, 2, 7), (save.GetIncomeStats(31), save.GetIncomeStats(30), save.GetIncomeStats(0)));
    }

    [WorldTheory]
    [InlineData(29, 1)]
    [InlineData(65, 3)]
    [InlineData(6000, 5)]
    public void Ad_offers_come_back_every_half_hour(int minutes, int offers)
    {
        // From one offer, 29 minutes add none, 65 add two whole half hours, and 6000 would add 200
        // but stop at 5.
        var save = new SaveFile { _AdsNo = 1, _AdsOfferTime = DateText.Invariant(TimeManager.Now.AddMinutes(-minutes)) };

        save.UpdateAdsNo();

        Assert.Equal(offers, save._AdsNo);
    }

    [WorldFact]
    public void The_key_list_has_every_name_and_keeps_its_old_keys()
    {
        Type[] records =
        [
            typeof(SaveFile), typeof(SaveFile.cBoneChest), typeof(SaveFile.cDinoCage), typeof(SaveFile.cEggBag),
            typeof(SaveFile.cZooDino),
            typeof(SaveFile.ArenaDinoData), typeof(SaveFile.cIncubatorEgg), typeof(SaveFile.ExpeditionData),
            typeof(SaveFile.cLocationBoneQueue), typeof(SaveGame.cDictionaryCounter),
        ];
        // Enum names are included because the save also uses such names as keys, for example Dino5
        // in _Cages.
        var names = records.SelectMany(record => JsonShape.Of(record).Written).Select(member => member.Name)
            .Where(name => name[0] == '_')
            .Concat(Enum.GetNames<KroxyTutorialSO.eTutorialID>())
            .Concat(Enum.GetNames<eDinoID>());

        Assert.Empty(names.Except(SaveKeys.Shipped.Names));   // append these to the list
        // Only keys are shortened: the unknown key x stays, and so does _CoinsNo where it is a
        // value. The expected short keys are fixed, since stored saves could not be read back if a
        // name got another one.
        Assert.Equal("""{"a00":0,"b00":0,"x":"_CoinsNo"}""",
            SaveKeys.Shipped.Shorten("""{"_ProfesorTalkIndex":0,"Dino54":0,"x":"_CoinsNo"}"""));
        string json = Json.Write(Park(1, 2, 3));
        Assert.Equal(json, SaveKeys.Shipped.Lengthen(SaveKeys.Shipped.Shorten(json)));
    }
}
