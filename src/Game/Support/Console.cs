using Kroxy.Wire;

namespace Kroxy.Support;

/// <summary>The player's end of the support console.</summary>
public static class Console
{
    /// <summary>Fetches the file that support may have left. It then waits behind a button of the settings.</summary>
    public static void GetSave()
    {
        // The service hands a file over only once, so it must not land on one that is still waiting.
        if (HerokuSessionManager.HerokuId <= 0 || SupportDelivery.IsWaiting) return;
        var request = new SupportParcel(HerokuSessionManager.DinoId, null, null);
        NetTransporter.SendDataConsole("get_support_file", Envelope.Write(request), EvAnswered);
    }

    static void EvAnswered(TNetTransporter request, bool ok, string? body)
    {
        if (TNetTransporter.IsAccepted(ok, body)) Preferences.SetString(SupportDelivery.Key, body);
    }
}
