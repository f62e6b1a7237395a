namespace Kroxy.Tests.Keeper;

/// <summary>
/// What the keeper does at one attraction. To add one, put a class into Outings and name it in <see cref="Outings"/>.
/// </summary>
interface IOuting
{
    /// <summary>For the diary.</summary>
    string Name => GetType().Name;

    /// <summary>How much it draws a player, where a dig draws with 4; 0 is only tried once in a while.</summary>
    float Pull { get; }

    /// <summary>Asked in the calm park: whether a player would find it open now, and can pay for it.</summary>
    bool IsOpen { get; }

    /// <summary>
    /// Begins in the calm park, goes there, plays as a casual player would, and comes home. False if it could not be done.
    /// </summary>
    bool Go();
}
