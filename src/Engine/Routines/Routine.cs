namespace Kroxy.Engine;

/// <summary>A running routine. However it ends, its <c>finally</c> blocks run: the place to give input back.</summary>
public sealed class Routine : Operation, IShared
{
    // Sums of 1/60 fall a hair short of the round numbers that routines wait for.
    const double Hair = 1e-5;

    static readonly List<Routine> m_vWaiting = [];

    readonly Component m_pOwner;
    IEnumerator<Wait> m_pSteps;
    Stack<IEnumerator<Wait>>? m_vCallers;
    Wait m_pWait;
    double m_fDue;
    long m_nWaitingSince;
    bool m_bBegun, m_bStepping, m_bStopped;

    internal Routine(Component owner, IEnumerator<Wait> steps, bool isCall) =>
        (m_pOwner, m_pSteps, IsCall) = (owner, steps, isCall);

    /// <summary>Whether the code that asks was called by this routine.</summary>
    public bool IsStepping => m_bStepping;

    internal bool IsCall { get; }

    /// <summary>Ends the routine; harmless when it has ended. A routine that stops itself finishes its current step.</summary>
    public void Stop()
    {
        if (m_bStopped) return;
        m_bStopped = true;
        m_pOwner.Forget(this);
        if (!m_bStepping) Unwind();
    }

    /// <summary>Takes the first step, and says whether that was still to do.</summary>
    internal bool Begin()
    {
        if (m_bBegun) return false;
        m_bBegun = true;
        m_vWaiting.Add(this);
        Step();
        return true;
    }

    internal static void RunDue(bool endOfFrame)
    {
        for (int i = 0, count = m_vWaiting.Count; i < count; i++)
        {
            var routine = m_vWaiting[i];
            if (routine.m_bStopped || endOfFrame != (routine.m_pWait.Kind == Wait.EKind.EndOfFrame)) continue;
            if (routine.m_pOwner.IsAlive && (endOfFrame || routine.IsDue())) routine.Step();
        }
        if (endOfFrame) m_vWaiting.RemoveAll(static routine => routine.m_bStopped);
    }

    static double Clock(Wait.EKind kind) => kind switch
    {
        Wait.EKind.GameTime => Time.Game,
        Wait.EKind.UnscaledTime => Time.Unscaled,
        Wait.EKind.RealTime => Time.Real,
        _ => Time.Frame,
    };

    bool IsDue() => Time.Frame > m_nWaitingSince && m_pWait.Subject switch
    {
        null => Clock(m_pWait.Kind) + Hair >= m_fDue,
        Operation operation => operation.IsDone,
        Cue => false,
        var condition => Holds((Func<bool>)condition),
    };

    bool Holds(Func<bool> condition)
    {
        try { return condition(); }
        catch (Exception failure) { Fail(failure); }
        return false;
    }

    void StepOnCue()
    {
        if (!m_bStopped && m_pOwner.IsAlive) Step();
    }

    void Step()
    {
        m_bStepping = true;
        try { if (!Advance()) Stop(); }
        catch (Exception failure) { Fail(failure); }
        m_bStepping = false;
        if (m_bStopped) Unwind();
    }

    /// <summary>Runs up to the next real wait, into nested steps and out of them; false at the end.</summary>
    bool Advance()
    {
        while (!m_bStopped)
        {
            if (!m_pSteps.MoveNext())
            {
                if (m_vCallers is not { Count: > 0 }) return false;
                m_pSteps = m_vCallers.Pop();
            }
            else if (m_pSteps.Current.Kind == Wait.EKind.Steps)
            {
                (m_vCallers ??= []).Push(m_pSteps);
                m_pSteps = (IEnumerator<Wait>)m_pSteps.Current.Subject!;
            }
            else if (m_pSteps.Current.Subject is not Cue { IsGiven: true })
            {
                m_pWait = m_pSteps.Current;
                (m_pWait.Subject as Cue)?.Then = StepOnCue;
                m_fDue = Clock(m_pWait.Kind) + m_pWait.Amount;
                m_nWaitingSince = Time.Frame;
                return true;
            }
        }
        return false;
    }

    void Fail(Exception failure)
    {
        Log.Exception(failure, m_pOwner);
        Stop();
    }

    void Unwind()
    {
        (m_pWait.Subject as Cue)?.Drop();
        for (var steps = m_pSteps; steps is not null; steps = m_vCallers is { Count: > 0 } ? m_vCallers.Pop() : null)
        {
            try { steps.Dispose(); }
            catch (Exception failure) { Log.Exception(failure, m_pOwner); }
        }
        Complete();
    }
}
