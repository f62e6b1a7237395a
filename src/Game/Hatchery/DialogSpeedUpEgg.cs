/*
 * Fits the general speed-up dialog to one incubator device, which InitDialog must set before
 * price, time and action can refer to it.
 */
namespace Kroxy.Hatchery;

/// <summary>Has the egg in a device hatch at once.</summary>
public sealed class DialogSpeedUpEgg : DialogSpeedUp
{
    IncubatorDevice? m_pSelectedObject;

    public void InitDialog(IncubatorDevice device) =>
        (m_pSelectedObject, _Picture.Sprite) = (device, device._IncubatingEggImage.Sprite);

    /// <summary>
    /// Without a device, the base class sets the price.
    /// </summary>
    protected override int GetSpeedUpCost() => m_pSelectedObject?.SpeedUpPrice ?? base.GetSpeedUpCost();

    protected override float GetTimeLeft() => m_pSelectedObject?.EggData?.TimeSecondsToComplete ?? base.GetTimeLeft();

    protected override void EvSpeedupObject() => m_pSelectedObject?.SpeedUp();
}
