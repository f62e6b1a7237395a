/*
 * Checks which parts of the top panel are visible, when they accept taps and what they display.
 * Most tests call Open, which can adjust the save first, then change place, dialogs or currency
 * and let Host run until the panel has followed. The tutorial test instead assembles the common
 * scene itself, because it needs to hold the very tutorial objects that the panel listens to.
 */
namespace Kroxy.Tests.UI;

/// <summary>What of the top panel shows on which screen, and when it takes taps.</summary>
public sealed class TopPanelTests : HudTest
{
    static readonly string[] Parts = ["XP", "Coins", "Gems", "Likes", "Settings", "Left", "Right"];

    /// <summary>
    /// Names come out in the order of Parts, so expected strings must keep that order: with Left,
    /// Gems and Coins in view the result is "Coins Gems Left".
    /// </summary>
    static string Shown => string.Join(" ", Parts.Where(Shows));

    [WorldTheory]
    [InlineData(Place.Incubator, "XP Coins Gems Likes Settings")]
    [InlineData(Place.Lottery, "Coins Gems Settings Left")]
    [InlineData(Place.PhotoBooth, "")]
    [InlineData(Place.SpectatorPark, "")]
    [InlineData(Place.Superdrill, "XP Coins Gems Likes Settings")]
    [InlineData(Place.MinigameCorrectLevel, "XP Coins Gems Likes Settings")]
    public void Every_screen_has_its_parts_and_the_park_gets_all_back(Place place, string parts)
    {
        Open();
        Economy.Named<PowerUpSO>("Income").StartPowerup();
        Travel(place);
        Assert.Equal(parts, Shown);
        Assert.False(Shows("PowerUpIncome/Look"));
        Quiz.EventStarted.FastInvoke();   // a quiz that is left before its end
        Travel(Place.Park);
        Assert.Equal("XP Coins Gems Likes Settings Left Right", Shown);
        Assert.True(Shows("PowerUpIncome/Look"));
    }

    [WorldFact]
    public void It_rests_until_the_last_dialog_has_gone()
    {
        Open();
        Tap("TopPanel/Likes");
        Host.Run(1);
        Assert.False(Panel._Coins.Interactable);
        DialogManager.singleton.HideDialog(nameof(DialogMentor));
        Until(() => Panel._Coins.Interactable);
    }

    [WorldFact]
    public void On_its_way_out_it_takes_no_taps()
    {
        Open();
        // The point is taken while the panel is at rest, because the button moves once it is sent
        // away. The same point opens a dialog at the end, which proves that the earlier tap failed
        // because of the panel and not because it missed.
        var coins = Screen.PointOf(Find("TopPanel/Coins"));
        TopPanelCues.SendAway();
        Host.Run(0.05f);
        Host.Tap(coins);
        Host.Run(0.5f);
        Assert.False(DialogManager.IsAnyOpen);

        TopPanelCues.CallBack();
        Host.Run(0.5f);
        Host.Tap(coins);
        Assert.True(DialogManager.IsAnyOpen);
    }

    [WorldTheory]
    [InlineData(0, 1150, 2300)]
    [InlineData(2, 7100, 7100)]
    [InlineData(99, 85_000, 850_000)]
    [InlineData(0, 9000, 9000)]   // a load never takes coins away
    public void The_bar_under_the_coins_shows_how_full_the_bank_is(int level, int coins, int capacity)
    {
        Open(park => (park.Save._BankLevel, park.Save._CoinsNo) = (level, coins));
        // The fill is anchored on its right, so its share is 1 minus the left anchor: 1150 of 2300
        // puts the anchor at 0.5, and 85 000 of 850 000 at 0.9. With 9000 coins at level 0 the
        // capacity rises to 9000 and the bar is full.
        Assert.Equal((float)coins / capacity, 1 - Find("Coins/Bank/Fill").Transform.AnchorMin.X, 1e-4f);
        Assert.Equal(coins == capacity, Shows("Coins/Max"));
        Shared.Coins.Add(1_000_000, 0);
        Assert.Equal(capacity, Shared.Coins.RealValue);
    }

    [WorldFact]
    public void With_all_of_it_in_view_a_steady_frame_allocates_nothing()
    {
        Open(park => park.Boxed(eDinoID.Dino7, 1));
        foreach (var powerUp in Economy.All<PowerUpSO>()) powerUp.StartPowerup();
        KroxyParkSpecialEventsManager.EventSpecialEventActivated.FastInvoke(new(), false);
        KroxyHumanManager.singleton.Object.SetActive(false);   // whoever comes through the gate is a new object
        Host.Run(12);   // every digit has been seen once
        // The counter covers the current thread alone. It is read after the warm-up, so that the
        // cost of starting everything stays out of the difference.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Host.Run(3);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [WorldFact]
    public void The_plus_shows_below_a_thousand_coins()
    {
        Open();
        // The changes add up. With the limit at a thousand they rest on an opening balance of 100,
        // which gives 999, 1000 and 999 and so tests both sides of the edge.
        foreach (var (change, shown) in ((int, bool)[])[(899, true), (1, false), (-1, true)])
        {
            Shared.Coins.ApplyChange(change, change);
            Host.Run(0.5f);
            Assert.Equal(shown, Shows("Coins/Hint"));
        }
    }

    [WorldFact]
    public void The_first_tutorials_reveal_it_piece_by_piece()
    {
        SampleSaves.New().Store();
        KroxyTutorialSO intro = new KroxyTutorial_Intro(), achievements = new();
        // The builder has to be replaced before the scene opens. Thanks to it the panel refers to
        // the local intro, which the test can then complete by hand.
        Scenes.ReplaceBuilder(CommonScene.Name, scene =>
        {
            var panel = TopPanel.AddTo(scene);
            (panel._TutorialIntro, panel._TutorialAchievementButton) = (intro, achievements);
            FlyingCurrency.AddTo(scene);
            DialogStage.AddTo(scene);
            new GoalsContent().AddToCommon(scene);
        });
        Opening.Scene(KroxyParkManager.SceneName);
        Until(() => Park.InitCompleted);
        Assert.Equal("", Shown);

        KroxyTutorial_Intro.EventShowcaseHangar.FastInvoke();
        Assert.Equal(("Coins", false), (Shown, Panel._Coins.Interactable));
        intro.EvTutorialCompleted();
        Assert.Equal(("Coins Gems Likes Settings Left Right", true), (Shown, Panel._Coins.Interactable));

        KroxyCurrencyEmitter.EmitCurrencyFrontUI(KroxyCollectedResource.EType.XP, 1, Screen.Center);
        Until(() => Shows("XP"));
        // The arrival of the first XP makes the whole panel rest for a while. Only when it takes
        // taps again does the XP part start to swing, and tapping it must set its rotation back to
        // exactly 0.
        Assert.False(Panel._XP.Interactable || Panel._Settings.Interactable);
        Until(() => Panel._XP.Interactable);
        Host.Run(0.1f);
        Assert.NotEqual(0, Panel._XP.Transform.Rotation);
        Tap("TopPanel/XP");
        Host.Run(0.2f);
        Assert.Equal(0, Panel._XP.Transform.Rotation);
    }
}
