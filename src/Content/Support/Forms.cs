/*
 * Supplies the building blocks for the support pages, as extensions of scene, page and form. A
 * tool starts with AddFormPage, adds a form to the page it gets back, and then adds rows to that
 * form from top to bottom. The ...For methods also attach a console input that carries a key,
 * while the others just return the control. All rows share the width and the caption column set
 * here, which keeps their fields in line.
 */
using Kroxy.Support;

namespace Kroxy.Content;

/// <summary>Builds the plain forms of the support tools: a caption, and beside it what can be typed or switched.</summary>
static class Forms
{
    const float Width = 690, RowHeight = 74, CaptionWidth = 210;
    /// <summary>
    /// Divided by the scale, because the input is shrunk after it is made: 480 / 0.72 is about 667,
    /// which shows as 480 again and fills the row right of the caption.
    /// </summary>
    const float InputScale = 0.72f, InputWidth = (Width - CaptionWidth) / InputScale;

    /// <summary>The head of a page leaves room for the top panel, which is not wanted here.</summary>
    const float TopPanel = 94, Top = 236;

    static readonly TextStyle Small = Styles.Note with { Size = 22 };

    extension(Scene scene)
    {
        /// <summary>A page over everything else that the scene shows. Its column takes the rows.</summary>
        public SceneObject AddFormPage(string name, string title, Action back)
        {
            // One below the makers' layer, so that whatever uses that layer stays above the page.
            var page = scene.AddCanvas($"Page{name}", SortingLayers.Makers - 1);
            page.AddPanel("Jungle", "booth;bg_jungle").Fill();
            page.AddPicture("Board", "ui;card_wood").Fill(-10, Top - TopPanel - 40, -10, -30);
            // Starts 94 above the canvas, which pushes the empty room for the top panel out of
            // view. A form at Top thus begins 142 below the edge, and the board behind it 40
            // higher, at 102.
            var inside = page.Add("Inside").Fill(0, -TopPanel, 0, 0);
            inside.AddPageHead(Words.Plain(title), Hue.Blue, back);
            return inside;
        }
    }

    extension(SceneObject page)
    {
        public SceneObject AddForm() => page.AddColumn("Form", spacing: 4).Pin(Anchor.Top, 0, -Top);

        /// <summary>For a form that is longer than the screen.</summary>
        public SceneObject AddLongForm(float bottom)
        {
            // Starts at the same height as AddForm: Pin counts upwards and needs -Top, while Fill
            // takes a distance from the edge. The caller gets the items and not the list, so that
            // its rows scroll.
            var list = page.AddScrollList("Form", spacing: 4).Fill(24, Top, 12, bottom);
            list.Items.Across(0, 0);
            return list.Items;
        }

        /// <summary>Opens a question first. What it is about cannot be taken back.</summary>
        public Action AfterAsking(string question, Action act)
        {
            // The question is built right away and stays hidden; the returned action merely shows
            // it. Each call builds another veil, so call this once for a button and not on every
            // press.
            var veil = page.AddSheet("Question", Palette.Night.WithAlpha(0.7f)).Solid().Hidden().Object;
            var card = veil.AddPanel("Card", "ui;card").Sized(650, 420);
            card.AddParagraph("Text", Words.Plain(question)).Fill(48, 40, 48, 170);
            var buttons = card.AddRow("Buttons", spacing: 18).At(Anchor.Bottom, 0, 100);
            buttons.AddButton("ButtonNo", Hue.Blue, Words.Plain("No"), () => veil.SetActive(false), width: 240);
            // Yes has two effects, closing the question and running act. No only closes it.
            buttons.AddButton("ButtonYes", Hue.Red, Words.Plain("Yes"), () => veil.SetActive(false), width: 240).Calls(act);
            return () => veil.SetActive(true);
        }
    }

    extension(SceneObject form)
    {
        public SceneObject AddFormRow(string name, string caption)
        {
            var row = form.Add(name).Sized(Width, RowHeight);
            // The caption ends 10 before the column does, which leaves a gap to the field that
            // starts at 210.
            row.AddLabel("Caption", Words.Plain(caption), Small, TextAlign.Left).Box(0, 0, CaptionWidth - 10, RowHeight);
            return row;
        }

        public InputField AddField(string name, string caption, string hint = "", int limit = 40) =>
            form.AddFormRow(name, caption).AddInput("Field", Words.Plain(hint), limit, width: InputWidth)
                .Scaled(InputScale).Pin(Anchor.Right);

        public ConsoleStringInput AddTextFor(string key, string caption, string hint = "")
        {
            var field = form.AddField(key, caption, hint);
            return field.Object.Add(new ConsoleStringInput { _Key = key, _InputField = field });
        }

        public ConsoleIntInput AddNumberFor(string key, string caption)
        {
            // Eleven characters are enough for the longest int, -2147483648.
            var field = form.AddField(key, caption, limit: 11);
            return field.Object.Add(new ConsoleIntInput { _Key = key, _InputField = field });
        }

        public Toggle AddFormSwitch(string name, string caption) => form.AddFormRow(name, caption)
            .AddSwitch("Switch").Scaled(InputScale).At(Anchor.Left, CaptionWidth + 62, 0);

        public ConsoleToggleInput AddSwitchFor(string key, string caption)
        {
            var toggle = form.AddFormSwitch(key, caption);
            return toggle.Object.Add(new ConsoleToggleInput { _Key = key, _Toggle = toggle });
        }

        /// <summary>Side by side, as wide as there is room for.</summary>
        public Button[] AddFormButtons(params (string Words, Hue Hue, Action Pressed)[] buttons)
        {
            var row = form.AddRow("Buttons", spacing: 8);
            // The gaps are taken off before the division: three buttons get (690 - 16) / 3, about
            // 225 each, and a single one the full 690.
            float width = (Width - 8 * (buttons.Length - 1)) / buttons.Length;
            // The array keeps the order of the arguments, and callers pick buttons from it by
            // index.
            return [.. buttons.Select(it => row.Add(it.Words.Replace(" ", "")).Sized(width, 98)
                .AddSmallButton("Button", it.Hue, Words.Plain(it.Words), it.Pressed, width))];
        }

        public SupportNote AddFormNote(float height = 300)
        {
            var card = form.AddPicture("Note", "ui;inset").Sized(Width, height).Object;
            return card.Add(new SupportNote
            {
                _Words = card.AddFormText("Words", bottom: 46),
                _Meaning = card.AddLabel("Meaning", Words.None, Small, TextAlign.Left).Fill(28, height - 56, 24, 16),
            });
        }

        /// <summary>For a long text, of which each line is a row.</summary>
        public RecycledRows AddFormLines(string name, float height)
        {
            const float lineHeight = 32;
            var list = form.AddPicture(name, "ui;inset").Sized(Width, height).Object.AddScrollView("List").Fill(16, 14, 14, 18);
            // A single label serves as the pattern from which Recycles makes its rows. The text
            // comes from a handler that the caller adds to _Fill.
            var line = list.Items.AddLabel("Line", Words.None, Small, TextAlign.Left).Verbatim().Object;
            return list.Recycles(line.Sized(Width - 80, lineHeight), lineHeight);
        }

        /// <summary>A caption and what code writes beside it.</summary>
        public Text AddFormFact(string caption)
        {
            // Both labels go straight into the object given, so it must be a row made for this one
            // fact; two facts in one row would cover each other.
            form.AddLabel("Caption", Words.Plain(caption), Small, TextAlign.Left);
            return form.AddLabel("Value", Words.None, Small, TextAlign.Left).Fill(CaptionWidth, 0, 0, 0).Verbatim();
        }

        /// <summary>Room for lines that code fills, from the upper left.</summary>
        public Text AddFormText(string name, float bottom = 0)
        {
            var text = form.AddParagraph(name, Words.None, Small, TextAlign.Left).Fill(28, 21, 28, 14 + bottom).Verbatim();
            text.VerticalAlign = VerticalAlign.Top;
            return text;
        }
    }
}
