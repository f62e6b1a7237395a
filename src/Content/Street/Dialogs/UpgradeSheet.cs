/*
 * Builds the common body of an upgrade dialog and wires it to an UpgradeOffer. The constructor
 * makes the frame, the offer, the picture, an empty column and the foot, in that order, since the
 * picture and the foot both store their widgets in the offer. The caller then adds rows with
 * Value, Bar and Week, which share the private Row helper. Whatever makes sense only while a next
 * level exists goes into the offer's _NextAvailableRoots, and what belongs to the highest level
 * into _MaxUpgradeRoots, so a new piece must join the right list to be switched with the others.
 */
namespace Kroxy.Content;

/// <summary>The sheet on which a building's next level is sold: before and after, a row for each value, and the price.</summary>
sealed class UpgradeSheet
{
    /// <summary>
    /// The rows begin 26 below the picture's height, so changing PictureHeight moves them and the
    /// frame's total height together.
    /// </summary>
    const float PictureHeight = 420, RowsTop = PictureHeight + 26, FootHeight = 208;
    const int DaysOfAWeek = 7;

    readonly SceneObject m_pRows;
    readonly float m_fRowHeight;

    public UpgradeSheet(TDialog dialog, Words title, int rows, float rowHeight, Action close, Action buy)
    {
        // Neighbouring rows overlap by 12, so n rows take n * (rowHeight - 12) + 12. Three rows of
        // 140 need 396, and the whole frame becomes 174 + 446 + 396 + 208 = 1224.
        Body = dialog.AddFrame(title, height: 174 + RowsTop + rows * (rowHeight - 12) + 12 + FootHeight, close, Hue.Green);
        Offer = Body.Add(new UpgradeOffer { _XPNo = Shared.XP, _LIDLevel = "ID_DINO_CARD_LEVEL" });
        // Scene returns the card it was given, so Picture is the card itself and callers can lay
        // more on top of the scene.
        Picture = Scene(Body.AddPicture("Picture", "ui;row_light").Across(-4, PictureHeight + 16, margin: -12).Object);
        (m_pRows, m_fRowHeight) = (Body.AddColumn("Values", spacing: -12).Pin(Anchor.Top, 0, -RowsTop), rowHeight);
        Foot(buy);
    }

    public SceneObject Body { get; }
    public SceneObject Picture { get; }
    public UpgradeOffer Offer { get; }

    /// <summary>A row with a number, and what the next level adds to it.</summary>
    public Image Value(string name, Sprite? icon, Words caption, out Text now, out Text gain)
    {
        var row = Row(name, icon, caption);
        // Gain also enters its label in the offer's list, so the number disappears with the other
        // next-level parts while the row stays.
        gain = Gain(row);
        now = row.AddLabel("Now", Words.None, Styles.Heading with { Size = 32 }, TextAlign.Left)
            .At(Anchor.Left, 246, -16).Sized(268, 42);
        // Row has just made a child named Icon, so the lookup succeeds as long as both places use
        // the same name.
        return row.Find("Icon")!.Get<Image>()!;
    }

    /// <summary>The same with a bar in place of the number.</summary>
    public Image Bar(string name, Sprite icon, Words caption, Hue hue, out Text now, out Text gain)
    {
        var row = Row(name, icon, caption);
        gain = Gain(row);
        var bar = row.AddBar("Bar", hue, out var fill, width: 304).At(Anchor.Left, 252, -20);
        // The label is a child of the bar, which keeps the text over the fill and moves it along
        // with the bar.
        now = bar.AddLabel("Now", Words.None, Styles.Outlined with { Size = 26 }).Fill(22, 12, 22, 14);
        return fill;
    }

    /// <summary>A row with the gate's income of the last days, and the best there ever was as their scale.</summary>
    public void Week(Words caption)
    {
        var row = Row("Week", "icons;calendar", caption);
        row.AddSheet("Ground", Palette.SoftInk.WithAlpha(0.4f)).Sized(308, 3).Pin(Anchor.BottomLeft, 105, 23);
        var chart = row.Add("Chart").Sized(294, 54).Pin(Anchor.BottomLeft, 112, 26);
        for (int day = 1; day <= DaysOfAWeek; day++)
        {
            // Day 7, the last bar on the right, gets a colour of its own; the six before it are
            // gold.
            var color = day == DaysOfAWeek ? Palette.Good : Palette.Gold;
            // Bars are 34 wide and start 43 apart, which leaves gaps of 9. The seventh starts at
            // 258 and ends at 292, just inside the chart's 294.
            chart.AddSheet($"Day{day}", color).Sized(34, 54).Pin(Anchor.BottomLeft, (day - 1) * 43, 0);
        }
        // The plate's text is handed to the IncomeChart as its maximum, so the chart writes the
        // scale and this method needs no out argument.
        row.AddPlate("Scale", "icons;coin", out var best, width: 170).At(Anchor.Right, -104, 14);
        chart.Add(new IncomeChart { _ChartMaxText = best });
    }

    SceneObject Row(string name, Sprite? icon, Words caption)
    {
        var row = m_pRows.AddListRow(name, height: m_fRowHeight);
        row.AddIcon("Icon", icon, 72).At(Anchor.Left, 64, 2);
        // Half the row's height less 37 keeps the caption equally far from the top edge in rows of
        // different height: 33 above the middle for a row of 140, 21 for one of 116.
        row.AddLabel("Caption", caption, Styles.Body with { Size = 24 }, TextAlign.Left)
            .At(Anchor.Left, 270, m_fRowHeight / 2 - 37).Sized(316, 34);
        return row;
    }

    Text Gain(SceneObject row)
    {
        var gain = row.AddLabel("Gain", Words.None, Styles.Heading with { Size = 34, Color = Palette.Good }, TextAlign.Right)
            .At(Anchor.Right, -116, -4).Sized(172, 50);
        // Registered here rather than by the callers, so that a row with a gain cannot be left out
        // when the offer switches its roots.
        Offer._NextAvailableRoots.Add(gain.Object);
        return gain;
    }

    /// <summary>
    /// Two scenes share one backdrop: Step shows the present and the next building with an arrow
    /// between them, Last shows the final building alone. Both fill the card, so they must not be
    /// active together; Last starts inactive.
    /// </summary>
    SceneObject Scene(SceneObject card)
    {
        var view = card.AddScenery("View");
        view.AddPicture("Sky", "backdrop;sky").Fill(-4, -120, -4, -60);
        view.AddPicture("Cloud", "backdrop;cloud2").At(Anchor.TopLeft, 100, -60);
        view.AddPicture("Jungle", "backdrop;jungle-mid").At(Anchor.Bottom, 0, 170).Scaled(0.62f);
        view.AddPicture("Lawn", "cage;lawn2").Pin(Anchor.Bottom, 0, -215).Scaled(0.95f);
        view.AddRays(size: 520, period: 50, Palette.Gold.WithAlpha(0.6f)).At(70, 10);

        var step = card.Add("Step").Fill();
        Offer._CurrentBuildingImage = Building(step, "Current", x: -195, width: 170, height: 190);
        // The next building gets twice the width of the current one, 340 against 170, so that the
        // eye goes to what is for sale.
        Offer._NextBuildingImage = Building(step, "Next", x: 105, width: 340, height: 330);
        step.AddPicture("Arrow", "ui;arrow_right").At(-88, -10).Object.Add(new Bob { Reach = new(5, 0), Period = 1.2f });
        Offer._CurrentLevel = Ribbon(step, "CurrentLevel", Hue.Blue, x: -180, width: 250);
        Offer._NextLevel = Ribbon(step, "NextLevel", Hue.Green, x: 125, width: 330);

        var last = card.Add("Last", active: false).Fill();
        Offer._FinalBuildingImage = Building(last, "Final", x: 0, width: 440, height: 330);
        Offer._FinalLevel = Ribbon(last, "FinalLevel", Hue.Green, x: 0, width: 330);
        last.AddPicture("Max", "ui;burst_max").At(Anchor.TopRight, -76, -76);
        Offer._NextAvailableRoots.Add(step);
        Offer._MaxUpgradeRoots.Add(last);
        return card;
    }

    /// <summary>
    /// Two feet lie in the same place, one with the price and the button, the other with praise for
    /// the highest level. They go into opposite lists of the offer, and the praise starts inactive.
    /// </summary>
    void Foot(Action buy)
    {
        var foot = Body.Add("Foot").Pin(Anchor.Bottom).Sized(Dialogs.BodyWidth, FootHeight);
        var button = foot.AddBigButton("ButtonUpgrade", Hue.Green, "ID_CAGE_UPGRADE", buy, width: 490)
            .WithIcon("ui;sign_up", seated: false).At(Anchor.Bottom, 0, 68);
        Offer._BuyButton = button.Object;
        // Dims ties the price to the button, so the button has to be made first.
        Offer._Price = foot.AddPrice("Price").At(Anchor.Top, 0, -36).Dims(button);
        // As wide as the button and almost at the same height, 70 against 68, so this row covers
        // the button's place when it is shown. It starts hidden.
        Offer._XPCostRoot = foot.AddListRow("NeedsXP", dark: true, width: 490, height: 124).At(Anchor.Bottom, 0, 70).Hidden();
        Offer._XPCostRoot.AddIcon("Lock", "ui;lock", 68).At(-110, 2);
        Offer._XPCostRoot.AddPlate("XP", "icons;xp", out Offer._XPCostText).At(40, 0);
        Offer._NextAvailableRoots.Add(foot);

        var praise = Body.Add("Praise", active: false).Pin(Anchor.Bottom).Sized(Dialogs.BodyWidth, FootHeight);
        praise.AddIcon("Crown", "icons;crown_gold", 110).At(Anchor.Top, 0, -70).Object.Add(new Sway { Degrees = 5 });
        praise.AddLabel("Heading", "ID_CAGE_FINEST", Styles.Heading).Across(126, 54);
        Offer._MaxUpgradeRoots.Add(praise);
    }

    /// <summary>
    /// The outer node reserves the space and the icon inside stands on its lower edge. The icon
    /// starts without a sprite and with size 0; both are left to whoever holds the returned Image.
    /// </summary>
    static Image Building(SceneObject parent, string name, float x, float width, float height) =>
        parent.Add(name).Sized(width, height).Pin(Anchor.Bottom, x, 66).AddIcon("Building", null, 0).Pin(Anchor.Bottom);

    static Text Ribbon(SceneObject parent, string name, Hue hue, float x, float width)
    {
        var ribbon = parent.AddPicture(name, Palette.Picture("ribbon", hue)).Sized(width, 88).At(Anchor.Bottom, x, 22);
        ribbon.SliceScale = 0.8f;
        return ribbon.Object.AddLabel("Label", Words.None, Styles.On(hue, 30)).Fill(42, 10, 42, 22);
    }
}
