namespace Kroxy.Framework;

/// <summary>Turns the paths by which settings name their art into the art. The engine keeps whatever was loaded once.</summary>
public static class ResourcesExtension
{
    public static T? LoadAsset<T>(string? path) where T : class
    {
        if (!string.IsNullOrEmpty(path)) return Resources.Load<T>(path);
        Log.Error($"Null -> strResourcePath = {path}");
        return null;
    }

    /// <summary>A picture by "sheet;name" or "sheet/name"; silently none if there is no such picture.</summary>
    public static Sprite? LoadSprite(string? path) => string.IsNullOrEmpty(path) ? null : Pictures.Find(path.Replace('/', ';'));

    /// <summary>A picture by "sheet;name"; a path that names no sheet is an error.</summary>
    public static Sprite? LoadSpriteFromAtlas(string? path)
    {
        if (LoadSprite(path) is { } sprite) return sprite;
        if (path?.Split(';') is not [var sheet, _, ..] || !Directory.Exists(ContentFiles.PathOf($"art/{sheet}")))
            Log.Error($"LoadSpriteFromAtlas = Null -> strResourcePath = {path}");
        return null;
    }
}
