namespace Kroxy.Tests;

/// <summary>The base of tests that start the whole game as a player does, against the real services.</summary>
public abstract class GameTest : OnlineTest
{
    protected const string PlayButton = "StartScreen/ButtonPlay";

    protected static KroxyParkManager Park => KroxyParkManager.singleton;
    protected static KroxyCameraPark Eye => Park._ParkCamera;
    protected static bool IsPlayUp => Scenes.Find(PlayButton) is { IsActive: true, Transform.Scale.X: > 0.9f };

    /// <summary>The park is in view, and the curtain is open.</summary>
    protected static bool IsInPark =>
        !Scenes.IsLoaded(Loader.SceneName) && Scenes.IsLoaded(KroxyParkManager.SceneName) && KroxyParkFader.Underway is null;

    /// <summary>Starts the game on this park, or on what is stored, and plays until the park is open.</summary>
    protected void BootIntoPark(SamplePark? park = null, int age = 30)
    {
        BootToTitle(park, age);
        PressPlay();
    }

    /// <summary>Starts the game for a player who has agreed, and waits for the Play button.</summary>
    protected void BootToTitle(SamplePark? park = null, int age = 30)
    {
        Agree(park, age);
        Opening.Game();
        Until(() => IsPlayUp);
    }

    /// <summary>Waits for the Play button, presses it, and waits until the park is open.</summary>
    protected void PressPlay()
    {
        Until(() => IsPlayUp);
        Tap(PlayButton);
        Until(() => IsInPark);
    }
}
