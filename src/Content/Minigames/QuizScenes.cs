/*
 * Builds the scenes of the three quizzes. Each public method makes its manager and passes it to
 * Stage, which attaches it, adds theatre, board, floor, start button and head, and hands back an
 * object for the places. The method then adds its own kind of slots; Species and Level end with
 * AddApron, while Shadow adds its own audience, clock, intro and professor. Order counts, since
 * later pieces lie in front of earlier ones and some steps use fields that Stage has filled.
 */
namespace Kroxy.Content;

/// <summary>The three stages: a board above, the places in the middle, and clock and points on the apron.</summary>
static class QuizScenes
{
    /// <summary>
    /// Distances down from the top of the screen, which is why they are negated where they are
    /// used.
    /// </summary>
    const float BoardY = 318, PlacesY = 700, FloorY = 1050, ApronY = 1226;

    /// <summary>In the age quiz: the small places above, and below them the room for the dinosaurs.</summary>
    const float LevelPlacesY = 296, WaitingY = 680;

    public static void Species(Scene scene)
    {
        var quiz = new CorrectDinoManager { _MinigameSettings = Economy.One<CorrectDinoSettingsSO>(), _DelayToResetSlots = 0.9f };
        var screen = Stage(scene, Place.MinigameCorrectDino, quiz, "species", Hue.Green, out var places);
        quiz._Slots = places.AddSlots<QuizStageSlot>(count: 6);
        AddApron(screen, quiz, audience: Color.Rgb(0xd0607a));
    }

    public static void Level(Scene scene)
    {
        var quiz = new CorrectLevelManager
        {
            _MinigameSettings = Economy.One<CorrectLevelSettingsSO>(),
            _WaitTimeToStartAllDinosInSlots = 0.6f, _WaitTimeBtwDinosInSlots = 0.6f, _WaitTimeToEndAllDInosInSlots = 1.3f,
        };
        var screen = Stage(scene, Place.MinigameCorrectLevel, quiz, "level", Hue.Red, out var places);
        // Stage has put the places 700 down; they move up to 296 here, which frees the middle for
        // the waiting dinosaurs.
        quiz._Slots = places.At(Anchor.Top, 0, -LevelPlacesY)
            .AddSlots<CorrectLevelStageSlot>(count: 6, QuizSlotLook.ForLevel, across: 6, scale: 0.52f);
        // The board moves to the spot where the menu will be: the menu runs from 390 to 970 down,
        // and its middle is 680 as well.
        quiz._Board.Object.At(Anchor.Top, 0, -WaitingY).SiblingIndex = int.MaxValue;   // before the searchlights
        AddApron(screen, quiz, audience: Color.Rgb(0x41a8a0));

        // The dinosaurs are large enough to be compared, and stay where they are when one of them leaves.
        var menu = quiz._MenuDinos = screen.AddSlotStrip("Waiting", new CorrectLevelMenu_MenuSelectorDino { _Quiz = quiz },
            frame: null, slotSize: 226).Box(left: 0, top: WaitingY - 290, width: Screen.Width, height: 580);
        // Placed on the fader's object so that it comes and goes with the menu, and moved to index
        // 0 so that it lies behind the dinosaurs.
        var card = menu._Fader.Object.AddPanel("Card", "ui;card_wood").Fill();
        card.SiblingIndex = 0;
        card.AddPicture("Meadow", "quiz;meadow").Fill(22, 18, 22, 26);
        menu._ScrollRect.Fill(26, 20, 26, 28);
        menu._ScrollRect.Items.Get<Layout>()!.Columns = 3;
        menu._Slot.Sized(226, 262)._Sprite.Pin(Anchor.Bottom, 0, 16).Sized(200);
        // Only the sprite grows and shrinks, so the slot keeps its cell in the layout and the
        // others do not close up.
        menu._Slot._Fader = menu._Slot._Sprite.Object.AddInOut(0.2f).Grows(menu._Slot._Sprite.Object);
    }

    public static void Shadow(Scene scene)
    {
        var quiz = Economy.Fill(new CorrectDinoShadowManager
        {
            _EventData = Economy.Named<ZooEventsSO>("shadows"), _CoinsNo = Shared.Coins,
            _LIDProfessor = "ID_MENTOR_SHADOWS", _LIDNobodyDiscovered = "ID_MENTOR_SHADOWS_NOBODY",
            _DelaySelectNextDino = 0.8f,
        });
        var screen = Stage(scene, Place.MinigameCorrectDinoShadow, quiz, "shadow", Hue.Purple, out var places);
        quiz._Slots = places.AddSlots<CorrectDinoShadowStageSlot>(count: 5, QuizSlotLook.ForShadow);
        screen.AddAudience();
        // Looked up by name, so it has to come after Stage and the name has to match the button's.
        quiz._ButtonBack = screen.Find("ButtonBack")!;
        // Without medals this is the narrow clock, with no board behind it.
        quiz._Timer = screen.AddClock().At(Anchor.Top, 0, -ApronY);

        // Time to read every name; and a game that pays for each like must not be over too soon.
        quiz._Intro = screen.Add(new ShadowIntro
        {
            _Quiz = quiz, _IntroDelayShowBtwDinos = 1, _IntroDelayHideFullDino = 5,
            _IntroDelayShowShadowDino = 0.5f, _IntroDelayMoveDino = 0.9f,
            _SfxIntroShowNextDino = "sfx/ui/star_1", _SfxIntroHideAllDinos = "sfx/ui/wipe", _SfxShuffle = "sfx/games/crate_throw",
        });

        var professor = screen.AddPictureButton("ButtonProfessor", "portraits;professor_happy", quiz.OnButtonProfessorPressed)
            .Sized(204, 238).Pin(Anchor.Bottom, 0, -8);
        professor.Inside.AddIcon("Question", "icons;question", 84).At(Anchor.TopRight, 30, -110)
            .Object.Add(new Sway { Degrees = 9 });
        // The picture is 238 tall and pinned at -8, so its top is at 230; a slide of 240 takes it
        // just below the screen's edge.
        quiz._PorofessorButton = professor.Object.AddInOut().Slides(professor.Object, 0, -240);
    }

    /// <summary>
    /// The name picks the theatre's pictures and the rules' text: "level" leads to
    /// "quiz;stage_level" and "ID_QUIZ_RULES_LEVEL". A new name needs all of them.
    /// </summary>
    static SceneObject Stage(Scene scene, Place place, Quiz quiz, string name, Hue hue, out SceneObject places)
    {
        scene.Add("Camera").Add(new Camera { FillsWindow = true });
        var screen = scene.AddScreen(place);
        // Must come before AddStart, which hangs the confetti on the quiz's object.
        screen.Add(quiz)._Gameplay = Shared.Gameplay;
        screen.AddTheatre(name);
        quiz._Board = AddBoard(screen, rules: $"ID_QUIZ_RULES_{name.ToUpperInvariant()}");
        places = screen.Add("Places").At(Anchor.Top, 0, -PlacesY);
        var floor = screen.Add("Floor").At(Anchor.Top, 0, -FloorY);
        var searchlights = floor.AddSearchlights();
        floor.AddBuzzers();
        floor.AddStart(quiz);
        // AddStart has just set _ButtonStart; from here the searchlights come and go with it.
        quiz._ButtonStart.Drives(searchlights);
        screen.AddHead(place, hue);
        return screen;
    }

    static QuizBoard AddBoard(SceneObject screen, Words rules)
    {
        // 18 bulbs make the board 2 * 44 + 17 * 32 = 632 wide, or about 708 after scaling.
        var board = screen.AddMarquee("Board", bulbs: 18).Scaled(1.12f).At(Anchor.Top, 0, -BoardY);
        var small = board.AddParagraph("Rules", rules, Styles.Body with { Size = 26, LineHeight = 1.15f }).Fill(60, 46, 60, 52);
        // Fills the same area as the rules, so the two must take turns: the rules show first and
        // the question starts out.
        var big = board.AddParagraph("Question", Words.None, Styles.Heading with { LineHeight = 1.1f }).Fill(60, 46, 60, 52);
        return board.Add(new QuizBoard
        {
            _Rules = small.Object.AddInOut().Fades(), _Question = big,
            _QuestionInOut = big.Object.AddInOut().Fades().Pops(big.Object).StartsOut(),
        });
    }

    /// <summary>Clock and points, and beside them the audience.</summary>
    static void AddApron(SceneObject screen, PointsQuiz quiz, Color audience)
    {
        screen.AddAudience(audience, besideScreen: true);
        var apron = screen.Add("Score").At(Anchor.Top, 0, -ApronY);
        // The clock is 440 wide and spans -369 to 71; the points card spans 79 to 369. Together
        // they are centred, with a gap of 8.
        quiz._Timer = apron.AddClock(medals: [1, 2, 3]).At(-149, 0);

        // The points have the middle until the clock comes.
        var card = apron.AddPicture("Points", "ui;card_wood").Sized(290, 138).At(224, 0).Object;
        // While the clock is out, the slide shifts the card from 224 to 0; it returns to its own
        // place as the clock comes in.
        quiz._Timer._InOut.Slides(card, -224, 0);
        quiz._Points = card.AddLabel("Value", Words.None, Styles.Heading).Fill(34, 24, 34, 28);
        // Grows the number only, so it does not disturb the card, which the clock's transition
        // moves.
        quiz._PointsPop = card.Add<ObjectInOutGroup>().Grows(quiz._Points.Object);
    }
}
