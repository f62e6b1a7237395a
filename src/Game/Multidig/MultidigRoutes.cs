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
        KroxyParkCellObject_Multidig.EventPressed.Listen(this, MultiDig.Open);
        DialogMultiDig.EventStartMultidig.Listen(this, () => KroxyParkFader.GoTo(Place.Multidig));
    }
}
