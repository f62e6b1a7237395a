using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Kroxy.Engine;

/// <summary>
/// Copies a tree of objects. Of a game component it takes the public fields, of an engine component all but those that
/// begin with "m_"; and never events. References into the tree lead into the copy, also from lists,
/// records, method references and closures; whatever is <see cref="IShared"/> is shared.
/// </summary>
public sealed class Copier
{
    const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<Type, FieldInfo[]> m_vFields = [];

    readonly Dictionary<object, object> m_vTwins = new(ReferenceEqualityComparer.Instance);
    readonly List<Component> m_vOriginals = [];

    /// <summary>The top of the copy: where it is put inside its original, it must not be copied in turn.</summary>
    SceneObject? m_pTop;

    Copier() { }

    /// <summary>
    /// Makes a copy below a parent, or in the active scene; at a world position, or where the original stands in its
    /// parent. It is named like the original plus " (copy)" unless a name is given, and created before the call returns.
    /// </summary>
    public static SceneObject Copy(
        SceneObject original, SceneObject? parent = null, Vector2? position = null, string? name = null) =>
        new Copier().Make(original, parent, position, name);

    /// <summary>Copies a component's whole object and returns the component's twin.</summary>
    public static T Copy<T>(T original, SceneObject? parent = null, Vector2? position = null, string? name = null)
        where T : Component
    {
        var copier = new Copier();
        copier.Make(original.Object, parent, position, name);
        return (T)copier.m_vTwins[original];
    }

    SceneObject Make(SceneObject original, SceneObject? parent, Vector2? position, string? name)
    {
        var copy = CopyTree(original, parent, active: false);
        copy.Name = name ?? original.Name + " (copy)";
        if (position is { } place) copy.Transform.Position = place;

        m_vOriginals.Sort(Lifecycle.ByOrder);
        foreach (var component in m_vOriginals)
        {
            var twin = (Component)Activator.CreateInstance(component.GetType(), nonPublic: true)!;
            twin.Enabled = component.Enabled;
            m_vTwins[component] = ((SceneObject)m_vTwins[component.Object]).Add(twin);
        }
        foreach (var component in m_vOriginals) CopyFields(component, m_vTwins[component]);

        copy.SetActive(original.IsActiveSelf);
        return copy;
    }

    SceneObject CopyTree(SceneObject original, SceneObject? parent, bool active)
    {
        var copy = new SceneObject(original.Name, parent, Scenes.Active, active)
        {
            Layer = original.Layer, Sorting = original.Sorting,
        };
        copy.Transform.CopyFrom(original.Transform);
        m_vTwins[original] = copy;
        m_vTwins[original.Transform] = copy.Transform;
        m_vOriginals.AddRange(original.ComponentList.Where(component => component.IsAlive));
        m_pTop ??= copy;
        foreach (var child in original.ChildList)
            if (child.IsAlive && child != m_pTop) CopyTree(child, copy, child.IsActiveSelf);
        return copy;
    }

    void CopyFields(object from, object to)
    {
        foreach (var field in FieldsOf(from.GetType()))
            field.SetValue(to, Twin(field.GetValue(from)));
    }

    object? Twin(object? value)
    {
        if (value is null or string or IShared or MemberInfo) return value;
        if (m_vTwins.TryGetValue(value, out object? known)) return known;
        if (value is SceneObject or Component or Transform or Scene) return value;
        if (value is Delegate call) return TwinCall(call);
        var type = value.GetType();
        if (IsPlain(type) || IsLambdaHost(type)) return value;

        object twin = m_vTwins[value] = ShallowCopy(value);
        if (twin is not Array items) CopyFields(value, twin);
        else if (!IsPlain(type.GetElementType()!))
            for (int i = 0; i < items.Length; i++) items.SetValue(Twin(items.GetValue(i)), i);
        if (twin is IDictionary { IsReadOnly: false } table) Refile(table);
        return twin;
    }

    /// <summary>A key that has become its twin still lies where the original was filed.</summary>
    static void Refile(IDictionary table)
    {
        var entries = table.Keys.Cast<object>().Zip(table.Values.Cast<object?>()).ToList();
        table.Clear();
        foreach (var (key, value) in entries) table.Add(key, value);
    }

    Delegate TwinCall(Delegate call)
    {
        if (!call.HasSingleTarget) return Delegate.Combine([.. call.GetInvocationList().Select(TwinCall)])!;
        object? target = Twin(call.Target);
        return ReferenceEquals(target, call.Target) ? call : call.Method.CreateDelegate(call.GetType(), target);
    }

    static FieldInfo[] FieldsOf(Type type)
    {
        if (m_vFields.TryGetValue(type, out var known)) return known;
        List<FieldInfo> fields = [];
        Func<FieldInfo, bool> isCopied = type.IsAssignableTo(typeof(Component)) ? IsContent : HoldsReferences;
        for (var level = type; level is not null && level != typeof(Component) && !level.IsPrimitive; level = level.BaseType)
            fields.AddRange(level.GetFields(OwnFields).Where(isCopied));
        return m_vFields[type] = [.. fields];
    }

    /// <summary>Whether a copy takes the field, which therefore has to be wired.</summary>
    public static bool IsContent(FieldInfo field) => field.DeclaringType!.Assembly == typeof(Copier).Assembly
        ? !field.Name.StartsWith("m_") && field.DeclaringType.GetEvent(field.Name) is null
        : field.IsPublic && !field.FieldType.IsAssignableTo(typeof(IFresh));

    static bool HoldsReferences(FieldInfo field) => !IsPlain(field.FieldType);

    static bool IsPlain(Type type) => type == typeof(string) || type.IsPointer || type.IsValueType && FieldsOf(type).Length == 0;

    static bool IsLambdaHost(Type type) => type.Name == "<>c";

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = nameof(MemberwiseClone))]
    static extern object ShallowCopy(object original);
}

/// <summary>What stands in a public field of a component and yet is no content: a copy begins without it.</summary>
public interface IFresh;
