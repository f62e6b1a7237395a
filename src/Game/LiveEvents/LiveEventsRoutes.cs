namespace Kroxy.LiveEvents;

/// <summary>The dialogs of timed events, the hidden explorer and the seasons' guests, and the events that open them.</summary>
public sealed class LiveEventsRoutes : Component
{
    public static readonly Route ParkSpecialEvent = new("DialogParkSpecialEvent");
    public static readonly Route ParkSpecialEventCompleted = new("DialogParkSpecialEventCompleted");
    public static readonly Route EventTobbelPressed = new("DialogEventTobbelPressed") { Delay = 1.2f };
    public static readonly Route EventTobbelCompleted = new("DialogEventTobbelCompleted") { Delay = 1.2f };
    public static readonly Route Anniversary = new("DialogAnniversary");
    public static readonly Route Santa = new("DialogSanta");
    public static readonly Route RateUs = new("DialogRateUs");

    protected override void OnCreated()
    {
        KroxyTopPanelEvent.EventPressed.Listen(this, running =>
            ParkSpecialEvent.Open<DialogParkSpecialEvent>(it => it.InitDialog(running)));
        DialogParkSpecialEvent.EventButtonClosePressed.Listen(this, EvEventExplained);
        KroxyParkSpecialEventsManager.EventSpecialEventCompleted.Listen(this, solved => StartRoutine(ShowReward(solved)));

        // Without his word after a find, nobody would know that it counts for something.
        KroxyParkTobbelManager.EventDiscovered.Listen(this, hunt =>
            EventTobbelPressed.Open<DialogEventTobbelPressed>(it => it.InitDialog(hunt)));
        KroxyParkTobbelManager.EventCompleted.Listen(this, hunt =>
            EventTobbelCompleted.Open<DialogEventTobbelCompleted>(it => it.InitDialog(hunt)));

        SpecialEventAnniversaryPlayer.EventCakePressed.Listen(this, cake =>
            Anniversary.Open<DialogAnniversary>(it => it.InitDialog(cake.AnniversaryYear)));
        KroxyHumanSanta.EventPressed.Listen(this, _ => Santa.Open<DialogSanta>(it => it.InitDialog()));
        KroxyHumanProfessor.EventRateUsPressed.Listen(this, _ => RateUs.Open());
        AskForReviewManager.EventDeveloperGiftCollected.Listen(this, RateUs.Open);
    }

    /// <summary>Who has caught the runaway may be through the next door before it is back.</summary>
    static IEnumerator<Wait> ShowReward(ZooEventsSO solved)
    {
        yield return KroxyParkFader.Arrival;
        ParkSpecialEventCompleted.Open<DialogParkSpecialEventCompleted>(it => it.InitDialog(solved));
    }

    static void EvEventExplained(ZooEventsSO running)
    {
        if (running.HasMinigame) KroxyParkFader.GoTo(Place.MinigameCorrectDinoShadow);
    }
}
