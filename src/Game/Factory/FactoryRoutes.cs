namespace Kroxy.Factory;

/// <summary>The ways into the factory and out of it.</summary>
public sealed class FactoryRoutes : Component
{
    protected override void OnCreated()
    {
        ParkFactoryButton.EventBtnPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Factory));
        ParkFactoryButton.EventBtnPressedLocked.Listen(this, () => DialogManager.ShowMentor("ID_MENTOR_FACTORY_LOCKED"));
        FactoryPage.EventClose.Listen(this, () => KroxyParkFader.GoTo(Place.Park));
    }
}
