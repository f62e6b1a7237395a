/*
 * Spins the wheel in a running park and compares the prize on the wheel with the save, the
 * counters on screen and the crates. EnterWheel brings a fresh park to the wheel, SpinForGems buys
 * a spin and stops it, and Owned reads from the save how much there is of a kind of prize.
 * SpinForGems returns while the wheel may still be turning, so a test waits for Wheel.Enabled to
 * drop, or for the buttons to return, before it looks at the outcome. A spin costs 6 gems, on
 * which several of the expected sums rest.
 */
using static Kroxy.Lottery.LotteryRewardSO;

namespace Kroxy.Tests.Lottery;

/// <summary>Spinning the wheel, and what it pays.</summary>
public sealed class WheelTests : ParkTest
{
    static readonly int Spins = Rounds.Usually(12);

    static LotteryWheel Wheel => Only<LotteryWheel>();

    [WorldFact]
    public void The_prize_is_the_segment_under_the_pointer_and_is_known_from_the_stop_on()
    {
        EnterWheel();
        var wheel = Wheel;
        var segments = Scenes.FindAll<LotteryWheelReward>().ToList();
        var tip = Find("Tongue/Tip").Transform;
        HashSet<LotteryWheelReward> winners = [];
        for (int spin = 0; spin < Spins; spin++)
        {
            LotteryButtonStart.EventButtonPressed.FastInvoke();
            // A random number of steps lets the wheel halt at varying angles.
            Host.Step(Dice.Range(80, 130));
            LotteryButtonStop.EventButtonPressed.FastInvoke();
            // Read right after the stop, while the wheel still turns: the prize must be settled by
            // then.
            var promised = LotteryContent.Prizes.Owed;
            Until(() => !wheel.Enabled);
            Host.Run(0.6f);

            // A segment covers 30 degrees from its own upward axis. The range takes in 0 but not
            // 30, so a pointer on a border belongs to one segment, and Single fails if none or two
            // match.
            var under = segments.Single(segment =>
                Maths.SignedAngle(segment.Transform.ToLocal(tip.Position), Vector2.UnitY) is >= 0 and < 30);
            var shown = under.SelectedReward;
            Assert.Equal((shown, shown, null), (wheel.Prize!.Reward, promised, Stored._LotteryOwedPrize));
            winners.Add(under);
            // Cuts off what the wheel would still do after a spin, so that the next round can
            // start at once.
            wheel.StopAllRoutines();
        }
        // Guards against a wheel that favours a few segments: 12 spins must hit at least 4
        // different ones.
        Assert.True(winners.Count >= Math.Min(Spins / 3, segments.Count));
    }

    [WorldFact]
    public void Every_kind_of_prize_is_stored_before_it_is_shown_and_reaches_its_place()
    {
        EnterWheel();
        Shared.Piggy.Init(0, max: 100);
        foreach (var reward in Economy.All<LotteryRewardSO>().DistinctBy(reward => reward._Type))
        {
            // Emptied in each round and given a high limit, so that a coin prize fits in whole.
            Shared.Coins.Init(0, max: 1_000_000);
            SaveGame.Save();
            int before = Owned(reward._Type), crated = Crated();
            int amount = reward._Type switch
            {
                EType.EMPTY => 0,
                EType.COINS => reward._Quantity * Shared.Likes.RealValue,
                _ => reward._Quantity,
            };
            Array.Fill(Wheel.SelectedRewardSet._Rewards, reward);
            SpinForGems();
            // The price leaves the same purse that the prize fills: a prize of 10 gems raises the
            // total by just 4.
            if (reward._Type == EType.GEMS) before -= 6;
            Until(() => !Wheel.Enabled);
            // No save is asked for between the spin and this check, so the game itself must have
            // stored the prize before the dialog opens.
            Assert.Equal((reward, before + amount), (Wheel.Prize!.Reward, Owned(reward._Type)));

            if (reward._Type != EType.EMPTY)
            {
                UntilDialog<DialogLotteryReward>();
                // The second tap must not pay again; the sums below would show it.
                for (int tap = 0; tap < 2; tap++) Tap("DialogLotteryReward/ButtonCollect");
            }
            Until(() => Find("ScreenLottery/ButtonBack").IsActive);
            Host.Run(3);
            SaveGame.Save();
            // Currency goes to a purse and leaves the crates as they were, while other prizes also
            // raise the number on a crate by their amount.
            Assert.Equal((before + amount, crated + (reward.IsCurrency ? 0 : amount)), (Owned(reward._Type), Crated()));
            // The number on screen must have caught up with the real one once the coins and gems
            // have landed.
            Assert.All([Shared.Coins, Shared.Gems, Shared.Piggy], purse => Assert.Equal(purse.RealValue, purse.CounterValue));
        }

        static int Crated() => Scenes.FindAll<LotteryCrate>().Sum(crate => int.Parse(crate._Num.Value));
    }

    [WorldFact]
    public void A_prize_that_the_park_has_not_delivered_comes_before_the_next_spin_and_leaves_the_free_one()
    {
        EnterWheel();
        Travel(Place.Park);
        Until(() => Park.InitCompleted);
        LotteryContent.LotteryFreeSpin.Value = true;
        // Promised in the park, so the debt is already there when the wheel's screen opens.
        LotteryPrizes.Promise(Economy.Named<LotteryRewardSO>("gems_10"));
        Travel(Place.Lottery);
        UntilDialog<DialogLotteryReward>();
        Tap("DialogLotteryReward/ButtonCollect");
        Host.Run(3);
        // 100 gems and the 10 owed; nothing was charged, and the free spin is still on offer.
        Assert.Equal((110, null), (Stored._BillsNo, Stored._LotteryOwedPrize));
        Assert.Equal((true, false), (Find("Spins/ButtonFree").IsActive, Find("Spins/ButtonGems").IsActive));
    }

    [WorldFact]
    public void No_spin_is_sold_while_a_late_prize_still_flies_to_its_crate()
    {
        EnterWheel();
        Travel(Place.Park);
        LotteryPrizes.Promise(Economy.Named<LotteryRewardSO>("card_rare"));
        Travel(Place.Lottery);
        UntilDialog<DialogLotteryReward>();
        Tap("DialogLotteryReward/ButtonCollect");
        // Taps without a pause from the moment the card is collected. Just one may be taken, and
        // only when the wheel can turn: 100 - 6 = 94.
        for (int i = 0; i < 200; i++) Tap("Spins/ButtonGems");
        Assert.Equal((true, 94, false), (Wheel.Enabled, Shared.Gems.RealValue, Find("ScreenLottery/ButtonBack").IsActive));
    }

    [WorldFact]
    public void Where_nothing_can_be_drawn_coins_are_given()
    {
        EnterWheel(coins: 0);
        PrizesContent.Rewards._CardsContainerAll._Cards = [];
        var prize = LotteryContent.Prizes.Grant(Economy.Named<LotteryRewardSO>("card_rare"));
        Assert.Equal((EType.COINS, 10 * Shared.Likes.RealValue), (prize.Reward._Type, Stored._CoinsNo));
    }

    [WorldFact]
    public void Two_taps_pay_once_and_an_empty_purse_leads_to_the_shop()
    {
        // 9 gems pay for one spin and leave 3, too few for another. The empty prize adds none
        // back.
        EnterWheel(gems: 9);
        Array.Fill(Wheel.SelectedRewardSet._Rewards, Economy.Named<LotteryRewardSO>("empty"));
        Tap("Spins/ButtonGems");
        SpinForGems();
        // Escape must not lead out of the wheel's screen during a spin.
        Host.Press(Key.Escape);
        Until(() => Find("Spins/ButtonGems").IsActive);
        Host.Run(1);
        Assert.Equal((3, Place.Lottery), (Stored._BillsNo, Places.Current));

        TapAndWait("Spins/ButtonGems");
        Assert.Equal((3, false, 1), (Shared.Gems.RealValue, Wheel.Enabled, DialogManager.singleton.NumOpenedDialogs));
    }

    [WorldTheory]
    [InlineData(5, 0, 2)]
    [InlineData(15, 1, 1)]
    [InlineData(25, 1, 1)]
    public void The_wheel_fits_the_XP_and_stays_the_same(int xp, int stored, int chosen)
    {
        // XP 5 fits no range, so the last wheel is taken in place of the stored one. 15 and 25 are
        // the two ends of the second range, and both keep the stored wheel 1.
        LotteryRewardSetContainerSO wheels = new()
        {
            _RewardSet = [new() { _RequiredXP = (10, 15) }, new() { _RequiredXP = (15, 25) }, new() { _RequiredXP = (90, 99) }],
        };
        Preferences.SetInt(LotteryRewardSetContainerSO.IndexKey, stored);
        Assert.All(Enumerable.Range(0, 8), _ => Assert.Same(wheels._RewardSet[chosen], wheels.Choose(xp)));
    }

    /// <summary>
    /// Related kinds share one total, since a test compares before and after and needs just the
    /// difference. A kind without a line of its own counts as 0, so a new prize with a quantity
    /// must be added here.
    /// </summary>
    static int Owned(EType kind) => kind switch
    {
        EType.BONE_COMMON or EType.BONE_EPIC => Stored._Chests.Values.Sum(chest => chest.GetAllBonesNo()),
        EType.CARD_COMMON or EType.CARD_RARE or EType.CARD_EPIC =>
            Stored._BattleCards.Values.Sum(cards => Json.Read<Dictionary<string, int>>(cards)!.Values.Sum()),
        EType.DINO_DECO_COMMON or EType.DINO_DECO_EXPEDITION => SaveUtils.ReadDressFile().m_vAvailableDecorations.Values.Sum(),
        EType.COINS => Stored._CoinsNo,
        EType.GEMS => Stored._BillsNo,
        EType.PIGGY_GEMS => Stored._PiggyBank,
        EType.DYNAMITES => Stored._VehiclesAbilityCounter.Get(Shared.Gameplay._DynamiteVehicle._ID),
        _ => 0,
    };

    [WorldFact]
    public void The_fair_has_a_tune_of_its_own_that_ends_with_the_visit()
    {
        // A voice that is faded out to volume 0 counts as silent, even if it is still in the list.
        static bool Heard() => Speakers.Voices.Any(voice => voice.Clip.Name == "dress_up" && voice.Volume > 0);
        EnterWheel();
        Assert.True(Heard());
        Travel(Place.Park);
        Assert.False(Heard());
    }

    void EnterWheel(int coins = 100, int gems = 100)
    {
        var park = new SamplePark(xp: 22, coins, gems) { Save = { _BankLevel = 9 } };
        park.Cage(eDinoID.Dino5, 1);
        EnterPark(park);
        Travel(Place.Lottery);
        Host.Run(0.5f);
    }

    void SpinForGems()
    {
        Tap("Spins/ButtonGems");
        Until(() => Find("Stop/ButtonStop").IsActive);
        Host.Run(0.4f);
        Tap("Stop/ButtonStop");
    }
}
