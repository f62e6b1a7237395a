namespace Kroxy.Park;

/// <summary>How the top panel calls the player to something that has opened.</summary>
public sealed record OpeningSeal(Sprite Icon, string TextID) : IShared;

/// <summary>A cell, or something on one, that opens one day and then wants to be visited.</summary>
public interface IOpensOneDay
{
    /// <summary>None before it opens, and once the player has been there.</summary>
    OpeningSeal? Seal { get; }
}
