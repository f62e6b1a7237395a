namespace Kroxy.Park;

/// <summary>The view under the player's finger: it follows, resists beyond the ends of the row, and snaps to a cell.</summary>
sealed class CameraDrag(KroxyCameraPark camera, KroxyParkManager park)
{
    float m_fDragPosition;

    public bool IsHeld { get; private set; }

    float X => camera.Transform.Position.X;

    public void Grab()
    {
        IsHeld = true;
        m_fDragPosition = X;
    }

    public void Follow(Pointer finger)
    {
        if (!IsHeld || park.GetCell(camera.ParkPosition) is not { } cell) return;
        if (camera.IsTransitioning)
        {
            m_fDragPosition = X;   // the finger takes over where the move ends, not where it first touched
            return;
        }

        float way = -finger.Delta.X / camera._Camera.PixelsPerUnit;
        float left = Bound(cell, -1, ref way), right = Bound(cell, 1, ref way);
        m_fDragPosition = Math.Clamp(m_fDragPosition + way, left, right);
        camera.Transform.Position = camera.Transform.Position with
        {
            X = Maths.Lerp(X, m_fDragPosition, camera._DragSpeed * Time.UnscaledDelta),
        };
        float offset = X - cell.GlobalPosition.X;
        park.Activity.Lean(MathF.Sign(offset));
        // In a broad window the hand can pull on: it arrives at the neighbour, and drags from there.
        if (MathF.Abs(offset) > 0.97f * KroxyCameraPark.CELL_SIZE_X)
            camera.MoveToParkCell(camera.ParkPosition.Beside(MathF.Sign(offset)), time: 0.03f);
    }

    /// <summary>Lets go and settles on a cell, unless a move is under way already.</summary>
    public void Release()
    {
        if (!IsHeld) return;
        IsHeld = false;
        if (camera.IsTransitioning || park.GetCell(camera.ParkPosition) is not { } cell) return;

        float offset = X - cell.GlobalPosition.X;
        var neighbour = camera.ParkPosition.Beside(MathF.Sign(offset));
        bool farEnough = MathF.Abs(offset) >= camera._MinDistSizePercentToSwitch * KroxyCameraPark.CELL_SIZE_X;
        if (camera.Interactable && farEnough && park.HasCell(neighbour))
        {
            KroxySfxManager.PlayOnceSfx(camera._SfxWipe);
            camera.MoveToParkCell(neighbour);
        }
        else if (camera.Transform.Position != cell.GlobalPositionForCamera) camera.MoveToParkCell(camera.ParkPosition);
    }

    /// <summary>How far the view can go to one side. Where the row ends, the way shrinks the farther it has gone.</summary>
    float Bound(KroxyParkCell cell, int side, ref float way)
    {
        if (park.GetCell(cell.ParkPosition.Beside(side)) is { } neighbour) return neighbour.GlobalPosition.X;
        float center = cell.GlobalPosition.X, extra = park._LastCellExtraSize.X;
        way *= 1 - Maths.Clamp01((X - center) * side / extra);
        return center + side * extra;
    }
}
