/*
 * Plays the race through the game's own screens, while a rival acts only by requests to the test
 * server. The constructor joins as player 1, waits until the map is known and then seats the rival
 * in the same room, so a test starts with both seats taken. Player 1 digs by a tap or by TryDig,
 * the rival through Strike, and Until waits for outcomes that take a while to arrive. Dig and
 * Pickaxes are read afresh at each use, so they still hold after a trip home and back.
 */
using Kroxy.Wire;

namespace Kroxy.Tests.Multidig;

/// <summary>On the island of the race, with a rival who digs through the real services.</summary>
public sealed class RaceIslandTests : RaceTest
{
    readonly int m_nRival;

    public RaceIslandTests()
    {
        Join();
        Until(() => Dig.IsMapKnown);
        m_nRival = Server.AddPlayer();
        // The name carries what looks like markup, so that a test can show it is displayed letter
        // for letter.
        var request = new RaceTicket(Island).Request("<b>Rex[pause=9]");
        // Room 1, seat 1 and no bone dug yet: seat 0 already belongs to player 1.
        Assert.Equal(new(1, 1, Dig.Map.Bones.Count), Server.Ask<RaceSeat>(m_nRival, "multiplayer/PlayerJoin", request));
    }

    static RaceDig Dig => Only<RaceDig>();

    /// <summary>A cell with nothing in it, in the middle of the screen.</summary>
    static int FreeCell => Dig.Map.FreeCells().MinBy(cell => Vector2.Distance(PointOf(cell), Screen.Center));

    static int Pickaxes => MultidigContent.IslandPickaxes.Value;

    [WorldFact]
    public void A_cell_that_a_rival_was_faster_to_dig_costs_nothing_and_shows_their_flag_and_name()
    {
        // FreeCell searches anew whenever it is read, so a local pins one cell for both diggers.
        int cell = FreeCell;
        Strike(m_nRival, cell);
        Host.Tap(PointOf(cell));
        Until(() => Dig.Map.Dug.ContainsKey(cell));
        // The 1 is the rival's seat, which marks whose flag stands there; all ten pickaxes are
        // left.
        Assert.Equal((10, 1), (Pickaxes, Dig.Map.Dug[cell]));
        Until(() => Scenes.Find("Player1") is { IsActive: true });
        var name = Find("Player1/Name").Get<Text>()!;
        Assert.Equal(("<b>Rex[pause=9]", false), (name.Value, name.Markup));

        // Kept to be put back at the end: Timeout is static and would outlast this test.
        var (patience, timeout) = (Host.Patience, NetTransporterNew.Timeout);
        (Server.Trial.Only, Server.Trial.Silent, Host.Patience) = ("TryMove", true, TimeSpan.Zero);
        // The server now leaves TryMove unanswered, so the request ends only by this short
        // timeout. The sign for asking must come and go, and the dig must cost nothing.
        NetTransporterNew.Timeout = TimeSpan.FromSeconds(1);
        Host.Tap(PointOf(FreeCell));
        Until(() => Scenes.Find("ScreenMultidig/Asking") is { IsActive: true });
        Until(() => Scenes.Find("ScreenMultidig/Asking") is { IsActive: false });
        Assert.Equal(10, Pickaxes);
        (Server.Trial.Silent, Host.Patience, NetTransporterNew.Timeout) = (false, patience, timeout);
        // With the server answering again, a dig goes through and takes the count from 10 to 9.
        Host.Tap(PointOf(FreeCell));
        Until(() => Pickaxes == 9);
    }

    [WorldFact]
    public void Blows_that_come_at_once_after_a_pause_all_count_a_little_later()
    {
        int[] cells = [.. Dig.Map.FreeCells().Take(16)];
        // All sixteen are sent in one loop with no frame between them, and each callback expects
        // true.
        foreach (int cell in cells) Dig.TryDig(cell, Assert.True);
        Until(() => cells.All(Dig.Map.Dug.ContainsKey), seconds: 4);
    }

    [WorldFact]
    public void Whoever_strikes_through_the_clouds_where_something_stands_sees_it_and_keeps_the_pickaxe()
    {
        Host.Run(2);
        Assert.Equal(0, NumStanding());
        Host.Tap(PointOf(Dig.Map.Decorations.Keys.First()));
        Host.Run(1);
        // The blow reveals the one thing that was struck, but spends no pickaxe and digs no cell.
        Assert.Equal((1, 10, 0), (NumStanding(), Pickaxes, Dig.Map.Dug.Count));

        static int NumStanding() => Only<IslandView>()._Things.Children.Count(thing => thing.IsActive);
    }

    [WorldFact]
    public void Pickaxes_are_sold_only_while_the_server_knows_of_a_bone_and_never_on_the_way_out()
    {
        Dig.PickaxesLeft = 0;
        MultidigContent.IslandPickaxes.SetValue(0);
        Until(() => Scenes.Find("ButtonBuyTools") is { IsActive: true });
        Host.Run(1);
        int coins = Shared.Coins.RealValue;
        Only<IslandPage>().OnBuyMoreToolsButton();
        // Leaving before the answer must call the purchase off, so neither pickaxes nor coins
        // change.
        Only<IslandPage>().OnExitButton();   // sooner than the answer
        Host.Run(1);
        Assert.Equal((0, coins), (Pickaxes, Shared.Coins.RealValue));
        Host.Press(Key.Escape);
        Host.Run(1);

        Tap("ButtonBuyTools");
        Until(() => Pickaxes == 10);
        Assert.Equal(coins - MultidigContent.Fee.Now.Coins, Stored._CoinsNo);

        coins = Shared.Coins.RealValue;
        MultidigContent.IslandPickaxes.SetValue(0);
        Host.Run(1);
        // The rival digs up every bone through the server. The clock moves between strikes so that
        // they do not all fall at one instant.
        foreach (int cell in Dig.Map.Bones.SelectMany(bone => bone.Cells))
        {
            Strike(m_nRival, cell);
            Time.Device.Advance(TimeSpan.FromSeconds(0.5));
        }
        // The button is still there to tap, but with no bone left it disappears and nothing is
        // sold or charged.
        Tap("ButtonBuyTools");
        Until(() => Scenes.Find("ButtonBuyTools") is not { IsActive: true });
        Assert.Equal((0, coins), (Pickaxes, Shared.Coins.RealValue));
    }

    [WorldFact]
    public void Each_bone_is_in_its_chest_at_once_even_if_its_news_was_lost_or_the_server_restarted()
    {
        var (own, lost, rivals) = (Dig.Map.Bones[0], Dig.Map.Bones[1], Dig.Map.Bones[2]);
        foreach (int cell in own.Cells) Dig.TryDig(cell, Assert.True);
        Until(() => own.State == BuriedBone.EState.Won);
        Assert.Equal(1, BonesInChest);

        Server.Stop();
        Dig.TryDig(lost.Cells[0], Assert.False);
        Host.Run(10);
        Server.Start();
        // Dug in player 1's name but past the game, which therefore never gets the answer that
        // tells of the bone.
        foreach (int cell in lost.Cells) Strike(1, cell);
        foreach (int cell in rivals.Cells) Strike(m_nRival, cell);
        Until(() => lost.State == BuriedBone.EState.Won && rivals.State == BuriedBone.EState.Gone);
        // The player's own bone and the one whose news was lost; the rival's adds nothing.
        Assert.Equal(2, BonesInChest);

        GoHome();
        Knock("ButtonResume");
        UntilIn(Place.Multidig);
        Until(() => Dig.IsMapKnown);
        // Coming back must not credit a bone twice: the chest stays at 2, while 3 bones of the
        // island are found.
        Assert.Equal((2, (3, Dig.Map.Bones.Count)), (BonesInChest, Dig.Bones));
        Assert.All(Dig.Map.Bones.Take(3), bone => Assert.Equal(BuriedBone.EState.Gone, bone.State));
    }

    [WorldFact]
    public void Whoever_comes_back_to_a_server_that_has_forgotten_the_room_keeps_what_the_new_island_hides()
    {
        DigUpFirstBone();
        GoHome();
        // Removes the room on the server only, while the game still offers to resume.
        Server.Database.Run("DELETE FROM races");
        Knock("ButtonResume");
        UntilIn(Place.Multidig);
        Until(() => Dig.IsMapKnown);
        DigUpFirstBone();
        Assert.Equal(2, BonesInChest);

        void DigUpFirstBone()
        {
            // Looked up at each call, so the second call digs on the new island's map.
            var bone = Dig.Map.Bones[0];
            foreach (int cell in bone.Cells) Dig.TryDig(cell, Assert.True);
            Until(() => bone.State == BuriedBone.EState.Won);
        }
    }

    /// <summary>
    /// Always digs in room 1 and drops the answer. The last argument claims seat 0 even for the
    /// rival, as the server goes by the caller.
    /// </summary>
    void Strike(int player, int cell) => Server.Ask(player, "multiplayer/TryMove", new RaceMove(Arena, 1, cell, 0));

    static Vector2 PointOf(int cell)
    {
        var place = Dig.Map.PlaceOf(cell);
        return Camera.Main!.WorldToScreen(Only<IslandView>().Transform.ToWorld(new(place.X, place.Y)));
    }
}
