namespace Kroxy.Engine;

/// <summary>A picture pinned to a part of a <see cref="Puppet"/>: a hat, a plaster, an ice cream in a hand.</summary>
public sealed class PuppetPiece
{
    public string Name { get; set; } = "";

    /// <summary>Without one the place is empty.</summary>
    public Sprite? Sprite { get; set; }

    public bool Visible { get; set; } = true;

    /// <summary>The part it moves with.</summary>
    public string Part { get; set; } = "root";

    /// <summary>The part it is drawn right after; without one, the part it moves with.</summary>
    public string? After { get; set; }

    /// <summary>A part that is left out while this shows, if the figure has it.</summary>
    public string? Replaces { get; set; }

    /// <summary>Where its origin lies on the figure at rest, in the figure's pixels, y up.</summary>
    public Vector2 Position { get; set; }

    public float Scale { get; set; } = 1;
    public float Rotation { get; set; }

    /// <summary>Stays upright however its part turns, like a bell or a balloon.</summary>
    public bool Hangs { get; set; }

    internal bool Shows => Visible && Sprite is not null;

    /// <summary>From its own pixels to those of the posed figure.</summary>
    internal Matrix3x2 MatrixIn(Pose pose)
    {
        int joint = pose.Rig.JointOf(Part);
        var part = pose.Matrices[joint < 0 ? pose.Rig.Root : joint];
        return Hangs
            ? Matrix3x2.CreateScale(Scale) with { Translation = Vector2.Transform(Position, part) }
            : new JointPose(Rotation, Position, new(Scale)).About(default) * part;
    }

    /// <summary>The joint after which it is drawn; on top of all if the figure lacks that part.</summary>
    internal int PlaceIn(Rig rig) => rig.JointOf(After ?? Part) is >= 0 and var joint ? joint : rig.Root;
}
