namespace Kroxy.Mentor;

/// <summary>
/// Stands for all that a broad window shows beside the camera's cell, while a lesson has a say in it. If the lesson holds the
/// view, nothing there can be clicked; if it waits there or on the way, a click leads to it.
/// </summary>
public sealed class Signpost : Component, IPointerTarget, IPointerClick, IPointerShape
{
    static readonly List<Predicate<KroxyParkCell>> m_vLessons = [];

    public KroxyCameraPark _Eye = null!;

    int? m_pGoal;

    public PointerShape Shape => m_pGoal is null ? PointerShape.Arrow : PointerShape.Hand;

    /// <summary>A lesson waits at such cells until the result is disposed.</summary>
    public static IDisposable To(Predicate<KroxyParkCell> wanted) => new Lesson(wanted);

    bool IPointerTarget.Covers(Vector2 point)
    {
        int column = Maths.Round(Transform.ToWorld(point).X / KroxyCameraPark.CELL_SIZE_X);
        if (TutorialSteps.ThePark.GetCell(column) is not { HasFocus: false }) return false;
        m_pGoal = _Eye.MovementActive ? FirstLessonUpTo(column) : null;
        return m_pGoal is not null || !_Eye.MovementActive;
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (m_pGoal is not { } column || !_Eye.IsFree) return;
        KroxySfxManager.PlayOnceSfx(_Eye._SfxWipe);
        _Eye.FastTravelTo(column);
    }

    int? FirstLessonUpTo(int column)
    {
        for (int x = _Eye.ParkPosition.X; x != column;)
        {
            x += Math.Sign(column - x);
            if (TutorialSteps.ThePark.GetCell(x) is { } cell && IsAwaitedAt(cell)) return x;
        }
        return null;
    }

    static bool IsAwaitedAt(KroxyParkCell cell)
    {
        foreach (var wanted in m_vLessons)
            if (wanted(cell)) return true;
        return false;
    }

    sealed class Lesson : IDisposable
    {
        readonly Predicate<KroxyParkCell> m_pWanted;

        public Lesson(Predicate<KroxyParkCell> wanted) => m_vLessons.Add(m_pWanted = wanted);
        public void Dispose() => m_vLessons.Remove(m_pWanted);
    }
}
