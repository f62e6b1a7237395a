namespace Kroxy.Services;

/// <summary>The player's identity and web session, and the order in which the game hears of a pause.</summary>
public sealed class HerokuSessionManager : TSingleton<HerokuSessionManager>
{
    const string IdKey = "Login_HerokuId";
    const string GuidKey = "HK_UUID";

    /// <summary>The three events of a pause (true) or a resume (false), in this order.</summary>
    public static QelEvent<bool> EventPreOnApplicationPause, EventOnApplicationPause, EventPostOnApplicationPause;

    /// <summary>The game was minimised: the time to book reminders.</summary>
    public static QelEvent EventScheduleNotifications;

    /// <summary>The game is about to go back to the loader.</summary>
    public static QelEvent EventRestartRequested;

    /// <summary>The player's id on the server; below 1 while there is none.</summary>
    public static int HerokuId
    {
        get => Preferences.GetInt(IdKey);
        set => Preferences.SetInt(IdKey, value);
    }

    /// <summary>The code by which friends find the player; "Local" without an id.</summary>
    public static string DinoId => EncodeDinoID(HerokuId);

    /// <summary>Made once for a profile. It tells this profile's saves from those of the same account elsewhere.</summary>
    public static string PlayerGUID
    {
        get
        {
            if (Preferences.GetString(GuidKey) == "") Preferences.SetString(GuidKey, Guid.NewGuid().ToString());
            return Preferences.GetString(GuidKey);
        }
    }

    public static bool IsInternetConnection => SystemManager.IsInternetConnection;

    public static string EncodeDinoID(int id) => DinoIds.Encode(id, Backend.Deployment.DinoIdMask);

    /// <summary>-1 for a text that is no Dino ID.</summary>
    public static int DecodeDinoID(string? dinoId) => DinoIds.Decode(dinoId, Backend.Deployment.DinoIdMask);

    /// <summary>Replaces every scene with the loader.</summary>
    public static void RestartGame()
    {
        EventRestartRequested.FastInvoke();
        Scenes.Replace("Loader");
    }
}
