namespace Kroxy.Tests.UI;

/// <summary>The base of tests about the top panel, over a park of one cage.</summary>
public abstract class HudTest : ParkTest
{
    protected static KroxyTopPanelPark Panel => Find("TopPanel").Get<KroxyTopPanelPark>()!;

    protected void Open(Action<SamplePark>? change = null)
    {
        var park = new SamplePark(xp: 22, coins: 100, gems: 5);
        park.Cage(eDinoID.Dino5, 1, 3);
        change?.Invoke(park);
        EnterPark(park);
        Host.Run(1);
    }

    protected static bool Shows(string path) => Find($"TopPanel/{path}").IsActive;
    protected static string Reads(string path) => Find($"TopPanel/{path}").Get<Text>()!.Value;
}
