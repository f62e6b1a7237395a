namespace Kroxy.Tutorials;

/// <summary>Points at what the player should tap next.</summary>
public sealed class KroxyTutorialArrow : Component
{
    public ObjectInOutGroup _InOut = null!;

    public void Show()
    {
        Object.SetActive(true);
        _InOut.SetStateOut();
        _InOut.StartTransitionIn();
    }

    public void Hide()
    {
        if (IsShown) _InOut.StartTransitionOut();
    }
}
