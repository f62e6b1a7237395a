/*
 * Gives each lottery reward its looks and builds the dialog that reveals one. Finish derives a
 * reward's caption, colours, effect and sounds from its _Type, _Quantity, _Icon and IsBlank, so
 * those must be settled before it runs. Register ties DialogLotteryReward to Build and supplies a
 * sample made with the "coins_30" prize. Build lays out the parts with no reward in them: the
 * captions are blank until the dialog receives its data. Finish hands Stars or Confetti to the
 * reward, while Build hands FlyingPrize to the dialog.
 */
namespace Kroxy.Content;

using static LotteryRewardSO.EType;

/// <summary>The colours, pictures and sounds of the wheel's prizes, and the dialog that shows one.</summary>
static class LotteryRewardLook
{
    static readonly Template Stars = Cheer("FXLotteryStars", Particles.Stars, 16);
    static readonly Template Confetti = Cheer("FXLotteryConfetti", Particles.Confetti, 70);

    /// <summary>
    /// One group drives both the flight and the shrinking, so they share its 0.66 seconds. The
    /// turning point at 0.3 on their curves falls after about 0.2 seconds in both: the prize has
    /// backed off a little (-0.14) and swollen to 1.1 before it darts away and shrinks to a fifth.
    /// </summary>
    static readonly Template<LotteryCollectedItem> FlyingPrize = new("LotteryCollectedItem", item =>
    {
        item.Sorting = new(SortingLayers.CurrencyInFront);
        var mover = item.Add(new ObjectInOutTranslateAngle
        {
            _LocalCoordinateSystem = false, _Anim = Curve.Through((0, 0), (0.3f, -0.14f), (1, 1)),
            _AngleZ = Curve.Through((0, 35), (1, 0)),
        });
        var shrink = item.Add(new ObjectInOutScale { _ScaleCurve = Curve.Through((0, 1), (0.3f, 1.1f), (1, 0.2f)) });
        item.Add(new LotteryCollectedItem
        {
            _Image = item.Add(new Image { KeepAspect = true }),
            _Mover = mover,
            _MoverGroup = item.Add(new ObjectInOutGroup { _TimeInOut = 0.66f }).Drives(mover).Drives(shrink),
        });
    });

    public static void Register()
    {
        Dialogs.Register<DialogLotteryReward>(Build);
        Dialogs.Sample<DialogLotteryReward>(dialog =>
            dialog.InitDialog(new(Economy.Named<LotteryRewardSO>("coins_30"), 12_600, PrizesContent.CoinsPicture, Color.White)));
    }

    public static void Finish(LotteryRewardSO reward)
    {
        (int paper, reward._LIDCaption) = reward._Type switch
        {
            BONE_COMMON => (0xffa3bd, reward._Quantity > 1 ? "ID_LOTTERY_BONES" : "ID_REWARD_BONE"),
            BONE_EPIC => (0xff9ad5, reward._Quantity > 1 ? "ID_LOTTERY_BONES_EPIC" : "ID_REWARD_BONE_EPIC"),
            CARD_COMMON => (0x8be0c8, "ID_REWARD_CARD"),
            CARD_RARE => (0xffb878, "ID_REWARD_CARD_RARE"),
            CARD_EPIC => (0x8be0c8, "ID_REWARD_CARD_EPIC"),
            DINO_DECO_COMMON => (0x8be0c8, "ID_REWARD_DECORATION"),
            DINO_DECO_EXPEDITION => (0xffb878, "ID_REWARD_DECORATION"),
            COINS => (0xffdc6e, "ID_REWARD_COINS"),
            GEMS => (0xc6bcfa, "ID_REWARD_GEMS"),
            DYNAMITES => (0x9ed6f5, "ID_LOTTERY_DYNAMITE"),
            PIGGY_GEMS => (0x9ed6f5, "ID_LOTTERY_PIGGY"),
            _ => (0xcfd8dc, null),
        };
        // These three types get the violet backdrop with Confetti; the rest, CARD_RARE included,
        // get the blue one with Stars.
        bool isRare = reward._Type is BONE_EPIC or CARD_EPIC or DINO_DECO_EXPEDITION;
        reward._BackgroundColor = Color.Rgb(paper);
        (reward._ColorRewardBackgroundFX1, reward._ColorRewardBackgroundFX2, reward._FxReward) = isRare
            ? (Color.Rgb(0x5a36b8), Color.Rgb(0xc9a0ff).WithAlpha(0.6f), Confetti)
            : (Color.Rgb(0x3a8fd0), Palette.Sky.WithAlpha(0.5f), Stars);
        reward._SfxReward = reward.IsBlank ? "sfx/games/wheel_empty" : "sfx/games/wheel_win";
        // A type without a currency yields null here, which leaves _Currency null and lets the
        // reward's own _Icon serve as its picture. The icon also steps in for a currency that has
        // no Prize picture.
        var currency = Currency.Of(reward._Type);
        (reward._Currency, reward._UIRewardImage) = (currency?.Variable, currency?.Prize ?? reward._Icon);
        // The currency is asked first, so the wipe is heard only for a blank that has no currency.
        reward._SfxCollect = currency is not null ? $"sfx/currency/{currency.PrizeSound}"
            : reward.IsBlank ? "sfx/ui/wipe" : "sfx/games/crate_throw";
    }

    static void Build(DialogLotteryReward dialog)
    {
        var body = dialog.AddFrame("ID_LOTTERY_WON", height: 830);
        dialog._RewardImage = body.AddEmblem(null, height: 410).At(0, 0).Sized(290);
        // The backdrop images are looked up by name inside the emblem. If AddEmblem stopped making
        // "Sky" or "Rays", this line would fail when the dialog is built.
        var view = dialog._RewardImage.Object.Parent!;
        (dialog._BackgroundFx1, dialog._BackgroundFx2) = (view.Find("Sky")!.Get<Image>()!, view.Find("Rays")!.Get<Image>()!);
        dialog._QuantityRoot = view.AddPicture("Quantity", "ui;plate").Sized(200, 76).Pin(Anchor.BottomRight, -6, 6).Object;
        dialog._Quantity = dialog._QuantityRoot.AddLabel("Value", Words.None, Styles.Outlined with { Size = 38 })
            .Fill(22, 10, 22, 12);
        dialog._Caption = body.AddLabel("Caption", Words.None, Styles.Heading with { Size = 42 }).Across(420, 70);
        dialog._ButtonCollect = body.AddFootButton("ButtonCollect", Hue.Green, "ID_REWARD_TAKE", dialog.EvButtonCollectPressed)
            .OnEnter();
        // The device's back button counts as collecting. The delegate takes hold of the button at
        // this moment, so _ButtonCollect must be assigned first.
        dialog._OnDeviceButtonBack.Add(dialog._ButtonCollect.Press);
        dialog._CollectedItem = FlyingPrize;
    }

    static Template Cheer(string name, ParticleLook look, int count) =>
        new(name, top => Effects.Burst(top.At(0, 60).Scaled(120), look, count, ParticleShape.Disc(0.6f)));
}
