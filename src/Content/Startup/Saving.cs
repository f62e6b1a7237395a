/*
 * Adds the managers behind saving and hands the save holder the objects whose values it keeps.
 * AddTo puts each manager on an object of its own, and Values gathers the live game objects from
 * Shared and Economy, so the save works on the same instances as the game.
 */
namespace Kroxy.Content;

/// <summary>The save holder, wired to everything that a save keeps.</summary>
public static class Saving
{
    /// <summary>Adds the managers that load, save and report.</summary>
    public static void AddTo(Scene scene)
    {
        // Comes first, so that it already stands when the save managers are created.
        scene.Add("ExceptionCatcher").Add<ExceptionCatcher>();
        scene.Add("SaveUtils").Add<SaveUtils>();
        // All fields are set before Add, so the holder has everything it needs once it joins the
        // scene.
        scene.Add("SaveGame").Add(new SaveGame
        {
            _Gameplay = Shared.Gameplay,
            _Values = Values(),
            _TutorialsContainer = Shared.Tutorials,
            _OfFeatures = [Economy.One<BattleCardsContainer>()],
            _SaveAction = Shared.SaveAction,
        });
    }

    /// <summary>
    /// Shared.Gameplay goes in here as well as into SaveGame itself, and the achievements are taken
    /// from it; the two must stay the same object.
    /// </summary>
    static SavedValues Values() => new()
    {
        _Gameplay = Shared.Gameplay,
        _CurrencyContainer = Shared.Currencies,
        _DinoBank = Economy.One<DinoBankSO>(),
        _ArenaRank = Shared.ArenaRank,
        _StonesNo = Shared.StonesNo,
        _PiggyBankDestroyedCounter = Shared.PiggyBankDestroyedCounter,
        _FactoryResources = [.. Economy.All<FactoryReasource>()],
        _Achievements = Shared.Gameplay._Achivements,
        _MiniAchievementsDatabase = Economy.One<MiniAchievementsSO>(),
        _CurrentChallenge = Shared.CurrentChallenge,
        _Emoticons = Economy.One<EmoticonContainerSO>(),
        _TotemPerkContainer = Shared.Perks,
        _TotemPerkPiggyBank = Shared.PiggyBankPerk,
        _ExpeditionUnlocked = Shared.ExpeditionUnlocked,
        _PiggyUnlocked = Shared.PiggyUnlocked,
        _CollectablesUnlocked = Shared.CollectablesUnlocked,
        _IncubatorUnlocked = Shared.IncubatorUnlocked,
        _MultidigUnlocked = Shared.MultidigUnlocked,
        _TrainingCampUnlocked = Shared.TrainingCampUnlocked,
    };
}
