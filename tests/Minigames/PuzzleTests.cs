namespace Kroxy.Tests.Minigames;

/// <summary>The sliding puzzle.</summary>
public sealed class PuzzleTests : MinigameTest
{
    /// <summary>With an odd width, a board can be solved just if an even number of its pairs are in the wrong order.</summary>
    [Theory]
    [InlineData(3, 3, 40)]
    [InlineData(3, 3, 2)]
    [InlineData(5, 2, 7)]
    public void Every_shuffle_can_be_solved_and_a_short_one_never_undoes_itself(int width, int height, int moves)
    {
        for (int i = 0; i < 1000; i++)
        {
            var board = new PuzzleBoard(width, height);
            board.Shuffle(moves);
            int[] cells = [.. Enumerable.Range(0, width * height).Except([board.RemovedTile]).Select(board.CellOf)];
            Assert.Equal(0, cells.Select((cell, tile) => cells[..tile].Count(earlier => earlier > cell)).Sum() % 2);
            Assert.False(moves < 12 && board.IsSolved);
        }
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(5, true)]
    [InlineData(4, false)]
    [InlineData(0, false)]
    [InlineData(3, false)]
    public void Only_a_tile_beside_the_gap_slides(int tile, bool slides) => Assert.Equal(slides, new PuzzleBoard(3, 3).Slide(tile));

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
        TapAndWait("Tile1");
        Assert.True(puzzle.Board.IsSolved);

        foreach (var (seconds, medals, coins) in ((float, string, int)[])[(2.3f, "+..", 100), (5, "--+", 140), (7, "---", 140)])
        {
            Start(puzzle);
            Assert.False(Find("Tile2").IsActive);
            Host.Run(seconds);
            for (int move = 0; move < 2; move++)
                Tap($"Tile{puzzle.Board.Gap}");
            Until(() => !puzzle._Timer.Enabled);
            Assert.Equal((medals, coins, true), (Medals(puzzle), Stored._CoinsNo, Find("Cell2/Tile2").IsActive));
            if (medals.Contains('+')) TakePrize(puzzle);
        }
        Assert.True(puzzle.IsReady);
    }
}
