namespace Kroxy.Engine;

/// <summary>The clocks of a frame. Time moves in steps of 1/60 s, however fast the screen is.</summary>
public static class Time
{
    public const int StepsPerSecond = 60;

    /// <summary>The length of a step, whatever the time scale.</summary>
    public const float UnscaledDelta = 1f / StepsPerSecond;

    /// <summary>How fast game time runs; 0 holds it.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>The game time that passes in this step.</summary>
    public static float Delta { get; private set; } = UnscaledDelta;

    /// <summary>Seconds of game time since the start.</summary>
    public static double Game { get; private set; }

    /// <summary>Seconds of frame time since the start.</summary>
    public static double Unscaled => (double)Frame / StepsPerSecond;

    /// <summary>Real seconds since the start; they go on while the game is minimised.</summary>
    public static double Real => Device.Seconds;

    /// <summary>The number of the current step.</summary>
    public static long Frame { get; private set; }

    public static DeviceClock Device { get; set; } = DeviceClock.Running();

    internal static void BeginStep()
    {
        Frame++;
        Delta = UnscaledDelta * Scale;
        Game += (double)Scale / StepsPerSecond;
    }
}
