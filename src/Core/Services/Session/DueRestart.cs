namespace Kroxy.Services;

/// <summary>
/// A restart that waits until the player comes home: a dig, a mine or a battle that has been paid for is played to its end
/// first. At the title it waits for the press on Play. Either way it leads straight back into the park.
/// </summary>
sealed class DueRestart : Component
{
    Action? m_pRestart;
    bool m_bInterrupts, m_bComesHome;

    public bool IsDue => m_pRestart is not null;

    /// <summary>Returns whether the restart did not have to wait.</summary>
    /// <param name="interrupts">It need not wait in an open park either.</param>
    public bool Request(Action restart, bool interrupts)
    {
        bool now = KroxyParkFader.Underway is null && (Places.Current is Place.Outside
            || interrupts && Places.Current is Place.Park or Place.SpectatorPark);
        (m_pRestart, m_bInterrupts, m_bComesHome) = (now ? null : restart, interrupts, false);
        if (now) restart();
        return now;
    }

    /// <summary>Restarts if that is due, and returns whether it was.</summary>
    public bool TakeUp()
    {
        if (m_pRestart is not { } restart) return false;
        SaveGame.Save();   // what was won meanwhile
        Loader.SkipsPlay = true;
        restart();
        return true;
    }

    protected override void OnCreated() => HerokuSessionManager.EventRestartRequested.Listen(this, () => m_pRestart = null);

    protected override void Tick()
    {
        if (m_pRestart is null) return;
        if (KroxyParkFader.Underway is { } journey)
            m_bComesHome = m_bInterrupts ? journey.To == Place.Park : journey.ReturnsToPark;
        else if (m_bComesHome) TakeUp();
    }
}
