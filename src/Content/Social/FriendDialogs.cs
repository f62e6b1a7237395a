/*
 * Builds two dialogs: one to look for a friend by Dino ID, the other to confirm the end of a
 * friendship. The first has a single card at the top in which every outcome of a search has its
 * own full-size layer, from idle and updating to found, not found and the errors. The dialog holds
 * the root of each layer and decides which is seen. Below that are the field for the ID and a card
 * with the player's own ID to copy or send. The second dialog shows the friend's name and treats
 * closing as a no.
 */
namespace Kroxy.Content;

/// <summary>Making friends by Dino ID, and ending a friendship.</summary>
static class FriendDialogs
{
    /// <summary>
    /// FieldTop is 344. The caption fits in between, from 302 to 338.
    /// </summary>
    const float LookHeight = 284, FieldTop = LookHeight + 60;

    public static void Register()
    {
        Dialogs.Register<DialogAddFriends>(AddFriends);
        Dialogs.Register<DialogRemoveFriend>(RemoveFriend);
        // Writes straight into the label, which exists only once RemoveFriend has run.
        Dialogs.Sample<DialogRemoveFriend>(dialog => dialog._FriendName.Value = "Mary");
    }

    static void AddFriends(DialogAddFriends dialog)
    {
        var body = dialog.AddFrame("ID_FRIEND_ADD_TITLE", height: 1060, dialog.Close, Hue.Blue);
        var looks = body.AddCard("Looks", Cards.Width(), LookHeight).Pin(Anchor.Top, 0, 6);

        // The layers all fill the same card and none is hidden here, so until the dialog picks one
        // they lie over each other.
        var idle = dialog._StateIdle = looks.Add("Idle").Fill();
        var view = idle.AddScenery("View").AddPlace("park");
        view.AddPerson("child2", x: -120);
        view.AddDino(eDinoID.Dino1, level: 2, x: 10, height: 90, "happy");
        view.AddPerson("child5", x: 130);

        var busy = dialog._StateUpdating = looks.Add("Updating").Fill();
        busy.AddSpinner().At(0, 0);
        dialog._StateExists = Note(looks, "Exists", "icons;friends", "ID_FRIEND_EXISTS");
        dialog._StateNotFound = Note(looks, "NotFound", "icons;question", "ID_FRIEND_NOT_FOUND");
        dialog._StateError = Note(looks, "Error", "icons;warning", "ID_FRIEND_ERROR");
        dialog._StateErrorNoInternet = Note(looks, "NoInternet", "ui;offline", "ID_FRIEND_NO_INTERNET");
        dialog._StateEnough = Note(looks, "Enough", "icons;hourglass", "ID_FRIEND_ENOUGH");

        // Not made with Note because its words are set at run time: the dialog needs the paragraph
        // as well as the root, and a smaller icon leaves more room for text.
        dialog._StateWaits = looks.Add("Waits").Fill();
        dialog._StateWaits.AddIcon("Icon", "icons;hourglass", 90).At(Anchor.Top, 0, -66);
        dialog._Waits = dialog._StateWaits.AddParagraph("Words", Words.None).Verbatim().Fill(24, 112, 24, 14);

        var found = dialog._StatePlayerInfo = looks.Add("Found").Fill();
        // Must come before the flag below, which takes its first picture, the unknown region, from
        // here.
        dialog._FlagsManager = Economy.One<ArenaNetworkFlagsManager>();
        // The variable is used again for a second scene; from here on it no longer means the one
        // in the idle layer.
        view = found.AddScenery("View").AddPlace("park");
        view.AddPerson("child2", x: -200);
        dialog._PlayerFlag = view.AddIcon("Flag", dialog._FlagsManager._UnknownRegion, 110).At(70, 40);
        dialog._PlayerName = view.AddLabel("Name", Words.None, Styles.Outlined with { Size = 40 }).Verbatim()
            .Fill(150, 150, 10, 30);

        body.AddLabel("Caption", "ID_FRIEND_ENTER_ID", Styles.Note).Across(LookHeight + 18, 36, 12);
        dialog._PlayerId = body.AddInput("DinoId", Words.Plain("#00-0000-0000"), limit: 500)   // for an invitation, and a few words
            .At(Anchor.Top, 0, -FieldTop - 50);
        // Sits 128 below the input, as both are measured from FieldTop: 394 and 522 down from the
        // top.
        dialog._AddFriendBtn = body.AddBigButton("ButtonAdd", Hue.Green, "ID_FRIEND_ADD", dialog.EvAddFriendButtonPressed)
            .At(Anchor.Top, 0, -FieldTop - 178).OnEnter();

        // Pinned to the bottom, so unlike the parts above it does not move with LookHeight.
        var own = body.AddCard("Own", Cards.Width(), 270, Palette.Cream).Pin(Anchor.Bottom, 0, 0);
        dialog._LocalPlayerId = own.AddLabel("DinoId", Words.None, Styles.Body).Across(34, 48, 36);
        own.AddParagraph("Hint", "ID_FRIEND_MY_ID_HINT", Styles.Note).Across(78, 64, 36);
        var buttons = own.AddRow("Buttons", spacing: 14).At(Anchor.Bottom, 0, 74);
        // Neither button is given an action here; CopiesDinoId supplies it, and the flag on the
        // second turns the copy into an invitation.
        buttons.AddSmallButton("ButtonCopy", Hue.Blue, "ID_FRIEND_COPY", width: 250).CopiesDinoId();
        buttons.AddSmallButton("ButtonInvite", Hue.Blue, "ID_FRIEND_INVITE", width: 250).CopiesDinoId(invites: true);
    }

    /// <summary>
    /// One layer for an outcome with fixed words. The returned root is what the dialog switches, so
    /// icon and words appear together.
    /// </summary>
    static SceneObject Note(SceneObject looks, string name, Sprite icon, Words words)
    {
        var note = looks.Add(name).Fill();
        note.AddIcon("Icon", icon, 110).At(Anchor.Top, 0, -82);
        note.AddParagraph("Words", words).Fill(40, 140, 40, 24);
        return note;
    }

    static void RemoveFriend(DialogRemoveFriend dialog)
    {
        // The frame closes through the same method as the No button, so leaving the dialog that
        // way does not confirm the removal.
        var body = dialog.AddFrame("ID_FRIEND_REMOVE_TITLE", height: 760, dialog.OnButtonNoPressed);
        var view = body.AddDiorama("evening");
        view.AddPerson("child4", x: -120, "sad");
        // The negative x scale mirrors the figure, so that it walks the other way.
        view.AddPerson("child1", x: 130, "walk").Transform.Scale = new(-1, 1);
        body.AddParagraph("Message", "ID_FRIEND_REMOVE_TEXT").Across(Dialogs.EmblemRoom + 10, 84, 12);
        // The name is the player's own text, so it is Verbatim and has a line to itself below the
        // question.
        dialog._FriendName = body.AddLabel("Friend", Words.None, Styles.Heading).Across(Dialogs.EmblemRoom + 96, 56, 12).Verbatim();
        var buttons = body.AddButtonRow();
        // The dialog keeps this button but not the other one, so it can change how the removal is
        // offered while keeping the friend stays as built.
        dialog._ButtonYes = buttons.AddButton("ButtonYes", Hue.Red, "ID_FRIEND_REMOVE", dialog.OnButtonOkPressed);
        buttons.AddButton("ButtonNo", Hue.Green, "ID_FRIEND_KEEP", dialog.OnButtonNoPressed);
    }
}
