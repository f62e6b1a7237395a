namespace Kroxy.Tests;

/// <summary>A park with its top panel, built from a sample save.</summary>
public abstract class HudTest : WorldTest
{
    protected static KroxyParkManager Park => KroxyParkManager.singleton;
    protected static KroxyTopPanelPark Panel => Find("TopPanel").Get<KroxyTopPanelPark>()!;

    protected void Open(Action<SamplePark>? change = null)
    {
        GameContent.Register();
        var park = new SamplePark(xp: 22, coins: 100, gems: 5);
        park.Cage(eDinoID.Dino5, 1, 3);
        change?.Invoke(park);
        park.Store();
        Opening.Scene(KroxyParkManager.SceneName);
        Until(() => Park.InitCompleted && KroxyGameInput.IsActive);
        Host.Run(1);
    }

    protected void Travel(Place place)
    {
        Assert.True(KroxyParkFader.GoTo(place), $"No way leads to {place}.");
        Until(() => KroxyParkFader.Underway is null);
    }

    protected static bool Shows(string path) => Find($"TopPanel/{path}").IsActive;
    protected static string Reads(string path) => Find($"TopPanel/{path}").Get<Text>()!.Value;
}
