namespace Kroxy.Engine;

/// <summary>Finding components and objects in the tree. What is destroyed is never found.</summary>
public static class Search
{
    extension(SceneObject start)
    {
        /// <summary>The object's first component of a class or interface.</summary>
        public T? Get<T>() where T : class
        {
            foreach (var component in start.ComponentList)
                if (component is T found && component.IsAlive) return found;
            return null;
        }

        /// <summary>The object's component of this class, added if it has none.</summary>
        public T GetOrAdd<T>() where T : Component, new() => start.Get<T>() ?? start.Add<T>();

        /// <summary>The nearest such component on the object or above it.</summary>
        public T? GetInParents<T>() where T : class => start.Get<T>() ?? start.Parent?.GetInParents<T>();

        /// <summary>The first such component on the object or below it, depth first.</summary>
        public T? GetInChildren<T>(bool includeInactive = false) where T : class
        {
            if (start.Get<T>() is { } own) return own;
            foreach (var child in start.ChildList)
                if ((includeInactive || child.IsActiveSelf) && child.GetInChildren<T>(includeInactive) is { } found)
                    return found;
            return null;
        }

        /// <summary>All such components on the object and below it, depth first.</summary>
        public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
        {
            List<T> found = [];
            Collect(start, includeInactive, found);
            return found;
        }

        /// <summary>
        /// An object below this one. Each name of the path ("Panel/ButtonNo") may lie any depth below the one before;
        /// an active match is preferred to a hidden one.
        /// </summary>
        public SceneObject? Find(string path) => FindAmong(start.ChildList, path);
    }

    internal static SceneObject? FindAmong(IEnumerable<SceneObject> roots, string path)
    {
        SceneObject? hidden = null;
        string[] names = path.Split('/');
        foreach (var root in roots)
            if (FindActive(root, names, 0, ref hidden) is { } found) return found;
        return hidden;
    }

    internal static void Collect<T>(SceneObject start, bool includeInactive, List<T> found)
    {
        foreach (var component in start.ComponentList)
            if (component is T match && component.IsAlive) found.Add(match);
        foreach (var child in start.ChildList)
            if (includeInactive || child.IsActiveSelf) Collect(child, includeInactive, found);
    }

    /// <summary>The first active match here or below, and on the way the first hidden one.</summary>
    static SceneObject? FindActive(SceneObject candidate, string[] names, int depth, ref SceneObject? hidden)
    {
        if (!candidate.IsAlive) return null;
        if (candidate.Name == names[depth])
        {
            if (depth < names.Length - 1) depth++;
            else if (candidate.IsActive) return candidate;
            else hidden ??= candidate;
        }
        foreach (var child in candidate.ChildList)
            if (FindActive(child, names, depth, ref hidden) is { } found) return found;
        return null;
    }
}
