[assembly: Kroxy.Tests.ChangingLabel("ScreenMinigame.*/Board/Question", "ID_QUIZ_(SELECT|.*_VERDICT|.*_REMEMBER)",
    "Pachycephalosaurus")]
[assembly: Kroxy.Tests.ChangingLabel("ScreenMinigame.*/Points/Value", "ID_QUIZ_POINTS", "48")]
[assembly: Kroxy.Tests.ChangingLabel("ScreenMinigameCorrectDinoShadow/.*/Plate/Name", @"ID_DINO_\d+", "")]

namespace Kroxy.Tests.Minigames;

/// <summary>The base of tests that walk from the park into a small game.</summary>
public abstract class MinigameTest : ParkTest
{
    /// <summary>A park with one dinosaur, unless another is given.</summary>
    protected T Enter<T>(Place place, SamplePark? park = null) where T : Component
    {
        EnterPark(park ?? ParkWith([1]));
        Travel(place);
        Host.Run(0.5f);
        return Find($"Screen{place}").Get<T>()!;
    }

    /// <summary>A cage of these levels for each of the first species.</summary>
    protected static SamplePark ParkWith(params int[][] cages)
    {
        var park = new SamplePark(xp: 20, coins: 0, gems: 0);
        foreach (var (species, levels) in Shared.Gameplay._Dinozaury.Zip(cages)) park.Cage(species._ID, levels);
        return park;
    }

    protected void Start(Minigame game)
    {
        Tap("ButtonStart");
        Until(() => game._Timer.Enabled && KroxyGameInput.IsActive);
    }

    protected void Tap(Component thing) => Host.Tap(Screen.PointOf(thing.Object));

    /// <summary>For each tier: "+" if it is won, "-" if it is missed, "." if neither.</summary>
    protected static string Medals(Minigame game) => string.Concat(game._Timer._Rewards.Select(row =>
        row._StateCollected.IsActiveSelf ? '+' : row._StateFailed.IsActiveSelf ? '-' : '.'));

    /// <summary>Makes a prize pay so many coins and nothing else.</summary>
    protected static void Pays(ExpeditionSO prize, int coins) =>
        (prize._Rewards, prize._LikesToCoinsMultipier) = ([new() { _NumBones = 0, _NumCoins = coins }], 0);

    protected void TakePrize(Minigame game)
    {
        Assert.False(game.IsReady);
        UntilDialog<DialogExpeditionSummary>();
        for (int i = 0; i < 60 && !game.IsReady; i++)
        {
            Host.Press(Key.Escape);
            Host.Run(0.5f);
        }
        Assert.True(game.IsReady);
        Host.Run(1);
    }
}
