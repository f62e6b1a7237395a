/*
 * Supplies the base dialog with the price, remaining time and action for one expedition, which
 * InitDialog must set before any of these overrides is called.
 */
namespace Kroxy.Expeditions;

/// <summary>Calls a helicopter home at once.</summary>
public sealed class DialogSpeedUpExpedition : DialogSpeedUp
{
    /// <summary>Short, long, epic.</summary>
    public Sprite[] _Helicopters = [];

    Expedition m_pSelectedObject = null!;

    public void InitDialog(Expedition expedition)
    {
        m_pSelectedObject = expedition;
        _Picture.Sprite = _Helicopters[(int)expedition._Type];
    }

    protected override int GetSpeedUpCost() => m_pSelectedObject.SpeedUpPrice;
    protected override float GetTimeLeft() => m_pSelectedObject.TimeLeft;
    /// <summary>
    /// This only moves the return to now; the trip completes in its next Update.
    /// </summary>
    protected override void EvSpeedupObject() => m_pSelectedObject.SpeedUp(TimeManager.Now);
}
