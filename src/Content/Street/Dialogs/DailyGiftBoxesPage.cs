/*
 * Builds the page on which the fifth day's gift is picked from three boxes, and the templates for
 * what a box gives. A tap on a box goes to the dialog with the box's index, while a tap on the
 * skip area goes to DailyGiftBoxes. The page and its skip area both begin out of sight. Item is
 * called from DailyGiftDialog.Register, which stores the template in the gift.
 */
using static Kroxy.Street.GiftOfTheDaySO.eRewardType;

namespace Kroxy.Content;

/// <summary>The fifth day's three boxes, and what comes out of them.</summary>
static class DailyGiftBoxesPage
{
    /// <summary>Stars and confetti on a dialog.</summary>
    public static readonly Template Cheer = new("FXGiftCheer", root =>
    {
        // The confetti below is a child of this scaled root, so the factor of 110 applies to it as
        // well.
        Effects.Burst(root.Scaled(110), Particles.Stars, 16, ParticleShape.Disc(0.3f)).DestroyWhenDone = true;
        Effects.Burst(root.Add("Confetti"), Particles.Confetti, 30, ParticleShape.Disc(0.3f));
    });

    public static DailyGiftBoxes Build(DialogDailyGift dialog, SceneObject page)
    {
        var card = page.AddPicture("Card", "ui;row_light").Fill(-12, 0, -12, 0).Tinted(Color.Rgb(0xb49af0)).Object;
        card.AddLabel("Pick", "ID_GIFT_PICK", Styles.On(Hue.Purple, 42)).Across(36, 64, margin: 30);
        var stage = card.Add("Stage").Fill(16).Add<Mask>().Object;
        var boxes = page.Add(new DailyGiftBoxes
        {
            _Boxes = [.. Enumerable.Range(0, 3).Select(index => Box(dialog, stage, index))],
            _FX = Cheer, _5thDaySfx = "sfx/park/gift_open", _WonScale = 1.15f, _MissedScale = 0.65f,
        });
        boxes._SkipOpenDelayButton = page.AddTapArea("ButtonSkip", boxes.OnBoxSkipClicked).Hidden().Object;
        boxes._SuperGiftWindow = page.AddInOut(0.2f).Fades(Curve.Linear).StartsOut();
        return boxes;
    }

    public static Template<GiftOfTheDayItem> Item(GiftOfTheDaySO gift) => new($"Gift_{gift.AssetName}", root =>
    {
        root.AddIcon("Icon", PictureOf(gift), 170);
        var amount = root.AddLabel("Amount", Words.None, Styles.Shout with { Size = 48 }).At(0, -92).Sized(190, 64);
        if (gift._PowerUP is { } boost)
        {
            amount.Value = $"<icon=clock>{boost._Duration / 60}m";
            root.AddLabel("Gain", Markers.GainOf(boost), Styles.Shout with { Size = 52 }).At(18, 56).Sized(150, 68).Turned(-10);
        }
        // For a powerup the label is taken by the duration written above, 10m for 600, so the item
        // gets no text to put an amount into.
        root.Add(new GiftOfTheDayItem { _GiftAmountText = gift._Type == powerup ? null : amount });
    });

    /// <summary>
    /// Gems go by value: 24 shows gems_4, 25 and 49 show gems_5, 50 shows gems_6. A gift that
    /// reaches the last case without an income boost gets the pickaxe.
    /// </summary>
    static Sprite PictureOf(GiftOfTheDaySO gift) => gift._Type switch
    {
        gem => gift._Value < 25 ? "offers;gems_4" : gift._Value < 50 ? "offers;gems_5" : "offers;gems_6",
        piggygem => Currency.Of(gift._Type)!.Prize,
        dynamite => "icons;dynamite",
        _ => gift._PowerUP?._Type == PowerUpSO.eType.Income ? "icons;coins" : "icons;pickaxe",
    };

    static DailyGiftBoxes.Box Box(DialogDailyGift dialog, SceneObject stage, int index)
    {
        // Index 0, 1 and 2 give Box1 to Box3 at x = -186, 0 and 186, side by side without a gap.
        var root = stage.Add($"Box{index + 1}").Sized(186, 220).At((index - 1) * 186, -90);
        var rays = root.AddRays(size: 330, period: 20).Object;
        var closed = root.AddIcon("Closed", $"icons;daily_{index + 1}", 190).Object;
        var open = root.AddIcon("Open", $"icons;daily_{index + 1}_open", 190).Object.Hidden();
        root.AddTapArea("Button", () => dialog.OnBoxClicked(index));
        // Both clips end with the box back at rest: Hop settles there, and Rattle can loop from
        // 0.96 to 0 without a jump.
        var clips = root.Add<ClipPlayer>()
            .Add(new Clip("Hop").Move(closed, (0, 0, 0), (0.15f, 0, 25), (0.32f, 0, -4), (0.48f, 0, 9), (0.65f, 0, 0)))
            .Add(new Clip("Rattle").Looping()
                .Move(closed, (0, 0, 0), (0.12f, 0, 40), (0.3f, 0, 0), (0.48f, 0, 0), (0.6f, 0, 26), (0.78f, 0, 0), (0.96f, 0, 0))
                .Turn(closed, (0, 0), (0.12f, 20), (0.3f, -6), (0.48f, 0), (0.6f, -20), (0.78f, 6), (0.96f, 0)));
        return new(closed, open, root.Add("Gift").At(0, 220), rays, clips);
    }
}
