namespace Kroxy.Engine;

/// <summary>Takes components through their lives, always in the order in which they were made.</summary>
static class Lifecycle
{
    public static readonly Phase Ticks = new(Abilities.Ticks);
    public static readonly Phase Animations = new(Abilities.Animates);
    public static readonly Phase LateTicks = new(Abilities.LateTicks);
    public static readonly Phase Arrangements = new(Abilities.Arranges);
    public static readonly Comparison<Component> ByOrder = (a, b) => a.Order.CompareTo(b.Order);

    static readonly Stack<List<Component>> m_vSpareLists = [];
    static readonly Queue<object> m_vDoomed = [];
    static List<Component> m_vNewlyShown = [], m_vStarting = [];

    public static List<Component> RentList() => m_vSpareLists.TryPop(out var list) ? list : [];

    public static void Return(List<Component> list)
    {
        list.Clear();
        m_vSpareLists.Push(list);
    }

    /// <summary>Tells components that their objects were switched, and takes the rented list back.</summary>
    public static void Announce(List<Component> touched)
    {
        touched.Sort(ByOrder);
        if (touched is [{ Object.IsActive: true }, ..])
            foreach (var component in touched) component.Create();
        else
            foreach (var component in touched) component.StopAllRoutines();
        foreach (var component in touched) component.RefreshShown();
        Return(touched);
    }

    public static void Enlist(Component shown) => m_vNewlyShown.Add(shown);

    public static void Bury(object doomed) => m_vDoomed.Enqueue(doomed);

    /// <summary>Closes the list of those who start in this step: whoever is shown from now on waits for the next.</summary>
    public static void BeginStep() => (m_vStarting, m_vNewlyShown) = (m_vNewlyShown, m_vStarting);

    public static void StartNewcomers()
    {
        m_vStarting.Sort(ByOrder);
        foreach (var component in m_vStarting)
        {
            if (!component.IsShown) continue;
            component.StartNow();
            Ticks.Admit(component);
            Animations.Admit(component);
            LateTicks.Admit(component);
            Arrangements.Admit(component);
        }
        m_vStarting.Clear();
    }

    /// <summary>Lays out, with the others, those who were shown in this very step: nothing is drawn out of place.</summary>
    public static void Arrange()
    {
        int shown = m_vNewlyShown.Count;
        AdmitAndArrange();
        if (m_vNewlyShown.Count > shown) AdmitAndArrange();   // a list has made rows while it was laid out

        static void AdmitAndArrange()
        {
            foreach (var component in m_vNewlyShown) Arrangements.Admit(component);
            Arrangements.Run();
        }
    }

    public static void RemoveDestroyed()
    {
        while (m_vDoomed.TryDequeue(out object? doomed))
        {
            if (doomed is SceneObject tree) Remove(tree);
            else Remove((Component)doomed);
        }
    }

    static void Remove(Component component)
    {
        component.Finish();
        component.Object.ComponentList.Remove(component);
    }

    static void Remove(SceneObject tree)
    {
        var components = RentList();
        Gather(tree, components);
        components.Sort(ByOrder);
        foreach (var component in components) component.Finish();
        tree.Detach();
        Return(components);
    }

    static void Gather(SceneObject tree, List<Component> components)
    {
        components.AddRange(tree.ComponentList);
        foreach (var child in tree.ChildList) Gather(child, components);
    }
}
