namespace Kroxy.Mining;

// Which cells an explosion reaches.
public sealed partial class MineGrid
{
    const float FirstPing = 1, NextPing = 0.1f, PingInTheOpen = 2.5f;

    /// <summary>The cells just beyond a blast's reach.</summary>
    static readonly GridPoint[] Rattled =
        [new(-1, -1), new(-1, 1), new(1, -1), new(1, 1), new(-2, 0), new(2, 0), new(0, -2), new(0, 2)];

    /// <summary>The vehicle's dynamite: unlike a stick in the ground, it also hits the cell it is dropped on.</summary>
    public void DropDynamite(GridPoint place)
    {
        var target = this[place]!;
        target.Hit(EMineHit.Blast, target);
        Blast(target);
    }

    /// <summary>The vehicle's radar breaks what it is dropped on, and then marks the cells around it that hide a bone.</summary>
    public void DropRadar(GridPoint place, IEnumerable<GridPoint> boneCells)
    {
        var target = this[place]!;
        target.Hit(EMineHit.Radar, target);
        Play(_Bursts._FxExplosionRadar, CalcCellPosition(place));
        StartRoutine(RadarPing([.. boneCells.Where(bone => Math.Abs(bone.X - place.X) <= 1 && Math.Abs(bone.Y - place.Y) <= 1)]));
    }

    internal void Explode(MinePiece explosive)
    {
        Blast(explosive);
        EventExploded.FastInvoke(explosive);
    }

    void Blast(MinePiece source)
    {
        var fire = source is MineItem_Gas ? _Bursts._Gas : _Bursts._FxExplosion;
        _Quake.Jolt();
        _Thunder.Play(source);
        Play(fire.Heart, CalcCellPosition(source.Place));
        foreach (var side in Sides)
        {
            if (this[source.Place + side] is not { } cell) continue;
            cell.Hit(EMineHit.Blast, source);
            Play(fire.Flame, CalcCellPosition(cell.Place));
        }
        foreach (var near in Rattled)
            if (this[source.Place + near] is MineCell_Sand { IsDigging: false, IsArmed: false } sand) sand.Show("Rattle");
    }

    IEnumerator<Wait> RadarPing(GridPoint[] places)
    {
        yield return Wait.Seconds(FirstPing);
        foreach (var place in places)
        {
            var ping = _FxRadar.Instantiate(this[place]!.Object);
            if (IsOpen(place)) CallAfter(PingInTheOpen, ping.Destroy);   // no shovel would ever take it away
            yield return Wait.Seconds(NextPing);
        }
    }
}
