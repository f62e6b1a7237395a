namespace Kroxy.Dinos;

/// <summary>One dinosaur as it enters a battle: its species and level, with all that totems, boost and cards add.</summary>
public sealed class ArenaManagerDinoData
{
    public DinosaurSO _DinoSO;

    /// <summary>From 0.</summary>
    public int _Level;

    /// <summary>The dinosaur in the player's save; the computer's have none.</summary>
    public SaveFile.cZooDino? _SaveFileDino;

    /// <summary>Seconds left of healing, of training and of the boost.</summary>
    public float _PauseTime, _TrainingTime, _BoostTime;

    /// <summary>From battle cards.</summary>
    public int _ExtraHP, _ExtraPower, _ExtraSpeed, _ExtraHPPercent, _ExtraPowerPercent, _ExtraSpeedPercent;

    public int _CageTotems, _TotalNumTotems;
    public int _TotemPerkExtraHealthPercent, _TotemPerkExtraPowerPercent, _TotemPerkExtraDefensePercent;
    public int _BoostExtraValuePower, _BoostExtraValueHP, _BoostExtraValueSpeed, _BoostExtraValueDefense;

    /// <summary>What another player's dinosaur wears: the id of a piece by the number of its type.</summary>
    public Dictionary<string, string>? _Decorations;

    /// <summary>The level counts from 1.</summary>
    public ArenaManagerDinoData(DinosaurSO species, int level, SaveFile.cZooDino? record, float pauseTime)
    {
        (_DinoSO, _Level, _SaveFileDino, _PauseTime) = (species, level - 1, record, pauseTime);
        if (record is null) return;
        IsSpecial = record._Special;
        _CageTotems = SaveGame.File.getCage(species._ID.ToString())?._GoldsNo ?? 0;
        _TotalNumTotems = SaveGame.File.GetTotalNumTotems();
        InitBoost();
    }

    public bool IsSpecial { get; set; }
    public bool IsBoostActive => _BoostTime > 0;
    public int NumAttacksPerRound => _DinoSO._ArenaSettings[_Level]._NumAttacksPerRound;
    public bool CardsRaiseHP => _ExtraHP > 0 || _ExtraHPPercent > 0;
    public bool CardsRaisePower => _ExtraPower > 0 || _ExtraPowerPercent > 0;
    public bool CardsRaiseSpeed => _ExtraSpeed > 0 || _ExtraSpeedPercent > 0;
    public string GUID => _SaveFileDino?._GUID ?? "";

    int PowerExtra => _ExtraPower + _BoostExtraValuePower;
    float PowerShare => (_ExtraPowerPercent + _TotemPerkExtraPowerPercent) / 100f;

    /// <summary>All that the player has met, also those who are healing or training.</summary>
    public static IEnumerable<ArenaManagerDinoData> InCages(GameplaySO gameplay) =>
        from dino in SaveGame.File.GetResidents(gameplay)
        select new ArenaManagerDinoData(
            dino.Species, dino.Record._Level, dino.Record, dino.Species.GetDinoHealingTimeLeft(dino.Record));

    public static string GetFormattedTime(int totalSeconds) => UtilTime.FormatClock(totalSeconds);

    public string GetLocalizedName() => _DinoSO.GetLocalizedName();

    /// <summary>The record keeps the values of a boost that has worn off; they no longer count.</summary>
    public void InitBoost()
    {
        _BoostTime = _DinoSO.GetDinoBoostTimeLeft(_SaveFileDino);
        InitBoostExtraValues(IsBoostActive ? _SaveFileDino : null);
    }

    public void InitBoostExtraValues(SaveFile.cZooDino? record) =>
        (_BoostExtraValuePower, _BoostExtraValueHP, _BoostExtraValueSpeed, _BoostExtraValueDefense) =
        record is null ? default : (record._BoostPower, record._BoostHP, record._BoostSpeed, record._BoostDefense);

    public void ResetBoostExtraValues() => InitBoostExtraValues(null);

    public void ResetCardExtras() =>
        _ExtraHP = _ExtraPower = _ExtraSpeed = _ExtraHPPercent = _ExtraPowerPercent = _ExtraSpeedPercent = 0;

    public void InitPerks(TotemPerkContainer perks)
    {
        if (perks._HP.IsActive) _TotemPerkExtraHealthPercent = perks._HP._Value;
        if (perks._Power.IsActive) _TotemPerkExtraPowerPercent = perks._Power._Value;
        if (perks._Defense.IsActive) _TotemPerkExtraDefensePercent = perks._Defense._Value;
    }

    public int GetTotalHP() => _DinoSO.GetTotalHP(_Level, IsSpecial, _ExtraHP + _BoostExtraValueHP,
        (_ExtraHPPercent + _TotemPerkExtraHealthPercent) / 100f, _CageTotems, _TotalNumTotems);

    /// <summary>What a full hit on the timing bar is worth.</summary>
    public int GetBasePower() => _DinoSO.GetBasePower(_Level, IsSpecial, PowerExtra, PowerShare, _CageTotems, _TotalNumTotems);

    /// <summary>The most that a round can collect.</summary>
    public int GetTotalPower() => _DinoSO.GetTotalPower(_Level, IsSpecial, PowerExtra, PowerShare, _CageTotems, _TotalNumTotems);

    /// <summary>The power that cards and panels show.</summary>
    public int GetTotalPowerBaseFloat() =>
        _DinoSO.GetTotalPowerBaseFloat(_Level, IsSpecial, PowerExtra, PowerShare, _CageTotems, _TotalNumTotems);

    public int GetBaseDefense() => _DinoSO.GetBaseDefense(
        _Level, IsSpecial, _BoostExtraValueDefense, _CageTotems, _TotalNumTotems, _TotemPerkExtraDefensePercent);

    public int GetTotalDefense() => _DinoSO.GetTotalDefense(
        _Level, IsSpecial, _BoostExtraValueDefense, _CageTotems, _TotalNumTotems, _TotemPerkExtraDefensePercent);

    public int GetTotalDefenseBaseFloat() => _DinoSO.GetTotalDefenseBaseFloat(
        _Level, IsSpecial, _BoostExtraValueDefense, _CageTotems, _TotalNumTotems, _TotemPerkExtraDefensePercent);

    public int GetTotalSpeed() => _DinoSO.GetTotalSpeed(
        _Level, IsSpecial, _ExtraSpeed + _BoostExtraValueSpeed, _ExtraSpeedPercent / 100f, _CageTotems, _TotalNumTotems);

    public float GetBattleValue() => _DinoSO.GetBattleValue(
        _Level, IsSpecial, _CageTotems, _TotalNumTotems, _TotemPerkExtraPowerPercent, _TotemPerkExtraHealthPercent);

    /// <summary>Orders lists, strongest first. Neither cards nor boosts count.</summary>
    public float GetBattleValueNoScale() => _DinoSO.GetBattleValueNoScale(
        _Level, IsSpecial, _CageTotems, _TotalNumTotems, _TotemPerkExtraPowerPercent, _TotemPerkExtraHealthPercent);
}

/// <summary>A shared list of dinosaurs; a gap stands for an empty place.</summary>
public sealed class DinoDataListVariable : GenericListVariable<ArenaManagerDinoData?>;
