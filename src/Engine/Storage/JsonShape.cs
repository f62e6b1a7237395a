using System.Collections.Concurrent;
using System.Reflection;

namespace Kroxy.Engine;

/// <summary>The members of a record as JSON sees them, looked up once for each type.</summary>
sealed class JsonShape
{
    const BindingFlags Own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, JsonShape> m_vKnown = [];

    JsonShape(Type type)
    {
        var fields = Declared(type, owner => owner.GetFields(Own))
            .Select(field => new Member(field.Name, field.FieldType, field.GetValue, field.SetValue))
            .ToArray();
        var views = Declared(type, owner => owner.GetProperties(Own))
            .Where(view => view.GetGetMethod() is not null && view.GetIndexParameters().Length == 0)
            .Select(view => new Member(
                view.Name, view.PropertyType, view.GetValue, view.GetSetMethod() is null ? null : view.SetValue))
            .ToArray();
        Written = [.. fields, .. views];
        Read = [.. views.Where(view => view.Set is not null), .. fields];
    }

    public Member[] Written { get; }

    /// <summary>Properties come first, so that a field has the last word over a view of it.</summary>
    public Member[] Read { get; }

    public static JsonShape Of(Type type) => m_vKnown.GetOrAdd(type, static type => new(type));

    static IEnumerable<T> Declared<T>(Type? type, Func<Type, T[]> members) where T : MemberInfo =>
        type is null ? [] : Declared(type.BaseType, members).Concat(members(type).OrderBy(member => member.MetadataToken));

    public sealed record Member(string Name, Type Type, Func<object, object?> Get, Action<object, object?>? Set);
}
