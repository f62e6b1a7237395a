namespace Kroxy.UI;

/// <summary>The strip of counters and buttons over the game: shows, hides and locks all of them at once.</summary>
public abstract class KroxyTopPanel : Component
{
    public static QelEvent<bool> EventSetEnabled;

    public QelEvent EventDisabled, EventEnabled;

    public ObjectInOutGroup _Fader = null!;

    /// <summary>Writing it fades the panel in or out. On its way out it takes no presses: the shop would open over a battle.</summary>
    public bool Visible
    {
        get => _Fader.IsInState(ObjectInOutGroup.EState.IN) || _Fader.IsInState(ObjectInOutGroup.EState.TRANSITION_IN);
        set
        {
            TakePresses(value);
            _Fader.StartTransition(value);
        }
    }

    /// <summary>Asks the top panel, if there is one, to take presses or not.</summary>
    public static void SetEnabled(bool enabled) => EventSetEnabled.FastInvoke(enabled);

    /// <summary>Shows or hides at once.</summary>
    public void SetVisible(bool visible)
    {
        TakePresses(visible);
        _Fader.SetState(visible);
    }

    public void DisableTopPanel() => EventDisabled.FastInvoke();
    public void EnableTopPanel() => EventEnabled.FastInvoke();

    void TakePresses(bool takes) => _Fader.Object.Get<Group>()?.TakesPointer = takes;
}
