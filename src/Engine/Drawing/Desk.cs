namespace Kroxy.Engine;

/// <summary>What a window shows besides the game: the desk on which its screen lies, and the pointer's hands.</summary>
public sealed class Desk
{
    /// <summary>Paper and leaves were drawn for a window of this height.</summary>
    const float DrawnFor = 1080;

    /// <summary>In pixels of the game's screen: how far the frame reaches beyond it.</summary>
    const float FrameReach = 130;

    /// <summary>How much of a tall window's height a screen takes, so that its frame shows above and below.</summary>
    const float MarginShare = 0.94f;

    const float LeavesNeed = 300;

    /// <summary>Seen for as long as the paper is being painted.</summary>
    static readonly Color Dusk = Color.Rgb(0x18283e);

    /// <summary>The one that is in use, if any.</summary>
    public static Desk? Main { get; set; }

    public required Sprite Paper { get; init; }
    public required Sprite Light { get; init; }
    public required Sprite Frame { get; init; }

    /// <summary>Each with the corner of the window that it grows from: (0, 0) is the lower left.</summary>
    public required (Sprite Picture, Vector2 Corner)[] Leaves { get; init; }

    /// <summary>Each with its hot spot, from its upper left corner. The arrow is the system's.</summary>
    public required Dictionary<PointerShape, (Sprite Picture, Vector2 HotSpot)> Pointers { get; init; }

    /// <summary>The game's screen in a window: whole, as large as fits, and a little smaller where the frame has room.</summary>
    public static Rect PlaceOfScreen(Vector2 window)
    {
        float zoom = MathF.Min(window.X / Screen.Width, window.Y / Screen.Height);
        bool hasFrame = Camera.Main is not { FillsWindow: true } && window.X > zoom * (Screen.Width + FrameReach);
        if (hasFrame && window.Y >= 900) zoom *= MarginShare;
        var size = Vector2.Max(Vector2.Round(Screen.Size * zoom), Vector2.One);
        return new(Vector2.Truncate((window - size) / 2), size);
    }

    /// <summary>Covers the window, and leaves an empty sheet where the game is shown.</summary>
    internal static void Lay(DrawList list, Color sheet)
    {
        list.Clear(Dusk);
        Main?.Draw(list);
        list.Enter(new DrawState { View = Matrix3x2.Identity, Tint = Color.White, Clip = Screen.Shown });
        list.Begin(Matrix3x2.Identity, sheet);
        list.Add(Sprite.White, Screen.Shown);
    }

    void Draw(DrawList list)
    {
        BeginWindow(list);
        var (window, all, shown) = (Screen.WindowSize, Screen.Window, Screen.Shown);
        float scale = window.Y / DrawnFor, zoom = window.Y / all.Height;
        var game = new Rect(shown.Min - all.Min, shown.Size) * zoom;
        var tile = Vector2.Round(Paper.Size * MathF.Max(scale, 0.5f));
        for (float y = 0; y < window.Y; y += tile.Y)
            for (float x = 0; x < window.X; x += tile.X) list.Add(Paper, new Rect(new(x, y), tile));
        list.Add(Light, new Rect(default, window));
        if (game.Left >= LeavesNeed * scale)
            foreach (var (leaves, corner) in Leaves)
                list.Add(leaves, new Rect(corner * window + leaves.Bounds.Min * scale, leaves.Size * scale));

        DrawFrame(list, game.Grown(FrameReach * zoom), Frame.Slice.Left * zoom);
    }

    /// <summary>False if the system has to show the pointer.</summary>
    /// <param name="mouse">Among the window's own pixels.</param>
    internal bool DrawPointer(DrawList list, Vector2 mouse)
    {
        if (!Pointers.TryGetValue(Hover.Shape, out var hand)) return false;
        float scale = MathF.Max(0.8f, Screen.WindowSize.Y / DrawnFor);
        BeginWindow(list);
        var corner = mouse + new Vector2(-hand.HotSpot.X, hand.HotSpot.Y - hand.Picture.Size.Y) * scale;
        list.Add(hand.Picture, new Rect(Vector2.Round(corner), hand.Picture.Size * scale));
        return true;
    }

    /// <summary>What follows is given in the window's own pixels.</summary>
    static void BeginWindow(DrawList list)
    {
        var all = Screen.Window;
        var toScreen = Matrix3x2.CreateScale(all.Size / Screen.WindowSize) with { Translation = all.Min };
        list.Enter(new DrawState { View = toScreen, Tint = Color.White, Clip = all });
        list.Begin(Matrix3x2.Identity, Color.White);
    }

    void DrawFrame(DrawList list, Rect outer, float corner)
    {
        var inner = outer.Grown(-corner);
        var share = new Vector2(Frame.Slice.Left) / Frame.Size;
        ReadOnlySpan<Vector2> edges = [outer.Min, inner.Min, inner.Max, outer.Max];
        ReadOnlySpan<Vector2> parts = [Vector2.Zero, share, Vector2.One - share, Vector2.One];
        for (int y = 0; y < 3; y++)
            for (int x = 0; x < 3; x++)
                if ((x, y) != (1, 1)) list.Add(Frame, Cell(edges, x, y), Cell(parts, x, y));

        static Rect Cell(ReadOnlySpan<Vector2> at, int x, int y) =>
            Rect.Between(new(at[x].X, at[y].Y), new(at[x + 1].X, at[y + 1].Y));
    }
}
