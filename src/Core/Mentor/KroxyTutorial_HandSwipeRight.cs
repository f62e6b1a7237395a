namespace Kroxy.Mentor;

/// <summary>
/// The hand that suggests a swipe from one column to another. It shows only there, and goes when it is followed.
/// </summary>
public sealed class KroxyTutorial_HandSwipeRight : Component
{
    public SceneObject _Root = null!;

    int m_nStartPosX, m_nDestPosX, m_nLastPositionX;
    bool m_bActive = true;

    public void Init(int start, int destination, float delay)
    {
        (m_nStartPosX, m_nDestPosX, m_nLastPositionX) = (start, destination, start);
        if (destination > start) TurnRound();
        if (delay <= 0) return;
        Activate(false);
        CallAfter(delay, () => Activate(true));
    }

    public bool Leads(int start, int destination) => (m_nStartPosX, m_nDestPosX) == (start, destination);

    public void SetVisible(bool visible) => _Root.SetActive(visible);

    protected override void OnCreated() =>
        KroxyParkManager.EventCameraTransitionToCellBegin.Listen(this, EvCameraStartTransition);

    // Whoever has gone too far stands at the garage, or beyond it: there the hand keeps clear of the GO button.
    void TurnRound()
    {
        _Root.Transform.Scale = new(-1, 1);
        _Root.Transform.AnchoredPosition += new Vector2(0, 90);
    }

    void Activate(bool active)
    {
        m_bActive = active;
        SetVisible(m_bActive && m_nLastPositionX == m_nStartPosX);
    }

    void EvCameraStartTransition(KroxyParkManager park, KroxyCameraPark camera)
    {
        m_nLastPositionX = camera.DestParkPosition.X;
        if (m_nLastPositionX == m_nDestPosX) Destroy(Object);
        else Activate(m_bActive);
    }
}
