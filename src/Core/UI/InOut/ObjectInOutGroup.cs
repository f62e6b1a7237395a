namespace Kroxy.UI;

/// <summary>
/// Runs one progress between 0 (out) and 1 (in) and hands it to <see cref="ObjectInOut"/>s, which make a fade, a pop or
/// a slide of it. A new group is in; one that should start hidden needs a "set out" action on <c>AWAKE</c>.
/// </summary>
public sealed class ObjectInOutGroup : Component
{
    public enum EState { OUT, TRANSITION_IN, IN, TRANSITION_OUT }

    // Sums of 1/60 miss round times by a hair, which must not cost a frame.
    const float Hair = 1e-5f;

    /// <summary>Raised by every arrival and every jump, also when the group was there already.</summary>
    public QelEvent<ObjectInOutGroup> EventTransitionInCompleted, EventTransitionOutCompleted;

    public float _TimeInOut = 0.25f;
    public bool _UnscaledTime = true;
    public List<IObjectInOutGroupAction> _Actions = [];
    public List<ObjectInOut> _InOutComponents = [];

    readonly List<ObjectInOut> m_vComponents = [];
    EState m_eState = EState.IN;
    float m_fProgress;
    bool m_bCreated;

    /// <summary>The seconds of a whole transition. One under way goes on from where it is.</summary>
    public float AnimationTime { get => _TimeInOut; set => _TimeInOut = value; }

    /// <summary>The progress in seconds.</summary>
    public float Time => m_fProgress * _TimeInOut;

    /// <summary>The progress. Writing it shows nothing until the next step or <see cref="Sample"/>.</summary>
    public float NormalizedTime { get => m_fProgress; set => m_fProgress = Maths.Clamp01(value); }

    public bool IsTransitioning => m_eState is EState.TRANSITION_IN or EState.TRANSITION_OUT;

    /// <summary>Until it is all the way in or out; no time at all if it is.</summary>
    public Wait Settled => Wait.For(Settling());

    public bool IsInState(EState state) => m_eState == state;

    /// <summary>Shows from wherever a hide has got to; does nothing if it is in or on its way in.</summary>
    public void StartTransitionIn()
    {
        if (m_eState is EState.IN or EState.TRANSITION_IN) return;
        Activate();
        Enabled = true;
        m_eState = EState.TRANSITION_IN;
        foreach (var component in _InOutComponents) component.StartTransitionIn();
        Sample();
    }

    /// <summary>Hides from wherever a show has got to; does nothing if it is out or on its way out.</summary>
    public void StartTransitionOut()
    {
        if (m_eState is EState.OUT or EState.TRANSITION_OUT) return;
        Enabled = true;
        m_eState = EState.TRANSITION_OUT;
        foreach (var component in _InOutComponents) component.StartTransitionOut();
        Sample();
    }

    public void SetStateIn()
    {
        if (!m_bCreated) Activate();
        foreach (var component in _InOutComponents) component.SetStateIn();
        m_fProgress = 1;
        Sample();
        Object.SetActive(true);
        m_eState = EState.IN;
        Perform(IObjectInOutGroupAction.ETriggerAction.TRANSITION_IN);
        EventTransitionInCompleted.FastInvoke(this);
    }

    /// <summary>Jumps out. The object stays active unless an action hides it.</summary>
    public void SetStateOut()
    {
        foreach (var component in _InOutComponents) component.SetStateOut();
        m_fProgress = 0;
        Sample();
        m_eState = EState.OUT;
        Perform(IObjectInOutGroupAction.ETriggerAction.TRANSITION_OUT);
        EventTransitionOutCompleted.FastInvoke(this);
    }

    /// <summary>Starts to show or to hide.</summary>
    public void StartTransition(bool show)
    {
        if (show) StartTransitionIn();
        else StartTransitionOut();
    }

    /// <summary>Jumps in or out.</summary>
    public void SetState(bool shown)
    {
        if (shown) SetStateIn();
        else SetStateOut();
    }

    /// <summary>Shows from the very beginning, wherever it is.</summary>
    public void Replay()
    {
        SetStateOut();
        StartTransitionIn();
    }

    /// <summary>Lets a latecomer follow the progress from now on.</summary>
    public void AddInOutComponent(ObjectInOut? component)
    {
        if (component is null || m_vComponents.Contains(component)) return;
        component.Init(this);
        m_vComponents.Add(component);
        component.SetTransition(m_fProgress);
    }

    public void RemoveInOutComponent(ObjectInOut? component) => m_vComponents.Remove(component!);

    public void ResetComponents()
    {
        foreach (var component in m_vComponents) component.ResetComponent();
    }

    /// <summary>Shows the present progress.</summary>
    public void Sample()
    {
        for (int i = 0; i < m_vComponents.Count; i++) m_vComponents[i].SetTransition(m_fProgress);
    }

    protected override void OnCreated()
    {
        m_bCreated = true;
        m_fProgress = 1;
        m_vComponents.AddRange(_InOutComponents);
        foreach (var component in _InOutComponents) component.Init(this);
        Perform(IObjectInOutGroupAction.ETriggerAction.AWAKE);
    }

    protected override void OnStarted() => Perform(IObjectInOutGroupAction.ETriggerAction.START);
    protected override void OnShown() => Perform(IObjectInOutGroupAction.ETriggerAction.ENABLE);
    protected override void OnHidden() => Perform(IObjectInOutGroupAction.ETriggerAction.DISABLE);

    protected override void Tick()
    {
        if (!IsTransitioning) return;
        bool showing = m_eState == EState.TRANSITION_IN;
        float step = _TimeInOut > 0 ? (_UnscaledTime ? Engine.Time.UnscaledDelta : Engine.Time.Delta) / _TimeInOut : 1;
        m_fProgress += showing ? step : -step;

        if (showing && m_fProgress >= 1 - Hair) SetStateIn();
        else if (!showing && m_fProgress <= Hair) SetStateOut();
        else Sample();
    }

    void Activate()
    {
        // The first activation creates the group, and one that starts hidden switches its object off again in there.
        if (!m_bCreated) Object.SetActive(true);
        Object.SetActive(true);
    }

    void Perform(IObjectInOutGroupAction.ETriggerAction moment)
    {
        for (int i = 0; i < _Actions.Count; i++)
            if (_Actions[i]._TriggerAction == moment) _Actions[i].PerformAction(this);
    }

    IEnumerator<Wait> Settling()
    {
        while (IsTransitioning) yield return Wait.NextFrame;
    }
}
