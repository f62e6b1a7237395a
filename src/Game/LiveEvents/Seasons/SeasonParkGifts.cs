namespace Kroxy.LiveEvents;

/// <summary>
/// Spare: the game uses <see cref="SantaVisit"/>. For scenes that place the seasonal gift by markers of their own,
/// without the sleigh.
/// </summary>
public sealed class SeasonParkGifts : Component
{
    public float _DelayShowSanta = 3;
    public Template? _GiftTemplate;

    readonly List<SeasonGiftMarker> m_Markers = [];

    public static SeasonParkGifts? singleton { get; private set; }

    public bool CanShowSanta => m_Markers.Count > 0 && SantaVisit.IsGiftDue;

    public void RegisterMarker(SeasonGiftMarker marker) => m_Markers.Add(marker);
    public void UnregisterMarker(SeasonGiftMarker marker) => m_Markers.Remove(marker);

    protected override void OnCreated() => singleton = this;
    protected override void OnShown() => StartRoutine(WaitForSanta());

    IEnumerator<Wait> WaitForSanta()
    {
        yield return Wait.Frames(3);
        if (CanShowSanta) yield return TutorialSteps.Pause(_DelayShowSanta);
    }
}

/// <summary>
/// Spare: the game uses <see cref="XMasGift"/>. A place for that gift, which is gone when its place is hidden.
/// </summary>
public sealed class SeasonGiftMarker : KroxyParkCellObject
{
    public string _IDPrefix = "Park", _IDPostfix = "";

    SceneObject? m_Gift;

    public string ID => $"{_IDPrefix}_{_IDPostfix}";

    public void PutGift()
    {
        if (SeasonParkGifts.singleton?._GiftTemplate is not { } gift) return;
        m_Gift = gift.Instantiate(Object);
        SaveGame.File._SeasonGiftPlaceID2020 = ID;
    }

    protected override void OnHidden()
    {
        Destroy(m_Gift);
        SeasonParkGifts.singleton?.UnregisterMarker(this);
    }
}
