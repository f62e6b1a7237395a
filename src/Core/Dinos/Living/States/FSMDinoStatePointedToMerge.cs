namespace Kroxy.Dinos;

/// <summary>An equal is held over the dinosaur, which glows and dances on the spot until the two are merged or parted.</summary>
public sealed class FSMDinoStatePointedToMerge(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    ParticleSystem? m_pFxPreConnect;

    public override void Enter()
    {
        m_pDino._Animator.Hold("dance_1");
        var middle = m_pDino.Position + new Vector2(0, m_pDino.SpriteSize);
        m_pFxPreConnect = m_pDino.ParkManager._FXPreMergeTemplate.Instantiate(m_pDino.Object.Parent, middle);

        // Paled, or a green species' rings would vanish on the lawn and a blue one's in the tank.
        m_pFxPreConnect.StartColor = Color.Lerp(m_pDino.DinoData._CombineFXColor, Color.White, 0.7f);
        m_pFxPreConnect.Transform.Scale = new(m_pDino._Posture.Girth * 0.85f);
    }

    public override void Exit()
    {
        m_pFxPreConnect?.Dismiss();
        m_pFxPreConnect = null;
    }

    public override void OnObjectBecameDisabled() => m_pDino.SelectedToMerge = false;
}
