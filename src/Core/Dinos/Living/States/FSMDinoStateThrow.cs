namespace Kroxy.Dinos;

/// <summary>The dinosaur flies straight up from the hand and falls back on its shadow, to the fright of its cage-mates.</summary>
public sealed class FSMDinoStateThrow(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    float m_fInitHeight, m_fLaunchSpeed, m_fTime;

    DinoStateSettingsThrow Settings => m_pDino._StateThrow;
    Transform Root => m_pDino._DinoRoot;

    /// <summary>The flick is the last way of the pointer as a share of the screen's height.</summary>
    public void Launch(float flick) =>
        m_fLaunchSpeed = Math.Clamp(flick * Settings._VelocityMultiplier, 0, Settings._MaxVelocity);

    public override void Enter()
    {
        (m_fInitHeight, m_fTime, m_pDino._Posture.Lift) = (m_pDino._Posture.Lift, 0, 0);
        Root.LocalPosition = new(0, m_fInitHeight);
        m_pDino._Animator.Hold("thrown");
        KroxySfxManager.PlayOnceSfx(Settings._SfxThrow);
    }

    public override void Update(float deltaTime)
    {
        m_fTime += deltaTime;
        float height = m_fInitHeight + m_fLaunchSpeed * m_fTime - 0.5f * Settings._Gravity * m_fTime * m_fTime;
        bool goingUp = m_fLaunchSpeed > Settings._Gravity * m_fTime;
        var shape = goingUp ? Settings._DinoSpriteScaleMultiplier : Vector2.One;
        Root.LocalPosition = new(0, MathF.Max(height, 0));
        Root.Scale = Maths.MoveTowards(Root.Scale, shape, Settings._DinoSpriteScaleSpeed * deltaTime);
        if (!goingUp && height <= Settings._GroundPosition) HitTheGround();
    }

    public override void Exit() => (Root.LocalPosition, Root.Scale) = (Vector2.Zero, Vector2.One);
    public override void OnObjectBecameDisabled() => m_pFSM.Change<FSMDinoStateDropped>();

    void HitTheGround()
    {
        m_pFSM.Change<FSMDinoStateDropped>();
        m_pDino._Posture.Land();
        m_pDino._Animator.PlaySound(Settings._SfxLand);
        m_pDino.Cage.EvThrewDinoHitTheGround(m_pDino);
    }
}
