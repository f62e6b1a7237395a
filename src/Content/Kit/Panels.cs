namespace Kroxy.Content;

/// <summary>Builds pictures and the sheets that things lie on. Sizes include the 12 pixels of air for a sheet's shadow.</summary>
public static class Panels
{
    extension(Scene scene)
    {
        /// <summary>The top of a piece of interface, as large as the screen.</summary>
        public SceneObject AddCanvas(string name, int layer = SortingLayers.HUD, int order = 0) =>
            Canvas.On(scene.Add(name), new Sorting(layer, order));

        /// <summary>The canvas of a place, by whose name visits and tests find it.</summary>
        public SceneObject AddScreen(Place place)
        {
            var screen = scene.AddCanvas($"Screen{place}", SortingLayers.Screen);
            if (place.HasTune) Sounds.Tune(screen, place);
            return screen;
        }
    }

    extension(SceneObject parent)
    {
        /// <summary>A picture at the size it was drawn; at any other it stretches between its margins.</summary>
        public Image AddPicture(string name, Sprite sprite) =>
            parent.Add(name).Sized(sprite.Size.X, sprite.Size.Y).Add(new Image { Sprite = sprite });

        /// <summary>A picture as large as fits into a square.</summary>
        public Image AddIcon(string name, Sprite? sprite, float size) =>
            parent.Add(name).Sized(size).Add(new Image { Sprite = sprite, KeepAspect = true });

        /// <summary>One colour over the whole parent.</summary>
        public Image AddSheet(string name, Color color) => parent.Add(name).Fill().Add(new Image { Color = color });

        /// <summary>One colour over the whole window, which keeps taps from what lies behind.</summary>
        public SceneObject AddShade(string name, Color color) =>
            parent.AddSheet(name, color).Solid().Object.Add<WindowCover>().Object;

        /// <summary>One colour behind a screen's scenery, as broad as that may be, in place of the park behind it.</summary>
        public void AddGround(string name, Color color) => parent.AddSheet(name, color).Solid().Object.Add<ShownBounds>();

        /// <summary>A picture that keeps taps from what lies behind: "ui;card", "ui;card_wood", "ui;inset".</summary>
        public SceneObject AddPanel(string name, Sprite sprite) => parent.AddPicture(name, sprite).Solid().Object;

        /// <summary>A small dark card that points down at something.</summary>
        public SceneObject AddTooltip(string name, Words words, float width = 280)
        {
            var tooltip = parent.AddPicture(name, "ui;tooltip").Wide(width).Object;
            tooltip.AddPicture("Tail", "ui;tooltip_tail").Pin(Anchor.Bottom, 0, -28);
            tooltip.AddParagraph("Label", words, Styles.Light).Fill(24);
            return tooltip;
        }

        /// <summary>A row of a list; light and dark ones take turns.</summary>
        public SceneObject AddListRow(string name, bool dark = false, float width = 610, float height = 132) =>
            parent.AddPicture(name, dark ? "ui;row_dark" : "ui;row_light").Sized(width, height).Object;

        /// <summary>A blue frame with a picture in it, which is the child "Icon".</summary>
        public SceneObject AddSlot(string name, Sprite? icon, float size = 112)
        {
            var frame = parent.AddPicture(name, "ui;slot_filled").Sized(size);
            frame.SliceScale = MathF.Min(1, size / 128);
            frame.Object.AddIcon("Icon", icon, size * 0.68f).At(0, 2);
            return frame.Object;
        }

        /// <summary>A title ribbon in red, green, blue or purple.</summary>
        public SceneObject AddRibbon(string name, Words words, Hue hue = Hue.Red, float width = 480)
        {
            var ribbon = parent.AddPicture(name, Palette.Picture("ribbon", hue)).Wide(width).Object;
            ribbon.AddLabel("Label", words, Styles.On(hue)).Fill(60, 12, 60, 26);
            return ribbon;
        }

        /// <summary>The pill behind a number, with an icon over its left end.</summary>
        public SceneObject AddPlate(string name, Sprite icon, out Text number, float width = 190)
        {
            var plate = parent.AddPicture(name, "ui;plate").Wide(width).Object;
            plate.AddIcon("Icon", icon, 62).At(Anchor.Left, 26, 0);
            number = plate.AddLabel("Value", Words.None, Styles.Outlined).Fill(58, 10, 22, 12);
            return plate;
        }

        /// <summary>A red disc with a number, on the parent's upper right corner.</summary>
        public SceneObject AddBadge(string name, out Text number)
        {
            var badge = parent.AddPicture(name, "ui;badge").At(Anchor.TopRight, -20, -20).Object;
            number = badge.AddLabel("Value", Words.None, Styles.On(Hue.Red, 26)).Fill(12, 10, 12, 14);
            return badge;
        }

        /// <summary>The red mark that says there is something to see, on the parent's upper right corner.</summary>
        public SceneObject AddAlert(string name = "Alert") =>
            parent.AddPicture(name, "ui;badge_alert").At(Anchor.TopRight, -20, -20).Object;
    }

    extension(Image picture)
    {
        /// <summary>Takes the pointer.</summary>
        public Image Solid()
        {
            picture.TakesPointer = true;
            return picture;
        }
    }

    extension<T>(T drawn) where T : Renderer
    {
        public T Tinted(Color color)
        {
            drawn.Color = color;
            return drawn;
        }
    }
}
