namespace Kroxy.Dinos;

/// <summary>The dinosaur stands for a while, and has a pastime or watches a cage-mate that is being carried about.</summary>
public sealed class FSMDinoStateIdle(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    /// <summary>The seconds of rest before a pastime, and between the pastime and the next walk.</summary>
    const float Breather = 0.7f;

    const float Stretch = 0.35f;

    float m_fTimer;
    bool m_bPastimeChosen;

    public float MaxIdleTime { get; set; } = 1;

    /// <summary>Eating, sleeping and roaring take the head far forward, at the cage's edge out of the picture.</summary>
    bool HasRoomToStretch => m_pDino.WalkingArea.Right - MathF.Abs(m_pDino.LocalPosition.X) > m_pDino._Posture.Girth * Stretch;

    /// <summary>Keeps its eyes on another for as long as that one is held.</summary>
    public void Watch(KroxyParkCageDino other)
    {
        m_pDino.Face(other.Position);
        m_pDino._Posture.Watched = other;
        m_bPastimeChosen = true;
    }

    public override void Enter()
    {
        (m_fTimer, m_bPastimeChosen) = (0, false);
        m_pDino._Animator.Stand();
    }

    public override void Update(float deltaTime)
    {
        if (m_pDino._Posture.Watched is { IsAlive: true, IsInPlay: true } watched)
        {
            if (MathF.Abs(watched.Position.X - m_pDino.Position.X) > 0.3f) m_pDino.Face(watched.Position);
            return;
        }
        m_pDino._Posture.Watched = null;
        m_fTimer += deltaTime;
        if (m_fTimer >= MaxIdleTime) m_pFSM.Change<FSMDinoStateWalking>();
        else if (m_fTimer >= MaxIdleTime - Breather) m_pDino._Animator.Stand();
        else if (m_fTimer >= Breather && !m_bPastimeChosen) ChoosePastime();
    }

    public override void Exit() => m_pDino._Posture.Watched = null;
    public override void OnPointerDown() => GetPickedUpUnlessInjured();
    public override void EvThrewDinoHitTheGround(KroxyParkCageDino thrown) => FleeFrom(thrown);

    void ChoosePastime()
    {
        m_bPastimeChosen = true;
        if (m_pDino.IsInjured || !m_pDino.IsActive || MaxIdleTime < 3) return;
        if (!HasRoomToStretch) m_pDino.Face(m_pDino.Cage._CageRoot.Position);
        switch (Dice.Value)
        {
            case < 0.3f: m_pDino._Animator.Stand("eat"); break;
            case < 0.55f when MaxIdleTime >= 7: m_pDino._Animator.Stand("sleep"); break;
            case < 0.45f: m_pDino._Animator.Perform("happy", quiet: true); break;
            case > 0.92f: m_pDino._Animator.Perform("roar"); break;
        }
    }
}
