/*
 * Init tells the booth whether it must wait for the tutorial. If so, the showcase event unlocks
 * the covered button, and a press on it starts Build, which swaps the cover for the booth and
 * opens the gate. Sales start later still, when the mentor's dialog has finished hiding. The hours
 * begin inside Build, so the first count also covers the time spent with the mentor.
 */
namespace Kroxy.Street;

/// <summary>The ticket booth under its tarpaulin, until the tutorial lets the player pull that off.</summary>
public sealed class TicketBoothConstruction : Component
{
    const float SecondsToSettle = 0.25f;

    /// <summary>The new booth has been open for so long already, so that there is something to collect.</summary>
    static readonly TimeSpan HeadStart = TimeSpan.FromMinutes(2);

    public KroxyTutorial_TicketBooth _Tutorial = null!;
    public Vector2 _TutorialArrowOffset;
    public ObjectInOutGroup _StateLockedRootInOut = null!, _StateActiveInOut = null!;
    public KroxyParkButton _BoothButtonLocked = null!;
    public Template? _FX;
    public AudioClip? _SfxSwitching;

    KroxyParkCellObject_TicketBooth m_pBooth = null!;
    Spotlight? m_pSpotlight;

    /// <summary>True if the booth has yet to be built.</summary>
    public bool Init(KroxyParkCellObject_TicketBooth booth)
    {
        m_pBooth = booth;
        if (_Tutorial.IsCompleted)
        {
            // With the tutorial done the cover has no use, and the booth goes on to sell within
            // its own Init.
            Destroy(_StateLockedRootInOut.Object);
            return false;
        }
        _BoothButtonLocked.Interactable = false;
        _StateActiveInOut.SetStateOut();
        _Tutorial.EventShowcaseTicketBooth.Listen(this, EvShowcaseTicketBooth);
        return true;
    }

    public void OnButtonClickedStateLocked()
    {
        if (!_Tutorial.IsActive) return;
        m_pSpotlight?.Dispose();
        // Locked again, so that a second press cannot start another Build.
        _BoothButtonLocked.Interactable = false;
        StartRoutine(Build());
    }

    void EvShowcaseTicketBooth()
    {
        _BoothButtonLocked.Interactable = true;
        // Keeps the spotlight that is there if the event comes again.
        m_pSpotlight ??= Spotlight.On(_BoothButtonLocked.Object, arrowAt: Transform.Position + _TutorialArrowOffset);
    }

    IEnumerator<Wait> Build()
    {
        // Input is held until the block ends, that is through both transitions and the short rest
        // after them.
        using (KroxyGameInput.Hold(this))
        {
            _StateLockedRootInOut.StartTransitionOut();
            yield return Wait.Until(() => !_StateLockedRootInOut.IsTransitioning);
            Destroy(_StateLockedRootInOut.Object);
            KroxySfxManager.PlayOnceSfx(_SfxSwitching);
            _FX?.Instantiate(m_pBooth.ParkManager.Object, Transform.Position + _TutorialArrowOffset / 2);
            // Level 1 also sets the opening hours, without which the hours begun below would have
            // no length.
            m_pBooth.Level = 1;
            // Changes the look alone; ParkIsOpen turns true in OpenGate at the end.
            m_pBooth._Look.ShowOpen(true);
            m_pBooth._Look._CashierInOut.SetStateOut();
            _StateActiveInOut.StartTransitionIn();
            yield return Wait.Until(() => !_StateActiveInOut.IsTransitioning);
            m_pBooth.Sales.Begin(TimeManager.Now - HeadStart);
            yield return Wait.Seconds(SecondsToSettle);
        }
        // Listens before the events below are raised, so that a mentor whom they call up cannot
        // finish unnoticed.
        DialogMentor.EventMentorEndHiding.Listen(this, EvMentorEndHiding);
        KroxyParkCellObject_TicketBooth.EventConstructionCompleted.FastInvoke(m_pBooth);
        m_pBooth.OpenGate();
    }

    /// <summary>The first coins come when the mentor has explained them.</summary>
    void EvMentorEndHiding(DialogMentor mentor)
    {
        // Once is enough: later mentor dialogs must not start the sales again.
        DialogMentor.EventMentorEndHiding -= EvMentorEndHiding;
        m_pBooth.StartSelling();
    }
}
