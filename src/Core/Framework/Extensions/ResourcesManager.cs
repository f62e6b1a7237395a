namespace Kroxy.Framework;

/// <summary>What has been found under a path, for the whole run. The first asset cached under a path stays.</summary>
public static class ResourcesManager
{
    static readonly Dictionary<string, object> m_vAssets = [];

    public static int Count => m_vAssets.Count;

    public static bool Contains(string? path) => GetAsset<object>(path) is not null;

    /// <summary>Null if nothing is cached there, or something of another kind.</summary>
    public static T? GetAsset<T>(string? path) where T : class => m_vAssets.GetValueOrDefault(path ?? "") as T;

    public static void Cache(string? path, object? asset)
    {
        if (asset is not null && !string.IsNullOrEmpty(path)) m_vAssets.TryAdd(path, asset);
    }

    /// <summary>Forgets the paths; it unloads nothing.</summary>
    public static void ReleaseAll() => m_vAssets.Clear();
}
