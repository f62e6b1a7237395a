namespace Kroxy.UI;

/// <summary>Calls the player to whatever has opened in the park and was never visited, the nearest to the left end first.</summary>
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

    static OpeningSeal? SealOf(KroxyParkCell cell)
    {
        if (cell is IOpensOneDay { Seal: { } own }) return own;
        foreach (var thing in cell._CellElements)
            if (thing is IOpensOneDay { Seal: { } seal }) return seal;
        return null;
    }

    void LookAround(KroxyParkManager park)
    {
        if (!m_bParkIsLoaded) return;
        var goal = park._ParkCamera.DestParkPosition;
        var call = park.GetAllCells().Where(cell => cell.ParkPosition != goal).OrderBy(static cell => cell.ParkPosition.X)
            .Select(static cell => (cell.ParkPosition.X, Seal: SealOf(cell))).FirstOrDefault(static call => call.Seal is not null);
        IsActive = call.Seal is not null;
        if (call.Seal is { } seal) (Column, _Icon.Sprite, _Label._TextID) = (call.X, seal.Icon, seal.TextID);
        Visible = IsActive && Scenes.Active.Name == KroxyParkManager.SceneName;
    }
}
