namespace Kroxy.Dinos;

/// <summary>Ends the pause of a dinosaur in a list to choose from.</summary>
public sealed class DialogSpeedUpDino : DialogSpeedUp
{
    ISpeedUpObject? m_pSelectedObject;

    public void InitDialog(ISpeedUpObject patient) => m_pSelectedObject = patient;

    protected override int GetSpeedUpCost() => m_pSelectedObject?.SpeedUpPrice ?? base.GetSpeedUpCost();

    protected override float GetTimeLeft() => m_pSelectedObject?.Time ?? base.GetTimeLeft();

    protected override void EvSpeedupObject() => m_pSelectedObject?.SpeedUp();
}
