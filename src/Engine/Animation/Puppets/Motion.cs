using System.Text.Json;

namespace Kroxy.Engine;

/// <summary>The movements of a family of puppets: content/motion/name.json.</summary>
public sealed class Motion : IShared
{
    static readonly Dictionary<string, Motion> m_vKnown = [];

    readonly OrderedDictionary<string, MotionClip> m_vClips = [];

    Motion(string name)
    {
        if (ContentFiles.ReadText($"motion/{name}.json") is not { } text)
        {
            Log.Once(LogLevel.Error, $"Motion -> There is no motion \"{name}\".");
            return;
        }
        using var file = JsonDocument.Parse(text);
        foreach (var clip in file.RootElement.GetProperty("clips").EnumerateObject())
            m_vClips[clip.Name] = new(clip.Name, clip.Value);
    }

    internal OrderedDictionary<string, MotionClip>.ValueCollection Clips => m_vClips.Values;

    /// <summary>Lets content write the family's name wherever a motion is wanted.</summary>
    public static implicit operator Motion(string name) => Get(name);

    public static Motion Get(string name) => m_vKnown.TryGetValue(name, out var known) ? known : m_vKnown[name] = new(name);

    /// <summary>A clip's seconds; 0 if there is no such clip.</summary>
    public float LengthOf(string clip) => Find(clip)?.Length ?? 0;

    internal MotionClip? Find(string clip) => m_vClips.GetValueOrDefault(clip);
}
