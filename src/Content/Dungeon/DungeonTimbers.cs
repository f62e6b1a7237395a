namespace Kroxy.Content;

/// <summary>Frames the grid: pit props with lamps on them, and the layered earth on either side.</summary>
public sealed class DungeonTimbers : Component
{
    /// <summary>In cells: the lengths of the two pictures, and how far a post stands from the grid.</summary>
    const float FlankLength = 6, PostLength = 2, PostGap = 0.15f;

    static readonly Sorting Wall = Above(1), Timber = Above(3), Light = Above(4), Lamp = Above(5);

    protected override void OnCreated() => MineDig.EventStageChosen.Listen(this, dig =>
    {
        AddSide(dig.Stage, side: -1, firstLayer: 0.2f, firstLamp: 1.9f);
        AddSide(dig.Stage, side: 1, firstLayer: 1.1f, firstLamp: 4.7f);
    });

    static Sorting Above(int steps) => MineOrder.Walls with { Order = MineOrder.Walls.Order + steps };

    /// <summary>Built as the right side, and mirrored for the left. The lamps hang where the layers are bare.</summary>
    void AddSide(MineStageSettings stage, int side, float firstLayer, float firstLamp)
    {
        var root = Object.Add("Side").At(side * (stage._NumColumns / 2f + PostGap), stage.Surface);
        root.Transform.Scale = new(side, 1);
        float depth = stage._NumRows + 3;
        for (float down = 0; down < depth; down += PostLength)
            Scenery.Put(root, $"mine;{stage._Theme}_post", 0, -down).Sorting = Timber;
        for (float down = firstLayer; down < depth; down += FlankLength)
            Scenery.Put(root, $"mine;{stage._Theme}_flank", 0, -down).Sorting = Wall;

        // A laser stands somewhere in the lower part of the left side.
        bool sharesSide = side < 0 && stage._CellsSettingsPriority.Any(cell => cell._Type == MineCellType.TRIGGER_LASER);
        for (float down = firstLamp; down < (sharesSide ? FlankLength : stage._NumRows); down += FlankLength)
            AddLamp(root.Add("Lamp").At(0, -down), down);
    }

    static void AddLamp(SceneObject root, float depth)
    {
        root.Sorting = Lamp;
        Scenery.Put(root, "mine;lamp_hook", 0, 0);
        var lamp = Scenery.Put(root, "mine;lamp", 0.4f, 0);
        lamp.Add(new Sway { Degrees = 5, Period = 2.6f + depth / 9 });
        var glow = lamp.Add("Glow").At(0, -0.46f).Add(new SpriteRenderer { Sprite = "effects;glow", Centered = true });
        glow.Object.Sorting = Light;
        glow.Tinted(Palette.Gold.WithAlpha(0.6f)).Scaled(1.9f / glow.Bounds.Width).Object
            .Add(new Pulse { Amount = 0.06f, Period = 0.9f + depth / 20 });
    }
}
