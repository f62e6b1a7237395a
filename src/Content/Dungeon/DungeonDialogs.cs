/*
 * Builds the pause dialog of a mine and a tutorial of three small looping animations.
 * BuildTutorial makes a card for each lesson and passes its picture to ShowDigging, ShowTaking or
 * ShowChain. These place earth, hollows and things on a grid three cells wide and two high, then
 * extend the clip from Tapping with their own moves. Columns run from -1 to 1, and row 0 is the
 * lower one.
 */
namespace Kroxy.Content;

/// <summary>The look into the crate, and the three pictures that explain a mine.</summary>
static class DungeonDialogs
{
    const float Cell = 84, LessonHeight = 228;

    public static void Register()
    {
        Dialogs.Register<DialogDungeonPause>(BuildPause);
        Dialogs.Register<DialogDungeonTutorial>(BuildTutorial);
        Dialogs.Sample<DialogDungeonPause>(DigDialogs.DescribeSample);
    }

    static void BuildPause(DialogDungeonPause dialog)
    {
        // AddHaul has to come first: the row of buttons is added to what it returns, and
        // _DigAgainButton, read below, is not set in this method.
        var ways = MineDialogs.AddHaul(dialog, close: dialog.EvBtnResumePressed).AddRow("Ways", spacing: 4);
        var park = ways.AddButton("ButtonPark", Hue.Blue, "ID_DIG_EXIT_TO_PARK", dialog.EvBtnBackToSaurvalePressed, width: 288);
        var resume = ways.AddButton("ButtonResume", Hue.Green, "ID_DUNGEON_RESUME", dialog.EvBtnResumePressed, width: 288)
            .OnEnter();
        // A haul and an empty crate share one title; only a full crate has its own.
        dialog._LIDHaul = dialog._LIDNothing = "ID_DUNGEON_PAUSE";
        dialog._LIDFull = "ID_DIG_EXIT_TITLE";
        dialog._Buttons = [resume.Object, park.Object, dialog._DigAgainButton];
    }

    static void BuildTutorial(DialogDungeonTutorial dialog)
    {
        var body = dialog.AddFrame("ID_DUNGEON_TUTORIAL", height: 1000, close: dialog.HideDialog);
        ShowDigging(Lesson(body, 0, "ID_DUNGEON_TUTORIAL_DIG"));
        ShowTaking(Lesson(body, 1, "ID_DUNGEON_TUTORIAL_TAKE"));
        ShowChain(Lesson(body, 2, "ID_DUNGEON_TUTORIAL_CHAIN"));
        body.AddFootButton("ButtonGo", Hue.Green, "ID_DUNGEON_TUTORIAL_GO", dialog.HideDialog).OnEnter();
    }

    /// <summary>Returns the card's picture: three cells by two of earth.</summary>
    static SceneObject Lesson(SceneObject body, int index, Words words)
    {
        // Cards are 240 high but follow each other every 224, so their boxes overlap by 16: the
        // offsets are 10, -214 and -438.
        var card = body.AddCard($"Lesson{index}", Cards.Width(), LessonHeight + 12)
            .Pin(Anchor.Top, 0, 10 - index * (LessonHeight - 4));
        card.AddParagraph("Text", words, Styles.Prose with { Size = 26 }, TextAlign.Left).Fill(306, 24, 26, 26);
        // Three by two cells measure 252 by 168, so the view's 264 by 188 leaves a rim of 6 at the
        // sides and 10 above and below. The mask cuts off what reaches beyond.
        var view = card.Add("View").Sized(3 * Cell + 12, 2 * Cell + 20).At(Anchor.Left, 160, 0).Add<Mask>().Object;
        view.AddSheet("Earth", Color.Rgb(0xc4824f));
        return view;
    }

    static void ShowDigging(SceneObject view)
    {
        Ground(view, "sand_1", (-1, 1), (1, 0), (0, 1));
        Ground(view, "sand_2", (-1, 0), (1, 1));
        // The hollow is there from the start under the sand of the same cell and shows once the
        // sand has shrunk.
        Hollow(view, 0, 0, width: 1);
        var sand = Ground(view, "sand_3", (0, 0));
        // The sand shakes after the tap, is gone from 1.3 to 2.7, and is whole again at 3, so the
        // loop has no jump.
        view.Plays(Tapping(view, 0, 0).Turn(sand, (0.6f, 0), (0.7f, 5), (0.85f, -5), (1, 5), (1.15f, 0))
            .Scale(sand, (1.15f, 1), (1.3f, 0), (2.7f, 0), (3, 1)));
    }

    static void ShowTaking(SceneObject view)
    {
        view.AddSheet("Sky", Palette.Sky).Across(top: 0, height: Cell - 4);
        view.AddPicture("Turf", "mine;earth_surface").Sized(3 * Cell + 16, 56).At(0, 12);
        Ground(view, "sand_2", (1, 0));
        // Column -0.5 with width 2 covers columns -1 and 0, and the bone starts in the middle of
        // it.
        Hollow(view, -0.5f, 0, width: 2);
        view.AddIcon("Crate", "mine;earth_crate_open", 88).At(Cell - 2, Cell / 2 + 8);
        var bone = view.AddIcon("Bone", "bones;raptor_skull", 120).Object;
        // The bone shrinks to nothing over the crate at 1.4 and travels back unseen; it must
        // arrive at 2.5, before it grows again from 2.6.
        view.Plays(Tapping(view, -0.5f, 0)
            .Move(bone, (0.7f, -Cell / 2, -Cell / 2), (1.1f, Cell / 2, Cell * 0.7f), (1.4f, Cell, Cell / 2),
                (2.5f, -Cell / 2, -Cell / 2))
            .Scale(bone, (0.7f, 1), (1.2f, 0.6f), (1.4f, 0), (2.6f, 0), (2.9f, 1)));
    }

    static void ShowChain(SceneObject view)
    {
        // The upright hollow covers both rows of the middle column and the next one the whole
        // lower row, so the rock has an empty shaft to fall through.
        Hollow(view, 0, 0.5f, width: 1, height: 2);
        Hollow(view, 0, 0, width: 3);
        Ground(view, "sand_1", (-1, 1), (1, 1));
        SceneObject[] blown =
            [Ground(view, "sand_3", (-1, 0)), Ground(view, "sand_2", (1, 0)), Piece(view, "mine;dynamite_lying", 0, 0)];
        var rock = view.AddIcon("Rock", "mine;rock1_0", Cell * 1.15f).Object;
        var blast = view.AddIcon("Blast", "dig;explosion_3", 3 * Cell).At(0, -Cell / 2).Object;
        // The order tells the story: the blast opens from 1.1, the pieces vanish by 1.2, and only
        // then, from 1.4, does the rock fall one cell.
        var clip = Tapping(view, 0, 0).Scale(blast, (1.1f, 0), (1.25f, 1), (1.45f, 0))
            .Move(rock, (1.4f, 0, Cell / 2), (1.7f, 0, -Cell / 2), (2.6f, 0, -Cell / 2), (2.85f, 0, Cell / 2));
        // All three pieces go and return together, back at full size when the round ends at 3.
        foreach (var piece in blown) clip.Scale(piece, (1.15f, 1), (1.2f, 0), (2.7f, 0), (3, 1));
        view.Plays(clip);
    }

    /// <summary>Returns the last of them.</summary>
    static SceneObject Ground(SceneObject view, string kind, params (int Column, int Row)[] places) =>
        places.Select(place => Piece(view, $"mine;earth_{kind}", place.Column, place.Row)).ToList()[^1];

    /// <summary>
    /// Cell (1, 1) lies at (84, 42) and cell (0, 0) at (0, -42), measured from the view's middle.
    /// </summary>
    static SceneObject Piece(SceneObject view, Sprite picture, float column, float row) =>
        view.AddIcon("Piece", picture, Cell).At(column * Cell, (row - 0.5f) * Cell).Object;

    /// <summary>
    /// Column and row name the hollow's centre, so an even width or height needs a half. It is 2
    /// smaller than its cells.
    /// </summary>
    static void Hollow(SceneObject view, float column, float row, int width, int height = 1) =>
        view.AddPicture("Hollow", "ui;inset").Sized(width * Cell - 2, height * Cell - 2).At(column * Cell, (row - 0.5f) * Cell)
            .Tinted(Color.Rgb(0x74505c));

    /// <summary>A round of three seconds, which begins with the hand's tap on a cell.</summary>
    static Clip Tapping(SceneObject view, float column, float row)
    {
        // Place and the scale of 0.6 belong to the parent, so the clip can scale the hand without
        // overwriting them: at 0.9 it appears at 0.54.
        var hand = TutorialPointers.AddHand(view.Add("Tip").At(column * Cell + 8, (row - 0.5f) * Cell + 4).Scaled(0.6f));
        return new Clip("Lesson", 3).Looping().Scale(hand, (0.1f, 1.25f), (0.55f, 0.9f), (0.9f, 1.2f))
            .Fade(hand.Add<Group>(), (0, 0), (0.2f, 1), (0.8f, 1), (1.05f, 0));
    }
}
