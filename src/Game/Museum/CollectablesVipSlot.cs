namespace Kroxy.Museum;

/// <summary>A famous guest's place in the album; a shadow until the player has met them.</summary>
public sealed class CollectablesVipSlot : Component
{
    public SceneObject _StateLocked = null!, _StateDiscovered = null!;
    public Image _ImageLocked = null!, _ImageDiscovered = null!;

    public void Init(KroxyHumanGenderSO pVipData)
    {
        bool met = SaveGame.File.isDiscoveredID(pVipData.ID);
        _StateLocked.SetActive(!met);
        _StateDiscovered.SetActive(met);

        // By its feet, so that every face is at the same place whatever the guest holds or wears.
        var (picture, bounds) = (met ? _ImageDiscovered : _ImageLocked, pVipData.Front.Bounds);
        (picture.Sprite, picture.Transform.Size, picture.Transform.AnchoredPosition) =
            (pVipData.Front, bounds.Size, bounds.Center);
    }
}
