namespace Kroxy.Catalogue;

/// <summary>A stretch of the timing bar, and what a hit within it is worth.</summary>
public sealed class ArenaDinoPowerRange : Asset
{
    public RangedFloat _StartEnd;

    /// <summary>The share of the dinosaur's power at the start and at the end of the stretch.</summary>
    public RangedFloat _PowerLerp;

    public Curve _PowerLerpAnim = Curve.Linear;

    /// <summary>Above 1, a hit is critical.</summary>
    public float _PowerMultiplier = 1;

    public bool _FuryAttack;
    public Color _Color = Color.White, _HitColor = Color.White;
    public string _LIDComment = "";

    /// <summary>Is repeated along the stretch.</summary>
    public Sprite _Tile = null!;

    public bool HasComment => _LIDComment != "";

    public string GetLocalizedAttackComment() => HasComment ? LocalizationManager.singleton.GetText(_LIDComment) : "";

    public float GetPowerLerp(float pathPos) => Maths.Lerp(_PowerLerp.minValue, _PowerLerp.maxValue,
        _PowerLerpAnim.Evaluate(Maths.InverseLerp(_StartEnd.minValue, _StartEnd.maxValue, pathPos)));
}

/// <summary>A whole timing bar, from start to end.</summary>
public sealed class ArenaDinoPowerRangeContainer : Asset
{
    public ArenaDinoPowerRange[] _PowerRanges = [];

    /// <summary>Applies when the marker runs out at the end.</summary>
    public ArenaDinoPowerRange _PowerRangeTop = null!;

    public float BestMultiplier => _PowerRanges.Max(range => range._PowerMultiplier);

    /// <summary>A border belongs to the earlier range; a gap to none.</summary>
    public ArenaDinoPowerRange? GetPowerRange(float pathPos)
    {
        if (pathPos >= 1) return _PowerRangeTop;
        foreach (var range in _PowerRanges)
            if (range._StartEnd.Contains(pathPos)) return range;
        return null;
    }
}
