/*
 * Checks the rules of the puzzle's board and of the shadows' places directly, without a running
 * game. Shuffles are random, so they are repeated many times.
 */
namespace Kroxy.Tests.Minigames;

/// <summary>How tiles and shadows change places.</summary>
public sealed class ShuffleTests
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
            // The cell of each tile in tile order, without the removed one. Each earlier tile in a
            // later cell is a pair in the wrong order.
            int[] cells = [.. Enumerable.Range(0, width * height).Except([board.RemovedTile]).Select(board.CellOf)];
            Assert.Equal(0, cells.Select((cell, tile) => cells[..tile].Count(earlier => earlier > cell)).Sum() % 2);
            // Twelve moves round a block of four cells bring its tiles home again, so a longer
            // shuffle may end solved by chance.
            Assert.False(moves < 12 && board.IsSolved);
        }
    }

    /// <summary>
    /// The gap starts at cell 2, the end of the first row. Tile 3 has the next number but lies in
    /// another row.
    /// </summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(5, true)]
    [InlineData(4, false)]
    [InlineData(0, false)]
    [InlineData(3, false)]
    public void Only_a_tile_beside_the_gap_slides(int tile, bool slides) =>
        Assert.Equal(slides, new PuzzleBoard(3, 3).Slide(tile));

    [Fact]
    public void Every_place_gets_one_shadow_and_only_the_last_may_keep_its_own()
    {
        for (int i = 0; i < 200; i++)
        {
            int[] destinations = [.. ShadowCast.Destinations(5)];
            Assert.Equal([0, 1, 2, 3, 4], destinations.Order());
            // The first four may use up each other's places, as in 1, 0, 3, 2, which leaves the
            // last just its own.
            Assert.DoesNotContain(destinations[..4].Index(), move => move.Index == move.Item);
        }
    }
}
