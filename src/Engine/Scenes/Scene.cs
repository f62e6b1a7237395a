namespace Kroxy.Engine;

/// <summary>Objects that are loaded and unloaded together.</summary>
public sealed class Scene
{
    internal readonly List<SceneObject> RootList = [];

    internal Scene(string name, bool running) => (Name, IsRunning) = (name, running);

    public string Name { get; }
    public IReadOnlyList<SceneObject> Roots => RootList;

    /// <summary>
    /// Set by a scene that opens behind a curtain: only these pictures are painted ahead, and the load waits for none.
    /// </summary>
    public IReadOnlyList<SceneObject>? FirstInView { get; set; }

    /// <summary>False while its builder runs and while an asynchronous load holds it: nothing in it is created yet.</summary>
    internal bool IsRunning { get; private set; }

    /// <summary>Makes an object at the top of this scene.</summary>
    public SceneObject Add(string name, bool active = true) => new(name, null, this, active);

    public override string ToString() => Name;

    internal void Run()
    {
        IsRunning = true;
        var touched = Lifecycle.RentList();
        foreach (var root in RootList) root.SpreadActive(touched);
        Lifecycle.Announce(touched);
    }

    /// <summary>Removes every object, also those that the dying ones make on their way out.</summary>
    internal void Clear()
    {
        while (RootList.Count > 0)
        {
            foreach (var root in RootList) root.Destroy();
            Lifecycle.RemoveDestroyed();
        }
    }
}
