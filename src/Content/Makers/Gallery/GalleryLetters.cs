/*
 * Fills one gallery page with text samples: styles on the page and on a panel, names in equal
 * boxes, a speech that types itself, and greetings in eight languages. Build runs once and places
 * the sections by absolute offsets, so a taller block means moving what lies below it. The Typist
 * it attaches to the speech then works on its own at each Tick.
 */
namespace Kroxy.Content;

/// <summary>The text styles, the marks, and every script the game is read in.</summary>
static class GalleryLetters
{
    const string Speech = "Sixty-six million years of sleep, and the first thing he wants is breakfast.";
    const string Score = "<icon=xp> 12 480    <icon=heart> 128    <icon=gem> 35";

    static readonly string Advice = "Feed the <b>Triceratops</b> for <icon=coin> <b>250</b> and she will be "
        + $"<color={Palette.Good.ToHex()}><b>delighted</b></color>. Forget it, and the fence is "
        + $"<color={Palette.Bad.ToHex()}><b>history</b></color>.";

    /// <summary>
    /// Flag serves twice, as the cell's name and as the end of a sprite name: "pl" asks for
    /// ui;flag_pl, so a new entry needs a picture named to match.
    /// </summary>
    static readonly (string Flag, string Line)[] Greetings =
    [
        ("pl", "Żółty dinozaur śpi"), ("ru", "Динозавр ждёт!"), ("vn", "Khủng long đói rồi"), ("tr", "İşte ağır dinozor"),
        ("de", "Größe zählt"), ("jp", "恐竜パークへようこそ"), ("cn", "欢迎来到恐龙乐园"), ("kr", "공룡 공원에 어서 와"),
    ];

    public static void Build(SceneObject page)
    {
        page.AddSection("On paper", 0);
        page.AddLabel("Heading", Words.Plain("A Very Toothy Tuesday"), Styles.Heading).Across(40, 50);
        page.AddParagraph("Prose", Words.Plain(Advice), Styles.Prose).Across(92, 112, 50);

        page.AddSection("On pictures", 214);
        var night = page.AddPanel("Night", "ui;tooltip").Across(248, 176);
        night.AddLabel("Shout", Words.Plain("LEVEL UP!"), Styles.Shout).Tinted(Palette.Gold).Across(26, 74);
        night.AddLabel("Outlined", Words.Plain(Score), Styles.Outlined).Across(102, 44);

        page.AddSection("Shrinking to fit, and speaking", 428);
        var boxes = page.AddRow("Boxes").Pin(Anchor.Top, 0, -462);
        // Names of 3, 11 and 18 letters share one box size, 206 by 92, to show what a label does
        // as its words outgrow it.
        foreach (string name in (string[])["Rex", "Stegosaurus", "Pachycephalosaurus"])
            boxes.AddPanel(name, "ui;inset").Sized(206, 92).AddLabel("Label", Words.Plain(name)).Fill(22);
        var speech = page.AddPanel("Speech", "ui;card").Across(552, 150)
            .AddParagraph("Words", Words.Plain(Speech), Styles.Prose, TextAlign.Left).Fill(40, 20, 40, 22);
        speech.Object.Add(new Typist { _Text = speech });

        page.AddSection("Around the world", 706);
        var grid = page.AddGrid("Scripts", columns: 2).Pin(Anchor.Top, 0, -746);
        foreach (var (flag, line) in Greetings)
        {
            var cell = grid.Add(flag).Sized(308, 60);
            cell.AddIcon("Flag", $"ui;flag_{flag}", 52).At(Anchor.Left, 32, 0);
            cell.AddLabel("Line", Words.Plain(line), Styles.Body with { Size = 24 }, TextAlign.Left).Fill(64, 0, 4, 2);
        }
    }

    /// <summary>Lets a text appear letter by letter, again and again.</summary>
    sealed class Typist : Component
    {
        const int FramesPerLetter = 2, Pause = 90;

        public Text _Text = null!;

        /// <summary>
        /// Pause counts letter steps, not frames. A text of 10 characters makes a cycle of 100
        /// steps: the limit climbs from 0 to 9, then stays at 10 or more for 90 steps, or 180
        /// frames, with the whole text in view. For an empty text the pause keeps the divisor above
        /// zero.
        /// </summary>
        protected override void Tick() => _Text.MaxVisible = (int)(Time.Frame / FramesPerLetter % (_Text.CharacterCount + Pause));
    }
}
