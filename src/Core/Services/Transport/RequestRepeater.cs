namespace Kroxy.Services;

/// <summary>
/// Repeats something that the services must hear until it is <see cref="Done"/>: after a while, when the connection comes
/// back, and when the player does. A game that runs the services itself never sees its connection change.
/// </summary>
public sealed class RequestRepeater(Action ask) : Component
{
    const float SecondsBetweenTries = 15;

    double m_fAskAgainAt;

    public bool IsPending { get; private set; }

    public void Begin()
    {
        IsPending = true;
        Ask();
    }

    public void Done() => IsPending = false;

    protected override void OnCreated() => SystemManager.EventInternetConnectionChanged += EvInternetConnectionChanged;
    protected override void OnDestroyed() => SystemManager.EventInternetConnectionChanged -= EvInternetConnectionChanged;

    protected override void Tick()
    {
        if (Time.Real >= m_fAskAgainAt) Ask();
    }

    protected override void OnAppPaused(bool paused)
    {
        if (!paused) Ask();
    }

    void EvInternetConnectionChanged(bool connected) => Ask();

    void Ask()
    {
        m_fAskAgainAt = Time.Real + SecondsBetweenTries;
        if (IsPending && SystemManager.IsInternetConnection) ask();
    }
}
