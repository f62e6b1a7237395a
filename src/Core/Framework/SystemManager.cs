using System.Net.NetworkInformation;

namespace Kroxy.Framework;

/// <summary>
/// Keeps the game's picture of its connection. On a desktop "the internet" is the way to the game's own services.
/// </summary>
public sealed class SystemManager : TSingleton<SystemManager>
{
    const float SecondsBetweenPollsOnline = 2;
    const float SecondsBetweenPollsOffline = 0.3f;

    /// <summary>Raised with the new value whenever <see cref="IsInternetConnection"/> flips.</summary>
    public static event Action<bool>? EventInternetConnectionChanged;

    /// <summary>What the last poll found; false until the end of the manager's first frame.</summary>
    public static bool IsInternetConnection { get; private set; }

    /// <summary>Looks now.</summary>
    public static bool IsConnected => Backend.Link.IsReachable;

    /// <summary>How many pictures a second the game asks for. Its time moves in steps of 1/60 s whatever this says.</summary>
    public static int targetFrameRate { get => App.PicturesPerSecond; set => App.PicturesPerSecond = value; }

    /// <summary>Whether a host answers one ping. The caller waits for it, for up to five seconds.</summary>
    public static bool Ping(string host)
    {
        try
        {
            using var ping = new Ping();
            return ping.Send(host).Status == IPStatus.Success;
        }
        catch (Exception failure) when (failure is PingException or ArgumentException or PlatformNotSupportedException)
        {
            Log.Warning($"Ping: {failure.Message}");
            return false;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        DontDestroyOnLoad();
        HerokuSocketClient.EventSocketStateChanged += EvSocketStateChanged;
        StartRoutine(RefreshInternetConnection());
    }

    protected override void OnAppPaused(bool paused)
    {
        if (!paused) StartRoutine(RefreshAfterResume());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        HerokuSocketClient.EventSocketStateChanged -= EvSocketStateChanged;
    }

    static void Poll()
    {
        bool connected = IsConnected;
        if (connected == IsInternetConnection) return;
        IsInternetConnection = connected;
        if (!connected) Log.Warning("SystemManager -> The services are out of reach. The park carries on offline.");
        Log.Guard(() => EventInternetConnectionChanged?.Invoke(IsInternetConnection));   // a listener must not end the poll
    }

    static IEnumerator<Wait> RefreshInternetConnection()
    {
        yield return Wait.EndOfFrame;
        while (true)
        {
            Poll();
            yield return Wait.Seconds(IsInternetConnection ? SecondsBetweenPollsOnline : SecondsBetweenPollsOffline);
        }
    }

    static IEnumerator<Wait> RefreshAfterResume()
    {
        yield return Wait.EndOfFrame;
        Poll();
    }

    void EvSocketStateChanged(bool opened) => Poll();
}
