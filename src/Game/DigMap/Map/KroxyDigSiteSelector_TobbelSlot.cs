/*
 * Puts the explorer into a slot and turns a tap on him into an event. Init must come first, as it
 * creates him and hooks up his button.
 */
namespace Kroxy.DigMap;

/// <summary>A place on the map where the explorer may hide.</summary>
public sealed class KroxyDigSiteSelector_TobbelSlot : Component
{
    public const string Prefix = "TobbelSelector_";

    public static QelEvent<KroxyDigSiteSelector_TobbelSlot> EventTobbelPressed;

    public string _IDPostfix = "";
    public Template? _FX;

    public SceneObject? Tobbel { get; private set; }
    public bool HasTobbel => Tobbel is not null;
    public string ID => Prefix + _IDPostfix;

    public void Init(KroxyDigSiteSelector selector)
    {
        Tobbel = selector._TobbelTemplate.Instantiate(Object);
        Tobbel.Get<KroxyParkButton>()!.onClick.Add(OnPointerDown);
    }

    public void OnPointerDown()
    {
        // Clear leaves Tobbel null, so a tap on an emptied slot does nothing.
        if (!HasTobbel) return;
        // Raised before Clear, so listeners still find Tobbel set.
        EventTobbelPressed.FastInvoke(this);
        _FX?.Instantiate(Object);
        Clear();
    }

    public void Clear()
    {
        Destroy(Tobbel);
        Tobbel = null;
    }
}
