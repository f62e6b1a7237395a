namespace Kroxy.Content;

/// <summary>The cards about the save. They lie above every screen and dialog, so a click puts them away.</summary>
static class SaveNotices
{
    public static void AddTo(Scene scene)
    {
        var canvas = scene.AddCanvas("SaveNotices", SortingLayers.Alerty);
        var notice = canvas.Add<SaveNotice>();
        notice._Restored = Card(notice, "Restored", "icons;local_save", "ID_SAVE_RESTORED");
        notice._CannotSave = Card(notice, "CannotSave", "icons;warning", "ID_SAVE_CANNOT");
    }

    static SceneObject Card(SaveNotice notice, string name, Sprite icon, Words words)
    {
        var card = notice.Object.AddPicture(name, "ui;tooltip").Sized(690, 170).At(Anchor.Top, 0, -200).Hidden().Object;
        card.AddIcon("Icon", icon, 88).At(Anchor.Left, 76, 1);
        card.AddParagraph("Label", words, Styles.Light, TextAlign.Left).Fill(left: 136, top: 24, right: 32, bottom: 28);
        card.AddTapArea("ButtonPutAway", notice.PutAway);
        return card;
    }
}
