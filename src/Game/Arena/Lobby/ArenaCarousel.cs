namespace Kroxy.Arena;

/// <summary>
/// A row of cards whose middle one widens. It follows drags, the wheel and the arrow keys, and always comes to rest on a card.
/// </summary>
public sealed class ArenaCarousel : Component, IPointerDrag, IPointerWheel
{
    const float Give = 0.4f, FlickPixels = 50, GlideSeconds = 0.11f;

    public DlgSelectBattleArenaSlot[] _Slots = [];
    public Vector2 _WideSize, _NarrowSize;
    public float _Spacing;

    /// <summary>Moves over a strip of small pictures, so many pixels apart.</summary>
    public Transform _Cursor = null!;
    public float _CursorPitch;

    public AudioClip? _SfxTurn;

    float m_fPosition, m_fSpeed;
    float? m_fGrabbedAt;

    /// <summary>The card that is in the middle, or on its way there.</summary>
    public int Index { get; private set; }

    int Last => _Slots.Length - 1;
    float Pitch => (_WideSize.X + _NarrowSize.X) / 2 + _Spacing;

    /// <summary>In cards from the first.</summary>
    public void JumpTo(float position)
    {
        (Index, m_fSpeed) = (Math.Clamp(Maths.Round(position), 0, Last), 0);
        Show(position);
    }

    /// <summary>The player has no say while it is not enabled.</summary>
    public void TurnTo(int index)
    {
        if (!Enabled || index == Index || index < 0 || index > Last) return;
        Index = index;
        KroxySfxManager.PlayOnceSfx(_SfxTurn);
    }

    public void OnWheel(float notches) => TurnTo(Index - Math.Sign(notches));

    public void OnDragBegin(Pointer pointer) => m_fGrabbedAt = Enabled ? m_fPosition : null;

    public void OnDrag(Pointer pointer)
    {
        if (m_fGrabbedAt is { } start) Show(Math.Clamp(start - pointer.Travel.X / Pitch, -Give, Last + Give));
    }

    public void OnDragEnd(Pointer pointer)
    {
        if (m_fGrabbedAt is null) return;
        m_fGrabbedAt = null;
        int nearest = Math.Clamp(Maths.Round(m_fPosition), 0, Last);
        TurnTo(nearest == Index && MathF.Abs(pointer.Travel.X) > FlickPixels ? Index - Math.Sign(pointer.Travel.X) : nearest);
    }

    protected override void Tick()
    {
        TurnTo(Index + (Input.Take(Key.Right, Object) ? 1 : Input.Take(Key.Left, Object) ? -1 : 0));
        if (m_fGrabbedAt is null && MathF.Abs(m_fPosition - Index) > 1e-4f)
            Show(Maths.SmoothDamp(m_fPosition, Index, ref m_fSpeed, GlideSeconds, float.MaxValue, Time.UnscaledDelta));
    }

    void Show(float position)
    {
        m_fPosition = position;
        _Cursor.AnchoredPosition = new((Math.Clamp(position, 0, Last) - Last / 2f) * _CursorPitch, 0);
        for (int i = 0; i <= Last; i++)
        {
            float away = i - position, near = Math.Clamp(away, -1, 1), focus = 1 - MathF.Abs(near);
            _Slots[i].Transform.AnchoredPosition = new(near * Pitch + (away - near) * _NarrowSize.X, 0);
            _Slots[i].Transform.Size = Vector2.Lerp(_NarrowSize, _WideSize, focus);
            _Slots[i].Focus = focus;
        }
    }
}
