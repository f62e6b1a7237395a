/*
 * Lets one keeper live through up to Days days on a new profile, stopping at the first day that
 * leaves it stuck.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>A casual player with a new profile.</summary>
public sealed class KeeperTests : GameTest
{
    static readonly int Days = Rounds.Usually(7);

    [WorldFact]
    public void A_week_goes_by_without_a_hitch()
    {
        Screen.WindowSize = new(1920, 1080);
        Agree();
        PenFriend.WriteTo(Server);
        Opening.Game();
        var keeper = new ParkKeeper(Host);
        for (int day = 0; day < Days && keeper.Stuck is null; day++) keeper.Live();
        // The last 60 diary entries show what led there.
        Assert.True(keeper.Stuck is null, $"{keeper.Stuck}\n{string.Join("\n", keeper.Diary.TakeLast(60))}");
    }
}
