namespace Kroxy.Superminer;

/// <summary>The miner: every movement costs him fuel, and every blow wears his drill by the hardness of what he hits.</summary>
public sealed class SuperminerPlayerMiner : SuperminerPlayer
{
    public int _InitFuel = 100, _InitDrillDurability = 100, _FuelPerCellMovement = 2;
    public SuperminerGauge _Fuel = null!, _Drill = null!;

    public int Fuel
    {
        get;
        private set => _Fuel.Show(field = value, _InitFuel);
    }

    public int DrillDurability
    {
        get;
        private set => _Drill.Show(field = value, _InitDrillDurability);
    }

    public override bool CanPlay => Fuel >= Math.Max(1, FuelCost) && DrillDurability > 0;

    /// <summary>What is before him is giving way.</summary>
    public bool IsAtWork => !IsMoving && Grid.IsBeingDug(TargetCellPosition);

    /// <summary>Gas and plungers all around shut him in: he could never use up what he has.</summary>
    public override bool HasWork
    {
        get
        {
            foreach (var side in MineGrid.Sides)
                if (Grid[Place + side] is { } cell && GivesWay(cell)) return true;
            return false;
        }
    }

    int FuelCost => SuperminerSettings.FuelCost.ValueOr(_FuelPerCellMovement);

    public override void Pay(MinePiece piece) => DrillDurability -= Math.Max(0, piece._Durability);

    public override void Refill() => (Fuel, DrillDurability) = (_InitFuel, _InitDrillDurability);

    public override bool IsBusyToward(GridPoint direction) => IsMoving || Grid.IsBeingDug(Place + direction);

    protected override void Act(GridPoint direction)
    {
        if (CanPlay) base.Act(direction);
    }

    // The walk that took his last fuel still ends in its blow.
    protected override void HitCell(GridPoint place)
    {
        if (DrillDurability > 0) Grid[place]!.Hit(EMineHit.Miner, this);
    }

    protected override void EvStartMoving()
    {
        Fuel -= FuelCost;
        base.EvStartMoving();
    }

    /// <summary>He walks into free cells, digs ground and rocks, and lights a stick or opens a container when that is tapped.</summary>
    static bool GivesWay(MineCell cell) => cell.Type != MineCellType.EMPTY || cell.NumItems == 0 || cell.HasItemType(EType.ROCK)
        || cell.HasItemType(EType.CONTAINER) || cell.Find<MineItem_Dynamite>() is not null;
}
