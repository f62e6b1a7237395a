namespace Kroxy.PhotoBooth;

/// <summary>A sticker is sized, turned and flipped at once. Between it and its picture, this lets the eye follow.</summary>
public sealed class StickerLag : Component
{
    const float Rate = 16, Unseen = 0.005f;

    public QelEvent EventCaughtUp;

    bool m_bBehind;

    /// <summary>Undoes what was just done to the sticker, and then lets go of it bit by bit.</summary>
    public void FallBehind(Vector2 factor, float degrees = 0)
    {
        Transform.Scale /= factor;
        Transform.Rotation -= degrees;
        m_bBehind = true;
    }

    public void CatchUp() => (Transform.Scale, Transform.Rotation, m_bBehind) = (Vector2.One, 0, false);

    protected override void Tick()
    {
        if (!m_bBehind) return;
        float step = Rate * Time.UnscaledDelta;
        Transform.Scale = Maths.Lerp(Transform.Scale, Vector2.One, step);
        Transform.Rotation = Maths.Lerp(Transform.Rotation, 0, step);
        float behind = Vector2.Distance(Transform.Scale, Vector2.One) + MathF.Abs(float.DegreesToRadians(Transform.Rotation));
        if (behind > Unseen) return;
        CatchUp();
        EventCaughtUp.FastInvoke();
    }
}
