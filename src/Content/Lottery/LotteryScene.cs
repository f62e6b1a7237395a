/*
 * Builds the lottery screen and wires its components together. Each helper creates the objects for
 * one part, then passes them to the component that runs it, such as LotteryRewardPanel for the
 * crates or LotteryButtonStart for the three spin buttons. The full crates, the barker's sign and
 * the spin and stop buttons start faded out, so they stay unseen until their faders are run.
 * Furnish is shared by the spin and stop buttons and gives them the same place and the same slide.
 */
namespace Kroxy.Content;

/// <summary>The fair at dusk: the wheel between two fires, the crates on the counter, and the buttons below.</summary>
static class LotteryScene
{
    /// <summary>
    /// The barker and the button slides share this height above the lower edge.
    /// </summary>
    const float ButtonsY = 80;

    public static void Build(Scene scene)
    {
        scene.Add("Camera").Add(new Camera { FillsWindow = true });
        var screen = scene.AddScreen(Place.Lottery);
        screen.AddGround("Dusk", Color.Rgb(0x3f3f8f));
        screen.Add("Fair").Fill().Add(new Panorama { Sprite = "wheel;background" });
        LotteryWheelLook.Build(screen.Add("Show").At(Anchor.Top, 0, -566));
        screen.AddPageTitle("ID_LOTTERY_TITLE", width: 400).At(Anchor.Top, 0, -944).Scaled(0.86f);
        AddCrates(screen.Add("Crates").Fill());
        AddBarker(screen.Add("Barker").At(Anchor.Bottom, 0, ButtonsY));
        AddSpinButtons(screen.Add("Spins").Fill());
        AddStopButton(screen.Add("Stop").Fill());
        AddBackButton(screen);
        AddSounds(screen.Add("Sounds"));
        // This is the same Prizes object that LotteryWheelLook gives to the wheel, so replace it
        // in both places or in neither.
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
        // The place takes the picture's size, so the filled "Crate" below it covers just the same
        // area as the waiting one.
        var place = counter.Add(name).Sized(picture.Size.X, picture.Size.Y).At(Anchor.Top, x, -1062);
        // The shaded crate is never removed: the real one fades in over it. At 0.97 it stays
        // inside the outline of the box in front.
        var waiting = place.AddPicture("Waiting", picture).Scaled(0.97f).Object;
        waiting.Add(new Group { Tint = Color.Rgb(0xd9cfea) });
        // The label is not kept, so the shaded crate goes on showing 0; the count that changes is
        // the one on the box, in _Num.
        AddCount(waiting);
        var coming = place.Add("Crate").Fill();
        var box = coming.AddPicture("Box", picture).Pin(Anchor.Bottom).Object;
        // The curves oppose each other, so the box squashes and stretches: a quarter of the way
        // through, 0.1 seconds in, it is 1.18 wide and 0.82 tall. Both end at 1, which leaves the
        // box in its normal shape for the next prize.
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
        // The pulse acts on the label and the fader on the sign around it, so the two do not
        // compete for one object.
        var sign = root.Add("Sign");
        var call = sign.AddLabel("Call", Words.None, Styles.Outlined with { Size = 52 }).Sized(680, 90);
        call.Object.Add(new Pulse { Amount = 0.04f, Period = 0.7f });
        root.Add(new LotteryBarker { _Call = call, _Fader = sign.AddInOut().Fades().Pops(sign).StartsOut() });
    }

    static void AddSpinButtons(SceneObject root)
    {
        // The component has to exist before the buttons, because their handlers and the local
        // function below are bound to it.
        var spins = root.Add(Economy.Fill(new LotteryButtonStart { _LotteryFreeSpin = LotteryContent.LotteryFreeSpin }));
        spins._FaderFreeSpin = Spin("Free", x: 0, foot => foot
            .AddBigButton("ButtonFree", Hue.Orange, "ID_LOTTERY_SPIN", spins.EvButtonFreeSpinPressed).OnEnter());
        // The gem and ad buttons stand side by side: 280 wide around -200 reaches from -340 to
        // -60, and 400 wide around 140 goes on from -60 to 340. The free button at 0 overlaps
        // both, so it must not be faded in together with them.
        spins._FaderGemsSpin = Spin("Gems", x: -200, foot => foot
            .AddPriceButton("ButtonGems", "icons;gem", spins.EvButtonGemsSpinPressed, width: 280));
        spins._FaderAdsSpin = Spin("Ad", x: 140, foot => foot
            .AddButton("ButtonAd", Hue.Green, "ID_DIG_TOOLS_AD", spins.EvButtonAdsSpinPressed, width: 400).WithIcon("icons;ad"));
        // From here on the buttons are reached through their faders, which works only after Spin
        // has filled in _Button.
        spins._FaderFreeSpin._Button.Object.Add(new Pulse { Amount = 0.025f, Period = 1.1f });
        spins._PriceTag = spins._FaderGemsSpin._Button.Priced(inGems: true);
        spins._RootNoAds = spins._FaderAdsSpin._Button.Object.AddIcon("NoAds", "icons;hourglass", 56)
            .At(Anchor.BottomLeft, 68, 34).Hidden().Object;

        LotteryButton Spin(string name, float x, Func<SceneObject, Button> look)
        {
            var spin = Furnish(root.Add(name).Fill().Add<LotteryButton>(), x, look);
            // All three buttons report the start of a press to one handler, apart from the handler
            // each has for the finished press.
            spin._Button._Down.Add(spins.EvPointerDown);
            return spin;
        }
    }

    static void AddStopButton(SceneObject root)
    {
        var stop = root.Add<LotteryButtonStop>();
        // The component is itself the LotteryButton that Furnish fills in, so the result is not
        // needed, but the call must come before _Button is used below.
        Furnish(stop, x: 0, foot => foot.AddPictureButton("ButtonStop", "wheel;spin_stop", stop.EvButtonStopSpinPressed));
        stop._Button.OnEnter().PressShift = 9;
        stop._Button.Inside.AddLabel("Label", "ID_LOTTERY_STOP", Styles.Button(Hue.Red, 48))
            .Box(left: 126, top: 24, width: 200, height: 84);
    }

    static LotteryButton Furnish(LotteryButton owner, float x, Func<SceneObject, Button> look)
    {
        // The fader moves the slide and not the button, so a look is free to place and animate its
        // button within it. Faded out, the slide lies 170 lower, at 80 - 170 = -90, which is below
        // the edge of the screen.
        var slide = owner.Object.Add("Slide").At(Anchor.Bottom, x, ButtonsY);
        owner._Button = look(slide);
        owner._Fader = slide.AddInOut().Slides(slide, 0, -170).StartsOut();
        return owner;
    }

    static void AddBackButton(SceneObject screen)
    {
        var back = screen.Add<LotteryButtonBackToPark>();
        var button = back._Button = screen.AddPageBack(back.EvButtonPressed).OnEscape();
        // Without StartsOut, unlike the spin and stop buttons: the way back is there from the
        // beginning.
        back._Fader = button.Object.AddInOut().Fades().Slides(button.Object, -140, 0);
    }

    /// <summary>
    /// The reward source gets no sound here because each prize brings its own in _SfxReward, set by
    /// LotteryRewardLook.Finish.
    /// </summary>
    static void AddSounds(SceneObject root) => root.Add(new LotterySfxManager
    {
        _SfxReward = Sounds.Source(root, "Reward"),
        _SfxLotteryFlames = Sounds.Source(root, "Flames", "sfx/games/flames_loop"),
        _SfxLotteryStart = Sounds.Source(root, "Start", "sfx/games/wheel_start"),
        _SfxLotteryStop = Sounds.Source(root, "Stop", "sfx/games/wheel_stop"),
    });
}
