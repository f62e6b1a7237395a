using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>
/// Makes sure that the stored id comes from the database that answers now, and is this profile's there. Otherwise it would name
/// nobody, or somebody else, so it is dropped.
/// </summary>
sealed class PlayerIdCheck : Component
{
    const string MarkKey = "Login_Database";

    /// <summary>The flag says that the id was dropped.</summary>
    public event Action<bool>? EventChecked;

    readonly NetTransporterContainer m_pRequests = new();
    RequestRepeater m_pAsking = null!;

    int m_nAsked;

    public bool HasPassed => !m_pAsking.IsPending;

    /// <summary>In this run the player has lost an id, and with it friends.</summary>
    public bool HasLostFriends { get; private set; }

    /// <summary>Whenever the services may have changed hands.</summary>
    public void Begin()
    {
        if (HasPassed) m_pAsking.Begin();
    }

    protected override void OnCreated()
    {
        m_pAsking = Object.Add(new RequestRepeater(Ask));
        HerokuSocketClient.EventConnectionClosed.Listen(this, Begin);
        Begin();
    }

    protected override void OnDestroyed() => m_pRequests.OnDestroyed();

    void Ask()
    {
        m_nAsked = HerokuSessionManager.HerokuId;
        var question = new IdQuestion(m_nAsked, Preferences.GetString(Backend.KeyHere(MarkKey)));
        m_pRequests.Add(NetTransporter.SendData("get_mark", Envelope.Write(question), EvAnswered));
    }

    void EvAnswered(TNetTransporter request, bool ok, string? body)
    {
        m_pRequests.Remove(request);
        if (TNetTransporter.Read<DatabaseMark>(ok, body) is not { Mark: not null } answer) return;
        // A sign-in may have brought another id meanwhile, of which this says nothing.
        bool isStranger = !answer.IsYours && m_nAsked > 0 && m_nAsked == HerokuSessionManager.HerokuId;
        if (isStranger) Drop();
        Preferences.SetString(Backend.KeyHere(MarkKey), answer.Mark);
        m_pAsking.Done();
        EventChecked?.Invoke(isStranger);
    }

    void Drop()
    {
        Log.Warning($"PlayerIdCheck -> The services no longer know player {m_nAsked}, who has to add all friends again.");
        HerokuSessionManager.HerokuId = 0;
        HasLostFriends |= HerokuFriends.HadAny;
    }
}
