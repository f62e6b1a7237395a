namespace Kroxy.Mining;

/// <summary>The plank that carries the digger's tools or gauges. It slides in once the screen is open.</summary>
public sealed class MinePlank : Component
{
    public QelEvent EventEnterAnimCompleted;

    /// <summary>The clip that makes the two calls below.</summary>
    public ClipPlayer _Entrance = null!;

    /// <summary>Brings in whatever counts the tools.</summary>
    public ObjectInOutGroup _IntroScaleIn = null!;
    public AudioClip _SfxNumItemsShowed = null!;

    public void EvShowNumItems()
    {
        _IntroScaleIn.StartTransitionIn();
        KroxySfxManager.PlayOnceSfx(_SfxNumItemsShowed);
    }

    public void EvEnterAnimCompleted() => EventEnterAnimCompleted.FastInvoke();

    protected override void OnStarted() => StartRoutine(Enter());

    IEnumerator<Wait> Enter()
    {
        _Entrance.Sample();
        yield return KroxyParkFader.Arrival;
        _Entrance.Play();
    }
}
