/*
 * Keeps a queue whose first entry is the one that runs. AddAction appends and then starts the
 * head, and Start does nothing on an action already enabled, so a newcomer just waits. When an
 * action completes, EvActionCompleted raises the manager's event, removes the action and starts
 * the next.
 */
namespace Kroxy.Framework;

/// <summary>
/// Spare: the game uses routines and <see cref="Operation"/>. Runs <see cref="QelSystemAction"/>s one at a time, in the
/// order they came.
/// </summary>
public class QelSystemActionManager
{
    public static QelEvent<string> EventPrintLog;

    public QelEvent<QelSystemAction> EventActionCompleted;

    readonly List<QelSystemAction> m_vSystemActions = [];

    public void StartAction(QelSystemAction? action) => AddAction(action);
    /// <summary>
    /// By default this ends the action as failed, so it leaves the queue through EvActionCompleted.
    /// </summary>
    public void StopAction(QelSystemAction? action) => action?.Stop();

    public void Dispose()
    {
        foreach (var action in m_vSystemActions) action.Dispose();
        m_vSystemActions.Clear();
    }

    public void Log(string text)
    {
        string line = $"{GetType().Name} -> {text}";
        Engine.Log.Info(line);
        EventPrintLog.FastInvoke(line);
    }

    protected void AddAction(QelSystemAction? action)
    {
        if (action is null || m_vSystemActions.Contains(action)) return;
        m_vSystemActions.Add(action);
        // Subscribed before the start, as an action may complete within Start.
        action.EventCompleted += EvActionCompleted;
        m_vSystemActions[0].Start();
    }

    protected void RemoveAction(QelSystemAction? action)
    {
        if (action is null) return;
        m_vSystemActions.Remove(action);
        action.Dispose();
        m_vSystemActions.FirstOrDefault()?.Start();
    }

    protected void EvActionCompleted(QelSystemAction action)
    {
        EventActionCompleted.FastInvoke(action);
        RemoveAction(action);
    }
}
