namespace Kroxy.Arena;

/// <summary>The dinosaurs as fighters: to fill a place of the team, or in the park to look at them and heal them.</summary>
public sealed class DialogDinoSelector : TDialog
{
    /// <summary>The place of the team, and who takes it.</summary>
    public static QelEvent<int, ArenaManagerDinoData> EventDinoSelected;

    public DinoList _List = null!;
    public GameplaySO _Gameplay = null!;
    public TrainingCampManagerSharedData _TrainingSharedData = null!;
    public TotemPerkContainer _PerksContainer = null!;
    public Text _Header = null!;
    public string _LIDHeaderForPark = "", _LIDHeaderForArena = "", _LIDTraining = "", _LIDTooStrong = "";

    int m_nIndexSelectedPlayerDino;

    /// <summary>
    /// A friendly battle may set a highest battle value; 0 sets none. The weakest for each place may come all the same, or a
    /// grown park could never play with a beginner's. The front line is no place to fill.
    /// </summary>
    public void InitDialogForArena(
        int index, IEnumerable<ArenaManagerDinoData> dinos, IEnumerable<ArenaManagerDinoData?> team, float maxPower = 0)
    {
        m_nIndexSelectedPlayerDino = index;
        _Header.Value = LocalizationManager.singleton[_LIDHeaderForArena];
        ArenaManagerDinoData?[] places = [.. team];
        ArenaManagerDinoData[] fighters = [.. dinos.Select(Prepared)];
        if (maxPower > 0)
            maxPower = fighters.Where(dino => dino is { _TrainingTime: <= 0, _PauseTime: <= 0 }).Select(dino => dino.GetBattleValue())
                .Order().Take(places.Length - 1).Append(maxPower).Max();
        _List.Show(fighters, dino => Refusal(dino, maxPower), team: places);
    }

    public void InitDialogForPark()
    {
        _Header.Value = LocalizationManager.singleton[_LIDHeaderForPark];
        _List.ShowForLooking(ArenaManagerDinoData.InCages(_Gameplay).Select(Prepared), dino => Refusal(dino, maxPower: 0));
    }

    public override void CloseDialog() => HideDialog();

    protected override void OnCreated()
    {
        base.OnCreated();
        _List.EventBtnSelectPressed.Listen(this, EvSlotBtnSelectPressed);
    }

    string? Refusal(ArenaManagerDinoData dino, float maxPower) =>
        dino._TrainingTime > 0 ? _LIDTraining : maxPower > 0 && dino.GetBattleValue() > maxPower ? _LIDTooStrong : null;

    ArenaManagerDinoData Prepared(ArenaManagerDinoData dino)
    {
        dino.InitPerks(_PerksContainer);
        dino._TrainingTime = _TrainingSharedData.TimeInCamp(dino._SaveFileDino);
        dino._PauseTime = dino._DinoSO.GetDinoHealingTimeLeft(dino._SaveFileDino);   // the arena has read it a while ago
        return dino;
    }

    void EvSlotBtnSelectPressed(ArenaManagerDinoData? dino)
    {
        EventDinoSelected.FastInvoke(m_nIndexSelectedPlayerDino, dino!);
        HideDialog();
    }
}
