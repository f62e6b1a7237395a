namespace Kroxy.Mining;

/// <summary>Cracks the sand it lands on, passes a push on to the next rock, and yields to no shovel.</summary>
public class MineItem_Rock : MineItem_Moving
{
    public float _ExplosionHitSpeed = 5;

    /// <summary>For each of its sprites: whole, and ever more cracked.</summary>
    public Sprite[][] _Cracks = [];

    public override EType Type => EType.ROCK;

    bool IsOnTheCrushers => Place.Y == 0 && Grid.Rules.RockHitBottomDestroyed;

    public override void Hit(EMineHit kind, MinePiece source)
    {
        if (kind is EMineHit.Radar or EMineHit.Laser) Crush();
        else if (IsMoving) return;
        else if (kind == EMineHit.Miner) TryDig();
        else if (kind == EMineHit.Blast) EvHitByExplosion(Heading(source.Place, Place));
        else if (kind == EMineHit.Item && source is MineItem_Rock rock) EvHitByRock(rock, Heading(rock.Place, Place));
    }

    public void Crush()
    {
        if (IsDestroyed) return;
        Grid.Play(Grid._Bursts._FxDestroyedHitBottom[Variant], Transform.Position);
        DestroyItem();
        Grid.EventRockDestroyed.FastInvoke(this);
    }

    /// <summary>Shows how near it is to breaking, from 0 to 1.</summary>
    protected void ShowWear(float wear) => _Picture!.Sprite = _Cracks[Variant][(int)(wear * 0.999f * _Cracks[Variant].Length)];

    protected internal override void EvDigging(float progress) => ShowWear(progress);
    protected internal override void EvDiggingCompleted() => Crush();

    protected override void EvMovingDownCompleted()
    {
        base.EvMovingDownCompleted();
        if (IsOnTheCrushers && !IsMoving) Crush();
    }

    void EvHitByRock(MineItem_Rock rock, GridPoint way)
    {
        if (IsOnTheCrushers && rock.Place.Y > 0) Crush();
        else if (CanBePushed(way))
        {
            (CurrentVelocity, rock.CurrentVelocity) = (rock.CurrentVelocity, default);
            Push(way);
        }
    }

    void EvHitByExplosion(GridPoint way)
    {
        if (!Grid.Rules.BlastPushesRocks || !CanBePushed(way)) return;
        CurrentVelocity = new Vector2(way.X, way.Y) * _ExplosionHitSpeed;
        Push(way);
    }

    // A hit from its own cell has no direction.
    bool CanBePushed(GridPoint way) => way != default && Grid[Place + way] is not null;

    void Push(GridPoint way)
    {
        if (CheckCanMoveToCell(Place + way, way)) MoveToCell(Place + way);
        else Bump(Place + way);
    }
}
