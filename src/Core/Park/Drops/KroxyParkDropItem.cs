namespace Kroxy.Park;

/// <summary>A coin or gem that hops out of something and waits on the ground for a tap, until it blinks away.</summary>
public sealed class KroxyParkDropItem : Component, IPointerDown, IPointerHover
{
    const float Margin = 0.3f;

    public enum eType { Coins, Diamonds }

    public static QelEvent<KroxyParkDropItem> EventItemCollected;

    /// <summary>A held pointer that has taken one takes all others that it passes.</summary>
    static bool m_bSweeping;

    /// <summary>The seconds for which it is hidden and shown by turns, ever faster.</summary>
    static readonly float[] Blinks = [0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.15f, 0.15f, 0.15f, 0.1f, 0.1f, 0.1f];

    public CurrencyVariable _Currency = null!;
    public eType _Type;
    public int _Value = 5;
    public float _LifeTime = 10, _MinTimeToClick;
    public AudioClip? _SfxCollected, _SfxDropped;
    public float _FlyTime = 2, _FlyLength = 3, _FlyHeight = 4;

    /// <summary>The way sideways, from 0 to 1; and the height, which must be 0 at both ends.</summary>
    public Curve _VelocityX = Curve.Linear, _VelocityY = Curve.Arc;

    public Renderer _Picture = null!;
    public Collider _Collider = null!;

    KroxyParkManager m_pParkManager = null!;
    Vector2 m_vPosition;
    float m_fDirection, m_fLifeTime;
    bool m_bCollected;

    /// <summary>Its value is in the purse already, and a tap only lets it fly.</summary>
    public bool IsPaid { get; private set; }

    /// <summary>Throws a new item from a point of the park. It belongs to the park, and goes when that is hidden.</summary>
    public static KroxyParkDropItem Drop(Template template, Vector2 position, float spread = 1, bool isPaid = false)
    {
        var park = KroxyParkManager.singleton;
        var item = template.Instantiate(park.Object, position).Get<KroxyParkDropItem>()!;
        item.Init(park);
        item.IsPaid = isPaid;
        item._FlyLength *= spread;
        item._FlyHeight *= spread;
        item.KeepInSight();
        return item;
    }

    /// <summary>Drops what the player has worked for: it is in the purse at once, where no journey can take it away.</summary>
    public static KroxyParkDropItem Award(Template template, Vector2 position, float spread)
    {
        var item = Drop(template, position, spread, isPaid: true);
        item._Currency.Earn(item._Value);
        return item;
    }

    public void Init(KroxyParkManager parkManager)
    {
        m_pParkManager = parkManager;
        _Collider.Enabled = _MinTimeToClick <= 0;
        m_vPosition = Transform.LocalPosition;
        m_fDirection = (Dice.Value > 0.5f ? -1 : 1) * Dice.Range(0.2f, 1.2f);
        _FlyHeight *= 1 + Dice.Value;
        m_fLifeTime = 0;
    }

    /// <summary>Has it hop to the left (-1) or the right (1), where chance could take it off the screen.</summary>
    public void Aim(int side) => m_fDirection = side * MathF.Abs(m_fDirection);

    public bool IsOnScreen() => m_pParkManager.MainCamera.View.Contains(Transform.Position);

    public void OnPointerDown(Pointer pointer)
    {
        var camera = m_pParkManager._ParkCamera;
        if (!m_bSweeping) camera.StartRoutine(Sweep(camera));
        Collect();
    }

    public void OnPointerHover(bool inside)
    {
        if (inside && m_bSweeping) Collect();
    }

    protected override void OnStarted()
    {
        if (m_pParkManager.MainCamera.Middle.Contains(Transform.Position)) KroxySfxManager.PlayOnceSfx(_SfxDropped);
        StartRoutine(AutoDestroy());
    }

    protected override void OnHidden() => Destroy(Object);

    protected override void OnDestroyed()
    {
        if (IsPaid && !m_bCollected) _Currency.Add(0, _Value);
    }

    protected override void Tick()
    {
        bool flies = m_fLifeTime < _FlyTime;
        m_fLifeTime += Time.Delta;
        if (m_fLifeTime >= _MinTimeToClick) _Collider.Enabled = true;
        if (!flies) return;
        float t = Maths.Clamp01(m_fLifeTime / _FlyTime);
        Transform.LocalPosition =
            m_vPosition + new Vector2(_VelocityX.Evaluate(t) * _FlyLength * m_fDirection, _VelocityY.Evaluate(t) * _FlyHeight);
    }

    void Collect()
    {
        if (m_bCollected) return;   // it stays until the end of the frame: a second tap must not pay twice
        m_bCollected = true;
        if (!IsPaid) _Currency.Earn(_Value);
        _Currency.Fly(_Value, m_pParkManager.ParkToScreenPoint(Transform.Position), behindDialogs: true);
        KroxySfxManager.PlayOnceSfx(_SfxCollected);
        EventItemCollected.FastInvoke(this);
        Destroy(Object);
    }

    /// <summary>What would hop out of the picture, where nobody could tap it, hops the other way.</summary>
    void KeepInSight()
    {
        var landing = Transform.Position + new Vector2(_FlyLength * m_fDirection + MathF.CopySign(Margin, m_fDirection), 0);
        if (IsOnScreen() && !m_pParkManager.MainCamera.View.Contains(landing)) m_fDirection = -m_fDirection;
    }

    static IEnumerator<Wait> Sweep(KroxyCameraPark camera)
    {
        m_bSweeping = camera.IsHandFull = true;
        try { yield return Wait.Until(static () => !Input.Pointer.IsDown); }
        finally { m_bSweeping = camera.IsHandFull = false; }
        SaveGame.Save();
    }

    IEnumerator<Wait> AutoDestroy()
    {
        yield return Wait.Seconds(_LifeTime);
        foreach (float seconds in Blinks)
        {
            _Picture.Enabled = !_Picture.Enabled;
            yield return Wait.Seconds(seconds);
        }
        Destroy(Object);
    }
}
