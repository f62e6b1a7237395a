namespace Kroxy.Startup;

/// <summary>
/// What the navigator announces. "Fade in" is the moment the screen is covered and the old scenes still live; "fade out" is
/// the moment it is open again.
/// </summary>
public abstract class FaderEvents : Component
{
    /// <summary>A journey sets off, has covered the screen, has opened it again: for screens, save and music.</summary>
    public static QelEvent<Journey> EventJourneyBegan, EventJourneyCovered, EventJourneyOpened;

    /// <summary>The same moments, once those are done with it: for whoever acts on one way.</summary>
    public static QelEvent<Journey> EventFadeInCompleted, EventFadeOutCompleted;

    /// <summary>The screen begins to open.</summary>
    public static QelEvent<Journey> EventFadeOutStart;

    /// <summary>Raised first of all whenever the screen is covered or open again.</summary>
    public static QelEvent<KroxyParkFader> EventTransitionInCompleted, EventTransitionOutCompleted;

    public static void WhenCovered(Component owner, Place from, Place to, Action then) =>
        EventFadeInCompleted.Listen(owner, On(from, to, then));

    public static void WhenOpened(Component owner, Place from, Place to, Action then) =>
        EventFadeOutCompleted.Listen(owner, On(from, to, then));

    static Action<Journey> On(Place from, Place to, Action then) => journey =>
    {
        if (journey.From == from && journey.To == to) then();
    };
}
