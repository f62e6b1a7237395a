/*
 * Fills the dialog from a species and its record, comparing the dinosaur with and without its
 * boost. InitDialog activates the boost of a finished training and passes on to Describe, which
 * can also be called alone for a record as it stands. When the dialog has finished appearing,
 * EvEndShowing starts the routine that brings in the values in turn.
 */
namespace Kroxy.Training;

/// <summary>Gives the trained dinosaur its boost, and shows the gains one by one.</summary>
public sealed class DialogTrainingCompleted : TDialog
{
    public static QelEvent EventDialogClosed;

    public GameplaySO _Gameplay = null!;
    public DinoGuest _DinoIcon = null!;
    public Habitat _Habitat = null!;
    public Text _Header = null!, _Level = null!, _NumAttacks = null!, _Totems = null!;
    public Text _HP = null!, _Power = null!, _Speed = null!, _Defense = null!;
    [LocalizationID] public string _LIDLevel = "";

    /// <summary>One for each value, in the order in which they appear.</summary>
    public ObjectInOutGroup[] _ParamsRoot = [];

    public float _DelayShowFirstParam, _DelayBtwShowParams = 0.5f;
    public AudioClip? _SfxShowParams;

    public void InitDialog(TrainingCampManagerSharedData training)
    {
        // Both are taken before the boost is activated, so Describe doesn't depend on what the
        // training still holds afterwards.
        var (species, record) = (training.TrainingDinoData!, training.TrainingDinoSaveData!);
        // The boost has to be active before Describe measures the record, or there would be no
        // gain to show.
        training.ActivateBoost();
        Describe(species, record);
    }

    public void Describe(DinosaurSO species, SaveFile.cZooDino record)
    {
        // Two separate measures of one record are needed, as the boost is taken off the first and
        // kept on the second.
        var (before, after) = (Measure(), Measure());
        before.ResetBoostExtraValues();
        SetParams(_HP, before.GetTotalHP(), after.GetTotalHP());
        SetParams(_Power, before.GetTotalPowerBaseFloat(), after.GetTotalPowerBaseFloat());
        SetParams(_Speed, before.GetTotalSpeed(), after.GetTotalSpeed());
        SetParams(_Defense, before.GetTotalDefenseBaseFloat(), after.GetTotalDefenseBaseFloat());

        _Habitat.Show(species, 0);
        _DinoIcon.Show(species, record);
        _Header.Value = after.GetLocalizedName();
        _Level.Value = LocalizationManager.singleton.Format(_LIDLevel, record._Level);
        (_NumAttacks.Value, _Totems.Value) = ($"×{after.NumAttacksPerRound}", $"×{after._CageTotems}");

        ArenaManagerDinoData Measure()
        {
            var dino = new ArenaManagerDinoData(species, record._Level, record, 0) { IsSpecial = false };
            dino.InitPerks(_Gameplay._TotemsPerksContainer);
            return dino;
        }
    }

    public void Close()
    {
        HideDialog();
        EventDialogClosed.FastInvoke();
    }

    /// <summary>
    /// Closing by this way also goes through Close, so listeners get EventDialogClosed here too.
    /// </summary>
    public override void CloseDialog() => Close();

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        StartRoutine(DelayShowParams());
    }

    /// <summary>
    /// A gain shows only the difference, in green: 40 and 46 give "+6". With no gain, or a loss,
    /// the base value stands alone.
    /// </summary>
    static void SetParams(Text label, int baseValue, int totalValue) =>
        label.Value = totalValue > baseValue ? $"<color=#00FF17> +{totalValue - baseValue}</color>" : $"{baseValue}";

    IEnumerator<Wait> DelayShowParams()
    {
        _DinoIcon.Act("roar");
        yield return Wait.Seconds(_DelayShowFirstParam);
        foreach (var value in _ParamsRoot)
        {
            value.StartTransitionIn();
            KroxySfxManager.PlayOnceSfx(_SfxShowParams);
            yield return Wait.Seconds(_DelayBtwShowParams);
        }
    }
}
