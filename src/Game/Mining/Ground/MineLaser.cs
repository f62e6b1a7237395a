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

    /// <summary>Begins at the gun, and is one unit long until it is stretched.</summary>
    public SceneObject _Beam = null!;

    GridPoint m_pPlace;
    Routine? m_pShot;

    /// <summary>Puts it up: left of the grid it shoots along its row, below it along its column.</summary>
    public void Init(GridPoint place)
    {
        m_pPlace = place;
        _Gun.Transform.Position = _Grid.CalcCellPosition(place);
        _Gun.Transform.Rotation = place.X < 0 ? 0 : 90;
        _Beam.SetActive(false);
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

    void EvLaserTriggerInitialized() =>
        Init(new(-1, Math.Min(Dice.Range(_LaserMinMaxInitRowIndex[0], _LaserMinMaxInitRowIndex[1] + 1), _Grid.NumRows - 1)));

    void EvTriggerActivated()
    {
        var way = m_pPlace.X < 0 ? MineGrid.Right : MineGrid.Up;
        List<GridPoint> reached = [];
        for (var place = m_pPlace + way; _Grid[place] is not null && !StopsAt(place); place += way) reached.Add(place);
        if (reached.Count == 0) return;
        foreach (var place in reached)
        {
            var cell = _Grid[place]!;
            cell.Hit(EMineHit.Laser, cell);
            _Grid.Play(_Grid._Bursts._Scorch, _Grid.CalcCellPosition(place));
        }
        m_pShot?.Stop();
        m_pShot = StartRoutine(ShowBeam(length: reached.Count + 0.5f));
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
