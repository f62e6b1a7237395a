namespace Kroxy.Content;

/// <summary>
/// Stands in for the intro: a new game begins with a box of hatchlings and a building site. Until the player first
/// touches one of them the save counts as not begun, so it is made afresh at every start and never leaves this computer.
/// </summary>
public static class WelcomePark
{
    const int Hatchlings = 4;
    const eDinoID SecondSpecies = eDinoID.Dino1;

    static KroxyTutorialSO Intro => Shared.Tutorials[KroxyTutorialSO.eTutorialID.Intro];

    /// <summary>Holds for the whole run; call it before a save is loaded.</summary>
    public static void Offer()
    {
        Intro.IsWaived = true;
        SaveGame.EventSaveLoaded += Furnish;
        Shared.SaveAction._Actions += NoticeFirstDeed;
    }

    static void Furnish(SaveFile save)
    {
        if (save.HasBegun()) return;
        save._TopPanelUnlocked = true;
        var second = Shared.Gameplay.GetDino(SecondSpecies)!;
        Cage(save, Shared.Gameplay._TutorialDino, Hatchlings, minutesToBuild: 0);
        Cage(save, second, dinos: 2, second._MinutesToConstruct);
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

    static void NoticeFirstDeed()
    {
        var save = SaveGame.File;
        bool opened = save._Cages.Values.Any(cage => !cage._FirstTime);
        bool paid = save._Cages.Values.Any(cage => cage._Ready && DateText.Read(cage._UnderConstructionTime) > TimeManager.Now);
        bool named = !string.IsNullOrEmpty(save._PlayerName);
        if (opened || paid || named || save._Cages.Count > 2) save.TutorialCompleted(Intro._ID);
    }
}
