namespace Kroxy.Engine;

/// <summary>Plays clips by name: what an <see cref="Animator"/> needs of a clip player or a puppet.</summary>
public interface IClipPlayer
{
    bool IsPlaying { get; }

    /// <summary>From 0 to 1 within the pass; setting it skips the markers in between.</summary>
    float NormalizedTime { get; set; }

    /// <summary>Whether somebody else moves the player's time, and not the frame.</summary>
    bool IsDriven { get; set; }

    /// <summary>Plays a clip from its start; false, and a line in the log, if there is none of that name.</summary>
    bool Play(string clip);

    void Stop();

    /// <summary>Lets time pass at once, with all markers on the way.</summary>
    void Advance(float seconds);
}
