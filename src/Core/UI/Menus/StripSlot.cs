/*
 * Turns pointer input on one slot into taps, scrolling or carrying. Drag events go to the strip's
 * scroll view until OnDrag finds the pointer outside a strip that allows carrying; PickUp then
 * makes the copy, and OnDrag reports to the strip's OnCarried. Drop or OnHidden ends the carry,
 * both through Release, which restores the picture. Init must run before any input, because it
 * sets the menu that the handlers use.
 */
namespace Kroxy.UI;

/// <summary>
/// One place of a <see cref="SlotStrip"/>. A drag scrolls the strip until the pointer leaves it; from there on, if the strip
/// allows it, a copy of the picture goes with the hand.
/// </summary>
public sealed class StripSlot : Component, IPointerClick, IPointerDrag, IPointerCarry
{
    const float SecondsToGrow = 0.15f, FollowRate = 40, LeftBehindAlpha = 0.3f;

    public Image _Sprite = null!;
    public SceneObject _StateSelected = null!;
    public ObjectInOutGroup _Fader = null!;

    SlotStrip m_pMenu = null!;
    /// <summary>
    /// Set only while a copy is in the hand. Release clears it, so a copy still flying home does
    /// not block a new pickup.
    /// </summary>
    Carried? m_pSelectedItemCopy;

    public int Index { get; private set; }

    public bool IsSelected
    {
        get => _StateSelected.IsActiveSelf;
        set => _StateSelected.SetActive(value);
    }

    /// <summary>A hidden slot shrinks away, and its neighbours close the gap.</summary>
    public bool Visible
    {
        get;
        set => _Fader.StartTransition(field = value);
    } = true;

    public bool CanBeCarried => m_pMenu.DragsOut && Visible;

    public void ShowDino(DinosaurSO species, int levelIndex, bool special) =>
        (_Sprite.Sprite, _Sprite.Dye) = (species.GetSprite(levelIndex), special ? species._SpecialZooColor : null);

    public void OnPointerClick(Pointer pointer)
    {
        if (!Visible) return;
        KroxySfxManager.PlayOnceSfx(m_pMenu._SfxTap);
        m_pMenu.OnTapped(this);
    }

    public void OnDragBegin(Pointer pointer) => m_pMenu._ScrollRect.OnDragBegin(pointer);

    public void OnDrag(Pointer pointer)
    {
        // PickUp sets the field tested next, so the event that lifts the picture already goes to
        // OnCarried and no longer scrolls.
        if (m_pSelectedItemCopy is null && CanBeCarried && m_pMenu.IsOutside(pointer.Position)) PickUp(pointer);
        if (m_pSelectedItemCopy is null) m_pMenu._ScrollRect.OnDrag(pointer);
        else m_pMenu.OnCarried(this, pointer.Position);
    }

    public void OnDragEnd(Pointer pointer) => m_pMenu._ScrollRect.OnDragEnd(pointer);

    internal void Init(SlotStrip menu, int index)
    {
        (m_pMenu, Index) = (menu, index);
        Object.SetActive(true);
    }

    protected override void OnHidden()
    {
        if (m_pSelectedItemCopy is { } copy) Destroy(Release(copy).Object);
    }

    void PickUp(Pointer pointer)
    {
        var picture = Copier.Copy(_Sprite.Object, Object.GetInParents<Canvas>()!.Object, _Sprite.Transform.Position, "InHand");
        var copy = m_pSelectedItemCopy = picture.Add(new Carried { _Lift = 0, _FollowRate = FollowRate });
        copy.Take(() => Drop(copy));
        copy.StartRoutine(Resize(copy.Transform, m_pMenu.CarriedSize(this)));
        _Sprite.Alpha = LeftBehindAlpha;
        // Ends the scroll drag here, as OnDrag stops feeding it; the zero velocity keeps the strip
        // from gliding on.
        m_pMenu._ScrollRect.OnDragEnd(pointer);
        m_pMenu._ScrollRect.Velocity = default;
        KroxySfxManager.PlayOnceSfx(m_pMenu._SfxPickUp);
    }

    void Drop(Carried copy)
    {
        bool taken = !copy.WasCancelled && m_pMenu.IsOutside(copy.Hand) && m_pMenu.OnDropped(this, copy.Hand);
        Release(copy);
        if (taken)
        {
            Destroy(copy.Object);
            return;
        }
        // Growth may still be running, and two Resize routines would both write the size.
        copy.StopAllRoutines();
        copy.StartRoutine(Resize(copy.Transform, _Sprite.Transform.Size));
        copy.FlyTo(_Sprite.Transform.Position, copy.Object.Destroy);
    }

    Carried Release(Carried copy)
    {
        // If OnDropped has hidden this slot, OnHidden released the copy already; OnReleased must
        // not be called twice for one carry.
        if (m_pSelectedItemCopy is null) return copy;
        (m_pSelectedItemCopy, _Sprite.Alpha) = (null, 1);
        m_pMenu.OnReleased(this);
        return copy;
    }

    static IEnumerator<Wait> Resize(Transform picture, Vector2 to)
    {
        var from = picture.Size;
        yield return Easing.Over(SecondsToGrow, t => picture.Size = Maths.Lerp(from, to, Curve.EaseOut.Evaluate(t)));
    }
}
