namespace Kroxy.Superminer;

/// <summary>Glides along with the avatar, and stops short of the grid's edges.</summary>
public sealed class SuperminerDigCamera : Component
{
    const int ColumnsToEdge = 2, RowsToEdge = 3;

    public SuperminerPlayer _Player = null!;

    /// <summary>From the cell that it looks at to the middle of the view.</summary>
    public Vector2 _MainCameraOffset;

    public float _VisitTime = 0.8f;

    GridPoint m_vDungeonPos;
    Routine? m_enumAnimChangePosition;

    Vector2 Goal => _Player.Grid.CalcCellPosition(m_vDungeonPos) + _MainCameraOffset;

    /// <summary>The cell that it looks at while the avatar is at a place.</summary>
    public static GridPoint Clamp(GridPoint place, int columns, int rows) =>
        new(Within(place.X, columns, ColumnsToEdge), Within(place.Y, rows, RowsToEdge));

    /// <summary>Jumps to where the avatar stands.</summary>
    public void Init()
    {
        m_enumAnimChangePosition?.Stop();
        m_vDungeonPos = Clamp(_Player.Place);
        Transform.Position = Goal;
    }

    /// <summary>Leaves the avatar for a look at a place, however far it is.</summary>
    public void Visit(GridPoint place) => GlideTo(Clamp(place), _VisitTime, Curve.EaseInOut);

    protected override void OnCreated() => _Player.EventPlayerStartMoving.Listen(this, Follow);

    GridPoint Clamp(GridPoint place) => Clamp(place, _Player.Grid.NumColumns, _Player.Grid.NumRows);

    static int Within(int cell, int cells, int margin) => Math.Max(Math.Min(cells - 1 - margin, cell), margin);

    void Follow(SuperminerPlayer player)
    {
        var next = Clamp(player.DestCellPosition);
        int cells = Math.Max(Math.Abs(next.X - m_vDungeonPos.X), Math.Abs(next.Y - m_vDungeonPos.Y));
        if (cells > 0) GlideTo(next, cells * player._ChangingColumnTime, Curve.Linear);
    }

    void GlideTo(GridPoint cell, float seconds, Curve pace)
    {
        m_vDungeonPos = cell;
        m_enumAnimChangePosition?.Stop();
        m_enumAnimChangePosition = StartRoutine(AnimChangePosition(Transform.Position, Goal, seconds, pace));
    }

    IEnumerator<Wait> AnimChangePosition(Vector2 from, Vector2 to, float seconds, Curve pace)
    {
        yield return Easing.Over(seconds, share => Transform.Position = Maths.Lerp(from, to, pace.Evaluate(share)));
    }
}
