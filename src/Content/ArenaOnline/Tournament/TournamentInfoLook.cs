/*
 * Builds the notice about the tournament's current phase and the question asked when leaving a
 * run, and registers the notice for a tent that is still locked. The notice holds four phases on
 * top of each other, each filling the body, and hands their roots to the dialog, which chooses
 * among them. The count of crowns lies outside the phases and serves all of them.
 */
namespace Kroxy.Content;

/// <summary>The notice at the tournament's tent, and the question at the arena's exit.</summary>
static class TournamentInfoLook
{
    /// <summary>
    /// The picture takes 400, the text 130, and the time is centred 44 below them, at -574.
    /// </summary>
    const float SceneHeight = 400, TextHeight = 130, TimeY = -SceneHeight - TextHeight - 44;

    public static void Register()
    {
        Dialogs.Register<DialogTournamentInfo>(Build);
        Dialogs.Register<DialogTournamentExit>(BuildExit);
        // The needed XP is read now, during registration, so the tutorials must already be loaded.
        LockedPlaceLook.Register("DialogTournamentLocked", "buildings;tournament", "ID_TOURNAMENT_LOCKED_TEXT",
            TournamentHouse.Lesson._UnlockXP);
        // Sets a timer only if there is none, so opening the sample does not disturb one that is
        // running. The timer it makes stays in place afterwards.
        Dialogs.Sample<DialogTournamentInfo>(_ => MultiDigServer.TournametTimer ??= new() { _ActiveTime = 100_000 });
    }

    static void Build(DialogTournamentInfo dialog)
    {
        var body = dialog.AddFrame("ID_SIGN_TOURNAMENT", height: 920, dialog.Close);
        dialog._EmptyRoot = AddPhase(body, "Empty", "league;phase_waiting", "ID_TOURNAMENT_NONE");
        dialog._WaitingRoot = AddPhase(body, "Waiting", "league;phase_waiting", "ID_TOURNAMENT_WAITING");
        dialog._IngameRoot = AddPhase(body, "Ingame", "league;phase_open", "ID_TOURNAMENT_OPEN");
        dialog._GameOverRoot = AddPhase(body, "GameOver", "league;phase_over", "ID_TOURNAMENT_OVER");

        // The waiting time is written inside its progress bar, while the open phase has a plain
        // timer at the same height, so the time does not jump between phases.
        var wait = dialog._WaitingRoot.AddBar("Wait", Hue.Blue, out dialog._WaitingProgressBar, width: 480);
        dialog._WaitTimeText = wait.At(Anchor.Top, 0, TimeY).AddLabel("Time", Words.None, Styles.Outlined).Fill(20, 8, 20, 12);
        dialog._IngameRoot.AddTimer("Time", out dialog._InGameTimeText, width: 330).At(Anchor.Top, 14, TimeY);
        dialog._IngameRoot.AddFootButton("ButtonJoin", Hue.Orange, "ID_TOURNAMENT_JOIN", dialog.EvButtonJoinPressed).OnEnter();
        // With no tournament to join, these phases offer only a button that closes. The open phase
        // gets the joining button instead, and can still be closed from the frame.
        foreach (var root in (SceneObject[])[dialog._EmptyRoot, dialog._WaitingRoot, dialog._GameOverRoot])
            root.AddFootButton("ButtonOk", Hue.Green, "ID_OK", dialog.Close, width: 300).OnEnter();

        // Added after the phases so that it is drawn over them. Its middle is at -360 and its
        // height 112, so it crosses the lower edge of the picture.
        var crowns = body.AddCard("Crowns", 540, 112, Palette.Ready).At(Anchor.Top, 0, 40 - SceneHeight);
        crowns.AddIcon("Crown", "icons;crown_gold", 72).At(Anchor.Left, 66, 2);
        (dialog._NumTournamentWinsRoot, dialog._LIDDescription) = (crowns, "ID_TOURNAMENT_CROWNS");
        dialog._NumTournamentWinsCrown = crowns.AddLabel("Count", Words.None, Styles.Body with { Size = 42 })
            .Box(104, 22, 64, 60);
        // The text begins at 180, since the count's box ends at 104 + 64 = 168.
        dialog._NumTournamentWinsDescr = crowns.AddParagraph("Text", Words.None, Styles.Body with { Size = 26 }, TextAlign.Left)
            .Fill(180, 14, 28, 22);
    }

    /// <summary>
    /// Makes one phase with its picture and text and returns the root, to which the caller adds the
    /// time and the buttons. They are then shown and hidden with the phase.
    /// </summary>
    static SceneObject AddPhase(SceneObject body, string name, Sprite picture, Words words)
    {
        var root = body.Add(name).Fill();
        root.AddIcon("Picture", picture.Finer(2), 0).Sized(Cards.Width(), SceneHeight).Pin(Anchor.Top, 0, 6);
        root.AddParagraph("Text", words, Styles.Prose).Across(SceneHeight + 10, TextHeight, margin: 12);
        return root;
    }

    static void BuildExit(DialogTournamentExit dialog)
    {
        // Closing the frame counts as staying, as does the button marked OnEnter, so a run is
        // given up only by pressing the red button.
        var body = dialog.AddFrame("ID_TOURNAMENT_EXIT_TITLE", height: 780, dialog.OnTournamentQuitNo);
        var hall = body.AddDiorama("hall");
        hall.AddThing("Trophy", "league;trophy", x: 0, size: 190);
        hall.AddDino(eDinoID.Dino2, level: 3, x: -170, height: 120, "sleep");
        hall.AddDino(eDinoID.Dino1, level: 3, x: 170, height: 110);
        body.AddMessage("ID_TOURNAMENT_EXIT_TEXT", top: Dialogs.EmblemRoom).Style = Styles.Prose;
        var buttons = body.AddButtonRow();
        buttons.AddButton("ButtonYes", Hue.Red, "ID_EXIT_LEAVE", dialog.OnTournamentQuitYes);
        buttons.AddButton("ButtonNo", Hue.Green, "ID_EXIT_STAY", dialog.OnTournamentQuitNo).OnEnter();
    }
}
