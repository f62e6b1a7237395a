/*
 * Gives the speed-up dialog the price and remaining rest of the island dialog set by InitDialog,
 * which also carries out the skip.
 */
namespace Kroxy.Multidig;

/// <summary>Brings the next island at once.</summary>
public sealed class DialogSpeedUpMultidigLocal : DialogSpeedUp
{
    DialogMultiDigLocal? m_pDialogMultidigLocal;

    public void InitDialog(DialogMultiDigLocal dialog) => m_pDialogMultidigLocal = dialog;

    /// <summary>
    /// Worked out anew at each call from whole minutes, rounded up: 61 seconds count as two.
    /// </summary>
    protected override int GetSpeedUpCost() => m_pDialogMultidigLocal?.SpeedUpPrice ?? base.GetSpeedUpCost();
    protected override float GetTimeLeft() => m_pDialogMultidigLocal?.TimeLeft ?? base.GetTimeLeft();
    protected override void EvSpeedupObject() => m_pDialogMultidigLocal?.ConfirmSpeedUpPressed();
}
