namespace Kroxy.Engine;

/// <summary>
/// A paper figure whose parts turn at their joints, moved by the clips of a <see cref="Engine.Motion"/> or by code.
/// It faces left and stands on its object.
/// </summary>
public sealed class Puppet : Renderer, IClipPlayer, IPlayheadOwner
{
    readonly Playhead m_pHead;

    Pose? m_pPose;
    MotionClip? m_pClip;
    bool m_bDriven, m_bEyesClosed, m_bOnce;

    public Puppet() => m_pHead = new(this);

    /// <summary>The clip has reached one of its events: "step", "roar", "impact" and so on.</summary>
    public event Action<string>? Happened;

    /// <summary>A clip that does not loop has played to its end.</summary>
    public event Action<string>? Ended;

    /// <summary>The address of a picture with parts. Another figure takes the clip up where it is.</summary>
    public string? Figure { get; set => (field, m_pPose) = (value, value == field ? m_pPose : null); }

    public Motion? Motion { get; set; }

    /// <summary>Plays until another is asked for, and whenever <see cref="PlayOnce"/> is over.</summary>
    public string? DefaultClip { get; set; }

    /// <summary>People and dinosaurs are drawn at 200, vehicles and buildings at 100; on a canvas, 1 is the drawn size.</summary>
    public float PixelsPerUnit { get; set; } = 200;

    /// <summary>Keeps it and its pieces sharp when they are shown up to so many times as large as they were drawn.</summary>
    public int Detail { get; set; } = 1;

    /// <summary>Shows the figure, but not its pieces, as if it were cut from paper of this colour.</summary>
    public Color? Dye { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>Seconds in which one clip gives way to the next.</summary>
    public float CrossFade { get; set; } = 0.15f;

    /// <summary>Goes on while game time stands still.</summary>
    public bool UnscaledTime { get; set; }

    /// <summary>What is pinned to it; pieces after the same part are drawn in this order.</summary>
    public List<PuppetPiece> Pieces { get; } = [];

    /// <summary>The clip that plays, or played last.</summary>
    public string? Clip => m_pClip?.Name;

    public bool IsPlaying => m_pHead.IsPlaying;

    public float NormalizedTime
    {
        get => m_pHead.NormalizedTime;
        set
        {
            m_pHead.NormalizedTime = value;
            m_pPose?.MoveTo(m_pHead.Time);
        }
    }

    /// <summary>What the figure covers at rest, in the object's coordinates.</summary>
    public Rect Bounds => Figure is null ? default : Pictures.Get(Figure).Bounds * (1 / PixelsPerUnit);

    bool IClipPlayer.IsDriven { get => m_bDriven; set => m_bDriven = value; }

    Pose Pose => m_pPose ??= NewPose();
    Matrix3x2 ToWorld => Matrix3x2.CreateScale(1 / PixelsPerUnit) * Transform.Matrix;

    public bool Play(string clip)
    {
        if (Motion?.Find(clip) is not { } found)
        {
            Log.Once(LogLevel.Error, $"{this} has no clip \"{clip}\".");
            return false;
        }
        (m_pClip, m_bEyesClosed, m_bOnce) = (found, false, false);
        m_pHead.Start(found);
        m_pPose?.Follow(found, CrossFade);
        return true;
    }

    /// <summary>Plays a clip unless it is playing already: for states that ask again and again.</summary>
    public void Keep(string clip)
    {
        if (!IsPlaying || Clip != clip) Play(clip);
    }

    /// <summary>Plays a clip that ends, and then the default clip.</summary>
    public void PlayOnce(string clip) => m_bOnce = Play(clip);

    public void Stop() => m_pHead.Stop();

    public void Advance(float seconds)
    {
        m_pPose?.Fade(seconds);
        m_pHead.Advance(seconds * Speed);
    }

    public bool HasPart(string part) => Pose.Rig.JointOf(part) >= 0;

    public bool IsPartVisible(string part) => Pose.Rig.JointOf(part) is >= 0 and var joint && Shows(joint);

    /// <summary>Only the part itself, not those that hang on it. A part that the figure lacks is skipped.</summary>
    public void SetPartVisible(string part, bool visible)
    {
        if (Pose.Rig.JointOf(part) is >= 0 and var joint) Pose.Hidden[joint] = !visible;
    }

    /// <summary>Turns a part further than its clip does, counter-clockwise: a head that looks, a wheel that rolls.</summary>
    public void TurnPart(string part, float degrees)
    {
        if (Pose.Rig.JointOf(part) is >= 0 and var joint) Pose.Turn(joint, degrees);
    }

    /// <summary>A part's joint in the world, or a point some pixels from it; without that part, the ground point.</summary>
    public Vector2 PositionOf(string part, Vector2 offset = default) =>
        Pose.Rig.JointOf(part) is >= 0 and var joint && joint < Pose.Rig.Root
            ? Vector2.Transform(Pose.Rig.Parts[joint].Pivot + offset, Pose.Matrices[joint] * ToWorld)
            : Transform.Position;

    /// <summary>From the pixels of a piece's picture to the world.</summary>
    public Matrix3x2 MatrixOf(PuppetPiece piece) => piece.MatrixIn(Pose) * ToWorld;

    public override void Draw(DrawList list)
    {
        // A leap or a swung tail reaches well beyond the figure at rest.
        if (Bounds is var bounds && !list.Shows(bounds.Grown(MathF.Max(bounds.Width, bounds.Height) * 0.6f))) return;

        var toScreen = Matrix3x2.CreateScale(1 / PixelsPerUnit) * list.Matrix;
        var tint = list.Tint;
        var matrices = Pose.Matrices;
        var parts = Pose.Rig.Parts;
        Span<int> places = stackalloc int[Pieces.Count];
        for (int i = 0; i < places.Length; i++) places[i] = Pieces[i].Shows ? Pieces[i].PlaceIn(Pose.Rig) : -1;

        for (int joint = 0; joint <= parts.Length; joint++)
        {
            if (joint < parts.Length && Shows(joint)) Put(parts[joint].Sprite, matrices[joint], Dye);
            for (int i = 0; i < places.Length; i++)
                if (places[i] == joint) Put(Pieces[i].Sprite, Pieces[i].MatrixIn(Pose), dye: null);
        }
        list.SetDyed(false);

        void Put(Sprite? sprite, in Matrix3x2 toFigure, Color? dye)
        {
            if (sprite is null) return;
            list.SetDyed(dye is not null);
            (list.Matrix, list.Tint) = (toFigure * toScreen, tint * dye ?? tint);
            list.Add(sprite.Finer(Detail), sprite.Bounds);
        }
    }

    public override void ListSprites(ICollection<Sprite> sprites)
    {
        foreach (var sprite in Pose.Rig.Parts.Select(part => part.Sprite).Concat(Pieces.Select(piece => piece.Sprite)))
            if (sprite is not null) sprites.Add(sprite.Finer(Detail));
    }

    protected override void Animate()
    {
        if (DefaultClip is not null && m_pClip is null) Play(DefaultClip);
        if (!m_bDriven) Advance(UnscaledTime ? Time.UnscaledDelta : Time.Delta);
    }

    void IPlayheadOwner.OnMoved() => m_pPose?.MoveTo(m_pHead.Time);

    void IPlayheadOwner.OnMarker(int index)
    {
        string name = m_pClip!.NameOfMarker(index);
        if (name is "eyes_closed" or "eyes_open") m_bEyesClosed = name == "eyes_closed";
        Happened?.Invoke(name);
    }

    void IPlayheadOwner.OnEnded()
    {
        string ended = m_pClip!.Name;
        m_bEyesClosed = false;
        if (m_bOnce && DefaultClip is not null) Play(DefaultClip);
        Ended?.Invoke(ended);
    }

    bool Shows(int joint) => !Pose.Hidden[joint] && !(m_bEyesClosed && joint == Pose.Rig.OpenEye) && !IsReplaced(joint);

    bool IsReplaced(int joint)
    {
        foreach (var piece in Pieces)
            if (piece is { Shows: true, Replaces: { } part } && Pose.Rig.JointOf(part) == joint) return true;
        return false;
    }

    Pose NewPose()
    {
        var pose = new Pose(Figure is null ? Rig.Empty : Rig.Of(Figure));
        if (Motion is not null) pose.Rig.Prepare(Motion);
        pose.Follow(m_pClip, fade: 0);
        pose.MoveTo(m_pHead.Time);
        return pose;
    }
}
