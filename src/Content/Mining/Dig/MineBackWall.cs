namespace Kroxy.Content;

/// <summary>
/// The wall behind a mine's tunnels. In a deep mine one cave lies under another, so that none is stretched; only the lowest has
/// a floor, if the theme has one.
/// </summary>
public sealed class MineBackWall : Component
{
    const float RowsOfCave = 12, Overlap = 0.2f;

    /// <summary>Keeps its crystals from looking like finds.</summary>
    static readonly Color Shade = new(0.8f, 0.78f, 0.84f);

    public void Dress(MineStageSettings stage)
    {
        int caves = Math.Max(1, Maths.Round(stage._NumRows / RowsOfCave));
        var size = new Vector2(stage._NumColumns, (float)stage._NumRows / caves);
        Object.Sorting = MineOrder.Background;
        for (int cave = 0; cave < caves; cave++)
        {
            var wall = Object.Add("Cave").At(0, size.Y * (cave - (caves - 1) / 2f))
                .Add(new SpriteRenderer { Sprite = $"mine;{stage._Theme}_background", Centered = true, Color = Shade });
            wall.Transform.Scale = (size + new Vector2(Overlap)) / wall.Bounds.Size;
            if (cave == 0 && Pictures.Find($"mine;{stage._Theme}_floor") is { } floor)
                wall.Object.Add("Floor").At(0, wall.Bounds.Bottom).Add(new SpriteRenderer { Sprite = floor, Color = Shade });
        }
    }
}
