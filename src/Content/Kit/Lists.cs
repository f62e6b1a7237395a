namespace Kroxy.Content;

/// <summary>Builds what lines up its children, and the views that scroll through them.</summary>
public static class Lists
{
    extension(SceneObject parent)
    {
        /// <summary>Children side by side; it is as large as they need.</summary>
        public SceneObject AddRow(string name, float spacing = 0) => parent.AddGrid(name, Layout.Row, spacing);

        /// <summary>Children one below the other; it is as large as they need.</summary>
        public SceneObject AddColumn(string name, float spacing = 0) => parent.AddGrid(name, Layout.Column, spacing);

        public SceneObject AddGrid(string name, int columns, float spacing = 0) => parent.Add(name)
            .Add(new Layout { Columns = columns, Spacing = new(spacing), FitWidth = true, FitHeight = true }).Object;

        /// <summary>An upright view over the whole parent, with a bar. Give its <c>Items</c> a height.</summary>
        public ScrollView AddScrollView(string name, bool bar = true)
        {
            var root = parent.Add(name).Fill();
            var content = root.Add("Content").Pin(Anchor.Top).Across(0, 0);
            var view = root.Add(new ScrollView { Content = content.Transform });
            if (bar) AddBar(view);
            return view;
        }

        /// <summary>A scroll view that lines up whatever is added to its <c>Items</c>.</summary>
        public ScrollView AddScrollList(string name, float spacing = 0, int columns = Layout.Column, bool bar = true)
        {
            var view = parent.AddScrollView(name, bar);
            view.Items.Add(new Layout { Columns = columns, Spacing = new(spacing), FitHeight = true });
            return view;
        }

        /// <summary>A scroll list that runs sideways.</summary>
        public ScrollView AddScrollStrip(string name, float spacing = 0)
        {
            var root = parent.Add(name).Fill();
            var content = root.AddRow("Content", spacing).Pin(Anchor.Left);
            return root.Add(new ScrollView { Content = content.Transform, Horizontal = true });
        }
    }

    extension(ScrollView view)
    {
        public SceneObject Items => view.Content.Object;

        /// <summary>A bar along the lower edge of a strip.</summary>
        public void AddBarBelow(float length) => AddTrack(view).Sized(24, length).At(Anchor.Bottom, 0, 15).Turned(90);

        /// <summary>Makes a long list of an upright view: rows are copies of a child of its <c>Items</c>.</summary>
        public RecycledRows Recycles(SceneObject pattern, float pitch) => view.Object.Add(new RecycledRows
        {
            View = view, Pitch = pitch,
            Pattern = pattern.At(Anchor.Top, pattern.Transform.AnchoredPosition.X, -pitch / 2).Hidden(),
        });
    }

    static void AddBar(ScrollView view)
    {
        var track = AddTrack(view).Transform;
        (track.AnchorMin, track.AnchorMax) = (Anchor.BottomRight, Anchor.TopRight);
        (track.SizeDelta, track.AnchoredPosition) = (new(24, -12), new(-12, 0));
    }

    static SceneObject AddTrack(ScrollView view)
    {
        var track = view.Object.AddPanel("ScrollBar", "ui;scroll_track");
        var thumb = track.AddPicture("Thumb", "ui;scroll_thumb");
        return track.Add(new ScrollBar { View = view, Thumb = thumb.Transform, Group = track.Add<Group>() }).Object;
    }
}
