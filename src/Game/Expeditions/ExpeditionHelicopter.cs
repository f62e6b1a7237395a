namespace Kroxy.Expeditions;

/// <summary>Fetches the explorer of a paid trip. However the flight is cut short, its end starts the expedition.</summary>
public sealed class ExpeditionHelicopter : Component
{
    public enum EType { SHORT, LONG, EPIC }

    public static QelEvent<ExpeditionHelicopter> EventStartExpedition;

    public EType _Type;

    /// <summary>The flying machine; its default clip is the departure.</summary>
    public ClipPlayer _Flight = null!;

    /// <summary>The explorer who waits on the panel, and the same one on the ladder.</summary>
    public SceneObject _ExpeditionExplorer = null!, _LadderExplorer = null!;

    public bool IsActive { get; private set; }

    public void InitHelicopter()
    {
        IsActive = true;
        _LadderExplorer.SetActive(false);
        _Flight.Object.SetActive(true);
        _Flight.Play();
    }

    public void EvMovingOverExplorerCompleted()
    {
        _ExpeditionExplorer.SetActive(false);
        _LadderExplorer.SetActive(true);
    }

    public void EvAnimCompleted()
    {
        if (!IsActive) return;
        IsActive = false;
        _Flight.Object.SetActive(false);
        _ExpeditionExplorer.SetActive(true);
        EventStartExpedition.FastInvoke(this);
    }

    protected override void OnCreated()
    {
        KroxyExpeditionPage.EventClose.Listen(this, EvAnimCompleted);
        HerokuSessionManager.EventPreOnApplicationPause.Listen(this, EvPreOnApplicationPause);
    }

    void EvPreOnApplicationPause(bool paused)
    {
        if (paused) EvAnimCompleted();
    }
}
