/*
 * Lets the game meet an opponent who is only a line to the server and sends whatever a test
 * wishes. Meet brings both into one room: m_pVisitor works the real game by words such as enter,
 * choose and search, while m_pOther opens the room which that search is to find. Tell and PackFor
 * then supply what the opponent says, and the visitor's stage and log show how the game takes it.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.ArenaOnline;

/// <summary>An opponent who is found, but then does not behave like a game.</summary>
public sealed class StrangeOpponentTests : OnlineTest
{
    ArenaVisitor m_pVisitor = null!;
    OtherGame m_pOther = null!;

    static ArenaNetworkManager Arena => ArenaNetworkManager.singleton;

    [WorldTheory]
    [InlineData("leaves", "Left")]
    [InlineData("says nothing", "Time Out")]
    [InlineData("strikes at once", "Time Out")]
    [InlineData("sends nonsense", "Team refused")]
    [InlineData("sends a bomb", "Team refused")]
    [InlineData("sends nobody", "Team refused")]
    [InlineData("sends one too many", "Team refused")]
    [InlineData("sends an invented dinosaur", "Team refused")]
    [InlineData("sends a dinosaur of level 99", "Team refused")]
    [InlineData("sends a boost from nowhere", "Team refused")]
    [InlineData("sends a treasury of totems", "Team refused")]
    public void The_computer_steps_in_for_an_opponent_who(string does, string reason)
    {
        Meet();
        // A strike does not count as a team: the game goes on waiting for one and ends with Time
        // Out, just as it does with silence, where PackFor gives null and nothing is told.
        if (does == "leaves") m_pOther.Dispose();
        else if (does == "strikes at once") Tell(new(Attack: [1, 0, 0, 0]));
        else if (PackFor(does) is { } pack) Tell(new("RpcInitForBattle", pack));

        UntilHeard(() => m_pVisitor.Obey("stage") == "bot");
        Assert.Contains($"The search has ended: {reason}", m_pVisitor.Obey("log"));
        Assert.Equal(reason == "Team refused", Arena.SummaryExtraMessage.StartsWith("The other player's team made no sense"));
    }

    [WorldTheory]
    [InlineData(false, "won", "Your opponent has left the battle.")]
    [InlineData(true, "lost", "")]
    public void Who_leaves_has_lost_unless_the_last_blows_are_known(bool areKnown, string result, string message)
    {
        Meet();
        Tell(new("RpcInitForBattle", PackFor("plays fair")));
        Tell(new("RpcAcceptBattle"));
        UntilHeard(() => m_pVisitor.Obey("stage") == "bar");
        // One point of health is left on the player's side and 10,000 on the other's fighter, so
        // the blow of 20 decides the battle against the player.
        foreach (var dino in Arena._PlayerDinosManager._Dinos) dino.CurrentHealth = 0;
        Arena._PlayerDinosManager.SelectedDino.CurrentHealth = 1;
        Arena._EnemyAIDinosManager.SelectedDino.CurrentHealth = 10_000;

        Tell(new(Attack: [20, 0, 0, 0]));
        // The blow is sent either way. With areKnown the test waits until it has decided the
        // round, and the departure no longer changes the result; without, this holds at once, and
        // the opponent who leaves so early has lost.
        UntilHeard(() => !areKnown || Arena._Flow.IsRoundDecided);
        m_pOther.Dispose();
        UntilHeard(() => m_pVisitor.Obey("stage") is "won" or "lost");
        Assert.Equal(result, m_pVisitor.Obey("stage"));
        Assert.Equal(message, Arena.SummaryExtraMessage);
    }

    public override void Dispose()
    {
        m_pOther.Dispose();
        base.Dispose();
    }

    void Meet()
    {
        m_pVisitor = new(ArenaVisitor.RandomPark());
        Server.BePlayer();
        m_pVisitor.Obey("play");
        UntilHeard(() => HerokuSocketClient.Ping());
        m_pVisitor.Obey("enter");
        Arena._Network._TimeOutToExchangeTeams = 5;   // well before the server gives up a line that says nothing
        Host.Run(3);
        m_pVisitor.Obey("choose");

        m_pOther = new(Server, Server.AddPlayer(), Roles.Battles);
        m_pVisitor.Obey("search");
        // The room is opened with the player's own value and balance, so that the two fit
        // together.
        int value = SaveGame.File._ArenaMultiplayerCurrentBattleValue;
        m_pOther.Say(Envelope.Write(new BattleCommand("create", value, Balance: Arena._Network.Balance)));
        m_pOther.Hear();   // the room is open before the search has asked for one
        UntilHeard(() => Arena._Network.Players is not null);
    }

    /// <summary>
    /// The inner text is the message from game to game; the outer command only asks the room to
    /// pass it on.
    /// </summary>
    void Tell(PlayerMessage message) => m_pOther.Say(Envelope.Write(new BattleCommand("tell", Data: Envelope.Write(message))));

    /// <summary>Null for an opponent who sends nothing.</summary>
    static byte[]? PackFor(string does)
    {
        var dino = new ArenaNetworkDataDino { _DinoID = eDinoID.Dino2, _Level = 1 };
        if (does.EndsWith("invented dinosaur")) dino._DinoID = (eDinoID)777;
        // Levels count from 0, so 98 is level 99.
        if (does.EndsWith("level 99")) dino._Level = 98;
        if (does.EndsWith("boost from nowhere")) dino._BoostExtraValuePower = 5000;
        if (does.EndsWith("treasury of totems")) dino._NumTotems = dino._TotalNumTotems = 900;
        // The bomb is 1,048,576 zero bytes, which compress to very little. The last arm serves the
        // fair opponent and also the spoilt dinosaurs, whose wrong value was set above.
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
