namespace Kroxy.Engine;

/// <summary>Carries a press to the objects it concerns: whoever took it gets the rest, wherever the pointer goes.</summary>
sealed class PointerRouter(Pointer pointer)
{
    SceneObject? m_pHolder, m_pDragged, m_pHovered;

    public void Down()
    {
        pointer.Pressed = Stage.Pick(pointer.Position);
        pointer.IsOverUI = pointer.Pressed?.GetInParents<Canvas>() is not null;
        m_pHolder = HolderOf(pointer.Pressed);
        Hover.Press();
        Tell<IPointerDown, Pointer>(m_pHolder, pointer, static (listener, p) => listener.OnPointerDown(p));
    }

    public void Held()
    {
        if (!pointer.HasMoved && pointer.Travel.Length() >= Input.DragThreshold) BeginDrag();
        if (pointer.Delta != Vector2.Zero)
            Tell<IPointerDrag, Pointer>(m_pDragged, pointer, static (listener, p) => listener.OnDrag(p));
    }

    public void Up()
    {
        var (holder, dragged) = (m_pHolder, m_pDragged);
        m_pHolder = m_pDragged = null;
        Hover.Release();
        bool clicked = holder is not null && dragged is null && pointer is { WasCancelled: false, IsAnswered: false }
            && (pointer.IsOverUI ? HolderOf(Stage.Pick(pointer.Position)) == holder : HasHit(pointer));
        Release(holder);
        if (clicked) Tell<IPointerClick, Pointer>(holder, pointer, static (listener, p) => listener.OnPointerClick(p));
        Tell<IPointerDrag, Pointer>(dragged, pointer, static (listener, p) => listener.OnDragEnd(p));
    }

    public void PassOver(SceneObject? under)
    {
        Hover.Over(under, HolderOf(under));
        var hovered = Listener<IPointerHover>(under);
        if (hovered == m_pHovered) return;
        Tell<IPointerHover, bool>(m_pHovered, false, static (listener, inside) => listener.OnPointerHover(inside));
        Tell<IPointerHover, bool>(m_pHovered = hovered, true, static (listener, inside) => listener.OnPointerHover(inside));
    }

    /// <summary>False if the wheel is free for gestures: nothing under the pointer wants it or is interface.</summary>
    public bool Wheel(float notches)
    {
        var under = Stage.Pick(pointer.Position);
        var taker = Listener<IPointerWheel>(under);
        Tell<IPointerWheel, float>(taker, notches, static (listener, turned) => listener.OnWheel(turned));
        return taker is not null || under?.GetInParents<Canvas>() is not null && Listener<IPassesGestures>(under) is null;
    }

    void BeginDrag()
    {
        pointer.HasMoved = true;
        m_pDragged = Listener<IPointerDrag>(pointer.Pressed);
        if (m_pDragged is null) return;
        if (m_pHolder is { } holder && holder != m_pDragged)
        {
            m_pHolder = null;
            Release(holder);
        }
        Tell<IPointerDrag, Pointer>(m_pDragged, pointer, static (listener, p) => listener.OnDragBegin(p));
    }

    /// <summary>
    /// The world moves, and may follow the finger. So a press that kept still is a click there, though what it hit has walked on;
    /// and one that has moved is none, even if it ends on the same thing.
    /// </summary>
    static bool HasHit(Pointer pointer) =>
        !pointer.HasMoved && pointer.Pressed is { IsActive: true } thing && thing.Get<IPointerTarget>() is Component { Enabled: true };

    void Release(SceneObject? holder) =>
        Tell<IPointerUp, Pointer>(holder, pointer, static (listener, p) => listener.OnPointerUp(p));

    /// <summary>The object that takes a press on another one: itself, or the nearest above it that listens.</summary>
    public static SceneObject? HolderOf(SceneObject? hit)
    {
        while (hit is not null && (hit.Get<IPointerDown>() ?? hit.Get<IPointerUp>() ?? (object?)hit.Get<IPointerClick>()) is null)
            hit = hit.Parent;
        return hit;
    }

    static SceneObject? Listener<T>(SceneObject? hit) where T : class => (hit?.GetInParents<T>() as Component)?.Object;

    static void Tell<T, TNews>(SceneObject? target, TNews news, Action<T, TNews> tell)
    {
        for (int i = 0; i < target?.ComponentList.Count; i++)
        {
            if (target.ComponentList[i] is not (T listener and Component { IsAlive: true })) continue;
            try { tell(listener, news); }
            catch (Exception failure) { Log.Exception(failure, listener); }
        }
    }
}
