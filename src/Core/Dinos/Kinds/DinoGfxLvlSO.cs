namespace Kroxy.Dinos;

/// <summary>How one level of one species looks and moves. Measures are in world units from the ground point.</summary>
public sealed class DinoGfxLvlSO : Asset
{
    public string _SpritePath = "";
    public string _SkeletalTemplatePath = "";

    /// <summary>The family whose movements fit the picture, such as "raptor".</summary>
    public string _Family = "";

    /// <summary>Length and height.</summary>
    public Vector2 _Size;

    /// <summary>The back of the neck, where the pointer holds it.</summary>
    public Vector2 _Grip;

    /// <summary>Units a second at which no foot slides.</summary>
    public float _WalkSpeed, _RunSpeed;

    public Sprite Sprite => _SpritePath;
    public Template? SkeletalTemplate => Resources.Load<Template>(_SkeletalTemplatePath);
}
