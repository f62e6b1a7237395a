/*
 * Writes the totem bonuses as text, each one a number of totems times a setting from the gameplay
 * data. The cage's own totems feed the first group of labels and the park's total feeds the
 * second. InitDialog takes both counts from a stand and the save, then hands them to Init, which
 * needs neither.
 */
namespace Kroxy.Dinos;

/// <summary>What a cage's gold totems give its own dinosaurs, and what all the park's totems give to every one.</summary>
public sealed class DialogGoldTotems : TDialog
{
    public GameplaySO _Gameplay = null!;
    public Text _DinoName = null!, _NumTotalTotems = null!;
    public SceneObject[] _Totems = [];
    public Text _LikesBonus = null!, _AttackBonus = null!, _SpeedBonus = null!, _ShieldBonus = null!, _LifeBonus = null!;
    public Text _AttackBonusAllDinos = null!, _SpeedBonusAllDinos = null!;
    public Text _ShieldBonusAllDinos = null!, _LifeBonusAllDinos = null!;

    /// <summary>
    /// A stand without a cage shows no totems and an empty name, but still the park's total.
    /// </summary>
    public void InitDialog(KroxyParkCellObject_CageTotems stand) =>
        Init(stand.Cage?.NumTotems ?? 0, SaveGame.File.GetTotalNumTotems(), stand.Cage?.DinoData);

    /// <summary>What the park's totems add to health, power, defence and speed of every dinosaur.</summary>
    public static string[] BonusesForAll(GameplaySO gameplay, int totems) =>
    [
        $"+{totems * gameplay._GoldStatueExtraHPAllDinos}", $"+{totems * gameplay._GoldStatueExtraPowerAllDinos}",
        $"+{totems * gameplay._GoldStatueExtraShieldAllDinos}", $"+{totems * gameplay._GoldStatueExtraSpeedAllDinos}",
    ];

    public void Init(int cageTotems, int totalTotems, DinosaurSO? species)
    {
        _DinoName.Value = species?.GetLocalizedName() ?? "";
        // Places count from 0, so two totems light places 0 and 1.
        foreach (var (place, totem) in _Totems.Index()) totem.SetActive(place < cageTotems);

        _LikesBonus.Value = $"+{cageTotems * _Gameplay._GoldStatueLikesNo}";
        _SpeedBonus.Value = $"+{cageTotems * _Gameplay._GoldStatueExtraSpeed}";
        _AttackBonus.Value = $"+{cageTotems * _Gameplay._GoldStatueExtraPowerPercent}%";
        _LifeBonus.Value = $"+{cageTotems * _Gameplay._GoldStatueExtraHPPercent}%";
        _ShieldBonus.Value = $"+{cageTotems * _Gameplay._GoldStatueExtraShieldPercent}%";

        _NumTotalTotems.Set(totalTotems);
        // Zip pairs by position, so this order must stay that of BonusesForAll: health, power,
        // defence, speed. A swap would put a bonus under the wrong label without any error.
        Text[] all = [_LifeBonusAllDinos, _AttackBonusAllDinos, _ShieldBonusAllDinos, _SpeedBonusAllDinos];
        foreach (var (label, bonus) in all.Zip(BonusesForAll(_Gameplay, totalTotems))) label.Value = bonus;
    }

    public void Close() => HideDialog();
}
