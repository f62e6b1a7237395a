namespace Kroxy.DinoHome;

/// <summary>The way out of the dinosaurs' home, and the one to its dialog.</summary>
public sealed class DinoHomeRoutes : Component
{
    public static readonly Route LockedDinoDecoration = new("DialogLockedDinoDecoration");

    protected override void OnCreated()
    {
        DinoHomeButtonBack.EventButtonPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Park));
        DinoHomeMenuSelector_DecorationBtn.EventLockedDecorationPressed.Listen(this, _ => LockedDinoDecoration.Open());
    }
}
