namespace Kroxy.PhotoBooth;

// What the buttons and the wheel do to a sticker.
public abstract partial class PhotoBoothItem
{
    public void IncScale() => ScaleObject(_DeltaScale);
    public void DecScale() => ScaleObject(-_DeltaScale);
    public void Pinch(float spread) => ScaleObject((_MaxScale - _MinScale) * (spread - 1));

    public void RotateObject(float degrees)
    {
        Transform.Rotation = Maths.Repeat(Transform.Rotation + degrees, 360);
        _Lag.FallBehind(Vector2.One, degrees);
        EventChanged.FastInvoke();
    }

    /// <summary>Mirrors it from left to right.</summary>
    public void FlipVertical() => Flip(!m_bFlippedVertical, m_bFlippedHorizontal);

    /// <summary>Stands it on its head.</summary>
    public void FlipHorizontal() => Flip(m_bFlippedVertical, !m_bFlippedHorizontal);

    /// <summary>Moves it up (1) or down (-1) past one sticker that it overlaps.</summary>
    public void Reorder(int direction)
    {
        if (Manager.NeighbourOf(this, direction) is { } other) Manager.MovePast(this, other);
        EventChanged.FastInvoke();
    }

    public void Delete()
    {
        Manager.Remove(this);
        _Blinking.TakesPointer = false;
        _ItemRoot.EventTransitionOutCompleted.Listen(this, _ => Destroy(Object));
        _ItemRoot.StartTransitionOut();
    }

    // Rounded, or ten steps of a tenth would stop a hair short of the limit.
    void ScaleObject(float change) => SetScale(MathF.Round(Scale + change, 3));

    void SetScale(float scale)
    {
        scale = Math.Clamp(scale, _MinScale, _MaxScale);
        _Lag.FallBehind(new(scale / Scale));
        Transform.Scale = new(scale);
        EventChanged.FastInvoke();
    }

    void Flip(bool vertical, bool horizontal)
    {
        var before = Mirror;
        (m_bFlippedVertical, m_bFlippedHorizontal) = (vertical, horizontal);
        _Lag.FallBehind(Mirror / before);
        ShowFlips();
        EventChanged.FastInvoke();
    }
}
