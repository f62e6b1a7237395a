namespace Kroxy.Mentor;

/// <summary>An arrow or a hand that shows what to do next. It fades in by itself, and is gone once it has faded out.</summary>
public sealed class KroxyTutorialArrow : Component
{
    public ObjectInOutGroup _Fader = null!;

    public void Show() => _Fader.StartTransitionIn();

    public void Hide()
    {
        if (IsShown) _Fader.StartTransitionOut();
        else Destroy(Object);
    }

    protected override void OnCreated()
    {
        _Fader.Replay();
        _Fader.EventTransitionOutCompleted += _ => Destroy(Object);
    }

    // A fade stands still while its screen is hidden, and would be seen to end on the player's return.
    protected override void OnHidden()
    {
        if (_Fader.IsInState(ObjectInOutGroup.EState.TRANSITION_OUT)) Destroy(Object);
    }
}
