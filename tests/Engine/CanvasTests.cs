/*
 * Checks that drawing and tapping agree on a canvas, and that scroll views follow the pointer.
 * Each test builds its objects under the shared m_pCanvas, then asks Stage for the object at a
 * point, for the list of drawn quads, or for colours from a saved snapshot. The scrolling tests
 * share LongList and play with the pointer through the host.
 */
using SkiaSharp;

namespace Kroxy.Tests.Engine;

/// <summary>What is drawn on a canvas is what is tapped there.</summary>
public sealed class CanvasTests : WorldTest
{
    readonly SceneObject m_pCanvas = Canvas.On(new SceneObject("Canvas"));

    /// <summary>
    /// The black background is what a pixel shows where nothing is drawn over it.
    /// </summary>
    public CanvasTests() => new SceneObject("Camera").Add(new Camera { Background = Color.Black });

    [WorldFact]
    public void A_mask_cuts_off_what_is_drawn_and_what_is_tapped_alike()
    {
        var window = m_pCanvas.Add("Window").Sized(100).Scaled(2).Add<Mask>().Object;
        window.Add("Sheet").Sized(300).Add(new Image { Color = new(1, 0, 0), TakesPointer = true });
        // The window of 100, scaled by 2, reaches 100 from the middle, so 95 is just inside and
        // 105 just outside. The sheet reaches 300 and would show at both without the mask.
        Vector2 inside = Screen.Center + new Vector2(95), outside = Screen.Center + new Vector2(105, 0);

        Assert.Equal(("Sheet", null), (Stage.Pick(inside)?.Name, Stage.Pick(outside)?.Name));
        Assert.Equal([SKColors.Red, SKColors.Black], ColorsAt(inside, outside));
    }

    [WorldFact]
    public void A_disabled_canvas_is_neither_drawn_nor_tapped()
    {
        m_pCanvas.Add("Sheet").Fill(-10).Add(new Image { TakesPointer = true });
        m_pCanvas.Get<Canvas>()!.Enabled = false;

        Assert.Null(Stage.Pick(Screen.Center));
        Assert.Equal([SKColors.Black], ColorsAt(Screen.Center));
    }

    [WorldTheory]
    [InlineData(1, 0, false)]
    [InlineData(0.99f, 0, true)]
    [InlineData(1, 2, true)]
    public void What_a_closed_curtain_hides_is_not_drawn(float alpha, float gap, bool seen)
    {
        // Paints nothing, because only the presence of its quad in the list is checked.
        Sprite actor = new("actor", new(0, 0, 8, 8), _ => { });
        m_pCanvas.Add("Actor").Sized(100).Add(new Image { Sprite = actor });
        // Tries both an image and a ring without a hole as the cloth. Only a cloth that is fully
        // opaque and leaves no gap may let the actor be skipped.
        foreach (var cloth in (Renderer[])[new Image(), new Ring { Thickness = Ring.Endless - gap }])
        {
            cloth.Alpha = alpha;
            var curtain = m_pCanvas.Add("Curtain").Fill(gap);
            curtain.Add(cloth);
            var picture = new DrawList();
            Stage.Draw(picture);
            Assert.Equal(seen, picture.Quads.ToArray().Any(quad => quad.Sprite == actor));
            // Otherwise the first curtain would still hide the actor from the second round.
            curtain.Destroy();
        }
    }

    [WorldFact]
    public void The_thumb_of_a_scroll_bar_stays_under_the_pointer_that_drags_it()
    {
        var view = LongList();
        var thumb = Find("Thumb");
        // Takes the thumb 10 above its middle. After a drag of 150 down, the middle must be 160
        // below the first grip, so the thumb has not jumped to the pointer.
        var grip = Screen.PointOf(thumb) + new Vector2(0, 10);

        Host.Drag(grip, grip - new Vector2(0, 150), 0.2f);
        Host.Run(0.5f);
        Assert.Equal(grip.Y - 160, Screen.PointOf(thumb).Y, 0.1f);
        // Drags far beyond the end of the bar, where the offset must stop at its limit.
        Host.Drag(Screen.PointOf(thumb), Vector2.Zero, 0.2f);
        Assert.Equal(view.Range.Y, view.Offset.Y, 0.1f);
    }

    [WorldFact]
    public void A_list_that_was_flung_glides_until_it_is_touched()
    {
        var view = LongList();
        // A quick drag leaves speed behind at the release, which carries the list on.
        Host.Drag(Screen.Center, Screen.Center + new Vector2(0, 150), 0.1f);
        float released = view.Offset.Y;
        Host.Step(5);
        float touched = view.Offset.Y;
        Host.Tap(Screen.Center);
        Host.Step(5);

        Assert.True(touched > released);
        // The tap must stop the glide at once, so five more frames change nothing.
        Assert.Equal(touched, view.Offset.Y);
    }

    [WorldFact]
    public void New_rows_of_a_long_list_are_laid_out_before_they_are_first_drawn()
    {
        var view = m_pCanvas.AddScrollView("List");
        var row = view.Items.AddRow("Row");
        row.Add("Icon").Sized(80);
        view.Recycles(row, pitch: 100).Count = 1;
        Host.Step();

        // The row takes its size from the icon of 80 already in its first frame.
        Assert.Equal(new(80), Find("Row").Transform.Size);
    }

    ScrollView LongList()
    {
        var view = m_pCanvas.Add("Frame").Sized(400, 600).AddScrollView("List");
        // The content is five times as high as the frame, which leaves enough to scroll.
        view.Items.Sized(400, 3000);
        Host.Step();
        return view;
    }

    static SKColor[] ColorsAt(params Vector2[] points)
    {
        string file = Path.GetTempFileName();
        Snapshot.Save(file);
        using var picture = SKBitmap.Decode(File.ReadAllBytes(file));
        File.Delete(file);
        // Screen points count up from the bottom and picture rows down from the top, so Y is
        // turned over.
        return Array.ConvertAll(points, point => picture.GetPixel((int)point.X, Screen.Height - (int)point.Y));
    }
}
