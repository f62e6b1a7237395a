namespace Kroxy.Mining;

/// <summary>What the crate holds so far. The mine goes on behind it.</summary>
public sealed class DialogDungeonPause : DialogMineHaul
{
    /// <summary>The title once there is nothing left to come back for.</summary>
    public string _LIDFull = "";

    public override void InitDialog(MineDig dig)
    {
        base.InitDialog(dig);
        if (dig._Finds.NumMissed == 0) _Title.Value = LocalizationManager.singleton[_LIDFull];
    }

    public void EvBtnResumePressed()
    {
        HideDialog();
        Dig?._Finds._Crate.Remind();
    }

    public override void CloseDialog() => EvBtnResumePressed();
}
