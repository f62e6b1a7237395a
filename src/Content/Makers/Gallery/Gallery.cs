namespace Kroxy.Content;

/// <summary>The makers' showroom (<c>--scene Gallery</c>): the pieces the game is built of, a page for each kind.</summary>
public static class Gallery
{
    const float DrawerHeight = 150, TabPitch = 104;

    static readonly Page[] Pages =
    [
        new("Park", "icons;island", Hue.Green, GalleryDiorama.Build),
        OnPaper("Buttons", "icons;ticket", Hue.Coral, GalleryButtons.Build),
        OnPaper("Controls", "icons;wrench", Hue.Blue, GalleryControls.Build),
        OnPaper("Panels", "icons;photo", Hue.Purple, GalleryPanels.Build),
        OnPaper("Letters", "icons;book", Hue.Teal, GalleryLetters.Build),
        OnPaper("Sounds", "icons;sound_on", Hue.Yellow, GallerySounds.Build),
        OnPaper("Motion", "icons;wheel", Hue.Purple, GalleryMotion.Build),
    ];

    /// <summary>A page is built below an object at the top of the scene, which is active while its tab is on.</summary>
    sealed record Page(string Name, string Icon, Hue Hue, Action<SceneObject> Build);

    public static void Register()
    {
        Scenes.Register("Gallery", Build);
        Dialogs.Register<TDialog>(GalleryDialog.Build, GalleryDialog.Name);
    }

    /// <summary>The name of a part of a page, with a rule to its right.</summary>
    internal static void AddSection(this SceneObject page, string title, float top)
    {
        var line = page.Add(title).Across(top, 36, margin: 12)
            .Add(new Layout { Columns = Layout.Row, Spacing = new(14), Align = Anchor.Left });
        line.Object.Add<Mask>();
        line.Object.AddLabel("Title", Words.Plain(title), Styles.Note).Fitted().Sized(0, 36);
        line.Object.AddSheet("Rule", Palette.Deep(Hue.Yellow).WithAlpha(0.2f)).At(0, 0).Sized(Screen.Width, 2);
    }

    static void Build(Scene scene)
    {
        var drawer = scene.AddCanvas("Drawer", order: 1).Add("Sheet").Pin(Anchor.Bottom).Sized(Screen.Width, DrawerHeight);
        drawer.AddSheet("Floor", Palette.Drawer).Solid().Fill(0, 40, 0, 0);
        drawer.AddPicture("Edge", "ui;backdrop_edge").At(Anchor.Top, 0, -10);
        var tabs = drawer.AddRow("Tabs").At(0, -2);
        foreach (var page in Pages)
        {
            var root = scene.Add($"Page{page.Name}", active: page == Pages[0]);
            page.Build(root);
            AddTab(tabs, page, root);
        }
    }

    static void AddTab(SceneObject tabs, Page page, SceneObject root)
    {
        var tab = tabs.Add($"Tab{page.Name}").Sized(TabPitch, 130).Add<HitArea>().Object;
        var rosette = tab.AddPicture("Rosette", Palette.Picture("rosette", page.Hue)).At(0, 12).Object;
        rosette.AddIcon("Icon", page.Icon, 70).At(0, 5);
        var label = tab.AddLabel("Label", Words.Plain(page.Name), Styles.Caption with { Size = 18 }).Across(102, 30);

        var toggle = tab.Add(new Toggle { IsRadio = true });
        toggle._Clicked.Add(() => KroxySfxManager.PlayOnceSfx("sfx/ui/tab"));
        toggle._Changed.Add(Show);
        toggle.Show(root.IsActiveSelf);
        Show(root.IsActiveSelf);

        void Show(bool on)
        {
            root.SetActive(on);
            rosette.Scaled(on ? 1.05f : 0.8f).At(0, on ? 22 : 10);
            label.Color = on ? Palette.Gold : Color.White;
        }
    }

    /// <summary>A page that lies on a framed sheet with its name on the ribbon; its builder gets 622 x 1000 pixels.</summary>
    static Page OnPaper(string name, string icon, Hue hue, Action<SceneObject> build) => new(name, icon, hue, root =>
    {
        Canvas.On(root).AddSheet("Sky", Palette.Sky).Solid();
        var ribbon = hue switch { Hue.Blue or Hue.Purple => hue, Hue.Teal => Hue.Green, _ => Hue.Red };
        var sheet = root.AddPaper("Sheet", ribbon).Box(0, 8, Screen.Width, 1174);
        sheet.AddTitle(Words.Plain(name.ToUpperInvariant()), ribbon);
        build(sheet.AddBody());
    });
}
