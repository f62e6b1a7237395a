namespace Kroxy.Mining;

/// <summary>Ground that can be dug, blasted or cut away. Plain sand cracks under a rock or water; a treasure holds.</summary>
public class MineCell_Sand : MineCell, IPointerDown, IPointerShape
{
    public PointerShape Shape => Grid.Rules.HasAvatar || IsDigging ? PointerShape.Arrow : PointerShape.Hand;

    /// <summary>Each of its pictures also comes mirrored.</summary>
    public override void Init(GridPoint place, MineGrid grid)
    {
        base.Init(place, grid);
        if (Dice.Chance(0.5f)) _Picture!.Object.Parent!.Transform.Scale = new(-1, 1);
    }

    public void OnPointerDown(Pointer pointer)
    {
        if (!Grid.Rules.HasAvatar) TryDig();
    }

    public override void Hit(EMineHit kind, MinePiece source)
    {
        if (kind == EMineHit.Item) EvHitByItem((MineItem_Moving)source);
        else if (kind == EMineHit.Miner) EvHitBySuperminer();
        else DestroyCell();
    }

    protected internal override void EvDiggingCompleted() => DestroyCell();

    protected virtual void EvHitByItem(MineItem_Moving item)
    {
        bool byRock = item.Type == MineItem.EType.ROCK && Grid.Rules.SandHitByRockBecameWeak;
        if (Type != MineCellType.SAND || !byRock && item.Type != MineItem.EType.WATER) return;
        if (IsDigging)
        {
            DestroyCell();
            return;
        }
        Grid.ReplaceCell(MineCellType.SAND_WEAK, Place);
        if (byRock) Grid.Play(Grid._Bursts._FXHitByOneRock, Transform.Position);
    }

    protected virtual void DestroyCell()
    {
        Grid.Play(Grid._Bursts._DugOut, Transform.Position);
        if (Type.HoldsPile) Grid.Play(Grid._Bursts._Treasure, Transform.Position);
        Grid.DestroyCell(this);
    }

    void EvHitBySuperminer()
    {
        if (IsDigging) return;   // a hasty second blow costs nothing
        StartDigging();
        Grid.EventUsedTool.FastInvoke(this);
    }
}

/// <summary>Cracked ground, which gives way under a rock, a stick or water.</summary>
public sealed class MineCell_SandWeak : MineCell_Sand
{
    public float _VelocityRockHitMuliplier = 0.1f;

    protected override void EvHitByItem(MineItem_Moving item)
    {
        if (item.Type is not (MineItem.EType.ROCK or MineItem.EType.DYNAMITE or MineItem.EType.WATER)) return;
        item.CurrentVelocity *= _VelocityRockHitMuliplier;
        DestroyCell();
    }
}
