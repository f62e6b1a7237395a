namespace Kroxy.DigSite;

/// <summary>The finger in the sand: it scrapes, raises dust, and digs every cell that it crosses.</summary>
public sealed class PaluchMove : Component
{
    const int DustOfTouch = 100;
    const float DustPerUnit = 100;

    /// <summary>Pixels: how far beside its way the finger digs, and how often along it.</summary>
    const float Reach = 15;

    public QelEvent<Pointer> EventScratched;

    public PiasekManager _Manager = null!;
    public KroxyDigSiteManager _DigSite = null!;
    public SandSheet _Piasek = null!;
    public ParticleSystem _Partikle = null!;
    public float _ParticleSpeedMultiplier = 1;

    /// <summary>The units that the whole sand measures each way, for distances.</summary>
    public float _TileScale = 0.85f;

    /// <summary>Half the width of its track, in pixels.</summary>
    public float _Radius = 68;

    Vector2 prevPos;
    float m_fDustOwed;
    bool m_bFollowing;

    public float TotalDistanceScratched { get; private set; }

    /// <summary>A touch that begins while it is off is never followed.</summary>
    public bool IsActive { get; set; } = true;

    protected override void OnCreated()
    {
        Gestures.FingerDown += OnFingerDown;
        Gestures.FingerHeld += OnFingerSet;
        Gestures.FingerUp += OnFingerUp;
    }

    protected override void OnDestroyed()
    {
        Gestures.FingerDown -= OnFingerDown;
        Gestures.FingerHeld -= OnFingerSet;
        Gestures.FingerUp -= OnFingerUp;
    }

    void OnFingerDown(Pointer finger)
    {
        // A hand that holds a tool has no finger free.
        if (!IsActive || m_bFollowing || finger.Pressed?.Get<DigDragItem>() is not null) return;
        (m_bFollowing, prevPos, m_fDustOwed) = (true, finger.Position, DustOfTouch);
        ScratchTo(finger.Position);
    }

    void OnFingerSet(Pointer finger)
    {
        if (!m_bFollowing || finger.Position == prevPos) return;
        float distance = ((finger.Position - prevPos) / _Piasek.Area.Size).Length() * _TileScale;
        TotalDistanceScratched += distance;
        m_fDustOwed += distance * DustPerUnit * _ParticleSpeedMultiplier;
        ScratchTo(finger.Position);
        _DigSite._Helper.RestTickCounter();
        EventScratched.FastInvoke(finger);
    }

    void OnFingerUp(Pointer finger)
    {
        m_bFollowing = false;
        _Manager.Hush();
    }

    void ScratchTo(Vector2 point)
    {
        bool tookSand = _Piasek.Scrape(prevPos, point, _Radius);
        int dust = (int)m_fDustOwed;
        m_fDustOwed -= dust;
        _Partikle.Transform.Position = point;
        if (tookSand) _Partikle.Emit(dust);

        _Manager.UpdateFXMask(prevPos, point, tookSand);
        DigAlong(prevPos, point);
        prevPos = point;
    }

    void DigAlong(Vector2 from, Vector2 to)
    {
        int steps = Math.Max(1, Maths.Ceiling(Vector2.Distance(from, to) / Reach));
        foreach (var cell in _DigSite.Cells)
        {
            if (cell.isDigged) continue;
            var area = cell.Area.Grown(Reach);
            for (int i = 0; i <= steps; i++)
                if (area.Contains(Vector2.Lerp(from, to, (float)i / steps))) cell.Dig();
        }
    }
}
