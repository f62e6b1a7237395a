using Kroxy.Tests;
using Kroxy.Tests.Keeper;

namespace Kroxy.Bench;

/// <summary>
/// What the free games pay a casual player in a minute, beside a dig at the newest open site. Their bones are held against
/// those of the dig, and their coins against its price. It plays for two months, which takes some minutes and no window.
/// </summary>
sealed class FreeGames : Scenario
{
    // A mine pays nothing or a whole bone, and some puzzles are solved at a glance, so a few of them tell nothing.
    const int Games = 20, Mines = 60, Digs = 20;

    static readonly int[] Stars = [5, 10, 17, 25, 40, 80];

    Hands m_pHands = null!;
    Manners m_pManners = null!;
    Tests.Keeper.Digging m_pDigging = null!;

    readonly record struct Wage(double Coins, double Bones, double Seconds);

    static int BonesHeld => SaveGame.File._Chests.Values.Sum(chest => chest.GetAllBonesNo());

    public override void Run(string[] arguments)
    {
        var host = new HeadlessHost(new DateTimeOffset(2025, 6, 2, 7, 0, 0, TimeSpan.Zero));
        Dice.Source = new Random(1);
        UserFolder.Root = new TestServer().Options.Folder;
        GameContent.Register();
        Preferences.SetInt(ParentalControl.AgeKey, 30);
        RodoUI.AgreementSigned = true;
        Opening.Game();
        var keeper = new ParkKeeper(host);
        m_pHands = new(host);
        m_pManners = new(m_pHands, host);
        m_pDigging = new(m_pHands, m_pManners);
        m_pManners.Learn(Place.DigSite, m_pDigging.Dig);
        foreach (int stars in Stars)
        {
            while (keeper.Stuck is null && Shared.XP.RealValue < stars) keeper.Live();
            if (keeper.Stuck is not null) break;
            Compare();
        }
        if (keeper.Stuck is not null) Console.WriteLine(string.Join('\n', keeper.Diary.TakeLast(40)));
        Report("stuck", keeper.Stuck is null ? 0 : 1, keeper.Stuck ?? "", atMost: 0);
    }

    void Compare()
    {
        m_pHands.Until(() => Scenes.Find("StartScreen/ButtonPlay") is { IsActive: true, Transform.Scale.X: > 0.9f }, 60);
        m_pHands.Tap("StartScreen/ButtonPlay");
        m_pHands.Until(() => !Scenes.IsLoaded(Loader.SceneName) && Hands.Park is not null, 60);
        m_pManners.GoHome();

        double price = m_pDigging.NewestSite.GetPrice();
        var dig = Measure(m_pDigging.Go, Digs);
        Console.WriteLine($"\n{Shared.XP.RealValue} stars, {Shared.Likes.RealValue} likes; "
            + $"a dig at the {m_pDigging.NewestSite._ID} costs {price} and brings {dig.Bones:0.0} bones in {dig.Seconds:0} s");
        foreach (var outing in Outings.Free(m_pHands, m_pManners))
        {
            var game = Measure(outing.Go, outing is FreeMine ? Mines : Games);
            double worth = game.Coins / price + game.Bones / dig.Bones;
            Report($"{Shared.XP.RealValue} stars, {outing}", worth * dig.Seconds / game.Seconds,
                $"digs ({game.Seconds:0} s a game)", atMost: 1);
        }
        App.Pause(true);
        m_pHands.Wait(0.1f);
        App.Pause(false);
        HerokuSessionManager.RestartGame();
        m_pHands.Wait(0.1f);
    }

    /// <summary>The means of so many rounds.</summary>
    static Wage Measure(Func<bool> go, int rounds)
    {
        var (coins, bones, began) = (Shared.Coins.RealValue, BonesHeld, Time.Device.GetUtcNow());
        for (int round = 0; round < rounds; round++) go();
        double seconds = (Time.Device.GetUtcNow() - began).TotalSeconds;
        return new((double)(Shared.Coins.RealValue - coins) / rounds, (double)(BonesHeld - bones) / rounds, seconds / rounds);
    }
}
