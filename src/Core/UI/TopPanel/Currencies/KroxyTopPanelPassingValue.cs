namespace Kroxy.UI;

/// <summary>The panel of a currency that is in view only while some of it flies there, and a moment longer.</summary>
public abstract class KroxyTopPanelPassingValue(KroxyCollectedResource.EType kind) : KroxyTopPanelValue
{
    /// <summary>Starts out.</summary>
    public ObjectInOutGroup _FadeInOut = null!;

    /// <summary>Seconds after the last landing.</summary>
    public float _DelayToHide = 1;

    Routine? m_enumDelaytoHide;

    public bool Visible { set => _FadeInOut.StartTransition(value); }

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyCurrencyEmitter.EventResourcesStartsMoving.Listen(this, EvResourcesStartsMoving);
        KroxyCurrencyEmitter.EventResourcesEndMoving.Listen(this, EvResourcesEndMoving);
    }

    void EvResourcesStartsMoving(KroxyCurrencyEmitter emitter, KroxyCollectedResource.EType type)
    {
        if (type != kind) return;
        m_enumDelaytoHide?.Stop();
        Visible = true;
    }

    // A call, not a routine: a change of screen that hides the panel meanwhile must not leave it faded in for good.
    void EvResourcesEndMoving(KroxyCurrencyEmitter emitter, KroxyCollectedResource.EType type)
    {
        if (type != kind) return;
        m_enumDelaytoHide?.Stop();
        m_enumDelaytoHide = CallAfter(_DelayToHide, _FadeInOut.StartTransitionOut);
    }
}
