/*
 * Shows one power-up's badge while its boost is active and refreshes the remaining time once a
 * second. Init reads the state from the PowerUpSO whenever the park appears or the boost starts,
 * and IntiStateActive then starts the timer routine. If the badge's object is inactive at that
 * moment, OnShown makes up for it later. Deactivation stops the timer and fades the badge out.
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
        // One assignment sets both, so the badge can be pressed exactly while it counts as active.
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

    protected override void OnShown()
    {
        if (IsElementActive) IntiStateActive(justActivated: false);
    }

    void Init(bool justActivated)
    {
        StopAllRoutines();
        IsElementActive = _PowerUpData.IsBoostActive;
        SetVisible(IsElementActive);
        // An inactive object is left alone here; OnShown starts its timer once it appears.
        if (IsElementActive && Object.IsActive) IntiStateActive(justActivated);
    }

    void IntiStateActive(bool justActivated)
    {
        if (justActivated) _FadeInOut.Replay();
        else _FadeInOut.SetStateIn();
        // OnShown comes here without passing through Init, and a second timer must not run beside
        // the first.
        StopAllRoutines();
        StartRoutine(UpdateTimer());
    }

    // Frame time: the power-up runs on while a mentor holds the game.
    IEnumerator<Wait> UpdateTimer()
    {
        // Has no end of its own: StopAllRoutines ends it.
        while (true)
        {
            ShowTimeLeft();
            yield return Wait.UnscaledSeconds(1);
        }
    }

    void ShowTimeLeft()
    {
        _Timer.Value = _PowerUpData.FormatedTimeLeft;
        _TimeRing?.Fill = _PowerUpData.TimeLeft / _PowerUpData._Duration;
    }

    void EvPowerUpDeactivated(PowerUpSO powerUp)
    {
        StopAllRoutines();
        ShowTimeLeft();
        // Cleared before the fade-out, so a press on the fading badge raises no event.
        IsElementActive = false;
        _FadeInOut.StartTransitionOut();
    }
}
