using System.Runtime;

namespace Kroxy.Startup;

/// <summary>What happens behind the curtain: scenes go and come, and the new ones get ready to be seen.</summary>
static class SceneChange
{
    /// <summary>Time for a new scene to be created and started.</summary>
    const int SettlingFrames = 5;

    /// <summary>After so many seconds the curtain opens on whatever there is.</summary>
    const float Patience = 15;

    public static IEnumerator<Wait> Make(Journey journey)
    {
        foreach (var place in journey.Unload) yield return Wait.For(Scenes.Unload(place.SceneName));
        foreach (var place in journey.Load)
        {
            if (!Scenes.IsLoaded(place.SceneName)) yield return Wait.For(Scenes.LoadAsync(place.SceneName));
            if (Scenes.Get(place.SceneName) is not { } scene) yield break;
            if (journey.Activates && place == journey.Load[0]) Scenes.Active = scene;
        }
        if (journey.Load.Count > 0) yield return Wait.Frames(SettlingFrames);
    }

    public static bool HasFailed(Journey journey) => journey.Load.Any(place => !Scenes.IsLoaded(place.SceneName));

    /// <summary>
    /// Some scenes build the most of what they show only after they have loaded, as the park its cells. What they keep hidden
    /// can wait: a big park has hundreds of dinosaurs.
    /// </summary>
    public static IEnumerator<Wait> UntilPresentable(Place place)
    {
        double deadline = Time.Unscaled + Patience;
        while (IsParkUnfinished && Time.Unscaled < deadline) yield return Wait.NextFrame;
        var pictures = Pictures.OrderShown(Scenes.Get(place.SceneName)?.Roots ?? []);
        while (!pictures.IsReady && Time.Unscaled < deadline) yield return Wait.NextFrame;
        // What the old scene leaves behind, and the buffers of painted pictures, would add up to 100 MB. Only another thread has
        // the time to clear it away, and the tests, with hundreds of games in one process, go without one.
        if (GCSettings.LatencyMode == GCLatencyMode.Interactive)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    static bool IsParkUnfinished => KroxyParkManager.IsSingletonCreated && !KroxyParkManager.singleton.InitCompleted;
}
