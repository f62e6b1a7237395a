namespace Kroxy.Engine;

/// <summary>
/// Sparks, dust and confetti. Measures are units of the world, and grow with the object's scale: on a canvas, a scale
/// of 120 looks as in the park. Playing and stopping reach the systems below it, so that an effect can be made of several.
/// </summary>
public sealed class ParticleSystem : Renderer
{
    readonly ParticleSwarm m_pSwarm = new();

    float m_fTime, m_fOwed;
    bool m_bRunning, m_bHasPlayed;

    /// <summary>What each particle looks like and how it moves.</summary>
    public ParticleLook Look { get; set; } = new();

    public ParticleShape Shape { get; set; }

    /// <summary>Multiplies the colour of the particles born from now on.</summary>
    public Color StartColor { get; set; } = Color.White;

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    /// <summary>Handfuls at once, at seconds of each round.</summary>
    public (float Time, int Count)[] Bursts { get; set; } = [];

    /// <summary>The seconds of a round.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Seconds that it has already run when it is shown, so that a chimney is never seen without smoke.</summary>
    public float HeadStart { get; set; }

    public bool Loop { get; set; }
    public bool PlayOnShow { get; set; } = true;

    /// <summary>Off, the rounds go on but nothing is born.</summary>
    public bool Emission { get; set; } = true;

    /// <summary>Particles stay behind when the object moves.</summary>
    public bool WorldSpace { get; set; }

    /// <summary>Goes on while game time stands still.</summary>
    public bool UnscaledTime { get; set; }

    /// <summary>Destroys the object when its last particle and those of the systems below it are gone.</summary>
    public bool DestroyWhenDone { get; set; }

    public int Count => m_pSwarm.Count;

    /// <summary>Whether this system or one below it still emits, or has particles in the air.</summary>
    public bool IsPlaying => PlaysIn(Object);

    public void Play() => Tell(Object, static system => system.Begin());

    /// <summary>Lets the particles in the air live out their time.</summary>
    public void Stop() => Tell(Object, static system => system.m_bRunning = false);

    /// <summary>Removes the particles in the air.</summary>
    public void Clear() => Tell(Object, static system => system.m_pSwarm.Clear());

    /// <summary>Stops for good, so that it does not begin again when it is next shown.</summary>
    public void Dismiss() => Tell(Object, static system => system.m_bRunning = system.PlayOnShow = false);

    public void Emit(int count)
    {
        m_bHasPlayed = true;
        var space = WorldSpace ? Transform.Matrix : Matrix3x2.Identity;
        for (int i = 0; i < count; i++) m_pSwarm.Add(Look, Shape, StartColor, space);
    }

    public override void Draw(DrawList list)
    {
        if (Count == 0) return;
        if (WorldSpace && Matrix3x2.Invert(Transform.Matrix, out var back)) list.Matrix = back * list.Matrix;
        m_pSwarm.Draw(Look, list);
    }

    public override void ListSprites(ICollection<Sprite> sprites)
    {
        foreach (var sprite in Look.Sprites) sprites.Add(sprite);
    }

    protected override void OnShown()
    {
        if (!PlayOnShow) return;
        Begin();
        for (float ahead = 0; ahead < HeadStart; ahead += 0.1f) Advance(0.1f);
    }

    protected override void OnHidden()
    {
        // An effect that is cut short must not start over when its cage is next in view.
        if (DestroyWhenDone && m_bHasPlayed && !(Loop && m_bRunning)) Destroy(Object);
        m_bRunning = false;
        m_pSwarm.Clear();
    }

    protected override void Animate() => Advance(UnscaledTime ? Time.UnscaledDelta : Time.Delta);

    void Advance(float seconds)
    {
        m_pSwarm.Advance(Look, seconds);
        if (m_bRunning) Run(seconds);
        else if (DestroyWhenDone && m_bHasPlayed && Count == 0 && !IsPlaying) Destroy(Object);
    }

    static void Tell(SceneObject node, Action<ParticleSystem> order)
    {
        foreach (var component in node.ComponentList)
            if (component is ParticleSystem system) order(system);
        foreach (var child in node.ChildList) Tell(child, order);
    }

    static bool PlaysIn(SceneObject node)
    {
        foreach (var component in node.ComponentList)
            if (component is ParticleSystem { IsShown: true } system && (system.m_bRunning || system.Count > 0)) return true;
        foreach (var child in node.ChildList)
            if (PlaysIn(child)) return true;
        return false;
    }

    void Begin()
    {
        if (m_bRunning && Loop) return;
        (m_bRunning, m_bHasPlayed, m_fTime, m_fOwed) = (true, true, 0, 0);
    }

    void Run(float seconds)
    {
        m_fOwed += Rate * seconds;
        int due = (int)m_fOwed;
        m_fOwed -= due;
        foreach (var (time, count) in Bursts)
            if (time >= m_fTime && time < m_fTime + seconds) due += count;
        if (Emission) Emit(due);

        m_fTime += seconds;
        if (m_fTime > Duration) (m_bRunning, m_fTime) = (Loop, 0);
    }
}
