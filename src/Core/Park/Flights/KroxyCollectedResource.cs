namespace Kroxy.Park;

/// <summary>A coin, gem or like on its flight to the top panel, where it adds its share to the counter.</summary>
public sealed class KroxyCollectedResource : Component
{
    public enum EType { COIN, GEM, LIKE, PIGGY, XP, XMAS }

    public enum EState { MOVING, MAX_VALUE, DESTROYED }

    public static QelEvent<KroxyCollectedResource> EventStartAnimToBank;

    /// <summary>The coin has landed; the flag says that the counter is full and took nothing.</summary>
    public static QelEvent<KroxyCollectedResource, bool> EventAnimToBankCompleted;

    /// <summary>Raised when it bounces off a counter that is full.</summary>
    public static QelEvent<KroxyCollectedResource> EventStartMaxAnimation;

    public KroxyCollectedResourceSO _ResourceSettings = null!;
    public SpriteRenderer _Sprite = null!;

    /// <summary>How the picture swells and tumbles; it is stretched over the flight.</summary>
    public Clip? _Tumble;

    EState m_eState = EState.DESTROYED;
    Flight m_vFlight;

    public EType _Type => _ResourceSettings._Type;

    /// <summary>The share of the gain that it carries.</summary>
    public int Value { get; set; }

    public bool IsStateMoving => m_eState == EState.MOVING;
    public bool IsMaxValue => _ResourceSettings._ResourceNo is { IsCounterValueMax: true };

    /// <summary>Where it waits for its next flight; without one it is destroyed.</summary>
    internal Stack<KroxyCollectedResource>? Pool { get; set; }

    /// <summary>Starts the flight from where it stands, and says how many seconds that takes.</summary>
    public float Setup(Vector2 target, int value, Sprite? sprite = null)
    {
        if (sprite is not null) _Sprite.Sprite = sprite;
        m_vFlight = new(Transform.Position, target, _ResourceSettings._Duration, _ResourceSettings._SpreadPower);
        m_eState = EState.MOVING;
        Value = value;
        _Tumble?.Sample(0);
        EventStartAnimToBank.FastInvoke(this);
        return m_vFlight.Duration;
    }

    protected override void Tick()
    {
        if (m_eState == EState.MOVING) Move();
        else if (m_eState == EState.MAX_VALUE) Fall();
    }

    protected override void OnAppPaused(bool paused)
    {
        if (!paused || !IsStateMoving || Value < 1) return;
        if (_ResourceSettings._ResourceNo is null)
        {
            m_vFlight.SkipToEnd();
            Move();
        }
        else
        {
            Deliver();
            Value = 0;
        }
    }

    protected override void OnDestroyed()
    {
        if (IsStateMoving) Deliver();
    }

    void Move()
    {
        m_vFlight.Fly(_ResourceSettings._FlyCurve, _ResourceSettings._SpreadCurve);
        Transform.Position = m_vFlight.Position;
        _Tumble?.Sample(m_vFlight.Progress * _Tumble.Length);
        if (m_vFlight.IsOver) Land();
    }

    void Land()
    {
        bool full = !Deliver() && IsMaxValue;
        m_eState = full ? EState.MAX_VALUE : EState.DESTROYED;
        EventAnimToBankCompleted.FastInvoke(this, full);
        KroxySfxManager.PlayOnceSfx(_ResourceSettings._SfxAnimCollectedCompleted);
        if (full) Bounce();
        else Retire();
    }

    // False if it brings nothing. A purchase or a freshly loaded park may have settled the counter meanwhile: it must not climb
    // past the real value.
    bool Deliver()
    {
        if (_ResourceSettings._ResourceNo is not { } currency) return false;
        int shown = currency.CounterValue, missing = Math.Max(0, currency.RealValue - shown);
        currency.Add(0, currency.IsRealValueMax ? Value : Math.Min(Value, missing));
        return currency.CounterValue > shown;
    }

    void Bounce()
    {
        EventStartMaxAnimation.FastInvoke(this);
        var settings = _ResourceSettings;
        m_vFlight.Bounce(settings._TargetOffset, settings._MaxValAngle, settings._MaxValVelocity, settings._FallTime);
    }

    void Fall()
    {
        m_vFlight.Fall(_ResourceSettings._Gravity);
        Transform.Position = m_vFlight.Position;
        _Sprite.Alpha = _ResourceSettings._MaxValueFade.Evaluate(m_vFlight.Progress);
        if (m_vFlight.IsOver) Retire();
    }

    void Retire()
    {
        m_eState = EState.DESTROYED;
        Object.SetActive(false);
        if (Pool is null) Destroy(Object);
        else Pool.Push(this);
    }
}
