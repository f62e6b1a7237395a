namespace Kroxy.Multidig;

/// <summary>The end of a dig on an island: what it has yielded, and the way to the park or, in time, back to digging.</summary>
public sealed class DialogMultidigExit : DialogHaul
{
    public static QelEvent EventButtonReturnToParkPressed, EventButtonCancelPressed;

    public SceneObject _ButtonClose = null!;

    public void InitDialog(IslandPage page)
    {
        if (page.IsTimeOut || page.IsDugUp)   // nobody is "leaving already" then
            _LIDNothing = page.IsTimeOut ? "ID_ISLAND_TIMEOUT" : "ID_MINE_SUMMARY_NOTHING";
        Describe(page._CollectedItemsSet.Items);
        MarkAnnounced();
        _ButtonClose.SetActive(!page.IsTimeOut);
    }

    public void onReturnToParkButton() => Answer(EventButtonReturnToParkPressed);
    public void onAbortButton() => Answer(EventButtonCancelPressed);

    public override void EvKeyBackPressed() =>
        Answer(_ButtonClose.IsActiveSelf ? EventButtonCancelPressed : EventButtonReturnToParkPressed);

    protected override void OnCreated()
    {
        base.OnCreated();
        IslandPage.EventTimeOut.Listen(this, _ => _ButtonClose.SetActive(false));
    }

    void Answer(QelEvent choice)
    {
        if (IsHiding) return;
        choice.FastInvoke();
        HideDialog();
    }
}
