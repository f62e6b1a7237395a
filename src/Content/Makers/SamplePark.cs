namespace Kroxy.Content;

/// <summary>A save put together as if somebody had played: tutorials done, goals reached, kinds discovered.</summary>
public sealed class SamplePark
{
    const int GoalsInGroup = 4;

    public SamplePark(int xp, int coins, int gems)
    {
        var gameplay = Shared.Gameplay;
        Save.InitEmpty(gameplay);
        Save._CoinsNo = coins;
        Save._BillsNo = gems;
        Save._XPNum = Save._ProcessedXPNum = xp;
        Save._AchievementGroupID = xp / GoalsInGroup + 1;
        Save._UnlockedAchievementsIDs.AddRange(gameplay._Achivements._Achievements.Take(xp).Select(goal => goal._ID));
        Save._Locations.AddRange(gameplay._Lokacje.Where(site => site._UnlockXP <= xp).Select(site => site._ID));
        Save._TutorialCompleted.AddRange(Enum.GetNames<KroxyTutorialSO.eTutorialID>());
        Save._TopPanelUnlocked = true;
        Save._TicketBoothLevel = 1;
        Save.SetSelectableTypeIndex("gate", 0);
        Save._TimeStamp = new DateTimeOffset(TimeManager.NowUTC).ToUnixTimeSeconds();
        Save._ExitTime = UtilTime.SaveTime(TimeManager.Now);
        LiveEventsContent.Quieten(Save);
    }

    public SaveFile Save { get; } = new();
    public DressRoomSaveFile DressRoom { get; } = new();

    /// <summary>A built cage with dinosaurs of these levels, upgraded as far as they need.</summary>
    public SaveFile.cDinoCage Cage(eDinoID id, params int[] levels)
    {
        var kind = Shared.Gameplay.GetDino(id)!;
        var cage = new SaveFile.cDinoCage { _DinoID = id.ToString(), _Ready = true, _WasShown = true };
        cage._NextEggCounter = Save._GamesNoCounter + kind._CageEggRatio;
        foreach (int level in levels) cage.CreateDino(cage._DinoID, level)._FirstTime = false;
        while (cage.GetMaxCapacity() < Math.Max(levels.Length, levels.Max())) cage._CurrentLevel++;
        cage._UnderConstructionTime = UtilTime.SaveTime(TimeManager.Now.AddDays(-1));

        Save._Cages.Add(cage._DinoID, cage);
        Save._DinoCagesOrder.Add(cage._DinoID);
        Save.DiscoverID(cage._DinoID);
        for (int level = 1; level <= levels.Max(); level++) Save.DiscoverID(kind.getFullID(level));
        return cage;
    }

    /// <summary>A built cage that the player has not seen yet: its dinosaurs wait in their box.</summary>
    public SaveFile.cDinoCage Boxed(eDinoID id, params int[] levels)
    {
        var cage = Cage(id, levels);
        cage._FirstTime = true;
        cage._WasShown = false;
        foreach (var dino in cage._Dinos) dino._FirstTime = true;
        return cage;
    }

    /// <summary>A cage whose builders have just begun.</summary>
    public SaveFile.cDinoCage BuildingSite(eDinoID id)
    {
        var cage = Boxed(id, 1);
        cage._Ready = false;
        int minutes = Shared.Gameplay.GetDino(id)!._MinutesToConstruct;
        cage._UnderConstructionTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(minutes));
        return cage;
    }

    public void AddSpecial(SaveFile.cDinoCage cage) => cage.CreateSpecialDino(cage._DinoID!)._FirstTime = false;

    public void Dress(SaveFile.cZooDino dino, params string[] decorationIds)
    {
        foreach (var decoration in decorationIds.Select(Economy.Named<DinosaurDecorationSO>))
        {
            DressRoom.UnlockDecoration(decoration);
            DressRoom.SetDecoration(dino._GUID!, decoration);
        }
    }

    /// <summary>Writes the park into the open store, where the game finds it when it next loads.</summary>
    public void Store()
    {
        // A totem is earned by letting a dinosaur of the top level go, from a cage with room enough to raise one.
        foreach (var cage in Save._Cages.Values.Where(cage => cage._GoldsNo > 0))
        {
            var kind = Shared.Gameplay.GetDino(cage._DinoID)!;
            cage._CurrentLevel = kind._CageUpgradeLevels.Length - 1;
            for (int level = 1; level <= kind.NumLevels; level++) Save.DiscoverID(kind.getFullID(level));
        }
        if (!Save._DressRoomUnlocked) Save._TutorialCompleted.Remove(nameof(KroxyTutorialSO.eTutorialID.DressRoom));
        LocalSave.WriteSave(Json.Write(Save));
        LocalSave.WriteDress(Json.Write(DressRoom));
    }
}
