namespace Kroxy.Engine;

/// <summary>Makes a layer of scenery seem far away: it goes along with the camera for a share of the way.</summary>
public sealed class Parallax : Component
{
    /// <summary>0 stays with the ground, 1 with the camera, like the sun.</summary>
    public Vector2 Follow { get; set; }

    /// <summary>The step at which the layer repeats sideways, so that a few tiles serve any distance; 0 if it does not.</summary>
    public float Repeat { get; set; }

    /// <summary>Where the camera is, in the parent's coordinates, when the layer lies on its parent.</summary>
    public Vector2 Home { get; set; }

    protected override void Arrange()
    {
        if (Camera.Main is not { } camera) return;
        var eye = (Transform.Parent?.ToLocal(camera.Transform.Position) ?? camera.Transform.Position) - Home;
        var place = eye * Follow;
        if (Repeat > 0) place.X += MathF.Round((eye.X - place.X) / Repeat) * Repeat;
        Transform.LocalPosition = place;
    }
}
