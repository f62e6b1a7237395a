namespace Kroxy.Content;

/// <summary>Glues pictures onto a screen: by their own origin, in pixels from the upper left, y down.</summary>
public static class Collage
{
    extension(SceneObject sheet)
    {
        public SceneObject Glue(string picture, float x = 0, float y = 0, float scale = 1)
        {
            var piece = Scenery.Put(sheet, picture, x, -y, scale);
            piece.Get<SpriteRenderer>()!.PixelsPerUnit = 1;
            return piece;
        }

        /// <summary>A negative scale makes it face right.</summary>
        public Puppet Dino(eDinoID id, int level, float x, float y, float scale = 1, string clip = "idle")
        {
            var figure = DinoFigure.Make(Shared.Gameplay.GetDino(id)!, level, sheet)!;
            (figure.Transform.LocalPosition, figure.Transform.Scale) = (new(x, -y), new Vector2(scale, MathF.Abs(scale)) * 200);
            figure._Puppet.DefaultClip = clip;
            return figure._Puppet;
        }
    }
}
