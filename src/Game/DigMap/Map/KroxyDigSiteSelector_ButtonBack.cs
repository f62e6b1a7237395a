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
        set => _Fader.StartTransition(value && IsOffered);
    }

    // Whoever has spent the fare on something else before the second trip must be able to go and earn it.
    bool IsOffered =>
        _TutorialSecondGO.IsCompleted || !new Price(SaveGame.singleton._Gameplay._StartLocation.GetPrice()).IsAffordable;

    public void SetVisible(bool visible) => _Fader.SetState(visible && IsOffered);

    public void OnPointerClick() => EventPressed.FastInvoke();
}
