using System.Collections.Concurrent;

namespace Kroxy.Engine;

/// <summary>The way back from other threads: what is posted here runs in the next frame, before <c>OnStarted</c>.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> m_vPosted = [];
    static readonly Context m_pContext = new();
    static readonly CancellationTokenSource m_pNoMoreJobs = new();
    static int m_nThread = Environment.CurrentManagedThreadId;
    static int m_nJobs;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == m_nThread;

    public static void Post(Action work) => m_vPosted.Enqueue(work);

    /// <summary>
    /// Has another thread do something short. The game waits for such jobs when it quits, and a headless host holds its clock for
    /// them.
    /// </summary>
    public static Task Aside(Action job) => Counted(Task.Run(job, m_pNoMoreJobs.Token));

    public static Task<T> Aside<T>(Func<T> job) => Counted(Task.Run(job, m_pNoMoreJobs.Token));
    public static Task<T> Aside<T>(Func<Task<T>> job) => Counted(Task.Run(job, m_pNoMoreJobs.Token));

    /// <summary>Calls back on the main thread, in a later frame, when a task has ended in any way, and waits for it alike.</summary>
    public static void After(Task task, Action? then = null)
    {
        Interlocked.Increment(ref m_nJobs);
        task.ContinueWith(_ =>
        {
            if (then is not null) Post(then);
            Interlocked.Decrement(ref m_nJobs);
        }, CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
    }

    /// <summary>Blocks until every job has ended, but no longer than this.</summary>
    public static bool WaitForJobs(TimeSpan patience) =>
        SpinWait.SpinUntil(static () => Volatile.Read(ref m_nJobs) == 0, patience);

    /// <summary>Makes the calling thread the main one; its <c>await</c>s come back to it.</summary>
    public static void Claim()
    {
        m_nThread = Environment.CurrentManagedThreadId;
        SynchronizationContext.SetSynchronizationContext(m_pContext);
    }

    /// <summary>Drops later jobs, and those that no thread has begun.</summary>
    internal static void TakeNoMoreJobs() => m_pNoMoreJobs.Cancel();

    internal static void RunPosted()
    {
        for (int due = m_vPosted.Count; due > 0 && m_vPosted.TryDequeue(out var work); due--) Log.Guard(work);
    }

    static T Counted<T>(T task) where T : Task
    {
        After(task);
        return task;
    }

    sealed class Context : SynchronizationContext
    {
        public override void Post(SendOrPostCallback callback, object? state) => MainThread.Post(() => callback(state));
    }
}
