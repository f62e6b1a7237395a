using System.Collections.Concurrent;

namespace Kroxy.Engine;

/// <summary>One sheet of a paper puppet. Its joint and its sprite's bounds are in the whole picture's pixels, y up.</summary>
/// <param name="Parent">The part it hangs on, or "root".</param>
/// <param name="Sprite">Null if the part is only a joint.</param>
public sealed record PuppetPart(string Name, string Parent, Vector2 Pivot, Sprite? Sprite) : IShared;

/// <summary>
/// The art of the game by address: "sheet;name" is content/art/sheet/name.svg, and "sheet;name/head+tail" is those parts of it.
/// </summary>
public static class Pictures
{
    static readonly ConcurrentDictionary<string, Sprite?> m_vKnown = [];
    static readonly ConcurrentDictionary<string, Task<IReadOnlyList<PuppetPart>>> m_vPuppets = [];

    /// <summary>Where painted pictures are kept. Without a window there is none, and nothing is painted.</summary>
    internal static Atlas? Atlas { get; set; }

    /// <summary>The picture, or a placeholder and one log line.</summary>
    public static Sprite Get(string address)
    {
        if (Find(address) is { } sprite) return sprite;
        Log.Once(LogLevel.Error, $"Pictures -> There is no picture \"{address}\".");
        return Sprite.Placeholder;
    }

    /// <summary>The picture, or none if there is no such file.</summary>
    public static Sprite? Find(string address) => m_vKnown.GetOrAdd(address, Read);

    /// <summary>A puppet's parts from back to front. A picture without parts is a single one, "body".</summary>
    public static IReadOnlyList<PuppetPart> PartsOf(string address) => ReadAhead(address).Result;

    /// <summary>Has another thread read a puppet's parts, which takes some milliseconds, before anybody needs them.</summary>
    public static Task<IReadOnlyList<PuppetPart>> ReadAhead(string address) =>
        m_vPuppets.GetOrAdd(address, static address => MainThread.Aside(() => ReadPuppet(address)));

    /// <summary>Has everything painted that these objects and their children draw, hidden ones included.</summary>
    public static PictureOrder Order(params IEnumerable<SceneObject> roots) => Atlas is null ? new([]) : Order(UsedBy(roots));

    /// <summary>Has only that painted which is switched on.</summary>
    public static PictureOrder OrderShown(IEnumerable<SceneObject> roots) =>
        Atlas is null ? new([]) : Order(UsedBy(roots.Where(root => root.IsActive), includeInactive: false));

    /// <summary>Has these pictures painted before anything draws them.</summary>
    public static PictureOrder Order(IReadOnlyCollection<Sprite> sprites) => new([.. sprites]);

    public static HashSet<Sprite> UsedBy(IEnumerable<SceneObject> roots, bool includeInactive = true)
    {
        HashSet<Sprite> sprites = [];
        foreach (var renderer in roots.SelectMany(root => root.GetAllInChildren<Renderer>(includeInactive)))
            renderer.ListSprites(sprites);
        foreach (var player in roots.SelectMany(root => root.GetAllInChildren<ClipPlayer>(includeInactive)))
            sprites.UnionWith(player.Clips.SelectMany(clip => clip.Sprites));
        return sprites;
    }

    static IReadOnlyList<PuppetPart> ReadPuppet(string address) =>
        Artwork.At(address)?.ReadParts() is [_, ..] parts ? parts : [new("body", "root", default, Get(address))];

    static Sprite? Read(string address) => address.Split('/') is [var whole, var parts]
        ? Artwork.At(whole)?.ReadCutout(PartsOf(whole), parts.Split('+'))
        : Artwork.At(address)?.ReadWhole();
}
