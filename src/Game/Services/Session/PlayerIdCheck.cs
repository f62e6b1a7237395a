using System.Text.Json;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>
/// Makes sure that the stored id comes from the database that answers now. In another one it would name nobody, or somebody
/// else, so it is dropped.
/// </summary>
sealed class PlayerIdCheck : Component
{
    const string MarkKey = "Login_Database";

    /// <summary>The flag says that the id was dropped.</summary>
    public event Action<bool>? EventChecked;

    readonly NetTransporterContainer m_pRequests = new();
    RequestRepeater m_pAsking = null!;

    public bool HasPassed => !m_pAsking.IsPending;

    /// <summary>Whenever the services may have changed hands.</summary>
    public void Begin()
    {
        if (HasPassed) m_pAsking.Begin();
    }

    protected override void OnCreated()
    {
        m_pAsking = Object.Add(new RequestRepeater(() => m_pRequests.Add(NetTransporter.SendData("get_mark", "{}", EvAnswered))));
        HerokuSocketClient.EventConnectionClosed.Listen(this, Begin);
        Begin();
    }

    protected override void OnDestroyed() => m_pRequests.OnDestroyed();

    static string? MarkIn(string body)
    {
        try { return Envelope.Read<DatabaseMark>(body).Mark; }
        catch (JsonException) { return null; }
    }

    void EvAnswered(TNetTransporter request, bool ok, string? body)
    {
        m_pRequests.Remove(request);
        if (!TNetTransporter.IsAccepted(ok, body) || MarkIn(body) is not { } mark) return;
        bool isStranger = HerokuSessionManager.HerokuId > 0 && Preferences.GetString(MarkKey, mark) != mark;
        if (isStranger) HerokuSessionManager.HerokuId = 0;
        Preferences.SetString(MarkKey, mark);
        m_pAsking.Done();
        EventChecked?.Invoke(isStranger);
    }
}
