/*
 * Plays the game as a beginner would, by choosing one step at a time from what is on the screen.
 * Look gives the step that the game asks for: an open dialog first, then an arrow, then whatever
 * the current place offers. Wander gives a step for when nothing is asked. Both only return a
 * Move, and nothing is touched until its Make is called. Between steps the class remembers which
 * finds it has already uncovered, because a find needs a second visit to be taken.
 */
using Kroxy.Tests.Keeper;
using static Kroxy.Tests.Keeper.Hands;

namespace Kroxy.Tests.Tutorials;

/// <summary>A new player who does what the screen asks, with the mouse and the keys; asked for nothing, digs on.</summary>
sealed class Newcomer(HeadlessHost host)
{
    /// <summary>
    /// The park column where a dig is begun, one to the left of the ticket booth's column 0.
    /// </summary>
    const int Garage = -1;

    /// <summary>Something to do, and a name that tells it from the other steps.</summary>
    public sealed record Move(string Name, Action Make);

    readonly Hands m_pHands = new(host);
    /// <summary>
    /// Finds whose ground has been swept. The first visit adds one and sweeps; a later visit taps
    /// or carries it.
    /// </summary>
    readonly HashSet<SceneObject> m_vUncovered = [];

    /// <summary>Every tap comes twice.</summary>
    public bool IsHasty { get; set; }

    static KroxyParkManager Park => KroxyParkManager.singleton;
    /// <summary>
    /// Reads where the camera is heading, not where it is, so a stroll already begun is counted.
    /// Without a park it is 0.
    /// </summary>
    static int Column => KroxyParkManager.IsSingletonCreated ? Park._ParkCamera.DestParkPosition.X : 0;
    /// <summary>
    /// Goes into the names of moves so that the same button at another place, column or dig counts
    /// as another step.
    /// </summary>
    static string Chapter => $"{Places.Current} {Column}, dig {SaveGame.File._GamesNoCounter}";

    /// <summary>Null while there is only something to watch.</summary>
    public Move? Look()
    {
        if (!DialogManager.IsSingletonCreated) return null;   // the game starts anew
        if (KroxyParkFader.Underway is not null || !KroxyGameInput.ReachesDialogs) return null;
        // The last dialog in the list is the top one. It is asked before the check of game input
        // below, since dialogs may be reachable while the game itself is not; one that is not
        // active yet is waited for.
        if (DialogManager.singleton.OpenedDialogs is [.., var top]) return top.IsActive ? Answer(top) : null;
        if (!KroxyGameInput.IsActive) return null;
        // An arrow goes before the hints of a place. Its position and the spotlight are part of
        // the name, so two arrows in one chapter differ.
        if (Seen("TutorialArrow (copy)") is { } arrow)
            return new($"arrow in {Chapter}, {Spotlight.IsAnyOn} {arrow.Transform.Position}",
                () => Tap(Screen.PointOf(arrow) - new Vector2(0, 70)));
        return Places.Current switch
        {
            Place.Park => FollowHints(),
            Place.DigSite => Seen("Boxes") is not null ? new(Chapter, Dig) : null,
            Place.Reconstruction => Scenes.FindAll<BoneInventoryElement>().Find(Hands.Fits) is { } bone
                ? new($"{Chapter} {bone.Bone._ID}", () => m_pHands.Fit(bone)) : null,
            _ => null,
        };
    }

    /// <summary>For a player who has been left alone for a while; none if even then there is no way on.</summary>
    public Move? Wander()
    {
        // Shares Look's rule that nothing is done without input or during a journey.
        if (!KroxyGameInput.IsActive || KroxyParkFader.Underway is not null) return null;
        if (Places.Current == Place.DigSiteSelector) return Press("Area_beach/Site");
        if (Places.Current != Place.Park) return new($"leave {Chapter}", () => host.Press(Key.Escape));
        if (!Park._ParkCamera.IsFree) return null;
        if (SaveGame.File.isAnyAchievementReadyToConsume() && Press("TopPanel/XP") is { } goals) return goals;
        var home = Park.GetCage(0);
        if (Column == 1 && home is null && Press("ButtonSpeedUp") is { } finish) return finish;
        if (Column == 1 && home is { HasDinoBox: true }) return new("open the box", () => Tap(new(375, 520)));
        // Home is waiting if its cage is saved but not standing yet, or if it holds a box or a
        // pair to merge.
        bool isHomeWaiting = home is null ? SaveGame.File._Cages.Count > 0 : home.HasDinoBox || home.GetCanMergeDinos();
        // The ticket booth's lesson wins over home, and home over the garage. From column 1 with
        // goal -1 this takes two moves, one to each call.
        int goal = Shared.Tutorials[KroxyTutorialSO.eTutorialID.TicketBooth].IsActive ? 0
            : isHomeWaiting ? 1 : Garage;
        if (Column != goal) return new($"stroll from {Chapter}", () => host.Press(Column > goal ? Key.Left : Key.Right));
        // A missing chest gives null, and null > 0 is false, so the player then presses Go as with
        // an empty one.
        var chest = SaveGame.File._Chests.GetValueOrDefault(nameof(eDinoID.Dino5));
        return chest?.GetAllBonesNo() > 0 ? Press("CrateDino5/Head") : Press("ButtonGo");
    }

    /// <summary>
    /// The first arm that fits wins, so arms with a condition fall through to the last one: a
    /// hangar after the intro is simply closed with Escape. An arm that presses a button gives null
    /// while the button is not seen, which means waiting. The mentor's text is the name, so each
    /// sentence counts as a new step.
    /// </summary>
    Move? Answer(TDialog dialog) => dialog switch
    {
        DialogMentor mentor => new(mentor._Text.Value, () => Tap(new(640, 200))),
        DialogEnterName => new("name", GiveName),
        DialogHangar when !Park.IsIntroCompleted => Press("jeep/ButtonBuy"),
        DialogDigSiteExit => Press("ButtonPark"),
        DialogDigSiteBuyTools => Press("DialogDigSiteBuyTools/ButtonBuy"),
        DialogSelectDecoration when !Shared.Tutorials[KroxyTutorialSO.eTutorialID.RebuildPark].IsCompleted =>
            Press("DialogSelectDecoration/ButtonBuy") ?? Press("Looks/gate_temple"),
        DialogPoliceman => new("goodbye, officer", () => host.Press(Key.Enter)),   // he does not take Escape for an answer
        DialogAchievements when Press("ButtonClaim") is { } claim => claim,
        _ => new($"close {dialog.Object.Name}", () => host.Press(Key.Escape)),
    };

    Move? FollowHints()
    {
        if (Seen("TutorialSwipe (copy)/Root") is not null)
            return new($"swipe in {Chapter}", () => host.Drag(new(150, 130), new(600, 130), 0.25f));
        if (Scenes.Find("TutorialMergeFinger (copy)") is not null && Park.GetCage(0) is { } cage && cage.GetCanMergeDinos())
            return new("merge", () => m_pHands.Merge(cage));
        return Shared.Tutorials[KroxyTutorialSO.eTutorialID.AchievementButton].IsActive ? Press("TopPanel/XP") : null;
    }

    /// <summary>
    /// Null if the thing is not seen, so that callers can try the next with ??. The point is worked
    /// out when the move is made, not when it is chosen.
    /// </summary>
    Move? Press(string path) => Seen(path) is { } thing ? new($"{path} in {Chapter}", () => Tap(Screen.PointOf(thing))) : null;

    void Tap(Vector2 point)
    {
        host.Tap(point);
        if (IsHasty) host.Tap(point);
    }

    /// <summary>
    /// The field needs the focus before typing, and one step passes before OK is tapped so that the
    /// name can arrive.
    /// </summary>
    void GiveName()
    {
        Scenes.FindAll<DialogEnterName>()[0]._InputField.Focus();
        Input.Type("Alex");
        host.Step();
        Tap(Screen.PointOf(Scenes.Find("DialogEnterName/ButtonOK")!));
    }

    /// <summary>One thing at a time, so that the mentor can get a word in.</summary>
    void Dig()
    {
        var stones = Scenes.FindAll<KroxyDigSiteObject_Stone>();
        // A stone is still being worked on, so this call does nothing.
        if (stones.Exists(stone => stone.IsPickaxeUsed)) return;
        if ((Seen("ButtonBuyTools") ?? stones.Find(stone => stone._KilofNo.Value > 0)?.Object) is { } next)
            Tap(Screen.PointOf(next));
        else if ((Seen("TruePart") ?? Seen("Find") ?? Seen("Cells/Egg")) is { } thing)
        {
            var point = Screen.PointOf(thing);
            // Add is true only the first time. A true part is thus swept in one call and carried
            // in the next; other finds are tapped instead.
            if (m_vUncovered.Add(thing)) Uncover(point);
            else if (thing.Name != "TruePart") Tap(point);
            else CarryAlongBoxes(point);
        }
        else if (Seen("ButtonExit") is { } exit) Tap(Screen.PointOf(exit));
    }

    void Uncover(Vector2 point)
    {
        // Three strokes across the full width, at 40 below, on and 40 above the point.
        for (int row = -40; row <= 40; row += 40) host.Drag(new(60, point.Y + row), new(690, point.Y + row), 0.2f);
        host.Run(0.6f);
    }

    /// <summary>Boxes fall into their places on the way.</summary>
    void CarryAlongBoxes(Vector2 bone)
    {
        // The pointer stays down from the bone through 68 moves, x from 40 to 710 at height 1125,
        // and is let go at the last. A step before each move lets the game notice the one before.
        Input.Press(bone);
        for (int x = 40; x < 720; x += 10)
        {
            host.Step();
            Input.Move(new(x, 1125));
        }
        Input.Release(Input.Pointer.Position);
    }
}
