namespace Kroxy.Engine;

/// <summary>What a routine waits for. Only a cue or the end of the frame ends a wait in the frame in which it began.</summary>
public readonly struct Wait
{
    internal enum EKind { Frames, EndOfFrame, GameTime, UnscaledTime, RealTime, Condition, Steps }

    internal readonly EKind Kind;
    internal readonly double Amount;
    internal readonly object? Subject;

    Wait(EKind kind, double amount = 0, object? subject = null) => (Kind, Amount, Subject) = (kind, amount, subject);

    public static Wait NextFrame => Frames(1);
    public static Wait EndOfFrame => new(EKind.EndOfFrame);

    public static Wait Frames(int count) => new(EKind.Frames, count);

    /// <summary>Game time, which stands still at time scale 0.</summary>
    public static Wait Seconds(float seconds) => new(EKind.GameTime, seconds);

    /// <summary>Frame time, whatever the time scale; it stands still only while the game is minimised.</summary>
    public static Wait UnscaledSeconds(float seconds) => new(EKind.UnscaledTime, seconds);

    public static Wait RealSeconds(float seconds) => new(EKind.RealTime, seconds);

    /// <summary>Until another routine or a scene operation is done.</summary>
    public static Wait For(Operation operation) => new(EKind.Condition, subject: operation);

    public static Wait For(Cue cue) => new(EKind.Condition, subject: cue);

    /// <summary>Runs other steps as a part of this routine, beginning at once, and goes on right after their last.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(EKind.Steps, subject: steps);

    public static Wait Until(Func<bool> condition) => new(EKind.Condition, subject: condition);
}
