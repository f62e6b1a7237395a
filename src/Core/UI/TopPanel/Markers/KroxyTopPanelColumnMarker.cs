namespace Kroxy.UI;

/// <summary>Calls the player to a place of the park where something waits, unless the camera is heading there anyway.</summary>
public abstract class KroxyTopPanelColumnMarker(int column) : KroxyTopPanelButtonPark
{
    /// <summary>Leads the camera to its place.</summary>
    public static QelEvent<KroxyTopPanelColumnMarker> EventPressed;

    public ObjectInOutGroup _Fader = null!;

    /// <summary>The column of the place.</summary>
    public int _ParkPositionX = column;

    GridPoint m_vCamDestPos;

    /// <summary>Whether something waits at the place.</summary>
    protected abstract bool ShouldVisit { get; }

    /// <summary>False while the player does not know the place yet.</summary>
    protected virtual bool IsKnown => true;

    public override void OnPointerDown() => EventPressed.FastInvoke(this);

    protected bool CameraHeadsThere => m_vCamDestPos.X == _ParkPositionX;

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyParkManager.EventInitCompleted.Listen(this, EvParkInitCompleted);
        KroxyParkManager.EventCameraTransitionToCellBegin.Listen(this, EvCameraStartsMoving);
    }

    protected virtual void EvParkInitCompleted(KroxyParkManager park)
    {
        m_vCamDestPos = park._ParkCamera.DestParkPosition;
        Visible = m_bParkIsLoaded = true;
        IsActive = ShouldVisit;
        _Fader.SetStateOut();
        if (IsActive && !CameraHeadsThere && park._ParkCamera.ParkPosition.X != _ParkPositionX) _Fader.StartTransitionIn();
    }

    /// <summary>Comes or goes after news from the place.</summary>
    protected void Offer(bool shouldVisit)
    {
        IsActive = shouldVisit;
        if (IsActive && m_bParkIsLoaded && Scenes.Active.Name == KroxyParkManager.SceneName) Visible = true;
        _Fader.StartTransition(IsActive && IsKnown && !CameraHeadsThere);
    }

    void EvCameraStartsMoving(KroxyParkManager park, KroxyCameraPark camera)
    {
        m_vCamDestPos = camera.DestParkPosition;
        if (IsActive && IsKnown) _Fader.StartTransition(!CameraHeadsThere);
    }
}
