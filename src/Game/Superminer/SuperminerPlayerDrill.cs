using static Kroxy.Mining.MineGrid;

namespace Kroxy.Superminer;

/// <summary>
/// The drill on its rope: it climbs in its shaft for nothing, and each shot to a side wears its laser, except at dynamite.
/// </summary>
public sealed class SuperminerPlayerDrill : SuperminerPlayer
{
    public SuperminerGauge _Laser = null!;

    /// <summary>Reaches to the right of its object, as far as it is wide.</summary>
    public Image _LineLaser = null!;

    public AudioClip? _SfxLaser;

    /// <summary>How long the beam stays.</summary>
    public float _DelayHitHideTime = 0.25f;

    Routine? m_enumUpdateLaser;

    public int LaserDurability
    {
        get;
        private set => _Laser.Show(field = value, SuperminerSettings.InitLaser.Value);
    }

    public override bool CanPlay => LaserDurability > 0;

    /// <summary>The row of its shaft on which the player keeps a finger.</summary>
    public int? HeldRow { get; set; }

    /// <summary>A tap on a stick or a container costs it nothing.</summary>
    public override void Pay(MinePiece piece) { }

    public override void Refill() => LaserDurability = SuperminerSettings.InitLaser.Value;

    public override void Init(GridPoint place, MineGrid grid)
    {
        base.Init(place, grid);
        _LineLaser.Object.SetActive(false);
    }

    // The drill never leaves its shaft.
    public override void MoveTowardCell(GridPoint place)
    {
        if (place.X == Place.X) base.MoveTowardCell(place);
        else FireLaser(Heading(Place, place));
    }

    public override bool IsBusyToward(GridPoint direction) => IsMoving || (direction.X != 0 && _LineLaser.Object.IsActiveSelf);

    /// <summary>Takes the next step toward the held row, and forgets all other wishes; false if there is none to take.</summary>
    public bool Climb()
    {
        var direction = Heading(Place, Place with { Y = HeldRow ?? Place.Y });
        if (!Grid.IsEmptyCell(Place + direction)) return false;
        m_vCachedMoveDirection.Clear();
        Move(direction);
        return true;
    }

    protected override void OnCreated() => SuperminerSettings.InitLaser.EventChanged.Listen(this, Refill);

    protected override void Act(GridPoint direction)
    {
        if (direction.X == 0) base.Act(direction);
        else FireLaser(direction);
    }

    protected override void EvEndMoving()
    {
        Climb();
        base.EvEndMoving();
    }

    void FireLaser(GridPoint direction)
    {
        if (!CanPlay) return;
        var target = Place;
        while (Grid[target + direction] is not null && (target == Place || Grid.IsEmptyCell(target))) target += direction;

        if (!Grid.Holds(target, EType.DYNAMITE)) LaserDurability--;   // nor does a shot light it
        RotateTowards(direction);
        m_enumUpdateLaser?.Stop();
        m_enumUpdateLaser = StartRoutine(ShowBeam(direction, Math.Abs(target.X - Place.X)));
        Grid[target]!.Hit(EMineHit.Drill, this);
    }

    IEnumerator<Wait> ShowBeam(GridPoint direction, int cells)
    {
        const float PixelsPerCell = 100;
        var beam = _LineLaser.Transform;
        (beam.Rotation, beam.Size) = (direction == Left ? 180 : 0, beam.Size with { X = Math.Max(0.5f, cells) * PixelsPerCell });
        _LineLaser.Object.SetActive(true);
        KroxySfxManager.PlayOnceSfx(_SfxLaser);
        Show("Shot");
        yield return Easing.Over(_DelayHitHideTime, share => _LineLaser.Alpha = 1 - share * share * share);
        _LineLaser.Object.SetActive(false);
    }
}
