namespace Kroxy.Engine;

/// <summary>Templates and assets by path. Each is made when first asked for and is the same object ever after.</summary>
public static class Resources
{
    static readonly OrderedDictionary<string, Lazy<object>> m_vEntries = [];

    /// <summary>Every registered path, in the order of registration.</summary>
    public static IEnumerable<string> Paths => m_vEntries.Keys;

    /// <summary>A path that is taken already is an error, and keeps what it had.</summary>
    public static void Register(string path, Func<object> make)
    {
        if (m_vEntries.ContainsKey(path)) Log.Error($"Resources -> \"{path}\" is registered twice.");
        else Replace(path, make);
    }

    /// <summary>Puts something else in a path's place, as a test may want.</summary>
    public static void Replace(string path, Func<object> make) => m_vEntries[path] = new(make, LazyThreadSafetyMode.None);

    /// <summary>Registers a template as "folder/its name".</summary>
    public static void Register(string folder, Template template) => Register($"{folder}/{template.Name}", () => template);

    /// <summary>Null if the path is unknown or holds something else.</summary>
    public static T? Load<T>(string path) where T : class =>
        m_vEntries.TryGetValue(path, out var entry) ? entry.Value as T : null;

    /// <summary>Everything of a kind in a folder, in the order of registration.</summary>
    public static List<T> LoadAll<T>(string folder) where T : class =>
        [.. Paths.Where(path => path.StartsWith(folder + "/", StringComparison.Ordinal)).ToList().Select(Load<T>).OfType<T>()];
}
