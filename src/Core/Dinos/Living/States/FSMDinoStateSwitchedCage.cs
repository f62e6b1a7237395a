/*
 * Keeps a dinosaur walking between random spots of a cage that is not its own, and takes it back
 * once tapped. Init moves it over and picks the first spot; from then on Update either walks or
 * shrinks. The input hold taken in OnPointerDown doubles as the flag for shrinking, and
 * ReturnToCage clears it. The way back relies on m_pDino.Cage still being the home cage during the
 * visit.
 */
namespace Kroxy.Dinos;

/// <summary>The dinosaur strolls through another species' cage, until a tap shrinks it away and sends it home.</summary>
public sealed class FSMDinoStateSwitchedCage(FSMDino machine, KroxyParkCageDino dino) : FSMDinoState(machine, dino)
{
    const float ShrinkSeconds = 0.35f;

    public static QelEvent<KroxyParkCageDino> EventPressed;

    Vector2 m_vTarget, m_vInitScale;
    float m_fVelocity, m_fShrunk;

    /// <summary>Held from the tap until it is home.</summary>
    IDisposable? m_pInputHold;

    public KroxyParkCell_Cage SwitchedCage { get; private set; } = null!;

    public void Init(KroxyParkCell_Cage visited)
    {
        (SwitchedCage, m_vInitScale, m_fShrunk) = (visited, m_pDino.LocalScale, 0);
        m_pDino.Cage.RemoveDino(m_pDino, destroy: false);
        AppearIn(visited);
        InitTarget();
    }

    public void ReturnToCage()
    {
        LetGoOfInput();
        m_pDino.Cage.AddDino(m_pDino);
        m_pDino.LocalScale = m_vInitScale;
        AppearIn(m_pDino.Cage);
    }

    public override void Update(float deltaTime)
    {
        if (m_pInputHold is not null) Shrink(deltaTime);
        else if (StepTo(m_vTarget, m_fVelocity, deltaTime)) InitTarget();
    }

    public override void OnPointerDown()
    {
        if (m_pInputHold is not null) return;
        m_pInputHold = KroxyGameInput.Hold(m_pDino);
        m_pDino._Animator.Hold("thrown");
        EventPressed.FastInvoke(m_pDino);
    }

    /// <summary>A sleeping cage stands still, and the player must not be left waiting for a dinosaur to shrink there.</summary>
    public override void OnObjectBecameDisabled()
    {
        // Passing the whole duration adds a full 1 to m_fShrunk, so this one call ends the
        // shrinking. It is deferred, and Shrink checks the hold again in case the state has been
        // left by then.
        if (m_pInputHold is not null && m_pDino.IsAlive) m_pDino.CallAfter(0, () => Shrink(ShrinkSeconds));
    }

    public override void Exit() => LetGoOfInput();

    void Shrink(float seconds)
    {
        if (m_pInputHold is null) return;
        m_fShrunk += seconds / ShrinkSeconds;
        m_pDino.LocalScale = m_vInitScale * (1 - Easing.Quartic.EaseInOut(Maths.Clamp01(m_fShrunk), 1));
        if (m_fShrunk < 1) return;
        // Home comes first, so that the capture is reported with the dinosaur back in its own cage
        // at full size.
        ReturnToCage();
        m_pDino.EvDinoSwitchedCageCaptured();
    }

    void LetGoOfInput()
    {
        m_pInputHold?.Dispose();
        m_pInputHold = null;
    }

    void AppearIn(KroxyParkCell_Cage cage)
    {
        m_pDino.Object.SetParent(cage._CageRoot.Object, keepWorldPlace: false);
        m_pDino.LocalPosition = Dice.In(m_pDino.WalkingAreaIn(cage));
        m_pDino.Face(cage._CageRoot.Position);
    }

    void InitTarget()
    {
        var (from, area) = (m_pDino.LocalPosition, m_pDino.WalkingAreaIn(SwitchedCage));
        var way = Dice.In(area) - from;
        // A short way is stretched to the minimum: 0.3 becomes 1 in the same direction if the
        // minimum is 1. The clamp comes last, so a spot near the edge may still be closer.
        m_vTarget = area.Clamp(from + Maths.Direction(way) * MathF.Max(way.Length(), m_pDino._StateWalkingMinDist));
        m_fVelocity = m_pDino._StateWalkingVelocity * Dice.Range(8, 13) / 10;
    }
}
