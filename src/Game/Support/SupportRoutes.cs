namespace Kroxy.Support;

/// <summary>The makers' dialogs, and the buttons of their overlay that open them.</summary>
public sealed class SupportRoutes : Component
{
    public static readonly Route Clock = new(nameof(DialogDebugTimeManager));
    public static readonly Route Swipes = new(nameof(DialogSwipeSettings));

    protected override void OnCreated()
    {
        MakersOverlay.EventClockPressed.Listen(this, Clock.Open);
        MakersOverlay.EventSwipesPressed.Listen(this, Swipes.Open);
    }
}
