namespace Kroxy.Engine;

/// <summary>The "content" folder: beside a published program, or above the build output in a checkout.</summary>
public static class ContentFiles
{
    public static string Root { get => field ??= FindRoot(); set; }

    public static string PathOf(string relative) => Path.Combine(Root, relative);

    /// <summary>A file's text; none if there is no such file.</summary>
    public static string? ReadText(string relative) => File.Exists(PathOf(relative)) ? File.ReadAllText(PathOf(relative)) : null;

    static string FindRoot()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (Path.Combine(folder.FullName, "content") is var root && Directory.Exists(Path.Combine(root, "art")))
                return root;
        throw new DirectoryNotFoundException($"There is no content folder in or above {AppContext.BaseDirectory}.");
    }
}
