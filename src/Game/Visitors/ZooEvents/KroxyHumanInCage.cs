/*
 * Plays a visitor in a cage from arrival to rescue. InitInCage puts it at a random spot in the
 * walking area and starts FSMHumanStateInCage, whose Update alternates waiting and strolling. A
 * tap passes from the visitor to that state, which holds the game input, shrinks the visitor,
 * moves it to its nav point and grows it back. Only then does it change to
 * FSMHumanStateHappyNewDino and raise EventAnimCollectCompleted, on which the events manager pays
 * the reward.
 */
namespace Kroxy.Visitors;

/// <summary>A visitor who has climbed in among the dinosaurs. A tap gets it out, and then it only wants to go home.</summary>
public sealed class KroxyHumanInCage : KroxyHumanAdult
{
    public static QelEvent<KroxyHumanInCage> EventPressed, EventCancelled;

    public Template? _FXCollected;
    public AudioClip? _SfxPressed;

    /// <summary>Whole seconds between two strolls, the upper bound excluded.</summary>
    public (int Min, int Max) _WaitTimeMinMax = (3, 11);

    KroxyParkCell_Cage m_pCage = null!;
    bool m_bPressed;

    /// <summary>The cage's ground, in the world.</summary>
    public Rect WalkingArea => Rect.Around(m_pCage._CageRoot.Position, 2 * m_pCage._MoveQuadSize);

    public override float TimeInPark => m_bPressed ? float.MaxValue : 0;
    /// <summary>
    /// Judged by the state and not by the tap, so the visitor still counts as an event actor while
    /// it shrinks and grows.
    /// </summary>
    public override bool IsEventActor => CurrentState is FSMHumanStateInCage;
    public override bool CanBeCalledAway => !IsEventActor;

    /// <summary>Dresses the visitor in the look of this name, if there is one.</summary>
    public void InitInCage(KroxyParkCell_Cage cage, string lookName)
    {
        // Must come first, because WalkingArea reads the cage for the starting position below and
        // for each stroll.
        m_pCage = cage;
        InitSprites(Array.Find(_SpritesContainer._Items, look => look.AssetName == lookName) ?? GenderSettings);
        Route.StandAt(cage._NavPoints[0]);
        (Route.DestPosition, Position) = (Position, Dice.In(WalkingArea));
        FSM.Change<FSMHumanStateInCage>();
        this.WhenCancelled(ZooEventsSO.eEventType.VisitorInCage, () =>
        {
            // Once tapped, the visitor stays even if the event is called off before the animation
            // ends.
            if (!m_bPressed) EventCancelled.FastInvoke(this);
        });
    }

    public override void OnPointerClick(Pointer pointer)
    {
        (m_bPressed, Interactable) = (true, false);
        _FXCollected?.Instantiate(Object.Parent, Position);
        CurrentState?.OnPointerClick();
        KroxySfxManager.PlayOnceSfx(_SfxPressed);
        EventPressed.FastInvoke(this);
    }
}

/// <summary>The visitor strolls about and waves for help; once tapped, shrinks away, and grows again before the fence.</summary>
public sealed class FSMHumanStateInCage(FSMHuman machine, KroxyHumanInCage visitor) : FSMHumanState(machine, visitor)
{
    enum EState { WAITING, HIDING, SHOWING, MOVING }

    const float HideShowTime = 0.25f;

    public static QelEvent EventAnimCollectCompleted;

    EState m_eState;
    Vector2 m_vTarget;
    float m_fTimer;
    IDisposable? m_pHold;

    public override void Enter()
    {
        m_pHuman._Figure.Pose("wave");
        Wait();
    }

    public override void Update(float deltaTime)
    {
        m_fTimer -= deltaTime;
        switch (m_eState)
        {
            case EState.WAITING when m_fTimer <= 0: (m_eState, m_vTarget) = (EState.MOVING, Dice.In(visitor.WalkingArea)); break;
            case EState.MOVING: Stroll(deltaTime); break;
            case EState.HIDING: Shrink(); break;
            case EState.SHOWING: Grow(); break;
        }
    }

    public override void OnPointerClick() =>
        (m_eState, m_fTimer, m_pHold) = (EState.HIDING, HideShowTime, KroxyGameInput.Hold(m_pHuman));

    public override void Exit() => m_pHold?.Dispose();

    void Wait() => (m_eState, m_fTimer) = (EState.WAITING, Dice.Range(visitor._WaitTimeMinMax.Min, visitor._WaitTimeMinMax.Max));

    void Stroll(float deltaTime)
    {
        m_pHuman.StepTo(Maths.MoveTowards(m_pHuman.Position, m_vTarget, m_pHuman.Speed * deltaTime));
        // The exact comparison relies on the last step landing on the target itself.
        if (m_pHuman.Position == m_vTarget) Wait();
    }

    void Shrink()
    {
        // The timer runs down from 0.25, so with 0.125 left the scale is 0.5.
        m_pHuman.Transform.Scale = new(Maths.Clamp01(m_fTimer / HideShowTime));
        if (m_fTimer > 0) return;
        (m_eState, m_fTimer) = (EState.SHOWING, HideShowTime);
        // The jump waits until the scale is 0, so that it is not seen.
        m_pHuman.Position = m_pHuman.Route.CurrentNavPoint!.PositionForHuman;
    }

    void Grow()
    {
        m_pHuman.Transform.Scale = new(1 - Maths.Clamp01(m_fTimer / HideShowTime));
        if (m_fTimer > 0) return;
        // Leaving the state before the event below is raised lets listeners find a visitor who is
        // no longer an event actor.
        m_pFSM.Change<FSMHumanStateHappyNewDino>();
        m_pHuman.ShowHumanFront();
        EventAnimCollectCompleted.FastInvoke();
    }
}
