using Kroxy.Wire;

namespace Kroxy.Tests.ArenaOnline;

/// <summary>An opponent who is found, but then does not behave like a game.</summary>
public sealed class StrangeOpponentTests : OnlineTest
{
    static ArenaNetworkManager Arena => ArenaNetworkManager.singleton;

    [WorldTheory]
    [InlineData("leaves", false)]
    [InlineData("says nothing", false)]
    [InlineData("sends nonsense", true)]
    [InlineData("sends a bomb", true)]
    [InlineData("sends nobody", true)]
    [InlineData("sends one too many", true)]
    [InlineData("sends an invented dinosaur", true)]
    [InlineData("sends a dinosaur of level 99", true)]
    [InlineData("sends a boost from nowhere", true)]
    public void The_computer_steps_in_for_an_opponent_who(string does, bool isRefused)
    {
        var visitor = new ArenaVisitor(ArenaVisitor.RandomPark());
        Server.BePlayer();
        visitor.Obey("play");
        UntilHeard(() => HerokuSocketClient.Ping());
        visitor.Obey("enter");
        Host.Run(3);
        visitor.Obey("choose");

        using var other = new OtherGame(Server, Server.AddPlayer(), Roles.Battles);
        other.Say(Envelope.Write(new BattleCommand("create", SaveGame.File._ArenaMultiplayerCurrentBattleValue)));
        visitor.Obey("search");
        UntilHeard(() => Arena._Network.Players is not null);
        if (does == "leaves") other.Dispose();
        else if (PackFor(does) is { } pack)
        {
            var team = new PlayerMessage("RpcInitForBattle", pack);
            other.Say(Envelope.Write(new BattleCommand("tell", Data: Envelope.Write(team))));
        }

        UntilHeard(() => visitor.Obey("stage") == "bot");
        Assert.Equal(isRefused, Arena.SummaryExtraMessage.StartsWith("The other player's team made no sense"));
    }

    /// <summary>None for one who sends nothing.</summary>
    static byte[]? PackFor(string does)
    {
        var dino = new ArenaNetworkDataDino { _DinoID = eDinoID.Dino2, _Level = 1 };
        if (does.EndsWith("invented dinosaur")) dino._DinoID = (eDinoID)777;
        if (does.EndsWith("level 99")) dino._Level = 98;
        if (does.EndsWith("boost from nowhere")) dino._BoostExtraValuePower = 5000;
        return does switch
        {
            "says nothing" => null,
            "sends nonsense" => [1, 2, 3],
            "sends a bomb" => Lzf.Compress(new byte[1 << 20]),
            "sends one too many" => new ArenaNetworkDataBattleSettings { _SelectedDinos = [dino, dino, dino] }.Pack(),
            "sends nobody" => new ArenaNetworkDataBattleSettings().Pack(),
            _ => new ArenaNetworkDataBattleSettings { _SelectedDinos = [null, dino] }.Pack(),
        };
    }
}
