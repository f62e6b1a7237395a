namespace Kroxy.Startup;

/// <summary>The way from an empty loading screen to a park that is ready, in the seven steps of the bar.</summary>
sealed class Milestones(Loader loader)
{
    const int Count = 7, CagesNearTheGate = 2;

    readonly LoadingBar m_pBar = loader._Bar;
    int m_nPassed;

    public IEnumerator<Wait> Pass()
    {
        SceneManagementExtension.LoadSystemScene();

        // The pictures of both scenes are painted while the clock service wakes up.
        var common = Scenes.LoadAsync(SceneManagementExtension.CommonSceneName, held: true);
        var park = Scenes.LoadAsync(KroxyParkManager.SceneName, held: true);
        yield return Wait.Frames(2);
        yield return Wait.For(WaitForClock());
        yield return Reach(() => common.Progress / SceneLoad.ReadyProgress);
        yield return Reach(() => park.Progress / SceneLoad.ReadyProgress);

        SaveGame.LoadAndCacheSave();
        yield return Reach(() => 1);
        InitDinosToLoad();
        yield return Reach(() => 1);

        common.IsHeld = false;
        yield return Reach(() => common.IsDone ? 1 : 0);
        park.Completed += EvKroxyParkSceneLoaded;
        park.IsHeld = false;
        yield return Reach(() => park.IsDone ? 1 : 0);
        yield return Reach(() => KroxyParkManager.IsSingletonCreated && KroxyParkManager.singleton.InitCompleted ? 1 : 0);
    }

    static void EvKroxyParkSceneLoaded() => Scenes.Active = Scenes.Get(KroxyParkManager.SceneName) ?? Scenes.Active;

    /// <summary>Time in the task bar does not count: the answer waits for the window, too.</summary>
    IEnumerator<Wait> WaitForClock()
    {
        for (float waited = 0; !TimeManager.IsTimeUpdated && waited < loader._TimeoutGetTime; waited += Time.UnscaledDelta)
        {
            m_pBar.IsConnecting = true;
            yield return Wait.NextFrame;
        }
        m_pBar.IsConnecting = false;
        if (!TimeManager.IsTimeUpdated) TimeManager.IsOffline = true;
    }

    /// <summary>Waits until a piece of work, which reports from 0 to 1, is done and the bar has caught up with it.</summary>
    Wait Reach(Func<float> work) => Wait.For(Follow(work, m_nPassed++));

    IEnumerator<Wait> Follow(Func<float> work, int milestone)
    {
        while (m_pBar.Progress < (milestone + 1f) / Count)
        {
            m_pBar.MoveTowards((milestone + Maths.Clamp01(work())) / Count);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>
    /// Builds the figures of the player's dinosaurs. Only those nearest the gate are painted now: a large park has hundreds,
    /// and even reading them all is left to other threads.
    /// </summary>
    void InitDinosToLoad()
    {
        var save = SaveGame.CachedLoadedSave;
        SaveGame.CachedLoadedSave = null;
        foreach (var (id, cage) in save?._Cages ?? [])
        {
            if (loader._Gameplay.GetDino(id) is not { } kind) continue;
            var figures = cage._Dinos.ConvertAll(
                dino => kind.GetSkeletalTemplate(Math.Clamp(dino._Level, 1, kind.NumLevels) - 1)?.Prototype);
            foreach (var puppet in figures.OfType<SceneObject>().SelectMany(figure => figure.GetAllInChildren<Puppet>()))
                Pictures.ReadAhead(puppet.Figure!);
            if (save!._DinoCagesOrder.IndexOf(id) < CagesNearTheGate) Pictures.Order(figures.OfType<SceneObject>());
        }
    }
}
