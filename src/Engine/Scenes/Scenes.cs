namespace Kroxy.Engine;

/// <summary>The scenes that content has registered, and those of them that are loaded.</summary>
public static class Scenes
{
    static readonly OrderedDictionary<string, Action<Scene>> m_vBuilders = [];
    static readonly List<Scene> m_vLoaded = [];
    static readonly List<SceneLoad> m_vLoads = [];
    static readonly Queue<Scene> m_vToAnnounce = [];
    static readonly Queue<Action> m_vAtEndOfFrame = [];

    /// <summary>Raised at the start of the frame after a load, before the scene's first <c>OnStarted</c>.</summary>
    public static event Action<Scene>? SceneLoaded;

    public static event Action<Scene>? SceneUnloaded;

    /// <summary>The previous and the new active scene.</summary>
    public static event Action<Scene, Scene>? ActiveChanged;

    /// <summary>The home of objects that survive loads; also the active scene while no other is loaded.</summary>
    public static Scene Survivors { get; } = new("Survivors", running: true);

    /// <summary>Where new objects without a parent go.</summary>
    public static Scene Active
    {
        get;
        set
        {
            var previous = field;
            field = value;
            if (previous != value) Log.Guard(() => ActiveChanged?.Invoke(previous, value));
        }
    } = Survivors;

    public static IReadOnlyList<Scene> Loaded => m_vLoaded;
    public static IEnumerable<string> Registered => m_vBuilders.Keys;

    /// <summary>The top objects of all loaded scenes, and the survivors.</summary>
    public static IEnumerable<SceneObject> Roots => m_vLoaded.Append(Survivors).SelectMany(scene => scene.RootList);

    /// <summary>The builder runs at every load; nothing it adds is created before it has returned.</summary>
    public static void Register(string name, Action<Scene> build)
    {
        if (!m_vBuilders.TryAdd(name, build)) Log.Error($"Scenes -> \"{name}\" is registered twice.");
    }

    /// <summary>Gives a scene another builder, as a test may want.</summary>
    public static void ReplaceBuilder(string name, Action<Scene> build) => m_vBuilders[name] = build;

    /// <summary>The loaded scene of that name.</summary>
    public static Scene? Get(string name)
    {
        foreach (var scene in m_vLoaded)
            if (scene.Name == name) return scene;
        return null;
    }

    public static bool IsLoaded(string name) => Get(name) is not null;

    /// <summary>Adds a scene and creates its objects before it returns. None, and a log line, if it cannot be built.</summary>
    public static Scene? Load(string name)
    {
        var scene = Build(name);
        if (scene is not null) Open(scene);
        return scene;
    }

    /// <summary>Adds a scene in a later frame, once its pictures are painted.</summary>
    public static SceneLoad LoadAsync(string name, bool held = false)
    {
        m_vLoads.Add(new SceneLoad(name, held));
        return m_vLoads[^1];
    }

    /// <summary>At the end of the frame, unloads every scene, drops loads under way, and loads this one.</summary>
    public static void Replace(string name) => m_vAtEndOfFrame.Enqueue(() =>
    {
        if (!m_vBuilders.ContainsKey(name))
        {
            ReportUnknown(name);
            return;
        }
        CloseAll();
        Load(name);
    });

    /// <summary>Unloads at the end of the frame; done when every <c>OnDestroyed</c> has run.</summary>
    public static Operation Unload(string name)
    {
        var unload = new Operation();
        var scene = Get(name);
        m_vAtEndOfFrame.Enqueue(() =>
        {
            if (scene is not null && m_vLoaded.Contains(scene)) Close(scene);
            unload.Complete();
        });
        return unload;
    }

    /// <summary>An object of any loaded scene, by a path as <see cref="Search.Find"/> reads it.</summary>
    public static SceneObject? Find(string path) => Search.FindAmong(Roots, path);

    /// <summary>All such components in the loaded scenes.</summary>
    public static List<T> FindAll<T>(bool includeInactive = false) where T : class =>
        [.. Roots.Where(root => includeInactive || root.IsActive).SelectMany(root => root.GetAllInChildren<T>(includeInactive))];

    internal static Scene? Build(string name)
    {
        if (!m_vBuilders.TryGetValue(name, out var build))
        {
            ReportUnknown(name);
            return null;
        }
        var scene = new Scene(name, running: false);
        return Log.Guard(() => build(scene), $"Scene {name}") ? scene : null;
    }

    internal static void Open(Scene scene)
    {
        m_vLoaded.Add(scene);
        m_vToAnnounce.Enqueue(scene);
        if (Active == Survivors) Active = scene;
        scene.Run();
    }

    internal static void BeginStep()
    {
        for (int i = 0; i < m_vLoads.Count; i++) m_vLoads[i].Advance();
        m_vLoads.RemoveAll(static load => load.IsDone);
        for (int due = m_vToAnnounce.Count; due > 0; due--) Announce(m_vToAnnounce.Dequeue());
    }

    internal static void EndStep()
    {
        while (m_vAtEndOfFrame.TryDequeue(out var change)) change();
    }

    internal static void CloseAll()
    {
        m_vLoads.Clear();
        while (m_vLoaded.Count > 0) Close(m_vLoaded[^1]);
    }

    static void Announce(Scene scene)
    {
        if (m_vLoaded.Contains(scene)) Log.Guard(SceneLoaded, scene, nameof(Scenes));
    }

    static void Close(Scene scene)
    {
        scene.Clear();
        m_vLoaded.Remove(scene);
        if (Active == scene) Active = m_vLoaded.LastOrDefault() ?? Survivors;
        Log.Guard(SceneUnloaded, scene, nameof(Scenes));
    }

    static void ReportUnknown(string name) => Log.Error($"Scenes -> There is no scene \"{name}\".");
}
