namespace Kroxy.Content;

/// <summary>Builds the cards of a dialog and the small things that lie on them.</summary>
public static class Cards
{
    /// <summary>Between cards in a list: each brings 12 pixels of air, and 12 are to show between two.</summary>
    public const float Spacing = -12;

    const float Air = 12;

    /// <summary>The width of a card of which so many fill a frame from side to side.</summary>
    public static float Width(int across = 1) => (Dialogs.BodyWidth + Air) / across + Air;

    extension(SceneObject parent)
    {
        public SceneObject AddCard(string name, float width, float height, Color? tint = null) =>
            parent.AddPicture(name, "ui;row_light").Tinted(tint ?? Color.White).Sized(width, height).Object;

        /// <summary>A view set into a card, which cuts off whatever is put into it. A picture given fills it.</summary>
        public SceneObject AddScenery(string name, Sprite? background = null)
        {
            var view = parent.Add(name).Fill(Air + 10).Add<Mask>().Object;
            if (background is not null) view.AddPicture("Background", background).Fill();
            return view;
        }

        /// <summary>The small ribbon with which a section begins.</summary>
        public SceneObject AddSection(string name, Words words, float width = 340)
        {
            var ribbon = parent.AddPicture(name, "events;album_ribbon").Wide(width).Object;
            ribbon.AddLabel("Label", words, Styles.On(Hue.Orange, 30)).Fill(60, 12, 60, 24);
            return ribbon;
        }

        /// <summary>An icon and the number after it, as wide as the two need.</summary>
        public SceneObject AddAmount(string name, Sprite icon, out Text number, float size = 32)
        {
            var row = parent.AddRow(name, spacing: size / 6);
            row.AddIcon("Icon", icon, size * 1.3f);
            number = row.AddLabel("Value", Words.None, Styles.Body with { Size = size }).Fitted().Sized(size, size * 1.3f);
            return row;
        }

        /// <summary>The small plate for "×2", on the parent's lower right corner.</summary>
        public SceneObject AddCountPlate(out Text count, float width = 88)
        {
            var plate = parent.AddPicture("Count", "ui;plate").Sized(width, 52).Pin(Anchor.BottomRight, 2, -2);
            plate.SliceScale = 0.74f;
            count = plate.Object.AddLabel("Value", Words.None, Styles.Caption with { Size = 24 }).Fill(12, 8, 12, 10);
            return plate.Object;
        }

        /// <summary>A plate with a clock, for the time that is left.</summary>
        public SceneObject AddTimer(string name, out Text time, float width = 210) =>
            parent.AddPlate(name, "icons;clock", out time, width);

        /// <summary>The star that says "new", on the parent's upper right corner.</summary>
        public SceneObject AddNewBurst()
        {
            var burst = parent.AddPicture("New", "ui;burst_new").At(Anchor.TopRight, -40, -40).Turned(-12).Object;
            burst.AddLabel("Label", "ID_NEW", Styles.On(Hue.Red, 24) with { Capitals = true }).Fill(12, 30, 12, 30);
            return burst;
        }

        /// <summary>A wordless star for what is new, where there is no room for <see cref="AddNewBurst"/>.</summary>
        public SceneObject AddNewSpark(float size)
        {
            var burst = parent.AddPicture("New", "ui;burst_new").Sized(size).Object;
            burst.AddIcon("Spark", "effects;sparkle", 0.55f * size).Object.Add(new Pulse { Amount = 0.15f, Period = 1.2f });
            return burst;
        }

        /// <summary>The rays behind a prize, which go round clockwise in so many seconds.</summary>
        public Image AddRays(float size, float period, Color? tint = null, bool unscaledTime = false)
        {
            var rays = parent.AddIcon("Rays", "effects;rays", size).Tinted(tint ?? Color.White);
            rays.Object.Add(new Spin { Period = -period, UnscaledTime = unscaledTime });
            return rays;
        }

        /// <summary>Turns while the network is asked.</summary>
        public SceneObject AddSpinner(string name = "Spinner") =>
            parent.AddPicture(name, "ui;spinner").Object.Add(new Spin { Period = -1.2f, UnscaledTime = true }).Object;

        /// <summary>A figure and one sentence, in place of a list that is empty or could not be fetched.</summary>
        public SceneObject AddEmptyNote(string name, Sprite picture, Words words)
        {
            var note = parent.Add(name).Sized(Dialogs.BodyWidth, 380);
            note.AddIcon("Picture", picture, 230).Pin(Anchor.Top);
            note.AddParagraph("Message", words).Fill(24, 240, 24, 0);
            return note;
        }

        /// <summary>Shows a figure that is still locked as its shape in ink.</summary>
        public SceneObject AsSilhouette()
        {
            var group = parent.GetOrAdd<Group>();
            (group.Silhouette, group.Tint) = (true, Palette.Ink);
            return parent;
        }
    }
}
