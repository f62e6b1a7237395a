namespace Kroxy.Content;

/// <summary>Who made the park, and whose work it stands on.</summary>
static class CreditsDialog
{
    const float Height = 1080, ViewHeight = Height - 174, TextWidth = 540;

    static readonly (string Picture, string Job, string Who)[] Cast =
    [
        ("portraits;mentor_proud", "ID_CREDITS_DIRECTOR", "ID_CREDITS_DIRECTOR_TEXT"),
        ("portraits;professor_happy", "ID_CREDITS_SCIENCE", "ID_CREDITS_SCIENCE_TEXT"),
        ("portraits;policeman_happy", "ID_CREDITS_SAFETY", "ID_CREDITS_SAFETY_TEXT"),
    ];

    static readonly (string Work, string Licence)[] Foundations =
    [
        ("Open Sans", "The Open Sans Project Authors\nSIL Open Font License 1.1"),
        ("raylib · Raylib-cs", "zlib License"),
        ("Skia", "BSD 3-Clause License"),
        ("SkiaSharp", "MIT License"),
        ("SQLite", "Public domain"),
        ("SQLitePCLRaw", "Apache License 2.0"),
        (".NET · ASP.NET Core\nMicrosoft.Data.Sqlite", "MIT License"),
    ];

    public static void Register() => Dialogs.Register<DialogCredits>(Build);

    static void Build(DialogCredits dialog)
    {
        var body = dialog.AddFrame("ID_SETTINGS_CREDITS", Height, close: dialog.Close, Hue.Purple);
        var view = dialog._Scroll = body.AddScrollList("Credits", spacing: 10, bar: false);
        view._DragBegan.Add(() => dialog.OnScroll(touched: true));
        view._DragEnded.Add(() => dialog.OnScroll(touched: false));

        AddCover(view.Items);
        foreach (var (picture, job, who) in Cast)
        {
            AddPortrait(view.Items, picture);
            AddEntry(view.Items, job, who);
        }
        AddChapter(view.Items, "ID_CREDITS_BUILT_WITH", Hue.Blue);
        foreach (var (work, licence) in Foundations) AddEntry(view.Items, Words.Plain(work), Words.Plain(licence));
        AddChapter(view.Items, "ID_CREDITS_THANKS", Hue.Red);
        view.Items.AddIcon("Heart", "icons;heart", 120).Object.Add(new Pulse { Period = 1.1f, UnscaledTime = true });
        AddEntry(view.Items, "ID_CREDITS_YOU", "ID_CREDITS_YOU_TEXT");
        AddCover(view.Items);   // the end looks like the beginning, so the jump back cannot be seen
    }

    static void AddCover(SceneObject roll)
    {
        var cover = roll.Add("Cover").Sized(Dialogs.BodyWidth, ViewHeight);
        cover.AddPicture("Sign", "title;sign").Sized(576, 344).Pin(Anchor.Top);
        cover.AddIcon("Icon", "title;app_icon", 250).At(0, -30);
        cover.AddParagraph("Job", "ID_CREDITS_MADE_BY", Styles.Note with { Size = 26 }).Across(640, 76, margin: 20);
        cover.AddLabel("Team", "ID_CREDITS_TEAM", Styles.Heading with { Size = 42 }).Across(716, 60, margin: 20);
    }

    static void AddPortrait(SceneObject roll, Sprite portrait)
    {
        var frame = roll.AddPicture("Portrait", "ui;slot_filled").Sized(232, 250).Object;
        frame.AddPicture("Face", portrait).Sized(180, 210).At(0, 2);
    }

    static void AddChapter(SceneObject roll, Words title, Hue hue) => roll.AddRibbon("Chapter", title, hue, width: 500);

    static void AddEntry(SceneObject roll, Words head, Words text)
    {
        roll.AddParagraph("Head", head).Fitted().Wide(TextWidth);
        roll.AddParagraph("Text", text, Styles.Note with { Size = 26 }).Fitted().Wide(TextWidth);
        roll.Add("Gap").Sized(TextWidth, 30);
    }
}
