using Kroxy.Wire;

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

    /// <summary>Makes this a game that is to be had in a store.</summary>
    protected static void BeInStore() => Backend.Link = new StoreCopy();

    sealed class StoreCopy : IServiceLink
    {
        public Deployment Deployment { get; } = Deployment.Generate() with { StoreLink = "https://example.org" };
        public string? StaffKey => null;
        public bool IsReachable => false;

        public Task<Uri?> FindAsync(CancellationToken cancel) => Task.FromResult<Uri?>(null);
    }
}
