/*
 * Draws a trip on the chart and fills the panel's route fields. Build lays out the fixed dots, the
 * pin and a tap area over the island, then a Flight object, where Path makes the spline, the
 * progress dots and the effects for ExpeditionPath, and where the vehicle is added on top.
 */
namespace Kroxy.Content;

/// <summary>One trip on the chart: its dots, its pin, and the small helicopter that flies between them.</summary>
static class ExpeditionRoute
{
    /// <summary>The first points lie on the helipad, and have no dots.</summary>
    const int FirstDot = 2;

    public static void Build(KroxyExpeditionPage_ExpeditionType panel, SceneObject chart, ExpeditionLook look, Action choose)
    {
        Vector2[] points = [.. look.Path.Select(point => new Vector2(point.X, point.Y))];
        // Leaves out the first two points and the last: six points give dots at 2, 3 and 4. A path
        // needs at least three points, or the range throws.
        foreach (var point in points[FirstDot..^1]) chart.AddDrawing("Dot", "rooms;dot", point);

        var marker = chart.AddPoint("Marker", look.Pin);
        Effects.Stream(marker.Add("Rings").Scaled(100), Particles.Wave with { Size = 0.8f, Life = 1.4f }, rate: 0.9f)
            .Transform.Scale = new(100, 55);
        panel._StateUpdatingMarkerFader = marker.AddInOut().Fades().StartsOut();
        chart.AddDrawing("Pin", look.Picture("pin"), look.Pin);
        chart.AddPoint("Island", look.Island).Sized(260, 220).AddTapArea("Choose", choose);

        var flight = chart.Add("Flight").Fill();
        panel._StateUpdatingPath = Path(flight, look, points);
        // The panel gets the transform of this outer object, while the bob sits on the helicopter
        // inside, so the two motions do not overwrite each other.
        var vehicle = flight.Add("Vehicle");
        look.AddHelicopter(vehicle, 0.42f, flying: true).Add(new Bob { Reach = new(0, 3), Period = 1.6f });
        panel._StateUpdatingMovingVehicle = vehicle.Transform;
    }

    static ExpeditionPath Path(SceneObject flight, ExpeditionLook look, Vector2[] points)
    {
        var spline = flight.AddPoint("Spline", default).Add<RNS>();
        // Path points count y down and spline nodes count it up, so the sign is turned.
        foreach (var point in points) spline.AddNode(point with { Y = -point.Y });

        ExpeditionPathDot[] dots = [.. Enumerable.Range(FirstDot, points.Length - FirstDot - 1).Select(Dot)];
        var glint = flight.Add("Glint").Scaled(70);
        var selected = flight.Add("Reached");
        selected.AddPicture("Glow", "effects;glow").Sized(70).Object.Add(new Pulse { Amount = 0.25f, Period = 1.2f });
        return flight.Add(new ExpeditionPath
        {
            _Path = spline,
            _Fader = flight.AddInOut().Fades(Curve.Linear).StartsOut(),
            _Dots = dots,
            _FXSelectedDot = selected,
            _FxCompleted = glint.Add(new ParticleSystem { Look = Particles.Sparkles with { Life = 0.5f }, WorldSpace = true }),
        });

        ExpeditionPathDot Dot(int index)
        {
            var picture = flight.AddPicture("Dot", look.Picture("dot")).At(Anchor.TopLeft, points[index].X, -points[index].Y - 1);
            // _Distance is the share of points passed, not of length: in a path of six, index 2
            // gives 2 / 5 = 0.4. The 1f keeps the division from being cut to a whole number.
            return picture.Object.Add(new ExpeditionPathDot
            {
                _Distance = index / (points.Length - 1f), _Image = picture, _ColorPointsCompleted = Color.White.WithAlpha(0.35f),
            });
        }
    }
}
