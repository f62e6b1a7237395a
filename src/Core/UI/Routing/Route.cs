namespace Kroxy.UI;

/// <summary>The way to a dialog: its name, and when it appears.</summary>
public sealed record Route(string Dialog)
{
    /// <summary>Seconds of real time that let a scene finish its show first.</summary>
    public float Delay { get; init; }

    /// <summary>The player's input is off during the delay, unless this is set.</summary>
    public bool LeavesInputOn { get; init; }

    /// <summary>Opens when the next dialog has finished hiding, whichever that is.</summary>
    public bool AfterNextHide { get; init; }

    public void Open() => Open<TDialog>(null);

    /// <summary>Hands the dialog its data right before it is shown.</summary>
    public void Open<T>(Action<T>? init) where T : TDialog
    {
        if (AfterNextHide) DialogRouter.singleton.AfterNextHide(() => Show(init));
        else if (Delay > 0) DialogRouter.singleton.After(Delay, holdInput: !LeavesInputOn, () => Show(init));
        else Show(init);
    }

    void Show<T>(Action<T>? init) where T : TDialog => DialogManager.singleton.ShowDialog(Dialog, init);
}
