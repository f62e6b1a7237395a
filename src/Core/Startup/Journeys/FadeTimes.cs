namespace Kroxy.Startup;

/// <summary>The seconds of a journey: before the screen closes, closing, closed, and opening. None is the usual time.</summary>
public readonly record struct Pace(float Before = 0, float? In = null, float Covered = 0, float? Out = null);

/// <summary>How long the fades take, in seconds.</summary>
public sealed class FadeTimes
{
    public float _CircleDefaultTimeFadeIn = 1, _CircleDefaultTimeFadeOut = 2;
    public float _CircleTimeFadeInDigSite = 1, _CircleTimeFadeOutDigSite = 1;
    public float _BlackDefaultTimeFadeIn = 0.1f, _BlackDefaultTimeFadeOut = 0.1f;
    public float _DelayGotToDigSiteSelector = 1.5f, _BlackTimeParkToSelector = 1;
    public float _DelayCageConstructionCompleted;
    public float _BlackTimeCageConstructionCompleted = 1.5f, _BlackTimeCageConstructionCompletedFadeOut = 1.5f;
    public float _BlackTimeReconstructionCompleted = 2.5f;
    public float _BlackTimeBackToGatePressed = 1.5f, _DelayBackToGateFadeOut = 0.15f, _BlackTimeBackToGateFadeOut = 0.2f;

    /// <summary>A journey's own times, with the usual ones of its fade where it has none.</summary>
    public (float Before, float In, float Covered, float Out) Of(Journey journey)
    {
        var own = journey.Pace?.Invoke(this) ?? default;
        var (closing, opening) = journey.Fade == Fade.Circle
            ? (_CircleDefaultTimeFadeIn, _CircleDefaultTimeFadeOut)
            : (_BlackDefaultTimeFadeIn, _BlackDefaultTimeFadeOut);
        return (own.Before, own.In ?? closing, own.Covered, own.Out ?? opening);
    }
}
