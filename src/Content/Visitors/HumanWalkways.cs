namespace Kroxy.Content;

/// <summary>
/// The ways of the visitors. Every cell has two lanes of three points on its paving, the farther one leading to the right
/// and the nearer to the left, so that whoever has set off keeps going; the sights are detours from these.
/// </summary>
public static class HumanWalkways
{
    const float Rightward = -1.55f, Leftward = -1.88f, Border = Cells.Width / 2 - 0.25f, Side = 2.1f, Middle = 0.5f;

    /// <summary>The two lanes, and the patch before the cell's sight where people gather.</summary>
    public static void Lanes(KroxyParkCell cell)
    {
        cell.Object.Add("NavPoints");
        var (left, right) = (Gate(-1), Gate(1));
        Chain(left, cell.Point("In right", -Side, Rightward), cell.Point("On right", Middle, Rightward),
            cell.Point("Out right", Side, Rightward), right);
        Chain(right, cell.Point("In left", Side, Leftward), cell.Point("On left", Middle, Leftward + 0.1f),
            cell.Point("Out left", -Side, Leftward), left);
        cell._NavPoints.Insert(0, cell.Patch(new KroxyNavPoint(), "Gather", new(-2.3f, -1.25f, 2.6f, 0.5f)));
        cell._NavPoints[0]._NextPoints = [cell.Lane("On right"), cell.Lane("Out left")];

        KroxyNavPoint Gate(int side)
        {
            var gate = new KroxyNavPoint_InOutCell { _NextCellOffsetPos = new(side) };
            cell._NavPointsInOutCell.Add(cell.Patch(gate, "Border", new(side * Border, -1.7f, 0, 0.3f)));
            return gate;
        }
    }

    /// <summary>
    /// Most who pass stop to watch. Each lane has its own point for that, to go on in the same direction: one at the fence
    /// between totems and board, the other so far before the totems that no head hides them.
    /// </summary>
    public static void Fence(KroxyParkCell_Cage cage)
    {
        cage._NavPointViewArea = View(from: cage.Lane("In right"), to: cage.Lane("On right"), new(-0.6f, -1, 0.95f, 0.6f));
        View(from: cage.Lane("On left"), to: cage.Lane("Out left"), new(-2.1f, -1.7f, 1.5f, 0.2f));

        KroxyNavPoint View(KroxyNavPoint from, KroxyNavPoint to, Rect patch)
        {
            var view = cage.Extra(new KroxyNavPoint_CageView { _NextPoints = [to] }, "View", patch);
            from._NextPoints = [view, view, view, to];
            return view;
        }
    }

    /// <summary>The drive through the gate: in from its far end, out the same way, and the queue along it.</summary>
    public static void Gate(KroxyParkCell_Entrance entrance)
    {
        var wayIn = entrance.Extra(new KroxyNavPoint(), "Way in", new(-0.5f, -0.9f, 1, 0.5f));
        var wayOut = entrance.Extra(new KroxyNavPoint(), "Way out", new(-0.2f, -0.5f, 0.6f, 0.3f));
        var (toCages, toStreet) = (entrance.Lane("Out right"), entrance.Lane("Out left"));
        var outside = new KroxyNavPoint_EnterPark { _NextPoints = [wayIn] };
        wayIn._NextPoints = [toCages, toCages, toCages, toCages, toStreet];
        wayOut._NextPoints = [entrance._HumansEnterPoint = entrance.Extra(outside, "Outside", new(-0.3f, 4.2f, 0.6f, 0.1f))];
        entrance._HumansSpawnPointParkOpen = wayIn;
        entrance._HumansExitPoint =
            entrance.Extra(new KroxyNavPoint { _NextPoints = [toCages] }, "Staff", new(-1.4f, -1.8f, 1.8f, 0.9f));
        Exit("In left", Side - 0.8f, Leftward, on: "On left");
        Exit("In right", 0.8f - Side, Rightward, on: "On right");
        entrance._HumansSpawnPoint = entrance.Extra(new KroxyNavPoint_OpenGate
        {
            _NextPoints = [wayIn], _SpawnRangeX = new(-0.55f, 0.85f), _QueueDistance = 3.6f, _MaxNumHumansInQueue = 12,
            _QueueCurve = Curve.Through([.. Enumerable.Range(0, 13).Select(place => (place / 12f, QueueSide(place)))]),
        }, "Queue", new(0, 0.35f, 0, 0));

        void Exit(string after, float x, float y, string on)
        {
            var exit = new KroxyNavPoint_ExitPark { _NextPoints = [entrance.Lane(on)], _ExitPoints = [wayOut] };
            entrance.Lane(after)._NextPoints = [entrance.Extra(exit, "Exit", Rect.Around(new(x, y), new(0.3f)))];
        }

        // Left, right and middle by turns, so that no face is hidden; and narrower where the drive is.
        static float QueueSide(int place) => 0.5f + (place % 3 == 0 ? -0.5f : place % 3 == 1 ? 0.5f : 0) * (1 - place / 26f);
    }

    /// <summary>The lanes both lead past the foot of the booth's drive, and the hungry walk up it to the counter.</summary>
    public static void Counter(KroxyParkCell_FoodBooth booth, float y)
    {
        var wayBack = booth.Extra(new KroxyNavPoint(), "Way back", new(-0.4f, -0.9f, 0.8f, 0.4f));
        wayBack._NextPoints = [booth.Lane("Out right"), booth.Lane("Out left")];
        booth._FoodBoothNavPoint =
            booth.Extra(new KroxyNavPoint { _NextPoints = [wayBack] }, "Counter", new(-0.5f, y - 0.3f, 1, 0.3f));
        Tempt(from: booth.Lane("In right"), to: booth.Lane("Out right"));
        Tempt(from: booth.Lane("In left"), to: booth.Lane("Out left"));

        void Tempt(KroxyNavPoint from, KroxyNavPoint to)
        {
            var menu = new KroxyNavPoint_FoodBooth { _FoodBooth = booth, _NextPoints = [to] };
            from._NextPoints = [booth.Extra(menu, "Menu", new(-0.5f, -1.3f, 1, 0.5f))];
        }
    }

    /// <summary>The dinosaurs are the other way: in every cell of the street some think better of it.</summary>
    public static void Street(KroxyParkCell cell) =>
        cell.Lane("Out left")._NextPoints = [.. cell.Lane("Out left")._NextPoints, cell.Lane("In right")];

    /// <summary>The end of the row, where everybody turns back.</summary>
    public static void DeadEnd(KroxyParkCell plot) => plot.Lane("In right")._NextPoints =
        [plot.Extra(new KroxyNavPoint_DeadEnd { _NextPoints = [plot.Lane("Out left")] }, "End", new(-0.5f, -1.3f, 2, 0.6f))];

    /// <summary>While the fork is open, those who are called to the party and those who pass go on to the floor.</summary>
    public static (KroxyNavPoint_Switch Entrance, KroxyNavPoint_RaveParty Floor) DanceFloor(KroxyParkCell cell, Rect floor)
    {
        var dance = cell.Extra(new KroxyNavPoint_RaveParty { _NextPoints = [cell.Lane("Out left")] }, "Dance floor", floor);
        var fork = cell.Patch(new KroxyNavPoint_Switch(), "Fork", new(-2, -1.6f, 4, 0.4f));
        (fork._NextPoints, fork._SecondaryNextPoints) = (dance._NextPoints, [dance]);
        cell._NavPoints.Insert(0, fork);
        cell.Lane("In left")._NextPoints = [fork];

        var beat = new Clip("Dance", 1).Looping().At(0, dance.OnAnimDanceStart);
        for (int spot = 0; spot < 6; spot++)
        {
            var (feet, shadow) = (dance.Object.Add("Spot"), dance.Object.Add("Shadow"));
            float hop = 0.03f * spot;
            beat.Move(feet, (0, 0, 0), (0.5f, 0, hop), (1, 0, 0)).Scale(shadow, (0, 1), (0.5f, 1 - 2 * hop), (1, 1));
            dance._DanceRoot = [.. dance._DanceRoot, feet.Transform];
            dance._ShadowRoot = [.. dance._ShadowRoot, shadow.Transform];
        }
        dance._AnimDancing = dance.Object.Add<ClipPlayer>().Add(beat);
        return (fork, dance);
    }

    extension(KroxyParkCell cell)
    {
        /// <summary>A point off the lanes, anywhere in a patch.</summary>
        public T Extra<T>(T point, string name, Rect patch) where T : KroxyNavPoint
        {
            cell._ExtraNavPoints.Add(cell.Patch(point, name, patch));
            return point;
        }

        KroxyNavPoint Lane(string name) => cell._NavPoints.Find(point => point.Object.Name == name)!;

        KroxyNavPoint Point(string name, float x, float y)
        {
            cell._NavPoints.Add(cell.Patch(new KroxyNavPoint(), name, Rect.Around(new(x, y), new(0.5f, 0.3f))));
            return cell._NavPoints[^1];
        }

        T Patch<T>(T point, string name, Rect patch) where T : KroxyNavPoint
        {
            point._Area = patch;
            return cell.Object.Find("NavPoints")!.Add(name, active: point is KroxyNavPoint_RaveParty)
                .At(patch.Center.X, patch.Center.Y).Add(point);
        }
    }

    static void Chain(params KroxyNavPoint[] points)
    {
        for (int i = 1; i < points.Length; i++) points[i - 1]._NextPoints = [points[i]];
    }
}
