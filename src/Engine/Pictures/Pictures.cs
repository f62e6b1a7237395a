using System.Xml;

namespace Kroxy.Engine;

/// <summary>The art of the game by address: "sheet;name" is content/art/sheet/name.svg.</summary>
public static class Pictures
{
    static readonly Dictionary<string, Sprite?> m_vKnown = [];

    /// <summary>The picture, or a placeholder and one log line.</summary>
    public static Sprite Get(string address)
    {
        if (Find(address) is { } sprite) return sprite;
        Log.Once(LogLevel.Error, $"Pictures -> There is no picture \"{address}\".");
        return Sprite.White;
    }

    /// <summary>The picture, or none.</summary>
    public static Sprite? Find(string address) =>
        m_vKnown.TryGetValue(address, out var known) ? known : m_vKnown[address] = Read(address);

    /// <summary>Has everything painted that these objects and their children draw, hidden ones included.</summary>
    public static PictureOrder Order(params IEnumerable<SceneObject> roots)
    {
        HashSet<Sprite> sprites = [];
        foreach (var renderer in roots.SelectMany(root => root.GetAllInChildren<Renderer>(includeInactive: true)))
            renderer.ListSprites(sprites);
        return Order(sprites);
    }

    /// <summary>Has these pictures painted before anything draws them.</summary>
    public static PictureOrder Order(IReadOnlyCollection<Sprite> sprites) => new();

    static Sprite? Read(string address)
    {
        string file = ContentFiles.PathOf($"art/{address.Replace(';', '/')}.svg");
        if (!File.Exists(file)) return null;
        using var svg = XmlReader.Create(file);
        svg.MoveToContent();
        var box = Numbers(svg["viewBox"]!);
        var slice = Numbers(svg["data-slice"] ?? "0 0 0 0");
        return new(address, new(box[0], -box[1] - box[3], box[2], box[3]), _ => { }, new(slice[0], slice[1], slice[2], slice[3]));

        static float[] Numbers(string text) => [.. text.Split(' ').Select(float.Parse)];
    }
}

/// <summary>Pictures that were asked for ahead of time.</summary>
public sealed class PictureOrder
{
    /// <summary>From 0 to 1; without a window nothing is painted and it is 1 at once.</summary>
    public float Progress => 1;

    public bool IsReady => Progress >= 1;
}
