namespace Kroxy.Dinos;

/// <summary>The dinosaur stays a moment where it was put down.</summary>
public sealed class FSMDinoStateDropped(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    float m_fTimer;

    public override void Enter()
    {
        m_fTimer = 0;
        m_pDino._Animator.Stand();
    }

    public override void Update(float deltaTime)
    {
        m_fTimer += deltaTime;
        if (m_fTimer >= m_pDino._CommonSettings._StateDroppedFreezeActiveTime) m_pFSM.Change<FSMDinoStateWalking>();
    }

    public override void OnPointerDown() => GetPickedUpUnlessInjured();
}

/// <summary>The dinosaur jumps with excitement, and takes as long again to calm down.</summary>
public sealed class FSMDinoStateJump(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    float m_fTimer;

    public override void Enter()
    {
        m_fTimer = 2 * m_pDino._CommonSettings._JumpTime;
        m_pDino._Animator.Stand();
        m_pDino._Animator.Jump();
    }

    public override void Update(float deltaTime)
    {
        m_fTimer -= deltaTime;
        if (m_fTimer <= 0) m_pFSM.Change<FSMDinoStateDropped>();
    }
}

/// <summary>The dinosaur broods until it is picked up. Whatever else stirs it makes it lay too, so that no egg is lost.</summary>
public sealed class FSMDinoStateEgg(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    public override void Enter()
    {
        m_pDino._Animator.Stand();
        m_pDino._EggSign.SetActive(true);
    }

    public override void Update(float deltaTime) => m_pDino._EggSign.Transform.LocalPosition = new(0, m_pDino.SpriteBounds.Top);

    public override void Exit()
    {
        m_pDino._EggSign.SetActive(false);
        m_pDino.SpawnEgg();
    }

    public override void OnPointerDown() => GetPickedUp();
}

/// <summary>The dinosaur has been released, and waits for nothing but to be carried away.</summary>
public sealed class FSMDinoStateSell(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    public override void Enter()
    {
        m_pDino._Animator.Stand();
        m_pDino.Object.Sorting = new(SortingLayers.Drops);   // before its cage-mates, and between the halves of its sling
    }
}

/// <summary>The dinosaur has escaped: something else moves it along the path, until it is tapped.</summary>
public sealed class FSMDinoStateRunaway(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    public override void Enter() => m_pDino._Animator.Move(m_pDino._Animator.RunSpeed);
    public override void Update(float deltaTime) => m_pDino.UpdateLookDir();
    public override void OnPointerDown() => m_pDino.EvDinoRunawayCaptured();
}
