namespace Kroxy.DinoHome;

/// <summary>Something in the row on the stage. It slides to its place, and can be lifted straight up and thrown.</summary>
public abstract class DinoHomeItem : Component, IPointerDown, IPointerUp, IPointerDrag, IPointerCarry
{
    /// <summary>A hand that has lifted it no higher than this was only passing through.</summary>
    const float Graze = 0.6f;

    public static QelEvent<DinoHomeItem> EventDinoDragBegin, EventDinoDragEnd, EventDinoHitGround;

    public Collider _Collider = null!;
    public float _SwitchTime = 0.3f, _Gravity = 9.81f, _MaxSpeed = 10;
    public Transform _Shadow = null!;
    /// <summary>What is left of the shadow when the feet are at the screen's upper edge.</summary>
    public float _MinShadowScale = 0.1f;

    Vector2 m_vInitGlobalPosition, m_vInitShadowScale;
    float m_fPlace, m_fDragOffset, m_fSpeed;
    Routine? m_eTweenSwipe;

    public bool IsPressed { get; private set; }
    public bool IsDragged { get; private set; }
    public bool IsOnTheGround => Height == 0;
    public bool IsSwiping => m_eTweenSwipe is not null;
    public bool CanBeCarried => true;

    /// <summary>Above the ground; the shadow stays down there.</summary>
    public float Height
    {
        get;
        private set
        {
            field = MathF.Max(0, value);
            Transform.Position = Transform.Position with { Y = m_vInitGlobalPosition.Y + field };
            _Shadow.LocalPosition = new(0, -field);
            _Shadow.Scale = m_vInitShadowScale * Maths.Lerp(1, _MinShadowScale, field / (View.Top - m_vInitGlobalPosition.Y));
        }
    }

    static Rect View => Camera.Main!.View;

    /// <summary>From place to place: whoever stands next to the stage waits just out of sight.</summary>
    static float Gap => (View.Width + Camera.Main!.Middle.Width) / 2;

    /// <summary>Moves the item so many places to the right of the stage.</summary>
    public void SetPostion(float place)
    {
        m_fPlace = place;
        Arrange();
    }

    public void Move(float sideways) => SetPostion(m_fPlace + sideways / Gap);

    public void MoveToPosition(int place)
    {
        if (!IsSwiping && m_fPlace == place) return;
        m_eTweenSwipe?.Stop();
        m_eTweenSwipe = StartRoutine(TweenSwipe(m_fPlace, place));
    }

    /// <summary>The item fills most of the stage, so a swipe that began on it is still a swipe.</summary>
    public void SlipFromHand()
    {
        if (!IsDragged || Height > Graze) return;
        (Height, IsDragged) = (0, false);
    }

    public void OnPointerDown(Pointer pointer) => IsPressed = true;

    public void OnPointerUp(Pointer pointer) => IsPressed = false;

    public void OnDragBegin(Pointer pointer)
    {
        (m_fDragOffset, m_fSpeed, IsDragged) = (Height - Camera.Main!.ScreenToWorld(pointer.PressPosition).Y, 0, true);
        Act("grabbed");
        EventDinoDragBegin.FastInvoke(this);
    }

    public void OnDrag(Pointer pointer)
    {
        float before = Height;
        Height = pointer.WorldPosition.Y + m_fDragOffset;
        // A mouse rests for a frame now and then, also in the middle of a throw.
        m_fSpeed = Maths.Lerp(m_fSpeed, (Height - before) / Time.UnscaledDelta, 0.5f);
    }

    public void OnDragEnd(Pointer pointer) => StartRoutine(DelyaDisableDrag());

    /// <summary>Takes the present place as the middle of the stage.</summary>
    protected void Settle(float shadowWidth)
    {
        m_vInitGlobalPosition = Transform.Position;
        _Shadow.Scale = m_vInitShadowScale = _Shadow.Scale * shadowWidth;
    }

    protected abstract void Act(string clip);

    protected abstract void Face(bool right);

    protected abstract void Land();

    protected override void Tick()
    {
        if (IsDragged || IsOnTheGround) return;
        m_fSpeed -= _Gravity * Time.Delta;
        Height += m_fSpeed * Time.Delta;
        if (!IsOnTheGround) return;
        Land();
        EventDinoHitGround.FastInvoke(this);
    }

    /// <summary>The window may have grown, and show what was out of sight.</summary>
    protected override void Arrange() =>
        Transform.Position = Transform.Position with { X = m_vInitGlobalPosition.X + m_fPlace * Gap };

    IEnumerator<Wait> DelyaDisableDrag()
    {
        m_fSpeed = Math.Clamp(m_fSpeed, -_MaxSpeed, _MaxSpeed);
        yield return Wait.NextFrame;
        IsDragged = false;
        if (!IsSwiping) Act(IsOnTheGround ? "idle" : "thrown");
        EventDinoDragEnd.FastInvoke(this);
    }

    IEnumerator<Wait> TweenSwipe(float from, float to)
    {
        _Collider.Enabled = false;
        Face(right: to > from);
        Act("run");
        yield return Easing.Over(_SwitchTime, share => SetPostion(Maths.Lerp(from, to, share)));
        SetPostion(to);
        Face(right: false);
        Act("idle");
        (_Collider.Enabled, m_eTweenSwipe) = (true, null);
    }
}
