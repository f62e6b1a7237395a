namespace Kroxy.Engine;

/// <summary>A named thing in a scene: a place, children, and components that give it looks and behaviour.</summary>
public sealed class SceneObject
{
    internal readonly List<SceneObject> ChildList = [];
    internal readonly List<Component> ComponentList = [];
    Scene? m_pRootScene;
    bool m_bRemoved;

    /// <summary>Makes an object at the top of the active scene.</summary>
    public SceneObject(string name) : this(name, null, Scenes.Active) { }

    internal SceneObject(string name, SceneObject? parent, Scene? scene, bool active = true)
    {
        Name = name;
        Transform = new Transform(this);
        IsActiveSelf = active;
        IsAlive = parent?.IsAlive ?? true;
        Attach(parent, scene);
        IsActive = ShouldBeActive;
    }

    public string Name { get; set; }
    public Transform Transform { get; }

    /// <summary>0 to 31; a camera's <see cref="Camera.PointerMask"/> says which layers can be tapped.</summary>
    public int Layer { get; set; }

    /// <summary>Where this object and its children are drawn and tapped; without one, where its parent is.</summary>
    public Sorting? Sorting { get; set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>Null for a template's prototype.</summary>
    public Scene? Scene => Parent is null ? m_pRootScene : Parent.Scene;

    public IReadOnlyList<SceneObject> Children => ChildList;
    public IReadOnlyList<Component> Components => ComponentList;

    /// <summary>False from the call of <see cref="Destroy"/> on.</summary>
    public bool IsAlive { get; private set; }

    /// <summary>The object's own switch.</summary>
    public bool IsActiveSelf { get; private set; }

    /// <summary>Switched on, like all its parents, in a running scene.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Those of all components it has had.</summary>
    internal Abilities Abilities { get; set; }

    /// <summary>The names from the top of the scene down to this object, joined by "/".</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>The place among its siblings; later ones are drawn on top.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (!IsAlive || Siblings is not { } siblings) return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    List<SceneObject>? Siblings => Parent?.ChildList ?? m_pRootScene?.RootList;
    bool ShouldBeActive => IsActiveSelf && !m_bRemoved && (Parent?.IsActive ?? m_pRootScene is { IsRunning: true });

    /// <summary>Makes a child.</summary>
    public SceneObject Add(string name, bool active = true) => new(name, this, null, active);

    /// <summary>Adds a component; on an active object it is created before the call returns.</summary>
    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Adds a component whose fields are already set, so that its <c>OnCreated</c> finds them.</summary>
    public T Add<T>(T component) where T : Component
    {
        component.AttachTo(this);
        ComponentList.Add(component);
        if (!IsActive) return component;
        component.Create();
        component.RefreshShown();
        return component;
    }

    /// <summary>Switches the object on or off. Off ends its routines and those of its children for good.</summary>
    public void SetActive(bool active)
    {
        IsActiveSelf = active;
        RefreshActive();
    }

    /// <summary>Moves a living object to the end of another parent's children, or to the top of its scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (!IsAlive) return;
        if (parent?.IsInside(this) == true) throw new ArgumentException($"{Path} cannot become a child of itself.");
        var place = Transform.Matrix;
        var scene = Scene;
        Siblings?.Remove(this);
        Attach(parent, scene);
        Transform.Invalidate();
        if (keepWorldPlace) Transform.PlaceAt(place);
        if (parent is { IsAlive: false }) Destroy();
        RefreshActive();
    }

    /// <summary>Keeps the object when all scenes are replaced; it moves to the top for that.</summary>
    public void SurviveLoads()
    {
        SetParent(null);
        if (!IsAlive) return;
        Siblings?.Remove(this);
        Attach(null, Scenes.Survivors);
        RefreshActive();
    }

    /// <summary>Whether this is the given object or lies somewhere below it.</summary>
    public bool IsInside(SceneObject ancestor) => this == ancestor || Parent?.IsInside(ancestor) == true;

    /// <summary>Removes the object and its children at the end of the frame. They count as gone at once.</summary>
    public void Destroy()
    {
        if (!IsAlive) return;
        MarkGone();
        Lifecycle.Bury(this);
    }

    public override string ToString() => Path;

    internal void RefreshActive()
    {
        if (IsActive == ShouldBeActive) return;
        var touched = Lifecycle.RentList();
        SpreadActive(touched);
        Lifecycle.Announce(touched);
    }

    /// <summary>Settles all flags before any callback runs, so that callbacks see a finished tree.</summary>
    internal void SpreadActive(List<Component> touched)
    {
        if (IsActive == ShouldBeActive) return;
        IsActive = !IsActive;
        foreach (var component in ComponentList)
            touched.Add(component);
        foreach (var child in ChildList)
            child.SpreadActive(touched);
    }

    /// <summary>The very end, after every <c>OnDestroyed</c>: neither the object nor a child is ever active again.</summary>
    internal void Detach()
    {
        Siblings?.Remove(this);
        m_bRemoved = true;
        var finished = Lifecycle.RentList();
        SpreadActive(finished);
        Lifecycle.Return(finished);
    }

    void Attach(SceneObject? parent, Scene? scene)
    {
        Parent = parent;
        m_pRootScene = parent is null ? scene : null;
        Siblings?.Add(this);
    }

    void MarkGone()
    {
        IsAlive = false;
        foreach (var child in ChildList)
            child.MarkGone();
    }
}
