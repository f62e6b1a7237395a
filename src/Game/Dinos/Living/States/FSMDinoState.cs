namespace Kroxy.Dinos;

/// <summary>Something a dinosaur is busy with. Points are in the coordinates of the cage's root.</summary>
public abstract class FSMDinoState(FSMDino machine, KroxyParkCageDino dino) : QelFiniteStateMachineState
{
    protected readonly FSMDino m_pFSM = machine;
    protected readonly KroxyParkCageDino m_pDino = dino;

    /// <summary>Where it is going to stand, so that its cage-mates can choose another spot.</summary>
    public virtual Vector2 Destination => m_pDino.LocalPosition;

    public virtual void EvThrewDinoHitTheGround(KroxyParkCageDino thrown) { }

    /// <summary>One frame's way toward a point; true once it stands there.</summary>
    protected bool StepTo(Vector2 target, float velocity, float deltaTime)
    {
        var from = m_pDino.LocalPosition;
        var to = m_pDino.LocalPosition = Maths.MoveTowards(from, target, velocity * deltaTime);
        m_pDino.UpdateLookDir();
        if (deltaTime > 0) m_pDino._Animator.Move(Vector2.Distance(from, to) / deltaTime);
        return to == target;
    }

    /// <summary>The same at a run, which is no faster than its legs can go.</summary>
    protected bool RunTo(Vector2 target, float velocity, float animSpeed, float deltaTime) =>
        StepTo(target, MathF.Min(velocity, m_pDino._Animator.RunSpeed * animSpeed), deltaTime);

    protected void GetPickedUp() => m_pFSM.Change<FSMDinoStateGrabbed>();

    protected void GetPickedUpUnlessInjured()
    {
        if (!m_pDino.IsInjured) GetPickedUp();
    }

    protected void FleeFrom(KroxyParkCageDino thrown)
    {
        if (thrown != m_pDino && m_pDino is { IsInjured: false, IsShown: true, IsActive: true })
            m_pFSM.Change<FSMDinoStateScared>().Init(thrown.LocalPosition);
    }

    /// <summary>Of a few random spots in an area, the one with the most room around it; a wish is tried first.</summary>
    public Vector2 RoomySpot(Rect area, Vector2? wish = null)
    {
        (Vector2 Spot, float Room) best = wish is { } first ? (first, RoomAt(first)) : (default, -1);
        for (int tries = 0; tries < 8 && best.Room < m_pDino._StateWalkingMinDinoDistance; tries++)
        {
            var spot = Dice.In(area);
            if (RoomAt(spot) is var room && room > best.Room) best = (spot, room);
        }
        return best.Spot;
    }

    float RoomAt(Vector2 spot)
    {
        if (m_pDino.Cage._BlindSpot.Contains(spot)) return 0;
        float room = float.PositiveInfinity;
        var mates = m_pDino.Cage.ActiveDinos;
        for (int i = 0; i < mates.Count; i++)
        {
            if (mates[i] == m_pDino || mates[i].FSM.State is not { } state) continue;
            room = MathF.Min(room, Vector2.Distance(spot, state.Destination));
            room = MathF.Min(room, Vector2.Distance(spot, mates[i].LocalPosition) * 1.5f);
        }
        return room;
    }
}
