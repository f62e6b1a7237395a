namespace Kroxy.Engine;

/// <summary>Pictures that were asked for ahead of time. As long as somebody keeps asking about them, none is freed.</summary>
public sealed class PictureOrder : IShared
{
    readonly Sprite[] m_vSprites;

    internal PictureOrder(Sprite[] sprites)
    {
        m_vSprites = sprites;
        foreach (var sprite in sprites) Pictures.Atlas?.Order(sprite);
    }

    /// <summary>From 0 to 1; without a window nothing is painted and it is 1 at once.</summary>
    public float Progress
    {
        get
        {
            if (Pictures.Atlas is not { } atlas || m_vSprites.Length == 0) return 1;
            int ready = 0;
            foreach (var sprite in m_vSprites)
                if (atlas.Order(sprite)) ready++;
            return (float)ready / m_vSprites.Length;
        }
    }

    public bool IsReady => Progress >= 1;
}
