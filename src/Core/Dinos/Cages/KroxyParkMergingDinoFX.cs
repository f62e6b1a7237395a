namespace Kroxy.Dinos;

/// <summary>Takes the place of two merging dinosaurs while a bar fills, and ends in a burst.</summary>
public sealed class KroxyParkMergingDinoFX : Component
{
    public QelEvent<KroxyParkMergingDinoFX> EventMergingCompleted;

    public float _MergeTime = 3;
    public ObjectInOutGroup _ProgressBarInOut = null!;

    /// <summary>The bar's fill: its width is scaled by the progress.</summary>
    public Transform _BarRoot = null!;

    public ParticleSystem _Fx = null!;
    public Template _FXMergingCompletedTemplate = null!;

    /// <summary>Called as soon as it is known who merges.</summary>
    public CallList _OnRun = new();

    float m_fTimer;

    public KroxyParkCell_Cage.MergeData MergeData { get; private set; } = null!;

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get;
        private set => _BarRoot.Scale = new(field = Maths.Clamp01(value), 1);
    }

    public void Run(KroxyParkCell_Cage.MergeData merge)
    {
        MergeData = merge;
        Enabled = false;   // the time runs only once the bar is there
        Progress = 0;
        _Fx.StartColor = merge._Dino1.DinoData._CombineFXColor;
        _ProgressBarInOut.SetStateOut();
        _ProgressBarInOut.EventTransitionInCompleted += _ => Enabled = true;
        _ProgressBarInOut.StartTransitionIn();
        _OnRun.Invoke();
    }

    /// <summary>Completes the merge at once and unseen.</summary>
    public void Skip()
    {
        Destroy(Object);
        EventMergingCompleted.FastInvoke(this);
    }

    protected override void Tick()
    {
        m_fTimer += Time.Delta;
        Progress = m_fTimer / _MergeTime;
        if (m_fTimer >= _MergeTime) Complete();
    }

    void Complete()
    {
        Enabled = false;
        _Fx.Stop();
        _FXMergingCompletedTemplate.Instantiate(position: Transform.Position);
        EventMergingCompleted.FastInvoke(this);
        _ProgressBarInOut.EventTransitionOutCompleted += _ => Destroy(Object);
        _ProgressBarInOut.StartTransitionOut();
    }
}
