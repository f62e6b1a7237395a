namespace Kroxy.Services;

/// <summary>The requests that a component has under way, so that it can silence them when it is destroyed.</summary>
public sealed class NetTransporterContainer
{
    readonly List<TNetTransporter> m_vTransporters = [];

    public void Add(TNetTransporter? transporter)
    {
        if (transporter is { IsAlive: true } && !m_vTransporters.Contains(transporter)) m_vTransporters.Add(transporter);
    }

    public void Remove(TNetTransporter? transporter)
    {
        if (transporter is { IsAlive: true }) m_vTransporters.Remove(transporter);
    }

    /// <summary>The owner calls this from its own <c>OnDestroyed</c>: answers that come later reach nobody.</summary>
    public void OnDestroyed()
    {
        foreach (var transporter in m_vTransporters) transporter.ClearOnCompleteHandler();
        m_vTransporters.Clear();
    }
}
