namespace Kroxy.Visitors;

/// <summary>Where a visitor is on the ways and where it is going. It avoids the last few points, so that nobody paces.</summary>
public sealed class HumanRoute(KroxyHuman human)
{
    readonly List<KroxyNavPoint> m_vVisitedPoints = new(human._NumCachedVisitedPoints + 2);

    /// <summary>Where the destination point stood when the visitor set off for it.</summary>
    Vector2 m_vDestAnchor;

    public KroxyNavPoint? CurrentNavPoint { get; set; }
    public KroxyNavPoint? DestNavPoint { get; private set; }
    public Vector2 DestPosition { get; set; }

    /// <summary>The way in which it last set off.</summary>
    public Vector2 NormalizedDir { get; private set; } = -Vector2.UnitY;

    public bool HasArrived => human.Position == DestPosition;
    public bool IsInActiveCell => CurrentNavPoint?.CellIsActive == true || DestNavPoint?.CellIsActive == true;

    public bool IsVisitedNavPoint(KroxyNavPoint point) => m_vVisitedPoints.Contains(point);

    public void AddVisitedPoint(KroxyNavPoint point)
    {
        if (!IsVisitedNavPoint(point)) m_vVisitedPoints.Add(point);
    }

    public void RemoveVisitedNavPoints(KroxyNavPoint[] points)
    {
        foreach (var point in points) m_vVisitedPoints.Remove(point);
    }

    /// <summary>Heads for any of these points that is not fresh in its mind; if all are, it forgets where it has been.</summary>
    public void SelectNextNavPoint(KroxyNavPoint[] points)
    {
        Span<int> unvisited = stackalloc int[points.Length];
        int count = 0;
        for (int i = 0; i < points.Length; i++)
            if (!IsVisitedNavPoint(points[i])) unvisited[count++] = i;
        if (count > 0) MoveTo(points[unvisited[Dice.Range(0, count)]]);
        else
        {
            m_vVisitedPoints.Clear();
            MoveTo(points);
        }
    }

    public void MoveTo(KroxyNavPoint[] points)
    {
        if (points.Length > 0) MoveTo(Dice.Pick(points));
    }

    /// <summary>Only sets the goal and turns toward it: the states do the walking.</summary>
    public void MoveTo(KroxyNavPoint point)
    {
        if (DestNavPoint is not null && HasArrived) AddVisitedPoint(DestNavPoint);
        if (m_vVisitedPoints.Count > human._NumCachedVisitedPoints) m_vVisitedPoints.RemoveAt(0);
        Aim(point);
    }

    /// <summary>Turns back, if it is on its way to the right or has just come from the left.</summary>
    public void TurnLeft()
    {
        if (CurrentNavPoint is not { } here || DestNavPoint is not { } ahead) return;
        if ((here != ahead ? here : m_vVisitedPoints.LastOrDefault()) is not { } behind) return;
        if (behind.Position.X >= ahead.Position.X) return;
        m_vVisitedPoints.Clear();
        AddVisitedPoint(CurrentNavPoint = ahead);
        Aim(behind);
    }

    /// <summary>The point to go on from when there is no destination.</summary>
    public KroxyNavPoint? FixDstNavPoint() => DestNavPoint ??= CurrentNavPoint;

    /// <summary>Stays with a point as if it had walked there.</summary>
    public void StandAt(KroxyNavPoint point) => (CurrentNavPoint, DestNavPoint, m_vDestAnchor) = (point, point, point.Position);

    /// <summary>A new cell stands in for the one that was torn down; a cell that has moved takes its visitors along.</summary>
    public void EvCellAdded(KroxyParkCell cell)
    {
        m_vVisitedPoints.RemoveAll(static point => !point.IsAlive);
        if (CurrentNavPoint is { IsAlive: false } && cell.GetClosestNavPoint(human.Position) is { } near)
            AddVisitedPoint(CurrentNavPoint = near);
        if (DestNavPoint is { IsAlive: false } && cell.GetClosestNavPoint(DestPosition) is { } goal)
            (DestNavPoint, m_vDestAnchor) = (goal, goal.Position);
        if (DestNavPoint?.Cell != cell || DestNavPoint.Position == m_vDestAnchor) return;

        var shift = DestNavPoint.Position - m_vDestAnchor;
        (human.Position, DestPosition, m_vDestAnchor) = (human.Position + shift, DestPosition + shift, DestNavPoint.Position);
        foreach (var child in human.Childs) child.UpdateMaxDistanceFromParent();
    }

    void Aim(KroxyNavPoint point)
    {
        (DestNavPoint, DestPosition, m_vDestAnchor) = (point, point.PositionForHuman, point.Position);
        NormalizedDir = Maths.Direction(DestPosition - human.Position);
        human._Figure.ShowsBack = NormalizedDir.Y > MathF.Sin(float.DegreesToRadians(human._Settings._MinAngleToChangeFront));
    }
}
