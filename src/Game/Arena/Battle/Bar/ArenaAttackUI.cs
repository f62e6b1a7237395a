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
    public float _DelayToStartMarker = 0.25f;

    ArenaDinoPowerRangeContainer m_pRanges = null!;
    ArenaDinoSettings m_pSettings = null!;
    int m_nActiveLineIndex;

    public bool AreValuesFlying => Array.Exists(_AttackSlots, static line => line.IsFlying);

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

    public void Hide()
    {
        _Marker.StopMoving();
        _InOut.StartTransitionOut();
    }

    public void Activate(int line)
    {
        _AttackSlots[m_nActiveLineIndex = line].Activate();
        _Marker.StartMoving(_DelayToStartMarker, m_pSettings, line, _AttackSlots[line]);
    }

    /// <summary>The one in which the player has just seen the marker; none while that stands.</summary>
    public ArenaDinoPowerRange? GetCurrentPowerRange() => _Marker.IsMoving ? m_pRanges.GetPowerRange(_Marker.SeenPathPos) : null;

    public void ShowHit(ArenaHitData hit, int most, float pathPos) =>
        _AttackSlots[m_nActiveLineIndex].ShowHit(hit, most, pathPos, m_pRanges.GetPowerRange(pathPos)!._HitColor);

    /// <summary>The bubbles of the lines fly to the dinosaur. The marks stay, to tell how the numbers came about.</summary>
    public void FlyValues(IReadOnlyList<ArenaHitData> lines, SceneObject power, SceneObject defense)
    {
        _Marker.Object.SetActive(false);
        for (int i = 0; i < lines.Count; i++)
            if (lines[i] is { _HitValue: > 0, _AttackType: var kind })
                _AttackSlots[i].FlyTo(Screen.PointOf(kind == ArenaHitData.EAttackType.DAMAGE ? power : defense));
    }
}
