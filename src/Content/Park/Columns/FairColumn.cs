/*
 * Furnishes one column with the puzzle at the back, the age quiz in front and a balloon stand that
 * answers a tap.
 */
namespace Kroxy.Content;

/// <summary>Column -9: the puzzle and the age quiz.</summary>
static class FairColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        var (back, front) = cell.TwoPlots(backOn: 1);
        MinigamesContent.Puzzle(cell, back);
        MinigamesContent.AgeQuiz(cell, front);
        cell.Thing("path;balloon-stand", -0.55f, 2.75f, scale: 0.7f).Answering();
        cell.Grove(side: -1, "habitats;meadow1", "habitats;meadow2");
    }
}
