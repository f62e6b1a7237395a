/*
 * Takes the server's web requests: Receive turns away whoever lacks the token, then hands a web
 * socket to Attend or a POST to Answer. Answer reads the whole body, applies the trial switches
 * and calls Handle, which decrypts if need be, asks modules.Routes for the answer and turns
 * failures into a refusal. GuestOf tells other computers from the server's own; body limits, rooms
 * and staff rights depend on it. All visits share one semaphore for large bodies.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Kroxy.Server;

/// <summary>Checks who is asking, opens the envelope, and passes the message to its handler.</summary>
sealed class FrontDesk(
    Modules modules, Deployment deployment, StaffKey staff, ServerOptions options, CancellationToken closing)
{
    /// <summary>No game sends more at once, and so none ever waits for its turn.</summary>
    const int LargestOfGames = 256 << 10;

    const int LargestOfGuests = 1 << 20, LargeBodiesAtOnce = 2;

    readonly RoomService m_pRooms = new();
    readonly SemaphoreSlim m_pLargeBodies = new(LargeBodiesAtOnce);

    public async Task Receive(HttpContext visit)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(visit.RequestAborted, closing);
        string path = visit.Request.Path.Value?.TrimStart('/') ?? "";
        bool isGuest = GuestOf(visit) is not null;
        // Has to come before the body is read, when the limit becomes fixed; for guests it
        // replaces the 8 MiB that GameServer sets.
        if (isGuest) visit.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = LargestOfGuests;
        // The first match decides, so the token comes before everything else. A body of up to
        // 262,144 bytes is answered at once; a larger one waits in InTurn, as does one without a
        // stated length, since null <= LargestOfGames is false.
        if (!ShowsToken(visit)) visit.Response.StatusCode = StatusCodes.Status401Unauthorized;
        else if (path == Roles.Rooms && isGuest) visit.Response.StatusCode = StatusCodes.Status403Forbidden;
        else if (path is Roles.Presence or Roles.Battles or Roles.Rooms && visit.WebSockets.IsWebSocketRequest)
            await Attend(visit, path, end.Token);
        else if (!HttpMethods.IsPost(visit.Request.Method)) visit.Response.StatusCode = StatusCodes.Status405MethodNotAllowed;
        else if (visit.Request.ContentLength <= LargestOfGames) await Answer(visit, path, end.Token);
        else await InTurn(() => Answer(visit, path, end.Token), end.Token);
    }

    /// <summary>Large bodies take many times their size in memory.</summary>
    async Task InTurn(Func<Task> answer, CancellationToken end)
    {
        // Stays outside the try: a wait that is cancelled has taken no place and must not release
        // one.
        await m_pLargeBodies.WaitAsync(end);
        try { await answer(); }
        finally { m_pLargeBodies.Release(); }
    }

    /// <summary>Whoever has come in by the open door keeps their place there from now on.</summary>
    bool ShowsToken(HttpContext visit)
    {
        bool isKnown = Same(visit.Request.Headers[Envelope.TokenHeader], deployment.Token);
        if (isKnown && visit.Features.Get<OpenDoor.Visitor>() is { } visitor) visitor.HasShownToken = true;
        return isKnown;
    }

    /// <summary>
    /// A missing header counts as empty text. For equal lengths the comparison takes the same time
    /// wherever the texts differ, so timing does not tell how much of a guess was right.
    /// </summary>
    static bool Same(string? offered, string secret) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(offered ?? ""), Encoding.UTF8.GetBytes(secret));

    /// <summary>Staff sit at the computer on which the services run.</summary>
    Caller CallerOf(HttpContext visit) => modules.Keys.CallerWith(visit.Request.Headers[Envelope.PlayerHeader]) with
    {
        Guest = GuestOf(visit),
        IsStaff = GuestOf(visit) is null && Same(visit.Request.Headers[Envelope.StaffHeader], staff.Value),
    };

    /// <summary>The other computer from which somebody has come in. The server's own has a door to itself.</summary>
    IPAddress? GuestOf(HttpContext visit)
    {
        var door = new IPEndPoint(visit.Connection.LocalIpAddress ?? IPAddress.None, visit.Connection.LocalPort);
        bool isAtHome = IPAddress.IsLoopback(door.Address) && !door.Equals(options.Listen);
        // Null means at home, so an unknown remote address becomes IPAddress.None and stays a
        // guest.
        return isAtHome ? null : visit.Connection.RemoteIpAddress ?? IPAddress.None;
    }

    async Task Attend(HttpContext visit, string path, CancellationToken end)
    {
        var settings = path == Roles.Battles ? Battles.LineSettings
            : new WebSocketAcceptContext { DangerousEnableCompression = true, KeepAliveTimeout = TimeSpan.FromSeconds(20) };
        using var socket = await visit.WebSockets.AcceptWebSocketAsync(settings);
        // Awaited here, because the socket is disposed as soon as this method ends.
        await (path switch
        {
            Roles.Battles => modules.Battles.Attend(socket, CallerOf(visit), end),
            Roles.Rooms => m_pRooms.Attend(socket, end),
            _ => modules.Presence.Attend(socket, CallerOf(visit), end),
        });
    }

    async Task Answer(HttpContext visit, string path, CancellationToken end)
    {
        using var reader = new StreamReader(visit.Request.Body);
        string body = await reader.ReadToEndAsync(visit.RequestAborted);
        bool encrypted = visit.Request.ContentType?.StartsWith(Envelope.EncryptedType, StringComparison.Ordinal) == true;

        var trial = options.Trial;
        bool hit = trial.Hit(Path.GetFileName(path));
        // A silent trial waits until the visitor leaves or the server stops; then the delay throws
        // and no handler runs.
        if (hit) await Task.Delay(trial.Silent ? Timeout.InfiniteTimeSpan : trial.Delay, end);

        visit.Response.ContentType = "text/plain; charset=utf-8";
        // A trial failure skips Handle, so the message has no effect.
        string answer = hit && trial.Fail ? Envelope.Refusal : Handle(path, body, encrypted, CallerOf(visit));
        await visit.Response.WriteAsync(answer, visit.RequestAborted);
    }

    string Handle(string path, string body, bool encrypted, Caller caller)
    {
        try
        {
            return modules.Routes.Answer(path, encrypted ? Envelope.Decrypt(body, deployment.BodyKey) : body, caller);
        }
        catch (Exception failure)
        {
            // Malformed JSON, for one, is refused without a report; an unexpected failure gets the
            // same refusal but also goes to options.Complain.
            bool sendersFault = failure is RefusalException or JsonException or FormatException or CryptographicException;
            if (!sendersFault) options.Complain($"FrontDesk -> {path}: {failure}");
            return Envelope.Refusal;
        }
    }
}
