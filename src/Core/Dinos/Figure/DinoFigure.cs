namespace Kroxy.Dinos;

/// <summary>One level of one species as a paper puppet: what cages, cards and the arena show of a dinosaur.</summary>
public sealed class DinoFigure : Component
{
    /// <summary>A picture that is stretched by no more than this share does not look soft yet.</summary>
    const float UnseenStretch = 0.1f;

    static readonly Color Ink = Color.Rgb(0x2a3358);

    public DinosaurSO _Species = null!;

    /// <summary>From 1.</summary>
    public int _Level = 1;

    public Puppet _Puppet = null!;
    public Group _Group = null!;
    public KroxyDinoEyes _Eyes = null!;
    public DinosaurDecorations _Decorations = null!;

    bool m_bSpecial, m_bSilhouette;

    /// <summary>The dinosaur's size, its grip and the speeds at which its feet do not slide.</summary>
    public DinoGfxLvlSO Measures => _Species._GfxContainer[_Level - 1]!;

    /// <summary>The body without the air around its picture, in the object's coordinates.</summary>
    public Rect Bounds => new(_Puppet.Bounds.Center.X - Measures._Size.X / 2, 0, Measures._Size.X, Measures._Size.Y);

    public bool FacesRight
    {
        get => Transform.Scale.X < 0;
        set => Transform.Scale = Transform.Scale with { X = MathF.Abs(Transform.Scale.X) * (value ? -1 : 1) };
    }

    /// <summary>Wears the special colour of its species.</summary>
    public bool IsSpecial
    {
        get => m_bSpecial;
        set => Dye(value, m_bSilhouette);
    }

    /// <summary>Only a shadow, special or not: for what the player has not discovered yet.</summary>
    public bool IsSilhouette
    {
        get => m_bSilhouette;
        set => Dye(m_bSpecial, value);
    }

    /// <summary>The height in the world below which it is seen through water; none on land.</summary>
    public float? WaterLine
    {
        get => _Group.WaterLine;
        set => _Group.WaterLine = value;
    }

    /// <summary>The back of its neck in the world, where the pointer holds it.</summary>
    public Vector2 GripPosition => Transform.ToWorld(Measures._Grip);

    public Vector2 HeadPosition => _Puppet.PositionOf("eye_open");

    /// <summary>About where a roar comes out.</summary>
    public Vector2 MouthPosition => _Puppet.PositionOf("jaw", new(-Measures._Size.Y * 0.2f * _Puppet.PixelsPerUnit, 0));

    /// <summary>Stands a figure on its parent; none, and a line in the log, for a level that the species lacks.</summary>
    public static DinoFigure? Make(DinosaurSO species, int level, SceneObject? parent, bool special = false)
    {
        var figure = species.GetSkeletalTemplate(level - 1)?.Instantiate(parent).Get<DinoFigure>();
        figure?.IsSpecial = special;
        return figure;
    }

    /// <summary>Scales it evenly until it fills a box whose lower edge it stands on: for cards and lists.</summary>
    public void FitInto(Rect box)
    {
        float scale = MathF.Min(box.Width / Bounds.Width, box.Height / Bounds.Height);
        Transform.Scale = new(FacesRight ? -scale : scale, scale);
        Transform.LocalPosition = new(box.Center.X - Bounds.Center.X * Transform.Scale.X, box.Bottom);
    }

    /// <summary>Has it painted as finely as its present size on the screen asks for.</summary>
    public void Sharpen()
    {
        float pixelsPerUnit = Vector2.Distance(Transform.ToWorld(Vector2.UnitY), Transform.Position) * Camera.Main!.PixelsPerUnit;
        _Puppet.Detail = Maths.Ceiling(pixelsPerUnit / _Puppet.PixelsPerUnit - UnseenStretch);
    }

    void Dye(bool special, bool silhouette)
    {
        (m_bSpecial, m_bSilhouette) = (special, silhouette);
        (_Group.Tint, _Group.Silhouette) = (silhouette ? Ink : Color.White, silhouette);
        _Puppet.Dye = special && !silhouette ? _Species._SpecialZooColor : null;
    }
}
