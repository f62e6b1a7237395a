namespace Kroxy.ArenaOnline;

/// <summary>For the makers, from a button on the F2 overlay: what the online arena has to say about itself.</summary>
public sealed class MultiplayerLogManager : Component
{
    const int LinesShown = 12;

    /// <summary>A line for the panel.</summary>
    public static QelEvent<string> EventLog;

    public SceneObject _PanelLog = null!;
    public Text _Log = null!;

    readonly Queue<string> m_vLogs = [];

    public static void Write(string who, string message)
    {
        string line = $"[{Time.Frame}] {who} -> {message}";
        Log.Info(line);
        EventLog.FastInvoke(line);
    }

    public void EvBtnPressed() => _PanelLog.SetActive(!_PanelLog.IsActiveSelf);

    protected override void OnCreated()
    {
        _PanelLog.SetActive(false);
        EventLog.Listen(this, EvLog);
    }

    void EvLog(string line)
    {
        m_vLogs.Enqueue(line);
        if (m_vLogs.Count > LinesShown) m_vLogs.Dequeue();
        _Log.Value = string.Join('\n', m_vLogs);
    }
}
