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

    /// <summary>The park builds its cells some frames after its scene has loaded, and those need their pictures too.</summary>
    public static IEnumerator<Wait> UntilPresentable(Place place)
    {
        double deadline = Time.Unscaled + Patience;
        while (IsParkUnfinished && Time.Unscaled < deadline) yield return Wait.NextFrame;
        var pictures = Pictures.Order((Scenes.Get(place.SceneName)?.Roots ?? []).SelectMany(WithoutSleepingCells));
        while (!pictures.IsReady && Time.Unscaled < deadline) yield return Wait.NextFrame;
    }

    /// <summary>A big park has hundreds of dinosaurs; those far away are painted when their cell wakes.</summary>
    static IEnumerable<SceneObject> WithoutSleepingCells(SceneObject root) =>
        root.Get<KroxyParkManager>() is null ? [root] : root.Children.Where(child => child.IsActiveSelf);

    static bool IsParkUnfinished => KroxyParkManager.IsSingletonCreated && !KroxyParkManager.singleton.InitCompleted;
}
