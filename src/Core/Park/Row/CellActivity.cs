namespace Kroxy.Park;

/// <summary>Keeps only the cells near the camera awake: the one it rests on, its neighbours, and those on its way.</summary>
sealed class CellActivity(KroxyParkManager park, ParkGrid grid, KroxyCameraPark camera)
{
    int Reach => camera.Reach;
    GridPoint Here => camera.ParkPosition;
    GridPoint Destination => camera.DestParkPosition;

    /// <summary>All cells begin awake; at start-up those out of sight are put to sleep.</summary>
    public void Begin()
    {
        camera.EventTransitionToCellBegin.Listen(park, EvCameraTransitionToCellBegin);
        camera.EventTransitionToCellCompleted.Listen(park, EvCameraTransitionToCellCompleted);
        Rest();
        for (int side = -Reach; side <= Reach; side++) grid[Here.Beside(side)]?.OrderPictures();
    }

    /// <summary>Leaves the camera's cell with the focus, its neighbours awake, and all others asleep.</summary>
    public void Rest()
    {
        for (int side = -Reach; side <= Reach; side++) grid[Here.Beside(side)]?.CellOnBecameActive();
        grid[Here]?.CellOnGotFocus();
        for (int i = 0; i < grid.Cells.Count; i++)
            if (Math.Abs(grid.Cells[i].ParkPosition.X - Here.X) > Reach) SetAwake(grid.Cells[i], false);
    }

    public void SleepAll()
    {
        for (int i = 0; i < grid.Cells.Count; i++) SetAwake(grid.Cells[i], false);
    }

    /// <summary>A cell that is added while the park runs is awake if the camera can see it or is about to.</summary>
    public void Welcome(KroxyParkCell cell)
    {
        int x = cell.ParkPosition.X;
        bool inSight = camera.IsTransitioning
            ? x >= Math.Min(Here.X, Destination.X) && x <= Math.Max(Here.X, Destination.X)
            : Math.Abs(x - Destination.X) <= Reach;
        SetAwake(cell, inSight);
        if (!camera.IsTransitioning && cell.ParkPosition == Destination) cell.CellOnGotFocus();
    }

    /// <summary>While a drag leans to one side, the second cell on that side wakes and the second on the other sleeps.</summary>
    public void Lean(int side)
    {
        SetAwake(grid[Here.Beside(Reach + 1)], side > 0);
        SetAwake(grid[Here.Beside(-Reach - 1)], side < 0);
    }

    void EvCameraTransitionToCellBegin(KroxyCameraPark mover, bool instant)
    {
        if (instant) SleepAll();
        else if (grid[Destination] is not { HasFocus: true }) WakeTheWay();
        KroxyParkManager.EventCameraTransitionToCellBegin.FastInvoke(park, mover);
    }

    void EvCameraTransitionToCellCompleted(KroxyCameraPark mover, bool instant)
    {
        Rest();
        KroxyParkManager.EventCameraTransitionToCellCompleted.FastInvoke(park, mover);
    }

    void WakeTheWay()
    {
        grid[Here]?.CellOnLostFocus();
        int step = Here.X < Destination.X ? 1 : -1;
        for (var at = Here.Beside(step); at.X != Destination.X + (Reach + 1) * step && grid[at] is { } cell; at = at.Beside(step))
            cell.CellOnBecameActive();
    }

    static void SetAwake(KroxyParkCell? cell, bool awake)
    {
        if (cell is null || cell.IsCellActive == awake) return;
        if (awake)
        {
            cell.CellOnBecameActive();
            return;
        }
        if (cell.HasFocus) cell.CellOnLostFocus();
        cell.CellOnBecameDisabled();
    }
}
