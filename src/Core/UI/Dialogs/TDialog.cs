namespace Kroxy.UI;

using EState = ObjectInOutGroup.EState;

/// <summary>
/// The base of every dialog. It shows, hides and reports both; stacking, focus and the backdrop are the business of the
/// <see cref="DialogManager"/>. Overrides of <c>OnCreated</c> and <c>OnDestroyed</c> call the base.
/// </summary>
public class TDialog : Component
{
    public QelEvent<TDialog> EventDialogStartShowing, EventDialogEndShowing;
    public QelEvent<TDialog> EventDialogStartHiding, EventDialogEndHiding;
    public QelEvent<TDialog> EventDialogDestroyed;

    /// <summary>Gets the dark backdrop, and keeps the player from the dialogs below.</summary>
    public bool _IsModal = true;

    /// <summary>What Escape does while this is the top dialog.</summary>
    public CallList _OnDeviceButtonBack = new();

    /// <summary>Without one, the dialog appears and disappears at once.</summary>
    public ObjectInOutGroup? _DialogInOut;

    /// <summary>The group that lets taps reach the dialog; without one, that of the dialog's own object.</summary>
    public Group? _Raycaster;

    public AudioClip? _SfxShow, _SfxHide;

    /// <summary>For a dialog made from a template: whether every show gets a new one.</summary>
    public DialogOnDemand.EActionOnHide _ActionOnHide = DialogOnDemand.EActionOnHide.DESTROY_INSTANCE;

    public bool Interactable { get => Raycaster.TakesPointer; set => Raycaster.TakesPointer = value; }

    /// <summary>True also on the way in and out. Writing it starts the transition, without sound or start event.</summary>
    public virtual bool Visible
    {
        get => _DialogInOut is { } group ? !group.IsInState(EState.OUT) : Object.IsActiveSelf;
        set
        {
            if (_DialogInOut?.IsInState(value ? EState.IN : EState.OUT) != true) Interactable = false;
            if (_DialogInOut is null) SwitchObject(value);
            else if (value) _DialogInOut.StartTransitionIn();
            else _DialogInOut.StartTransitionOut();
        }
    }

    /// <summary>Fully shown.</summary>
    public virtual bool IsActive => _DialogInOut?.IsInState(EState.IN) ?? Object.IsActiveSelf;

    public virtual bool IsHiding => _DialogInOut?.IsInState(EState.TRANSITION_OUT) ?? false;

    /// <summary>The part of the screen that it speaks of, which the backdrop leaves bright.</summary>
    public Rect? Subject { get; set; }

    internal bool HasFrame { get; set; }

    Group Raycaster => _Raycaster ??= Object.GetOrAdd<Group>();

    /// <summary>Like <see cref="Visible"/>, but without a transition.</summary>
    public virtual void SetVisible(bool visible)
    {
        if (_DialogInOut is null) SwitchObject(visible);
        else if (visible) _DialogInOut.SetStateIn();
        else _DialogInOut.SetStateOut();
    }

    public virtual void ShowDialog()
    {
        EventDialogStartShowing.FastInvoke(this);
        KroxySfxManager.PlayOnceSfx(_SfxShow);
        Visible = true;
    }

    public virtual void ShowDialogNow()
    {
        EventDialogStartShowing.FastInvoke(this);
        SetVisible(true);
    }

    public virtual void HideDialog()
    {
        EventDialogStartHiding.FastInvoke(this);
        KroxySfxManager.PlayOnceSfx(_SfxHide);
        Visible = false;
    }

    public virtual void HideDialogNow()
    {
        EventDialogStartHiding.FastInvoke(this);
        SetVisible(false);
    }

    /// <summary>
    /// Asked of every open dialog when the screen must be cleared, and ignored here: a dialog that can go overrides it. For a
    /// button that closes a dialog of yours, <see cref="HideDialog"/> will do.
    /// </summary>
    public virtual void CloseDialog() { }

    public virtual void EvKeyBackPressed() => _OnDeviceButtonBack.Invoke();
    public virtual void EvGotFocus() { }
    public virtual void EvLostFocus() { }

    protected virtual void EvEndShowing(ObjectInOutGroup? group)
    {
        Interactable = true;
        EventDialogEndShowing.FastInvoke(this);
    }

    protected virtual void EvEndHiding(ObjectInOutGroup? group)
    {
        Interactable = true;
        EventDialogEndHiding.FastInvoke(this);
    }

    protected override void OnCreated()
    {
        if (_DialogInOut is null) return;
        _DialogInOut.EventTransitionInCompleted += EvEndShowing;
        _DialogInOut.EventTransitionOutCompleted += EvEndHiding;
    }

    protected override void OnDestroyed() => EventDialogDestroyed.FastInvoke(this);

    void SwitchObject(bool visible)
    {
        Object.SetActive(visible);
        if (visible) EvEndShowing(null);
        else EvEndHiding(null);
    }
}
