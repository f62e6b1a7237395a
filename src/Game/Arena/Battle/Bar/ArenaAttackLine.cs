namespace Kroxy.Arena;

/// <summary>One line of the timing bar: its ranges, the marks of the taps on it, and the bubble with what it is worth.</summary>
public sealed class ArenaAttackLine : Component
{
    public ArenaRangeStrip _Ranges = null!;

    /// <summary>Lies over what the marker has passed.</summary>
    public Image _Fill = null!;

    public Color _InitFillLineColor = Color.White;
    public ObjectInOutGroup _Activated = null!;

    /// <summary>As many as a line can take taps.</summary>
    public ObjectInOutGroup[] _HitMarkers = [];

    /// <summary>Says in the empty bubble's place how many taps the line takes, if that is more than one.</summary>
    public Text _NumHits = null!;

    public ObjectInOutGroup _Bubble = null!;
    public Image _AttackTypeIcon = null!;
    public Sprite _AttackTypeIconDamage = null!, _AttackTypeIconDefense = null!;
    public Text _CollectedPowerValue = null!;
    public float _CollectedPowerInitScale = 1, _CollectedPowerMaxScale = 1;

    int m_nHits;

    public Vector2 PointAt(float pathPos) => _Ranges.Transform.ToWorld(_Ranges.Transform.Rect.At(new(pathPos, 0.5f)));

    /// <summary>Leaves only the ranges, in the shade.</summary>
    public void Init(ArenaDinoSettings.LevelSettings level)
    {
        _Ranges._Ranges = level._PowerRanges;
        _NumHits.Set(level._NumHitsPerAttack, "×0");
        _NumHits.Enabled = level._NumHitsPerAttack > 1;
        (m_nHits, _Fill.Fill, _Fill.Color) = (0, 0, _InitFillLineColor);
        _Activated.SetStateOut();
        _Bubble.SetStateOut();
        _Bubble.Transform.AnchoredPosition = default;
        foreach (var mark in _HitMarkers) mark.SetStateOut();
    }

    public void ShowHit(ArenaHitData hit, int most, float pathPos, Color color)
    {
        var mark = _HitMarkers[m_nHits++ % _HitMarkers.Length];
        mark.Transform.Position = PointAt(pathPos);
        mark.Replay();
        _Fill.Color = color.WithAlpha(_InitFillLineColor.A);

        _Bubble.SetStateOut();
        if (hit.HitValue < 1) return;
        _CollectedPowerValue.Set(hit.HitValue);
        _AttackTypeIcon.Sprite =
            hit.AttackType == ArenaHitData.EAttackType.DAMAGE ? _AttackTypeIconDamage : _AttackTypeIconDefense;
        _AttackTypeIcon.Transform.Scale =
            new(Maths.Lerp(_CollectedPowerInitScale, _CollectedPowerMaxScale, (float)hit.HitValue / Math.Max(most, 1)));
        _Bubble.StartTransitionIn();
    }
}

/// <summary>Draws the ranges of a timing bar across its rectangle, each in whole tiles.</summary>
public sealed class ArenaRangeStrip : Renderer
{
    public ArenaDinoPowerRangeContainer? _Ranges;

    public override void Draw(DrawList list)
    {
        var whole = Transform.Rect;
        foreach (var range in _Ranges?._PowerRanges ?? [])
        {
            float left = whole.Left + range._StartEnd.minValue * whole.Width;
            float width = (range._StartEnd.maxValue - range._StartEnd.minValue) * whole.Width, drawn = range._Tile.Size.X;
            int tiles = Math.Max(1, Maths.Round(width / drawn));

            // A narrow tile loses its sides rather than its shape.
            float each = width / tiles, shown = MathF.Min(each / drawn * 1.15f, 1);
            var part = new Rect((1 - shown) / 2, 0, shown, 1);
            for (int i = 0; i < tiles; i++) list.Add(range._Tile, new(left + i * each, whole.Bottom, each, whole.Height), part);
        }
    }

    public override void ListSprites(ICollection<Sprite> sprites)
    {
        foreach (var range in _Ranges?._PowerRanges ?? []) sprites.Add(range._Tile);
    }
}
