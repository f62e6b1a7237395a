/*
 * Searches by reflection for delegates whose target is a component that has an object but is no
 * longer alive. It learns of assets only through Asset.Made, so it must be constructed before the
 * assets it should cover. Find reads static fields first and then the fields of those assets, and
 * AssertNone turns what it finds into a failed assertion.
 */
using System.Reflection;

namespace Kroxy.Tests;

/// <summary>Finds destroyed components that still listen to a static event or to an event of an asset.</summary>
public sealed class ForgottenListeners
{
    const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly List<Asset> m_vAssets = [];

    public ForgottenListeners() => Asset.Made += m_vAssets.Add;

    public void AssertNone()
    {
        var found = Find();
        Assert.True(found.Count == 0, $"Destroyed, but still subscribed:\n{string.Join("\n", found)}");
    }

    public List<string> Find()
    {
        // Static fields of an open generic type cannot be read, so such types are left out.
        var statics = new[] { typeof(App), typeof(QelEvent), typeof(ShopRoutes) }
            .SelectMany(door => door.Assembly.GetTypes())
            .Where(type => !type.ContainsGenericParameters && !type.Name.StartsWith('<'))
            .SelectMany(type => type.GetFields(Own | BindingFlags.Static))
            .SelectMany(field => Forgotten(field, null));
        // The copy keeps the enumeration valid if an asset is made while fields are read.
        var ofAssets = m_vAssets.ToList()
            .SelectMany(asset => FieldsOf(asset.GetType()).SelectMany(field => Forgotten(field, asset)));
        return [.. statics.Concat(ofAssets).Distinct()];
    }

    /// <summary>
    /// Reflection on a derived type leaves out the private fields of its bases, hence the climb.
    /// </summary>
    static IEnumerable<FieldInfo> FieldsOf(Type? type) =>
        type is null ? [] : type.GetFields(Own | BindingFlags.Instance).Concat(FieldsOf(type.BaseType));

    static IEnumerable<string> Forgotten(FieldInfo field, Asset? owner) => ListenersOf(field, owner)
        .Where(listener => listener.Target is Component { Object: not null, IsAlive: false })
        .Select(listener =>
            $"{listener.Target!.GetType().Name}.{listener.Method.Name} to {field.DeclaringType!.Name}.{field.Name}");

    static IEnumerable<Delegate> ListenersOf(FieldInfo field, Asset? owner)
    {
        // The prefix also matches generic variants, whose type names end in a backtick and a
        // number.
        if (field.FieldType.Name.StartsWith(nameof(QelEvent)))
            return Read(Read(field.GetValue(owner), "m_pListeners"), "m_vEvents") as IEnumerable<Delegate> ?? [];
        return field.FieldType.IsAssignableTo(typeof(Delegate)) && field.GetValue(owner) is Delegate calls
            ? calls.GetInvocationList()
            : [];
    }

    static object? Read(object? holder, string field) =>
        holder?.GetType().GetField(field, Own | BindingFlags.Instance)!.GetValue(holder);
}
