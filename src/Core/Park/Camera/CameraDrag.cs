namespace Kroxy.Park;

/// <summary>The view under the player's hand: it follows along the row, resists beyond its ends, and settles on a cell.</summary>
sealed class CameraDrag(KroxyCameraPark camera, KroxyParkManager park)
{
    const float CellSize = KroxyCameraPark.CELL_SIZE_X;

    /// <summary>The view trails the hand by as much as the hand is fast; a throw carries it on by so many times that.</summary>
    const float Throw = 8;

    float m_fHand, m_fFirstCell, m_fLastCell;

    public bool IsHeld { get; private set; }

    float X => camera.Transform.Position.X;

    /// <summary>How far the view has been pulled from the cell that it rested on, in cells.</summary>
    float Pulled => (Math.Clamp(X, m_fFirstCell, m_fLastCell) - park.GetCellGlobalPosition(camera.ParkPosition).X) / CellSize;

    public void Grab() => (IsHeld, m_fHand, m_fFirstCell, m_fLastCell) = (true, X, EndOfRow(-1), EndOfRow(1));

    public void Follow(Pointer finger)
    {
        if (!IsHeld) return;
        if (camera.IsTransitioning)
        {
            m_fHand = X;   // the finger takes over where the move ends, not where it first touched
            return;
        }
        m_fHand -= finger.Delta.X / camera._Camera.PixelsPerUnit;
        camera.Transform.Position = camera.Transform.Position with
        {
            X = Maths.Lerp(X, Reached(m_fHand), camera._DragSpeed * Time.UnscaledDelta),
        };
    }

    /// <summary>Lets go and settles on a cell, unless a move is under way already.</summary>
    public void Release()
    {
        if (!IsHeld) return;
        IsHeld = false;
        if (camera.IsTransitioning || park.GetCell(camera.ParkPosition) is not { } cell) return;

        int steps = camera.Interactable ? StepsToGoal() : 0;
        if (steps == 0 && camera.Transform.Position == cell.GlobalPositionForCamera) return;
        if (steps != 0) KroxySfxManager.PlayOnceSfx(camera._SfxWipe);
        camera.MoveToParkCell(camera.ParkPosition.Beside(steps));
        camera.SwipeActive = true;   // a swipe that follows at once goes on from there
    }

    /// <summary>The whole cells that the hand has already pulled the view to one side.</summary>
    public int CellsPassed(int side) => camera.IsTransitioning ? 0 : Math.Max(0, (int)(Pulled * side));

    /// <summary>The next cell takes only a short pull. Farther on it is the nearest, or the one that a throw leads to.</summary>
    int StepsToGoal()
    {
        if (MathF.Abs(Pulled) < 1) return MathF.Abs(Pulled) >= camera._MinDistSizePercentToSwitch ? MathF.Sign(Pulled) : 0;
        return Maths.Round(Pulled + Math.Clamp(Throw * (Reached(m_fHand) - X) / CellSize, -0.5f, 0.5f));
    }

    /// <summary>Where a hand pulls the view: beyond the ends of the row ever less far.</summary>
    float Reached(float hand)
    {
        float inside = Math.Clamp(hand, m_fFirstCell, m_fLastCell), extra = park._LastCellExtraSize.X;
        float beyond = hand - inside;
        return inside + MathF.Sign(beyond) * extra * (1 - MathF.Exp(-MathF.Abs(beyond) / extra));
    }

    float EndOfRow(int side)
    {
        var end = camera.ParkPosition;
        while (park.HasCell(end.Beside(side))) end = end.Beside(side);
        return park.GetCellGlobalPosition(end).X;
    }
}
