/*
 * Builds a hidden card with six rows of a name and a value, and gives the value labels to a
 * MakersOverlay, which holds the panel too.
 */
namespace Kroxy.Content;

/// <summary>The looks of the makers' overlay: a dark card below the top panel that lets taps through.</summary>
public static class MakersPanel
{
    const float LineHeight = 30;

    public static void AddTo(Scene scene)
    {
        var canvas = scene.AddCanvas("Makers", SortingLayers.Makers);
        // Comes to 240 high for six rows. The last row starts at 28 + 5 * 30 = 178 and ends at
        // 208, so a seventh needs a larger factor here.
        var panel = canvas.AddPicture("Overlay", "ui;tooltip").Sized(470, 6 * LineHeight + 60).Object
            .Pin(Anchor.TopLeft, 0, -100).Hidden();
        canvas.Add(new MakersOverlay
        {
            _Panel = panel,
            _Time = Line(0, "Server time"),
            _Day = Line(1, "Day"),
            _DinoId = Line(2, "Dino ID"),
            _Connection = Line(3, "Connection"),
            _Cloud = Line(4, "Cloud save"),
            _Friends = Line(5, "Friends online"),
        });

        Text Line(int row, string name)
        {
            var style = Styles.Light with { Size = 20 };
            var line = panel.Add(name).Across(28 + row * LineHeight, LineHeight, margin: 36);
            line.AddLabel("Name", Words.Plain(name), style, TextAlign.Left).Tinted(Palette.Sky);
            return line.AddLabel("Value", Words.None, style, TextAlign.Right);
        }
    }
}
