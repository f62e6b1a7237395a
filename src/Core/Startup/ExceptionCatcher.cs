/*
 * Turns log lines of level Error and above into reports to the services, from the component's
 * start until its destruction. HandleException filters them and drops repeats, Post sends, and the
 * container holds each request until its callback removes it.
 */
using Kroxy.Wire;

namespace Kroxy.Startup;

/// <summary>Posts every error of the log to the services, each distinct text once.</summary>
public sealed class ExceptionCatcher : Component
{
    // Static, so that a restart of the game does not report the same things again.
    static readonly HashSet<int> m_Guard = [];

    readonly NetTransporterContainer m_pTransporterContainer = new();

    public static ExceptionCatcher? singleton { get; private set; }

    /// <summary>
    /// Direct calls skip the level filter and the guard, so a repeated message is posted again.
    /// </summary>
    public void Logg(string message) => Post(AppInfo.VersionText, message);
    public void LoggSpecial(string message) => Post($"Special:{AppInfo.VersionText}", message);

    protected override void OnCreated() => singleton = this;

    protected override void OnStarted()
    {
        Log.Written += HandleException;
        // The log calls the handler through its event, which does not depend on the object being
        // active.
        Object.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        Log.Written -= HandleException;
        m_pTransporterContainer.OnDestroyed();
        // A newer instance may already have replaced this one in OnCreated and must stay.
        if (singleton == this) singleton = null;
    }

    void HandleException(LogLine line)
    {
        if (line.Level < LogLevel.Error) return;
        // The stack is part of what is compared: one message from two call paths gives two
        // reports.
        string text = $"{line.Level}: {line.Text}\n{line.Stack}";
        if (m_Guard.Add(text.GetHashCode())) Logg(text);
    }

    void Post(string version, string message)
    {
        string report = Envelope.Write(new ErrorReport(version, HerokuSessionManager.DinoId, Device.Model, message));
        m_pTransporterContainer.Add(NetTransporterNew.Post("ExceptionLog", report, Object, EvExceptionLogCompleted));
    }

    void EvExceptionLogCompleted(TNetTransporter request, bool ok, string? body) => m_pTransporterContainer.Remove(request);
}
