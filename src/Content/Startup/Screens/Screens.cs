namespace Kroxy.Content;

/// <summary>The screens that have not opened yet: each has a picture, its name, a kind word and a way back.</summary>
public static class Screens
{
    static readonly (Place Place, Hue Ribbon, Action<SceneObject> Picture)[] All =
    [
        (Place.Multidig, Hue.Red, DigPictures.Race),
    ];

    public static void Register()
    {
        foreach (var (place, ribbon, picture) in All.Where(screen => !Scenes.Registered.Contains(screen.Place.SceneName)))
            Scenes.Register(place.SceneName, scene => Build(scene, place, ribbon, picture));
    }

    public static Words TitleOf(Place place) => IdOf(place);

    /// <summary>Lets a button lead to a screen.</summary>
    public static Button LeadsTo(this Button button, Place place)
    {
        var door = button.Object.Add(new ScreenDoor { _Destination = place, _CircleScreenPos = Shared.CircleScreenPos });
        return button.Calls(door.OnPressed);
    }

    static string IdOf(Place place) => $"ID_SCREEN_{place.ToString().ToUpperInvariant()}";

    static void Build(Scene scene, Place place, Hue ribbon, Action<SceneObject> picture)
    {
        var screen = scene.AddScreen(place);
        screen.AddSheet("Paper", Palette.Drawer).Solid();
        picture(screen.Add("Picture").At(Anchor.TopLeft, 0, 0));
        screen.AddRibbon("Title", TitleOf(place), ribbon, width: 490).At(Anchor.Top, 0, -172);

        screen.AddPageBack(null).LeadsTo(Place.Park).OnEscape();
        Notice(screen.Add("Notice").Sized(720, 230).At(Anchor.Bottom, 0, 130), $"{IdOf(place)}_SOON");
    }

    static void Notice(SceneObject notice, Words line)
    {
        notice.AddPanel("Card", "ui;card_wood").Fill();
        notice.AddIcon("Icon", "icons;hammer", 100).At(Anchor.Left, 105, 2).Object.Add(new Sway { Degrees = 9, Period = 1.6f });
        notice.AddLabel("Heading", "ID_SCREEN_OPENS_LATER", Styles.Heading with { Size = 32 }, TextAlign.Left)
            .Box(172, 46, 490, 44);
        notice.AddParagraph("Line", line, Styles.Prose with { Size = 25 }, TextAlign.Left).Box(172, 90, 495, 82);
    }
}
