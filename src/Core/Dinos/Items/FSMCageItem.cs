/*
 * Moves an item between rest, hand, partner and bin. A press takes it from idle to grabbed; from
 * there it goes to dropped and back to idle, to connected, or to disposed. The last two end by
 * asking the cage's items to destroy the object, so they change to no further state. The states
 * are updated from the item's own tick, and work on its position and its lifted picture.
 */
namespace Kroxy.Dinos;

/// <summary>What is happening to an item in a cage. It begins at rest.</summary>
sealed class FSMCageItem : QelFiniteStateMachine<KroxyParkCageItem>
{
    public FSMCageItem(KroxyParkCageItem item) : base(item) =>
        AddState(typeof(FSMCageItemStateIdle), StateCurrent = new FSMCageItemStateIdle(this, item));

    /// <summary>
    /// Hands back the new state so that the caller can give it data, as the grabbed state does with
    /// Init and the partner.
    /// </summary>
    public T Change<T>() where T : FSMCageItemState
    {
        ChangeState<T, FSMCageItemStateIdle>();
        return GetState<T>()!;
    }
}

abstract class FSMCageItemState(FSMCageItem machine, KroxyParkCageItem item) : QelFiniteStateMachineState
{
    const float LiftSpeed = 10;

    protected readonly FSMCageItem m_pFSM = machine;
    protected readonly KroxyParkCageItem m_pCageItem = item;

    protected KroxyParkCell_Cage Cage => m_pCageItem.Cage;

    /// <summary>One frame's way of the picture toward a height; true once it is there.</summary>
    protected bool Lift(float height, float deltaTime)
    {
        var root = m_pCageItem._ItemRoot;
        root.LocalPosition = Maths.MoveTowards(root.LocalPosition, new(0, height), LiftSpeed * deltaTime);
        // The exact comparison relies on MoveTowards stopping on its target instead of passing it.
        return root.LocalPosition.Y == height;
    }

    protected void OpenBin(bool open) => Cage._PooTrashAnimator.SetBool("Open", open);
}

sealed class FSMCageItemStateIdle(FSMCageItem machine, KroxyParkCageItem item) : FSMCageItemState(machine, item)
{
    public override void OnPointerDown() => m_pFSM.Change<FSMCageItemStateGrabbed>();
}

/// <summary>The item sinks to the ground, and slides out from behind the info board.</summary>
sealed class FSMCageItemStateDropped(FSMCageItem machine, KroxyParkCageItem item) : FSMCageItemState(machine, item)
{
    const float SlideSpeed = 5;

    public override void Update(float deltaTime)
    {
        var rest = Cage.InSight(m_pCageItem.LocalPosition);
        m_pCageItem.LocalPosition = Maths.MoveTowards(m_pCageItem.LocalPosition, rest, SlideSpeed * deltaTime);
        // Lift stands first so that it runs every frame; behind the comparison it would wait for
        // the slide to end.
        if (Lift(0, deltaTime) && m_pCageItem.LocalPosition == rest) m_pFSM.Change<FSMCageItemStateIdle>();
    }
}

/// <summary>The item flies onto another of its kind, and becomes a part of it.</summary>
sealed class FSMCageItemStateConnected(FSMCageItem machine, KroxyParkCageItem item) : FSMCageItemState(machine, item)
{
    const float ConnectTime = 0.5f;

    KroxyParkCageItem m_pSelectedItemToConnect = null!;
    Vector2 m_vStartPos;
    float m_fTimer;

    public void Init(KroxyParkCageItem partner)
    {
        (m_pSelectedItemToConnect, m_vStartPos, m_fTimer) = (partner, m_pCageItem.Position, 0);
        // Keeps the partner from being picked up, or chosen by another item, until MergeItems
        // releases it.
        partner.Interactable = false;
    }

    public override void Update(float deltaTime)
    {
        m_fTimer += deltaTime;
        float share = Easing.Cubic.EaseOut(MathF.Min(m_fTimer, ConnectTime), ConnectTime);
        m_pCageItem.Position = Maths.Lerp(m_vStartPos, m_pSelectedItemToConnect.Position, share);
        // The picture sinks only after the flight: from a height of 0.7 at 10 units a second that
        // takes about 0.07 seconds more.
        if (m_fTimer >= ConnectTime && Lift(0, deltaTime)) Cage.Items.MergeItems(m_pSelectedItemToConnect, m_pCageItem);
    }
}

/// <summary>The item flies to the bin's open mouth, and shrinks into it.</summary>
sealed class FSMCageItemStateDisposed(FSMCageItem machine, KroxyParkCageItem item) : FSMCageItemState(machine, item)
{
    const float MoveTime = 0.5f, DisposeTime = 0.5f;

    Vector2 m_vStartPos, m_vStartLocalPos;
    float m_fTimer;

    public override void Enter()
    {
        (m_vStartPos, m_vStartLocalPos, m_fTimer) = (m_pCageItem.Position, m_pCageItem._ItemRoot.LocalPosition, 0);
        // Leaving the grabbed state cleared the override, so it is set again.
        m_pCageItem._Order.Override = new(SortingLayers.Dragged);
        m_pCageItem._ShadowSprite.Enabled = false;
    }

    public override void Update(float deltaTime)
    {
        m_fTimer += deltaTime;
        // Leaving the hand also shut the bin, so it is held open here until 1 second has passed.
        OpenBin(m_fTimer < MoveTime + DisposeTime);
        float flown = Easing.Cubic.EaseOut(MathF.Min(m_fTimer, MoveTime), MoveTime);
        // This easing first dips below 0, which unclamped would swell the item before it shrinks.
        float sunk = Maths.Clamp01(Easing.Back.EaseIn(Math.Clamp(m_fTimer - MoveTime, 0, DisposeTime), DisposeTime));
        m_pCageItem.Position = Maths.Lerp(m_vStartPos, Cage._PooTrash.Position, flown);
        m_pCageItem._ItemRoot.LocalPosition = m_vStartLocalPos * (1 - sunk);
        m_pCageItem.Transform.Scale = new(1 - sunk);
        if (m_fTimer >= MoveTime + DisposeTime) Cage.Items.DisposeItem(m_pCageItem);
    }
}
