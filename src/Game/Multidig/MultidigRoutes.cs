/*
 * Joins the events of the park, the island pages and the dialogs to whatever comes next, a dialog
 * or another place, so that the senders need not know it. OnCreated makes the subscriptions in two
 * groups, one for the local islands and one for the race. Where the next dialog needs its sender,
 * the handler hands it over through InitDialog as it opens.
 */
namespace Kroxy.Multidig;

/// <summary>The dialogs of the islands and the digging race, and the events that open them.</summary>
public sealed class MultidigRoutes : Component
{
    public static readonly Route MultiDig = new("DialogMultiDig");
    public static readonly Route MultiDigLocal = new("DialogMultiDigLocal");
    public static readonly Route MultidigLocked = new("DialogMultidigLocked");
    public static readonly Route MultidigExit = new("DialogMultidigExit");
    public static readonly Route SpeedUpMultidigLocal = new("DialogSpeedUpMultidigLocal");

    protected override void OnCreated()
    {
        ConnectIslands();
        ConnectRace();
    }

    void ConnectIslands()
    {
        KroxyDigSiteSelector_LocationPortal.EventPressed.Listen(this, _ => MultiDigLocal.Open());
        DialogMultiDigLocal.EventStartMultidigLocal.Listen(this, () => KroxyParkFader.GoTo(Place.MultidigLocal));
        DialogMultiDigLocal.EventSpeedUpPressed.Listen(this, dialog =>
            SpeedUpMultidigLocal.Open<DialogSpeedUpMultidigLocal>(it => it.InitDialog(dialog)));
        IslandPage.EventButtonExitPressed.Listen(this, page =>
            MultidigExit.Open<DialogMultidigExit>(it => it.InitDialog(page)));
        DialogMultidigExit.EventButtonReturnToParkPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Park));
    }

    /// <summary>
    /// A press on the pier raises at most one of its four events, so either the race dialog opens
    /// or a single refusal.
    /// </summary>
    void ConnectRace()
    {
        KroxyParkCellObject_Multidig.EventPressed.Listen(this, MultiDig.Open);
        KroxyParkCellObject_Multidig.EventPressedLocked.Listen(this, () => Refuse(notice => notice.InitDialogLocked()));
        KroxyParkCellObject_Multidig.EventPressedNeedUpdate.Listen(this, () => Refuse(notice => notice.InitDialogNeedUpdate()));
        KroxyParkCellObject_Multidig.EventPressedUnderMaintnance.Listen(this,
            () => Refuse(notice => notice.InitDialogUnderMaintenance()));
        // Raised once the dialog has finished hiding; the seat and its price were saved before
        // that.
        DialogMultiDig.EventStartMultidig.Listen(this, () => StartRoutine(KroxyParkFader.GoAfterDialogs(this, Place.Multidig)));
    }

    static void Refuse(Action<DialogMultiplayerLocked> reason) => MultidigLocked.Open(reason);
}
