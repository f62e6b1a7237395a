namespace Kroxy.Lottery;

/// <summary>The prize wheel: it speeds up, waits to be stopped, runs out, and pays the segment under its pointer.</summary>
public sealed class LotteryWheel : Component
{
    /// <summary>The wheel stands still, and the prize is in the save.</summary>
    public static QelEvent<LotteryWheel, LotteryRewardSO> EventWheelStopped;
    /// <summary>The winning segment has blinked.</summary>
    public static QelEvent<LotteryWheel, LotteryRewardSO> EventLotteryWheelCompleted;
    public static QelEvent<LotteryWheel> EventShowButtonStop, EventButtonBackToParkPressed;

    public CurrencyVariable _XPNo = null!;
    public LotteryRewardSetContainerSO _RewardSetContainer = null!;
    public LotteryPrizes _Prizes = null!;
    /// <summary>Degrees a second, and what is added to them in a second.</summary>
    public float _MaxSpeed = 10, _Acceleration = 10;
    /// <summary>The brake eases from the first value to the second, which makes the wheel creep at the end.</summary>
    public Vector2 _BrakingSpeedStartEnd;
    public Curve _BrakingSpeedLerp = Curve.Linear;
    public float _TimeBrakingSpeedLerp = 2;
    /// <summary>The stop button comes after one of these numbers, divided by the next field, in seconds.</summary>
    public (int Min, int Max) _MaxSpeedActiveTimeRange = (10, 20);
    public float _MaxSpeedActiveTimeDeltaRange = 10;
    public Template<LotteryWheelReward> _RewardTemplate = null!;
    public Template _DotColliderTemplate = null!;
    public float _DotColliderDistance = 1;
    /// <summary>Turn with the wheel; the rim lies between them.</summary>
    public SceneObject _Segments = null!, _Dots = null!;
    public LotteryPointer _Pointer = null!;
    public AudioSource _WheelSfxLoop = null!;
    public Curve _WheelSfxLoopAnimPitch = Curve.Constant(1);
    public float _SfxFadeOutSpeed = 1;

    readonly List<LotteryWheelReward> m_vRewards = [];
    Motion m_vMotion;
    bool m_bAccelerating = true;

    public LotteryRewardSetSO SelectedRewardSet { get; private set; } = null!;
    public int NumSlots => SelectedRewardSet.Length;
    /// <summary>Of the last spin.</summary>
    public LotteryPrize? Prize { get; private set; }

    float SegmentAngle => 360f / NumSlots;

    protected override void OnCreated()
    {
        SelectedRewardSet = _RewardSetContainer.Choose(_XPNo.RealValue);
        for (int i = 0; i < NumSlots; i++) AddSegment(SelectedRewardSet[i], -SegmentAngle * i);
        Show(new(Angle: SegmentAngle / 2));
        Enabled = false;
        LotteryButtonStart.EventButtonPressed.Listen(this, EvButtonStartPressed);
        LotteryButtonStop.EventButtonPressed.Listen(this, EvButtonStopPressed);
        LotteryButtonBackToPark.EventButtonPressed.Listen(this, EvButtonToParkPressed);
    }

    protected override void Tick()
    {
        bool wasAtTop = m_vMotion.Speed >= _MaxSpeed;
        Show(m_bAccelerating ? Accelerated(m_vMotion, Time.Delta) : Braked(m_vMotion, Time.Delta));
        _WheelSfxLoop.Pitch = _WheelSfxLoopAnimPitch.Evaluate(m_vMotion.Speed / _MaxSpeed);
        if (m_bAccelerating && !wasAtTop && m_vMotion.Speed >= _MaxSpeed) StartRoutine(OfferStop());
        if (!m_bAccelerating && m_vMotion.Speed <= 0) StartRoutine(ComeToRest());
    }

    void AddSegment(LotteryRewardSO reward, float angle)
    {
        var segment = _RewardTemplate.Instantiate(_Segments);
        segment.Transform.Rotation = angle;
        segment.Init(reward);
        m_vRewards.Add(segment);
        _DotColliderTemplate.Instantiate(_Dots).Transform.AnchoredPosition = Maths.Rotate(new(0, _DotColliderDistance), angle);
    }

    void EvButtonStartPressed()
    {
        LotteryPrizes.Promise(Dice.Pick(SelectedRewardSet._Rewards));   // for a spin that nobody gets to stop
        Enabled = true;
        _WheelSfxLoop.Stop();
        (_WheelSfxLoop.Pitch, _WheelSfxLoop.Volume) = (_WheelSfxLoopAnimPitch.Evaluate(0), 1);
        _WheelSfxLoop.Play();
    }

    void EvButtonStopPressed()
    {
        m_bAccelerating = false;
        var rest = m_vMotion;
        while (rest.Speed > 0) rest = Braked(rest, Time.UnscaledDelta);
        LotteryPrizes.Promise(SelectedRewardSet[SegmentAt(rest.Angle)]);
        // The rattle gives way to single pegs as the wheel slows down.
        _WheelSfxLoop.FadeTo(0, seconds: 1 / _SfxFadeOutSpeed);
    }

    void EvButtonToParkPressed()
    {
        StopAllRoutines();
        EventButtonBackToParkPressed.FastInvoke(this);
    }

    IEnumerator<Wait> OfferStop()
    {
        var (soonest, latest) = _MaxSpeedActiveTimeRange;
        yield return Wait.RealSeconds(Dice.Range(soonest, latest) / _MaxSpeedActiveTimeDeltaRange);
        EventShowButtonStop.FastInvoke(this);
    }

    IEnumerator<Wait> ComeToRest()
    {
        (m_vMotion, m_bAccelerating, Enabled) = (new(m_vMotion.Angle), true, false);
        _WheelSfxLoop.Stop();
        int winner = SegmentAt(m_vMotion.Angle);
        Prize = _Prizes.Grant(SelectedRewardSet[winner]);
        m_vRewards[winner].StartBlinking();
        EventWheelStopped.FastInvoke(this, SelectedRewardSet[winner]);
        yield return Wait.Seconds(m_vRewards[winner]._BlinkingTime);
        EventLotteryWheelCompleted.FastInvoke(this, SelectedRewardSet[winner]);
    }

    int SegmentAt(float angle) => _Pointer.SegmentAt(angle, NumSlots);

    void Show(Motion motion)
    {
        m_vMotion = motion;
        _Segments.Transform.Rotation = _Dots.Transform.Rotation = motion.Angle;
        _Pointer.Feel(motion.Angle, NumSlots);
    }

    Motion Accelerated(Motion motion, float seconds) =>
        motion.Turned(Maths.MoveTowards(motion.Speed, _MaxSpeed, _Acceleration * seconds), seconds);

    Motion Braked(Motion motion, float seconds)
    {
        float braking = motion.Braking + seconds;
        float easing = _BrakingSpeedLerp.Evaluate(braking / _TimeBrakingSpeedLerp);
        float brake = Maths.Lerp(_BrakingSpeedStartEnd.X, _BrakingSpeedStartEnd.Y, easing);
        return motion.Turned(Maths.MoveTowards(motion.Speed, 0, brake * seconds), seconds) with { Braking = braking };
    }

    /// <summary>Degrees counter-clockwise, degrees a second clockwise, and the seconds since the stop.</summary>
    readonly record struct Motion(float Angle, float Speed = 0, float Braking = 0)
    {
        public Motion Turned(float speed, float seconds) =>
            this with { Angle = Maths.Repeat(Angle - speed * seconds, 360), Speed = speed };
    }
}
