namespace Kroxy.Park;

/// <summary>Keeps only the cells near the camera awake: those it shows, the next on each side, and those on its way.</summary>
sealed class CellActivity(KroxyParkManager park, ParkGrid grid, KroxyCameraPark camera)
{
    GridPoint Here => camera.ParkPosition;
    GridPoint Destination => camera.DestParkPosition;

    /// <summary>What comes near the view on its way from where it is to where it goes.</summary>
    Stretch Near
    {
        get
        {
            float x = camera.Transform.Position.X;
            float goal = camera.IsTransitioning && grid[Destination] is { } cell ? cell.GlobalPosition.X : x;
            float reach = (camera.Reach + 1) * KroxyCameraPark.CELL_SIZE_X - 0.01f;
            return new(Math.Min(x, goal) - reach, Math.Max(x, goal) + reach);
        }
    }

    /// <summary>All cells begin awake; at start-up those out of sight are put to sleep.</summary>
    public void Begin()
    {
        camera.EventTransitionToCellBegin.Listen(park, EvCameraTransitionToCellBegin);
        camera.EventTransitionToCellCompleted.Listen(park, EvCameraTransitionToCellCompleted);
        Rest();
        for (int i = 0; i < grid.Cells.Count; i++)
            if (grid.Cells[i].IsCellActive) grid.Cells[i].OrderPictures();
        OrderNextPictures();
    }

    /// <summary>Leaves the camera's cell with the focus, those near it awake, and all others asleep.</summary>
    public void Rest()
    {
        Follow();
        grid[Here]?.CellOnGotFocus();
    }

    /// <summary>Wherever the view goes, and however the window grows, cells wake before they are seen; others fall asleep.</summary>
    public void Follow()
    {
        var near = Near;
        for (int i = 0; i < grid.Cells.Count; i++) SetAwake(grid.Cells[i], near.Holds(grid.Cells[i]));
    }

    public void SleepAll()
    {
        for (int i = 0; i < grid.Cells.Count; i++) SetAwake(grid.Cells[i], false);
    }

    /// <summary>A cell that is added while the park runs is awake if the camera can see it or is about to.</summary>
    public void Welcome(KroxyParkCell cell)
    {
        SetAwake(cell, Near.Holds(cell));
        if (!camera.IsTransitioning && cell.ParkPosition == Destination) cell.CellOnGotFocus();
    }

    void EvCameraTransitionToCellBegin(KroxyCameraPark mover, bool instant)
    {
        if (instant) SleepAll();
        else
        {
            if (Here != Destination) grid[Here]?.CellOnLostFocus();
            Follow();
        }
        OrderNextPictures();
        KroxyParkManager.EventCameraTransitionToCellBegin.FastInvoke(park, mover);
    }

    void EvCameraTransitionToCellCompleted(KroxyCameraPark mover, bool instant)
    {
        Rest();
        KroxyParkManager.EventCameraTransitionToCellCompleted.FastInvoke(park, mover);
    }

    /// <summary>The next swipe may be quicker than the painters.</summary>
    void OrderNextPictures()
    {
        for (int side = -1; side <= 1; side += 2) grid[Destination.Beside(side * (camera.Reach + 1))]?.OrderPictures();
    }

    static void SetAwake(KroxyParkCell cell, bool awake)
    {
        if (cell.IsCellActive == awake) return;
        if (awake)
        {
            cell.CellOnBecameActive();
            return;
        }
        if (cell.HasFocus) cell.CellOnLostFocus();
        cell.CellOnBecameDisabled();
    }

    readonly record struct Stretch(float Left, float Right)
    {
        public bool Holds(KroxyParkCell cell) => cell.GlobalPosition.X > Left && cell.GlobalPosition.X < Right;
    }
}
