namespace Kroxy.Content;

/// <summary>The quizzes, the puzzle and the sign painter.</summary>
public sealed class MinigamesContent : RoomContent
{
    public override Component Routes => new MinigamesRoutes();

    public static void Puzzle(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.Puzzle, "buildings;puzzle", plot, scale: 0.95f);

    public static void AgeQuiz(KroxyParkCell cell, Vector2 plot) =>
        QuizStand(cell, Place.MinigameCorrectLevel, plot, scale: 0.74f, emblem: "icons;egg");

    public static void ShadowQuiz(KroxyParkCell cell, Vector2 plot) =>
        QuizStand(cell, Place.MinigameCorrectDinoShadow, plot, scale: 0.88f, emblem: "dino_heads;dino1").AsSilhouette();

    public static void SpeciesQuiz(KroxyParkCell cell, Vector2 plot) =>
        QuizStand(cell, Place.MinigameCorrectDino, plot, scale: 0.74f, emblem: "dino_heads;dino7");

    public static void SignPainter(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.Fonts, "cage;hut-working", plot, scale: 0.9f);

    /// <summary>The three stands are alike but for the emblem, which is returned.</summary>
    static SceneObject QuizStand(KroxyParkCell cell, Place quiz, Vector2 plot, float scale, Sprite emblem)
    {
        var plate = cell.Door(quiz, "buildings;quiz", plot, scale).Add("Plate").At(0, 1.95f * scale).Scaled(0.01f * scale);
        plate.AddIcon("Disc", "ui;round_white", 168);
        return plate.AddIcon("Emblem", emblem, 112).At(0, 8).Object.Add(new Sway { Degrees = 5, Period = 3 }).Object;
    }
}
