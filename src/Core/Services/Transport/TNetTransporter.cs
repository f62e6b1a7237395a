using System.Diagnostics.CodeAnalysis;
using System.Net.Http.Headers;
using System.Text.Json;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>Gets the outcome of a request on the main thread. A service's "fail" counts as an answer: ok is true.</summary>
public delegate void TransportCallback(TNetTransporter transporter, bool ok, string? body);

/// <summary>One request to a web service: an object that outlives its scene, delivers one outcome, and is gone.</summary>
public abstract class TNetTransporter : Component
{
    /// <summary>The body of a failure when nothing was sent for want of a connection.</summary>
    public const string NotReachable = "InternetReachability = NotReachable";

    public string _Destination = "";
    public string _Data = "";
    public string _Type = "";
    public string _ID = "";
    public string _URL = "";

    protected TransportCallback? m_pOnCompleteCallback;
    (bool Ok, string? Body)? m_pCompletion;
    CancellationTokenSource? m_pCancellationTokenSource;

    /// <summary>Sent with the key of those who look after the services.</summary>
    protected bool IsFromStaff { get; init; }

    /// <summary>For what is sent as the window closes or is minimised, when there may be no next frame to wait for.</summary>
    public bool DeliversWhilePaused { get; set; }

    /// <summary>Whether an outcome is worth reading: it arrived, and is neither empty nor a refusal.</summary>
    public static bool IsAccepted(bool ok, [NotNullWhen(true)] string? body) =>
        ok && body is not (null or "" or Envelope.Refusal);

    /// <summary>What the service has answered; none if it has not, would not, or cannot be understood.</summary>
    public static T? Read<T>(bool ok, string? body) where T : class
    {
        if (!IsAccepted(ok, body)) return null;
        try { return Envelope.Read<T>(body); }
        catch (JsonException failure)
        {
            Log.Warning($"TNetTransporter -> {failure.Message}");
            return null;
        }
    }

    public static string Encrypt(string plainText, string keyString) => Envelope.Encrypt(plainText, keyString);

    /// <summary>Starts the request.</summary>
    public abstract void Post();

    /// <summary>The request runs to its end, but calls nobody.</summary>
    public void ClearOnCompleteHandler() => m_pOnCompleteCallback = null;

    /// <summary>Records the outcome; the next frame delivers it.</summary>
    public void OnComplete(bool status, string? data) => m_pCompletion = (status, data);

    public void Terminate() => Destroy(Object);

    protected override void OnCreated() => Object.SurviveLoads();

    protected override void Tick()
    {
        if (m_pCompletion is var (ok, body)) Deliver(ok, body);
    }

    protected override void OnDestroyed() => m_pCancellationTokenSource?.Cancel();

    /// <summary>Fills in the request and starts it.</summary>
    protected void Launch(string url, string destination, string data, bool encrypt, TransportCallback? callback)
    {
        _URL = url;
        _Destination = destination;
        _Data = encrypt ? Encrypt(data, Backend.Deployment.BodyKey) : data;
        _Type = encrypt ? Envelope.EncryptedType : Envelope.PlainType;
        m_pOnCompleteCallback = callback;
        Post();
    }

    protected void PostData(TimeSpan timeout, string? charset)
    {
        var cancellation = m_pCancellationTokenSource = new CancellationTokenSource(timeout);
        var type = new MediaTypeHeaderValue(_Type, charset);
        var request = Backend.Post(_URL + _Destination, _Data, type, IsFromStaff, cancellation.Token);
        MainThread.After(request, () =>
        {
            m_pCancellationTokenSource = null;
            cancellation.Dispose();
            EvAnswered(request.Result);
            if (DeliversWhilePaused && App.IsPaused) Tick();
        });
    }

    /// <summary>Decides what outcome an answer is.</summary>
    protected abstract void EvAnswered(Backend.Answer answer);

    /// <summary>Whether anybody is still there for this outcome.</summary>
    protected abstract bool IsAwaited(bool ok);

    protected void Deliver(bool ok, string? body)
    {
        try
        {
            if (IsAwaited(ok)) m_pOnCompleteCallback?.Invoke(this, ok, body);
        }
        catch (Exception failure)
        {
            Log.Error($"Transport error: {failure.Message}");
        }
        m_pCompletion = null;
        ClearOnCompleteHandler();
        Terminate();
    }
}
