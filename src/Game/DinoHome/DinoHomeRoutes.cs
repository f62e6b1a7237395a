namespace Kroxy.DinoHome;

/// <summary>The ways into the dinosaurs' home and out of it, and the one to its dialog.</summary>
public sealed class DinoHomeRoutes : Component
{
    public static readonly Route LockedDinoDecoration = new("DialogLockedDinoDecoration");

    protected override void OnCreated()
    {
        KroxyParkCell_Cage.EventButtonLairPressed.Listen(this,
            (cage, guest) => KroxyParkFader.GoTo(Place.DinoLair, luggage: new LairVisit(cage, guest)));
        DinoHomeButtonBack.EventButtonPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Park));
        DinoHomeMenuSelector_DecorationBtn.EventLockedDecorationPressed.Listen(this, _ => LockedDinoDecoration.Open());
    }
}
