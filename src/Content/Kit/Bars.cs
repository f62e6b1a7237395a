namespace Kroxy.Content;

/// <summary>Builds progress in green, blue, yellow, red or purple. Code sets the <c>Fill</c> of the image given out.</summary>
public static class Bars
{
    const float FrameMargin = 17;

    extension(SceneObject parent)
    {
        /// <summary>A bar that is high enough for a label.</summary>
        public SceneObject AddBar(string name, Hue hue, out Image fill, float width = 400) =>
            Build(parent, name, "bar_wide", hue, width, out fill);

        public SceneObject AddThinBar(string name, Hue hue, out Image fill, float width = 220) =>
            Build(parent, name, "bar_thin", hue, width, out fill);

        public SceneObject AddProgressRing(string name, Hue hue, out Image fill)
        {
            var ring = parent.AddPicture(name, "ui;ring").Object;
            fill = ring.AddRingFill("Fill", hue).Fill();
            return ring;
        }

        /// <summary>The coloured part of a ring alone, to lay over a "ui;ring" that is there already.</summary>
        public Image AddRingFill(string name, Hue hue)
        {
            var fill = parent.AddPicture(name, Palette.Picture("ring", hue));
            (fill.FillMethod, fill.FillCenter) = (FillMethod.Radial, new(0.5f, 58f / 112));
            return fill;
        }
    }

    static SceneObject Build(SceneObject parent, string name, string family, Hue hue, float width, out Image fill)
    {
        var frame = parent.AddPicture(name, $"ui;{family}").Wide(width).Object;
        var picture = Palette.Picture(family, hue);
        float below = frame.Transform.Size.Y - FrameMargin - picture.Size.Y;
        fill = frame.AddPicture("Fill", picture).Fill(FrameMargin, FrameMargin, FrameMargin, below);
        return frame;
    }
}
