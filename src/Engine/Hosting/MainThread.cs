using System.Collections.Concurrent;

namespace Kroxy.Engine;

/// <summary>The way back from other threads: what is posted here runs in the next frame, before <c>OnStarted</c>.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> m_vPosted = [];
    static readonly Context m_pContext = new();
    static int m_nThread = Environment.CurrentManagedThreadId;
    static int m_nJobs;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == m_nThread;

    public static void Post(Action work) => m_vPosted.Enqueue(work);

    /// <summary>
    /// Calls back on the main thread, in a later frame, when a task has ended in any way. The game waits a moment for
    /// such tasks when it quits, and a headless host holds its clock for them.
    /// </summary>
    public static void After(Task task, Action? then = null)
    {
        Interlocked.Increment(ref m_nJobs);
        task.ContinueWith(_ =>
        {
            if (then is not null) Post(then);
            Interlocked.Decrement(ref m_nJobs);
        }, CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
    }

    /// <summary>Blocks until every task given to <see cref="After"/> has ended, but no longer than this.</summary>
    public static bool WaitForJobs(TimeSpan patience) =>
        SpinWait.SpinUntil(static () => Volatile.Read(ref m_nJobs) == 0, patience);

    /// <summary>Makes the calling thread the main one; its <c>await</c>s come back to it.</summary>
    public static void Claim()
    {
        m_nThread = Environment.CurrentManagedThreadId;
        SynchronizationContext.SetSynchronizationContext(m_pContext);
    }

    internal static void RunPosted()
    {
        for (int due = m_vPosted.Count; due > 0 && m_vPosted.TryDequeue(out var work); due--) Log.Guard(work);
    }

    sealed class Context : SynchronizationContext
    {
        public override void Post(SendOrPostCallback callback, object? state) => MainThread.Post(() => callback(state));
    }
}
