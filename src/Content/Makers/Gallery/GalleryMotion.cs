/*
 * Shows motion on one page: a grid of easing curves, a marker following a ribbon through five
 * points, and five icons that come and go. Build places the samples and the three Add methods make
 * them. Curves and path share the Rider, which gets the same position function that its ribbon is
 * drawn from, so marker and line agree. Once built, the page needs no further calls, as the
 * attached components move things themselves.
 */
namespace Kroxy.Content;

using EaseType = Easing.EaseType;

/// <summary>How things move: all easing curves, a path with its ribbon, and ways to come and go.</summary>
static class GalleryMotion
{
    const int Columns = 7;
    const float CellWidth = 88, CellHeight = 100;

    static readonly Vector2 Plot = new(62, 42);

    /// <summary>Rides along a path, rests at its end and starts over.</summary>
    sealed class Rider : Component
    {
        public Func<float, Vector2> _Path = null!;
        public float _Seconds = 1.5f;

        /// <summary>
        /// With the default 1.5 seconds a round takes 2: at 0.75 the path is asked for 0.5, and
        /// from 1.5 on the clamp holds it at 1, which is the rest. The remainder is taken before
        /// the cast to float, so the number being narrowed stays small however long the game has
        /// run.
        /// </summary>
        protected override void Tick() =>
            Transform.AnchoredPosition = _Path(Maths.Clamp01((float)(Time.Unscaled % (_Seconds + 0.5f)) / _Seconds));
    }

    public static void Build(SceneObject page)
    {
        page.AddSection("Curves", 0);
        foreach (var type in Enum.GetValues<EaseType>())
        {
            // The cell follows from the enum's number, not its place in the list: 9 gives row 1,
            // column 2, so x 179 and y 138. Gaps in the numbers would leave empty cells. Five rows
            // end at 538, so a value of 35 or more would run into the next section at 546.
            var (row, column) = Math.DivRem((int)type, Columns);
            AddCurve(page.Add(type.ToString()).Box(3 + column * CellWidth, 38 + row * CellHeight, CellWidth, CellHeight), type);
        }

        page.AddSection("A path through five points", 546);
        AddPath(page.Add("Path").At(Anchor.Top, 0, -668));

        page.AddSection("Coming and going", 760);
        AddEntrance(page, 0, "Fade", "icons;egg", (group, _) => group.Fades(Curve.Linear));
        AddEntrance(page, 1, "Pop", "icons;gift", (group, icon) => group.Grows(icon));
        AddEntrance(page, 2, "Slide", "icons;mail", (group, icon) => group.Fades().Slides(icon, 0, 50));
        // Y is held at a constant 1, so the coin keeps its height while the other axis does the
        // flipping.
        AddEntrance(page, 3, "Flip", "icons;coin", (group, icon) =>
            group.Drives(icon.Add(new ObjectInOutScaleAxis { _ScaleCurveY = Curve.Constant(1) })));
        AddEntrance(page, 4, "Turn", "icons;wheel", (group, icon) =>
            group.Fades().Drives(icon.Add(new ObjectInOutRotate { _EulerRotationFrom = 270, _Anim = Curve.EaseOut })));
    }

    static void AddCurve(SceneObject cell, EaseType type)
    {
        var plot = cell.Add("Plot").At(0, 12);
        plot.AddSheet("Ground", Color.White).At(0, 0).Sized(Plot.X, Plot.Y);
        plot.Add("Line").Add(new RibbonRenderer { _Ribbon = new(PointAt, 2.5f, 80, _ => DrawList.Whole), Color = Palette.Link });
        plot.AddIcon("Marker", "icons;coin", 16).Object.Add(new Rider { _Path = PointAt });
        cell.AddLabel("Name", Words.Plain(type.ToString()), Styles.Note with { Size = 14 }).Across(72, 22);

        // Centres the unit square on the plot and stretches it: time 0 at value 0 lands on (-31,
        // -21), time 1 at value 1 on (31, 21). Nothing is clamped, so a curve that overshoots to
        // 1.1 rises to 25.2, past the edge of the ground sheet.
        Vector2 PointAt(float time) => (new Vector2(time, Easing.ease(type, time, 1)) - new Vector2(0.5f)) * Plot;
    }

    static void AddPath(SceneObject place)
    {
        var path = place.Add<RNS>();
        foreach (var node in (Vector2[])[new(-270, -40), new(-150, 50), new(-20, -50), new(130, 45), new(270, -20)])
            path.AddNode(node);
        // Every other piece shows the picture; the rest show only its empty corner.
        var dots = path.Generate(16, 16, dotsAfter: 2, lineUV: default, dotUV: DrawList.Whole);
        place.Add(new RibbonRenderer { _Ribbon = dots, _Sprite = "icons;dot_online" });
        place.AddIcon("Marker", "icons;ticket", 56).Object.Add(new Rider { _Path = path.GetLocalPosition, _Seconds = 4 });
    }

    /// <summary>
    /// The three triggers form a loop: enabling and the transition in both lead to a delayed exit,
    /// and the transition out starts the entrance again. The style callback runs last because it
    /// needs both the finished group and the icon.
    /// </summary>
    static void AddEntrance(SceneObject page, int index, string name, string picture, Action<ObjectInOutGroup, SceneObject> style)
    {
        var cell = page.Add(name).Box(11 + index * 120, 806, 120, 170);
        cell.AddLabel("Name", Words.Plain(name), Styles.Note).Across(130, 32);
        var icon = cell.AddIcon("Icon", picture, 96).At(0, 12).Object;
        var group = icon.Add(new ObjectInOutGroup { _TimeInOut = 0.6f })
            .Does<ObjectInOutGroupAction_StartOutDelay>(IObjectInOutGroupAction.ETriggerAction.ENABLE)
            .Does<ObjectInOutGroupAction_StartOutDelay>(IObjectInOutGroupAction.ETriggerAction.TRANSITION_IN)
            .Does<ObjectInOutGroupAction_StartIn>(IObjectInOutGroupAction.ETriggerAction.TRANSITION_OUT);
        style(group, icon);
    }
}
