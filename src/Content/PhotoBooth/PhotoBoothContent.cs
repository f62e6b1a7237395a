namespace Kroxy.Content;

/// <summary>The photo booth.</summary>
public sealed class PhotoBoothContent : RoomContent
{
    public static PhotoBoothSeason Halloween => field ??= new(nameof(Halloween), Shared.Halloween);
    public static PhotoBoothSeason Christmas => field ??= new(nameof(Christmas), Shared.Christmas);

    public override Component Routes => new PhotoBoothRoutes();

    public override void Register()
    {
        Scenes.Register(Place.PhotoBooth.SceneName, PhotoScene.Build);
        Dialogs.Register<DialogPhotoBoothErase>(BuildErase);
        Dialogs.Register<DialogPhotoBoothShare>(BuildShare);
        Dialogs.Sample<DialogPhotoBoothShare>(dialog => dialog.InitDialog("booth;bg_beach", "KroxyPark/Photos/Photobooth0.png"));
    }

    public override void Furnish(SamplePark sample) => sample.Save._PhotoBoothUnlocked = true;

    public static void House(KroxyParkCell cell, Vector2 plot)
    {
        var house = new LockedHouse(cell, plot, Place.PhotoBooth, "buildings;photobooth", scale: 0.76f, "ID_MENTOR_PHOTO_LOCKED");
        var marker = Hints.Floating(house.Open, "Marker", 1, house.Roof - 0.2f);
        marker.AddIcon("Alert", "ui;badge_alert", 84).Object.Add(new Bob { Reach = new(0, 7), Period = 1.6f });
        house.OpensWith(KroxyTutorialSO.eTutorialID.PhotoBooth, new KroxyParkCellObject_PhotoBooth
        {
            _Marker = marker, _ParkFaderCircleScreenPos = Shared.CircleScreenPos, _Seasons = [Halloween, Christmas],
        });
    }

    static void BuildErase(DialogPhotoBoothErase dialog)
    {
        var body = dialog.AddFrame("ID_PHOTO_ERASE_TITLE", height: 770, close: dialog.HideDialog);
        var photo = body.AddDiorama("park");
        photo.AddDino(eDinoID.Dino2, level: 3, x: -60, height: 150, "scared");
        AddLooseSticker("booth;bubble_shout", x: 60, y: 50, size: 120);
        AddLooseSticker("booth;sticker_boom", x: 190, y: -10, size: 130);
        AddLooseSticker("booth;sticker_rainbow", x: -200, y: 40, size: 130);
        body.AddMessage("ID_PHOTO_ERASE_QUESTION", top: Dialogs.EmblemRoom);
        var buttons = body.AddButtonRow();
        buttons.AddButton("ButtonYes", Hue.Red, "ID_PHOTO_ERASE", dialog.OnButtonYesPressed);
        buttons.AddButton("ButtonNo", Hue.Green, "ID_PHOTO_KEEP", dialog.HideDialog).OnEnter();

        void AddLooseSticker(Sprite sticker, float x, float y, float size) => photo.AddIcon("Sticker", sticker, size).At(x, y)
            .Object.Add(new Sway { Degrees = 9, Period = 1.4f + size / 400, UnscaledTime = true });
    }

    static void BuildShare(DialogPhotoBoothShare dialog)
    {
        var body = dialog.AddFrame("ID_PHOTO_SHARE_TITLE", height: 1160, close: dialog.HideDialog, Hue.Blue);
        var print = body.Add("Print").Sized(548, 644).At(Anchor.Top, 0, -326);
        dialog._DialogInOut!.Grows(print);
        print.AddPicture("Paper", "ui;card").Fill();
        dialog._ShareImage = print.AddIcon("Photo", null, 0).Sized(480, 576).At(0, 2);
        body.AddLabel("Saved", "ID_PHOTO_SAVED").Across(top: 664, height: 44);
        dialog._Path = body.AddParagraph("Path", Words.None, Styles.Note with { Size = 22 })
            .Across(top: 708, height: 120, margin: 16).Verbatim();
        dialog._Path.VerticalAlign = VerticalAlign.Top;
        body.AddFootButton("ButtonShare", Hue.Green, "ID_PHOTO_OPEN_FOLDER", dialog.OnButtonSharePressed).OnEnter();
    }
}
