namespace Kroxy.Startup;

/// <summary>The loader's bar, with its percentage or, while the clock service is awaited, a line with walking dots.</summary>
public sealed class LoadingBar : Component
{
    public Image _ProgressBar = null!;
    public Text _Progress = null!, _Connecting = null!;
    public string _LIDConnecting = "ID_OPTIONS_FB_CONNECTING";

    /// <summary>The most that the bar advances in a frame.</summary>
    public float _ProgressSpeed = 0.01f;

    public float _ConnectingTimeBtwDots = 0.1f;
    public int _MaxDots = 3;

    Routine? m_pDots;

    /// <summary>What the bar shows, from 0 to 1.</summary>
    public float Progress { get; private set; }

    public bool IsConnecting
    {
        get => m_pDots is not null;
        set
        {
            if (value == IsConnecting) return;
            _Progress.Object.SetActive(!value);
            _Connecting.Object.SetActive(value);
            m_pDots?.Stop();
            m_pDots = value ? StartRoutine(WalkDots()) : null;
        }
    }

    /// <summary>One frame's way towards a goal; never backwards.</summary>
    public void MoveTowards(float goal) => SetProgress(Maths.MoveTowards(Progress, MathF.Max(goal, Progress), _ProgressSpeed));

    public void SetProgress(float progress)
    {
        _ProgressBar.Fill = Progress = Maths.Clamp01(progress);
        _Progress.Set(Maths.Ceiling(Progress * 100), @"0\%");
    }

    protected override void OnCreated() => SetProgress(0);

    IEnumerator<Wait> WalkDots()
    {
        string words = LocalizationManager.singleton.GetText(_LIDConnecting);
        for (int dots = 0; ; dots = (dots + 1) % (_MaxDots + 1))
        {
            _Connecting.Value = words + new string('.', dots);
            yield return Wait.Seconds(_ConnectingTimeBtwDots);
        }
    }
}
