/*
 * Builds the window through which a player joins or resumes the digging race. Register hands Build
 * to the dialog registry and sets up the look of the locked place. Build makes the frame, the
 * banner with island, flags and clock, and then one hidden page for each eStatus value, which
 * FillIn fills through a lookup by status. Nothing is kept here: the parts go into the dialog's
 * own fields.
 */
namespace Kroxy.Content;

using eStatus = DialogMultiDig.eStatus;

/// <summary>The door to the digging race: the island with its explorers' flags, and what can be done there now.</summary>
static class RaceDialog
{
    /// <summary>
    /// The banner hangs 6 below the top and so ends at 366, where the name's ribbon is placed; the
    /// pages start at 404.
    /// </summary>
    const float BannerHeight = 360, PageTop = 404;

    /// <summary>How far the island makes way for the clock.</summary>
    const float Aside = 76;

    public static void Register()
    {
        Dialogs.Register<DialogMultiDig>(Build);
        var ticket = (KroxyTutorial_DigSiteCollectable)Shared.Tutorials[KroxyTutorialSO.eTutorialID.MultiDig];
        LockedPlaceLook.Register("DialogMultidigLocked", "buildings;multidig", "ID_RACE_LOCKED", ticket._NumXPToActivate);
    }

    static void Build(DialogMultiDig dialog)
    {
        var body = dialog.AddFrame(Screens.TitleOf(Place.Multidig), height: 960, dialog.HideDialog);
        (dialog._Gameplay, dialog._Names) = (Shared.Gameplay, MultidigContent.RaceNames);
        var view = body.AddCard("Banner", Cards.Width(), BannerHeight).Pin(Anchor.Top, 0, 6).AddScenery("View");
        var land = view.AddIslandBanner(out var show);
        // Reads _TimeRoot when it is called, not here, so it must not run before the timer is made
        // further down. With the clock shown, the island stands 76 to the right, otherwise in the
        // middle.
        dialog._ShowIsland = island =>
        {
            show(island);
            land.At(dialog._TimeRoot.IsActiveSelf ? Aside : 0, 0);
        };
        // Subtracting 4.5 centres ten seats: seat 0 stands at -112.5 and seat 9 at 112.5, and odd
        // seats are 22 lower. Another number of colours would stand off centre.
        dialog._Flags = [.. Shared.Colors._Flags.Select((color, seat) =>
            land.AddIcon("Flag", "island;flag", 54).Tinted(color).At((seat - 4.5f) * 25, -80 - seat % 2 * 22).Object)];
        dialog._TimeRoot = view.AddTimer("Time", out dialog._TimeText, width: 230).At(Anchor.TopLeft, 134, -36);
        dialog._RaceName = body.AddSection("Name", Words.None, width: 440).At(Anchor.Top, 0, -366).Find("Label")!.Get<Text>()!;

        dialog._Diggers = body.AddParagraph("Diggers", Words.None, Styles.Note).Verbatim().Across(PageTop, 66, margin: 12);

        var page = body.Add("Page").Fill(0, PageTop, 0, 0);
        // FillIn finds a page by casting its status to an index, which holds only while the values
        // of eStatus run from 0 upwards without gaps.
        dialog._Roots = [.. Enum.GetValues<eStatus>().Select(status => page.Add($"{status}").Fill().Hidden())];
        FillIn(dialog, status => dialog._Roots[(int)status]);
    }

    static void FillIn(DialogMultiDig dialog, Func<eStatus, SceneObject> root)
    {
        root(eStatus.none).AddMessage("ID_RACE_NONE");
        root(eStatus.asking).AddSpinner();
        root(eStatus.joining).AddMessage("ID_RACE_JOINING");
        root(eStatus.joining).AddSpinner().At(Anchor.Bottom, 0, 90);
        root(eStatus.failed).AddEmptyNote("Note", "ui;offline", "ID_RACE_FAILED");

        root(eStatus.no_helicopter).AddMessage("ID_RACE_WAITING");
        var bar = root(eStatus.no_helicopter).AddBar("Bar", Hue.Green, out dialog._WaitingProgressBar, width: 520);
        dialog._WaitTimeText = bar.At(Anchor.Bottom, 0, 76).AddLabel("Time", Words.None, Styles.Outlined).Fill(20, 10, 20, 12);
        var heli = bar.AddIcon("Helicopter", "buildings;heli1", 130).At(Anchor.Left, 0, 52).Object;
        dialog._WaitingHeli = heli.Add(new Bob { Reach = new(0, 5), Period = 2 }).Transform;

        dialog._JoinTicket = AddOffer(root(eStatus.not_connected), "ID_RACE_JOIN", "ButtonJoin", dialog.OnJoinMulti);
        dialog._ResumeTicket = AddOffer(root(eStatus.in_game), "ID_RACE_RESUME", "ButtonResume", dialog.OnResumeMulti);

        var players = root(eStatus.game_over).AddFrameList("Players", top: 10);
        // A single row is built inside the list and hidden; the dialog holds it as the factory for
        // its player entries.
        dialog._PlayerEntryFactory = RaceRow.OnCard(players.Items).Hidden();
        dialog._NetBlocker = root(eStatus.game_over).AddSpinner();
    }

    static IslandTicket AddOffer(SceneObject root, Words message, string name, Action pressed)
    {
        // The 66 left free at the top is the height of the diggers' line, which starts at the same
        // PageTop as the pages.
        root.AddMessage(message, top: 66);
        return root.AddIslandDoor(name, "ID_GO", pressed);
    }
}
