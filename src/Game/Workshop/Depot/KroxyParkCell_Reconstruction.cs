namespace Kroxy.Workshop;

/// <summary>The cell with the crates: it keeps them up to date and in place, and points a new player at the first.</summary>
public sealed class KroxyParkCell_Reconstruction : KroxyParkCell
{
    public GameplaySO _Gameplay = null!;
    public DepotShelves _Shelves = null!;
    public KroxyParkCellObject_Crate[] _Crates = [];
    public KroxyParkCellObject_Crate _VelociraptorCrate = null!;
    public float _DelayShowArrowVelociratorp = 1;

    /// <summary>Where the player dug last.</summary>
    public LocationSO? SelectedLocation => _Gameplay.GetLocation(SaveGame.File.SelectedLocationID);

    public override void Init(KroxyParkManager manager, GridPoint parkPosition, Vector2 position)
    {
        base.Init(manager, parkPosition, position);
        PlaceCrates();
        KroxyParkManager.EventParkEnabled.Listen(this, _ => Refresh());
        KroxyParkFader.EventJourneyOpened.Listen(this, _ => EvParkInView());
        KroxyParkFader.WhenCovered(this, Place.Park, Place.Reconstruction, EvWorkshopEntered);
        KroxyParkCellObject_Crate.EventDropCompleted.Listen(this, EvDropCompleted);
        _VelociraptorCrate.EventFullDino.Listen(this, EvFullDino);
        DialogManager.EventDialogEndHiding.Listen(this, EvDialogEndHiding);
    }

    /// <summary>The house leads to the skeleton that has come furthest.</summary>
    public void OnHousePressed() => _Crates.Where(crate => crate is { IsCrateActive: true, IsAnimDropActive: false })
        .MaxBy(crate => (float)(crate.Progress.Inserted + crate.Progress.Waiting) / crate.Progress.Total)?.OnPointerClick();

    void Refresh()
    {
        foreach (var crate in _Crates) crate.Refresh();
        PlaceCrates();
    }

    /// <summary>In the order in which their first bones were found, so that none ever moves.</summary>
    void PlaceCrates() => _Shelves.Fill(
        [.. _Crates.Where(crate => crate.IsCrateActive).OrderBy(crate => SaveGame.File._Chests.IndexOf($"{crate._Dino._ID}"))]);

    void EvParkInView()
    {
        if (!ParkManager.IsParkEnabled) return;
        foreach (var crate in _Crates) crate.EvParkInView();
    }

    /// <summary>The shop and prizes bring bones too.</summary>
    void EvDialogEndHiding(DialogManager dialogs, TDialog dialog)
    {
        if (!ParkManager.IsParkEnabled || dialogs.NumOpenedDialogs > 0 || KroxyParkFader.Underway is not null) return;
        Refresh();
        EvParkInView();
    }

    void EvDropCompleted(KroxyParkCellObject_Crate crate)
    {
        if (NeedsArrow(crate)) CallAfter(_DelayShowArrowVelociratorp, crate.ShowTutorialArrow);
    }

    void EvFullDino(KroxyParkCellObject_Crate crate)
    {
        if (NeedsArrow(crate) && !crate.IsAnimDropActive) crate.ShowTutorialArrow();
    }

    bool NeedsArrow(KroxyParkCellObject_Crate crate) =>
        crate == _VelociraptorCrate && crate.IsFullDinoReady && !SaveGame.File.isDiscoveredID(crate._Dino.getFullID(1));

    void EvWorkshopEntered()
    {
        CancelCalls();
        foreach (var crate in _Crates) crate.EvWorkshopEntered();
    }
}
