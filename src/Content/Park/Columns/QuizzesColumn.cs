namespace Kroxy.Content;

/// <summary>Column -10: two more quizzes.</summary>
static class QuizzesColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        var (back, front) = cell.TwoPlots(backOn: -1);
        MinigamesContent.ShadowQuiz(cell, back);
        MinigamesContent.SpeciesQuiz(cell, front);
    }
}
