namespace Kroxy.UI;

/// <summary>The credits, which roll by themselves, round and round, unless the player holds them.</summary>
public sealed class DialogCredits : TDialog, IPointerDown, IPointerUp
{
    public static QelEvent EventButtonClosePressed;

    /// <summary>Positions count from 1 at the top of the text to 0 at its end.</summary>
    public float _InitScrollPosition = 1, _MinScrollPostionToRestart = 0.002f, _RestartPosition = 1;

    /// <summary>In pixels a second; the speed grows by <see cref="_DeltaVelocity"/> every frame.</summary>
    public float _MaxVelocity = 50, _DeltaVelocity = 5;

    public float _AutoScrollDelay = 2, _AutoScrollDelayOnTouchUp = 1;
    public ScrollView _Scroll = null!;

    float m_fAutoScrollDelay;
    bool m_bHeld;

    public override void ShowDialog()
    {
        (m_fAutoScrollDelay, m_bHeld) = (_AutoScrollDelay, false);
        base.ShowDialog();
    }

    /// <summary>The player takes hold of the text, or lets go of it.</summary>
    public void OnScroll(bool touched)
    {
        (m_bHeld, m_fAutoScrollDelay) = (touched, _AutoScrollDelayOnTouchUp);
        if (touched) _Scroll.Velocity = default;
    }

    public void OnPointerDown(Pointer pointer) => OnScroll(touched: true);
    public void OnPointerUp(Pointer pointer) => OnScroll(touched: false);

    public void Close()
    {
        EventButtonClosePressed.FastInvoke();
        HideDialog();
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        _Scroll.VerticalPosition = _InitScrollPosition;
    }

    protected override void Tick()
    {
        if (!IsActive || m_bHeld) return;
        if (m_fAutoScrollDelay > 0) m_fAutoScrollDelay -= Time.UnscaledDelta;
        else Roll();
    }

    void Roll()
    {
        if (_Scroll.VerticalPosition < _MinScrollPostionToRestart) _Scroll.VerticalPosition = _RestartPosition;
        _Scroll.Velocity = _Scroll.Velocity with { Y = MathF.Min(_MaxVelocity, _Scroll.Velocity.Y + _DeltaVelocity) };
    }
}
