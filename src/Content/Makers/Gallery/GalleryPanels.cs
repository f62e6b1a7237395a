/*
 * Lays out plates, progress displays, sheets, slots and a ribbon on one page at fixed offsets.
 * Most of it stands still once Build returns. BuildProgress is the exception: it gathers the fill
 * images that the bars and the ring hand out and gives them to a Tide, which from then on sets
 * them on each Tick from the unscaled clock.
 */
namespace Kroxy.Content;

/// <summary>The sheets that things lie on, and the ways to show progress.</summary>
static class GalleryPanels
{
    public static void Build(SceneObject page)
    {
        page.AddSection("Plates", 0);
        var plates = page.AddRow("Plates", spacing: 12).Pin(Anchor.Top, 4, -42);
        // Each plate hands out its value text, and the three are filled together below. With
        // widths of 220, 170 and 180 and two gaps of 12, the row takes 594.
        plates.AddPlate("Coins", "icons;coin", out var coins, 220);
        plates.AddPlate("Gems", "icons;gem", out var gems, 170);
        plates.AddPlate("Hearts", "icons;heart", out var hearts, 180);
        (coins.Value, gems.Value, hearts.Value) = ("12 480", "35", "128");

        page.AddSection("Progress", 122);
        BuildProgress(page.Add("Progress").Across(160, 190));

        page.AddSection("Sheets", 356);
        var sheets = page.AddRow("Sheets").Pin(Anchor.Top, 0, -392);
        foreach (var (picture, word) in new[] { ("card", "Card"), ("card_wood", "Wood"), ("inset", "Inset") })
            sheets.AddPanel(word, $"ui;{picture}").Sized(206, 170).AddLabel("Label", Words.Plain(word));
        page.AddPanel("Bubble", "ui;bubble").Box(0, 560, 340, 170)
            .AddLabel("Label", Words.Plain("Rawr, please.")).Fill(30, 20, 30, 56);
        page.AddTooltip("Tooltip", Words.Plain("<icon=clock> 2 h 15 min")).Box(344, 566, 278, 120);

        page.AddSection("Slots, marks and ribbons", 730);
        var slots = page.AddRow("Slots", spacing: 8).Pin(Anchor.Top, 0, -768);
        slots.AddSlot("Filled", "icons;skull", 120).AddPicture("New", "ui;burst_new").At(Anchor.TopRight, -16, -26).Sized(64);
        slots.AddIcon("Empty", "ui;slot_empty", 120);
        slots.AddIcon("Locked", "ui;slot_locked", 120);
        slots.AddPicture("Tag", "ui;price_tag").Object.AddLabel("Label", Words.Plain("<icon=gem> 40")).Fill(60, 14, 30, 18);
        page.AddRibbon("Ribbon", Words.Plain("NEW SPECIES!"), Hue.Green).Pin(Anchor.Top, 0, -892);
    }

    static void BuildProgress(SceneObject area)
    {
        var bar = area.AddBar("Bar", Hue.Green, out var wide).Box(0, 0, 390, 72);
        var percent = bar.AddLabel("Percent", Words.None, Styles.Caption).Fill(0, 0, 0, 2);
        area.AddThinBar("Blue", Hue.Blue, out var blue).Box(0, 74, 390, 52);
        area.AddThinBar("Red", Hue.Red, out var red).Box(0, 126, 195, 52);
        area.AddThinBar("Purple", Hue.Purple, out var purple).Box(195, 126, 195, 52);
        area.AddProgressRing("Level", Hue.Yellow, out var ring).Box(396, 30, 112, 112).AddIcon("Star", "icons;xp", 56).At(0, 3);

        var iris = area.AddIcon("Iris", "icons;egg", 76).Box(526, 46, 76, 76).Object
            .Add(new Ring { Radius = 46, Color = Palette.Drawer });
        // The order of the fills matters: the first one also feeds the percent label, and the
        // position in the array sets how far a fill runs ahead of the first. Tick reads entry 0,
        // so the array must not be empty.
        area.Add(new Tide { _Fills = [wide, blue, red, purple, ring], _Percent = percent, _Iris = iris });
    }

    /// <summary>Lets every kind of progress rise and fall.</summary>
    sealed class Tide : Component
    {
        public Image[] _Fills = [];
        public Text _Percent = null!;
        public Ring _Iris = null!;

        protected override void Tick()
        {
            for (int i = 0; i < _Fills.Length; i++) _Fills[i].Fill = Wave(i * 0.17f);
            // The backslash makes the percent sign plain text. Unescaped, a .NET number format
            // multiplies by 100 again, and a fill of 0.42 would read 4200% rather than 42%.
            _Percent.Set(Maths.Round(_Fills[0].Fill * 100), @"0\%");
            // The hole grows from 0 to 42 within the radius of 46, so a rim of 4 is left at its
            // widest.
            _Iris.InnerRadius = Wave(0) * (_Iris.Radius - 4);
        }

        /// <summary>
        /// A rise and fall takes 8 seconds, as the clock is divided by 4 and PingPong repeats after
        /// 2. At time zero the first fill starts from 0.3 before smoothing and the second from
        /// 0.47; a lead of 0.17 equals 0.68 seconds.
        /// </summary>
        static float Wave(float lead) => Maths.SmoothStep(Maths.PingPong((float)Time.Unscaled / 4 + 0.3f + lead, 1));
    }
}
