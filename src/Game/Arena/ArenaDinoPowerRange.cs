namespace Kroxy.Arena;

/// <summary>A stretch of the timing bar, and what a hit within it is worth.</summary>
public sealed class ArenaDinoPowerRange : Asset
{
    public RangedFloat _StartEnd;
    public RangedFloat _PowerLerp;
    public float _PowerMultiplier = 1;
    public bool _FuryAttack;
    public Color _Color = Color.White;
    public string _LIDComment = "";
}

/// <summary>A whole timing bar, from bottom to top.</summary>
public sealed class ArenaDinoPowerRangeContainer : Asset
{
    public ArenaDinoPowerRange[] _PowerRanges = [];

    /// <summary>Applies when the marker runs out at the top.</summary>
    public ArenaDinoPowerRange _PowerRangeTop = null!;
}
