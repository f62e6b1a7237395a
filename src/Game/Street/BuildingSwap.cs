namespace Kroxy.Street;

/// <summary>Changes a building before the player's eyes: it shrinks away, becomes another, and springs up again.</summary>
public sealed class BuildingSwap : Component
{
    static readonly Sorting AboveTheShade = new(SortingLayers.Spotlight, 2);

    public ObjectInOutGroup _InOut = null!;
    public Template? _FX;
    public AudioClip? _Sfx;

    /// <summary>From the building's foot to where the effect plays.</summary>
    public Vector2 _FXOffset;

    Action? m_pChange, m_pDone, m_pAfterDialog;

    public bool IsSwapping => !_InOut.IsInState(ObjectInOutGroup.EState.IN);

    /// <summary>
    /// Asked again on the way, it shrinks from where it is, and only the later change is made; whoever asked hears of the end.
    /// </summary>
    public void Play(Action change, Action? done = null)
    {
        (m_pChange, m_pDone) = (change, m_pDone + done);
        _InOut.StartTransitionOut();
        KroxySfxManager.PlayOnceSfx(_Sfx);
        if (!IsShown) Finish();
        else _FX?.Instantiate(KroxyParkManager.singleton.Object, Transform.Position + _FXOffset).Sorting = AboveTheShade;
    }

    /// <summary>Plays when the open dialog has gone, and keeps the player's hands off the park until it is over.</summary>
    public void PlayAfterDialog(Action change, Action done)
    {
        var hold = KroxyGameInput.Hold(this);
        m_pAfterDialog += () => Play(change, hold.Dispose + done);
        if (DialogManager.singleton.NumOpenedDialogs == 0) CallOnce(ref m_pAfterDialog);
    }

    protected override void OnCreated()
    {
        _InOut.EventTransitionOutCompleted.Listen(this, EvEndHiding);
        _InOut.EventTransitionInCompleted.Listen(this, _ => CallOnce(ref m_pDone));
        DialogManager.EventDialogEndHiding.Listen(this, (_, _) => CallOnce(ref m_pAfterDialog));
    }

    // A sleeping cell has no frames to finish it in.
    protected override void OnHidden()
    {
        if (IsAlive) Finish();
    }

    static void CallOnce(ref Action? waiting)
    {
        var call = waiting;
        waiting = null;
        call?.Invoke();
    }

    void Finish()
    {
        CallOnce(ref m_pChange);
        if (IsSwapping) _InOut.SetStateIn();
    }

    void EvEndHiding(ObjectInOutGroup group)
    {
        if (m_pChange is null) return;
        CallOnce(ref m_pChange);
        group.StartTransitionIn();
    }
}
