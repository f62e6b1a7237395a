using System.Reflection.Metadata;

[assembly: MetadataUpdateHandler(typeof(Kroxy.Engine.Template))]

namespace Kroxy.Engine;

/// <summary>A builder with a name. It runs once, for a prototype that is never active; instances are copies of that.</summary>
public class Template(string name, Action<SceneObject> build) : IShared
{
    static int m_nEdition;
    int m_nBuiltEdition;

    public string Name => name;

    /// <summary>Answers questions about the template without an instance. Never change it.</summary>
    public SceneObject Prototype
    {
        get
        {
            if (field is null || m_nBuiltEdition != m_nEdition) (m_nBuiltEdition, field) = (m_nEdition, Build());
            return field;
        }
    }

    /// <inheritdoc cref="Copier.Copy(SceneObject, SceneObject?, Vector2?, string?)"/>
    public SceneObject Instantiate(SceneObject? parent = null, Vector2? position = null, string? name = null) =>
        Copier.Copy(Prototype, parent, position, name);

    /// <summary>Lets every prototype be built anew. The runtime calls this when code has changed while the game runs.</summary>
    static void ClearCache(Type[]? changed) => m_nEdition++;

    SceneObject Build()
    {
        var prototype = new SceneObject(name, null, null);
        build(prototype);
        return prototype;
    }
}

/// <summary>A template that is known by the component at its top.</summary>
public sealed class Template<T>(string name, Action<SceneObject> build) : Template(name, build) where T : Component
{
    /// <summary>The prototype's component.</summary>
    public T Component => Prototype.Get<T>() ?? throw new InvalidOperationException($"Template {Name} has no {typeof(T).Name}.");

    /// <inheritdoc cref="Template.Instantiate"/>
    public new T Instantiate(SceneObject? parent = null, Vector2? position = null, string? name = null) =>
        Copier.Copy(Component, parent, position, name);
}
