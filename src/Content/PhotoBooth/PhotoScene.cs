namespace Kroxy.Content;

/// <summary>The booth's screen: the camera's buttons above, the picture in the middle, the drawer of stickers below.</summary>
static class PhotoScene
{
    /// <summary>Where the picture lies on the screen. In the world it lies around the origin, 100 pixels a unit.</summary>
    public static readonly Rect Picture = new(0, 304, 750, 900);

    /// <summary>Of the header and the drawer.</summary>
    public static readonly Color Paper = Color.Rgb(0x3d6c9b);

    const int AboveStickers = 100_000;

    public static void Build(Scene scene)
    {
        scene.Add("Camera").At(0, (Screen.Center.Y - Picture.Center.Y) / 100)
            .Add(new Camera { ViewWidth = Screen.Width / 100f, Background = Palette.Drawer, FillsWindow = true });
        var picture = AddPicture(scene.Add("Picture"));
        var camera = picture.Object.Add(new PhotoBoothCamera { _Manager = picture, _WaterMark = AddWaterMark(picture.Object) });

        var screen = scene.AddScreen(Place.PhotoBooth);
        AddStudio(screen);
        var settings = PhotoTools.Build(screen);
        var flash = AddFlash(screen, settings.Object);
        PhotoDrawer.Build(screen.Add("Drawer").Sized(Screen.Width, Picture.Bottom).Pin(Anchor.Bottom), picture);
        var header = screen.Add("Header").Across(0, Screen.Height - Picture.Top);
        AddHeader(header, camera, settings, PhotoComic.Build(screen));
        screen.Add(new PhotoBoothSfxManager
        {
            _SfxItemPlaced = "sfx/games/sticker_place", _SfxItemRemoved = "sfx/games/sticker_remove",
            _SfxMenuSettingsPopUp = "sfx/ui/toggle", _SfxShutter = "sfx/games/camera_shutter", _Flash = flash,
        });
    }

    /// <summary>Walls on both sides of the picture, before whatever hangs over its edges; every other one is mirrored.</summary>
    static void AddStudio(SceneObject screen)
    {
        const float Wall = 826;   // two pixels less than its picture, so that no seam shows
        var studio = screen.Add("Studio").Fill();
        for (int place = 2; place >= 0; place--)
            foreach (int side in (int[])[-1, 1])
                studio.AddPanel("Wall", place == 0 ? "booth;studio" : "booth;studio_far").At(side * ((Picture.Width + 2) / 2 + (place + 0.5f) * Wall), 0)
                    .Transform.Scale = new(side * (place % 2 == 0 ? -1 : 1), 1);
    }

    static PhotoBoothManager AddPicture(SceneObject root)
    {
        var (background, overlay) = (AddLayer(root, "Background", PhotoDrawer.Backgrounds[0]), AddLayer(root, "Overlay", null));
        overlay.Object.Sorting = new(SortingLayers.Zoo, AboveStickers);
        var picture = root.Add(new PhotoBoothManager
        {
            _SceneBacground = background, _Overlay = overlay, _SceneDecorationsRoot = AddViewfinder(root),
        });
        background.Object.Add(new BoxCollider { Box = background._Shown.Bounds });
        background.Object.Add<Button>().Calls(picture.EvBackgroundPressed);
        return picture;
    }

    static PhotoLayer AddLayer(SceneObject root, string name, Sprite? first)
    {
        var layer = root.Add(name);
        var former = layer.Add("Former").Add(new SpriteRenderer { Centered = true });
        var shown = layer.Add("Shown").Add(new SpriteRenderer { Sprite = first, Centered = true });
        var change = shown.Object.AddInOut(0.4f).Fades().Drives(Fade(former.Object, new(0, 1), new(0.45f, 1), new(1, 0)));
        return layer.Add(new PhotoLayer { _Former = former, _Shown = shown, _Change = change });
    }

    /// <summary>For a moment the picture is seen on the back of a camera, out of a white flash.</summary>
    static ObjectInOutGroup AddFlash(SceneObject screen, SceneObject tools)
    {
        var flash = screen.Add("Flash").Across(Screen.Height - Picture.Top, Picture.Height);
        flash.AddPicture("Camera", "booth;camera_frame").Fill();
        var light = flash.AddSheet("Light", Color.White).Object;
        return flash.AddInOut(1.1f).Fades(new(new(0, 0), new(0.3f, 1))).StartsOut()
            .Drives(Fade(light, new(0, 0), new(0.6f, 0), new(1, 1))).Drives(Fade(tools, new(0, 1), new(0.3f, 0)));
    }

    static ObjectInOut Fade(SceneObject piece, params Curve.Key[] alphas) =>
        piece.Add(new ObjectInOutCanvasGroup { _Renderers = [piece.Add<Group>()], _Anim = new(alphas) });

    static SceneObject AddViewfinder(SceneObject root)
    {
        var finder = root.Add("Viewfinder").Sized(Picture.Width - 56, Picture.Height - 56).Scaled(0.01f);
        finder.Sorting = new(SortingLayers.Zoo, AboveStickers);
        foreach (var corner in (Vector2[])[Anchor.TopLeft, Anchor.TopRight, Anchor.BottomLeft, Anchor.BottomRight])
        {
            finder.AddSheet("Across", Palette.Paper).Pin(corner).Sized(64, 7);
            finder.AddSheet("Down", Palette.Paper).Pin(corner).Sized(7, 64);
        }
        return finder;
    }

    static SceneObject AddWaterMark(SceneObject root)
    {
        var sign = root.Add("WaterMark").At(2.75f, -3.9f).Turned(4).Hidden();
        sign.Sorting = new(SortingLayers.Zoo, AboveStickers + 1);
        sign.Add(new SpriteRenderer { Sprite = "title;sign", Centered = true, PixelsPerUnit = 430 });
        return sign;
    }

    static void AddHeader(
        SceneObject header, PhotoBoothCamera camera, PhotoBoothMenu_MenuSettings settings, PhotoBoothComicBook comic)
    {
        header.AddSheet("Paper", Paper).Solid();
        header.AddSheet("Edge", Palette.Drawer).Across(header.Transform.Size.Y - 5, 5);

        var back = header.Add(new PhotoBoothButtonBack { _ComicBook = comic, _Settings = settings });
        back._Button = header.AddBackButton(back.EvButtonPressed).At(Anchor.Left, 66, 0);
        header.AddRoundButton("ButtonComic", Hue.White, "icons;book", comic.EvButtonComicBookShowPressed)
            .Says("ID_PHOTO_COMIC").At(Anchor.Right, -66, 0);

        var shutter = header.AddButton("ButtonShare", Hue.Orange, Words.None, camera.EvButtonSharePressed, width: 260)
            .Says("ID_PHOTO_SHARE_TITLE").OnEnter();
        shutter.Inside.AddIcon("Icon", "icons;camera", 92).At(0, 9);

        var clear = header.Add<PhotoBoothButtonClear>();
        var bin = header.AddRoundButton("ButtonClear", Hue.Red, "ui;sign_bin", clear.EvButtonPressed)
            .Says("ID_PHOTO_ERASE").At(Anchor.Right, -176, 0);
        clear._Fader = bin.Object.AddInOut().Grows(bin.Object).StartsOut();
    }
}
