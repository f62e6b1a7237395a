namespace Kroxy.Services;

/// <summary>The store's page, to which the player is sent once for every version to rate the game.</summary>
public static class StoreReview
{
    const string VersionKey = "RateUsVersion", AskedKey = "AskForReview";

    /// <summary>There is a store, and the player has not been sent there with this version.</summary>
    public static bool IsAvailable
    {
        get => Backend.Deployment.HasStoreLink && Preferences.GetString(VersionKey) != AppInfo.VersionText;
        set => Preferences.SetString(VersionKey, value ? "" : AppInfo.VersionText);
    }

    /// <summary>The player has been sent there with any version, and is never asked again.</summary>
    public static bool IsActivated
    {
        get => Preferences.GetInt(AskedKey) > 0;
        set => Preferences.SetInt(AskedKey, value ? 1 : 0);
    }

    public static void Open()
    {
        Device.OpenStorePage();
        (IsActivated, IsAvailable) = (true, false);
    }
}
