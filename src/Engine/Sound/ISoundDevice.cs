namespace Kroxy.Engine;

/// <summary>What makes voices heard. It is told on the main thread and must never keep that waiting.</summary>
public interface ISoundDevice
{
    void Start(Voice voice);

    /// <summary>The voice's volume or pitch has changed.</summary>
    void Adjust(Voice voice);

    /// <summary>Ends a voice before its time; one that plays to its end is not reported.</summary>
    void Cut(Voice voice);

    /// <summary>Holds every voice where it is, or lets them go on.</summary>
    void Pause(bool paused);
}

/// <summary>A device that makes no sound and writes down what it was asked to play.</summary>
public sealed class RecordingSoundDevice : ISoundDevice
{
    /// <summary>Every voice that was started, in order.</summary>
    public List<Voice> Started { get; } = [];

    public bool IsPaused { get; private set; }

    public void Start(Voice voice) => Started.Add(voice);
    public void Pause(bool paused) => IsPaused = paused;

    void ISoundDevice.Adjust(Voice voice) { }
    void ISoundDevice.Cut(Voice voice) { }
}
