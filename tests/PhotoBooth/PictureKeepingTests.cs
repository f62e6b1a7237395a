/*
 * Checks what becomes of a picture once it is stored: it has to come back the same, survive merged
 * dinosaurs and damaged records, and end up in a photo. The tests build it with the helpers of the
 * booth and compare what PhotoBoothManager keeps in Preferences with what it loads on the next
 * visit. Items, background and overlay lie under three separate keys. Picture looks the manager up
 * on each use, so it serves before and after a visit to the park.
 */
using SkiaSharp;

namespace Kroxy.Tests.PhotoBooth;

public sealed class PictureKeepingTests : BoothTest
{
    /// <summary>
    /// A whole record. The damage test breaks copies of it in one spot each and knows the survivors
    /// by their position (1, 2).
    /// </summary>
    const string Boot = """{"_TemplateName":"Trash","_Pos":[1,2,0],"_JSonDeliveredClass":"boot"}""";

    static string StoredPicture => Preferences.GetString(PhotoBoothManager.PP_ITEMS_DATA);

    [WorldFact]
    public void All_six_kinds_come_back_as_they_were_left_and_the_twin_with_the_hat_is_the_one_in_the_picture()
    {
        EnterBooth();
        foreach (string tab in (string[])["Actions", "Statues", "Texts", "Finds", "Guests"])
        {
            var sticker = Put(tab, 0, 200 + 60 * Picture.NumItems, 700);
            sticker.RotateObject(-20);
            Press("Larger");
            if (sticker.Flips.Vertical) Press("Mirror");
            if (sticker.Flips.Horizontal) Press("UpsideDown");
        }
        Put("Dinos", 1, 375, 700);
        Press("Backward");
        Choose("Backgrounds", 2);
        Choose("Overlays", 1);
        // Taken after the step backward, so the order is compared as well as the state of each
        // sticker.
        var before = Looks();

        LeaveAndReturn();
        Assert.Equal(before, Looks());
        Assert.Equal(("booth;bg_jungle", true, false),
            (Picture._SceneBacground.Sprite!.Name, Strip("Overlays").Slots[1].IsSelected, Find("Viewfinder").IsActive));
        Assert.Equal([true, false], Strip("Dinos").Slots.Select(slot => slot.Visible));

        static List<string> Looks() => [.. Picture.Items.Select(item => Json.Write(item.GetSaveData()))];
    }

    [WorldFact]
    public void Who_has_been_merged_is_replaced_by_the_likest_of_the_species_whom_the_picture_does_not_show_as_well()
    {
        EnterBooth();
        Put("Dinos", 0, 200, 700);
        Put("Dinos", 1, 500, 700);
        Tap("Header/ButtonBack");
        Until(() => Scenes.IsLoaded(KroxyParkManager.SceneName) && KroxyParkFader.Underway is null);
        var cage = SaveGame.File.getCage("Dino2")!._Dinos;
        // The stored GUID now leads nowhere. The other twin is in the picture already, so the
        // sticker has to go to this one, though neither GUID nor level match.
        cage[0]._GUID = "merged";
        cage[0]._Level++;
        Travel(Place.PhotoBooth);
        Assert.Equal(["merged", cage[1]._GUID], Picture.Items.Select(item => item.GetSaveData()._GUID));
        Assert.Equal(new Vector2(200, 700), Vector2.Round(Screen.PointOf(Picture.Items[0].Object)));
    }

    [WorldFact]
    public void Every_kind_of_change_is_stored_at_once()
    {
        EnterBooth();
        // The order counts: two stickers have to overlap before one can go backward, the text has
        // to be there for Write, and Delete leaves the find for the erasing at the end.
        Action[] changes =
        [
            () => Put("Finds", 0, 375, 700), () => Put("Texts", 0, 375, 700), () => Host.Drag(new(375, 720), new(350, 700), 0.2f),
            () => Input.Wheel(1), () => Input.Wheel(1, twist: true), () => Press("Mirror"), () => Press("Backward"),
            () => { Press("Write"); Input.Type("Hi"); }, () => Press("Delete"), () => Choose("Backgrounds", 2),
            () => Choose("Overlays", 1),
            () => DialogPhotoBoothErase.EventButtonYesPressed.FastInvoke(),
        ];
        Assert.All(changes, change =>
        {
            string before = Kept();
            change();
            Host.Step(2);
            string kept = Kept();
            // An explicit save must make no difference any more; if it does, the change had not
            // been stored by itself within the two frames.
            Picture.SaveItems();
            Assert.NotEqual(before, kept);
            Assert.Equal(Kept(), kept);
        });

        static string Kept() => StoredPicture + Preferences.GetString(PhotoBoothManager.PP_BACKGROUND_DATA)
            + Preferences.GetString(PhotoBoothManager.PP_OVERLAY_DATA);
    }

    [WorldFact]
    public void Damage_to_the_stored_picture_costs_only_the_stickers_that_it_hit()
    {
        // Nine records that fail in different ways: an unknown template, a find that is used up,
        // unusable positions, an open quote, a null and unusable texts.
        string[] broken =
        [
            Boot.Replace("Trash", "Teapot"), Boot.Replace("boot", "can"), Boot.Replace("[1,2,0]", "[1]"),
            Boot.Replace("[1,2,0]", "\"here\""), Boot.Replace("[1,2,0]", "[1,,"), Boot.Replace("\"boot\"", "\"boot"), "null",
            """{"_TemplateName":"Text","_JSonDeliveredClass":"{\"_SlotIndex\":\"77\"}"}""",
            """{"_TemplateName":"Text","_JSonDeliveredClass":"}{"}""",
        ];
        EnterPark(Studio());
        // A whole record follows each broken one, so nine must survive. The last is cut off after
        // 30 characters, at _Pos, and the closing bracket is missing.
        string stored = $"[{string.Concat(broken.Select(record => $"{record},{Boot},"))}{Boot[..30]}";
        Preferences.SetString(PhotoBoothManager.PP_ITEMS_DATA, stored);
        Preferences.SetString(PhotoBoothManager.PP_BACKGROUND_DATA, "booth;bg_");

        // GoTo only starts the journey, which leaves a moment when the manager exists but has
        // loaded nothing; a save at that point must not overwrite the stored text.
        KroxyParkFader.GoTo(Place.PhotoBooth);
        Until(() => Scenes.FindAll<PhotoBoothManager>().Count > 0);
        Picture.SaveItems();   // as a pause does, before anything is loaded
        Assert.Equal(stored, StoredPicture);

        UntilArrival();
        Assert.Equal(Enumerable.Repeat(new Vector2(1, 2), broken.Length), Picture.Items.Select(item => item.Position));
        Assert.True(Strip("Backgrounds").Slots[0].IsSelected);
    }

    [WorldFact]
    public void A_photo_holds_the_picture_without_the_buttons_replaces_no_other_and_says_if_it_cannot_be_written()
    {
        UserFolder.Root = Directory.CreateTempSubdirectory().FullName;
        EnterBooth();
        // A file under the folder's name keeps the folder from being made, so the photo cannot be
        // written.
        File.WriteAllText(PhotoBoothCamera.Folder, "in the way");
        Tap("Header/ButtonShare");
        Assert.Contains(PhotoBoothCamera.Folder, UntilDialog<NativeAlert>()._Message.Value);
        TapAndWait("NativeAlert/ButtonOK");
        File.Delete(PhotoBoothCamera.Folder);

        using var bare = Shoot();
        Put("Actions", 1, 375, 754);
        var tool = Screen.PointOf(Find("Tools/ButtonDelete"));
        using var photo = Shoot();
        Assert.Equal((750, 900), (photo.Width, photo.Height));
        Assert.NotEqual(bare.GetPixel(375, 450), photo.GetPixel(375, 450));
        // Height counts upward on the screen and downward in the photo, from 1204: the sticker at
        // 754 lies at 1204 - 754 = 450. The spot under the delete button must look alike in both
        // photos, as the tools are left out.
        Assert.Equal(bare.GetPixel((int)tool.X, 1204 - (int)tool.Y), photo.GetPixel((int)tool.X, 1204 - (int)tool.Y));
        Assert.Equal(2, Directory.GetFiles(PhotoBoothCamera.Folder).Length);
        Assert.Equal(PhotoBoothCamera.Folder, ((QuietDevice)Device.Current).Opened[^1].LocalPath);
        Assert.Equal((false, true), (Find("WaterMark").IsActive, Find("Viewfinder").IsActive));
        Directory.Delete(UserFolder.Root, recursive: true);

        SKBitmap Shoot()
        {
            Host.Run(0.5f);
            Tap("Header/ButtonShare");
            string file = UntilDialog<DialogPhotoBoothShare>()._Path.Value;
            TapAndWait("DialogPhotoBoothShare/ButtonShare");
            return SKBitmap.Decode(file);
        }
    }

    /// <summary>
    /// Entering the booth is not enough to clear the mark; opening the tab is, and that clears the
    /// door as well.
    /// </summary>
    [WorldFact]
    public void A_season_marks_house_and_tab_until_the_backgrounds_have_been_seen()
    {
        EnterBooth();
        Assert.False(Find("TabBackgrounds/Alert").IsActive);
        Shared.Christmas.Value = true;
        Travel(Place.Park);
        Assert.True(Find("DoorPhotoBooth/Marker").IsActiveSelf);
        Travel(Place.PhotoBooth);
        Host.Run(1);
        Assert.True(Find("TabBackgrounds/Alert").IsActive);
        Tap("TabBackgrounds");
        Assert.False(Find("TabBackgrounds/Alert").IsActive);
        Travel(Place.Park);
        Assert.False(Find("DoorPhotoBooth/Marker").IsActiveSelf);
    }
}
