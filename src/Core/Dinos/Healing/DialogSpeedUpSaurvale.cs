/*
 * Sells the rest of a healing for gems. InitDialog keeps the caged patient, and Describe turns its
 * time left into a fixed moment, from which the base dialog's refreshes read a falling time and
 * price. After payment EvSpeedupObject heals the patient and announces it.
 */
namespace Kroxy.Dinos;

/// <summary>Cures an injured dinosaur in its cage.</summary>
public sealed class DialogSpeedUpSaurvale : DialogSpeedUp
{
    public static QelEvent<KroxyParkCageDino> EventSpeedUpDino;

    public GameplaySO _Gameplay = null!;

    KroxyParkCageDino? m_pSelectedObject;
    DateTime m_pHealedAt;

    /// <summary>
    /// Begun minutes count whole: 61 seconds left are charged as 2 minutes.
    /// </summary>
    public int SpeedUpPrice => _Gameplay.MinutesToBills(Maths.Ceiling(GetTimeLeft() / 60));

    public void InitDialog(KroxyParkCageDino patient)
    {
        m_pSelectedObject = patient;
        Describe(patient.DinoData, patient.SaveData);
    }

    /// <summary>Shows a dinosaur's record, which need not live in the park.</summary>
    public void Describe(DinosaurSO species, SaveFile.cZooDino record)
    {
        m_pHealedAt = TimeManager.Now.AddSeconds(species.GetDinoHealingTimeLeft(record));
        // Levels count from 1, sprites from 0.
        _Picture.Sprite = species.GetSprite(record._Level - 1);
    }

    protected override int GetSpeedUpCost() => SpeedUpPrice;

    protected override float GetTimeLeft() => UtilTime.SecondsUntil(m_pHealedAt);

    protected override void EvSpeedupObject()
    {
        if (m_pSelectedObject is not { IsAlive: true } patient) return;
        patient.EvHealingCompleted();
        EventSpeedUpDino.FastInvoke(patient);
    }
}
