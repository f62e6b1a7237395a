/*
 * Renders the game's present state with Skia and writes it to a PNG file. Both public methods go
 * through Write, which has Stage fill a DrawList, paints the sprites of its quads in parallel, and
 * then draws the quads one by one in the list's order. Each quad's DrawState decides its clip,
 * blending and colour filters. Stage works on static lists, so a snapshot must not overlap with
 * other drawing or picking.
 */
using SkiaSharp;

namespace Kroxy.Engine;

/// <summary>A picture of the game without a window: Skia draws the list as the window's shader would, only far slower.</summary>
public static class Snapshot
{
    static readonly SKColorFilter Water =
        SKColorFilter.CreateBlendMode(new SKColor(41, 158, 204, (byte)(255 * DrawState.WaterShade)), SKBlendMode.SrcATop);

    static readonly Color Ink = new(0.16f, 0.12f, 0.24f);

    /// <summary>Saves all that a window would show as a PNG file.</summary>
    public static void Save(string file) => Write(file, Screen.Window, _ => true, finest: 1).Dispose();

    /// <summary>Saves the world in a part of the screen, without interface. What is shown enlarged is painted anew.</summary>
    public static Sprite SaveWorld(string file, Rect crop)
    {
        var picture = Write(file, crop, quad => !quad.State.OnCanvas, finest: 4);
        // The sprite goes on using the picture, so it is not disposed here as it is in Save.
        // Placed from -Height to 0, its lower edge lies on the sprite's origin.
        return new(Path.GetFileName(file), new(default, crop.Size),
            canvas => canvas.DrawImage(picture, 0, -crop.Height, new SKSamplingOptions(SKCubicResampler.CatmullRom)));
    }

    static SKImage Write(string file, Rect crop, Func<DrawList.Quad, bool> belongs, int finest)
    {
        var list = new DrawList();
        Stage.Draw(list);
        var quads = list.Quads.ToArray().Where(belongs).ToList();
        // Sprites of one artwork share a job, at the largest scale that a quad among them asks
        // for, held between 1 and finest. The lookup by sprite below relies on the job returning a
        // painting for each of them.
        var paintings = quads.GroupBy(quad => (object?)quad.Sprite.Artwork ?? quad.Sprite).AsParallel()
            .SelectMany(alike => new PaintJob(alike.First().Sprite, Math.Clamp(alike.Max(ScaleFor), 1, finest)).Run())
            .ToDictionary(painting => painting.Sprite);

        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Round(crop.Width), (int)MathF.Round(crop.Height)));
        surface.Canvas.Clear(new SKColorF(list.Background.R, list.Background.G, list.Background.B));
        // Skia's Y grows downwards, the game's upwards. A height y lands on row Top - y: with Top
        // at 1334, 1334 falls on row 0 and 0 on row 1334.
        surface.Canvas.Scale(1, -1);
        surface.Canvas.Translate(-crop.Left, -crop.Top);
        foreach (var quad in quads) Draw(surface.Canvas, quad, paintings[quad.Sprite]);
        foreach (var painting in paintings.Values) painting.Dispose();

        using var png = surface.PeekPixels().Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 2))!;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, png.AsSpan());
        return surface.Snapshot();
    }

    /// <summary>At how many times its drawn size a picture must be painted to be sharp in a quad.</summary>
    static int ScaleFor(DrawList.Quad quad)
    {
        // Compares the quad's diagonal with that of the part of the picture it shows. The 0.05
        // forgives a slight enlargement: 1.04 still gives 1, while 1.06 gives 2.
        float drawn = ((quad.Uv.C - quad.Uv.A) * quad.Sprite.Size).Length() * quad.Sprite.Detail;
        return Maths.Ceiling(Vector2.Distance(quad.Points.A, quad.Points.C) / MathF.Max(drawn, 1) - 0.05f);
    }

    static unsafe void Draw(SKCanvas canvas, DrawList.Quad quad, Painting painting)
    {
        var (points, clip) = (quad.Points, quad.State.Clip);
        // Skia skips a triangle whose part of the picture has no area, as that of a ring's band.
        var parts = (quad.Uv with { C = quad.Uv.C + new Vector2(1e-3f), D = quad.Uv.D + new Vector2(-1e-3f, 2e-3f) })
            .Transformed(new(painting.Width, 0, 0, -painting.Height, Painting.Gutter, Painting.Gutter + painting.Height));
        // Counts painted pixels to one on the screen and takes the level halved that often: 5
        // gives level 2, a quarter of the size. Anything below 2 gives level 0, as Log2 of 0 is 0
        // here.
        float shrunk = Vector2.Distance(parts.A, parts.C) / MathF.Max(Vector2.Distance(points.A, points.C), 1);
        int level = Math.Min(BitOperations.Log2((uint)shrunk), Painting.Levels - 1);
        // The image borrows this memory instead of copying it, so all drawing with it must end
        // inside the block.
        fixed (uint* pixels = painting.Pixels(level))
        {
            var format = new SKImageInfo(painting.CellWidth >> level, painting.CellHeight >> level, SKColorType.Rgba8888);
            using var image = SKImage.FromPixels(format, (nint)pixels);
            var enlarged = SKMatrix.CreateScale(1 << level, 1 << level);
            using var shader = image.ToShader(default, default, new(SKFilterMode.Linear), enlarged);
            using var mesh = SKVertices.CreateCopy(SKVertexMode.TriangleFan, PointsOf(points), PointsOf(parts), null);
            using var paint = new SKPaint { Shader = shader };
            if (quad.State.Additive) paint.BlendMode = SKBlendMode.Plus;
            // Splits the clip at the water: with a clip from 0 to 1334 and the line at 300, 0 to
            // 300 is shaded. A line at 0 or below leaves everything dry.
            float surface = quad.State.WaterLine > 0 ? Math.Clamp(quad.State.WaterLine, clip.Bottom, clip.Top) : clip.Bottom;
            var dry = quad.State.Silhouette ? Flat(quad.Color)
                : quad.State.Dyed ? Dye(quad.Color)
                : Tint(quad.Color, quad.State.Grey);
            DrawBetween(surface, clip.Top, dry);
            DrawBetween(clip.Bottom, surface, SKColorFilter.CreateCompose(Water, dry));

            void DrawBetween(float bottom, float top, SKColorFilter colors)
            {
                // Clips only ever shrink, so without the restore the second strip would be cut by
                // the first and vanish.
                using var restore = new SKAutoCanvasRestore(canvas);
                canvas.ClipRect(new(clip.Left, bottom, clip.Right, top));
                paint.ColorFilter = colors;
                canvas.DrawVertices(mesh, SKBlendMode.Modulate, paint);
            }
        }
    }

    static SKColorFilter Tint(Color tint, float grey)
    {
        // The three weights add up to 1, so greying keeps the brightness. At grey 0 just the tint
        // remains on the diagonal; at 1 all three rows read the same light.
        float r = 0.299f * grey, g = 0.587f * grey, b = 0.114f * grey, own = 1 - grey;
        return SKColorFilter.CreateColorMatrix(
        [
            tint.R * (r + own), tint.R * g, tint.R * b, 0, 0,
            tint.G * r, tint.G * (g + own), tint.G * b, 0, 0,
            tint.B * r, tint.B * g, tint.B * (b + own), 0, 0,
            0, 0, 0, tint.A, 0,
        ]);
    }

    static SKColorFilter Flat(Color tint) =>
        SKColorFilter.CreateBlendMode((SKColor)new SKColorF(tint.R, tint.G, tint.B, tint.A), SKBlendMode.SrcIn);

    /// <summary>
    /// The inner filter runs first and makes red, green and blue equal to the light, so each table
    /// can be indexed by it. Light 26 gives Ink, 255 gives white, and the dye prevails between.
    /// Alpha passes the table unchanged, since the inner filter has already applied the dye's.
    /// </summary>
    static SKColorFilter Dye(Color dye)
    {
        var shades = Enumerable.Range(0, 256).Select(light =>
            Color.Lerp(Color.Lerp(Ink, dye, Ramp(26, 158, light)), Color.White, Ramp(140, 255, light))).ToList();
        var table = SKColorFilter.CreateTable(Enumerable.Range(0, 256).Select(alpha => (byte)alpha).ToArray(),
            Channel(shade => shade.R), Channel(shade => shade.G), Channel(shade => shade.B));
        return SKColorFilter.CreateCompose(table, Tint(Color.White.WithAlpha(dye.A), grey: 1));

        byte[] Channel(Func<Color, float> of) => [.. shades.Select(shade => (byte)(255 * Maths.Clamp01(of(shade))))];
        static float Ramp(int from, int to, int light) => Maths.SmoothStep(Maths.InverseLerp(from, to, light));
    }

    static SKPoint[] PointsOf(Corners corners) => [corners.A, corners.B, corners.C, corners.D];
}
