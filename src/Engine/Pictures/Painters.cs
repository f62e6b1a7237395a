using System.Collections.Concurrent;

namespace Kroxy.Engine;

/// <summary>Sprites that are painted together and appear together: a puppet never shows without its head.</summary>
sealed class PaintJob(Sprite wanted, int scale)
{
    int m_nTaken;

    public IReadOnlyList<Sprite> Sprites { get; } = wanted.Artwork?.Sprites ?? [wanted];
    public Painting[] Paintings { get; private set; } = [];
    public int Area => Paintings.Sum(painting => painting.Area);

    /// <summary>Something on the screen is waiting for it.</summary>
    public bool IsUrgent { get; set; }

    /// <summary>True for the first who asks: a job that became urgent stands in both queues.</summary>
    public bool Take() => Interlocked.Exchange(ref m_nTaken, 1) == 0;

    public Painting[] Run()
    {
        Paintings = [.. Sprites.Select(sprite => new Painting(sprite, scale))];
        if (wanted.Artwork is { } artwork) PaintingCache.Fill(artwork, Paintings);
        else Paintings[0].Paint();
        foreach (var painting in Paintings) painting.Finish();
        return Paintings;
    }
}

/// <summary>The threads that paint: first what is missing on the screen, then what was ordered ahead.</summary>
sealed class Painters : IDisposable
{
    /// <summary>The pixels that may lie waiting to be taken in: some 50 MB. Painting further ahead would gain nothing.</summary>
    const int MostWaiting = 10_000_000;

    readonly ConcurrentQueue<PaintJob> m_vUrgent = [], m_vOrdered = [], m_vDone = [];
    readonly SemaphoreSlim m_pWork = new(0);
    readonly Thread[] m_vThreads = new Thread[Math.Clamp(Environment.ProcessorCount - 2, 1, 6)];
    volatile bool m_bClosed;
    int m_nWaiting;

    public Painters()
    {
        foreach (ref var thread in m_vThreads.AsSpan())
        {
            thread = new(Work) { Name = "Painter", IsBackground = true, Priority = ThreadPriority.BelowNormal };
            thread.Start();
        }
    }

    public void Add(PaintJob job)
    {
        (job.IsUrgent ? m_vUrgent : m_vOrdered).Enqueue(job);
        m_pWork.Release();
    }

    public PaintJob? TakeDone()
    {
        if (!m_vDone.TryDequeue(out var job)) return null;
        Count(-job.Area);
        return job;
    }

    /// <summary>
    /// Lets the jobs under way end, so that none is inside Skia or half way through a file when the program goes.
    /// </summary>
    public void Dispose()
    {
        m_bClosed = true;
        Count(0);
        m_pWork.Release(m_vThreads.Length);
        foreach (var thread in m_vThreads) thread.Join();
    }

    void Work()
    {
        for (m_pWork.Wait(); !m_bClosed && !App.IsShuttingDown; m_pWork.Wait())
        {
            if (!(m_vUrgent.TryDequeue(out var job) || m_vOrdered.TryDequeue(out job)) || !job.Take()) continue;
            Log.Guard(() => job.Run(), nameof(Painters));
            Count(job.Area);
            m_vDone.Enqueue(job);
            lock (m_vDone)
                while (m_nWaiting > MostWaiting && !m_bClosed) Monitor.Wait(m_vDone);
        }
    }

    void Count(int waiting)
    {
        lock (m_vDone)
        {
            m_nWaiting += waiting;
            Monitor.PulseAll(m_vDone);
        }
    }
}
