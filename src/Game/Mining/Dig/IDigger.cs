namespace Kroxy.Mining;

/// <summary>Who does the digging, and pays for it: a row of shovels, the miner or the drill.</summary>
public interface IDigger
{
    /// <summary>Whether anything is left to dig with. When that ends, a refill is offered.</summary>
    bool CanPlay { get; }

    /// <summary>Tools can do something here. Without that the dig is over, and a refill would be wasted.</summary>
    bool HasWork { get; }

    /// <summary>It can break rocks or push them away by itself, without anything that lies in the ground.</summary>
    bool MovesRocks { get; }

    /// <summary>The player has nothing more to do. It is asked only while the ground is still.</summary>
    bool IsOver { get; }

    /// <summary>Takes what it costs to dig at this cell or thing.</summary>
    void Pay(MinePiece piece);

    void Refill();
}
