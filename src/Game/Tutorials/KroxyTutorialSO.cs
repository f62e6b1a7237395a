namespace Kroxy.Tutorials;

/// <summary>A guided step of the game, completed at most once in a save.</summary>
public class KroxyTutorialSO : Asset
{
    /// <summary>Saves store these names.</summary>
    public enum eTutorialID
    {
        Intro, RebuildPark, ConnectDinos, SecondLocation, FirstEgg, FirstAchievement, MapItem1, MapItem2, MapItem3, FirstItem,
        FoodBoothFirstTime, FoodBoothUpgrade, DinoBankFull, TicketBooth, ArenaUnlock, ArenaMultiplayerUnlock, DecorationFlier,
        SecondGo, FirstExpedition, FirstSpecialDino, AchievementButton, Piggy, MultiDig, DressRoom, VeloBox, ArenaTournament,
        PiggyMax, PhotoBooth, ReleaseDino, FirstTotem, TrainingCamp, RaveParty,
    }

    /// <summary>Raised after the save has recorded it.</summary>
    public QelEvent<KroxyTutorialSO> EventCompleted;

    public eTutorialID _ID;

    public bool IsCompleted { get; private set; }

    public void Init() => IsCompleted = SaveGame.File.isTutorialCompleted(_ID);

    /// <summary>The last step is done.</summary>
    public void EvTutorialCompleted()
    {
        SaveGame.File.TutorialCompleted(_ID);
        SaveGame.Save();
        IsCompleted = true;
        EventCompleted.FastInvoke(this);
    }
}
