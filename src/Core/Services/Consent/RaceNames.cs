namespace Kroxy.Services;

/// <summary>
/// What the players of a race or of a team are called. Who is too young for strangers shows and sees no chosen name.
/// </summary>
public sealed class RaceNames : Asset
{
    /// <summary>What stands in for the chosen names.</summary>
    public string[] _BotNames = [];

    /// <summary>The name that the others get to see.</summary>
    public string Mine => ParentalControl.IsUnderage ? StandIn(HerokuSessionManager.UserName) : HerokuSessionManager.UserName;

    /// <summary>The name that this player gets to see. Who has become too young since joining comes without one.</summary>
    public string Shown(string alias, bool isMe) =>
        !ParentalControl.IsUnderage && alias != "" ? alias : isMe ? HerokuSessionManager.UserName : StandIn(alias);

    /// <summary>The same one for a name every time.</summary>
    string StandIn(string name) => _BotNames[name.Aggregate(0u, (hash, letter) => hash * 31 + letter) % _BotNames.Length];
}
