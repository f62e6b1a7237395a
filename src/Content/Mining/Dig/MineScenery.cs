namespace Kroxy.Content;

/// <summary>The wall behind a mine's tunnels and the land above it, in the theme and size of the stage.</summary>
public sealed class MineScenery : Component
{
    /// <summary>In the pictures, from their upper edges, in units.</summary>
    const float Horizon = 3.6f, GrassLine = 0.36f;

    /// <summary>The size at which the sky was drawn, in units.</summary>
    static readonly Vector2 SkySize = new(7.5f, 4.2f);

    /// <summary>Enough for the broadest window.</summary>
    const int TurfPieces = 36;

    /// <summary>What the sky has to spare on either side for a blast that shakes the picture.</summary>
    const float ShakeRoom = 0.15f;

    public MineBackWall _Background = null!;
    public Panorama _Sky = null!;
    public SpriteRenderer[] _Turf = [];
    public Transform _Surface = null!;

    /// <summary>Takes the spikes of a stage whose floor breaks rocks.</summary>
    public SceneObject _BottomRockDestroyers = null!;

    /// <summary>Returns the surface, on which things may stand.</summary>
    public static SceneObject AddTo(SceneObject world)
    {
        var surface = world.Add("Surface");
        var sky = surface.Add("Sky").Sized(SkySize.X, SkySize.Y);
        sky.Sorting = MineOrder.Shadows;
        world.Add(new MineScenery
        {
            _Surface = surface.Transform,
            _BottomRockDestroyers = world.Add("Spikes"),
            _Background = world.Add("Background").Add<MineBackWall>(),
            _Sky = sky.Add<Panorama>(),
            _Turf = [.. Enumerable.Range(0, TurfPieces).Select(piece =>
                Picture(surface.Add("Turf").At(1.995f * (piece - TurfPieces / 2), GrassLine), MineOrder.Surface))],
        });
        return surface;
    }

    protected override void OnCreated() => MineDig.EventStageChosen.Listen(this, dig => Dress(dig.Stage));

    // The sky is far away: its middle is as wide as the screen, and goes along with it.
    protected override void Arrange()
    {
        if (Camera.Main is not { } camera) return;
        float scale = (camera.ViewWidth + 2 * ShakeRoom) / SkySize.X;
        _Sky.Transform.Scale = new(scale);
        _Sky.Transform.LocalPosition = new(camera.Transform.Position.X, (Horizon - SkySize.Y / 2) * scale);
    }

    static SpriteRenderer Picture(SceneObject thing, Sorting sorting)
    {
        thing.Sorting = sorting;
        return thing.Add<SpriteRenderer>();
    }

    void Dress(MineStageSettings stage)
    {
        _Background.Dress(stage);
        _Sky.Sprite = $"mine;{stage._Theme}_sky";
        foreach (var piece in _Turf) piece.Sprite = $"mine;{stage._Theme}_surface";
        _Surface.LocalPosition = new(0, stage.Surface);
        for (int column = 0; stage._RockHitBottomDestroyed && column < stage._NumColumns; column++)
        {
            var spikes = _BottomRockDestroyers.Add("Row").At(column - (stage._NumColumns - 1) / 2f, -stage._NumRows / 2f);
            Picture(spikes, MineOrder.Mist).Sprite = "mine;spikes";
        }
    }
}
