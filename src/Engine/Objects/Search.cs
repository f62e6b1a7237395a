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
        var matches = Matches(roots, path.Split('/'), 0).ToList();
        return matches.Find(match => match.IsActive) ?? matches.FirstOrDefault();
    }

    internal static void Collect<T>(SceneObject start, bool includeInactive, List<T> found)
    {
        foreach (var component in start.ComponentList)
            if (component is T match && component.IsAlive) found.Add(match);
        foreach (var child in start.ChildList)
            if (includeInactive || child.IsActiveSelf) Collect(child, includeInactive, found);
    }

    static IEnumerable<SceneObject> Matches(IEnumerable<SceneObject> candidates, string[] names, int depth)
    {
        foreach (var candidate in candidates.Where(candidate => candidate.IsAlive))
        {
            bool named = candidate.Name == names[depth];
            bool last = depth == names.Length - 1;
            if (named && last) yield return candidate;
            foreach (var match in Matches(candidate.ChildList, names, named && !last ? depth + 1 : depth))
                yield return match;
        }
    }
}
