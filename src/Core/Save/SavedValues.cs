using static Kroxy.Mentor.KroxyTutorialSO;

namespace Kroxy.Save;

/// <summary>
/// The shared values that the game plays with and a save keeps: filled from it at a load, copied back at a save.
/// </summary>
public sealed class SavedValues : Asset
{
    public GameplaySO _Gameplay = null!;
    public CurrencyVariableContainer _CurrencyContainer = null!;
    public DinoBankSO _DinoBank = null!;
    public CurrencyVariable _ArenaRank = null!;
    public IntVariable _StonesNo = null!, _PiggyBankDestroyedCounter = null!;

    /// <summary>Stored by their order.</summary>
    public IntVariable[] _FactoryResources = [];

    public AchievementsSO _Achievements = null!;
    public MiniAchievementsSO _MiniAchievementsDatabase = null!;
    public ChallengeVariable _CurrentChallenge = null!;
    public EmoticonContainerSO _Emoticons = null!;
    public TotemPerkContainer _TotemPerkContainer = null!;
    public TotemPerk _TotemPerkPiggyBank = null!;
    public BoolVariable _ExpeditionUnlocked = null!, _PiggyUnlocked = null!, _CollectablesUnlocked = null!;
    public BoolVariable _IncubatorUnlocked = null!, _MultidigUnlocked = null!, _TrainingCampUnlocked = null!;

    /// <summary>In a friend's park the player keeps their own purse.</summary>
    public void Restore(SaveFile save)
    {
        if (!KroxySpectatorManager.SpectatorMode) RestorePurse(save);
        _ArenaRank.Init(save._ArenaPlayerRank, int.MaxValue);
        RestoreSwitches(save);
        _Emoticons.Init(save);
        _CurrentChallenge.SetValue(_Gameplay.GetChallenge(save._ChallengeContractID));
        foreach (var (index, resource) in _FactoryResources.Index())
            resource.SetValue(save._FactoryResources.ElementAtOrDefault(index));
        _MiniAchievementsDatabase.Init(save);
    }

    public void Store(SaveFile save)
    {
        save._CoinsNo = _CurrencyContainer._Coins.RealValue;
        save._BillsNo = _CurrencyContainer._Gems.RealValue;
        save._PiggyBank = _CurrencyContainer._Piggy.RealValue;
        save._XMasCounter2020 = _CurrencyContainer._XMass.RealValue;
        save._LikesNo = _CurrencyContainer._Likes.RealValue;
        save._XPNum = _CurrencyContainer._XP.RealValue;
        save._ArenaPlayerRank = _ArenaRank.RealValue;
        save._StonesNo = _StonesNo.Value;
        save._PiggyBankDestroyedCounter = _PiggyBankDestroyedCounter.Value;
        save._FactoryResources = Array.ConvertAll(_FactoryResources, resource => resource.Value);
        _MiniAchievementsDatabase.Save(save);
    }

    /// <summary>XP is the number of completed achievements, whatever the save says.</summary>
    public void InitXP(SaveFile save)
    {
        save._XPNum = _Achievements._Achievements.Count(achievement => save.isAchievementCompleted(achievement._ID));
        _CurrencyContainer._XP.Init(save._XPNum, int.MaxValue);
    }

    /// <summary>Shares the park's totems out among the perks; one of them enlarges the piggy bank.</summary>
    public void RecalcTotemsPerks(SaveFile save)
    {
        _TotemPerkContainer.Init(save.GetTotalNumTotems());
        int room = _Gameplay._PiggyBankMaxValue;
        if (_TotemPerkPiggyBank.IsActive) room += Maths.Round(room * _TotemPerkPiggyBank.ValuePercent);
        _CurrencyContainer._Piggy.SetMax(room, clampValues: false);
    }

    /// <summary>Moves the likes to what the cages earn now, with their usual count.</summary>
    public void RecalcParkIncome(SaveFile save)
    {
        var likes = _CurrencyContainer._Likes;
        int change = save.CalcParkIncome(_Gameplay) - likes.RealValue;
        if (change > 0) likes.Add(change, change);
        if (change < 0) likes.Dec(-change, -change);
    }

    /// <summary>The highest battle value in the open cages; the largest number there is while they are empty.</summary>
    public float GetMaxPower(SaveFile save)
    {
        int totems = save.GetTotalNumTotems();
        int power = PercentOf(_TotemPerkContainer._Power);
        int health = PercentOf(_TotemPerkContainer._HP);
        float? best = null;
        foreach (var (id, cage) in save._Cages)
        {
            if (!cage._Ready || cage._FirstTime || _Gameplay.GetDino(id) is not { } species) continue;
            foreach (var dino in cage._Dinos.Where(dino => dino._Level >= 1 && dino._Level <= species.NumLevels))
                best = MathF.Max(
                    best ?? 0, species.GetBattleValue(dino._Level - 1, dino._Special, cage._GoldsNo, totems, power, health));
        }
        return best ?? float.MaxValue;
    }

    static int PercentOf(TotemPerk perk) => perk.IsActive ? perk._Value : 0;

    void RestorePurse(SaveFile save)
    {
        // What was earned above the bank's limit stays until it is spent.
        _CurrencyContainer._Coins.Init(save._CoinsNo, int.MaxValue);
        _CurrencyContainer._Coins.SetMax(_DinoBank.CapacityAt(save._BankLevel), clampValues: false);
        _CurrencyContainer._Gems.Init(save._BillsNo, int.MaxValue);
        _CurrencyContainer._XMass.Init(save._XMasCounter2020, int.MaxValue);
        InitXP(save);
        _CurrencyContainer._Likes.Init(save.CalcParkIncome(_Gameplay), int.MaxValue);
        RecalcTotemsPerks(save);
        _CurrencyContainer._Piggy.Init(save._PiggyBank, _CurrencyContainer._Piggy.MaxValue);
        _PiggyBankDestroyedCounter.SetValue(save._PiggyBankDestroyedCounter);
        _StonesNo.SetValue(save._StonesNo);
    }

    void RestoreSwitches(SaveFile save)
    {
        _ExpeditionUnlocked.Value = save._ExpeditionUnlocked;
        _PiggyUnlocked.Value = save.isTutorialCompleted(eTutorialID.Piggy);
        _CollectablesUnlocked.Value = save.isTutorialCompleted(eTutorialID.FirstItem);
        _IncubatorUnlocked.Value = save.isTutorialCompleted(eTutorialID.FirstEgg);
        _MultidigUnlocked.Value = save._MultiDigUnlocked;
        _TrainingCampUnlocked.Value = save._ArenaTrainingCampUnlocked;
    }
}
