/*
 * Ties the dig site's events to what they lead to. OnCreated does all the listening: a button
 * press opens its dialog, initialised with the sender, and a wish to leave or dig again goes
 * through Go.
 */
namespace Kroxy.DigSite;

/// <summary>The dialogs of the field in which bones are dug up, and the events that open them.</summary>
public sealed class DigSiteRoutes : Component
{
    public static readonly Route DigSiteBuyTools = new("DialogDigSiteBuyTools");
    public static readonly Route DigSiteExit = new("DialogDigSiteExit");

    protected override void OnCreated()
    {
        // The upper bound is exclusive, so each completed load draws 0 to 4.
        Loader.EventLoaderCompleted.Listen(this, () => KroxyDigSitePage.m_nNextGameWithOneBox = Dice.Range(0, 5));
        KroxyDigSiteButtonBuyTools.EventPressed.Listen(this, button =>
            DigSiteBuyTools.Open<DialogDigSiteBuyTools>(it => it.InitDialog(button)));
        KroxyDigSitePage.EventButtonExitPressed.Listen(this, page =>
            DigSiteExit.Open<DialogDigSiteExit>(it => it.InitDialog(page)));
        KroxyDigSitePage.EventReturnToPark.Listen(this, _ => Go(Place.Park));
        KroxyDigSitePage.EventDigAgain.Listen(this, _ => Go(Place.DigSite));
    }

    void Go(Place place) => StartRoutine(KroxyParkFader.GoAfterDialogs(this, place));
}
