/*
 * Follows references from a template, scene object, asset or collection and collects faults as
 * sorted lines. Look decides how to go into a thing, LookAtFields lists the public fields of the
 * game's own types, and LookAtField judges one value and hands it back to Look. This recursion
 * ends because m_vSeen lets each object through once.
 */
using System.Collections;
using System.Reflection;

namespace Kroxy.Tests.Content;

/// <summary>
/// Walks through content and all it refers to, and lists public fields that are not wired and text ids without a text.
/// </summary>
sealed class WiringCheck(ICollection<string> textIds)
{
    const BindingFlags OwnContent = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Compares by reference, so two equal objects are both looked at, while a circle of references
    /// ends.
    /// </summary>
    readonly HashSet<object> m_vSeen = new(ReferenceEqualityComparer.Instance);
    readonly NullabilityInfoContext m_pNullability = new();

    public SortedSet<string> Faults { get; } = [];

    public void Look(object? thing, string where)
    {
        if (thing is null or string or Delegate || !m_vSeen.Add(thing)) return;
        switch (thing)
        {
            case Template template:
                Look(template.Prototype, where);
                break;
            case SceneObject place:
                foreach (object part in place.Components.Concat<object>(place.Children)) Look(part, where);
                break;
            // Must stand before the default case, which would walk a dictionary as pairs of key
            // and value. Keys are not looked at.
            case IDictionary table:
                Look(table.Values, where);
                break;
            default:
                // Components and assets start the path afresh with their own name, such as
                // "LocalizationText on Sign/Label". Other objects lengthen the path that led to
                // them.
                LookAtFields(thing, thing is Component or Asset ? thing.ToString()! : where);
                if (thing is IEnumerable items)
                    foreach (object? item in items) Look(item, where);
                break;
        }
    }

    void LookAtFields(object owner, string where)
    {
        // Each level gives just the fields it declares, and the walk stops at the first base type
        // outside Kroxy, so fields of library types are not judged.
        for (var level = owner.GetType(); level?.Namespace?.StartsWith("Kroxy") == true; level = level.BaseType)
            foreach (var field in level.GetFields(OwnContent).Where(Copier.IsContent))
                LookAtField(field, field.GetValue(owner), $"{where}: {field.Name}");
    }

    void LookAtField(FieldInfo field, object? value, string where)
    {
        // Whether a field may be empty is read from its nullable annotation: string? may be null,
        // string may not. The element type of an array or the first type argument says the same
        // for the items.
        var promise = m_pNullability.Create(field);
        var itemPromise = promise.ElementType ?? promise.GenericTypeArguments.FirstOrDefault();
        if (value is null && promise.ReadState == NullabilityState.NotNull) Faults.Add($"{where} is not wired");
        if (value is IList list && itemPromise?.ReadState == NullabilityState.NotNull && list.Cast<object?>().Contains(null))
            Faults.Add($"{where} has a gap");
        if (field.IsDefined(typeof(LocalizationIDAttribute)) || field.Name.StartsWith("_LID"))
            foreach (string? id in value as IEnumerable<string> ?? [(value as string)!])
                if (!string.IsNullOrEmpty(id) && !textIds.Contains(id))
                    Faults.Add($"{where} names \"{id}\", which ENGLISH.txt lacks");
        Look(value, where);
    }
}
