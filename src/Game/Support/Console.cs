using Kroxy.Wire;

namespace Kroxy.Support;

/// <summary>
/// The support console: the forms with which those who look after the services help a player. The game itself only asks it for
/// the files that they have left.
/// </summary>
public sealed class Console : Component
{
    public const string SceneName = "Console";

    /// <summary>Fetches the file that support may have left. It then waits behind a button of the settings.</summary>
    public static void GetSave()
    {
        if (HerokuSessionManager.HerokuId <= 0) return;
        var request = new SupportParcel(HerokuSessionManager.DinoId, null, SupportDelivery.LastKey);
        NetTransporter.SendDataConsole("get_support_file", Envelope.Write(request), EvAnswered);
    }

    /// <summary>Forgets everything that this profile has stored, its own park too.</summary>
    public static void Clear()
    {
        SaveGame.DeleteSave();
        OnRestart();
    }

    public static void OnRestart() => Scenes.Replace(SceneName);

    /// <summary>Starts the game as a player does.</summary>
    public static void NormalStart() => Scenes.Replace(RodoUI.SceneName);

    protected override void OnCreated()
    {
        SceneManagementExtension.LoadCommonScenes();
        ParcelPage.Forget();
    }

    static void EvAnswered(TNetTransporter request, bool ok, string? body)
    {
        if (TNetTransporter.Read<SupportParcel>(ok, body) is { } parcel) SupportDelivery.Receive(parcel.File, parcel.Key);
    }
}
