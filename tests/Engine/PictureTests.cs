/*
 * Follows pictures from an SVG through painting and the cache on disk to cells on the pages of the
 * atlas, and on to what is drawn. OpenAtlas points the game to a temporary folder and makes an
 * atlas whose pages go to Textures, which records them instead of using a graphics card. Tests
 * that use it must call it before they write art or order pictures. PlayUntil then steps the game
 * until painting, done in the background, has arrived. Other tests ask Pictures directly, and use
 * the art of the game.
 */
using SkiaSharp;

namespace Kroxy.Tests.Engine;

/// <summary>From an SVG file through the cache to its place in the atlas.</summary>
public sealed class PictureTests : WorldTest
{
    /// <summary>
    /// In the byte order of the painted pages, where red is the lowest byte. A colour of SkiaSharp
    /// as a number has red and blue the other way round.
    /// </summary>
    const uint Red = 0xff0000ff, Blue = 0xffff0000, Magenta = 0xffff00ff;

    readonly DirectoryInfo m_pFolder = Directory.CreateTempSubdirectory("kroxy-pictures-");
    readonly Textures m_pTextures = new();
    /// <summary>
    /// Remembered before OpenAtlas changes it, and put back at the end.
    /// </summary>
    readonly string m_strHome = UserFolder.Root;
    /// <summary>
    /// Null until OpenAtlas is called, so PlayUntil and Painted need that call first.
    /// </summary>
    Atlas m_pAtlas = null!;

    /// <summary>
    /// Ends the atlas before deleting the folder that holds its art and cache. A test without
    /// OpenAtlas may have no atlas to end.
    /// </summary>
    public override void Dispose()
    {
        Pictures.Atlas?.Dispose();
        UserFolder.Root = m_strHome;
        m_pFolder.Delete(recursive: true);
        base.Dispose();
    }

    /// <summary>
    /// Besides a name that does not exist, the cases try a slash as separator, ways out of the
    /// folder and a zero character.
    /// </summary>
    [WorldTheory]
    [InlineData("icons;nothing")]
    [InlineData("icons/coin")]
    [InlineData("icons;../ui/card")]
    [InlineData("..;art/icons/coin")]
    [InlineData("icons;coin\0")]
    [InlineData("")]
    public void An_address_without_a_picture_gives_the_placeholder_and_one_line(string address)
    {
        Assert.Same(Sprite.Placeholder, Pictures.Get(address));
        Assert.Same(Sprite.Placeholder, Assert.Single(Pictures.PartsOf(address)).Sprite);
        // Two requests for the same bad address must give one line, not two.
        Assert.Equal(1, ExpectError("There is no picture"));
    }

    [WorldTheory]
    [InlineData("no picture at all")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg'/>")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 60 60'><path d='M0 0")]
    public void A_broken_picture_is_painted_as_the_placeholder(string text)
    {
        // The three texts are no XML at all, an SVG without size or content, and one that breaks
        // off in the middle of a path.
        OpenAtlas();
        File.WriteAllText(ArtFile("torn"), text);
        // Magenta is the mark of the placeholder, so finding it shows that the broken picture was
        // replaced.
        Assert.Contains(Magenta, Painted("test;torn").Pixels);
        Host.Step();
        Assert.Equal(1, ExpectError("\"test;torn\" is broken"));
    }

    /// <summary>On one pixel, which takes the same way as any larger size.</summary>
    [WorldFact]
    public void Every_picture_of_the_game_can_be_painted()
    {
        string art = Path.Combine(ContentFiles.Root, "art");
        Parallel.ForEach(Directory.EnumerateFiles(art, "*.svg", SearchOption.AllDirectories), file =>
        {
            // Makes the address from the path below the art folder, without its ending:
            // icons/coin.svg becomes icons;coin.
            var sprite = Pictures.Get(Path.GetRelativePath(art, file)[..^4].Replace(Path.DirectorySeparatorChar, ';'));
            // Each file gets its own bitmap, since the pictures are painted in parallel.
            using var pixel = new SKBitmap(1, 1);
            using var canvas = new SKCanvas(pixel);
            sprite.PaintOver(canvas, 1, 1);
        });
    }

    /// <summary>Each picture is 9 pixels wide and high, and judged by the pixel in its middle.</summary>
    [WorldTheory]
    [InlineData("<g opacity='0.5'><path d='M0 0h9v9h-9z'/><path d='M0 0h9v9h-9z'/></g>", 0x80000000)]
    [InlineData("<path d='M0 0h9v9h-9zM3 3h3v3h-3z' fill-rule='evenodd'/>", 0u)]
    [InlineData("<path d='M0 4.5h9' fill='none' stroke='#f00' stroke-width='3'/>", 0xffff0000)]
    [InlineData("<path d='M0 4.5h9' fill='none' stroke='#f00' stroke-width='3' stroke-dasharray='3 3'/>", 0u)]
    [InlineData("<path d='M0 4.5h9' fill='none' stroke='#f00' stroke-width='0'/>", 0u)]
    [InlineData("<defs><clipPath id='a'><path d='M0 0h3v9h-3z'/></clipPath></defs><path d='M0 0h9v9' clip-path='url(#a)'/>", 0u)]
    [InlineData("<defs><linearGradient id='a'><stop offset='0.3' stop-color='#f00'/><stop offset='0.4' stop-color='#00f'/>"
        + "</linearGradient></defs><g fill='url(#a)'><path d='M0 0h9v9h-9z'/></g>", 0xff0000ff)]
    public void A_picture_is_painted_as_its_svg_says(string content, uint expected)
    {
        OpenAtlas();
        // The middle pixel reaches from 4 to 5. It lies in the hole from 3 to 6, in the gap of the
        // dashes from 3 to 6, and outside the clip, which ends at 3. The gradient is already blue
        // there, since its last stop is at 0.4.
        File.WriteAllText(ArtFile("small"), $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 9 9'>{content}</svg>");
        using var pixels = new SKBitmap(9, 9);
        using var canvas = new SKCanvas(pixels);
        Pictures.Get("test;small").PaintOver(canvas, 9, 9);
        // Here the number has alpha first and then red, green and blue, so 0xff0000ff is blue. Two
        // black squares in a group of half opacity give 0x80, because the group fades as a whole
        // and not each square.
        Assert.Equal(expected, (uint)pixels.GetPixel(4, 4));
    }

    [WorldFact]
    public void The_cache_serves_unchanged_art_and_survives_damage()
    {
        OpenAtlas();
        WriteSquare("square", "#f00");
        Assert.All(PaintAnew(), pixel => Assert.Equal(Red, pixel));
        string cached = Assert.Single(Directory.GetFiles(UserFolder.Cache, "*", SearchOption.AllDirectories));

        // An old time serves as a mark: if it is still there after painting, the file was used and
        // not written again.
        File.SetLastWriteTimeUtc(cached, DateTime.UnixEpoch);
        Assert.All(PaintAnew(), pixel => Assert.Equal(Red, pixel));
        Assert.Equal(DateTime.UnixEpoch, File.GetLastWriteTimeUtc(cached));

        // Different art at the same address must not be answered with the cached red.
        WriteSquare("square", "#00f");
        Assert.All(PaintAnew(), pixel => Assert.Equal(Blue, pixel));

        // Cuts off the last 20 bytes; the damage may cost time, but must not show in the result.
        File.WriteAllBytes(cached, File.ReadAllBytes(cached)[..^20]);
        Assert.All(PaintAnew(), pixel => Assert.Equal(Blue, pixel));

        // All levels with their gutters: a plain square must be plain right to the edge of its cell.
        IEnumerable<uint> PaintAnew() => Painted(Artwork.At("test;square")!.ReadWhole()).Pixels;
    }

    [WorldFact]
    public void A_finer_copy_has_more_pixels_for_the_same_measures_and_its_original_shows_until_it_is_painted()
    {
        OpenAtlas();
        WriteSquare("square", "#f00");
        var (coarse, fine) = (Pictures.Get("test;square"), Pictures.Get("test;square").Finer(3));
        // The coarse picture has to be painted first, so that it has a cell to lend to the fine
        // one.
        int width = Painted(coarse).Width;
        // The fine copy is not painted yet, so the atlas gives the cell of its original.
        Assert.Same(coarse.Cell, m_pAtlas.Use(fine));
        // The bounds stay the same and only the pixels grow threefold, so a finer copy can replace
        // the coarse one without moving anything.
        Assert.Equal((coarse.Bounds, 3 * width), (fine.Bounds, Painted(fine).Width));
        // Each of the two scales has its own file in the cache.
        Assert.Equal(2, Directory.GetFiles(UserFolder.Cache, "*", SearchOption.AllDirectories).Length);
    }

    [WorldTheory]
    [InlineData("dinos;dino10_6")]
    [InlineData("people;explorer_found")]
    public void A_puppets_parts_add_up_to_its_flat_picture(string address)
    {
        var flat = Pictures.Get(address);
        // Paints the parts in their given order into the bounds of the flat picture, so both can
        // be compared byte by byte.
        var joined = new Sprite("joined", flat.Bounds, canvas =>
        {
            foreach (var part in Pictures.PartsOf(address)) part.Sprite?.Paint(canvas);
        });
        var (expected, actual) = (new Painting(flat, 1), new Painting(joined, 1));
        Assert.True(expected.Paint() && actual.Paint());
        // Compares the average difference, at most 0.1 of 255, which leaves room for small
        // deviations at edges.
        Assert.InRange(expected.Bytes.ToArray().Zip(actual.Bytes.ToArray(), (a, b) => Math.Abs(a - b)).Average(), 0, 0.1);
        // Two empty pictures would be equal too, so at least one byte must be set.
        Assert.Contains(expected.Bytes.ToArray(), part => part != 0);

        var head = Pictures.PartsOf(address).Single(part => part.Name == "head");
        // The head must be cut to its own size and not keep the bounds of the whole figure.
        Assert.True(head.Sprite!.Size.Y < flat.Size.Y * 0.8f && head.Pivot.Y > 0);
    }

    [WorldFact]
    public void A_scene_waits_for_its_pictures_unless_a_curtain_does()
    {
        OpenAtlas();
        using var brush = new ManualResetEventSlim();
        // The slow picture is painted only once the brush is released. The limit of a minute keeps
        // a failing test from hanging.
        Sprite slow = new("slow", new(0, 0, 900, 900), _ => brush.Wait(TimeSpan.FromMinutes(1))), quick = Blank(40, 40);
        Scenes.Register("Cave", scene => Array.ForEach([quick, slow],
            sprite => scene.Add("Wall").Add(new SpriteRenderer { Sprite = sprite })));

        var load = Scenes.LoadAsync("Cave");
        PlayUntil(() => load.Progress > 0);
        // One of two pictures is ready, so the load stands at half of what it shows when all are.
        Assert.Equal(SceneLoad.ReadyProgress / 2, load.Progress);

        // This scene names what is first in view, and so must finish loading although its picture
        // is still being painted.
        Scenes.Register("Stage", scene =>
            scene.FirstInView = [scene.Add("Wall").Add(new SpriteRenderer { Sprite = slow }).Object]);
        var behindCurtain = Scenes.LoadAsync("Stage");
        PlayUntil(() => behindCurtain.IsDone);
        // The Cave has no such curtain and goes on waiting for the same picture until the brush is
        // released.
        Assert.False(load.IsDone);
        brush.Set();
        PlayUntil(() => load.IsDone);
        Assert.Equal(2, m_pTextures.Alive);
    }

    [WorldFact]
    public void A_letter_is_there_at_once_and_stays_while_it_is_repainted_larger()
    {
        OpenAtlas();
        var letter = Blank(20, 30);
        // Nothing was ordered before, so this first use itself has to deliver the cell.
        Assert.Equal(1, m_pAtlas.Use(letter)?.Scale);
        m_pAtlas.Scale = 2;
        // Use may not return null in any frame on the way, as reading the scale would then throw.
        // The letter keeps its old cell until the larger one is there.
        PlayUntil(() => m_pAtlas.Use(letter)!.Scale == 2);
    }

    [WorldFact]
    public void A_land_far_away_is_kept_as_a_sketch_which_shows_when_the_view_flies_there()
    {
        OpenAtlas();
        WriteSquare("land", "#f00");
        var scene = Scenes.Active!;
        scene.Add("Camera").Add(new Camera { FillsWindow = true });
        Sprite land = "test;land";
        // The land is placed far above the view, so drawing asks only for its sketch.
        scene.Add("Land").Sized(8, 9).At(0, 50).Add(new Panorama { Sprite = land });
        PlayUntil(() =>
        {
            Stage.Draw(new DrawList());
            return land.Sketch.Cell is not null;
        });
        // The land itself is still unpainted, and asking for it gives the cell of the sketch.
        Assert.Null(land.Cell);
        Assert.Same(land.Sketch.Cell, m_pAtlas.Use(land));
    }

    [WorldFact]
    public void Endless_scrolling_reuses_the_places_of_what_has_passed()
    {
        // 2500 sprites of about 80 by 80 make some 16 million pixels, far more than the capacity,
        // so places have to be used again.
        OpenAtlas(capacity: 1_000_000);
        // The fixed seed gives the same sizes in each run.
        var (dice, always) = (new Random(1), Blank(30, 30));
        var place = m_pAtlas.Use(always);
        List<Sprite> passed = [];
        for (int frame = 0; frame < 2500; frame++)
        {
            Host.Step();
            m_pAtlas.BeginFrame();
            // A sprite that is used in each frame must never be moved or thrown out, however much
            // passes by.
            Assert.Same(place, m_pAtlas.Use(always));
            passed.Add(Blank(dice.Next(1, 160), dice.Next(1, 160)));
            m_pAtlas.Use(passed[^1]);
        }

        // Only sprites that still have a cell count; the others have lost their place.
        var cells = passed.Select(sprite => sprite.Cell).OfType<AtlasCell>()
            .Select(cell => new Rect(cell.X, cell.Y, cell.Width, cell.Height)).ToList();
        // All of it must fit on the first page, without a second one ever being made.
        Assert.Equal(1, m_pTextures.Made);
        Assert.InRange(cells.Sum(cell => cell.Width * cell.Height), 500_000, 1_500_000);
        // Each cell overlaps itself, so exactly one match means that it overlaps no other.
        Assert.All(cells, cell => Assert.Single(cells, cell.Overlaps));
    }

    [WorldFact]
    public void What_is_still_in_view_moves_together_and_the_other_pages_go()
    {
        OpenAtlas(capacity: 3_000_000);
        // A thousand sprites of 100 by 100 make 10 million pixels, against a capacity of 3
        // million.
        var sprites = Enumerable.Range(0, 1000).Select(_ => Blank(100, 100)).ToList();
        var order = Pictures.Order(sprites);
        PlayUntil(() => order.IsReady);
        Assert.InRange(m_pTextures.Alive, 3, 5);

        // Every tenth sprite stays in use, 100 in all, which make 1 million pixels and so can
        // share one page.
        var inView = sprites.Where((_, index) => index % 10 == 0).ToList();
        PlayUntil(() =>
        {
            // Checked in each frame, so no sprite may be without a cell even while it moves to
            // another page.
            Assert.All(inView, sprite => Assert.NotNull(m_pAtlas.Use(sprite)));
            return m_pTextures.Alive == 1;
        });
    }

    [WorldTheory]
    [InlineData(600, 1)]
    [InlineData(1920, 3)]
    [InlineData(3840, 5)]
    [InlineData(5000, 7)]
    [InlineData(3840, 5, "quiz;stage_level")]
    [InlineData(1920, 5, "quiz;valance_level")]
    public void A_panorama_has_neither_gap_nor_seam_in_any_window(int width, int pictures, string name = "title;loading")
    {
        Screen.WindowSize = new(width, 1080);
        var scene = Scenes.Active!;
        scene.Add("Camera").Add(new Camera { FillsWindow = true });
        var land = Canvas.On(scene.Add("Canvas"), default).Add("Land").Add(new Panorama { Sprite = name });
        (land.Transform.AnchorMin, land.Transform.AnchorMax) = (Vector2.Zero, Vector2.One);
        var list = new DrawList();
        Host.Step();
        Stage.Draw(list);

        // Takes the names by their beginning, so that the pictures joined at the sides count too,
        // and sorts them from left to right.
        var drawn = list.Quads.ToArray().Where(quad => quad.Sprite.Name.StartsWith(name))
            .Select(quad => (Left: quad.Points.A.X, Right: quad.Points.B.X)).Order().ToList();
        Assert.Equal(pictures, drawn.Count);
        Assert.True(drawn[0].Left <= Screen.Shown.Left && drawn[^1].Right >= Screen.Shown.Right);
        // Compares the edges exactly: any difference would be a gap or an overlap.
        Assert.All(drawn.Zip(drawn.Skip(1)), pair => Assert.Equal(pair.First.Right, pair.Second.Left));
    }

    [WorldFact]
    public void The_end_of_the_game_leaves_no_thread_at_work()
    {
        int begun = 0, ended = 0;
        void Work()
        {
            Interlocked.Increment(ref begun);
            Thread.Sleep(50);
            // Not reached by work that is cut off, so begun and ended differ as long as a job is
            // under way.
            Interlocked.Increment(ref ended);
        }
        OpenAtlas();
        // Work comes in both ways, as pictures to paint here and as jobs for MainThread.Aside
        // below, and there is far more than can finish before the end.
        Pictures.Order([.. Enumerable.Range(0, 100).Select(i => new Sprite($"slow {i}", new(0, 0, 8, 8), _ => Work()))]);
        for (int i = 0; i < 100; i++) MainThread.Aside(Work);
        // Waits until at least three jobs have begun, so that the end really comes in the middle
        // of the work.
        Assert.True(SpinWait.SpinUntil(() => Volatile.Read(ref begun) > 2, 30_000));

        App.Shutdown();
        m_pAtlas.Dispose();
        int atTheEnd = begun;
        // Shutdown and Dispose must have waited for the jobs under way; the pause after this shows
        // that none of the queued ones begins later.
        Assert.Equal(begun, ended);
        Thread.Sleep(200);
        Assert.Equal(atTheEnd, begun);
    }

    static Sprite Blank(int width, int height) => new("blank", new(0, 0, width, height), canvas => canvas.Clear(SKColors.White));

    void OpenAtlas(long capacity = 24_000_000)
    {
        // Art and cache share one temporary folder, so a test neither reads the art of the game
        // nor touches the user's files.
        ContentFiles.Root = UserFolder.Root = m_pFolder.FullName;
        Pictures.Atlas = m_pAtlas = new(m_pTextures) { Capacity = capacity };
    }

    /// <summary>
    /// Creates the folder when needed; the file "square" has the address test;square.
    /// </summary>
    string ArtFile(string name) => Path.Combine(m_pFolder.CreateSubdirectory("art/test").FullName, name + ".svg");

    /// <summary>
    /// The view box does not begin at zero, so a mistake with its origin would leave part of the
    /// square unpainted.
    /// </summary>
    void WriteSquare(string name, string color) => File.WriteAllText(ArtFile(name),
        $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='-5 -20 21 13'><path d='M-5-20h21v13h-21z' fill='{color}'/></svg>");

    /// <summary>
    /// Last is only the latest write, so this holds for one sprite at a time that is really written
    /// to a page during the wait.
    /// </summary>
    Picture Painted(Sprite sprite)
    {
        var order = Pictures.Order([sprite]);
        PlayUntil(() => order.IsReady);
        return m_pTextures.Last!;
    }

    /// <summary>
    /// Steps the game and begins a frame of the atlas before each look, as finished work is taken
    /// over there. The condition runs once per frame and may contain checks of its own. After a
    /// minute the test fails.
    /// </summary>
    void PlayUntil(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
    {
        Host.Step();
        m_pAtlas.BeginFrame();
        return condition();
    }, TimeSpan.FromMinutes(1)));

    /// <summary>What was put on a page: the pixels of all levels.</summary>
    sealed record Picture(int Width, uint[] Pixels);

    /// <summary>
    /// Counts pages instead of making them. Made only grows and gives the numbers of the textures,
    /// from 1 on, while Alive falls with each Delete.
    /// </summary>
    sealed class Textures : IPageTextures
    {
        public int Made { get; private set; }
        public int Alive { get; private set; }
        public Picture? Last { get; private set; }

        public uint Create(int width, int height)
        {
            Alive++;
            return (uint)++Made;
        }

        /// <summary>
        /// Copies the pixels of all levels, one level after the other, so the record does not
        /// depend on the painting afterwards.
        /// </summary>
        public void Write(uint texture, int x, int y, Painting painting) =>
            Last = new(painting.Width, [.. Enumerable.Range(0, Painting.Levels).SelectMany(level => painting.Pixels(level).ToArray())]);

        public void Delete(uint texture) => Alive--;
    }
}
