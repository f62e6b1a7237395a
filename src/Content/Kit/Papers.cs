namespace Kroxy.Content;

/// <summary>Builds the framed paper of a dialog piece by piece, for sheets that look like one without being one.</summary>
public static class Papers
{
    extension(SceneObject parent)
    {
        /// <summary>The frame, with an empty ribbon in red, blue, green or purple.</summary>
        public SceneObject AddPaper(string name, Hue hue = Hue.Red) =>
            parent.AddPanel(name, hue == Hue.Red ? "ui;dialog" : Palette.Picture("dialog", hue));
    }

    extension(SceneObject paper)
    {
        /// <summary>The words on the ribbon.</summary>
        public Text AddTitle(Words title, Hue hue = Hue.Red, bool besideClose = false) =>
            paper.AddLabel("Title", title, Styles.On(hue, 42)).Across(12, 82, margin: besideClose ? 112 : 60);

        /// <summary>The room inside the frame.</summary>
        public SceneObject AddBody() => paper.Add("Body").Fill(64, 112, 64, 62);

        public Button AddCornerClose(Action close) => paper.AddCloseButton(close).At(Anchor.TopRight, -52, -56);
    }
}
