using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>
/// Spare: <c>TransportTests</c> prove the same. Shows makers that an answer for a destroyed
/// receiver reaches nobody: the picture must stay.
/// </summary>
public sealed class TestNetTransporter : Component
{
    public SpriteRenderer _Display = null!;

    protected override void OnStarted()
    {
        NetTransporter.SendData("get_alias", Envelope.Write(new PlayerId(1000)), EvAliasRetrieved);
        Destroy(Object);
    }

    protected override void OnDestroyed() => Log.Info("TestNetTransporter -> On Destroy");

    void EvAliasRetrieved(TNetTransporter transporter, bool ok, string? body)
    {
        Log.Info($"TestNetTransporter 1 -> EvAliasRetrieved -> strData = {body}");
        _Display.Sprite = null;
        Log.Info($"TestNetTransporter 2 {new string('-', 69)}");
    }
}
