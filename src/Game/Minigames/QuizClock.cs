namespace Kroxy.Minigames;

/// <summary>The stopwatch of a small game, and the medals beside it. It runs while it is enabled.</summary>
public sealed class QuizClock : Component
{
    /// <summary>The medal of one tier, with what it takes to win it.</summary>
    public sealed record Reward(Text _Limit, ObjectInOutGroup _Shine, SceneObject _StateCollected, SceneObject _StateFailed);

    public QelEvent EventTimeEnd;

    /// <summary>Carries the whole seconds that it shows now.</summary>
    public QelEvent<int> EventSecondPassed;

    public Text _Timer = null!;
    public ObjectInOutGroup _InOut = null!;
    public Reward[] _Rewards = [];
    public bool _CountsUp;

    /// <summary>The last seconds are heard and seen.</summary>
    public int _TickTimeStart = 5;

    public Vector2 _TickPitchMinMax = new(1, 1.15f);
    public Curve _TickPitchCurve = Curve.Linear;
    public AudioSource _TickAudioSource = null!;
    public AudioClip _SfxTimeOut = null!;
    public ClipPlayer _Alarm = null!;

    float m_fTimer;

    /// <summary>The whole seconds that it shows: those that are left, or those that have passed.</summary>
    public int PassedTime { get; private set; }

    public void Init(IEnumerable<float> limits)
    {
        foreach (var (row, limit) in _Rewards.Zip(limits)) row._Limit.Value = $"{limit:0.##}";
    }

    /// <summary>Shows itself, standing at so many seconds, with every medal still to be won.</summary>
    public void Set(float seconds)
    {
        (Enabled, m_fTimer, PassedTime) = (false, seconds, Maths.Round(seconds));
        _Timer.Set(PassedTime);
        _InOut.StartTransitionIn();
        foreach (var row in _Rewards)
        {
            row._StateCollected.SetActive(false);
            row._StateFailed.SetActive(false);
        }
    }

    public void Mark(int tier, bool won) => (won ? _Rewards[tier]._StateCollected : _Rewards[tier]._StateFailed).SetActive(true);

    /// <summary>Lets the medal shine that would be won now, if there is one of that number.</summary>
    public void Promise(int tier)
    {
        for (int i = 0; i < _Rewards.Length; i++) _Rewards[i]._Shine.StartTransition(i == tier);
    }

    protected override void Tick()
    {
        int before = PassedTime;
        m_fTimer = _CountsUp ? m_fTimer + Time.Delta : MathF.Max(0, m_fTimer - Time.Delta);
        PassedTime = _CountsUp ? Maths.Floor(m_fTimer) : Maths.Ceiling(m_fTimer);
        ShowSeconds();
        if (PassedTime == before) return;

        EventSecondPassed.FastInvoke(PassedTime);
        if (_CountsUp || PassedTime > _TickTimeStart) return;
        _Alarm.Play("Beat");
        if (PassedTime > 0) SoundTick();
        else RunOut();
    }

    void ShowSeconds()
    {
        Span<char> text = stackalloc char[12];
        PassedTime.TryFormat(text, out int digits);
        text[digits] = 's';
        _Timer.Set(text[..(digits + 1)]);
    }

    void SoundTick()
    {
        float urgency = _TickPitchCurve.Evaluate(Maths.InverseLerp(_TickTimeStart, 1, PassedTime));
        _TickAudioSource.Pitch = Maths.Lerp(_TickPitchMinMax.X, _TickPitchMinMax.Y, urgency);
        _TickAudioSource.Play();
    }

    void RunOut()
    {
        Enabled = false;
        KroxySfxManager.PlayOnceSfx(_SfxTimeOut);
        EventTimeEnd.FastInvoke();
    }
}
