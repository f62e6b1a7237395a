/*
 * Slides the button in while KroxyParkGiftsManager counts gifts in the park and out once there are
 * none. A press only raises EventPressed, and the marker stays until the player closes the gift
 * dialog.
 */
namespace Kroxy.Social;

/// <summary>Shows while gifts of friends lie in the park, with an exclamation mark for a new sender.</summary>
public sealed class KroxyTopPanelGift : KroxyTopPanelButton
{
    public static QelEvent EventPressed;

    public ObjectInOutGroup _InOut = null!;
    public SceneObject _Marker = null!;

    public override void OnPointerDown() => EventPressed.FastInvoke();

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyParkGiftsManager.EventLoadGiftsSuccess.Listen(this, EvGiftsLoaded);
        KroxyParkGiftsManager.EventGiftCollected.Listen(this, (gifts, _) =>
        {
            // The manager lowers NumGifts before it raises this event, so 0 means that the last
            // gift has just been opened.
            if (gifts.NumGifts == 0) _InOut.StartTransitionOut();
        });
        DialogParkGiftInfo.EventButtonClosePresse.Listen(this, () => _Marker.SetActive(false));
    }

    void EvGiftsLoaded(KroxyParkGiftsManager gifts)
    {
        _Marker.SetActive(gifts.HasNewGift);
        if (gifts.NumGifts > 0) _InOut.StartTransitionIn();
        else _InOut.StartTransitionOut();
    }
}
