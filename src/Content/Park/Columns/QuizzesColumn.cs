/*
 * Puts the two quizzes on the plots TwoPlots returns for -1, (-1.1, 2.6) and (1.35, 0.5), then
 * fills the right back corner they leave free.
 */
namespace Kroxy.Content;

/// <summary>Column -10: two more quizzes.</summary>
static class QuizzesColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        var (back, front) = cell.TwoPlots(backOn: -1);
        MinigamesContent.ShadowQuiz(cell, back);
        MinigamesContent.SpeciesQuiz(cell, front);
        cell.Grove(side: 1, "habitats;moss1", "cage;decor6");
        cell.Thing("path;bench", 1.4f, -0.5f, scale: 0.85f);
    }
}
