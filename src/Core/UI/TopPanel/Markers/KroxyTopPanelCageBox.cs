namespace Kroxy.UI;

/// <summary>Calls the player to a cage that was never looked at, or whose box of new dinosaurs is still shut.</summary>
public sealed class KroxyTopPanelCageBox : KroxyTopPanelButtonPark
{
    public static QelEvent<KroxyTopPanelCageBox> EventPressed;

    /// <summary>The exclamation mark for a cage that was never looked at.</summary>
    public SceneObject _Marker = null!;

    readonly List<GridPoint> m_vNotVisited = [], m_vWithBox = [];

    public override bool IsActive => m_vNotVisited.Count > 0 || m_vWithBox.Count > 0;

    /// <summary>Where a press leads: to the first unvisited cage or the first box, whichever lies further left.</summary>
    public GridPoint ParkPosition
    {
        get
        {
            int column = m_vNotVisited.FirstOrDefault().X;
            if (m_vWithBox is [var box, ..] && (column == 0 || box.X < column)) column = box.X;
            return new(column);
        }
    }

    protected override bool Visible
    {
        set
        {
            base.Visible = value;
            if (value) _Marker.SetActive(m_vNotVisited.Count > 0);
        }
    }

    public override void OnPointerDown() => EventPressed.FastInvoke(this);

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyParkManager.EventInitCompleted.Listen(this, EvKroxyParkManagerInitCompleted);
        KroxyParkManager.EventCameraTransitionToCellBegin.Listen(this, EvCameraStartMoving);
        KroxyParkManager.EventCageUnderconstructionCompleted.Listen(this, EvCageBuilt);
        KroxyParkCell_CageUnderConstruction.EventWaitingConstructionToComplete.Listen(this, EvConstructionWaits);
        KroxyParkCell_Cage.EventShowedBoxFirstTime.Listen(this, cage => Forget(cage, m_vNotVisited));
        KroxyParkCell_Cage.EventDinoBoxPressed.Listen(this, cage => Forget(cage, m_vWithBox));
    }

    protected override void OnStarted() => Visible = IsActive;

    void EvKroxyParkManagerInitCompleted(KroxyParkManager park)
    {
        m_vNotVisited.Clear();
        m_vWithBox.Clear();
        foreach (var cage in park.GetAllCages())
        {
            if (!cage.Visited) m_vNotVisited.Add(cage.ParkPosition);
            if (cage.HasDinoBox) m_vWithBox.Add(cage.ParkPosition);
        }
        m_bParkIsLoaded = true;
        Visible = IsActive;
    }

    void EvConstructionWaits(KroxyParkCell site)
    {
        m_vNotVisited.Add(site.ParkPosition);
        m_vWithBox.Add(site.ParkPosition);
        Visible = m_bParkIsLoaded;
    }

    void EvCageBuilt(KroxyParkCell cage)
    {
        m_vWithBox.RemoveAll(position => position == cage.ParkPosition);
        m_vWithBox.Add(cage.ParkPosition);
        Forget(cage, m_vNotVisited);
    }

    void EvCameraStartMoving(KroxyParkManager park, KroxyCameraPark camera)
    {
        if (m_bParkIsLoaded && m_vWithBox is [var box, ..]) Visible = box.X != camera.DestParkPosition.X;
    }

    void Forget(KroxyParkCell cage, List<GridPoint> positions)
    {
        positions.RemoveAll(position => position == cage.ParkPosition);
        Visible = IsActive && ParkPosition != cage.ParkPosition;   // no call to the cage that the player is looking at
    }
}
