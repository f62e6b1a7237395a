namespace Kroxy.Framework;

/// <summary>What all managers are, whatever their class.</summary>
public abstract class SingletonBase : Component;

/// <summary>
/// A manager that exists once. An override of <c>OnCreated</c> calls the base first, one of <c>OnDestroyed</c> last.
/// </summary>
public abstract class TSingleton<T> : SingletonBase where T : TSingleton<T>
{
    static T? ms_Singleton;

    /// <summary>
    /// The manager, made now if there is none. While things are torn down, ask <see cref="IsSingletonCreated"/> first.
    /// </summary>
    public static T singleton => ms_Singleton ?? InstantiateMissingSingleton();

    public static bool IsSingletonCreated => ms_Singleton is not null;

    /// <summary>False for a duplicate, whose object is already being destroyed.</summary>
    public bool IsSingleton => ms_Singleton == this;

    protected override void OnCreated()
    {
        ms_Singleton ??= (T)this;
        if (!IsSingleton) Destroy(Object);
    }

    protected sealed override void OnStarted() => SingletonStart();

    /// <summary>A manager's start-up work; runs once, before its first tick.</summary>
    protected virtual void SingletonStart() { }

    protected override void OnDestroyed()
    {
        if (IsSingleton) ms_Singleton = null;
    }

    /// <summary>Lets the manager outlive its scene, if its object has no parent.</summary>
    protected void DontDestroyOnLoad()
    {
        if (Object.Parent is null) Object.SurviveLoads();
    }

    static T InstantiateMissingSingleton()
    {
        var template = Resources.LoadAll<Template>("Singletons").Find(candidate => candidate.Prototype.Get<T>() is not null);
        if (template is null) return ms_Singleton = new SceneObject(typeof(T).Name).Add(Activator.CreateInstance<T>());

        var copy = template.Instantiate();
        var manager = ms_Singleton = copy.Get<T>()!;
        foreach (var component in copy.GetAllInChildren<Component>()) component.StartNow();
        return manager;
    }
}
