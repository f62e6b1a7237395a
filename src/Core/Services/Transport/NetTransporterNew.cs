using System.Net;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>
/// A request whose success is delivered only while its caller exists. An empty answer is a failure, and without a
/// connection the failure is delivered before the sending call returns.
/// </summary>
public sealed class NetTransporterNew : TNetTransporter
{
    public const string server_url = Roles.Multiplayer;
    public const string server_cloud_url = Roles.Main;

    public static TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(100);

    public SceneObject? _Caller;

    /// <summary>Sends plain JSON to the multiplayer service.</summary>
    public static NetTransporterNew Post(string destination, string data, SceneObject? caller, TransportCallback? callback) =>
        Create().Send(server_url, destination, data, caller, callback);

    /// <inheritdoc cref="Post(string, string, SceneObject?, TransportCallback?)"/>
    public static NetTransporterNew PostTemp(string destination, string data, SceneObject? caller, TransportCallback? callback) =>
        Post(destination, data, caller, callback);

    /// <summary>Sends encrypted JSON to the main service.</summary>
    public static NetTransporterNew PostCloud(
        string destination, string data, SceneObject? caller, TransportCallback? callback) =>
        Create().Send(server_cloud_url, destination, data, caller, callback);

    /// <summary>To the multiplayer service, for a sender that has no object.</summary>
    public static NetTransporterNew PostStatic(string destination, string data, TransportCallback? callback)
    {
        var transporter = Create();
        return transporter.Send(server_url, destination, data, transporter.Object, callback);
    }

    /// <summary>To the main service, for a sender that has no object.</summary>
    public static NetTransporterNew PostStaticCloud(string destination, string data, TransportCallback? callback)
    {
        var transporter = Create();
        return transporter.Send(server_cloud_url, destination, data, transporter.Object, callback);
    }

    public override void Post()
    {
        if (SystemManager.IsInternetConnection) PostData(Timeout, charset: "utf-8");
        else Deliver(false, NotReachable);
    }

    protected override void EvAnswered(Backend.Answer answer)
    {
        if (answer.Status == 0) Log.Warning($"NetTransporterNew -> {answer.Text}");
        bool ok = answer is { Status: HttpStatusCode.OK, Text.Length: > 0 };
        if (IsAlive) OnComplete(ok, ok ? answer.Text : null);
        else Deliver(false, null);
    }

    protected override bool IsAwaited(bool ok) => !ok || _Caller is { IsAlive: true };

    static NetTransporterNew Create()
    {
        string id = Convert.ToBase64String(Guid.NewGuid().ToByteArray());
        return new SceneObject($"Transporter {id}").Add(new NetTransporterNew { _ID = id });
    }

    NetTransporterNew Send(string url, string destination, string data, SceneObject? caller, TransportCallback? callback)
    {
        _Caller = caller;
        Launch(url, destination, data, encrypt: url == server_cloud_url, callback);
        return this;
    }
}
