/*
 * Keeps one power-up's badge in step with its boost. OnCreated listens to the park and to the
 * power-up; starts and park changes lead to Init, which reads the boost's state afresh instead of
 * relying on the event. While the badge is active, Tick rewrites the time left. A press is passed
 * on through a static event, with the badge itself as the argument.
 */
namespace Kroxy.UI;

/// <summary>The badge of a running power-up, with the time it has left.</summary>
public sealed class KroxyTopPanelPowerUp : KroxyTopPanelButton
{
    public static QelEvent<KroxyTopPanelPowerUp> EventPressed;

    public ObjectInOutGroup _FadeInOut = null!;
    public PowerUpSO _PowerUpData = null!;
    public Text _Timer = null!;

    /// <summary>A ring that empties as the time runs out.</summary>
    public Image? _TimeRing;

    bool m_bIsActive;

    public override bool IsElementActive
    {
        get => m_bIsActive;
        // One assignment feeds both, so the badge can be pressed exactly when it is set active.
        protected set => Interactable = m_bIsActive = value;
    }

    public bool Visible { set => _FadeInOut.StartTransition(value); }

    public override void OnPointerDown()
    {
        if (IsElementActive) EventPressed.FastInvoke(this);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyParkManager.EventInitCompleted.Listen(this, _ => Init(justActivated: false));
        KroxyParkManager.EventParkEnabled.Listen(this, _ => Init(justActivated: false));
        KroxyParkManager.EventParkDisabled.Listen(this, _ => SetVisible(false));
        _PowerUpData.EventActivated.Listen(this, _ => Init(justActivated: true));
        _PowerUpData.EventDeactivated.Listen(this, EvPowerUpDeactivated);
    }

    protected override void Tick()
    {
        base.Tick();
        if (IsElementActive) ShowTimeLeft();
    }

    void Init(bool justActivated)
    {
        IsElementActive = _PowerUpData.IsBoostActive;
        SetVisible(IsElementActive);
        if (!IsElementActive) return;
        // Only a boost that has just started replays the entrance; one found already running is
        // put straight into its shown state.
        if (justActivated) _FadeInOut.Replay();
        else _FadeInOut.SetStateIn();
        ShowTimeLeft();
    }

    void ShowTimeLeft()
    {
        _Timer.Set(_PowerUpData.WriteTimeLeft(stackalloc char[PowerUpSO.LongestTime]));
        _TimeRing?.Fill = _PowerUpData.TimeLeft / _PowerUpData._Duration;
    }

    void EvPowerUpDeactivated(PowerUpSO powerUp)
    {
        // Written once more while the badge fades, because Tick leaves the text and the ring alone
        // once IsElementActive is false.
        ShowTimeLeft();
        IsElementActive = false;
        _FadeInOut.StartTransitionOut();
    }
}
