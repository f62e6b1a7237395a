namespace Kroxy.Arena;

/// <summary>The timing bar: one line for each attack of the round, and the marker that runs on them in turn.</summary>
public sealed class ArenaAttackUI : Component
{
    public ObjectInOutGroup _InOut = null!;
    public ArenaAttackLine[] _AttackSlots = [];
    public ArenaAttackUIMarker _Marker = null!;

    /// <summary>The more lines share the room, the smaller each is; their length on the screen stays.</summary>
    public float[] _LineScales = [];

    public Vector2 _LineSize;
    public float _DelayToStartMarker = 0.25f, _FlightSeconds = 0.45f;

    ArenaDinoPowerRangeContainer m_pRanges = null!;
    ArenaDinoSettings m_pSettings = null!;
    int m_nActiveLineIndex;

    public float PathPos => _Marker.CurrentPathPos;

    public void Init(ArenaDino dino)
    {
        (m_pRanges, m_pSettings, int numAttacks) = (dino.PowerRanges, dino.ArenaSettings, dino.NumAttacksPerRound);
        _InOut.StartTransitionIn();
        float scale = _LineScales[numAttacks - 1];
        for (int i = 0; i < _AttackSlots.Length; i++)
        {
            var line = _AttackSlots[i];
            line.Object.SetActive(i < numAttacks);
            line.Init(dino.ArenaDinoLevelSettings);
            (line.Transform.Scale, line.Transform.Size) = (new(scale), _LineSize with { X = _LineSize.X / scale });
            line.Transform.AnchoredPosition = new(0, ((numAttacks - 1) / 2f - i) * _LineSize.Y * scale);
        }
        _Marker.Object.SetActive(false);
    }

    public void Hide() => _InOut.StartTransitionOut();

    public void Activate(int line)
    {
        _AttackSlots[m_nActiveLineIndex = line]._Activated.StartTransitionIn();
        _Marker.StartMoving(_DelayToStartMarker, m_pSettings, line, _AttackSlots[line]);
    }

    /// <summary>None while the marker stands.</summary>
    public ArenaDinoPowerRange? GetCurrentPowerRange() => _Marker.IsMoving ? m_pRanges.GetPowerRange(PathPos) : null;

    public void ShowHit(ArenaHitData hit, int most) =>
        _AttackSlots[m_nActiveLineIndex].ShowHit(hit, most, PathPos, m_pRanges.GetPowerRange(PathPos)!._HitColor);

    /// <summary>The bubbles of the lines fly to the dinosaur. The marks stay, to tell how the numbers came about.</summary>
    public IEnumerator<Wait> FlyValues(IReadOnlyList<ArenaHitData> lines, SceneObject power, SceneObject defense)
    {
        _Marker.Object.SetActive(false);
        var flights = lines.Index().Where(line => line.Item.HitValue > 0).Select(line => (
            Bubble: _AttackSlots[line.Index]._Bubble,
            From: _AttackSlots[line.Index]._Bubble.Transform.Position,
            To: Screen.PointOf(line.Item.AttackType == ArenaHitData.EAttackType.DAMAGE ? power : defense))).ToArray();
        if (flights.Length == 0) yield break;

        yield return Easing.Over(_FlightSeconds, share =>
        {
            var arc = new Vector2(share * share, Maths.SmoothStep(share));
            foreach (var (bubble, from, to) in flights) bubble.Transform.Position = from + (to - from) * arc;
        });
        foreach (var (bubble, _, _) in flights) bubble.SetStateOut();
    }
}
