namespace Kroxy.Content;

/// <summary>Stands the crate on the grass. When the camera goes deeper, it stays under the top panel.</summary>
public sealed class SuperminerCratePerch : Component
{
    const float Highest = Screen.Height - 232;

    public Transform _Surface = null!;

    /// <summary>Sets it off from the earth, once it has left the grass.</summary>
    public Group _Backing = null!;

    protected override void Arrange()
    {
        if (Camera.Main is not { } camera) return;
        float grass = camera.WorldToScreen(_Surface.Position).Y;
        Transform.AnchoredPosition = Transform.AnchoredPosition with { Y = MathF.Min(grass, Highest) };
        _Backing.Alpha = Math.Clamp((grass - Highest) / 60, 0, 1);
    }
}
