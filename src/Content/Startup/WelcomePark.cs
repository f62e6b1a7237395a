namespace Kroxy.Content;

/// <summary>Stands in for the intro: a new game begins with a box of hatchlings and a building site.</summary>
public static class WelcomePark
{
    const int Hatchlings = 4;
    const eDinoID SecondSpecies = eDinoID.Dino1;

    /// <summary>Holds for the whole run; call it before a save is loaded.</summary>
    public static void Offer() => SaveGame.EventSaveLoaded += Furnish;

    static void Furnish(SaveFile save)
    {
        if (save.HasBegun()) return;
        save._TopPanelUnlocked = true;
        var second = Shared.Gameplay.GetDino(SecondSpecies)!;
        Cage(save, Shared.Gameplay._TutorialDino, Hatchlings, minutesToBuild: 0);
        Cage(save, second, dinos: 2, second._MinutesToConstruct);

        // From here on the park is the player's: the builders keep working while the game is closed.
        save._TutorialCompleted.AddRange(["Intro", "TicketBooth", "AchievementButton", "SecondGo", "RebuildPark"]);
        SaveGame.Save();
    }

    static void Cage(SaveFile save, DinosaurSO species, int dinos, int minutesToBuild)
    {
        string id = species._ID.ToString();
        save.CreateCage(id);
        save.DiscoverID(id);
        var cage = save.getCage(id)!;
        cage._DinoID = id;
        cage._Ready = minutesToBuild == 0;
        if (!cage._Ready) cage._UnderConstructionTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(minutesToBuild));
        for (int i = 0; i < dinos; i++) cage.CreateDino(id, level: 1);
    }
}
