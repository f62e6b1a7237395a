namespace Kroxy.DigMap;

/// <summary>The way from the map back to the park. On the first two trips there is none but through a dig.</summary>
public sealed class KroxyDigSiteSelector_ButtonBack : Component
{
    public static QelEvent EventPressed;

    public KroxyTutorialSO _TutorialSecondGO = null!;
    public ObjectInOutGroup _Fader = null!;

    public bool Visible
    {
        get => !_Fader.IsInState(ObjectInOutGroup.EState.OUT);
        set => _Fader.StartTransition(value && _TutorialSecondGO.IsCompleted);
    }

    public void SetVisible(bool visible) => _Fader.SetState(visible && _TutorialSecondGO.IsCompleted);

    public void OnPointerClick()
    {
        EventPressed.FastInvoke();
        KroxyParkFader.GoTo(Place.Park);
    }
}
