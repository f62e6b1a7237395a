namespace Kroxy.DigSite;

/// <summary>What a dig of any kind has yielded, and whether that makes a dinosaur whole.</summary>
public abstract class DialogHaul : TDialog
{
    public Template<DigHaulSlot> _SlotFactory = null!;
    public SceneObject _Slots = null!;

    /// <summary>Takes the place of the slots after a dig that has yielded nothing.</summary>
    public SceneObject _Nothing = null!;
    public Text _Title = null!;
    public string _LIDHaul = "", _LIDNothing = "";

    /// <summary>Says that a whole dinosaur can be rebuilt, and shows its skeleton.</summary>
    public SceneObject _FullDinoMarker = null!;
    public Action<DinosaurSO> _ShowSkeleton = null!;

    List<DinosaurSO> m_vCompleted = [];

    /// <summary>Announces a full set only if this dig has brought a bone of it: any other has lain there before.</summary>
    public void Describe(List<cCollectedDigItem> haul)
    {
        m_vCompleted = [.. haul.Select(static item => item._DinoID).OfType<eDinoID>().Distinct()
            .Select(static id => SaveGame.singleton._Gameplay.GetDino(id)!).Where(IsNewlyWhole)];
        Describe(haul, m_vCompleted.FirstOrDefault());
    }

    public void Describe(List<cCollectedDigItem> haul, DinosaurSO? completed)
    {
        foreach (var item in haul)
            _SlotFactory.Instantiate(_Slots).Show(item, isNew: haul.Find(first => first._Sprite == item._Sprite)!._FirstTime);
        _Slots.SetActive(haul.Count > 0);
        if (haul.Count == 4) _Slots.Get<Layout>()!.Columns = 2;   // rather than one alone in a row
        _Nothing.SetActive(haul.Count == 0);
        _Title.Value = LocalizationManager.singleton[haul.Count > 0 ? _LIDHaul : _LIDNothing];
        _FullDinoMarker.SetActive(completed is not null);
        if (completed is not null) _ShowSkeleton(completed);
    }

    /// <summary>A full set of bones is announced once, until its dinosaur has been rebuilt.</summary>
    protected void MarkAnnounced() =>
        m_vCompleted.ForEach(static species => SaveGameLocal.SetSummaryFullDinoMarkerCounter(species._ID.ToString(), 1));

    static bool IsNewlyWhole(DinosaurSO species) =>
        SaveGame.File.IsFullDinoBonesAvailable(species.GetAllBonesIDs(), species._ID.ToString())
        && SaveGameLocal.GetSummaryFullDinoMarkerCounter(species._ID.ToString()) == 0;
}
