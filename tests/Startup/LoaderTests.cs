using Kroxy.Content;

namespace Kroxy.Tests;

public sealed class LoaderTests : GameTest
{
    int m_nArrivals;

    public LoaderTests() => KroxyParkManager.EventIntroCompleted += _ => m_nArrivals++;

    static bool SaysNoConnection => Find("StartScreen/NoConnection").IsActive;

    [WorldFact]
    public void TwoTapsOnPlayEnterTheParkOnce()
    {
        int sessions = 0;
        HerokuSessionManager.EventSessionStarted += () => sessions++;
        BootToTitle(SampleSaves.Grown());
        Tap(PlayButton);
        Tap(PlayButton);
        Until(() => IsInPark);
        Assert.Equal((1, 1, true, "KroxyPark"), (sessions, m_nArrivals, KroxyGameInput.IsActive, Scenes.Active.Name));
    }

    [WorldFact]
    public void EscapeDoesNothingUntilPlayIsUpAndThenQuits()
    {
        int heardBehind = 0;
        DialogManager.EventDeviceButtonBackPressed += _ => heardBehind++;
        Start();
        while (Scenes.Find(PlayButton) is not { IsActive: true }) Host.Press(Key.Escape);
        Assert.Equal((false, 0), (App.WantsToQuit, heardBehind));
        Host.Press(Key.Escape);
        Assert.True(App.WantsToQuit);
    }

    [WorldFact]
    public void MinimisingAtEveryFrameOfTheStartChangesNothing()
    {
        Start();
        for (int frame = 0; frame < 1000 && m_nArrivals == 0; frame++)
        {
            StayAway(TimeSpan.FromSeconds(11));
            if (IsPlayUp) Tap(PlayButton);
            Host.Step();
        }
        Assert.Equal((1, true, false), (m_nArrivals, KroxyGameInput.IsActive, TimeManager.IsOffline));
    }

    [WorldTheory]
    [InlineData(1)]
    [InlineData(20)]
    [InlineData(45)]
    [InlineData(100)]
    public void ClosingTheWindowWhileLoadingKeepsThePark(int frames)
    {
        Start();
        Host.Step(frames);
        App.Shutdown();
        Assert.Equal(SampleSaves.Grown().Save._DinoCagesOrder, SaveUtils.CoLocalSave!._DinoCagesOrder);
    }

    [WorldFact]
    public void WithoutAServerTheGameStartsOfflineAndRecoversWithWhatWasPlayed()
    {
        Server.Stop();
        BootToTitle(SampleSaves.Grown());
        Assert.True(TimeManager.IsOffline && SaysNoConnection);
        PressPlay();
        Shared.Gems.Add(7, 1);
        int gems = Shared.Gems.RealValue;

        Server.Start();
        Until(() => IsPlayUp);
        Assert.False(TimeManager.IsOffline || SaysNoConnection);
        PressPlay();
        Until(() => HerokuSessionManager.HerokuId > 0);
        Assert.Equal(gems, Shared.Gems.RealValue);
    }

    [WorldFact]
    public void TheNoticeFollowsTheConnectionWhilePlayIsUp()
    {
        BootToTitle();
        Assert.False(SaysNoConnection);
        Server.Stop();
        Until(() => SaysNoConnection);
        Server.Start();
        Until(() => !SaysNoConnection && Find("StartScreen/Hint").IsActive);
    }

    [WorldFact]
    public void ALongPauseLeadsThroughTheTitleBackIntoThePark()
    {
        BootIntoPark(SampleSaves.Grown());
        Time.Scale = 0;
        KroxyGameInput.IsActive = false;
        StayAway(TimeSpan.FromHours(2));
        PressPlay();
        Assert.Equal((2, false, 120), (m_nArrivals, SaveUtils.IsConflict, Shared.Gems.RealValue));
    }

    [WorldFact]
    public void AGameThatIsTooOldOffersTheUpdateInsteadOfPlay()
    {
        Start();
        Until(() => KroxyParkManager.IsSingletonCreated);
        RemoteSettings.Apply("""{"1MinVersion_Android": "99.00"}""");
        Host.Run(2);
        Tap("StartScreen/ButtonUpdate");
        Assert.False(IsPlayUp);
        Assert.Equal([new Uri(ContentFiles.PathOf("About.html"))], ((QuietDevice)Device.Current).Opened);
    }

    [WorldTheory]
    [InlineData("Unix 6.12.0.1", 6.12f)]
    [InlineData("Microsoft Windows NT 10.0.22631.0", 10f)]
    [InlineData("Unknown.", 0f)]
    public void TheSystemsVersionIsItsFirstNumber(string description, float version) =>
        Assert.Equal(version, SystemPlatformManager.GetSystemVersion(description));

    static void Start()
    {
        Agree(SampleSaves.Grown());
        Opening.Game();
    }
}
