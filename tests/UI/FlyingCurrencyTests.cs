/*
 * Follows currency sprites from their source to the counters in the top panel. Gain books the
 * amount and then sends the sprites off, so during a flight the real value is ahead of the
 * counter, and both must agree in the end. The tests disturb the flight with further bursts,
 * pauses, purchases and full banks. The last one covers finds from a mine, which fly without the
 * emitter.
 */
namespace Kroxy.Tests.UI;

using EType = KroxyCollectedResource.EType;

/// <summary>Currency on its way to the top panel.</summary>
public sealed class FlyingCurrencyTests : HudTest
{
    static KroxyCurrencyEmitter Emitter => Scenes.FindAll<KroxyCurrencyEmitter>()[0];

    /// <summary>
    /// The limit does not equal the number of sprites: 10 gems under a limit of 4 fly as five, and
    /// an amount of 0 still sends one. A null takes the other kind of limit, which gives 52 sprites
    /// for 1000.
    /// </summary>
    [WorldTheory]
    [InlineData(null, 1000, 52)]
    [InlineData(4, 10, 5)]
    [InlineData(500, 3, 3)]
    [InlineData(500, 0, 1)]
    public void The_shares_add_up_to_the_amount(int? limit, int amount, int sprites)
    {
        Open();
        Emitter.GetCurrencyData(EType.GEM)!._MaxNumInstances =
            limit is { } most ? new MaxInstancesValueOneToMaxSO { _MaxInstances = most } : new MaxInstancesValueMaxSO();
        Gain(Shared.Gems, EType.GEM, amount);
        Assert.Equal((sprites, amount), (Emitter.GetNumFlyingResources(EType.GEM), Emitter.GetFlyingResourcesValue(EType.GEM)));
        // The counter still shows the 5 gems the player began with, as nothing has landed yet.
        Assert.Equal("5", Reads("Gems/Value"));
        Host.Run(3);
        Assert.Equal(amount == 1000 ? "1 005" : $"{5 + amount}", Reads("Gems/Value"));
    }

    [WorldFact]
    public void Overlapping_bursts_are_one_flight_and_later_ones_reuse_their_sprites()
    {
        Open();
        List<string> news = [];
        KroxyCurrencyEmitter.EventResourcesStartsMoving += (_, type) => news.Add($"start {type}");
        KroxyCurrencyEmitter.EventResourcesEndMoving += (_, type) => news.Add($"end {type}");
        Gain(Shared.Coins, EType.COIN, 50);
        Host.Run(0.5f);
        // The first burst is still in the air, so the second joins it without a start or end of
        // its own.
        Gain(Shared.Coins, EType.COIN, 50);
        Host.Run(2);
        int made = Emitter.Object.Children.Count;
        Gain(Shared.Coins, EType.COIN, 50);
        Assert.Equal(["start COIN", "end COIN", "start COIN"], news);
        // The third burst flies with sprites that have landed, so the emitter gets no new
        // children.
        Assert.Equal(made, Emitter.Object.Children.Count);
    }

    /// <summary>
    /// The player has 100 coins and gains 300, which makes 400; the purchase takes 250 of them and
    /// leaves 150.
    /// </summary>
    [WorldTheory]
    [InlineData("pause", 400)]
    [InlineData("journey", 400)]
    [InlineData("purchase", 150)]
    [InlineData("mentor", 400)]
    public void The_counter_ends_at_the_real_value_whatever_happens_in_mid_flight(string what, int coins)
    {
        Open();
        Gain(Shared.Coins, EType.COIN, 300);
        Host.Run(0.3f);
        if (what == "pause")
        {
            App.Pause(true);
            // A pause brings the counter to the final value at once, without waiting for the
            // sprites.
            Assert.Equal(coins, Shared.Coins.CounterValue);
            App.Pause(false);
        }
        if (what == "journey") Travel(Place.Arena);
        if (what == "purchase") Shared.Coins.Dec(250, 250);
        // The flight has to go on although game time stands still.
        if (what == "mentor") Time.Scale = 0;
        Host.Run(3);
        Assert.Equal((coins, $"{coins}"), (Shared.Coins.RealValue, Reads("Coins/Value")));
    }

    [WorldFact]
    public void Coins_bounce_off_a_full_bank()
    {
        Open();
        int bounced = 0;
        KroxyCollectedResource.EventStartMaxAnimation += _ => bounced++;
        // 100 coins and 100 more would make 200, but the bank holds 120, so some sprites must
        // bounce.
        Shared.Coins.SetMax(120, clampValues: true);
        Gain(Shared.Coins, EType.COIN, 100);
        Host.Run(3);
        Assert.True(bounced > 0 && Shows("Coins/Max"));
        Assert.Equal("120", Reads("Coins/Value"));
        Assert.DoesNotContain(Emitter.Object.Children, sprite => sprite.IsActive);

        Shared.Coins.SetMax(500, clampValues: false);
        Assert.False(Shows("Coins/Max"));
    }

    [WorldFact]
    public void The_piggy_bank_is_in_view_only_around_its_own_flights()
    {
        Open();
        Gain(Shared.Coins, EType.COIN, 5);
        Assert.False(Shows("Piggy/Look"));
        Gain(Shared.Piggy, EType.PIGGY, 5);
        Until(() => Emitter.GetNumFlyingResources(EType.PIGGY) == 0);
        // The second flight starts 0.8 seconds after the first has landed. At the check, 1.5
        // seconds after that landing, the bank must still be in view, so the first flight may not
        // hide it during the second.
        Host.Run(0.8f);
        Gain(Shared.Piggy, EType.PIGGY, 5);
        Host.Run(0.7f);
        Assert.True(Shows("Piggy/Look"));
        Host.Run(2.5f);
        Assert.False(Shows("Piggy/Look"));
    }

    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_find_from_a_mine_leaves_the_counting_to_its_listener(bool full)
    {
        int landed = 0, bounced = 0;
        // The listener decides whether the bank is full and does the counting, which is why the
        // counter itself is expected to stay at 0.
        DungeonCollectedResource.EventAnimToBankCompleted += find => (find.IsMaxValue, landed) = (full, find.Value);
        DungeonCollectedResource.EventStartMaxSequence += _ => bounced++;
        var coins = new CurrencyVariable { MaxValue = 100 };
        var picture = new SceneObject("Find").Add<Image>();
        float seconds = picture.Object.Add(new DungeonCollectedResource { _Image = picture, _ResourceNo = coins })
            .Setup(new(300, 0), 7);
        Host.Run(seconds + 0.1f);
        // A find that meets a full bank bounces once and outlives its flight a little; otherwise
        // its picture is gone by now.
        Assert.Equal((7, 0, full, full), (landed, coins.CounterValue, bounced == 1, picture.IsAlive));
        Until(() => !picture.IsAlive, seconds: 0.3f);
    }

    /// <summary>
    /// The second argument of 0 leaves the counter where it is, so that the sprites can raise it as
    /// they land.
    /// </summary>
    static void Gain(CurrencyVariable currency, EType type, int amount)
    {
        currency.Add(amount, 0);
        KroxyCurrencyEmitter.EmitCurrencyBackUI(type, amount, Screen.Center);
    }
}
