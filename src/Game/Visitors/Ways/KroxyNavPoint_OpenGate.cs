namespace Kroxy.Visitors;

/// <summary>The head of the queue at the closed gate; the queue winds upward from here.</summary>
public sealed class KroxyNavPoint_OpenGate : KroxyNavPoint, IHumanStop
{
    /// <summary>How far to the side the curve's 0 and 1 lie.</summary>
    public Vector2 _SpawnRangeX;

    public float _QueueDistance = 5;
    public int _MaxNumHumansInQueue = 30;
    public Curve _QueueCurve = Curve.EaseInOut;

    readonly List<KroxyHuman> m_vWaitingHumans = [];

    public int NumWaitingHumans => m_vWaitingHumans.Count;

    /// <summary>The next free place; those for whom there is none crowd at the far end.</summary>
    public override Vector2 PositionForHuman
    {
        get
        {
            float share = (float)NumWaitingHumans / _MaxNumHumansInQueue;
            float side = share < 1 ? _QueueCurve.Evaluate(share) : Dice.Value;
            return Position + new Vector2(Maths.Lerp(_SpawnRangeX.X, _SpawnRangeX.Y, side), _QueueDistance * MathF.Min(share, 1));
        }
    }

    public void ProcessHuman(KroxyHuman human)
    {
        human.ProcessNavPoint(this);
        if (human.CurrentState is FSMHumanStateOpenGate) m_vWaitingHumans.Add(human);
    }

    internal void Leave(KroxyHuman human) => m_vWaitingHumans.Remove(human);
}
