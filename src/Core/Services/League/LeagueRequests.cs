using System.Text.Json;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>A manager's questions to the league. Their answers come while the manager lives.</summary>
public sealed class LeagueRequests
{
    readonly NetTransporterContainer m_pUnderWay = new();

    /// <summary>After a failure, a refusal or an answer that cannot be read, the handler gets none.</summary>
    public void Ask<TAnswer>(string destination, object message, Action<TAnswer?> handler) where TAnswer : class =>
        m_pUnderWay.Add(NetTransporter.SendDataLeague(destination, Envelope.Write(message), (request, ok, body) =>
        {
            m_pUnderWay.Remove(request);
            handler(TNetTransporter.IsAccepted(ok, body) ? Read<TAnswer>(destination, body) : null);
        }));

    public void OnDestroyed() => m_pUnderWay.OnDestroyed();

    static TAnswer? Read<TAnswer>(string destination, string body) where TAnswer : class
    {
        try { return Envelope.Read<TAnswer>(body); }
        catch (JsonException failure)
        {
            Log.Warning($"LeagueRequests -> {destination}: {failure.Message}");
            return null;
        }
    }
}
