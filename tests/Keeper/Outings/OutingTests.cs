namespace Kroxy.Tests.Keeper;

/// <summary>The attractions one after the other, in a park in which all are open.</summary>
public sealed class OutingTests : GameTest
{
    [WorldFact]
    public void Every_attraction_lets_the_keeper_in_and_home_again()
    {
        Time.Device.Advance(TimeSpan.FromHours(30));   // the tournament is on
        BootIntoPark(SampleSaves.Huge());
        PenFriend.WriteTo(Server);
        var hands = new Hands(Host);
        var manners = new Manners(hands, Host);
        Assert.True(manners.GoHome());
        foreach (var outing in Outings.All(hands, manners))
        {
            if (outing is LockedHouse or GiftHunt or Infirmary) continue;
            Assert.True(outing.IsOpen && outing.Go() && manners.GoHome(),
                $"{outing.GetType().Name}\n{string.Join("\n", hands.Diary.TakeLast(40))}");
        }
    }
}
