namespace Kroxy.Mining;

/// <summary>
/// The ground of a mine: cells of one unit around its object, column 0 on the left and row 0 at the bottom.
/// It holds them and passes on what happens between them; what a hit does is up to each cell and thing.
/// </summary>
public sealed partial class MineGrid : Component
{
    public static readonly GridPoint Left = new(-1, 0), Right = new(1, 0), Down = new(0, -1), Up = new(0, 1);

    public QelEvent EventBuilt;

    /// <summary>Another cell stands at this place.</summary>
    public QelEvent<GridPoint> EventCellChanged;

    /// <summary>The last thing has left this place.</summary>
    public QelEvent<GridPoint> EventCellItemRemoved;

    public QelEvent<MineCell> EventCellDestroyed;
    public QelEvent<MinePiece> EventUsedTool, EventPressedButNoTools, EventExploded;
    public QelEvent<MineItem_Moving> EventStartMoving, EventEndMoving;
    public QelEvent<MineItem_Rock> EventRockDestroyed;

    public GasSpread _Gas = null!;
    public MineQuake _Quake = null!;
    public MineThunder _Thunder = null!;
    public MineBursts _Bursts = new();

    /// <summary>The marks of a cell in the avatar's reach, of the radar's answer, and of a bone behind thin ground.</summary>
    public Template _Frame = null!, _FxRadar = null!, _Glow = null!;

    internal readonly List<MinePiece> Digging = [], Armed = [];
    internal readonly List<MineItem_Moving> Moving = [];

    readonly List<MineItem_Moving> m_vTurns = [];
    MineCell[] m_vCells = [];
    MineGround m_pGround = null!;

    public MineRules Rules { get; private set; }

    /// <summary>Whether the player has something left to dig with.</summary>
    public Func<bool> CanDig { get; set; } = () => true;

    /// <summary>Whether nothing moves, and nothing is about to go off.</summary>
    public bool IsStill => Moving.Count == 0 && Armed.Count == 0;

    public bool IsDigging => Digging.Count > 0;

    /// <summary>A fuse burns, and nobody knows yet what the blast will lay bare.</summary>
    public bool AwaitsBlast =>
        Armed.Count > 0 || Digging.Exists(static piece => piece is MineItem_Dynamite or MineCell_SandBomb);

    public void Build(MinePlan plan, MineRules rules, MineGround ground)
    {
        Clear();
        (NumColumns, NumRows, Rules, m_pGround) = (plan.NumColumns, plan.NumRows, rules, ground);
        m_vCells = new MineCell[NumColumns * NumRows];
        List<MineItem> items = [];
        for (int i = 0; i < m_vCells.Length; i++)
        {
            var place = new GridPoint(i % NumColumns, i / NumColumns);
            if (Fill(place, plan[place]) is { } item) items.Add(item);
        }
        EventBuilt.FastInvoke();
        foreach (var item in items)
            if (!item.IsDestroyed) item.EvPlaced();
    }

    /// <summary>Removes everything without a sound.</summary>
    public void Clear()
    {
        StopAllRoutines();
        foreach (var cell in m_vCells) cell.Retire();
        (m_vCells, NumColumns, NumRows) = ([], 0, 0);
    }

    /// <summary>Puts another kind in the place of a cell and of whatever it holds. Nothing falls because of it.</summary>
    public void ReplaceCell(MineCellType kind, GridPoint place)
    {
        this[place]!.Retire();
        Fill(place, kind)?.EvPlaced();
        EventCellChanged.FastInvoke(place);
    }

    /// <summary>Brings a new thing into an open cell.</summary>
    public MineItem Release(Template<MineItem> template, GridPoint place)
    {
        var item = Make(template, place);
        item.EvPlaced();
        return item;
    }

    internal void DestroyCell(MineCell cell)
    {
        ReplaceCell(MineCellType.EMPTY, cell.Place);
        Loosen(cell.Place);
        EventCellDestroyed.FastInvoke(cell);
    }

    internal void RemoveItem(GridPoint place, MineItem item)
    {
        if (this[place] is not { } cell || !cell.RemoveItem(item)) return;
        bool isEmpty = cell.NumItems == 0;
        if (isEmpty || item is MineItem_Rock) Loosen(place);   // gas or water that stays behind bears nothing
        if (isEmpty) EventCellItemRemoved.FastInvoke(place);
    }

    /// <summary>Tells the neighbours of new room: what lies on this place can fall, what hangs under it can rise.</summary>
    internal void Loosen(GridPoint place)
    {
        this[place + Up]?.Loosen(place);
        this[place + Down]?.Loosen(place);
    }

    /// <summary>Lets the pile on a place that is being dug tremble.</summary>
    internal void Unsettle(GridPoint place)
    {
        if (!Rules.GravityActive) return;
        for (var above = place + Up; this[above]?.Find<MineItem_Moving>() is { IsWaiting: true } item; above += Up)
            item.Show("Tremble");
    }

    internal void Play(MineBursts.Burst burst, Vector2 at) => burst.Play(at, m_pGround._Dust);

    // Lower things move first, so that a pile falls as one.
    protected override void Tick()
    {
        if (Moving.Count == 0) return;
        m_vTurns.AddRange(Moving);
        m_vTurns.Sort(static (a, b) =>
            (a.DestCellPosition.Y, a.DestCellPosition.X).CompareTo((b.DestCellPosition.Y, b.DestCellPosition.X)));
        foreach (var item in m_vTurns)
            if (item.IsMoving) item.UpdateMoving(Time.Delta);
        m_vTurns.Clear();
    }

    MineItem? Fill(GridPoint place, MineCellType kind)
    {
        var item = m_pGround._Items.GetValueOrDefault(kind);
        var cell = m_pGround._Cells[item is null ? kind : MineCellType.EMPTY].Instantiate(Object);
        m_vCells[place.Y * NumColumns + place.X] = cell;
        cell.Init(place, this);
        return item is null ? null : Make(item, place);
    }

    MineItem Make(Template<MineItem> template, GridPoint place)
    {
        var item = template.Instantiate(Object);
        item.Init(place, this);
        return item;
    }
}
