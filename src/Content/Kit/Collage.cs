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

        /// <summary>The park's sky and jungle, a lawn that ends at y 1090, and the path.</summary>
        public void Outdoors(string lawn = "cage;lawn2")
        {
            sheet.Glue("backdrop;sky", -75, -200);
            sheet.Glue("backdrop;halo", 600, 360);
            sheet.Glue("backdrop;sun", 600, 360).Add(new Sway { Degrees = 7, Period = 14 });
            sheet.Glue("backdrop;cloud1", 150, 340).Add(new Bob { Reach = new(14, 0), Period = 9 });
            sheet.Glue("backdrop;jungle-far", -120, 470);
            sheet.Glue("backdrop;jungle-near", -60, 530);
            sheet.Glue(lawn, -10, 1090, 1.19f);
            sheet.Glue("path;paving", -10, 1090, 1.19f);
        }
    }
}
