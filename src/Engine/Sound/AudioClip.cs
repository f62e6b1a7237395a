using System.Text.Json;

namespace Kroxy.Engine;

/// <summary>A sound by address: "sfx/ui/button" is content/audio/sfx/ui/button.ogg. There is one object per address.</summary>
public sealed class AudioClip : IShared
{
    static readonly Dictionary<string, AudioClip> m_vKnown = [];

    float? m_fLength;

    AudioClip(string address)
    {
        Address = address;
        Name = Path.GetFileName(address);
        FilePath = ContentFiles.PathOf($"audio/{address}.ogg");
        Exists = File.Exists(FilePath);
    }

    public string Address { get; }

    /// <summary>The last part of the address.</summary>
    public string Name { get; }

    public string FilePath { get; }

    /// <summary>False for a clip without a file, which plays as silence of no length.</summary>
    public bool Exists { get; }

    /// <summary>Seconds at pitch 1.</summary>
    public float Length => m_fLength ??= Exists ? OggFile.LengthOf(FilePath) : 0;

    /// <summary>The level at which it sits well among the others. It is always applied: sources stay at volume 1.</summary>
    public float Level => Levels.GetValueOrDefault(Address, 1);

    static Dictionary<string, float> Levels => field ??= ReadLevels();

    /// <summary>Lets content write "sfx/ui/button" wherever a clip is wanted.</summary>
    public static implicit operator AudioClip(string address) => Get(address);

    /// <summary>The clip, or a silent one and one log line.</summary>
    public static AudioClip Get(string address)
    {
        var clip = Known(address);
        if (!clip.Exists) Log.Once(LogLevel.Error, $"AudioClip -> There is no sound \"{address}\".");
        return clip;
    }

    /// <summary>The clip, or none.</summary>
    public static AudioClip? Find(string address) => Known(address) is { Exists: true } clip ? clip : null;

    public override string ToString() => Address;

    static AudioClip Known(string address) =>
        m_vKnown.TryGetValue(address, out var known) ? known : m_vKnown[address] = new(address);

    static Dictionary<string, float> ReadLevels()
    {
        using var table = JsonDocument.Parse(ContentFiles.ReadText("audio/levels.json") ?? "{}");
        return table.RootElement.EnumerateObject().ToDictionary(entry => entry.Name, entry => entry.Value.GetSingle());
    }
}
