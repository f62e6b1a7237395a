namespace Kroxy.Dinos;

/// <summary>A dinosaur's recovery from a lost fight.</summary>
sealed class DinoHealing(KroxyParkCageDino dino)
{
    DateTime m_pHealedAt;
    ParticleSystem? m_pFxInjured;

    public bool IsInjured { get; private set; }

    /// <summary>The time has passed, or somebody has paid for a cure and so cleared the record.</summary>
    public bool IsOver => IsInjured && (TimeManager.Now >= m_pHealedAt || string.IsNullOrEmpty(dino.SaveData._ArenaRebornTime));

    public void ReadRecord()
    {
        float seconds = dino.DinoData.GetDinoHealingTimeLeft(dino.SaveData);
        if (seconds <= 0) return;
        (IsInjured, m_pHealedAt) = (true, TimeManager.Now.AddSeconds(seconds));
        m_pFxInjured = dino._Posture.Surround(dino._CommonSettings._HealParticlesTemplate);
        DinoListCard.EventDinoHealingSpeedUp.Listen(dino, EvDinoHealingSpeedUp);
    }

    public void End()
    {
        if (IsInjured) dino._Animator.PlaySound(dino._CommonSettings._SfxHealed);
        IsInjured = false;
        dino.SaveData._ArenaRebornTime = "";
        m_pFxInjured?.Dismiss();
        m_pFxInjured = null;
    }

    // A list of dinosaurs is opened far from the cage, which sleeps meanwhile and would not look at the record.
    void EvDinoHealingSpeedUp(ArenaManagerDinoData cured)
    {
        if (cured._SaveFileDino == dino.SaveData) End();
    }
}
