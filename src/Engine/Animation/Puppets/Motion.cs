using System.Collections.Concurrent;
using System.Text.Json;

namespace Kroxy.Engine;

/// <summary>The movements of a family of puppets: content/motion/name.json.</summary>
public sealed class Motion : IShared
{
    static readonly ConcurrentDictionary<string, Motion> m_vKnown = [];

    readonly Task<OrderedDictionary<string, MotionClip>> m_pClips;

    /// <summary>Another thread reads the file, as a rule before a puppet moves.</summary>
    Motion(string name) => m_pClips = MainThread.Aside(() => Read(name));

    internal OrderedDictionary<string, MotionClip>.ValueCollection Clips => m_pClips.Result.Values;

    /// <summary>Lets content write the family's name wherever a motion is wanted.</summary>
    public static implicit operator Motion(string name) => Get(name);

    public static Motion Get(string name) => m_vKnown.GetOrAdd(name, static name => new(name));

    /// <summary>A clip's seconds; 0 if there is no such clip.</summary>
    public float LengthOf(string clip) => Find(clip)?.Length ?? 0;

    internal MotionClip? Find(string clip) => m_pClips.Result.GetValueOrDefault(clip);

    static OrderedDictionary<string, MotionClip> Read(string name)
    {
        OrderedDictionary<string, MotionClip> clips = [];
        if (ContentFiles.ReadText($"motion/{name}.json") is { } text)
        {
            using var file = JsonDocument.Parse(text);
            foreach (var clip in file.RootElement.GetProperty("clips").EnumerateObject())
                clips[clip.Name] = new(clip.Name, clip.Value);
        }
        else Log.Once(LogLevel.Error, $"Motion -> There is no motion \"{name}\".");
        return clips;
    }
}
