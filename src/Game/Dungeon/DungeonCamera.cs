namespace Kroxy.Dungeon;

/// <summary>Shows the whole grid as large as it fits, with the grass always at the same height of the screen.</summary>
public sealed class DungeonCamera : Component
{
    public Camera _MainCamera = null!;

    /// <summary>In pixels above the screen's lower edge: the grass, and the lowest that the grid may reach.</summary>
    public float _SurfaceLine, _FloorLine;

    /// <summary>The cells that show on either side of the grid at least: the laser stands there.</summary>
    public float _SideRoom = 1.05f;

    public void Frame(MineStageSettings stage)
    {
        float depth = stage.Surface + stage._NumRows / 2f;
        float cell = MathF.Min((_SurfaceLine - _FloorLine) / depth, Screen.Width / (stage._NumColumns + 2 * _SideRoom));
        _MainCamera.ViewWidth = Screen.Width / cell;
        Transform.Position = new(0, stage.Surface - (_SurfaceLine - Screen.Center.Y) / cell);
    }
}
