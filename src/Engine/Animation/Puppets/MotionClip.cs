/*
 * Reads a clip from JSON into keys sorted by time for each part, and works out a part's pose at a
 * given moment. The constructor does the reading; Rig binds the tracks to joints, and Pose passes
 * their keys to Sample. The JointPose that results may be mixed again for a fade before About
 * makes it a matrix.
 */
using System.Text.Json;

namespace Kroxy.Engine;

/// <summary>One movement of a <see cref="Motion"/>: keys for the parts by name, and named events.</summary>
sealed class MotionClip : ITimeline
{
    readonly Dictionary<string, Key[]> m_vTracks = [];
    readonly (float Time, string Name)[] m_vEvents = [];

    public MotionClip(string name, JsonElement clip)
    {
        Name = name;
        // Length and Loop must be set before the rest is read: ReadTrack closes loops with both,
        // and ReadEvent clamps to Length.
        Length = clip.GetProperty("length").GetSingle();
        Loop = clip.TryGetProperty("loop", out var loop) && loop.GetBoolean();
        foreach (var part in clip.GetProperty("parts").EnumerateObject())
            m_vTracks[part.Name] = ReadTrack(part.Value);
        if (clip.TryGetProperty("events", out var events))
            m_vEvents = [.. events.EnumerateArray().Select(ReadEvent).OrderBy(happening => happening.Time)];
    }

    public readonly record struct Key(float Time, JointPose Pose);

    public string Name { get; }
    public float Length { get; }
    public bool Loop { get; }
    public int MarkerCount => m_vEvents.Length;

    /// <summary>
    /// Needs at least one key, sorted by time; before the first and after the last, the pose holds.
    /// </summary>
    public static JointPose Sample(Key[] keys, float time)
    {
        if (time <= keys[0].Time) return keys[0].Pose;
        for (int i = 1; i < keys.Length; i++)
        {
            // Time is past key i - 1 here, so the span below is never zero, even where keys share
            // a time.
            if (time > keys[i].Time) continue;
            float share = Maths.InverseLerp(keys[i - 1].Time, keys[i].Time, time);
            return JointPose.Mix(keys[i - 1].Pose, keys[i].Pose, Maths.SmoothStep(share));
        }
        return keys[^1].Pose;
    }

    public float TimeOfMarker(int index) => m_vEvents[index].Time;
    public string NameOfMarker(int index) => m_vEvents[index].Name;
    public Key[]? TrackOf(string part) => m_vTracks.GetValueOrDefault(part);

    /// <summary>The files count y downward and turn clockwise; the game does neither.</summary>
    static Key ReadKey(JsonElement key)
    {
        // [0.5, 30, 10, 20] gives time 0.5, turn -30, shift (10, -20) and scale (1, 1).
        return new(At(0, 0), new(-At(1, 0), new(At(2, 0), -At(3, 0)), new(At(4, 1), At(5, 1))));

        float At(int index, float otherwise) => index < key.GetArrayLength() ? key[index].GetSingle() : otherwise;
    }

    (float Time, string Name) ReadEvent(JsonElement pair) => (Math.Clamp(pair[0].GetSingle(), 0, Length), pair[1].GetString()!);

    Key[] ReadTrack(JsonElement track)
    {
        Key[] keys = [.. track.EnumerateArray().Select(ReadKey).OrderBy(key => key.Time)];
        // Keys at 0 and 0.6 in a loop of length 1 gain a copy of the first at 1, which leads back
        // to the start.
        return Loop && keys[^1].Time < Length ? [.. keys, keys[0] with { Time = Length + keys[0].Time }] : keys;
    }
}

/// <summary>How a part is turned (degrees, counter-clockwise), shifted (pixels) and scaled at its joint.</summary>
readonly record struct JointPose(float Turn, Vector2 Shift, Vector2 Scale)
{
    public static readonly JointPose Rest = new(0, default, Vector2.One);

    /// <summary>
    /// Turns mix as plain numbers: halfway from 350 to 10 is 180. Pose brings them within half a
    /// turn before fading.
    /// </summary>
    public static JointPose Mix(JointPose from, JointPose to, float t) => new(
        Maths.LerpUnclamped(from.Turn, to.Turn, t),
        Maths.LerpUnclamped(from.Shift, to.Shift, t),
        Maths.LerpUnclamped(from.Scale, to.Scale, t));

    public Matrix3x2 About(Vector2 joint)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Turn));
        var matrix = new Matrix3x2(cos * Scale.X, sin * Scale.X, -sin * Scale.Y, cos * Scale.Y, 0, 0);
        // Keeps the joint in place before the shift: at 90 degrees, joint (10, 0) goes to (0, 10),
        // so (10, -10) is added.
        return matrix with { Translation = joint - Vector2.TransformNormal(joint, matrix) + Shift };
    }
}
