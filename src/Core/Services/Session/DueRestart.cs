namespace Kroxy.Services;

/// <summary>
/// A restart that waits until the player is in the park or at the title: a dig, a mine or a battle that has been paid for is
/// played to its end first.
/// </summary>
sealed class DueRestart : Component
{
    Action? m_pRestart;

    static bool IsConvenient =>
        Places.Current is Place.Outside or Place.Park or Place.SpectatorPark && KroxyParkFader.Underway is null;

    /// <summary>Returns whether the restart did not have to wait.</summary>
    public bool Request(Action restart)
    {
        bool now = IsConvenient;
        if (now) restart();
        else m_pRestart = restart;
        return now;
    }

    protected override void OnCreated() => HerokuSessionManager.EventRestartRequested.Listen(this, () => m_pRestart = null);

    protected override void Tick()
    {
        if (m_pRestart is not { } restart || !IsConvenient) return;
        m_pRestart = null;
        SaveGame.Save();   // what was won meanwhile
        restart();
    }
}
