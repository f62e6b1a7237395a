namespace Kroxy.Content;

/// <summary>The wheel, the quizzes, the puzzle and the wardrobe.</summary>
public sealed class MinigamesContent : RoomContent
{
    public override Component Routes => new MinigamesRoutes();

    public static void Wheel(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.Lottery, "buildings;prize-wheel", plot, scale: 0.85f);

    public static void Wardrobe(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.DinoLair, "buildings;wardrobe", plot, scale: 0.9f);

    public static void Puzzle(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.Puzzle, "buildings;puzzle", plot, scale: 0.95f);

    public static void AgeQuiz(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.MinigameCorrectLevel, "buildings;quiz", plot, scale: 0.74f);

    public static void ShadowQuiz(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.MinigameCorrectDinoShadow, "buildings;quiz", plot, scale: 0.88f);

    public static void SpeciesQuiz(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.MinigameCorrectDino, "buildings;quiz", plot, scale: 0.74f);

    public static void SignPainter(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.Fonts, "cage;hut-working", plot, scale: 0.9f);
}
