namespace Kroxy.Tests;

/// <summary>The base of tests that go straight into the real park, without the title and without services.</summary>
public abstract class ParkTest : WorldTest
{
    protected ParkTest() => GameContent.Register();

    protected static KroxyParkManager Park => KroxyParkManager.singleton;
    protected static KroxyCameraPark Eye => Park._ParkCamera;

    /// <summary>Opens this park, or the stored one, and plays until it takes input.</summary>
    protected void EnterPark(SamplePark? park = null)
    {
        park?.Store();
        Opening.Scene(KroxyParkManager.SceneName);
        Until(() => Park.InitCompleted && KroxyGameInput.IsActive);
    }

    /// <summary>Sets off, and plays until the curtain has opened again.</summary>
    protected void Travel(Place place)
    {
        Assert.True(KroxyParkFader.GoTo(place), $"No way leads to {place}.");
        UntilArrival();
    }
}
