/*
 * Tracks which power-ups are running and keeps a single routine waiting for the soonest end among
 * them. Loading a save, starting a power-up, being shown and the end of a wait all lead to
 * CheckBoostCompleted, which stops what has run out and then waits anew.
 */
namespace Kroxy.Park;

/// <summary>Takes up the saved power-ups, and ends each one when its time is up, on whatever screen.</summary>
public sealed class PowerUpsManager : Component
{
    /// <summary>One or more power-ups have just ended.</summary>
    public static QelEvent<PowerUpsManager> EventBoostDeactivated;

    public PowerUpSO[] _PowerUps = [];

    readonly List<PowerUpSO> m_vActivePowerUps = [];
    Routine? m_enumCheckBoostCompleted;

    protected override void OnStarted()
    {
        Init();
        SaveGame.EventSaveLoaded.Listen(this, _ => Init());
        foreach (var powerUp in _PowerUps) powerUp.EventActivated.Listen(this, EvPowerUpActivated);
    }

    // Being hidden has ended the wait for the next end.
    protected override void OnShown() => CheckBoostCompleted();

    protected override void OnDestroyed()
    {
        // Without its save record a power-up ignores StartPowerup until it is initialised again.
        foreach (var powerUp in _PowerUps) powerUp.Clear();
    }

    void Init()
    {
        m_vActivePowerUps.Clear();
        foreach (var powerUp in _PowerUps)
        {
            powerUp.Init();
            // Taking up a saved run raises no EventActivated, so it has to be listed here.
            if (powerUp.IsBoostActive) m_vActivePowerUps.Add(powerUp);
        }
        CheckBoostCompleted();
    }

    void EvPowerUpActivated(PowerUpSO powerUp)
    {
        // Restarting a running power-up raises the event again, and it must not be listed twice.
        if (!m_vActivePowerUps.Contains(powerUp)) m_vActivePowerUps.Add(powerUp);
        CheckBoostCompleted();
    }

    void CheckBoostCompleted()
    {
        bool anyEnded = false;
        while (m_vActivePowerUps.FindLast(powerUp => !powerUp.IsBoostActive) is { } ended)
        {
            // Removed before it is stopped, so that a listener that restarts it at once gets it
            // listed again.
            m_vActivePowerUps.Remove(ended);
            ended.StopPowerUp();
            anyEnded = true;
        }
        if (anyEnded) EventBoostDeactivated.FastInvoke(this);

        StopCheckBoostCompleted();
        if (m_vActivePowerUps.Count == 0) return;
        // With 30 and 90 seconds left this waits 30, and the next check waits the other 60. Min
        // would throw on an empty list, hence the return above.
        float soonest = m_vActivePowerUps.Min(powerUp => powerUp.TimeLeft);
        m_enumCheckBoostCompleted = StartRoutine(UpdateCheckBoostCompleted(TimeManager.Now.AddSeconds(soonest)));
    }

    void StopCheckBoostCompleted()
    {
        m_enumCheckBoostCompleted?.Stop();
        m_enumCheckBoostCompleted = null;
    }

    IEnumerator<Wait> UpdateCheckBoostCompleted(DateTime soonest)
    {
        yield return TimeManager.Until(soonest);
        // Forgets the finished routine first, or the check would stop the very routine it runs in.
        m_enumCheckBoostCompleted = null;
        CheckBoostCompleted();
    }
}
