namespace Kroxy.Dinos;

/// <summary>A wait that gems can end, such as a dinosaur's pause in a list to choose from.</summary>
public interface ISpeedUpObject
{
    /// <summary>In gems.</summary>
    int SpeedUpPrice { get; }

    /// <summary>The seconds left.</summary>
    float Time { get; }

    void SpeedUp();
}
