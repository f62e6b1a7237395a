/*
 * Ties the minigames to the park: Register files the scenes and dialogs, and the static methods
 * put each game's building into a park cell. Building and scene meet only through their Place,
 * which Entrance gives to the door as its destination and Register binds to a builder by scene
 * name. The quiz stands go through QuizStand, which builds on Entrance and adds the emblem.
 */
namespace Kroxy.Content;

/// <summary>The quizzes, the puzzle and the sign painter.</summary>
public sealed class MinigamesContent : RoomContent
{
    const string ShadowBanner = "events;banner_shadow_quiz";

    public override Component Routes => new MinigamesRoutes();

    public override void Register()
    {
        Economy.Finish<PuzzleSettingsSO>(puzzle => puzzle._Pictures = ["puzzle;park", "puzzle;lagoon", "puzzle;night"]);
        Scenes.Register(Place.MinigameCorrectDino.SceneName, QuizScenes.Species);
        Scenes.Register(Place.MinigameCorrectLevel.SceneName, QuizScenes.Level);
        Scenes.Register(Place.MinigameCorrectDinoShadow.SceneName, QuizScenes.Shadow);
        Scenes.Register(Place.Puzzle.SceneName, PuzzleScene.Build);
        Scenes.Register(Place.Fonts.SceneName, FontsScene.Build);

        Dialogs.Register<DialogMinigameShadowsCompleted>(dialog =>
            LiveEventDialogs.Reward(dialog, "ID_LIVE_DONE_TITLE", "ID_QUIZ_SHADOW_WON", "icons;coin", ShadowBanner));
        Dialogs.Register<DialogMinigameShadowsFailed>(ShadowsFailed);
        Dialogs.Register<DialogFonts>(FontsScene.List);
        // Samples supply the arguments that InitDialog needs: 1200 coins here, and below a list
        // with a single font that is also the chosen one.
        Dialogs.Sample<DialogMinigameShadowsCompleted>(dialog => dialog.InitDialog(coins: 1200));
        Dialogs.Sample<DialogFonts>(dialog => dialog.InitDialog([Font.OwnFamily], Font.OwnFamily));
    }

    /// <summary>The house or stand in which a game is played.</summary>
    public static SceneObject Entrance(KroxyParkCell cell, Place game, string picture, Vector2 plot, float scale)
    {
        // One object serves as both the cell's rules and the owner of the click handler, so the
        // door acts on the destination set here.
        var rules = new KroxyParkCellObject_Minigame
        {
            _Destination = game, _ParkFaderCircleScreenPos = Shared.CircleScreenPos,
        };
        return cell.Door(game, picture, plot, scale, rules, rules.OnButtonClick);
    }

    public static void Puzzle(KroxyParkCell cell, Vector2 plot) =>
        Entrance(cell, Place.Puzzle, "buildings;puzzle", plot, scale: 0.95f);

    public static void AgeQuiz(KroxyParkCell cell, Vector2 plot) =>
        QuizStand(cell, Place.MinigameCorrectLevel, plot, scale: 0.74f, emblem: "icons;egg");

    /// <summary>
    /// QuizStand returns the emblem, so the scaling and the silhouette apply to it alone and not to
    /// the stand. The sprite is read from the shared gameplay data, which must already hold this
    /// species and level when the cell is built.
    /// </summary>
    public static void ShadowQuiz(KroxyParkCell cell, Vector2 plot) =>
        QuizStand(cell, Place.MinigameCorrectDinoShadow, plot, scale: 0.88f,
            emblem: Shared.Gameplay.GetDino(eDinoID.Dino2)!.GetSprite(levelIndex: 3)!).Scaled(1.1f).AsSilhouette();

    public static void SpeciesQuiz(KroxyParkCell cell, Vector2 plot) =>
        QuizStand(cell, Place.MinigameCorrectDino, plot, scale: 0.74f, emblem: "dino_heads;dino7");

    public static void SignPainter(KroxyParkCell cell, Vector2 plot) =>
        Entrance(cell, Place.Fonts, "buildings;easel", plot, scale: 0.85f);

    static void ShadowsFailed(DialogMinigameShadowsFailed dialog)
    {
        var body = dialog.AddFrame("ID_QUIZ_SHADOW_LOST_TITLE", height: 780, dialog.CloseDialog, Hue.Purple);
        var stage = body.AddDiorama("stage");
        foreach (var (species, x) in new[] { (eDinoID.Dino2, -165f), (eDinoID.Dino3, -28f), (eDinoID.Dino7, 110f) })
            stage.AddDino(species, level: 3, x, height: 78).IsSilhouette = true;
        // At 212 the professor stands to the right of the three silhouettes, the last of which is
        // at 110.
        stage.AddPerson("professor", x: 212, "talk", scale: 0.66f);
        body.AddMessage("ID_QUIZ_SHADOW_LOST", top: Dialogs.EmblemRoom);
        body.AddFootButton("ButtonOK", Hue.Green, "ID_OK", dialog.CloseDialog).OnEnter();
    }

    /// <summary>The three stands are alike but for the emblem, which is returned.</summary>
    static SceneObject QuizStand(KroxyParkCell cell, Place quiz, Vector2 plot, float scale, Sprite emblem)
    {
        // Offset and size both follow the stand's scale, so the plate sits on the same part of the
        // building at any size. At 0.74 it is 1.443 up, and the disc of 168 comes out about 1.24
        // wide.
        var plate = Entrance(cell, quiz, "buildings;quiz", plot, scale).Add("Plate").At(0, 1.95f * scale).Scaled(0.01f * scale);
        plate.AddIcon("Disc", "ui;round_white", 168);
        // Added after the disc, so it lies in front of it. The sway is on the emblem only, and the
        // disc keeps still.
        return plate.AddIcon("Emblem", emblem, 112).At(0, 8).Object.Add(new Sway { Degrees = 5, Period = 3 }).Object;
    }
}
