namespace Kroxy.UI;

/// <summary>
/// Calls the player to whatever has opened in the park and was never visited, the nearest to the gate first: so a new dig site,
/// for which the car waits there, comes before any house.
/// </summary>
public sealed class KroxyTopPanelOpening : KroxyTopPanelButtonPark
{
    public static QelEvent<KroxyTopPanelOpening> EventPressed;

    public Image _Icon = null!;
    public IconLabel _Label = null!;

    /// <summary>Where a press leads.</summary>
    public int Column { get; private set; }

    public override void OnPointerDown() => EventPressed.FastInvoke(this);

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyParkManager.EventInitCompleted.Listen(this, park =>
        {
            m_bParkIsLoaded = true;
            LookAround(park);
        });
        KroxyParkManager.EventParkEnabled.Listen(this, LookAround);
        KroxyParkManager.EventCellAdded.Listen(this, (park, _, _) => LookAround(park));
        KroxyParkManager.EventCameraTransitionToCellBegin.Listen(this, (park, _) => LookAround(park));
        KroxyParkManager.EventCameraTransitionToCellCompleted.Listen(this, (park, _) => LookAround(park));
        DialogManager.EventDialogEndHiding.Listen(this, (_, _) =>
        {
            if (KroxyParkManager.IsSingletonCreated) LookAround(KroxyParkManager.singleton);
        });
    }

    protected override void OnStarted() => Visible = IsActive;

    /// <summary>Asks every house, also beyond the first that calls: with its first answer, each notes what it has.</summary>
    void LookAround(KroxyParkManager park)
    {
        if (!m_bParkIsLoaded) return;
        var goal = park._ParkCamera.DestParkPosition;
        var (column, seal) = park.GetAllCells().SelectMany(SealsOn).OrderBy(static call => Math.Abs(call.Column))
            .FirstOrDefault(call => call.Column != goal.X);
        IsActive = seal is not null && !KroxySpectatorManager.SpectatorMode && IsGateRebuilt(park);
        if (seal is not null)
        {
            if (_Label._TextID != seal.TextID) Visible = false;   // to pop up anew
            (Column, _Icon.Sprite, _Label._TextID) = (column, seal.Icon, seal.TextID);
        }
        Visible = IsActive && Scenes.Active.Name == KroxyParkManager.SceneName;
    }

    /// <summary>Until then the mentor leads, and nothing calls a new player away from her.</summary>
    static bool IsGateRebuilt(KroxyParkManager park) => park.GetTutorial(KroxyTutorialSO.eTutorialID.RebuildPark).IsCompleted;

    static IEnumerable<(int Column, OpeningSeal Seal)> SealsOn(KroxyParkCell cell) => cell._CellElements.Prepend<Component>(cell)
        .Select(static thing => (thing as IOpensOneDay)?.Seal).OfType<OpeningSeal>().Select(seal => (cell.ParkPosition.X, seal));
}
