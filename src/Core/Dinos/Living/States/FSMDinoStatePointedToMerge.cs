namespace Kroxy.Dinos;

/// <summary>An equal is held over the dinosaur, which glows and hops toward it until the two are merged or parted.</summary>
public sealed class FSMDinoStatePointedToMerge(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    const float HopSeconds = 0.38f, HopHeight = 0.32f, LookUp = 12;

    ParticleSystem? m_pFxPreConnect;
    float m_fTimer;

    public override void Enter()
    {
        m_fTimer = 0;
        m_pDino._Animator.Hold("dance_1");
        var middle = m_pDino.Position + new Vector2(0, m_pDino.SpriteSize);
        m_pFxPreConnect = m_pDino.ParkManager._FXPreMergeTemplate.Instantiate(m_pDino.Object.Parent, middle);

        // Paled, or a green species' rings would vanish on the lawn and a blue one's in the tank.
        m_pFxPreConnect.StartColor = Color.Lerp(m_pDino.DinoData._CombineFXColor, Color.White, 0.7f);
        m_pFxPreConnect.Transform.Scale = new(m_pDino._Posture.Girth * 0.85f);
    }

    public override void Update(float deltaTime)
    {
        m_fTimer += deltaTime;
        float height = MathF.Abs(MathF.Sin(MathF.PI * m_fTimer / HopSeconds));
        (m_pDino._Posture.Hop, m_pDino._Posture.Pitch) = (HopHeight * m_pDino._Posture.Girth * height, LookUp * height);
        if (m_pDino.Cage.CarriedDino is { } held) m_pDino.Face(held.Position);
    }

    public override void Exit()
    {
        (m_pDino._Posture.Hop, m_pDino._Posture.Pitch) = (0, 0);
        m_pFxPreConnect?.Dismiss();
        m_pFxPreConnect = null;
    }

    public override void OnObjectBecameDisabled() => m_pDino.SelectedToMerge = false;
}
