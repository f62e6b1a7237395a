namespace Kroxy.Content;

/// <summary>The morning in which the game begins. Both first scenes show it, so that nobody sees one become the other.</summary>
static class TitleScenery
{
    /// <summary>Above the curtain, behind which the park is built.</summary>
    public const int Layer = SortingLayers.Fader + 5;

    /// <summary>Begins a scene with the landscape on its canvas, as broad as the window.</summary>
    public static SceneObject Paint(Scene scene, string canvasName, int order = 0)
    {
        scene.Add("Camera").Add(new Camera { FillsWindow = true });
        var canvas = scene.AddCanvas(canvasName, Layer, order);
        canvas.AddGround("Sky", Color.Rgb(0x8f9be6));
        canvas.Add("Landscape").Fill().Add(new Panorama { Sprite = "title;loading" });
        canvas.AddPicture("Egg", "title;egg").Pin(Anchor.Bottom, -7, 256);
        canvas.AddPicture("Nest", "title;nest").Box(240, 1035, 260, 70);
        return canvas;
    }

    /// <summary>Lets something down from above the screen on threads, which stand so far from its middle.</summary>
    public static SceneObject Hang(SceneObject parent, string name, Sprite picture, float x, float top, params float[] threads)
    {
        const float Flies = 420;
        var line = parent.Add(name).At(Anchor.Top, x, Flies).Sized(0);
        var piece = line.Add("Piece").At(0, -Flies - top).Sized(0);
        foreach (float offset in threads)
            piece.AddPicture("Thread", "title;thread").Tinted(Palette.Paper.WithAlpha(threads.Length > 1 ? 0.95f : 0.6f))
                .Pin(Anchor.Bottom, offset, threads.Length > 1 ? 0 : -picture.Size.Y / 2).Sized(threads.Length * 4.5f, 1000);
        piece.AddPicture("Picture", picture).Pin(Anchor.Top);
        piece.Add(new TitleDescent { _Height = top + picture.Size.Y, _Seconds = 0.9f + top / 600 });
        return line;
    }
}
