namespace Kroxy.Server;

/// <summary>
/// What players are called before others. A child's name is for those whom the child has added too; before everybody else its
/// Dino ID stands in the name's place.
/// </summary>
sealed class Names(Players players, Friendships friendships, Deployment deployment)
{
    /// <summary>Empty for somebody who does not exist.</summary>
    public string Of(int uid, int reader) =>
        players.IsChild(uid) && !friendships.HasAdded(uid, reader) ? DinoIds.Encode(uid, deployment.DinoIdMask)
        : players.Find(uid)?.Alias ?? "";
}
