namespace Kroxy.Minigames;

/// <summary>A tile of the puzzle: it shows its part of the picture, and lies in one of the board's cells.</summary>
public sealed class PuzzleElement : Renderer, IPointerClick, IPointerDrag, IPointerShape
{
    const float RevealSeconds = 0.25f;

    public QelEvent<PuzzleElement> EventClick;
    public QelEvent EventTransitionCompleted;

    /// <summary>Out is where a move begins, in is the middle of its cell.</summary>
    public ObjectInOutGroup _MoverGroup = null!;

    public ObjectInOutTranslate _Mover = null!;
    public Group _Group = null!;

    /// <summary>The seams melt away when the picture is whole.</summary>
    public ObjectInOutGroup _Rim = null!;

    PuzzleManager m_pManager = null!;
    Rect m_rPart;

    /// <summary>The number of the cell in which it belongs.</summary>
    public int Home { get; private set; }

    public PointerShape Shape => m_pManager.CanMove(this) ? PointerShape.Hand : PointerShape.Arrow;

    public void Init(PuzzleManager manager, int home)
    {
        var (width, height) = manager._PuzzleSettings._Dimension;
        (m_pManager, Home) = (manager, home);
        m_rPart = new(home % width / (float)width, home / width / (float)height, 1f / width, 1f / height);
        _MoverGroup.EventTransitionInCompleted.Listen(this, _ => EventTransitionCompleted.FastInvoke());
    }

    public void SetIndexPosition(SceneObject cell)
    {
        Object.SetParent(cell, keepWorldPlace: false);
        Transform.LocalPosition = default;
    }

    public void MoveToIndexPosition(SceneObject cell)
    {
        Object.SetParent(cell);
        _Mover.SetFromTo(Transform.AnchoredPosition, default);
        _MoverGroup.Replay();
    }

    public void RevealElement()
    {
        Object.SetActive(true);
        _Group.Alpha = 0;
        StartRoutine(Easing.TweenCanvasGroup(_Group, 1, RevealSeconds, Easing.EaseType.Linear));
    }

    public void OnPointerClick(Pointer pointer) => EventClick.FastInvoke(this);

    // A tile has only one way to go, so a push is as good as a tap.
    public void OnDragBegin(Pointer pointer) => EventClick.FastInvoke(this);

    public override void Draw(DrawList list) => list.Add(m_pManager.Picture, Transform.Rect, m_rPart);
    public override void ListSprites(ICollection<Sprite> sprites) => sprites.Add(m_pManager.Picture);
}
