namespace Kroxy.Tutorials;

/// <summary>The game's tutorials, in order.</summary>
public sealed class KroxyTutorialsContainerSO : TAssetsContainer<KroxyTutorialSO>
{
    public KroxyTutorialSO this[KroxyTutorialSO.eTutorialID id] => _Items.First(tutorial => tutorial._ID == id);

    /// <summary>Lets every tutorial read from the live save whether it is done.</summary>
    public void Init()
    {
        foreach (var tutorial in _Items) tutorial.Init();
    }
}
