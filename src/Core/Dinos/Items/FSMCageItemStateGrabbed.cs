namespace Kroxy.Dinos;

/// <summary>The item follows the hand. Its like is joined at the first touch; the bin waits until the hand lets go.</summary>
sealed class FSMCageItemStateGrabbed(FSMCageItem machine, KroxyParkCageItem item) : FSMCageItemState(machine, item)
{
    const float FollowRate = 10, MergeDistance = 0.3f, BinDistance = 0.73f;

    /// <summary>From the item's ground point to the hand, so that the pointer holds the middle of its picture.</summary>
    Vector2 m_vGrip;

    bool m_bPooTrashOpen;

    KroxyCameraPark Camera => m_pCageItem.ParkManager._ParkCamera;
    Vector2 Hand => Cage._CageRoot.ToLocal(Camera._Camera.ScreenToWorld(Input.Pointer.Position));

    public override void Enter()
    {
        m_vGrip = new(0, m_pCageItem._GrabbedHeight + (m_pCageItem._ItemSprite.Bounds.Center * m_pCageItem._ItemRoot.Scale).Y);
        Camera.IsHandFull = true;
        m_pCageItem._Order.Override = new(SortingLayers.Dragged);
        KroxySfxManager.PlayOnceSfx(m_pCageItem._SfxGrabbed);
    }

    public override void Update(float deltaTime)
    {
        if (!Input.Pointer.IsDown || !Camera.Interactable)
        {
            PutDown();
            return;
        }
        Lift(m_pCageItem._GrabbedHeight, deltaTime);
        Follow(FollowRate * deltaTime);
    }

    public override void OnPointerUp()
    {
        // A quick hand is ahead of the item, and what counts is where it let go.
        if (Input.Pointer is { HasMoved: true, WasCancelled: false }) Follow(share: 1);
        if (m_pFSM.StateCurrent != this) return;
        if (m_bPooTrashOpen && !Input.Pointer.WasCancelled) LetGo<FSMCageItemStateDisposed>();
        else PutDown();
    }

    public override void OnObjectBecameDisabled() => m_pFSM.Change<FSMCageItemStateDropped>();

    public override void Exit()
    {
        OpenBin(m_bPooTrashOpen = false);
        Camera.IsHandFull = false;
        m_pCageItem._Order.Override = null;
    }

    void Follow(float share)
    {
        var wanted = Maths.Lerp(m_pCageItem.LocalPosition, Hand - m_vGrip, share);
        m_pCageItem.LocalPosition = Cage.WalkingArea.Clamp(wanted);
        if (Cage.Items.GetItemToMerge(m_pCageItem, MergeDistance) is { } partner)
            LetGo<FSMCageItemStateConnected>().Init(partner);
        else OpenBin(m_bPooTrashOpen = Vector2.Distance(Cage._PooTrash.Position, m_pCageItem.Position) < BinDistance);
    }

    void PutDown()
    {
        LetGo<FSMCageItemStateDropped>();
        m_pCageItem.EventItemGrabbed.FastInvoke(m_pCageItem);
    }

    T LetGo<T>() where T : FSMCageItemState
    {
        KroxySfxManager.PlayOnceSfx(m_pCageItem._SfxDropped);
        return m_pFSM.Change<T>();
    }
}
