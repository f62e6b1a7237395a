namespace Kroxy.Mentor;

/// <summary>Tutorials in a fixed order, to be started and stopped together.</summary>
public sealed class KroxyTutorialsContainerSO : TAssetsContainer<KroxyTutorialSO>
{
    public KroxyTutorialSO this[KroxyTutorialSO.eTutorialID id] => _Items.First(tutorial => tutorial._ID == id);

    public bool IsAnyTutorialActive => GetFirstActiveTutorial() is not null;

    /// <summary>Null if the tutorial is of another class.</summary>
    public T? GetTutorial<T>(KroxyTutorialSO.eTutorialID id) where T : KroxyTutorialSO => this[id] as T;

    public KroxyTutorialSO? GetFirstActiveTutorial() => Array.Find(_Items, tutorial => tutorial.IsActive);

    /// <summary>Begins anew from the live save. All know whether they are done before the first one starts.</summary>
    public void Init()
    {
        foreach (var tutorial in _Items) tutorial.Init();
        StartAll();
    }

    public void StartAll()
    {
        foreach (var tutorial in _Items) tutorial.StartTutorial();
    }

    public void StopAllTutorials()
    {
        foreach (var tutorial in _Items) tutorial.StopTutorial();
    }
}
