using System.Net;
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>The game's web services as the game sees them: the shared keys, and one HTTP client for every request.</summary>
public static class Backend
{
    const string PlayerKeyKey = "Login_Key";

    // Made by the first request, off the main thread. The token must reach neither a proxy nor the target of a redirect.
    static readonly Lazy<HttpClient> m_pHttpClient = new(() => new HttpClient(new SocketsHttpHandler
    {
        UseProxy = false,
        AllowAutoRedirect = false,
        SslOptions = { RemoteCertificateValidationCallback = (_, shown, _, errors) => Deployment.Trusts(shown, errors) },
    }));

    /// <summary>Set by the program before the first scene. Without one the game plays offline.</summary>
    public static IServiceLink Link { get => field ??= new NoLink(); set; }

    public static Deployment Deployment => Link.Deployment;

    /// <summary>The profile's own secret, made at its first use. It proves to the services who is playing.</summary>
    public static string PlayerKey
    {
        get
        {
            if (Preferences.GetString(KeyHere(PlayerKeyKey)) is { Length: > 0 } known) return known;
            return PlayerKey = RandomNumberGenerator.GetHexString(64);
        }
        set => Preferences.SetString(KeyHere(PlayerKeyKey), value);
    }

    /// <summary>
    /// Where the store keeps something that holds on this server only, such as the player's id. A household's server keeps its
    /// certificate when its address changes, and another may have the same address.
    /// </summary>
    public static string KeyHere(string key) => Deployment switch
    {
        { ServerAddress: "" } => key,
        { ServerFingerprint: "" } => $"{key} {Deployment.ServerAddress}",
        _ => $"{key} {Deployment.ServerFingerprint}",
    };

    /// <summary>What came back; status 0 if nothing did, and then the text says why.</summary>
    public readonly record struct Answer(HttpStatusCode Status, string Text);

    /// <summary>Posts on another thread, for the player or for support. The task never fails.</summary>
    internal static Task<Answer> Post(
        string path, string body, MediaTypeHeaderValue type, bool asStaff, CancellationToken cancel)
    {
        var (link, key, staffKey) = (Link, PlayerKey, asStaff ? Link.StaffKey : null);
        return MainThread.Aside(async () =>
        {
            try
            {
                if (await link.FindAsync(cancel) is not { } server) return new Answer(0, "No server is running.");
                using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(server, path));
                request.Headers.Add(Envelope.TokenHeader, link.Deployment.Token);
                request.Headers.Add(Envelope.PlayerHeader, key);
                if (staffKey is not null) request.Headers.Add(Envelope.StaffHeader, staffKey);
                request.Content = new StringContent(body, Encoding.UTF8, type);
                using var response = await m_pHttpClient.Value.SendAsync(request, cancel);
                return new Answer(response.StatusCode, await response.Content.ReadAsStringAsync(cancel));
            }
            catch (Exception failure)
            {
                return new Answer(0, failure.Message);
            }
        });
    }

    sealed class NoLink : IServiceLink
    {
        public Deployment Deployment { get; } = Deployment.Generate();
        public string? StaffKey => null;
        public bool IsReachable => false;

        public Task<Uri?> FindAsync(CancellationToken cancel) => Task.FromResult<Uri?>(null);
    }
}
