namespace Kroxy.DigSite;

/// <summary>The end of a dig: what it has yielded, and the choice of the park, another dig, or digging on.</summary>
public sealed class DialogDigSiteExit : DialogHaulAndAgain
{
    /// <summary>Digging again has been paid for by the time it is raised.</summary>
    public static QelEvent EventButtonReturnToParkPressed, EventButtonDigAgainPressed, EventButtonCancelPressed;

    public SceneObject _AbortButton = null!;

    public void InitDialog(KroxyDigSitePage page)
    {
        bool introCompleted = page._TutorialIntro.IsCompleted;
        Describe(page._CollectedItemsSet.Items, NewlyCompleted(page), page.SelectedLocation.GetPrice());
        _AbortButton.SetActive(introCompleted);
        _DigAgainButton.SetActive(introCompleted && page.DigAgainEnabled);
    }

    public void onReturnToParkButton() => Answer(EventButtonReturnToParkPressed);

    public void onDigAgainButton()
    {
        if (_DigAgainPrice.TryPay()) Answer(EventButtonDigAgainPressed);
    }

    public void onAbortButton() => Answer(EventButtonCancelPressed);

    public override void EvKeyBackPressed() =>
        Answer(_AbortButton.IsActiveSelf ? EventButtonCancelPressed : EventButtonReturnToParkPressed);

    static DinosaurSO? NewlyCompleted(KroxyDigSitePage page)
    {
        var bones = page.GetCompletedBones();
        var completed = page.SelectedLocation.DinoList.FindAll(species =>
            bones.Exists(bone => bone._DinoID == species._ID) && IsNewlyWhole(species));
        completed.ForEach(MarkAnnounced);
        return completed.FirstOrDefault();
    }

    void Answer(QelEvent choice)
    {
        choice.FastInvoke();
        HideDialog();
    }
}
