namespace Kroxy.Content;

/// <summary>The show around a quiz: stage, curtains, running bulbs, searchlights between games, buzzers, an audience.</summary>
static class QuizLights
{
    const float BulbPitch = 32, FirstBulb = 44, TopRow = 29, BottomRow = 155, BuzzerX = 284;

    /// <summary>The front row reaches beyond the broadest window; so many of its seats lie in front of the screen.</summary>
    const int Seats = 45, MiddleSeats = 7;

    /// <summary>The stage goes on to both sides, up to curtains at the edges of the window.</summary>
    public static void AddTheatre(this SceneObject screen, string name)
    {
        screen.AddGround("Dark", Palette.Night);
        screen.Add("Stage").Fill().Add(new Panorama { Sprite = $"quiz;stage_{name}" });
        var edges = screen.Add("Curtains").Fill().Add<ShownBounds>().Object;
        foreach (var edge in (Vector2[])[Anchor.TopLeft, Anchor.TopRight])
            edges.Add("Curtain").Sized(0).At(edge, 0, 0).Add(new StageCurtain { _Side = edge.X > 0 ? -1 : 1 })
                .Object.AddPicture("Cloth", $"quiz;curtain_{name}").Object.Transform.Pivot = Anchor.TopLeft;
        Sprite valance = $"quiz;valance_{name}";
        screen.Add("Valance").Sized(valance.Size.X, valance.Size.Y).Pin(Anchor.Top).Add(new Panorama { Sprite = valance });
    }

    /// <summary>A board with bulbs along two edges, of which every third is lit in its turn.</summary>
    public static SceneObject AddMarquee(this SceneObject parent, string name, int bulbs)
    {
        var board = parent.AddPicture(name, "quiz;board").Wide(2 * FirstBulb + (bulbs - 1) * BulbPitch).Object;
        var places = Enumerable.Range(0, bulbs).Select(bulb => new Vector2(FirstBulb + bulb * BulbPitch, -TopRow)).ToList();
        places.AddRange([.. places.Select(place => place with { Y = -BottomRow }).Reverse()]);
        foreach (var place in places) board.AddPicture("Bulb", "quiz;bulb").At(Anchor.TopLeft, place.X, place.Y);

        var chase = new Clip("Chase", 0.9f).Looping();
        for (int turn = 0; turn < 3; turn++)
        {
            var lit = board.Add("Lit").Fill();
            foreach (var place in places.Where((_, bulb) => bulb % 3 == turn))
                lit.AddPicture("Bulb", "quiz;bulb_lit").At(Anchor.TopLeft, place.X, place.Y);
            chase.Fade(lit.Add<Group>(), [.. Enumerable.Range(0, 4).Select(key => (0.3f * key, key % 3 == turn ? 1f : 0))]);
        }
        board.Plays(chase);
        return board;
    }

    /// <summary>Two beams from the buzzers' feet; they go out with the group.</summary>
    public static ObjectInOut AddSearchlights(this SceneObject floor)
    {
        var lights = floor.Add("Searchlights");
        foreach (int side in (int[])[-1, 1])
        {
            var lamp = lights.Add("Lamp").At(BuzzerX * side, 20).Turned(180 + 24 * side);
            lamp.AddPicture("Beam", "effects;beam").Sized(360, 820).Pin(Anchor.Top).Color = Color.Rgb(0xfff3b7);
            lamp.Add(new Sway { Degrees = 15, Period = 4.4f + side * 0.5f });
        }
        return lights.Add(new ObjectInOutCanvasGroup { _Renderers = [lights.Add<Group>()] });
    }

    public static void AddBuzzers(this SceneObject floor)
    {
        var (right, wrong) = (new Clip("Right"), new Clip("Wrong"));
        foreach (int side in (int[])[-1, 1])
        {
            var foot = floor.Add("Buzzer").At(BuzzerX * side, -56);
            var glow = foot.AddIcon("Glow", "effects;glow", 230).At(0, 96);
            glow.Alpha = 0;
            foot.AddPicture("Stand", "quiz;stand").Scaled(0.58f).At(0, 58);
            Flash(right, glow, Color.Rgb(0x6dff4a)).Turn(foot, (0, 0))
                .Stretch(foot, (0, 1, 1), (0.08f, 1.14f, 0.82f), (0.24f, 0.92f, 1.18f), (0.42f, 1, 1));
            Flash(wrong, glow, Color.Rgb(0xff2a2a)).Scale(foot, (0, 1))
                .Turn(foot, (0, 0), (0.07f, 7), (0.17f, -7), (0.27f, 5), (0.37f, -3), (0.45f, 0));
        }
        PlayVerdicts(floor, right, wrong);
    }

    /// <summary>The backs of the front row's heads: they jump for a right answer, and duck at a wrong one.</summary>
    public static void AddAudience(this SceneObject screen, Color? dye = null, bool besideScreen = false)
    {
        var row = screen.Add("Audience").At(Anchor.Bottom, 0, 0);
        var (right, wrong) = (new Clip("Right"), new Clip("Wrong"));
        for (int seat = 0; seat < Seats; seat++)
        {
            int fromMiddle = seat - Seats / 2;
            if (besideScreen && Math.Abs(fromMiddle) <= MiddleSeats / 2 + 1) continue;
            var fan = row.Add("Seat").At(fromMiddle * (float)Screen.Width / MiddleSeats, -34 - seat % 2 * 18).Add("Fan");
            var picture = fan.AddPicture("Picture", $"quiz;fan{seat * 2 % 5 + 1}").Pin(Anchor.Bottom);
            picture.Dye = dye;
            picture.Object.Add(new Sway { Degrees = 3, Period = 2.6f + seat % MiddleSeats * 0.23f });
            float late = seat * 3 % MiddleSeats * 0.025f;
            right.Move(fan, (late, 0, 0), (late + 0.15f, 0, 30), (late + 0.35f, 0, 0));
            wrong.Move(fan, (late, 0, 0), (late + 0.15f, 0, -36), (0.9f, 0, -36), (1.3f, 0, 0));
        }
        PlayVerdicts(row, right, wrong);
    }

    static void PlayVerdicts(SceneObject piece, Clip right, Clip wrong) =>
        piece.Add(new Verdicts { _Player = piece.Add(new ClipPlayer().Add(right).Add(wrong)) });

    static Clip Flash(Clip clip, Image glow, Color color) =>
        clip.Tint(glow, (0, color)).Fade(glow, (0, 0), (0.06f, 1), (0.4f, 1), (0.8f, 0));

    /// <summary>Gathered to a third of its width where the window has no room beside the screen.</summary>
    sealed class StageCurtain : Component
    {
        const float Gathered = 0.33f, RoomNeeded = 700;

        /// <summary>-1 mirrors the cloth, which was drawn for the left.</summary>
        public int _Side = 1;

        protected override void Arrange()
        {
            float room = (Screen.Shown.Width - Screen.Width) / 2;
            Transform.Scale = new(_Side * float.Lerp(Gathered, 1, MathF.Min(1, room / RoomNeeded)), 1);
        }
    }

    sealed class Verdicts : Component
    {
        public ClipPlayer _Player = null!;

        protected override void OnCreated() =>
            QuizStageSlot.EventJudged.Listen(this, right => _Player.Play(right ? "Right" : "Wrong"));
    }
}
