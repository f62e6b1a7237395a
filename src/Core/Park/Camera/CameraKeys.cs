/*
 * Gathers key presses into one goal column, which waits while another move runs and is dropped
 * when the player loses control outside a fast travel. Near goals become swipe steps, far ones a
 * fast travel.
 */
namespace Kroxy.Park;

/// <summary>The keys that walk along the row. One that is pressed on the way counts, and the view then goes on to there.</summary>
sealed class CameraKeys(KroxyCameraPark camera, KroxyParkManager park, CameraSwipes steps)
{
    const int PageColumns = 5;

    int? m_nGoal;

    int LastCage => park.GetAllCages().Select(static cage => cage.ParkPosition.X).DefaultIfEmpty().Max();

    public void Read()
    {
        if (!camera.IsFree && !FastTravel.IsUnderway)
        {
            m_nGoal = null;
            return;
        }
        // Presses add up: with column 3 still waiting, another Right makes it 4, wherever the
        // camera is by then.
        int from = m_nGoal ?? camera.Heading;
        if (GoalOfKeys(from) is var goal && goal != from) m_nGoal = goal;
        if (m_nGoal is null || !camera.IsFree || camera.IsTransitioning && !camera.SwipeActive) return;

        int columns = m_nGoal.Value - camera.Heading;
        // Up to five columns are stepped, and the time grows with the square root: four take twice
        // as long as one.
        if (Math.Abs(columns) > PageColumns) camera.FastTravelTo(m_nGoal.Value);
        else if (columns != 0) steps.Step(columns, camera._SwipeMaxTime * MathF.Sqrt(Math.Abs(columns)));
        m_nGoal = null;
    }

    int GoalOfKeys(int from)
    {
        if (Input.Take(Key.Home)) return 0;
        if (Input.Take(Key.End)) return LastCage;
        int columns = 0;
        while (Input.Take(Key.Left)) columns--;
        while (Input.Take(Key.Right)) columns++;
        while (Input.Take(Key.PageUp)) columns -= PageColumns;
        while (Input.Take(Key.PageDown)) columns += PageColumns;

        // Walks cell by cell and stops before the first missing one.
        int goal = from, side = Math.Sign(columns);
        while (goal != from + columns && park.GetCell(goal + side) is not null) goal += side;
        return goal;
    }
}
