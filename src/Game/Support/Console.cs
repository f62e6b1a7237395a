using Kroxy.Wire;

namespace Kroxy.Support;

/// <summary>The player's end of the support console.</summary>
public static class Console
{
    /// <summary>Fetches the next file that support may have left. It then waits behind a button of the settings.</summary>
    public static void GetSave()
    {
        if (HerokuSessionManager.HerokuId <= 0 || SupportDelivery.IsWaiting) return;
        var request = new SupportParcel(HerokuSessionManager.DinoId, null, SupportDelivery.LastKey);
        NetTransporter.SendDataConsole("get_support_file", Envelope.Write(request), EvAnswered);
    }

    static void EvAnswered(TNetTransporter request, bool ok, string? body)
    {
        if (TNetTransporter.Read<SupportParcel>(ok, body) is { } parcel) SupportDelivery.Receive(parcel.File, parcel.Key);
    }
}
