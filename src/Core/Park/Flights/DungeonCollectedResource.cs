/*
 * Carries one find from where it stands to its counter, using Flight for the motion and a small
 * state machine for the stages. Setup starts the flight and Tick advances it until Land raises the
 * events and picks the ending: the sprite vanishes, or it bounces off a full counter, falls, fades
 * and then vanishes. Listeners decide which by setting IsMaxValue during the landing event.
 */
namespace Kroxy.Park;

/// <summary>
/// Spare: the game uses <see cref="KroxyCollectedResource"/>, in mines too. A find that flies like a
/// <see cref="KroxyCollectedResource"/>, but leaves the counting to its listeners.
/// </summary>
public sealed class DungeonCollectedResource : Component
{
    public enum EType { COIN, GEM, LIKE, PIGGY, XP, XMAS }

    public enum EState { MOVING_TO_BANK, BANK_MAX_VALUE, DESTROYED }

    public static QelEvent<DungeonCollectedResource> EventStartAnimToBank;

    /// <summary>The find has landed. A listener may set <see cref="IsMaxValue"/> to make it bounce off.</summary>
    public static QelEvent<DungeonCollectedResource> EventAnimToBankCompleted;

    public static QelEvent<DungeonCollectedResource> EventAnimToBankCompleted_POST, EventStartMaxSequence;

    public EType _Type;
    public Image _Image = null!;
    public float _Duration = 1, _SpreadPower;
    public Curve _SpreadCurve = Curve.Arc, _FlyCurve = Curve.Linear;
    public CurrencyVariable? _ResourceNo;
    public float _FallTime = 0.25f;
    public Vector2 _MaxValVelocity;
    public int _MaxValAngle = 45;
    /// <summary>
    /// How far beyond the target, along the direction of flight, the fall begins.
    /// </summary>
    public float _TargetOffset = 10;
    public Curve _MaxValueFade = Curve.EaseInOut;
    public float _Gravity = 9.81f;

    /// <summary>
    /// Tick does nothing in this state, so the sprite rests until Setup is called.
    /// </summary>
    EState m_eState = EState.DESTROYED;
    Flight m_vFlight;

    public bool IsMaxValue { get; set; }

    /// <summary>The share of the find that it carries.</summary>
    public int Value { get; private set; }

    /// <inheritdoc cref="KroxyCollectedResource.Setup"/>
    public float Setup(Vector2 target, int value)
    {
        m_vFlight = new(Transform.Position, target, _Duration, _SpreadPower);
        m_eState = EState.MOVING_TO_BANK;
        Value = value;
        // Takes over the flight's real length, which includes a random delay of up to half a
        // second: 1 becomes 1 to 1.5.
        _Duration = m_vFlight.Duration;
        EventStartAnimToBank.FastInvoke(this);
        return _Duration;
    }

    protected override void Tick()
    {
        // Landing inside Move may switch the state, but the fall then begins only with the next
        // tick.
        if (m_eState == EState.MOVING_TO_BANK) Move();
        else if (m_eState == EState.BANK_MAX_VALUE) Fall();
    }

    protected override void OnAppPaused(bool paused)
    {
        if (!paused || m_eState != EState.MOVING_TO_BANK || Value < 1) return;
        if (_ResourceNo is null)
        {
            // With no counter to add to, the flight is cut short and lands now, so that listeners
            // hear of it before the pause.
            m_vFlight.SkipToEnd();
            Move();
            return;
        }
        if (_Type is not (EType.COIN or EType.GEM)) _ResourceNo.Add(Value, Value);
        // Keeps a second pause from adding the share again; the sprite flies on and lands carrying
        // nothing.
        Value = 0;
    }

    void Move()
    {
        m_vFlight.Fly(_FlyCurve, _SpreadCurve);
        Transform.Position = m_vFlight.Position;
        if (m_vFlight.IsOver) Land();
    }

    void Land()
    {
        EventAnimToBankCompleted.FastInvoke(this);
        // Read between the two events: the first may still set the flag, the second comes too late
        // to change the ending.
        bool full = IsMaxValue;
        EventAnimToBankCompleted_POST.FastInvoke(this);
        if (_ResourceNo is not null && full) Bounce();
        else Vanish();
    }

    void Bounce()
    {
        EventStartMaxSequence.SafeInvoke(this);
        m_eState = EState.BANK_MAX_VALUE;
        // Restarts the flight's timer with _FallTime as its length, so Progress runs from 0 to 1
        // again and drives the fade in Fall.
        m_vFlight.Bounce(_TargetOffset, _MaxValAngle, _MaxValVelocity, _FallTime);
    }

    void Fall()
    {
        m_vFlight.Fall(_Gravity);
        Transform.Position = m_vFlight.Position;
        _Image.Alpha = _MaxValueFade.Evaluate(m_vFlight.Progress);
        if (m_vFlight.IsOver) Vanish();
    }

    void Vanish()
    {
        m_eState = EState.DESTROYED;
        Destroy(Object);
    }
}
