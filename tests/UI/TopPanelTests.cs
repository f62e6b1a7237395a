namespace Kroxy.Tests;

public sealed class TopPanelTests : HudTest
{
    static readonly string[] Parts = ["XP", "Coins", "Gems", "Likes", "Settings", "Left", "Right"];

    static string Shown => string.Join(" ", Parts.Where(Shows));

    [WorldTheory]
    [InlineData(Place.Incubator, "XP Coins Gems Likes Settings")]
    [InlineData(Place.Lottery, "Coins Gems Settings Left")]
    [InlineData(Place.PhotoBooth, "")]
    [InlineData(Place.SpectatorPark, "")]
    [InlineData(Place.MinigameCorrectLevel, "XP Coins Gems Likes Settings")]
    public void Every_screen_has_its_parts_and_the_park_gets_all_back(Place place, string parts)
    {
        Open();
        Economy.Named<PowerUpSO>("Income").StartPowerup();
        Travel(place);
        Assert.Equal(parts, Shown);
        Assert.False(Shows("PowerUpIncome/Look"));
        CorrectLevelButtonStart.EventButtonPressed.FastInvoke();   // a quiz that is left before its end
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
    public void The_plus_shows_below_a_thousand_coins()
    {
        Open();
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
        GameContent.Register();
        SampleSaves.New().Store();
        KroxyTutorialSO intro = new KroxyTutorial_Intro(), achievements = new();
        Scenes.Register(CommonScene.Name, scene =>
        {
            var panel = TopPanel.Build(scene);
            (panel._TutorialIntro, panel._TutorialAchievementButton) = (intro, achievements);
            FlyingCurrency.Build(scene);
            DialogStage.Build(scene);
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
        Assert.False(Panel._XP.Interactable || Panel._Settings.Interactable);
        Until(() => Panel._XP.Interactable);
        Host.Run(0.1f);
        Assert.NotEqual(0, Panel._XP.Transform.Rotation);
        Tap("TopPanel/XP");
        Host.Run(0.2f);
        Assert.Equal(0, Panel._XP.Transform.Rotation);
    }

    [WorldFact]
    public void The_box_marker_leads_to_the_box_and_goes_when_it_is_opened()
    {
        Open(park => park.Boxed(eDinoID.Dino7, 1));
        var cage = Park.GetAllCages().Single(cage => cage.HasDinoBox);
        Tap("MarkerCageBox");
        Until(() => Park._ParkCamera.ParkPosition == cage.ParkPosition && !Park._ParkCamera.IsTransitioning);
        Host.Run(1);
        Assert.False(Shows("MarkerCageBox"));

        Park._ParkCamera.MoveToParkCell(new(0));
        Assert.Equal((true, false), (Shows("MarkerCageBox"), Shows("MarkerCageBox/Alert")));
        KroxyParkCell_Cage.EventDinoBoxPressed.FastInvoke(cage);
        Assert.False(Shows("MarkerCageBox"));
    }

    [WorldTheory]
    [InlineData("MarkerEgg", -2)]
    [InlineData("MarkerTraining", -3)]
    public void What_waits_in_the_save_calls_the_player_to_its_place(string marker, int column)
    {
        Open(park =>
        {
            if (marker == "MarkerEgg") park.Save._Eggs._Eggs.Add(new() { _EggID = "egg", _DinoID = "Dino5" });
            else park.Save._Cages["Dino5"]._Dinos[0]._TrainingCompletedDate = UtilTime.SaveTime(TimeManager.Now.AddDays(-1));
        });
        Assert.Single(Find("TopPanel/Markers").GetAllInChildren<Button>());
        Tap(marker);
        Host.Run(2);
        Assert.Equal((column, false), (Park._ParkCamera.ParkPosition.X, Shows($"{marker}/Look")));
        Park._ParkCamera.MoveToParkCell(new(0));
        Assert.True(Shows($"{marker}/Look"));
    }

    [WorldFact]
    public void A_power_up_counts_down_and_leaves()
    {
        Open();
        var discount = Economy.Named<PowerUpSO>("DigCost");
        discount.StartPowerup();
        Host.Run(2.5f);
        Assert.StartsWith("19m 5", Reads("PowerUpDigCost/Timer"));
        Time.Device.Advance(TimeSpan.FromMinutes(20));
        Host.Run(1.5f);
        Assert.Equal(("--:--:--", false), (Reads("PowerUpDigCost/Timer"), Shows("PowerUpDigCost/Look")));
    }
}
