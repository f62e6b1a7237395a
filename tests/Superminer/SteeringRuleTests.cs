/*
 * Pins by example how a tap becomes a direction in the mine and how near the camera's cell may
 * come to the edges.
 */
namespace Kroxy.Tests.Superminer;

public sealed class SteeringRuleTests
{
    /// <summary>
    /// A diagonal goes to the next quarter counterclockwise: (1, 1) is up, (-1, 1) is left. The
    /// centre counts as left.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0, 1)]
    [InlineData(-1, 1, -1, 0)]
    [InlineData(-1, -1, 0, -1)]
    [InlineData(1, -1, 1, 0)]
    [InlineData(0, 0, -1, 0)]
    [InlineData(9, 2, 1, 0)]
    public void A_tap_means_the_quarter_that_it_lies_in(float x, float y, int across, int up) =>
        Assert.Equal(new(across, up), SuperminerSteering.Quadrant(new(x, y)));

    /// <summary>
    /// With 10 columns and 12 rows the corners are held to columns 2 and 7 and rows 3 and 8.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2, 3)]
    [InlineData(9, 11, 7, 8)]
    [InlineData(4, 5, 4, 5)]
    public void The_camera_stops_short_of_the_edges(int column, int row, int seenColumn, int seenRow) =>
        Assert.Equal(new(seenColumn, seenRow), SuperminerDigCamera.Clamp(new(column, row), columns: 10, rows: 12));
}
