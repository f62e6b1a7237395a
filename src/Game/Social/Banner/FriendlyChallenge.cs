namespace Kroxy.Social;

/// <summary>A friend's call to a battle, as long as it can be answered.</summary>
sealed class FriendlyChallenge(HerokuLeaderboards.HerokuScore challenger)
{
    /// <summary>Whether a battle against this player can be arranged at all.</summary>
    public static bool IsPossible(int friendId) =>
        friendId > 0 && friendId != HerokuSessionManager.HerokuId && !KroxySpectatorManager.SpectatorMode
        && AppInfo.IsAppVersionUpToDate() && !AppInfo.IsServerUnderMaintnance();

    /// <summary>False if the battle cannot take place.</summary>
    public bool Accept()
    {
        int friendId = HerokuFriends.m_nChallengedFriendId;
        if (!IsPossible(friendId)) return false;
        HerokuSessionManager.ChallengeFriend(friendId, challenger);
        return true;
    }
}
