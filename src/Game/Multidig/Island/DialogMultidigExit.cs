namespace Kroxy.Multidig;

/// <summary>The end of a dig on an island: what it has yielded, and the way to the park or, in time, back to digging.</summary>
public sealed class DialogMultidigExit : DialogHaul
{
    public static QelEvent EventButtonReturnToParkPressed, EventButtonCancelPressed;

    public SceneObject _ButtonClose = null!;

    public void InitDialog(IslandPage page)
    {
        var species = page._View.Dig.Island._Dinosaur;
        bool isNewlyWhole = species is not null && IsNewlyWhole(species);
        if (isNewlyWhole) MarkAnnounced(species!);
        if (page.IsTimeOut) _LIDNothing = "ID_ISLAND_TIMEOUT";   // nobody is "leaving already" then
        Describe(page._CollectedItemsSet.Items, isNewlyWhole ? species : null);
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
