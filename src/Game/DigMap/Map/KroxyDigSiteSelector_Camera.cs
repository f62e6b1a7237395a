namespace Kroxy.DigMap;

/// <summary>The eye on the map. It glides to the area in focus and to locks that open; the player does the rest.</summary>
public sealed class KroxyDigSiteSelector_Camera : Component
{
    /// <summary>The distance at which the camera counts as arrived.</summary>
    const float Near = 0.01f;

    public static QelEvent<KroxyDigSiteSelector_Camera> EventEndMovingToUnlockArea;

    public Camera _Camera = null!;
    public MapScrolling _Scrolling = null!;

    /// <summary>How far up the view goes once nothing is locked.</summary>
    public float _MaxPosY = 94.22632f;

    /// <summary>The share of the way that is left which the opening move covers in a frame.</summary>
    public float _IntroSpeed = 5;

    public float _IntroDeltaPositionY = -10, _DelayToStartIntro = 0.35f, _UnlockAreaMoveTime = 0.35f;

    KroxyDigSiteSelector m_pSelector = null!;
    KroxyDigSiteSelector_LockedArea? m_vSelectedLockedArea;
    Routine? m_enumIntro;

    /// <summary>Whether the map can be moved and its things tapped.</summary>
    public bool Interactable
    {
        get => _Camera.PointerMask != 0;
        set => (_Camera.PointerMask, _Scrolling.TakesInput) = (value ? ~0 : 0, value);
    }

    public void Init(KroxyDigSiteSelector selector, KroxyDigSiteSelector_LocationArea focus)
    {
        m_pSelector = selector;
        InitMaxPosY();
        _Scrolling.SetPosition(focus.Transform.Position.Y + _IntroDeltaPositionY);
        m_enumIntro = StartRoutine(CameraIntro(Math.Clamp(focus.Transform.Position.Y, 0, _MaxPosY)));
    }

    /// <summary>The view's upper edge may rise to the cloud line.</summary>
    public void InitMaxPosY() => _Scrolling.MaxPosY = m_pSelector.LowestLock is { } locked
        ? MathF.Max(0, locked._LockedBackgroundPosition.Position.Y - _Camera.HalfHeight)
        : _MaxPosY;

    protected override void OnCreated()
    {
        _Scrolling.EventGrabbed += () => m_enumIntro?.Stop();
        DialogManager.EventDialogStartShowing.Listen(this, (_, _) => Interactable = false);
        DialogManager.EventDialogEndHiding.Listen(this, EvDialogEndHiding);
        KroxyDigSiteSelector.EventCloudsTransitionCompleted.Listen(this, _ => InitMaxPosY());
        KroxyDigSiteSelector_Reconstruction.EventStartShowing.Listen(this, _ => _Scrolling.TakesInput = false);
        KroxyDigSiteSelector_Reconstruction.EventEndHiding.Listen(this, _ => _Scrolling.TakesInput = Interactable);
        KroxyDigSiteSelector_LockedArea.EventReadyToUnlock.Listen(this, EvLockedAreaReadyToUnlock);
        KroxyParkFader.EventJourneyBegan.Listen(this, _ => Halt());   // the iris closes on a point of the screen
    }

    void Halt()
    {
        m_enumIntro?.Stop();
        _Scrolling.SetVelocity(0);
    }

    void EvLockedAreaReadyToUnlock(KroxyDigSiteSelector_LockedArea area)
    {
        if (area.Transform.Position.Y < (m_vSelectedLockedArea?.Transform.Position.Y ?? float.MaxValue))
            m_vSelectedLockedArea = area;
    }

    void EvDialogEndHiding(DialogManager dialogs, TDialog dialog)
    {
        if (dialogs.NumOpenedDialogs > 0) return;
        Interactable = true;
        if (m_vSelectedLockedArea is { } area) StartRoutine(MoveToUnlockLocation(area.Transform.Position.Y));
        m_vSelectedLockedArea = null;
    }

    IEnumerator<Wait> CameraIntro(float target)
    {
        yield return Wait.Seconds(_DelayToStartIntro);
        while (MathF.Abs(target - _Scrolling.Y) > Near)
        {
            _Scrolling.Y = Maths.Lerp(_Scrolling.Y, target, _IntroSpeed);
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> MoveToUnlockLocation(float target)
    {
        using var hold = KroxyGameInput.Hold(this);
        Halt();
        float from = _Scrolling.Y;
        yield return Easing.Over(_UnlockAreaMoveTime, share => _Scrolling.Y = Maths.Lerp(from, MathF.Max(0, target), share));
        EventEndMovingToUnlockArea.FastInvoke(this);
        yield return Wait.NextFrame;
        InitMaxPosY();
    }
}
