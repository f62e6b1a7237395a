namespace Kroxy.Social;

/// <summary>The services' part in a new or ended friendship: they confirm it, and the friends' board is made anew.</summary>
static class FriendsChange
{
    const float Patience = 10;

    /// <summary>Ends with the new board, or after a while without one.</summary>
    public static IEnumerator<Wait> Follow(Component waiter, Cue confirmed)
    {
        yield return confirmed.Or(GiveUp(waiter));
        if (!confirmed.IsGiven) yield break;

        Cue board = HerokuLeaderboards.EventLoadLeaderboardSuccess.Next((region, _) => region == "friends"),
            none = HerokuLeaderboards.EventLoadLeaderboardFailed.Next();
        HerokuLeaderboards.GetFriendsLeaderboard();
        yield return board.Or(none).Or(GiveUp(waiter));
    }

    static Cue GiveUp(Component waiter)
    {
        var cue = new Cue();
        waiter.CallAfter(Patience, cue.Give);
        return cue;
    }
}
