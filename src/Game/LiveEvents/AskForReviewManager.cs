namespace Kroxy.LiveEvents;

/// <summary>Sends the player to the store's page to rate the game, once for every version.</summary>
public static class AskForReviewManager
{
    const string Key = "RatedVersion";

    public static string Version => AppInfo.VersionText;

    public static bool IsAvailable => Backend.Deployment.HasStoreLink && Preferences.GetString(Key) != Version;

    public static void AskForReview()
    {
        Device.OpenStorePage();
        Preferences.SetString(Key, Version);
    }
}
