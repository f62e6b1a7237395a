/*
 * Builds the dialog shown while an opponent is sought, with three states stacked in one frame: a
 * search for anybody, a wait for a friend, and a time-out. The local AddState gives each its scene
 * and message, and AddSearch puts the two rosettes into the first two. The dialog switches between
 * them through the fields filled here, so the states are built together and none is made later.
 */
namespace Kroxy.Content;

/// <summary>The search for an opponent: two rosettes, in one of which the dinosaurs of the world pass by.</summary>
static class MatchMakerLook
{
    /// <summary>
    /// Twelve heads at 0.14 seconds each make a round of 1.68 seconds.
    /// </summary>
    const float SceneHeight = 330, SecondsPerHead = 0.14f;

    static readonly Sprite[] Passing = [.. Enumerable.Range(1, 12).Select(number => (Sprite)$"dino_heads;dino{number}")];

    public static void Register()
    {
        Dialogs.Register<DialogMultiplayerMatchMaker>(Build);
        Dialogs.Sample<DialogMultiplayerMatchMaker>(dialog => dialog.InitDialog());
    }

    static void Build(DialogMultiplayerMatchMaker dialog)
    {
        var body = dialog.AddFrame("ID_MATCH_TITLE", height: 700, dialog.EvBtnClosePressed, Hue.Blue);
        // The frame makes its own close button, which is found by name under the body's parent;
        // the dialog keeps it so that it can control it during the search.
        dialog._ButtonClose = body.Parent!.Find("ButtonClose")!;
        // This has to come after AddFrame, so that it also drops any action the frame has added
        // for the device's back button.
        dialog._OnDeviceButtonBack.Clear();

        dialog._StateMultiplayerBattle = AddState("Anybody", "arena;bg_online_rated", "ID_MATCH_SEARCHING", out var anybody);
        AddSearch(anybody);
        dialog._StateFriendlyBattle = AddState("Friend", "arena;bg_online_friendly", "ID_MATCH_FRIEND", out var friend);
        AddSearch(friend);
        dialog._StateFriendlyBattle.AddPlate("Friend", "icons;friends", out dialog._ID, width: 330).At(Anchor.Top, 0, 22 - SceneHeight);
        dialog._ID.Verbatim();
        // The message starts empty because its text depends on what went wrong; the dialog writes
        // it through _Info, which the next line finds by the name that AddState gives it.
        dialog._StateTimeOut = AddState("TimeOut", "arena;bg_online_friendly", Words.None, out var empty);
        dialog._Info = dialog._StateTimeOut.Find("Message")!.Get<Text>()!;
        empty.AddIcon("Picture", "emoticons;sleepy_1", 210).Object
            .Add(new Pulse { Amount = 0.03f, Period = 3, UnscaledTime = true });

        SceneObject AddState(string name, Sprite arena, Words says, out SceneObject view)
        {
            var state = body.Add(name).Fill();
            view = state.AddCard("Scene", Cards.Width(), SceneHeight).Pin(Anchor.Top, 0, 6).AddScenery("View");
            view.AddPicture("Arena", arena).Scaled(0.8f).At(0, -90);
            state.AddParagraph("Message", says).Fill(12, SceneHeight + 44, 12, 10);
            return state;
        }
    }

    static void AddSearch(SceneObject view)
    {
        AddRosette("Own", Hue.Blue, x: -150).AddIcon("Face", "portraits;mentor_happy", 0).Fill(26, 20, 26, 34);
        view.AddIcon("Versus", "icons;battle", 110).Object.Add(new Pulse { Amount = 0.08f, Period = 1, UnscaledTime = true });
        var other = AddRosette("Other", Hue.Coral, x: 150).AddIcon("Face", Passing[0], 0).Fill(26, 20, 26, 34);
        // The faces are also listed as spares of the image, since the clip swaps its sprite while
        // it runs.
        other.Spares.AddRange(Passing);
        // Head number n appears at n * 0.14: the first at 0, the last at 1.54. The clip's length
        // of 1.68 gives the last head its full turn before the round starts again.
        other.Object.Plays(new Clip("Passing", Passing.Length * SecondsPerHead).Looping().Frames(head => other.Sprite = head,
            [.. Passing.Select((head, index) => (index * SecondsPerHead, head))]), unscaledTime: true);

        SceneObject AddRosette(string name, Hue hue, float x) =>
            view.AddPicture(name, Palette.Picture("rosette", hue)).Sized(200, 208).At(x, 0).Object;
    }
}
