/*
 * Plays the sliding puzzle three times with a two-move shuffle, taking longer each time, and
 * checks which tier pays. The limits become 2, 4 and 6 seconds and the prizes 100, 70 and 40
 * coins.
 */
namespace Kroxy.Tests.Minigames;

/// <summary>The sliding puzzle.</summary>
public sealed class PuzzleTests : MinigameTest
{
    [WorldFact]
    public void The_whole_seconds_choose_the_prize_and_it_can_be_played_again()
    {
        var puzzle = Enter<PuzzleManager>(Place.Puzzle);
        puzzle._InitRandomMovement = 2;
        foreach (var (index, tier) in puzzle._PuzzleSettings._Rewards.Index())
        {
            tier._MaxTime = 2 * (index + 1);
            Pays(tier._Reward, coins: 100 - 30 * index);
        }
        // Before the start a tap must not move a tile.
        TapAndWait("Tile1");
        Assert.True(puzzle.Board.IsSolved);

        // 2.3 seconds count as 2 and win the first tier; 5 wins the third, 100 + 40 = 140; 7 wins
        // nothing.
        foreach (var (seconds, medals, coins) in ((float, string, int)[])[(2.3f, "+..", 100), (5, "--+", 140), (7, "---", 140)])
        {
            Start(puzzle);
            Assert.False(Find("Tile2").IsActive);
            Host.Run(seconds);
            // The tile that belongs in the gap is the one to slide. If the shuffle moved tiles 1
            // and 0, the gap is at 0: tile 0 goes home, then tile 1.
            for (int move = 0; move < 2; move++)
                Tap($"Tile{puzzle.Board.Gap}");
            Until(() => !puzzle._Timer.Enabled);
            Assert.Equal((medals, coins, true), (Medals(puzzle), Stored._CoinsNo, Find("Cell2/Tile2").IsActive));
            if (medals.Contains('+')) TakePrize(puzzle);
        }
        Assert.True(puzzle.IsReady);
    }
}
