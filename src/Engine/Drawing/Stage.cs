/*
 * Works out the order in which components are drawn or tapped. LineUp walks the object trees with
 * Gather, which notes a Place for each wanted component and for each sorting group; Flush then
 * sorts the places and opens the groups into m_vLine, back to front. Draw goes through that line
 * forwards from the last curtain, Pick goes through it backwards. The static lists are refilled by
 * each line-up, so a line and its indices hold only until the next one, and calls must not
 * overlap.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Kroxy.Engine;

/// <summary>Lines up what is shown from back to front. Drawing and tapping use the same line, so they always agree.</summary>
public static class Stage
{
    /// <summary>
    /// Place.Actor is an index into this list. Actors are added in tree order, so the index also
    /// settles ties in the sorting.
    /// </summary>
    static readonly List<Component> m_vActors = [];
    /// <summary>
    /// Only appended to during a line-up, so that indices stay valid. Entry 0 is the state of the
    /// world, from which the others are derived.
    /// </summary>
    static readonly List<DrawState> m_vStates = [];
    static readonly List<Place> m_vPlaces = [];
    static readonly List<Place> m_vLine = [];
    static Abilities m_eWanted;
    /// <summary>
    /// Set for drawing alone: the pointer is tested against the object where it lies, not where the
    /// lift shows it.
    /// </summary>
    static SceneObject? m_pLifted;

    /// <summary>Fills the list with one picture of all that the window shows.</summary>
    public static void Draw(DrawList list)
    {
        var background = Camera.Main?.Background ?? Color.White;
        if (Screen.Shown == Screen.Window) list.Clear(background);
        else Desk.Lay(list, background);
        // Neighbours in the line with the same state share one Enter; -1 matches no state, so the
        // first one drawn enters its own.
        int entered = -1;
        var line = LineUp(Abilities.Draws);
        foreach (ref var place in line[FirstSeen(line)..])
        {
            var renderer = Unsafe.As<Renderer>(m_vActors[place.Actor]);
            ref var state = ref CollectionsMarshal.AsSpan(m_vStates)[place.State];
            if (state.Tint.A * renderer.Color.A <= 0) continue;
            if (place.State != entered) list.Enter(state);
            entered = place.State;
            list.Begin(renderer.Transform.Matrix, renderer.Color);
            // A renderer that throws is logged and the rest of the picture is still drawn.
            try { renderer.Draw(list); }
            catch (Exception failure) { Log.Exception(failure, renderer); }
        }
    }

    /// <summary>The frontmost object that takes the pointer at a point of the screen.</summary>
    public static SceneObject? Pick(Vector2 screenPoint)
    {
        var line = LineUp(Abilities.TakesPointer);
        int worldMask = Camera.Main?.PointerMask ?? 0;
        for (int i = line.Length - 1; i >= 0; i--)
        {
            var target = m_vActors[line[i].Actor];
            var state = m_vStates[line[i].State];
            if (!state.TakesPointer || !state.Clip.Contains(screenPoint)) continue;
            if (Input.Within is { } open && !target.Object.IsInside(open)) continue;
            // The shift binds before the &: layer 3 tests the bit of value 8. Without a camera the
            // mask is 0 and nothing in the world can be picked; canvases ignore it.
            if (!state.OnCanvas && (worldMask & 1 << target.Object.Layer) == 0) continue;
            // An object scaled to nothing has no inverse and cannot be hit.
            if (!Matrix3x2.Invert(target.Transform.Matrix * state.View, out var back)) continue;
            if (((IPointerTarget)target).Covers(Vector2.Transform(screenPoint, back))) return target.Object;
        }
        return null;
    }

    /// <summary>What lies behind a curtain that covers the window is neither drawn nor painted for it.</summary>
    static int FirstSeen(Span<Place> line)
    {
        var window = Screen.Window.Grown(-0.5f);   // sheets are laid out to a hair
        // Searches from the front, so the nearest curtain wins. An empty line starts at -1, which
        // the Max below turns into an empty range.
        int first = line.Length - 1;
        while (first > 0 && !Hides(line[first])) first--;
        return Math.Max(first, 0);

        bool Hides(in Place place)
        {
            if ((place.Abilities & Abilities.Curtains) == 0) return false;
            var renderer = Unsafe.As<Renderer>(m_vActors[place.Actor]);
            ref var state = ref CollectionsMarshal.AsSpan(m_vStates)[place.State];
            return ((ICurtain)renderer).Fills(window, state.View) && state.Tint.A * renderer.Color.A >= 1 && !state.Additive
                && state.Clip.Contains(window);
        }
    }

    static Span<Place> LineUp(Abilities wanted)
    {
        (m_eWanted, m_pLifted) = (wanted, wanted == Abilities.Draws ? Hover.Lifted : null);
        m_vActors.Clear();
        m_vStates.Clear();
        m_vLine.Clear();
        m_vStates.Add(new DrawState
        {
            View = Camera.Main?.Matrix ?? Matrix3x2.Identity, Tint = Color.White, Clip = Screen.Shown, TakesPointer = true,
        });
        // The extra turn at i == Count takes the survivors, which therefore lie in front of the
        // scenes' objects where the sorting is equal.
        for (int i = 0; i <= Scenes.Loaded.Count; i++)
            foreach (var root in (i < Scenes.Loaded.Count ? Scenes.Loaded[i] : Scenes.Survivors).RootList)
                Gather(root, default(Place).At(default, root));
        Flush(0);
        return CollectionsMarshal.AsSpan(m_vLine);
    }

    static void Gather(SceneObject node, Place place)
    {
        if (!node.IsActive || !node.IsAlive) return;
        if (node.Sorting is { } sorting) place = place.At(sorting, node);

        // Scopes build on one another in the order of the components. A disabled canvas drops the
        // whole branch, whereas another component that is not shown is merely passed over.
        SortingGroup? group = null;
        if ((node.Abilities & (Abilities.Scopes | Abilities.Groups)) != 0)
            foreach (var component in CollectionsMarshal.AsSpan(node.ComponentList))
            {
                if ((component.Abilities & (Abilities.Scopes | Abilities.Groups)) == 0) continue;
                if (component is Canvas { Enabled: false }) return;
                if (!component.IsShown || !component.IsAlive) continue;
                if (component is SortingGroup found) group = found;
                else place = place with { State = Scoped(place.State, (IDrawScope)component) };
            }

        if (node == m_pLifted)
        {
            // The lift goes into a copy of the state, so it reaches this object and its children
            // but not its siblings.
            m_vStates.Add(m_vStates[place.State] with { View = Hover.Lift(m_vStates[place.State]) });
            place = place with { State = m_vStates.Count - 1 };
        }

        if (group is null)
        {
            GatherInside(node, place);
            return;
        }
        // The group enters as a single place and its children wait for Flush. Inner keeps the
        // sorting without the override, so lifting moves the group as a whole and leaves the order
        // inside it alone.
        group.Inner = place.Sorting;
        Enter(group, group.Override is { } lifted ? place.At(lifted, node) : place);
    }

    /// <summary>
    /// An object's own components enter before its children, so at equal sorting the children lie
    /// in front.
    /// </summary>
    static void GatherInside(SceneObject node, in Place place)
    {
        if ((node.Abilities & m_eWanted) != 0)
            foreach (var component in CollectionsMarshal.AsSpan(node.ComponentList))
                if ((component.Abilities & m_eWanted) != 0 && component.IsShown && component.IsAlive) Enter(component, place);
        foreach (var child in CollectionsMarshal.AsSpan(node.ChildList))
            Gather(child, place);
    }

    static int Scoped(int outer, IDrawScope scope)
    {
        var state = m_vStates[outer];
        scope.Apply(ref state);
        m_vStates.Add(state);
        return m_vStates.Count - 1;
    }

    static void Enter(Component actor, in Place place)
    {
        m_vPlaces.Add(place with { Actor = m_vActors.Count, Abilities = actor.Abilities });
        m_vActors.Add(actor);
    }

    /// <summary>Sorts the places from <paramref name="first"/> on into the line, opening groups on the way.</summary>
    static void Flush(int first)
    {
        // The list serves as a stack. With three places of which the second is a group of two, its
        // members are added at 3 and 4, sorted and put in the line by Flush(3), and cut off again
        // before the third place follows.
        int end = m_vPlaces.Count;
        var places = CollectionsMarshal.AsSpan(m_vPlaces)[first..];
        if (!IsSorted(places)) places.Sort();
        for (int i = first; i < end; i++)
        {
            // Read by index and copied, because opening a group adds to the list and may move its
            // storage.
            var place = m_vPlaces[i];
            if ((place.Abilities & Abilities.Groups) != 0)
            {
                var group = (SortingGroup)m_vActors[place.Actor];
                GatherInside(group.Object, new Place { State = place.State }.At(group.Inner, group.Object));
                Flush(end);
            }
            else m_vLine.Add(place);
        }
        CollectionsMarshal.SetCount(m_vPlaces, first);
    }

    static bool IsSorted(Span<Place> places)
    {
        for (int i = 1; i < places.Length; i++)
            if (places[i - 1].CompareTo(places[i]) > 0) return false;
        return true;
    }

    /// <summary>An actor's place in the order. It knows the actor's abilities, since thousands of actors are slow to visit.</summary>
    readonly record struct Place(Sorting Sorting, float Depth, int Actor, int State, Abilities Abilities) : IComparable<Place>
    {
        /// <summary>
        /// A lower object gets the greater depth: Y 2 gives -2, which comes after Y 5 with -5.
        /// Places not sorted by height take the least value and so lie behind those that are,
        /// within the same layer and order.
        /// </summary>
        public Place At(Sorting sorting, SceneObject node) =>
            this with { Sorting = sorting, Depth = sorting.ByHeight ? -node.Transform.Position.Y : float.MinValue };

        /// <summary>
        /// Actor indices differ, so no two places tie and the unstable sort still gives one fixed
        /// order.
        /// </summary>
        public int CompareTo(Place other) =>
            Sorting.Layer != other.Sorting.Layer ? Sorting.Layer.CompareTo(other.Sorting.Layer)
            : Sorting.Order != other.Sorting.Order ? Sorting.Order.CompareTo(other.Sorting.Order)
            : Depth != other.Depth ? Depth.CompareTo(other.Depth)
            : Actor - other.Actor;
    }
}
