namespace Kroxy.UI;

/// <summary>A friend's call to a battle, as long as it can be answered.</summary>
sealed class FriendlyChallenge(HerokuLeaderboards.HerokuScore challenger)
{
    /// <summary>Whether a battle against this player can be arranged at all.</summary>
    public static bool IsPossible(int friendId) =>
        friendId > 0 && friendId != HerokuSessionManager.HerokuId
        && AppInfo.IsAppVersionUpToDate() && !AppInfo.IsServerUnderMaintnance();

    /// <summary>The battle value of the strongest dinosaur that is out of its box; the largest number if there is none.</summary>
    public static float GetMaxPower(GameplaySO gameplay)
    {
        var perks = gameplay._TotemsPerksContainer;
        int totems = SaveGame.File.GetTotalNumTotems();
        var values =
            from entry in SaveGame.File._Cages
            where entry.Value is { _Ready: true, _FirstTime: false }
            let kind = gameplay.GetDino(entry.Key)
            where kind is not null
            from dino in entry.Value._Dinos
            select kind.GetBattleValue(
                dino._Level - 1, dino._Special, entry.Value._GoldsNo, totems, Percent(perks._Power), Percent(perks._HP));
        return values.DefaultIfEmpty(float.MaxValue).Max();

        static float Percent(TotemPerk perk) => perk.IsActive ? perk._Value : 0;
    }

    /// <summary>False if the battle cannot take place.</summary>
    public bool Accept(GameplaySO gameplay)
    {
        int friendId = HerokuFriends.m_nChallengedFriendId;
        if (!IsPossible(friendId)) return false;
        QelNetworkManager.RemoteFriendID = $"{friendId}";
        HerokuSessionManager.ChallengeFriend(friendId, challenger, GetMaxPower(gameplay));
        return true;
    }
}
