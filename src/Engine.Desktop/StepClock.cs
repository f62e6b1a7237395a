using System.Diagnostics;

namespace Kroxy.Engine.Desktop;

/// <summary>Turns the real time between frames into whole steps.</summary>
sealed class StepClock
{
    const int MostCaughtUp = 4;

    /// <summary>
    /// A frame this close to one step counts as exactly one, or a 60 Hz monitor would see none here and two there.
    /// </summary>
    const double Jitter = 0.03;

    long m_nLast = Stopwatch.GetTimestamp();
    double m_fOwed = 1;

    /// <summary>The steps that are due by now; they count as done.</summary>
    public int TakeDue()
    {
        long now = Stopwatch.GetTimestamp();
        double passed = Stopwatch.GetElapsedTime(m_nLast, now).TotalSeconds * Time.StepsPerSecond;
        m_nLast = now;
        m_fOwed += Math.Abs(passed - 1) < Jitter ? 1 : passed;
        // Rounding to the nearest step leaves half a step of slack on either side for an uneven frame.
        int due = (int)(m_fOwed + 0.5);
        m_fOwed -= due;
        return Math.Min(due, MostCaughtUp);
    }
}
