namespace Kroxy.Content;

/// <summary>Builds the framed paper of a dialog piece by piece, for sheets that look like one without being one.</summary>
public static class Papers
{
    extension(SceneObject parent)
    {
        /// <summary>The head of a page: its ribbon, and the button back, which Escape presses too.</summary>
        public SceneObject AddPageHead(Words title, Hue hue, Action back)
        {
            var ribbon = parent.AddPageTitle(title, hue, width: 500).At(Anchor.Top, 24, -166);
            parent.AddPageBack(back).OnEscape();
            return ribbon;
        }

        /// <summary>The button back, where every screen has it.</summary>
        public Button AddPageBack(Action? back) => parent.AddBackButton(back).At(Anchor.TopLeft, 66, -160);

        /// <summary>The ribbon alone, for a page that has no way back.</summary>
        public SceneObject AddPageTitle(Words title, Hue hue = Hue.Red, float width = 660)
        {
            var ribbon = parent.AddRibbon("Title", title, hue, width).At(Anchor.Top, 0, -184);
            ribbon.Find("Label")!.Get<Text>()!.Style = Styles.Title(hue);
            return ribbon;
        }

        /// <summary>The frame, with an empty ribbon in red, blue, green or purple.</summary>
        public SceneObject AddPaper(string name, Hue hue = Hue.Red) =>
            parent.AddPanel(name, hue == Hue.Red ? "ui;dialog" : Palette.Picture("dialog", hue));
    }

    extension(SceneObject paper)
    {
        /// <summary>The words on the ribbon.</summary>
        public Text AddTitle(Words title, Hue hue = Hue.Red, bool besideClose = false) =>
            paper.AddLabel("Title", title, Styles.Title(hue)).Across(12, 82, margin: besideClose ? 112 : 60);

        /// <summary>The room inside the frame.</summary>
        public SceneObject AddBody() => paper.Add("Body").Fill(64, 112, 64, 62);

        public Button AddCornerClose(Action close) => paper.AddCloseButton(close).At(Anchor.TopRight, -52, -56);
    }
}
