namespace Kroxy.Framework;

/// <summary>
/// Spare: the game uses <see cref="SceneObject"/> and its <c>Find</c>. Small things one often wants of a renderer or a
/// tree of objects.
/// </summary>
public static class ExtensionMethods
{
    /// <summary>Recolours without disturbing a fade.</summary>
    public static void SetColorKeepAlpha(this Renderer renderer, Color color) => renderer.Color = color.WithAlpha(renderer.Alpha);

    /// <summary>The object of that name below this one; a child is preferred to what lies deeper.</summary>
    public static Transform? FindChildRecursively(this Transform parent, string name)
    {
        var children = parent.Object.Children.Where(child => child.IsAlive);
        return children.FirstOrDefault(child => child.Name == name)?.Transform
            ?? children.Select(child => child.Transform.FindChildRecursively(name)).FirstOrDefault(found => found is not null);
    }

    public static string GetHierarhyPath(this Transform transform) =>
        transform.Parent is { } parent ? $"{parent.GetHierarhyPath()}->{transform.Object.Name}" : transform.Object.Name;

    public static void ChangeLayersRecursively(this Transform top, int layer)
    {
        top.Object.Layer = layer;
        foreach (var child in top.Object.Children) child.Transform.ChangeLayersRecursively(layer);
    }
}
