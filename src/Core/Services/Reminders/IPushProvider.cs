namespace Kroxy.Services;

/// <summary>A service that can reach this copy of the game with a message, under a token that it hands out.</summary>
public interface IPushProvider
{
    /// <summary>The provider's name to the game's push service.</summary>
    string Provider { get; }

    /// <summary>Raised on the main thread, while registration is on.</summary>
    event Action<string>? EventTokenReceived;

    void RegisterNotifications();
    void UnregisterNotifications();
}
