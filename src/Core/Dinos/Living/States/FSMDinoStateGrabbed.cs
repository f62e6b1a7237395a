namespace Kroxy.Dinos;

/// <summary>The dinosaur hangs from the hand, which may put it down, throw it, merge it or take it to the lair.</summary>
public sealed class FSMDinoStateGrabbed(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    /// <summary>The shares of their way that the body and the remembered pointer catch up in a second.</summary>
    const float BodyLag = 10, PointerLag = 30;

    /// <summary>How high its feet dangle, and how high they get when the hand is above the back of the cage.</summary>
    const float Dangle = 0.34f, MaxLift = 1.2f;

    Vector2 m_vPrevMousePos;
    KroxyParkCageDino? m_pSelectedDinoToMerge;
    bool m_bDinoLairInRange;

    static Pointer Pointer => Input.Pointer;
    KroxyCameraPark Camera => m_pDino.ParkManager._ParkCamera;
    Vector2 Hand => Camera._Camera.ScreenToWorld(Pointer.Position);

    /// <summary>The feet of a tall dinosaur are still far from the lair then.</summary>
    bool IsHandOverLair => m_pDino.Cage._DressRoom.Get<Collider>() is { IsShown: true } door && door.Contains(Hand);

    public override void Enter()
    {
        (Camera.IsHandFull, m_pDino.Cage.CarriedDino) = (true, m_pDino);
        m_vPrevMousePos = Pointer.Position;
        m_pDino.IsGrabbed = true;
        KroxySfxManager.PlayOnceSfx(m_pDino._SfxGrabbed);
    }

    public override void Update(float deltaTime)
    {
        // The camera stops taking taps when a dialog or a merge needs the stage.
        if (!Pointer.IsDown || !Camera.Interactable)
        {
            PutDown();
            return;
        }
        m_vPrevMousePos = Maths.Lerp(m_vPrevMousePos, Pointer.Position, PointerLag * Time.UnscaledDelta);
        FollowPointer(BodyLag * deltaTime);
        LookAround();
    }

    public override void OnPointerUp()
    {
        float flick = (Pointer.Position.Y - m_vPrevMousePos.Y) / Screen.Height;
        if (Pointer.WasCancelled)
        {
            PutDown();
            return;
        }
        // A quick hand is ahead of the body, and what counts is where it let go: over its twin, even a flick is no throw.
        if (Pointer.HasMoved) FollowPointer(share: 1);
        LookAround();
        if (m_pSelectedDinoToMerge is { SelectedToMerge: true } partner)
        {
            m_pFSM.Change<FSMDinoStateDropped>();
            m_pDino.Cage.MergeDinos(m_pDino, partner);
        }
        else if (flick * 1000 >= m_pDino._StateThrow._MinDragDistToThrow)
        {
            m_pFSM.Change<FSMDinoStateThrow>().Launch(flick);
        }
        else
        {
            bool overLair = m_bDinoLairInRange;
            PutDown();
            if (overLair) m_pDino.EvDroppedOverDinoLair();
        }
    }

    public override void OnObjectBecameDisabled() => m_pFSM.Change<FSMDinoStateDropped>();

    public override void Exit()
    {
        Select(null);
        SetDinoLairInRange(false);
        (Camera.IsHandFull, m_pDino.Cage.CarriedDino) = (false, null);
        m_pDino.IsGrabbed = false;
    }

    /// <summary>Covers so much of the way that the body is behind.</summary>
    void FollowPointer(float share)
    {
        var posture = m_pDino._Posture;
        float dangle = posture._Floats ? 0 : Dangle;
        var hand = m_pDino.Cage._CageRoot.ToLocal(Hand);
        var wanted = hand - new Vector2(0, posture.GripHeight + dangle);
        var ground = m_pDino.WalkingArea.Clamp(wanted);
        float lift = posture._Floats ? 0 : Math.Clamp(dangle + wanted.Y - ground.Y, 0.1f, MaxLift);
        m_pDino.LocalPosition = Maths.Lerp(m_pDino.LocalPosition, ground, share);
        posture.Lift = Maths.Lerp(posture.Lift, lift, share);
        m_pDino.UpdateLookDir();
    }

    void LookAround()
    {
        LookForPartner();
        bool nearLair = m_pDino.Cage.IsDinoInRangeHome(m_pDino) || IsHandOverLair;
        SetDinoLairInRange(nearLair && Pointer.HasMoved && m_pSelectedDinoToMerge is null);
    }

    void LookForPartner()
    {
        // A mere tap on one of two that happen to stand together is no wish to merge them.
        if (!Pointer.HasMoved) return;
        var settings = m_pDino._CommonSettings;
        float girth = MathF.Min(m_pDino._Posture.Girth, settings._MaxMergeGirth);
        var candidate = m_pDino.Cage.GetDinoToMerge(m_pDino, settings._MinDistanceToMerge * girth);
        if (candidate is null && m_pSelectedDinoToMerge?.DistanceTo(m_pDino) < settings._MinDistanceToMergeSelected * girth)
            return;
        if (candidate == m_pSelectedDinoToMerge) return;
        if (m_pSelectedDinoToMerge is not null) KroxySfxManager.PlayOnceSfx(settings._SfxMergingCancelled);
        Select(candidate);
    }

    void Select(KroxyParkCageDino? partner)
    {
        m_pSelectedDinoToMerge?.SelectedToMerge = false;
        m_pSelectedDinoToMerge = partner;
        partner?.SelectedToMerge = true;
    }

    void SetDinoLairInRange(bool inRange)
    {
        if (inRange == m_bDinoLairInRange) return;
        m_bDinoLairInRange = inRange;
        m_pDino.Cage._DressRoomAnimator?.SetBool("Open", inRange);
    }

    void PutDown()
    {
        KroxySfxManager.PlayOnceSfx(m_pDino._SfxPutDown);
        m_pFSM.Change<FSMDinoStateDropped>();
    }
}
