namespace Kroxy.Mining;

/// <summary>A thing in a cell. It ignores every hit that its kind does not name.</summary>
public abstract class MineItem : MinePiece
{
    public enum EType { ROCK, DYNAMITE, GAS, CONTAINER, WATER, PLAYER }

    public abstract EType Type { get; }

    public override void Init(GridPoint place, MineGrid grid)
    {
        base.Init(place, grid);
        grid[place]!.AddItem(this);
    }

    public override void Hit(EMineHit kind, MinePiece source) { }

    /// <summary>The thing lies in its cell, and everything around it has been placed too.</summary>
    internal virtual void EvPlaced() { }

    /// <summary>The cell above or below it has been dug out or is being left.</summary>
    internal virtual void EvRoomAt(GridPoint room) { }

    internal override void Retire()
    {
        Grid[Place]?.RemoveItem(this);
        base.Retire();
    }

    /// <summary>Ends it in play: whatever it has held up comes down.</summary>
    protected void DestroyItem()
    {
        base.Retire();
        LeaveCells();
    }

    private protected virtual void LeaveCells() => Grid.RemoveItem(Place, this);
}
