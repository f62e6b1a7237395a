/*
 * Sells an instant cure whose price falls while the dialog is open. InitDialog keeps the patient
 * and copies its remaining healing time, Tick counts that copy down, and the base dialog asks here
 * for cost and time.
 */
namespace Kroxy.Dinos;

/// <summary>Cures an injured dinosaur in its cage.</summary>
public sealed class DialogSpeedUpSaurvale : DialogSpeedUp
{
    public static QelEvent<KroxyParkCageDino> EventSpeedUpDino;

    public GameplaySO _Gameplay = null!;

    KroxyParkCageDino? m_pSelectedObject;
    float m_fPauseTime;

    /// <summary>
    /// Seconds become minutes, rounded up: 61 seconds left are charged as 2 minutes, 60 as 1.
    /// </summary>
    public int SpeedUpPrice => _Gameplay.MinutesToBills(Maths.Ceiling(m_fPauseTime / 60));

    public void InitDialog(KroxyParkCageDino patient)
    {
        m_pSelectedObject = patient;
        Describe(patient.DinoData, patient.SaveData);
    }

    /// <summary>Shows a dinosaur's record, which need not live in the park.</summary>
    public void Describe(DinosaurSO species, SaveFile.cZooDino record) =>
        (m_fPauseTime, _Picture.Sprite) = (species.GetDinoHealingTimeLeft(record), species.GetSprite(record._Level - 1));

    protected override int GetSpeedUpCost() => SpeedUpPrice;

    protected override float GetTimeLeft() => m_fPauseTime;

    protected override void EvSpeedupObject()
    {
        // The patient may have left the park while the dialog was open.
        if (m_pSelectedObject is not { IsAlive: true } patient) return;
        patient.EvHealingCompleted();
        EventSpeedUpDino.FastInvoke(patient);
    }

    protected override void Tick() => m_fPauseTime = MathF.Max(0, m_fPauseTime - Time.UnscaledDelta);
}
