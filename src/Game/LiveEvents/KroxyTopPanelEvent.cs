/*
 * Follows the park's special events and keeps the current one for the button. Activation stores
 * the event and fades the button in; completion or deactivation clears it and fades the button
 * out. A press hides the marker and hands the event to the listeners of EventPressed.
 */
namespace Kroxy.LiveEvents;

/// <summary>Shows while a park event runs, with an exclamation mark until the player has asked what it is about.</summary>
public sealed class KroxyTopPanelEvent : KroxyTopPanelButton
{
    public static QelEvent<ZooEventsSO> EventPressed;

    public SceneObject _Marker = null!;
    public ObjectInOutGroup _Fader = null!;

    ZooEventsSO? m_pSelectedEvent;
    bool m_bSelectedEventPressed;

    public override void OnPointerDown()
    {
        if (m_pSelectedEvent is null) return;
        _Marker.SetActive(false);
        m_bSelectedEventPressed = true;
        EventPressed.FastInvoke(m_pSelectedEvent);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyParkSpecialEventsManager.EventInitCompleted.Listen(this, EvKroxyParkSpecialEventsManagerInitCompleted);
        KroxyParkSpecialEventsManager.EventSpecialEventActivated.Listen(this, EvEventActivated);
        KroxyParkSpecialEventsManager.EventSpecialEventDeactivated.Listen(this, EvEventEnded);
        KroxyParkSpecialEventsManager.EventSpecialEventCompleted.Listen(this, EvEventEnded);
    }

    // The panel outlives the park, and not every event does.
    void EvKroxyParkSpecialEventsManagerInitCompleted(KroxyParkSpecialEventsManager manager)
    {
        m_pSelectedEvent = manager.SelectedEvent;
        if (m_pSelectedEvent is null) _Fader.SetStateOut();
    }

    void EvEventActivated(ZooEventsSO parkEvent, bool reactivated)
    {
        m_pSelectedEvent = parkEvent;
        // A new event passes false and clears the flag, so the marker shows again; a reactivated
        // one passes true and keeps it, so an event already pressed stays unmarked.
        m_bSelectedEventPressed &= reactivated;
        _Fader.StartTransitionIn();
        _Marker.SetActive(!m_bSelectedEventPressed);
    }

    void EvEventEnded(ZooEventsSO parkEvent)
    {
        // From here on OnPointerDown ignores presses, even while the button is still fading out.
        m_pSelectedEvent = null;
        _Fader.StartTransitionOut();
    }
}
