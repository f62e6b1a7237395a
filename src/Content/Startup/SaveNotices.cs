namespace Kroxy.Content;

/// <summary>
/// The cards about damaged files and a full disk. They lie above every screen and dialog, so a click puts them away.
/// </summary>
static class SaveNotices
{
    public static void AddTo(Scene scene)
    {
        var canvas = scene.AddCanvas("SaveNotices", SortingLayers.Alerty);
        var notice = canvas.Add<SaveNotice>();
        notice._Restored = Card(canvas, "Restored", "icons;local_save", "ID_SAVE_RESTORED", notice.PutAway);
        notice._CannotSave = Card(canvas, "CannotSave", "icons;warning", "ID_SAVE_CANNOT", notice.PutAway);
        var friends = canvas.Add<FriendsNotice>();
        friends._Card = Card(canvas, "FriendsAway", "icons;friends", "ID_ALONE", friends.PutAway);
    }

    static SceneObject Card(SceneObject canvas, string name, Sprite icon, Words words, Action putAway)
    {
        var card = canvas.AddPicture(name, "ui;tooltip").Sized(690, 170).At(Anchor.Top, 0, -200).Hidden().Object;
        card.AddIcon("Icon", icon, 88).At(Anchor.Left, 76, 1);
        card.AddParagraph("Label", words, Styles.Light, TextAlign.Left).Fill(left: 136, top: 24, right: 32, bottom: 28);
        card.AddTapArea("ButtonPutAway", putAway);
        return card;
    }
}
