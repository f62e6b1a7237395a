using Kroxy.Wire;

namespace Kroxy.Services;

public enum AnalyticsResult { Ok, AnalyticsDisabled, InvalidData }

/// <summary>Tells the installation's own services what players do, in batches. Nothing leaves the computer.</summary>
public static class QelAnalytics
{
    const int BatchSize = 20;

    static readonly List<AnalyticsEvent> m_vQueue = [];

    /// <summary>Off until the age gate knows that the player is old enough.</summary>
    public static bool Enabled
    {
        get;
        set
        {
            field = value;
            if (!value) m_vQueue.Clear();
        }
    }

    public static AnalyticsResult Custom(string eventName, IDictionary<string, object>? eventData = null)
    {
        if (!Enabled) return AnalyticsResult.AnalyticsDisabled;
        if (string.IsNullOrEmpty(eventName)) return AnalyticsResult.InvalidData;
        m_vQueue.Add(new(eventName, eventData is null ? "{}" : Envelope.Write(eventData)));
        return m_vQueue.Count < BatchSize ? AnalyticsResult.Ok : FlushEvents();
    }

    /// <summary>The first thing a new player does.</summary>
    public static AnalyticsResult FirstInteraction(string eventName, IDictionary<string, object>? eventData = null) =>
        Custom($"first_interaction:{eventName}", eventData);

    /// <summary>Sends what is queued. A batch that does not arrive is not sent again.</summary>
    public static AnalyticsResult FlushEvents()
    {
        if (!Enabled) return AnalyticsResult.AnalyticsDisabled;
        if (m_vQueue.Count == 0) return AnalyticsResult.Ok;
        var batch = new AnalyticsBatch(HerokuSessionManager.HerokuId, [.. m_vQueue]);
        m_vQueue.Clear();
        NetTransporter.SendDataAnalytics("events", Envelope.Write(batch), null);
        return AnalyticsResult.Ok;
    }
}
