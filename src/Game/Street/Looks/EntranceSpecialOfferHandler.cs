namespace Kroxy.Street;

/// <summary>Puts the looks of a bought offer on the park's entrance, before the player's eyes if the park is in view.</summary>
public sealed class EntranceSpecialOfferHandler : Component
{
    public const string PP_INIT_DECORATIONS = InAppSpecialOfferContainerSO.PP_INIT_DECORATIONS;

    public float _DelayToStartShowing = 0.25f, _DelayBtwShowing = 0.25f;
    public InAppSpecialOfferContainerSO _SpecialOffersContainer = null!;
    public ObjectSelectableType[] _SelectableObjectsToAutoFill = [];

    public void Init(KroxyParkCell entrance)
    {
        if (KroxySpectatorManager.SpectatorMode) return;
        if (_SpecialOffersContainer.GetSpecialOffer(Preferences.GetString(PP_INIT_DECORATIONS)) is { } pending) ApplyAtOnce(pending);
        InAppSpecialOfferContainerSO.EventSpecialOfferPurchased.Listen(this, offer => EvSpecialOfferPurchased(offer, entrance));
    }

    void EvSpecialOfferPurchased(InAppSpecialOfferSO offer, KroxyParkCell entrance)
    {
        if (!offer._ShowUnlockedDecorationsInGate) return;
        var park = KroxyParkManager.singleton;
        // The park runs it, because a cell far from the camera is asleep. A lesson could not go on at another cell.
        if (park is { IsParkEnabled: true, _ParkCamera.MovementActive: true } && !TutorialSteps.IsLessonOn)
            park.StartRoutine(ShowingDecorationsRoutine(offer, park._ParkCamera, entrance.ParkPosition));
        else ApplyAtOnce(offer);
    }

    void ApplyAtOnce(InAppSpecialOfferSO offer)
    {
        foreach (var thing in _SelectableObjectsToAutoFill) thing.TakeLookOf(offer._UnlockDecorations, animated: false);
        NoteStanding();
    }

    IEnumerator<Wait> ShowingDecorationsRoutine(InAppSpecialOfferSO offer, KroxyCameraPark camera, GridPoint entrance)
    {
        using var hold = KroxyGameInput.Hold(camera);
        if (camera.ParkPosition != entrance)
        {
            camera.MoveToParkCell(entrance);
            yield return KroxyParkManager.EventCameraTransitionToCellCompleted.Next();
        }
        yield return Wait.RealSeconds(_DelayToStartShowing);
        foreach (var thing in _SelectableObjectsToAutoFill)
            if (thing.TakeLookOf(offer._UnlockDecorations, animated: true)) yield return Wait.RealSeconds(_DelayBtwShowing);
        NoteStanding();
    }

    /// <summary>From now on the player's own choice holds.</summary>
    static void NoteStanding()
    {
        Preferences.SetString(PP_INIT_DECORATIONS, "");
        SaveGame.Save();
    }
}
