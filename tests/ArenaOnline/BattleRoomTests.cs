/*
 * Tries the server's battle rooms over bare lines, with no game behind them: each player is added
 * to the server, joins on a line of their own, and sends commands that are answered with news. A
 * room is opened by create, or by enter with a name, takes in a second player, and then passes on
 * what one tells the other. Ask takes the next news on the line for its answer, so news that came
 * unasked has to be heard first.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.ArenaOnline;

/// <summary>The rooms in which two players meet.</summary>
public sealed class BattleRoomTests : OnlineTest
{
    static readonly BattleNews Refused = new("failed"), JoinedAsGuest = new("joined", Players: 2);
    static readonly BattleNews Opened = new("joined", Players: 1, IsMaster: true);

    [WorldFact]
    public void Strangers_of_like_value_meet_and_hear_each_other_in_order_until_one_leaves()
    {
        using var ann = Join(Server.AddPlayer());
        using var bob = Join(Server.AddPlayer());
        Assert.Equal(Refused, Ask(ann, new("join", Min: 0, Max: 85)));
        Assert.Equal(Opened, Ask(ann, new("create", Value: 25, Min: 0, Max: 85)));

        // Ann's room has the value 25, so a search from 26 upwards misses it by one.
        Assert.Equal(Refused, Ask(bob, new("join", Min: 26, Max: 85)));
        Assert.Equal(JoinedAsGuest, Ask(bob, new("create", Value: 40, Min: 0, Max: 85)));   // a room has opened meanwhile
        Assert.Equal(new("entered", Players: 2, IsMaster: true), Hear(ann));
        for (int i = 0; i < 100; i++) Say(ann, new("tell", Data: $"{i}"));
        for (int i = 0; i < 100; i++) Assert.Equal(new("told", Data: $"{i}"), Hear(bob));

        bob.Dispose();
        Assert.Equal("left", Hear(ann).News);
        // Ann is still connected, but the room that Bob left is not offered to Carl.
        using var carl = Join(Server.AddPlayer());
        Assert.Equal(Refused, Ask(carl, new("join", Min: 0, Max: 85)));
    }

    [WorldFact]
    public void A_named_room_is_for_two_friends_only_and_nobody_meets_themselves()
    {
        int ann = Server.AddPlayer(), bob = Server.AddPlayer(), eve = Server.AddPlayer();
        Server.Database.Run("INSERT INTO friendships VALUES ($1, $2), ($2, $1)", ann, bob);
        using var first = Join(ann);
        using var again = Join(ann);
        using var friend = Join(bob);
        using var stranger = Join(eve);
        BattleCommand enter = new("enter", Room: $"{bob}_{ann}");

        // Eve is refused twice: in a room of two others, and in one that bears her own id beside
        // that of somebody who is no friend of hers.
        Assert.Equal(Refused, Ask(stranger, enter));
        Assert.Equal(Refused, Ask(stranger, enter with { Room = $"{eve}_{ann}" }));
        Assert.Equal(Opened, Ask(first, enter));
        Assert.Equal(Opened, Ask(again, enter));   // the first line may be dead
        Assert.Equal(JoinedAsGuest, Ask(friend, enter));
    }

    [WorldFact]
    public void Nonsense_is_refused_and_who_stops_reading_loses_the_line_rather_than_a_message()
    {
        using var ann = Join(Server.AddPlayer());
        using var bob = Join(Server.AddPlayer());
        foreach (string nonsense in (string[])["{", "null", "{}", """{"cmd":"dance"}""", """{"cmd":"enter"}"""])
        {
            ann.Say(nonsense);
            Assert.Equal(Refused, Hear(ann));
        }

        Ask(ann, new("create"));
        Ask(bob, new("join"));
        Hear(ann);
        // Bob does not read while some 64 million characters are sent to him. They pile up until
        // the server closes his line, which Ann hears as "left".
        string padding = new('.', 16 << 10);
        for (int i = 0; i < 4000; i++) Say(ann, new("tell", Data: $"{i}{padding}"));
        Assert.Equal("left", Hear(ann).News);

        var heard = ReadToTheEnd(bob).ToList();
        Assert.InRange(heard.Count, 0, 3999);   // a busy server may cut the line before the first text has left
        // The full stop that begins the padding ends the number, so text 10 cannot pass for text
        // 1. The index then shows that nothing is missing between the texts Bob did get.
        Assert.All(heard, (text, index) => Assert.StartsWith($"{index}.", text));
    }

    static IEnumerable<string> ReadToTheEnd(OtherGame game)
    {
        while (true)
        {
            string text;
            try { text = Hear(game).Data!; }
            catch (Exception end) when (end is AggregateException or EndOfStreamException) { yield break; }
            yield return text;
        }
    }

    static void Say(OtherGame game, BattleCommand command) => game.Say(Envelope.Write(command));

    static BattleNews Hear(OtherGame game) => Envelope.Read<BattleNews>(game.Hear());

    static BattleNews Ask(OtherGame game, BattleCommand command)
    {
        Say(game, command);
        return Hear(game);
    }

    OtherGame Join(int player) => new(Server, player, Roles.Battles);
}
