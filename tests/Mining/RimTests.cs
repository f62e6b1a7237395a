/*
 * Checks which rim number MineRims.Of picks for one corner of a tile, given three flags about its
 * neighbours.
 */
namespace Kroxy.Tests.Mining;

public sealed class RimTests
{
    /// <summary>
    /// The flags alone do not decide: false, false, true gives 10 at (-1, -1) but 12 at (-1, 1).
    /// With no flag set there is no rim.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, true, true, true, 0)]
    [InlineData(1, 1, true, true, false, 2)]
    [InlineData(1, -1, true, true, true, 8)]
    [InlineData(1, 1, false, true, true, 1)]
    [InlineData(-1, -1, false, true, false, 7)]
    [InlineData(-1, 1, true, false, true, 3)]
    [InlineData(1, -1, false, false, true, 9)]
    [InlineData(-1, -1, false, false, true, 10)]
    [InlineData(-1, 1, false, false, true, 12)]
    [InlineData(1, 1, false, false, false, null)]
    public void A_tile_shows_the_rim_of_its_corner(int x, int y, bool beside, bool aboveOrBelow, bool diagonal, int? rim) =>
        Assert.Equal(rim, MineRims.Of(new(x, y), beside, aboveOrBelow, diagonal));
}
