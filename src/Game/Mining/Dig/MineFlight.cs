namespace Kroxy.Mining;

/// <summary>The picture of a find on its way from the ground into the crate, which is its parent on the canvas.</summary>
public sealed class MineFlight : Component
{
    public Image _Image = null!, _Shadow = null!;
    public float _AutoCollectTime = 0.25f;

    /// <summary>Over the time of the flight: the share of the way, the pixels above the straight line, and the size.</summary>
    public Curve _Way = Curve.Linear, _Arc = Curve.Constant(0), _Size = Curve.Constant(1);

    public void Fly(SpriteRenderer picture, Action landed)
    {
        float zoom = Camera.Main!.PixelsPerUnit / picture.PixelsPerUnit * picture.Transform.WorldScale.X;
        (_Image.Sprite, _Shadow.Sprite, _Image.Color) = (picture.Sprite, picture.Sprite, picture.Color);
        (Transform.Size, Transform.Position) = (picture.Sprite!.Size * zoom, Screen.PointOf(picture.Object));
        StartRoutine(Flying(Transform.LocalPosition, picture.Transform.WorldRotation, landed));
    }

    IEnumerator<Wait> Flying(Vector2 from, float turn, Action landed)
    {
        yield return Easing.Over(_AutoCollectTime, time =>
        {
            Transform.LocalPosition = from * (1 - _Way.Evaluate(time)) + new Vector2(0, _Arc.Evaluate(time));
            (Transform.Scale, Transform.Rotation) = (new(_Size.Evaluate(time)), turn * (1 - time));
        });
        landed();
        Destroy(Object);
    }
}
