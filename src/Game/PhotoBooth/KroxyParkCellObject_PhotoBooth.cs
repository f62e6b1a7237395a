namespace Kroxy.PhotoBooth;

/// <summary>The photo booth in the park. In a season it wears a mark until the player has seen what is new inside.</summary>
public sealed class KroxyParkCellObject_PhotoBooth : KroxyParkCellObject_UnlockablePlace
{
    public static QelEvent<KroxyParkCellObject_PhotoBooth> EventPressed;

    public SceneObject _Marker = null!;
    public Vector3Variable _ParkFaderCircleScreenPos = null!;
    public PhotoBoothSeason[] _Seasons = [];

    bool m_bAwaitsCamera;

    public override bool IsUnlocked
    {
        get => SaveGame.File._PhotoBoothUnlocked;
        set => SaveGame.File._PhotoBoothUnlocked = _VariableUnlocked.Value = value;
    }

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        DialogIAPShopSpecialOfferSlotHalloween.EventPurchasedDecorations.Listen(this, EvPurchasePhotoboothDecorations);
        DialogIAPShopSpecialOfferSlotChristmas.EventPurchasedDecorations.Listen(this, EvPurchasePhotoboothDecorations);
        KroxyParkManager.EventCameraTransitionToCellCompleted.Listen(this, (_, _) => EvCameraEndMovingToPhotobooth());
    }

    public override void OnButtonClick()
    {
        base.OnButtonClick();
        KroxyCameraPark.SetInitPos(Cell.ParkPosition);
        _ParkFaderCircleScreenPos.Value = ParkManager.ParkToScreenPoint(Transform.Position);
        EventPressed.FastInvoke(this);
    }

    protected override void InitStateActive()
    {
        base.InitStateActive();
        _Marker.SetActive(_Seasons.Any(season => season.IsOn) && _Seasons.Any(season => season.HasNews));
    }

    /// <summary>
    /// Takes the buyer of a season's set to where it can be used, unless something else had led them to the shop.
    /// </summary>
    void EvPurchasePhotoboothDecorations()
    {
        var open = DialogManager.singleton.OpenedDialogs;
        if (!ParkManager.IsParkEnabled || open.Any(it => it is not (DialogIAPShop or DialogSelectDecoration))) return;
        m_bAwaitsCamera = ParkManager._ParkCamera.ParkPosition != Cell.ParkPosition;
        if (m_bAwaitsCamera) ParkManager._ParkCamera.MoveToParkCell(Cell.ParkPosition);
        else OnButtonClick();
    }

    void EvCameraEndMovingToPhotobooth()
    {
        if (!m_bAwaitsCamera) return;
        m_bAwaitsCamera = false;
        OnButtonClick();
    }
}
