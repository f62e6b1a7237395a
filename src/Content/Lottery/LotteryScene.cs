namespace Kroxy.Content;

/// <summary>The fair at dusk: the wheel between two fires, the crates on the counter, and the buttons below.</summary>
static class LotteryScene
{
    const float ButtonsY = 80, PairX = 184;

    public static void Build(Scene scene)
    {
        var screen = scene.AddScreen(Place.Lottery);
        screen.AddPicture("Fair", "wheel;background").Fill().Solid();
        LotteryWheelLook.Build(screen.Add("Show").At(Anchor.Top, 0, -566));
        screen.AddPageTitle("ID_LOTTERY_TITLE", width: 400).At(Anchor.Top, 0, -944).Scaled(0.86f);
        AddCrates(screen.Add("Crates").Fill());
        AddBarker(screen.Add("Barker").At(Anchor.Bottom, 0, ButtonsY));
        AddSpinButtons(screen.Add("Spins").Fill());
        AddStopButton(screen.Add("Stop").Fill());
        AddBackButton(screen);
        AddSounds(screen.Add("Sounds"));
        screen.Add(new LotteryOwedPrize { _Prizes = LotteryContent.Prizes });
    }

    static void AddCrates(SceneObject counter) => counter.Add(new LotteryRewardPanel
    {
        _SfxCollected = "sfx/digsite/bone_place",
        _Bones = AddCrate(counter, "Bones", "wheel;crate_bones", x: -226),
        _Cards = AddCrate(counter, "Cards", "wheel;crate_cards", x: 0),
        _Dynamites = AddCrate(counter, "Dynamites", "wheel;crate_dynamite", x: 226),
    });

    /// <summary>Until its first prize it stands in the shade.</summary>
    static LotteryCrate AddCrate(SceneObject counter, string name, Sprite picture, float x)
    {
        var place = counter.Add(name).Sized(picture.Size.X, picture.Size.Y).At(Anchor.Top, x, -1062);
        var waiting = place.AddPicture("Waiting", picture).Scaled(0.97f).Object;
        waiting.Add(new Group { Tint = Color.Rgb(0xd9cfea) });
        AddCount(waiting);
        var coming = place.Add("Crate").Fill();
        var box = coming.AddPicture("Box", picture).Pin(Anchor.Bottom).Object;
        var jolt = box.Add(new ObjectInOutScaleAxis
        {
            _ScaleCurveX = Curve.Through((0, 1), (0.25f, 1.18f), (0.6f, 0.95f), (1, 1)),
            _ScaleCurveY = Curve.Through((0, 1), (0.25f, 0.82f), (0.6f, 1.12f), (1, 1)),
        });
        return place.Add(new LotteryCrate
        {
            _Num = AddCount(box),
            _Scale = box.Add(new ObjectInOutGroup { _TimeInOut = 0.4f }).Drives(jolt),
            _Fader = coming.AddInOut(0.4f).Fades().StartsOut(),
        });
    }

    static Text AddCount(SceneObject crate) =>
        crate.AddLabel("Count", Words.Plain("0"), Styles.Heading).Box(left: 56, top: 98, width: 80, height: 44);

    static void AddBarker(SceneObject root)
    {
        var sign = root.Add("Sign");
        var call = sign.AddLabel("Call", Words.None, Styles.Outlined with { Size = 52 }).Sized(680, 90);
        call.Object.Add(new Pulse { Amount = 0.04f, Period = 0.7f });
        root.Add(new LotteryBarker { _Call = call, _Fader = sign.AddInOut().Fades().Pops(sign).StartsOut() });
    }

    static void AddSpinButtons(SceneObject root)
    {
        var spins = root.Add(Economy.Fill(new LotteryButtonStart { _LotteryFreeSpin = LotteryContent.LotteryFreeSpin }));
        spins._FaderFreeSpin = Spin("Free", "free", Hue.Green, "ID_LOTTERY_SPIN", x: 0, spins.EvButtonFreeSpinPressed);
        spins._FaderGemsSpin = Spin("Gems", "gem", Hue.Purple, Words.None, -PairX, spins.EvButtonGemsSpinPressed);
        spins._FaderAdsSpin = Spin("Ad", "ad", Hue.Blue, "ID_SHOP_FREE", PairX, spins.EvButtonAdsSpinPressed);
        spins._FaderFreeSpin._Button.OnEnter().Object.Add(new Pulse { Amount = 0.025f, Period = 1.1f });
        spins._PriceTag = root.Add(new PriceTag { _Colors = Shared.Colors, _Gems = spins._FaderGemsSpin._Button.Label });
        spins._RootNoAds = spins._FaderAdsSpin._Button.Object.AddIcon("NoAds", "icons;hourglass", 56)
            .At(Anchor.BottomLeft, 104, 44).Hidden().Object;

        LotteryButton Spin(string name, string look, Hue hue, Words words, float x, Action pressed)
        {
            var spin = Furnish(root.Add(name).Fill().Add<LotteryButton>(), look, hue, words, x, pressed);
            spin._Button._Down.Add(spins.EvPointerDown);
            return spin;
        }
    }

    static void AddStopButton(SceneObject root)
    {
        var stop = root.Add<LotteryButtonStop>();
        Furnish(stop, "stop", Hue.Red, "ID_LOTTERY_STOP", x: 0, stop.EvButtonStopSpinPressed)._Button.OnEnter();
    }

    static LotteryButton Furnish(LotteryButton owner, string look, Hue hue, Words words, float x, Action pressed)
    {
        var slide = owner.Object.Add("Slide").At(Anchor.Bottom, x, ButtonsY);
        var button = owner._Button = slide.AddPictureButton($"Button{owner.Object.Name}", $"wheel;spin_{look}", pressed);
        button.PressShift = 9;
        button.Inside.AddLabel("Label", words, Styles.Button(hue, 52)).Box(left: 126, top: 24, width: 200, height: 84);
        owner._Fader = slide.AddInOut().Slides(slide, 0, -170).StartsOut();
        return owner;
    }

    static void AddBackButton(SceneObject screen)
    {
        var back = screen.Add<LotteryButtonBackToPark>();
        var button = back._Button = screen.AddBackButton(back.EvButtonPressed).At(Anchor.TopLeft, 66, -170).OnEscape();
        back._Fader = button.Object.AddInOut().Slides(button.Object, -140, 0);
    }

    static void AddSounds(SceneObject root) => root.Add(new LotterySfxManager
    {
        _SfxReward = Sounds.Source(root, "Reward"),
        _SfxLotteryFlames = Sounds.Source(root, "Flames", "sfx/games/flames_loop"),
        _SfxLotteryStart = Sounds.Source(root, "Start", "sfx/games/wheel_start"),
        _SfxLotteryStop = Sounds.Source(root, "Stop", "sfx/games/wheel_stop"),
    });
}
