namespace Kroxy.DigSite;

/// <summary>The end of a dig: what it has yielded, and the choice of the park, another dig, or digging on.</summary>
public sealed class DialogDigSiteExit : DialogHaulAndAgain
{
    /// <summary>Digging again is raised for whoever can pay, and paid for right after.</summary>
    public static QelEvent EventButtonReturnToParkPressed, EventButtonDigAgainPressed, EventButtonCancelPressed;

    public SceneObject _AbortButton = null!;

    /// <summary>Says that only a full box yields its bone, to whoever has begun one.</summary>
    public SceneObject _Begun = null!;

    public void InitDialog(KroxyDigSitePage page)
    {
        bool introCompleted = page._TutorialIntro.IsCompleted;
        Describe(page._CollectedItemsSet.Items, page.SelectedLocation.GetPrice());
        MarkAnnounced();
        _Begun.SetActive(page.HasBegunBox);
        _AbortButton.SetActive(introCompleted);
        _DigAgainButton.SetActive(introCompleted && page.DigAgainEnabled);
    }

    public void onReturnToParkButton() => Answer(EventButtonReturnToParkPressed);

    public void onDigAgainButton() => DigAgain(() => Answer(EventButtonDigAgainPressed));

    public void onAbortButton() => Answer(EventButtonCancelPressed);

    public override void EvKeyBackPressed() =>
        Answer(_AbortButton.IsActiveSelf ? EventButtonCancelPressed : EventButtonReturnToParkPressed);

    void Answer(QelEvent choice)
    {
        choice.FastInvoke();
        HideDialog();
    }
}
