namespace Kroxy.Content;

/// <summary>The managers that tie the game to its services and to the computer around it.</summary>
public static class Online
{
    /// <summary>
    /// These come first in their scene: the age gate decides what the others may do, and the save needs the clock.
    /// </summary>
    public static void AddTo(Scene scene)
    {
        var ageGate = scene.Add(nameof(ParentalControl)).Add<ParentalControl>();
        scene.Add(nameof(SystemManager)).Add<SystemManager>();
        scene.Add(nameof(HerokuSessionManager)).Add<HerokuSessionManager>();
        scene.Add(nameof(TimeManager)).Add(new TimeManager { _CheckNewDay = Shared.CheckNewDay });
        scene.Add(nameof(RemoteSettingsLoader)).Add(SettingsLoader());
        scene.Add(nameof(NotificationsManager)).Add(Reminders.Manager());

        // Below the gate, so that it outlives a restart with it: the gate of a reloaded scene switches nothing on.
        ageGate._SocialManager = ageGate.Object.Add(nameof(PushNotifications), active: false);
        ageGate._SocialManager.Add(new PushNotifications { _Provider = new PushNotifications_Standalone() });
        ShopContent.AddManagers(scene, ageGate);
        LeagueContent.AddManagers(scene);
    }

    static RemoteSettingsLoader SettingsLoader() => new()
    {
        _Gameplay = Shared.Gameplay,
        _Achievements = Shared.Gameplay._Achivements,
        _TicketBooth = Economy.One<TicketBoothSO>(),
        _SpecialEvent_WinterActive = Shared.Christmas,
        _SpecialEvent_HalloweenActive = Shared.Halloween,
    };
}
