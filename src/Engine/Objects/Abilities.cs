/*
 * Works out by reflection, once per component class, which phases and roles it takes part in;
 * Component.AttachTo keeps the flags and merges them into its object's.
 */
using System.Reflection;

namespace Kroxy.Engine;

/// <summary>What a class of component takes part in, so that a frame asks only those who have something to say.</summary>
[Flags]
enum Abilities
{
    None = 0,
    Ticks = 1,
    Animates = 2,
    LateTicks = 4,
    Arranges = 8,
    Draws = 16,
    TakesPointer = 32,
    Scopes = 64,
    Groups = 128,
    Curtains = 256,
}

static class AbilityTable
{
    static readonly Dictionary<Type, Abilities> m_vKnown = [];

    public static Abilities Of(Type type)
    {
        if (m_vKnown.TryGetValue(type, out var known)) return known;
        // ScrollView overrides LateTick and is an IPointerTarget and an IDrawScope, so it gets 4 +
        // 32 + 64 = 100.
        return m_vKnown[type] =
            Overrides("Tick", Abilities.Ticks) | Overrides("Animate", Abilities.Animates) |
            Overrides("LateTick", Abilities.LateTicks) | Overrides("Arrange", Abilities.Arranges) |
            Is<Renderer>(Abilities.Draws) | Is<IPointerTarget>(Abilities.TakesPointer) |
            Is<IDrawScope>(Abilities.Scopes) | Is<SortingGroup>(Abilities.Groups) |
            Is<ICurtain>(Abilities.Curtains);

        // An override inherited from a class between counts too. A name that finds no method also
        // yields the ability, so renaming a callback in Component means renaming it here.
        Abilities Overrides(string callback, Abilities ability) =>
            type.GetMethod(callback, BindingFlags.Instance | BindingFlags.NonPublic, [])?.DeclaringType == typeof(Component)
                ? Abilities.None
                : ability;

        Abilities Is<T>(Abilities ability) => type.IsAssignableTo(typeof(T)) ? ability : Abilities.None;
    }
}
