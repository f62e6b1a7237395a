namespace Kroxy.UI;

/// <summary>
/// Opens dialogs by name, stacks them over the backdrop and gives Escape to the top one. Its object is the parent of
/// the backdrop and of all dialogs, whose order as siblings is their order on the screen.
/// </summary>
public sealed class DialogManager : TSingleton<DialogManager>
{
    /// <summary>Where the templates of dialogs lie in <see cref="Resources"/>.</summary>
    public const string Folder = "Dialogs";

    public static QelEvent<DialogManager, TDialog> EventDialogStartShowing, EventDialogEndHiding;

    /// <summary>Escape, while no dialog is open.</summary>
    public static QelEvent<DialogManager> EventDeviceButtonBackPressed;

    public static QelEvent<string, Rect?> EventShowMentor;
    public static QelEvent<string[]> EventShowMentorArray;
    public static QelEvent EventShowNoInternetConnection, EventShowOffline;

    /// <summary>The backdrop.</summary>
    public ObjectInOutGroup? _Black;

    /// <summary>Dialogs that stand in the scene; all others are made from their templates.</summary>
    public List<TDialog> _DialogsOnAwake = [];

    readonly DialogRegistry m_pRegistry = new();
    readonly DialogStack m_pStack = new();
    readonly DialogQueue m_pQueue = new();
    DialogBackdrop? m_pBackdrop;

    /// <summary>Escape was pressed while it was still coming in.</summary>
    TDialog? m_pUnwanted;

    /// <summary>False also where there is no manager yet.</summary>
    public static bool IsAnyOpen => IsSingletonCreated && singleton.NumOpenedDialogs > 0;

    /// <summary>Only one is still open, and on its way out: the screen behind it lights up again.</summary>
    public static bool IsLastLeaving => IsSingletonCreated && singleton.OpenedDialogs is [{ IsHiding: true }];

    /// <summary>From the bottom to the top.</summary>
    public IReadOnlyList<TDialog> OpenedDialogs => m_pStack.Dialogs;

    public int NumDialogs => m_pRegistry.Count;
    public int NumOpenedDialogs => OpenedDialogs.Count;
    public int NumOpenedModalDialogs => OpenedDialogs.Count(dialog => dialog._IsModal);

    public TDialog? this[string name] => GetDialog(name);

    /// <summary>The subject is the part of the screen that she speaks of: it stays bright, and she keeps clear of it.</summary>
    public static void ShowMentor(string textId, Rect? subject = null)
    {
        KroxyGameInput.IsActive = true;
        EventShowMentor.FastInvoke(textId, subject);
    }

    public static void ShowMentor(string[] texts)
    {
        KroxyGameInput.IsActive = true;
        EventShowMentorArray.FastInvoke(texts);
    }

    public static void ShowOffline() => EventShowOffline.FastInvoke();
    public static void ShowNoInternetConnection() => EventShowNoInternetConnection.FastInvoke();

    /// <summary>The dialog, if it exists at the moment.</summary>
    public TDialog? GetDialog(string name) => m_pRegistry.Find(name);

    public bool IsDialogVisible(string name) => GetDialog(name)?.Visible == true;
    public bool HasFocus(string name) => m_pStack.Focus?.Object.Name == name;
    public void SetFocusOn(TDialog? dialog) => m_pStack.SetFocusOn(dialog);

    /// <summary>False, with one warning in the log, if the game has no such dialog.</summary>
    public bool CreateDialogIfMissing(string name)
    {
        // One that every show gets anew does not turn round on its way out, or it would be filled twice.
        if (GetDialog(name) is { IsHiding: true } leaving && m_pRegistry.HolderOf(leaving) is { HasActionOnHide: true })
            leaving.SetVisible(false);
        if (GetDialog(name) is null && m_pRegistry.Make(name, Object) is { } made) AddDialog(made);
        return GetDialog(name) is not null;
    }

    /// <summary>Opens a dialog and returns it; none if the game has no such dialog.</summary>
    public TDialog? ShowDialog(string name) => ShowDialog<TDialog>(name, null);

    /// <summary>
    /// Opens the dialog that is named like its class: <c>ShowDialog&lt;DialogInfo&gt;(info => info.InitDialog(type))</c>.
    /// </summary>
    public T? ShowDialog<T>(Action<T>? init = null) where T : TDialog => ShowDialog(typeof(T).Name, init);

    /// <summary>Hands a dialog its data and opens it; none if the game has no such dialog.</summary>
    public T? ShowDialog<T>(string name, Action<T>? init) where T : TDialog
    {
        if (!CreateDialogIfMissing(name)) return null;
        var dialog = (T)GetDialog(name)!;
        init?.Invoke(dialog);
        ShowDialog(dialog);
        return dialog;
    }

    public TDialog? ShowDialogAt(string name, Vector2 position) =>
        ShowDialog<TDialog>(name, dialog => dialog.Transform.Position = position);

    /// <summary>The first modal dialog appears once the backdrop has faded in; any other does not wait for that.</summary>
    public void ShowDialog(TDialog dialog)
    {
        Open(dialog);
        bool waits = dialog._IsModal && !dialog.Visible && NumOpenedModalDialogs == 1 && m_pBackdrop is { IsIn: false };
        m_pQueue.Add(dialog, afterBackdrop: waits);
    }

    public void ShowDialogNow(string name)
    {
        if (CreateDialogIfMissing(name)) ShowDialogNow(GetDialog(name)!);
    }

    public void ShowDialogNow(TDialog dialog)
    {
        Open(dialog);
        dialog.ShowDialogNow();
    }

    public void HideDialog(TDialog dialog) => HideDialog(dialog.Object.Name);

    /// <summary>Hides a dialog without its sound and without its start-of-hiding event.</summary>
    public void HideDialog(string name)
    {
        if (GetDialog(name) is not { } dialog) return;
        EvDialogStartHiding(dialog);
        dialog.Visible = false;
    }

    /// <summary>Clears the screen, from the top; a dialog that has to be answered stays.</summary>
    public void CloseDialogs()
    {
        foreach (var dialog in OpenedDialogs.Reverse().ToList())
            if (!dialog.IsHiding) dialog.CloseDialog();
    }

    public void AddDialog(TDialog dialog)
    {
        if (!m_pRegistry.Add(dialog)) return;
        dialog.EventDialogStartShowing += EvDialogStartShowing;
        dialog.EventDialogEndShowing += EvDialogEndShowing;
        dialog.EventDialogStartHiding += EvDialogStartHiding;
        dialog.EventDialogEndHiding += EvDialogEndHiding;
        dialog.EventDialogDestroyed += EvDialogDestroyed;
    }

    public void RemoveDialog(TDialog dialog)
    {
        if (!m_pRegistry.Remove(dialog)) return;
        dialog.EventDialogStartShowing -= EvDialogStartShowing;
        dialog.EventDialogEndShowing -= EvDialogEndShowing;
        dialog.EventDialogStartHiding -= EvDialogStartHiding;
        dialog.EventDialogEndHiding -= EvDialogEndHiding;
        dialog.EventDialogDestroyed -= EvDialogDestroyed;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        _DialogsOnAwake.ForEach(AddDialog);
        if (_Black is not null) m_pBackdrop = new(_Black, m_pQueue.StopWaitingForBackdrop);
    }

    protected override void SingletonStart()
    {
        if (NumOpenedModalDialogs == 0) _Black?.SetStateOut();
    }

    protected override void Tick()
    {
        m_pQueue.ShowReady();
        OfferInput();
        var top = m_pStack.Top;
        if (top is { IsAlive: true, IsActive: false, IsHiding: false } && Input.Take(Key.Escape)) m_pUnwanted = top;
        if (!KroxyGameInput.ReachesDialogs || !IsBackPressed(top)) return;
        m_pUnwanted = null;
        if (top is null) EventDeviceButtonBackPressed.FastInvoke(this);
        else if (top is { IsAlive: true, IsActive: true }) top.EvKeyBackPressed();
    }

    protected override void OnDestroyed()
    {
        if (IsSingleton) KroxyGameInput.Dialogs = null;
        base.OnDestroyed();
    }

    /// <summary>Now, or while the dialog was still coming in.</summary>
    bool IsBackPressed(TDialog? top) =>
        top is { IsActive: true } && top == m_pUnwanted || Input.Take(Key.Escape) && !Carried.PutBack();

    void OfferInput() => KroxyGameInput.Dialogs = NumOpenedDialogs > 0 && m_pBackdrop is not { HoldsInput: true } ? Object : null;

    void Open(TDialog dialog)
    {
        Carried.PutBack();
        m_pQueue.Remove(dialog);
        m_pQueue.StopWaitingForBackdrop();
        m_pStack.Add(dialog);
        DialogStack.BringToFront(dialog);
        if (!dialog._IsModal) return;
        InputField.Focused?.EndTyping();   // or what is typed now would go to a field below
        UpdateDialogsModal(arriving: dialog);
    }

    void Close(TDialog dialog)
    {
        m_pQueue.Remove(dialog);
        m_pStack.Remove(dialog);
        if (dialog._IsModal) UpdateDialogsModal();
        else OfferInput();
    }

    void UpdateDialogsModal(TDialog? arriving = null, TDialog? leaving = null)
    {
        var modal = m_pStack.SettleModal(arriving, leaving);
        m_pBackdrop?.Behind(modal);
        OfferInput();
    }

    void EvDialogStartShowing(TDialog dialog)
    {
        EventDialogStartShowing.FastInvoke(this, dialog);
        SetFocusOn(dialog);
        if (dialog._IsModal) UpdateDialogsModal(arriving: dialog);
    }

    // Another modal dialog may have come to lie on it while it was on its way in.
    void EvDialogEndShowing(TDialog dialog)
    {
        if (m_pStack.IsBelowModal(dialog)) dialog.Interactable = false;
    }

    void EvDialogStartHiding(TDialog dialog)
    {
        // One that has not appeared yet has no transition whose end would take it off the stack.
        if (m_pQueue.Remove(dialog) && !dialog.Visible) dialog.SetVisible(false);
        else if (dialog._IsModal) UpdateDialogsModal(leaving: dialog);
    }

    void EvDialogEndHiding(TDialog dialog)
    {
        Close(dialog);
        if (m_pRegistry.HolderOf(dialog) is { HasActionOnHide: true } holder)
        {
            RemoveDialog(dialog);   // first, or whoever hears of its end and opens it again would fill it twice
            holder.PerformActionOnHide();
        }
        EventDialogEndHiding.FastInvoke(this, dialog);
    }

    void EvDialogDestroyed(TDialog dialog)
    {
        RemoveDialog(dialog);
        if (!IsAlive || !OpenedDialogs.Contains(dialog)) return;
        Close(dialog);
        EventDialogEndHiding.FastInvoke(this, dialog);   // or whatever waits for the screen to be free would wait for ever
    }
}
