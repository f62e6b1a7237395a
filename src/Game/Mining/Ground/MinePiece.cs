namespace Kroxy.Mining;

/// <summary>A cell of the grid or a thing in one. Either can be hit, be dug, and wait for its turn in a chain.</summary>
public abstract class MinePiece : Component
{
    /// <summary>The looks of the piece, of which it shows one.</summary>
    public Sprite[] _Sprites = [];

    public SpriteRenderer? _Picture;

    /// <summary>May know "Dig", "Armed", "Rattle", "Tremble", "Fall", "Rise", "Left", "Right" and "Land".</summary>
    public ClipPlayer? _Motion;

    public Template<MineDigging>? _DiggingTemplate;
    public float _TimeDigging = 3;

    /// <summary>The wear that digging it costs the miner.</summary>
    public int _Durability = 1;

    public float _DelayTimeChainExplosion = 0.1f;

    MineDigging? m_pDigging;

    public MineGrid Grid { get; private set; } = null!;

    /// <summary>For a thing on its way, the cell that it has not quite left.</summary>
    public GridPoint Place { get; protected set; }

    public bool IsDestroyed { get; private set; }
    public bool IsDigging => m_pDigging is not null;

    /// <summary>The piece goes off in a moment, whatever else hits it.</summary>
    public bool IsArmed { get; private set; }

    /// <summary>Which of its sprites it shows.</summary>
    protected int Variant { get; private set; }

    public virtual void Init(GridPoint place, MineGrid grid)
    {
        (Place, Grid, IsDestroyed) = (place, grid, false);
        Transform.Position = grid.CalcCellPosition(place);
        if (_Sprites.Length > 0) _Picture!.Sprite = _Sprites[Variant = Dice.Range(0, _Sprites.Length)];
    }

    /// <summary>The source tells from which side the hit comes.</summary>
    public abstract void Hit(EMineHit kind, MinePiece source);

    /// <summary>Removes its object. The grid calls it, also when it is cleared: nothing may be set off or counted here.</summary>
    public virtual void Dispose() => Destroy(Object);

    /// <summary>Takes it out of play.</summary>
    internal virtual void Retire()
    {
        IsDestroyed = true;
        StopDigging();
        StopAllRoutines();
        Grid.Armed.Remove(this);
        Dispose();
    }

    internal void Show(string clip)
    {
        if (_Motion?.Find(clip) is { } known) _Motion.Play(known);
    }

    /// <summary>The dig has come so far, from 0 to 1.</summary>
    protected internal virtual void EvDigging(float progress) { }

    protected internal virtual void EvDiggingCompleted() { }

    /// <summary>Begins the one dig that it takes, if there is something to dig with.</summary>
    protected void TryDig()
    {
        if (IsDigging || IsDestroyed) return;
        if (!Grid.CanDig())
        {
            Grid.EventPressedButNoTools.FastInvoke(this);
            return;
        }
        StartDigging();
        Grid.EventUsedTool.FastInvoke(this);
    }

    protected void StartDigging()
    {
        if (IsDigging) return;
        m_pDigging = _DiggingTemplate!.Instantiate(Object);
        m_pDigging.Init(this);
        Grid.Digging.Add(this);
        Show("Dig");
    }

    protected void StopDigging()
    {
        Destroy(m_pDigging?.Object);
        m_pDigging = null;
        Grid.Digging.Remove(this);
    }

    /// <summary>Lets it go off after a wait, unless it is counting down already.</summary>
    protected void Arm(Wait fuse, Action goOff)
    {
        if (IsArmed) return;
        IsArmed = true;
        Grid.Armed.Add(this);
        Show("Armed");
        StartRoutine(Burn());

        IEnumerator<Wait> Burn()
        {
            yield return fuse;
            goOff();
        }
    }
}
