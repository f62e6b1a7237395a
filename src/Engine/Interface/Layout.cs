namespace Kroxy.Engine;

/// <summary>Gives its object a size or its children their places. A layout above asks it before measuring.</summary>
public interface IArranger
{
    void ArrangeNow();
}

/// <summary>Lines up its active children, each at its own size: in a row, in a column, or in a grid of so many columns.</summary>
public sealed class Layout : Component, IArranger
{
    public const int Row = int.MaxValue, Column = 1;

    /// <summary>The children in a line: <see cref="Column"/>, <see cref="Row"/>, or any number between for a grid.</summary>
    public int Columns { get; set; } = Column;

    public Vector2 Spacing { get; set; }

    /// <summary>The air at the left and right, and at the top and bottom.</summary>
    public Vector2 Padding { get; set; }

    /// <summary>Where the children gather if there is room to spare: (0, 0) lower left, (1, 1) upper right.</summary>
    public Vector2 Align { get; set; } = new(0.5f);

    /// <summary>Makes the own rectangle as wide as the children need.</summary>
    public bool FitWidth { get; set; }

    /// <summary>Makes the own rectangle as high as the children need.</summary>
    public bool FitHeight { get; set; }

    public void ArrangeNow()
    {
        foreach (var child in Object.ChildList)
            if (TakesPart(child)) child.Get<IArranger>()?.ArrangeNow();

        var needed = Measure();
        var fitted = needed + 2 * Padding;
        if (FitWidth || FitHeight)
            Transform.Size = new(FitWidth ? fitted.X : Transform.Size.X, FitHeight ? fitted.Y : Transform.Size.Y);

        var room = Rect.Between(Transform.Rect.Min + Padding, Transform.Rect.Max - Padding);
        float top = room.Top - (room.Height - needed.Y) * (1 - Align.Y);
        for (int first = 0; NextLine(first, out int end, out var line); first = end)
        {
            float width = Columns == Column ? line.X : needed.X;
            PlaceLine(first, end, new(room.Left + (room.Width - width) * Align.X, top), line.Y);
            top -= line.Y + Spacing.Y;
        }
    }

    protected override void Arrange() => ArrangeNow();

    static bool TakesPart(SceneObject child) => child is { IsActiveSelf: true, IsAlive: true };

    Vector2 Measure()
    {
        var total = new Vector2(0, -Spacing.Y);
        for (int first = 0; NextLine(first, out int end, out var line); first = end)
            total = new(MathF.Max(total.X, line.X), total.Y + line.Y + Spacing.Y);
        return Vector2.Max(total, Vector2.Zero);
    }

    bool NextLine(int first, out int end, out Vector2 size)
    {
        int count = 0;
        size = new(-Spacing.X, 0);
        for (end = first; end < Object.ChildList.Count && count < Columns; end++)
        {
            if (!TakesPart(Object.ChildList[end])) continue;
            var own = Object.ChildList[end].Transform.Size;
            size = new(size.X + own.X + Spacing.X, MathF.Max(size.Y, own.Y));
            count++;
        }
        return count > 0;
    }

    void PlaceLine(int first, int end, Vector2 topLeft, float height)
    {
        for (int i = first; i < end; i++)
        {
            if (!TakesPart(Object.ChildList[i])) continue;
            var child = Object.ChildList[i].Transform;
            var corner = new Vector2(topLeft.X, topLeft.Y - height + (height - child.Size.Y) * Align.Y);
            child.LocalPosition = corner + child.Size * child.Pivot;
            topLeft.X += child.Size.X + Spacing.X;
        }
    }
}
