namespace Kroxy.PhotoBooth;

/// <summary>A sticker that is one picture: an action, a find, a famous guest or a decoration.</summary>
public sealed class PhotoBoothItem_Picture : PhotoBoothItem
{
    const int PixelsPerUnit = 100;

    /// <summary>A sticker is painted so much finer than it is at first, for the player may enlarge it.</summary>
    const float RoomToGrow = 1.4f;

    static readonly Dictionary<Sprite, Sprite> Enlargements = [];

    public SpriteRenderer _Sprite = null!;
    public SpriteCollider _ItemCollider = null!;

    /// <summary>One unit wide.</summary>
    public SceneObject _Shadow = null!;

    /// <summary>Pictures come in all sizes; the longer side of a new sticker lies between these, in units.</summary>
    public Vector2 _MinMaxSize = new(1.6f, 4);

    public bool _OffersFlips = true;

    string m_strKey = "";

    public bool HasShadow => _Shadow.IsActiveSelf;
    public override (bool Vertical, bool Horizontal) Flips => (_OffersFlips, _OffersFlips && !HasShadow);

    protected override string Key => m_strKey;

    public Vector2 SizeOf(Sprite sprite)
    {
        float longer = MathF.Max(sprite.Size.X, sprite.Size.Y);
        return sprite.Size / longer * Math.Clamp(longer / PixelsPerUnit, _MinMaxSize.X, _MinMaxSize.Y);
    }

    public void Init(Sprite sprite, string key)
    {
        (m_strKey, Size) = (key, SizeOf(sprite));
        _Sprite.Sprite = Sharp(sprite);
        _Sprite.PixelsPerUnit = _Sprite.Sprite.Size.X / Size.X;
        (_ItemCollider.Sprite, _ItemCollider.Box) = (sprite, _Sprite.Bounds);
    }

    /// <summary>Lays a shadow under the picture's own origin, which is where a decoration stands.</summary>
    public void CastShadow(Vector2 offset, Vector2 scale)
    {
        var drawn = _ItemCollider.Sprite.Bounds;
        _Shadow.SetActive(true);
        _Shadow.Transform.LocalPosition = offset - drawn.Center / drawn.Size * Size;
        _Shadow.Transform.Scale = scale * Size.X;
    }

    /// <summary>A small picture would blur as a large sticker, so it is painted anew at a multiple of its size.</summary>
    public Sprite Sharp(Sprite sprite)
    {
        int times = Maths.Round(SizeOf(sprite).X * PixelsPerUnit * RoomToGrow / sprite.Size.X);
        if (times < 2) return sprite;
        return Enlargements.TryGetValue(sprite, out var known) ? known
            : Enlargements[sprite] = Sprite.Compose(sprite.Name, sprite.Bounds * times, (sprite, Matrix3x2.CreateScale(times)));
    }

    protected override void ShowFlips() => _Sprite.Transform.Parent!.Scale = Mirror;
}
