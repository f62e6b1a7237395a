namespace Kroxy.Wire;

/// <summary>A message about one player. Most may only come from that player, or from friends.</summary>
public interface IPlayerMessage
{
    int Uid { get; }
}
