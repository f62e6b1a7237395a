/*
 * Draws one species as a sticker or a question mark, and turns press and release on it into static
 * events. The skeleton preview listens to these and needs no reference to any sign. Its own start
 * and end events in turn tell the map camera to stop and resume scrolling.
 */
namespace Kroxy.DigMap;

/// <summary>One species whose bones lie in an area. Holding it shows how far its skeleton has come.</summary>
public sealed class KroxyDigSiteSelector_DinoSign : Component, IPointerDown, IPointerUp, IPointerShape
{
    public static QelEvent<KroxyDigSiteSelector_DinoSign> EventPointerDown, EventPointerUp;

    public SpriteRenderer _SpriteRenderer = null!;
    public Sprite _QuestionMark = null!;

    public DinosaurSO DinoData { get; private set; } = null!;
    /// <summary>
    /// Reads DinoData, so it can be asked only after Init. The save is searched by the text form of
    /// _ID.
    /// </summary>
    public bool IsDiscoverdDino => SaveGame.File.isDiscoveredID($"{DinoData._ID}");
    public Vector2 ScreenPosition => Screen.PointOf(Object);
    public PointerShape Shape => PointerShape.Hand;

    public void Init(KroxyDigSiteSelector_LocationArea area, DinosaurSO species)
    {
        DinoData = species;
        Object.SetActive(area.IsAvailable);
        _SpriteRenderer.Sprite = IsDiscoverdDino ? species._StickerIcon : _QuestionMark;
    }

    public void OnPointerDown(Pointer pointer) => EventPointerDown.FastInvoke(this);
    public void OnPointerUp(Pointer pointer) => EventPointerUp.FastInvoke(this);
}

/// <summary>The skeleton that shows over a sign while it is held.</summary>
public sealed class KroxyDigSiteSelector_Reconstruction : SkeletonPreview
{
    public static QelEvent<KroxyDigSiteSelector_Reconstruction> EventStartShowing, EventEndHiding;

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyDigSiteSelector_DinoSign.EventPointerDown.Listen(this, sign => Show(sign.DinoData, sign.ScreenPosition));
        KroxyDigSiteSelector_DinoSign.EventPointerUp.Listen(this, _ => Hide());
    }

    /// <summary>
    /// The camera ignores scrolling from the start event until the end event, so a true must be
    /// followed by a false.
    /// </summary>
    protected override void Announce(bool showing) => (showing ? EventStartShowing : EventEndHiding).FastInvoke(this);
}
