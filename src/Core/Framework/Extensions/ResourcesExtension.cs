namespace Kroxy.Framework;

/// <summary>Turns the paths by which settings name their art into the art.</summary>
public static class ResourcesExtension
{
    public static T? LoadAsset<T>(string? path, bool cached = true) where T : class
    {
        if (!string.IsNullOrEmpty(path)) return cached ? Cached(path, Resources.Load<T>) : Resources.Load<T>(path);
        Log.Error($"Null -> strResourcePath = {path}");
        return null;
    }

    /// <summary>A picture by "sheet;name" or "sheet/name"; silently none if there is no such picture.</summary>
    public static Sprite? LoadSprite(string? path) =>
        string.IsNullOrEmpty(path) ? null : Cached(path, static path => Pictures.Find(path.Replace('/', ';')));

    /// <summary>A picture by "sheet;name"; a path that names no sheet is an error.</summary>
    public static Sprite? LoadSpriteFromAtlas(string? path)
    {
        if (LoadSprite(path) is { } sprite) return sprite;
        if (path?.Split(';') is not [var sheet, _, ..] || !Directory.Exists(ContentFiles.PathOf($"art/{sheet}")))
            Log.Error($"LoadSpriteFromAtlas = Null -> strResourcePath = {path}");
        return null;
    }

    static T? Cached<T>(string path, Func<string, T?> load) where T : class
    {
        var asset = ResourcesManager.GetAsset<T>(path) ?? load(path);
        ResourcesManager.Cache(path, asset);
        return asset;
    }
}
