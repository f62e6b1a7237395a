using System.Diagnostics;

namespace Kroxy.Engine;

/// <summary>
/// Keeps the pixels of the sprites that are wanted: has them painted, takes them in, and forgets unwanted ones.
/// </summary>
sealed class Atlas : IDisposable
{
    /// <summary>What code paints and is no larger than a letter is painted on the spot, so that texts never pop in.</summary>
    const float LetterArea = 160 * 160;

    /// <summary>Pixels taken in per frame; the job that crosses the line is the last.</summary>
    const int UploadPerFrame = 2_000_000;

    /// <summary>
    /// The steps of the game for which a sprite must have gone unwanted before it may be freed. A slow machine draws fewer
    /// pictures than that, but the player walks past as much.
    /// </summary>
    const int Grace = 60;

    static readonly TimeSpan LetterTimePerFrame = TimeSpan.FromMilliseconds(10);

    readonly AtlasPages m_pPages;
    readonly Painters m_pPainters = new();
    TimeSpan m_pLetterTime;
    long m_nTidyAt;

    public Atlas(IPageTextures textures) => m_pPages = new(textures);

    /// <summary>
    /// Pixels painted for each pixel of the screen: 1 or 2. After a change, the old ones show until the new are in.
    /// </summary>
    public int Scale { get; set; } = 1;

    /// <summary>The pixels kept at single scale before those longest out of sight go: some 130 MB.</summary>
    public long Capacity { get; init; } = 24_000_000;

    /// <summary>Everything drawn in this frame had its pixels, at the right scale.</summary>
    public bool IsComplete { get; private set; }

    long Room => Capacity * Scale * Scale;

    /// <summary>Takes in what the painters have finished. Nothing is freed or moved until the next call.</summary>
    public void BeginFrame()
    {
        (IsComplete, m_pLetterTime) = (true, TimeSpan.Zero);
        TakeInPainted();
        if (m_pPages.Area <= Room || Time.Frame < m_nTidyAt) return;
        FreeDownTo(Room * 3 / 4);
        foreach (var sprite in m_pPages.Vacate())
            if (sprite.Job is null) m_pPainters.Add(NewJob(sprite));
        m_nTidyAt = Time.Frame + Grace;
    }

    /// <summary>Lets loads go on in a frame that is not drawn.</summary>
    public void TakeInPainted()
    {
        for (int budget = UploadPerFrame; budget > 0 && m_pPainters.TakeDone() is { } job;) budget -= TakeIn(job);
    }

    /// <summary>Where to find a sprite that is being drawn; none while it is being painted.</summary>
    public AtlasCell? Use(Sprite sprite)
    {
        sprite.LastWanted = Time.Frame;
        if (sprite.Cell is not { } cell || cell.Scale != Scale) Hurry(sprite);
        return sprite.Cell ?? sprite.Coarse?.Cell;
    }

    /// <summary>Has a sprite painted in its turn; true once it can be drawn.</summary>
    public bool Order(Sprite sprite)
    {
        sprite.LastWanted = Time.Frame;
        if (sprite.Job is null && sprite.Cell?.Scale != Scale) m_pPainters.Add(NewJob(sprite));
        return sprite.Cell is not null;
    }

    public void Dispose()
    {
        m_pPainters.Dispose();
        foreach (var sprite in m_pPages.Sprites.ToList()) m_pPages.Remove(sprite);
    }

    void Hurry(Sprite sprite)
    {
        var job = sprite.Job ?? NewJob(sprite);
        bool isLetter = sprite is { Artwork: null, Cell: null } && sprite.Size.X * sprite.Size.Y <= LetterArea;
        if (isLetter && m_pLetterTime < LetterTimePerFrame && job.Take())
        {
            long started = Stopwatch.GetTimestamp();
            job.Run();
            TakeIn(job);
            m_pLetterTime += Stopwatch.GetElapsedTime(started);
            return;
        }
        IsComplete = false;
        if (job.IsUrgent) return;
        job.IsUrgent = true;
        m_pPainters.Add(job);
    }

    PaintJob NewJob(Sprite sprite)
    {
        var job = new PaintJob(sprite, Scale);
        foreach (var each in job.Sprites) each.Job = job;
        return job;
    }

    int TakeIn(PaintJob job)
    {
        int area = 0;
        foreach (var painting in job.Paintings)
        {
            if (painting.Sprite.Cell is null) painting.Sprite.LastWanted = Time.Frame;
            m_pPages.Put(painting);
            painting.Sprite.Job = null;
            area += painting.Area;
            painting.Dispose();
        }
        return area;
    }

    /// <summary>Frees what has gone unwanted longest, a puppet's parts together.</summary>
    void FreeDownTo(long area)
    {
        foreach (var together in m_pPages.Sprites.GroupBy(sprite => (object?)sprite.Artwork ?? sprite).OrderBy(LastWanted))
        {
            if (m_pPages.Area <= area || LastWanted(together) >= Time.Frame - Grace) return;
            foreach (var sprite in together) m_pPages.Remove(sprite);
        }

        static long LastWanted(IEnumerable<Sprite> sprites) => sprites.Max(sprite => sprite.LastWanted);
    }
}
