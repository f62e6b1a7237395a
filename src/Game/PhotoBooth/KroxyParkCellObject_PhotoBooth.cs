namespace Kroxy.PhotoBooth;

/// <summary>The photo booth in the park. In a season it wears a mark until the player has seen what is new inside.</summary>
public sealed class KroxyParkCellObject_PhotoBooth : KroxyParkCellObject_UnlockablePlace
{
    public static QelEvent<KroxyParkCellObject_PhotoBooth> EventPressed;

    public SceneObject _Marker = null!;
    public Vector3Variable _ParkFaderCircleScreenPos = null!;
    public PhotoBoothSeason[] _Seasons = [];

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
        ParkManager.StartRoutine(LeadBuyerHere());   // by the park, because a cell far from the camera is asleep
    }

    /// <summary>The buyer can only watch: a house on the way could be pressed too, and its dialog would come along.</summary>
    IEnumerator<Wait> LeadBuyerHere()
    {
        using (KroxyGameInput.Hold(this))
            if (ParkManager._ParkCamera.ParkPosition != Cell.ParkPosition)
                yield return TutorialSteps.CameraMovesTo(Cell.ParkPosition.X);
        OnButtonClick();
    }
}
