namespace Kroxy.Engine;

/// <summary>
/// How the parts of a picture hang together; shared by all puppets that show it. Joints are numbered like the parts,
/// back to front, and after them comes the root at the ground point.
/// </summary>
sealed class Rig
{
    static readonly Dictionary<string, Rig> m_vKnown = [];

    readonly Dictionary<string, int> m_vJoints = [];
    readonly Dictionary<MotionClip, MotionClip.Key[]?[]> m_vTracks = [];

    Rig(PuppetPart[] parts)
    {
        Parts = parts;
        for (int i = 0; i < parts.Length; i++) m_vJoints[parts[i].Name] = i;
        m_vJoints["root"] = Root;
        Parents = [.. parts.Select(part => m_vJoints.GetValueOrDefault(part.Parent, Root))];
        ParentsFirst = [.. Enumerable.Range(0, parts.Length).OrderBy(Depth)];
        OpenEye = JointOf("eye_open");
    }

    public static Rig Empty { get; } = new([]);

    public PuppetPart[] Parts { get; }
    public int[] Parents { get; }
    public int[] ParentsFirst { get; }
    public int OpenEye { get; }
    public int Root => Parts.Length;

    public static Rig Of(string address) =>
        m_vKnown.TryGetValue(address, out var known) ? known : m_vKnown[address] = new([.. Pictures.PartsOf(address)]);

    /// <summary>-1 if the figure has no such part.</summary>
    public int JointOf(string part) => m_vJoints.GetValueOrDefault(part, -1);

    /// <summary>A clip's keys for each joint; none where the clip leaves it alone.</summary>
    public MotionClip.Key[]?[] TracksOf(MotionClip clip) => m_vTracks.TryGetValue(clip, out var known) ? known : Bind(clip);

    /// <summary>Binds all clips now, while the figure is being made, so that a first step or dance allocates nothing.</summary>
    public void Prepare(Motion motion)
    {
        foreach (var clip in motion.Clips) TracksOf(clip);
    }

    MotionClip.Key[]?[] Bind(MotionClip clip) =>
        m_vTracks[clip] = [.. Parts.Select(part => clip.TrackOf(part.Name)), clip.TrackOf("root")];

    int Depth(int joint) => joint == Root ? 0 : 1 + Depth(Parents[joint]);
}
