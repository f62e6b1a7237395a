namespace Kroxy.Startup;

/// <summary>Brings the game up behind the loading screen.</summary>
public sealed class Loader : Component
{
    public const string SceneName = "Loader";

    /// <summary>Raised after the loading scene has been unloaded.</summary>
    public static QelEvent EventLoaderCompleted;
}
