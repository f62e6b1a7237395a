/*
 * Builds the daily gift dialog and finishes the gift data it shows. Build lays two pages over the
 * same area below the banner: the days, with the collect button, and the boxes, which start out of
 * sight. The five day cards go into _Days in order, so index 0 is day 1 and index 4 is the fifth
 * day. A card has one root for a coming, one for a taken and one for the current day.
 */
namespace Kroxy.Content;

/// <summary>The daily gift: a banner, four days of gems, and the fifth with its boxes.</summary>
static class DailyGiftDialog
{
    static readonly Color Today = Color.Rgb(0xffe27a), Lilac = Color.Rgb(0xb49af0);

    public static void Register()
    {
        Dialogs.Register<DialogDailyGift>(Build);
        Dialogs.Sample<DialogDailyGift>(dialog =>
        {
            SaveGame.File._DaysInRow = 3;
            dialog.InitDialog();
        });
        // A gift whose type has no currency gets null for _Currency; the template is set for every
        // gift.
        Economy.Finish<GiftOfTheDaySO>(gift =>
            (gift._Currency, gift._GiftTemplate) = (Currency.Of(gift._Type)?.Variable, DailyGiftBoxesPage.Item(gift)));
    }

    static void Build(DialogDailyGift dialog)
    {
        var body = dialog.AddFrame("ID_GIFT_TITLE", height: 1110);
        // Comes before the assignments below, so that they have the last word where both set a
        // member.
        Economy.Fill(dialog);
        (dialog._XPNo, dialog._GemsNo, dialog._PiggyNo) = (Shared.XP, Shared.Gems, Shared.Piggy);
        (dialog._Gameplay, dialog._DynamiteCar) = (Shared.Gameplay, Shared.Gameplay._DynamiteVehicle);
        dialog._TotemPerkDailyReward = Economy.Named<TotemPerk>("daily_gift");
        dialog._VehicleAbilityNo = DigMapContent.VehicleAbilityNo;
        (dialog._CollectFXTemplate, dialog._SfxGemCollect) = (DailyGiftBoxesPage.Cheer, "sfx/currency/gem");

        var banner = body.AddPicture("Banner", "events;banner_daily_gift").Pin(Anchor.Top, 0, -2).Object;
        dialog._Headline = banner.AddLabel("Day", Words.None, Styles.On(Hue.Red, 60)).Box(28, 52, 230, 80);
        banner.AddLabel("InARow", "ID_GIFT_IN_A_ROW", Styles.On(Hue.Red, 30)).Box(28, 126, 230, 44);

        var page = body.Add("Days").Fill(0, 250, 0, 0);
        dialog._NormalWindow = page.AddInOut(0.12f).Fades(Curve.Linear);
        dialog._Days = [.. Enumerable.Range(1, 4).Select(day => GemDay(page, day)), SuperDay(page)];
        var foot = page.Add("Foot").At(Anchor.Bottom, 0, 68);
        foot.AddBigButton("ButtonCollect", Hue.Green, "ID_GIFT_COLLECT", dialog.OnConsumeButton, width: 470)
            .WithIcon("icons;gift", seated: false).OnEnter();
        dialog._CollectButtonRoot = foot.AddInOut().Grows(foot).StartsOut();
        dialog._Boxes = DailyGiftBoxesPage.Build(dialog, body.Add("Boxes").Fill(0, 250, 0, 0));
    }

    static DailyGiftElement GemDay(SceneObject page, int number)
    {
        // The centres come to -222, -74, 74 and 222: cards 164 wide at steps of 148 overlap by 16.
        var root = page.Add($"Day{number}").Sized(164, 262).At(Anchor.Top, (number - 2.5f) * 148, -150);
        var day = root.Add(new DailyGiftElement { _LIDDay = "ID_GIFT_DAY" });
        Sprite gems = $"offers;gems_{number}";
        day._InactiveRewardRoot = Card("Coming", "ui;row_light", Color.White, iconSize: 112);
        day._ConsumedRewardRoot = Card("Taken", "ui;row_dark", Color.White, iconSize: 96);
        // Looks the picture up by the name that Card gives it; renaming it there would make this
        // throw.
        day._ConsumedRewardRoot.Find("Gems")!.Get<Image>()!.Alpha = 0.4f;
        day._ConsumedRewardRoot.AddPicture("Tick", "ui;tick");
        // This Fill replaces the one made in Card: margins of -4 and -14 make today's card 172 by
        // 290 on a day of 164 by 262.
        day._ActiveRewardRoot = Card("Today", "ui;row_light", Today, iconSize: 136).Fill(-4, -14, -4, -14);
        day._ActiveRewardRoot.Find("Gems")!.Add(new Pulse { Period = 1.4f });
        var ribbon = day._ActiveRewardRoot.AddPicture("Ribbon", "ui;ribbon_green").Sized(196, 68).At(Anchor.Top, 0, -4);
        ribbon.SliceScale = 0.6f;
        ribbon.Object.AddLabel("Label", "ID_GIFT_TODAY", Styles.On(Hue.Green, 24)).Fill(28, 6, 28, 16);
        return day;

        // Besides drawing a card it adds two labels to the day's lists, so the three calls leave
        // three texts in each list, in the order Coming, Taken, Today.
        SceneObject Card(string name, Sprite paper, Color tint, float iconSize)
        {
            var card = root.AddPicture(name, paper).Fill().Tinted(tint).Object;
            day._DayNoTexts.Add(card.AddLabel("Day", Words.None, Styles.Body with { Size = 26 })
                .At(Anchor.Center, 0, 84).Sized(128, 40));
            card.AddIcon("Gems", gems, iconSize).At(0, 4);
            day._RewardValues.Add(card.AddLabel("Amount", Words.None, Styles.Heading with { Size = 42 })
                .At(Anchor.Bottom, 0, 52).Sized(120, 56));
            return card;
        }
    }

    static DailyGiftElement SuperDay(SceneObject page)
    {
        var root = page.AddPicture("Day5", "ui;row_light").Across(286, 262, margin: -12).Tinted(Lilac).Object;
        // Coming and Taken are empty, so they add nothing to the look of the fifth day; Today lays
        // a tinted sheet beneath the pictures.
        var day = root.Add(new DailyGiftElement
        {
            _LIDDay = "ID_GIFT_DAY",
            _ActiveRewardRoot = root.AddPicture("Today", "ui;row_light").Fill().Tinted(Today).Object,
            _InactiveRewardRoot = root.Add("Coming"),
            _ConsumedRewardRoot = root.Add("Taken"),
        });
        root.Add("Light").Fill(16).Add<Mask>().Object.AddRays(size: 440, period: 40).At(110, 0);
        root.AddIcon("Box1", "icons;daily_1", 136).At(0, -24);
        root.AddIcon("Box3", "icons;daily_3", 136).At(218, -24);
        // Added after Box3 so that it lies over both neighbours: it spans 18 to 202, while Box1
        // ends at 68 and Box3 begins at 150.
        root.AddIcon("Box2", "icons;daily_2", 184).At(110, -2).Object.Add(new Sway { Degrees = 3, Period = 2 });
        day._DayNoTexts.Add(root.AddLabel("Day", Words.None, Styles.On(Hue.Purple, 46), TextAlign.Left).Box(38, 40, 200, 62));
        root.AddParagraph("Promise", "ID_GIFT_SUPER", Styles.On(Hue.Purple, 28), TextAlign.Left).Box(38, 106, 204, 112);
        return day;
    }
}
