/*
 * Builds the card of another player, with a scene on top, a row of facts below it, and then the
 * notes and buttons. Build lays out the parts for every situation at once, and several of them
 * share the same space, so the dialog has to choose which are visible through the roots it is
 * given. Names and reasons arrive at run time, so those labels start empty and are marked
 * Verbatim. Two local functions at the end make the notes and the side buttons.
 */
namespace Kroxy.Content;

/// <summary>The card of a player from the rankings, or of a friend who asks for a battle.</summary>
static class FriendCardLook
{
    /// <summary>
    /// The parts below the scene are placed relative to this height, so they move along when it
    /// changes.
    /// </summary>
    const float SceneHeight = 300;

    public static void Register()
    {
        Dialogs.Register<DialogFriendlyBattle>(Build);
        Dialogs.Sample<DialogFriendlyBattle>(dialog => dialog.InitDialog(new()
        {
            _HerokuID = 1, _HerokuAlias = "Mochi", _Region = "JP",
            _XP = 41, _Likes = 2380, _Value = 229, _Crowns = 12, _GoldenPickaxe = 1,
        }));
    }

    static void Build(DialogFriendlyBattle dialog)
    {
        // The title is the place for the player's name, and so it has no words of its own.
        var body = dialog.AddFrame(Words.None, height: 920, dialog.Close, Hue.Blue);
        (dialog._PlayerName, dialog._FlagsManager) = (dialog.Title.Verbatim(), Economy.One<ArenaNetworkFlagsManager>());

        var view = body.AddCard("Scene", Cards.Width(), SceneHeight).Pin(Anchor.Top, 0, 6).AddScenery("View");
        view.AddPicture("Park", "arena;bg_online_friendly").Scaled(0.8f).At(0, -60);
        view.AddIcon("House", "buildings;gate-palace", 250).Pin(Anchor.Bottom, 0, 6);
        view.AddDino(eDinoID.Dino1, level: 3, x: -190, height: 92);
        view.AddDino(eDinoID.Dino5, level: 3, x: 190, height: 104, "ready");
        dialog._Flag = view.AddIcon("Flag", "ui;flag_unknown", 84).At(Anchor.TopLeft, 58, -56);
        dialog._PlayerSocialName = view.AddLabel("SocialName", Words.None, Styles.Outlined, TextAlign.Left).Verbatim()
            .Box(left: 110, top: 30, width: 400, height: 50);

        // Starts at 282, while the scene ends at 294 (300, less the 6 it is raised), so the cards
        // overlap by 12. It ends at 400.
        dialog._Facts = body.AddCard("Facts", Cards.Width(), 118).Pin(Anchor.Top, 0, -SceneHeight + 18);
        var facts = dialog._Facts.AddRow("Row", spacing: 22);
        facts.AddAmount("XP", "icons;xp", out dialog._PlayerXP);
        facts.AddAmount("Likes", "icons;heart", out dialog._PlayerLikes);
        facts.AddAmount("Rating", "icons;trophy", out dialog._PlayerRating);
        dialog._Crown = facts.AddAmount("Crowns", "icons;crown_gold", out dialog._CrownsNum);
        // Just an icon without a number, so the dialog gets its object to show or hide.
        dialog._GoldPickaxe = facts.AddIcon("Pickaxe", "icons;pickaxe", 42).Object;

        // This note and the one for _FightBtnOff lie in exactly the same place and differ in
        // style. The dialog receives the object to switch and the text to fill for each.
        dialog._FightBtnOn = AddNote(Words.None, Styles.Gain);
        dialog._Why = dialog._FightBtnOn.Get<Text>()!.Verbatim();
        dialog._FightBtnOff = AddNote(Words.None, Styles.Note);
        dialog._WhyNot = dialog._FightBtnOff.Get<Text>()!.Verbatim();
        // The second Across moves the note from 396 to 410 and makes it 130 high instead of 76.
        dialog._Stranger = AddNote("ID_FRIEND_STRANGER", Styles.Note).Across(SceneHeight + 110, 130, margin: 20);
        // Runs from 312 to 502, across the facts and the notes, so it is meant to stand in their
        // place.
        dialog._Waits = body.AddParagraph("Waits", Words.None).Across(SceneHeight + 12, 190).Verbatim();
        dialog._FightBtn = body.AddFootButton("ButtonFight", Hue.Orange, "ID_FRIEND_FIGHT", dialog.EvButtonStartBattlePressed)
            .WithIcon("icons;battle", seated: false).OnEnter();

        // Has to be assigned before AddWay is called, since that function puts its buttons in
        // here.
        var ways = body.AddRow("Ways", spacing: 12).At(Anchor.Bottom, 0, Dialogs.FootRoom + 50);
        dialog._VisitBtn = AddWay("ButtonVisit", Hue.Blue, "ID_FRIEND_VISIT", dialog.EvButtonVisitFriendPressed);
        // The dialog keeps the object of this one, but the button itself for the visit.
        dialog._RemovePlayerBtn =
            AddWay("ButtonRemove", Hue.White, "ID_FRIEND_REMOVE", dialog.EvButtonRemoveFriendPressed).Object;

        Button AddWay(string name, Hue hue, Words words, Action pressed) =>
            ways.AddButton(name, hue, words, pressed, width: 286);

        SceneObject AddNote(Words words, TextStyle style) =>
            body.AddParagraph("Note", words, style).Across(SceneHeight + 96, 76, margin: 20).Object;
    }
}
