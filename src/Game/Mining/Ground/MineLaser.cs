namespace Kroxy.Mining;

/// <summary>Stands beside a grid that has its trigger, and then cuts through a row as far as the first rock.</summary>
public sealed class MineLaser : Component
{
    public MineGrid _Grid = null!;
    public GameEvent _TriggerLaserInitialized = null!, _TriggerActivated = null!;

    /// <summary>The rows in which it may stand, both included.</summary>
    public int[] _LaserMinMaxInitRowIndex = [0, 6];

    public bool _DestroyRocks;
    public float _LaserActiveTime = 1;
    public SceneObject _Gun = null!;

    /// <summary>The shot, and the thin light that shows its way until then: one unit long from the gun, and stretched.</summary>
    public SceneObject _Beam = null!, _Sight = null!;

    GridPoint m_pPlace;
    Routine? m_pShot;

    GridPoint Way => m_pPlace.X < 0 ? MineGrid.Right : MineGrid.Up;

    /// <summary>Puts it up: left of the grid it shoots along its row, below it along its column.</summary>
    public void Init(GridPoint place)
    {
        m_pPlace = place;
        _Gun.Transform.Position = _Grid.CalcCellPosition(place);
        _Gun.Transform.Rotation = place.X < 0 ? 0 : 90;
        _Beam.SetActive(false);
        _Sight.SetActive(true);
        _Gun.SetActive(true);
    }

    protected override void OnCreated()
    {
        _TriggerLaserInitialized._Actions += EvLaserTriggerInitialized;
        _TriggerActivated._Actions += EvTriggerActivated;
        _Grid.EventBuilt.Listen(this, () => _Gun.SetActive(false));
    }

    protected override void OnDestroyed()
    {
        _TriggerLaserInitialized._Actions -= EvLaserTriggerInitialized;
        _TriggerActivated._Actions -= EvTriggerActivated;
    }

    protected override void Tick()
    {
        if (_Sight.IsActive) _Sight.Transform.Scale = new(Reach() + 0.5f, 1);
    }

    void EvLaserTriggerInitialized() =>
        Init(new(-1, Math.Min(Dice.Range(_LaserMinMaxInitRowIndex[0], _LaserMinMaxInitRowIndex[1] + 1), _Grid.NumRows - 1)));

    void EvTriggerActivated()
    {
        var (place, reach) = (m_pPlace, Reach());
        _Sight.SetActive(false);
        if (reach == 0) return;
        for (int step = 0; step < reach; step++)
        {
            var cell = _Grid[place += Way]!;
            cell.Hit(EMineHit.Laser, cell);
            _Grid.Play(_Grid._Bursts._Scorch, _Grid.CalcCellPosition(place));
        }
        m_pShot?.Stop();
        m_pShot = StartRoutine(ShowBeam(length: reach + 0.5f));
    }

    /// <summary>How many cells a shot would cut.</summary>
    int Reach()
    {
        int cells = 0;
        for (var place = m_pPlace + Way; _Grid[place] is not null && !StopsAt(place); place += Way) cells++;
        return cells;
    }

    bool StopsAt(GridPoint place) => !_DestroyRocks && _Grid.Holds(place, MineItem.EType.ROCK);

    IEnumerator<Wait> ShowBeam(float length)
    {
        _Beam.Transform.Scale = new(length, 1);
        _Beam.SetActive(true);
        yield return Wait.Seconds(_LaserActiveTime);
        _Beam.SetActive(false);
    }
}
