namespace Kroxy.DigSite;

/// <summary>What scratching looks and sounds like: fresh sand puffs and rasps, and any ground gives a dull rub.</summary>
public sealed class PiasekManager : Component
{
    /// <summary>The grains each way by which it remembers where the finger has been.</summary>
    const int fxmapsize = 128;
    const float BrushRadius = 8.5f, PuffAbove = 0.985f;

    static readonly GridPoint[] Brush =
    [
        .. from y in Enumerable.Range(-9, 19)
           from x in Enumerable.Range(-9, 19)
           where x * x + y * y < BrushRadius * BrushRadius
           select new GridPoint(x, y),
    ];

    public KroxyDigSiteManager _DigSite = null!;
    public SandSheet _Mask = null!;

    /// <summary>The rasp and the rub; both loop, and are only ever turned up and down.</summary>
    public AudioSource _DigSfx = null!, _DigSfxBase = null!;
    public float _DigSfxTimerMax = 0.5f, _DigSfxTimerMin = 0.1f, _DigSfxTimerInc = 20, _DigSfxTimerDec = 10;
    public float _DigSfxBaseTimerMax = 100, _DigSfxBaseTimerMin = 0.01f, _DigSfxBaseTimerDec = 100;
    public float _DigSfxTimerPitch = 0.2f, _DigSfxBasePitch = 0.7f;
    public float _DigSfxVolumeInc = 5, _DigSfxVolumeDec = 30;

    readonly bool[] m_FxMask = new bool[fxmapsize * fxmapsize];

    /// <summary>How much fresh sand the finger has just met, and how fast it moves.</summary>
    float m_DigSfxTimer, m_DigSfxTimerBase;
    float m_DigSfxVolume;

    /// <summary>Makes the sand whole.</summary>
    public void ClearMask()
    {
        Array.Fill(m_FxMask, true);
        _Mask.Cover();
        if (!_DigSfx.IsPlaying) _DigSfx.Play();
        if (!_DigSfxBase.IsPlaying) _DigSfxBase.Play();
    }

    /// <summary>The finger has moved from one point of the screen to another. Bare ground neither puffs nor rasps.</summary>
    public void UpdateFXMask(Vector2 p0, Vector2 p1, bool tookSand)
    {
        var area = _Mask.Area;
        if (!area.Overlaps(Rect.Around(p0, Vector2.One).Union(Rect.Around(p1, Vector2.One)))) return;
        Vector2 from = (area.Clamp(p0) - area.Min) / area.Size, to = (area.Clamp(p1) - area.Min) / area.Size;
        int steps = tookSand ? Math.Max(1, Maths.Ceiling(Vector2.Distance(from, to) * fxmapsize)) : 0;
        for (int i = 0; i < steps; i++) BrushAt(Vector2.Lerp(from, to, (float)i / steps) * fxmapsize, area);
        m_DigSfxTimerBase = Vector2.Distance(from, to) * 10;
    }

    /// <summary>The finger is lifted.</summary>
    public void Hush() => m_DigSfxTimer = m_DigSfxTimerBase = 0;

    protected override void Tick()
    {
        float speed = m_DigSfxTimerBase / _DigSfxBaseTimerMax;
        float rate = m_DigSfxVolume > _DigSfx.Volume ? _DigSfxVolumeInc : _DigSfxVolumeDec;
        _DigSfx.Volume = Maths.Lerp(_DigSfx.Volume, m_DigSfxVolume, Time.UnscaledDelta * rate);
        _DigSfx.Pitch = _DigSfxBasePitch - _DigSfxTimerPitch * (1 - m_DigSfxTimer / _DigSfxTimerMax);
        m_DigSfxTimer = MathF.Max(0, m_DigSfxTimer - _DigSfxTimerDec * Time.UnscaledDelta);
        m_DigSfxVolume = m_DigSfxTimer > 0 ? Maths.Clamp01(speed * 18) : 0;
        _DigSfxBase.Volume = m_DigSfxTimerBase > 0 ? Math.Clamp(speed * 8, _DigSfxBaseTimerMin, 1) : 0;

        // A finger that rests falls silent.
        m_DigSfxTimerBase = Maths.MoveTowards(m_DigSfxTimerBase, 0, _DigSfxBaseTimerDec * Time.UnscaledDelta);
    }

    void BrushAt(Vector2 middle, Rect area)
    {
        foreach (var offset in Brush)
        {
            int x = Maths.Round(middle.X) + offset.X, y = Maths.Round(middle.Y) + offset.Y;
            if ((uint)x >= fxmapsize || (uint)y >= fxmapsize || !m_FxMask[y * fxmapsize + x]) continue;
            m_FxMask[y * fxmapsize + x] = false;
            m_DigSfxTimer = Math.Clamp(m_DigSfxTimer + Time.UnscaledDelta * _DigSfxTimerInc, _DigSfxTimerMin, _DigSfxTimerMax);
            if (new Spread(0, 1).Draw() > PuffAbove) _DigSite.RaiseDust(area.At(new Vector2(x, y) / fxmapsize), puffs: 1);
        }
    }
}
