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
    public static IEnumerator<Wait> UntilPresentable()
    {
        double deadline = Time.Unscaled + Patience;
        while (IsParkUnfinished && Time.Unscaled < deadline) yield return Wait.NextFrame;
        var pictures = Pictures.OrderShown(Scenes.Roots);
        while (!pictures.IsReady && Time.Unscaled < deadline) yield return Wait.NextFrame;
        if (GCSettings.LatencyMode == GCLatencyMode.Interactive) ClearUp();   // the tests have hundreds of games in one process
    }

    /// <summary>
    /// What the old scene leaves behind would add up to 100 MB, and only another thread has the time to clear it away. What the new
    /// one has made grows old at once, or it would do so in the middle of play, and a save would have to wait for it.
    /// </summary>
    static void ClearUp()
    {
        for (int age = 0; age < GC.MaxGeneration; age++) GC.Collect(GC.MaxGeneration - 1);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);   // last: the others would wait for it
    }

    static bool IsParkUnfinished => KroxyParkManager.IsSingletonCreated && !KroxyParkManager.singleton.InitCompleted;
}
