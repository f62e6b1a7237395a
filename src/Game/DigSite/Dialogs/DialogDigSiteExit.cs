namespace Kroxy.DigSite;

/// <summary>The end of a dig: what it has yielded, and the choice of the park, another dig, or digging on.</summary>
public sealed class DialogDigSiteExit : TDialog
{
    /// <summary>Digging again has been paid for by the time it is raised.</summary>
    public static QelEvent EventButtonReturnToParkPressed, EventButtonDigAgainPressed, EventButtonCancelPressed;

    public Template<DigHaulSlot> _SlotFactory = null!;
    public SceneObject _Slots = null!;

    /// <summary>Takes the place of the slots after a dig that has yielded nothing.</summary>
    public SceneObject _Nothing = null!;
    public Text _Title = null!;
    public string _LIDHaul = "", _LIDNothing = "";

    /// <summary>Says that a whole dinosaur can be rebuilt, and shows its skeleton.</summary>
    public SceneObject _FullDinoMarker = null!;
    public Action<DinosaurSO> _ShowSkeleton = null!;
    public SceneObject _DigAgainButton = null!, _AbortButton = null!;
    public PriceTag _DigAgainPrice = null!;

    public void InitDialog(KroxyDigSitePage page)
    {
        bool introCompleted = page._TutorialIntro.IsCompleted;
        Describe(page._CollectedItemsSet.Items, NewlyCompleted(page), page.SelectedLocation.GetPrice());
        _AbortButton.SetActive(introCompleted);
        _DigAgainButton.SetActive(introCompleted && page.DigAgainEnabled);
    }

    public void Describe(List<cCollectedDigItem> haul, DinosaurSO? completed, int price)
    {
        foreach (var item in haul)
            _SlotFactory.Instantiate(_Slots).Show(item, isNew: haul.Find(first => first._Sprite == item._Sprite)!._FirstTime);
        _Slots.SetActive(haul.Count > 0);
        if (haul.Count == 4) _Slots.Get<Layout>()!.Columns = 2;   // rather than one alone in a row
        _Nothing.SetActive(haul.Count == 0);
        _Title.Value = LocalizationManager.singleton[haul.Count > 0 ? _LIDHaul : _LIDNothing];
        _FullDinoMarker.SetActive(completed is not null);
        if (completed is not null) _ShowSkeleton(completed);
        _DigAgainPrice.Show(new(price));
    }

    public void onReturnToParkButton() => Answer(EventButtonReturnToParkPressed);

    public void onDigAgainButton()
    {
        if (_DigAgainPrice.TryPay()) Answer(EventButtonDigAgainPressed);
    }

    public void onAbortButton() => Answer(EventButtonCancelPressed);

    public override void EvKeyBackPressed() =>
        Answer(_AbortButton.IsActiveSelf ? EventButtonCancelPressed : EventButtonReturnToParkPressed);

    /// <summary>A full set of bones is announced once, until its dinosaur has been rebuilt.</summary>
    static DinosaurSO? NewlyCompleted(KroxyDigSitePage page)
    {
        var bones = page.GetCompletedBones();
        var completed = page.SelectedLocation.DinoList.FindAll(species => bones.Exists(bone => bone._DinoID == species._ID)
            && SaveGame.File.IsFullDinoBonesAvailable(species.GetAllBonesIDs(), species._ID.ToString())
            && SaveGameLocal.GetSummaryFullDinoMarkerCounter(species._ID.ToString()) == 0);
        foreach (var species in completed) SaveGameLocal.SetSummaryFullDinoMarkerCounter(species._ID.ToString(), 1);
        return completed.FirstOrDefault();
    }

    void Answer(QelEvent choice)
    {
        choice.FastInvoke();
        HideDialog();
    }
}
