/*
 * Checks that coins are not lost when the bank is full. The long test holds a table of sources,
 * and for each one travels to its place, fills the bank to the brim, uses the source and compares
 * what was promised with what was paid and what still waits. The stored balance must agree at
 * once, without a save by the test. The other tests cover a trade that needs a bigger bank, and
 * gem prizes that depend on room in the piggy bank.
 */
using Kroxy.Tests.Visitors;

namespace Kroxy.Tests.Street;

/// <summary>What becomes of coins for which the bank has no room.</summary>
public sealed class FullBankTests : CrowdTest
{
    /// <summary>
    /// Full is both the balance and the limit before each source is used. Value is the amount
    /// promised wherever the test can choose it.
    /// </summary>
    const int Full = 5000, Value = 60;
    const string Clink = "sfx/currency/coin_big";

    static CurrencyVariable Coins => Shared.Coins;

    /// <summary>
    /// Each source is used once, and says what it promised and how much of that waits where it was. A game that is killed right
    /// after that finds the same coins.
    /// </summary>
    [WorldFact]
    public void Every_source_of_coins_pays_what_it_has_promised_or_keeps_it()
    {
        var park = SampleSaves.Grown();
        // These lines stock the sources: nine hours of popcorn, 700 in the ticket booth, material
        // for the factory and a heap in the first cage. An empty source would promise 0, which
        // counts as a fault.
        park.Save.SetpgradableTypeLevel("popcorn", 2);
        park.Save.SetUpgradableTypeExitDate("popcorn", UtilTime.SaveTime(TimeManager.Now.AddHours(-9)));
        (park.Save._TicketBoothTill, park.Save._FactoryResources) = (700, [100, 100, 100]);
        park.Save._Cages.Values.First()._Poos.Add(3);
        EnterCrowd(park: park);
        var (till, popcorn) = (Entrance._TicketBooth, Park.GetFoodBooth(0)!._FoodBooth);
        // The gems before a pack is bought. Fewer of them afterwards mean the purchase went
        // through.
        int gems = Shared.Gems.RealValue;
        bool sold = false;
        DialogSellBones.EventButtonSellPressed += () => sold = true;

        (Place Place, string Source, Func<(int Promised, int Waiting)> Use)[] sources =
        [
            (Place.Park, "the ticket booth", () => Collect(() => Shared.BoothCoins.RealValue, till.OnButtonCollectPressed)),
            (Place.Park, "a food booth", () => Collect(() => Maths.Ceiling(popcorn.CurrentIncome), popcorn.EvBtnBankPressed)),
            (Place.Park, "bones for sale", () =>
            {
                DialogManager.singleton.ShowDialog<DialogSellBones>(it => it.InitDialog(Value))!.OnButtonSellPressed();
                // If the sale was turned down, the bones are still there and their worth counts as
                // waiting.
                return (Value, sold ? 0 : Value);
            }),
            (Place.Park, "a pack of coins", () =>
            {
                DialogManager.singleton.ShowDialog<DialogIAPShop>(it => it.InitDialog(null))!.onBuyCoinsButton(0);
                return (Value, Shared.Gems.RealValue < gems ? 0 : Value);
            }),
            (Place.Park, "a goal", () =>
            {
                DialogManager.singleton.ShowDialog<DialogAchievements>(it => it.InitDialog());
                var card = Scenes.FindAll<AchievementItem>()
                    .First(it => !SaveGame.File.isAchievementCompleted(it.AttachedAchievement!._ID));
                // Unlocks a goal that is still open, so that its card has a reward to claim.
                SaveGame.File.AchievementUnlock(card.AttachedAchievement!._ID);
                card.onClaimRewardButton();
                return (card.AttachedAchievement._CoinsReward, 0);
            }),
            (Place.Park, "a park event", () =>
            {
                Park.Object.Get<KroxyParkSpecialEventsManager>()!._SpecialEvents = [Event("vip")];
                // Without a date for the next task, the event can start as soon as the entrance
                // gets the focus.
                SaveGame.File._NextDailyTaskTime = null;
                KroxyParkCell_Entrance.EventEntranceGotFocus.FastInvoke(Entrance);
                FSMHumanStateInCage.EventAnimCollectCompleted.FastInvoke();
                return (Event("vip").CoinsReward, 0);
            }),
            (Place.Park, "a coin on the ground", () =>
            {
                var coin = KroxyParkDropItem.Drop(ParkDrops.Named("coin_10"), default);
                coin.OnPointerDown(Input.Pointer);
                return (coin._Value, 0);
            }),
            (Place.Park, "a heap under a rock", () => (Unearth<ParkCollectableCoin>("coin_heap")._NumCoins, 0)),
            (Place.Park, "a gold mine under a rock", () =>
            {
                var mine = Unearth<ParkCollectableGoldMine>("gold_mine");
                while (mine._NumCoins > 0) mine.EvClick();
                // Counts the drops that are marked as paid, as the mine spreads its sum over many
                // coins.
                return (Park.Object.GetAllInChildren<KroxyParkDropItem>().Where(coin => coin.IsPaid).Sum(coin => coin._Value), 0);
            }),
            (Place.Park, "droppings in the bin, which pay as plants do", () =>
            {
                var heap = (KroxyParkCageItem_Poo)Park.GetCage(0)!.Items.All[0];
                heap.EvItemDispossed();
                // The promise is the level of the heap times the worth of one coin, read from the
                // prototype and not from a coin that was dropped.
                return (heap.Level * heap._PooCoin.Prototype.Get<KroxyParkDropItem>()!._Value, 0);
            }),
            (Place.Park, "a table of rewards, as of expeditions, quizzes and tournaments", () =>
            {
                ExpeditionSO table = new() { _LikesNo = Shared.Likes, _Rewards = [new() { _NumBones = 0, _NumCoins = Value }] };
                return (PrizesContent.Rewards.Grant(table).Single()._Num, 0);
            }),
            (Place.Park, "the wheel", () => (LotteryContent.Prizes.Grant(Economy.Named<LotteryRewardSO>("coins_10")).Amount, 0)),
            (Place.Park, "a battle", () =>
            {
                ArenaPrize.Promise(Value);
                ArenaPrize.Collect(from: Screen.Center);
                return (Value, 0);
            }),
            (Place.Park, "a friend's gift", () =>
            {
                // The gift holds 60 and pays 2 for each, so 120 are due.
                new ParkGift { _Rewards = [new() { _NumCoins = Value }] }.Pay(perCoin: 2);
                return (2 * Value, 0);
            }),
            (Place.Park, "Santa's present", () =>
            {
                // The present is put together by hand. Its currency for gems is the coin purse
                // too, so either kind of reward lands in the bank under test. The promise is the
                // present number of likes, which must not be zero.
                var box = Entrance.Object.Add("Present");
                var present = box.Add(new XMasGift
                {
                    _LikesNo = Shared.Likes, _CoinsNo = Coins, _GemsNo = Coins,
                    _CoinReward = [1], _GemReward = [Shared.Likes.RealValue],
                    _Button = Cells.Button(box, new(0, 0, 1, 1)), _OpenFX = box.Add("Burst"), _GiftRoot = box.Add("Box"),
                });
                present.Init(Park);
                present.OnButtonClick();
                return (Shared.Likes.RealValue, 0);
            }),
            (Place.Park, "support", () =>
            {
                string file = CloudText.Pack(Json.Write(new cSupportFile { _Modificators = { ["CoinsChange"] = $"{Value}" } }));
                // The file goes through packing, the hash check and Apply, as a delivery has to
                // pass through both calls before it pays.
                SupportDelivery.Receive(file, SHA1.Hash(file));
                SupportDelivery.Apply();
                return (Value, 0);
            }),
            (Place.Park, "a coin in the sand", () =>
            {
                Park.Object.Add("Coin").Add(new KroxyDigSiteObject_Collectable
                {
                    _Type = KroxyDigSiteObject_Collectable.eSpecialType.Coin, _ItemsNo = Value,
                    _CurrencyNo = Coins, _SfxCollected = Clink,
                }).EvClick(cell: null!);
                return (Value, 0);
            }),
            (Place.Factory, "the factory", () =>
            {
                Tap("COIN/ButtonSelect");
                Tap("ButtonStart");
                // Material that still stands at 100 shows that no trade took place, so the worth
                // counts as waiting.
                return (Value, SaveGame.singleton._Values._FactoryResources[0].Value < 100 ? 0 : Value);
            }),
            (Place.MultidigLocal, "a coin on an island", () =>
            {
                var coin = Scenes.FindAll<IslandTreasure>(includeInactive: true).First(it => it._Currency == Coins);
                Only<IslandFinds>().PickUp(coin.Index, Only<LocalIslandDig>(), isOpen: _ => true);
                return (coin._Fee!.Pile, 0);
            }),
            (Place.Superminer, "a pile in a mine", () =>
            {
                var dig = Only<SuperminerDigManager>();
                var pile = dig._Finds._PileTemplate(MineCellType.SAND_COIN).Instantiate(dig.Object);
                pile.Init(dig, dig._Player.Place, new() { _Type = MineCellType.SAND_COIN, _NumCoins = Value });
                pile.OnPointerDown(Input.Pointer);
                return (Value, 0);
            }),
            (Place.MinigameCorrectDinoShadow, "the quiz of shadows", () =>
            {
                var quiz = Only<CorrectDinoShadowManager>();
                quiz._EventData._CoinReward = 1;
                Host.Run(0.5f);
                Tap("ButtonStart");
                // Presses the right shadow whenever the timer runs, round after round, until the
                // closing dialog opens.
                Until(() =>
                {
                    if (quiz._Timer.Enabled) quiz._Slots.First(slot => slot.SelectedDinoData == quiz.SelectedDino).OnPressed();
                    return IsOpen(nameof(DialogMinigameShadowsCompleted));
                });
                return (quiz.RewardCoins, 0);
            }),
        ];
        // Faults are gathered instead of asserted one by one, so a single run names every source
        // that fails.
        List<string> faults = [];
        foreach (var (place, source, use) in sources)
        {
            GoTo(place);
            // Comes after the journey, so coins booked on the way do not count. The save that
            // follows makes the stored balance start from Full as well.
            Coins.Init(Full, max: Full);
            SaveGame.Save();
            var (promised, waiting) = use();
            Host.Step();
            int paid = Coins.RealValue - Full;
            // With 700 promised, 0 paid and 700 waiting is right, and so is 700 paid and 0
            // waiting; 100 paid and 500 waiting is a fault. Promising nothing also fails, since
            // the source would then not have been tested.
            if (promised == 0 || paid + waiting != promised) faults.Add($"{source}: {paid} + {waiting} of {promised}");
            if (Stored._CoinsNo != Coins.RealValue) faults.Add($"{source}: {paid} are paid, but {Stored._CoinsNo - Full} saved");
        }
        AssertNone(faults);

        T Unearth<T>(string find) where T : ParkCollectableObject
        {
            // Takes a rock that has not been struck yet, so a second call in the same park finds
            // another one.
            var rock = Park.Object.GetAllInChildren<KroxyParkCellObject_Rock>(includeInactive: true).First(it => !it.Pressed);
            Eye.MoveToParkCellNow(rock.Cell.ParkPosition);
            Host.Step();
            rock._Awards = [Resources.Load<Template>($"Finds/{find}")];
            rock.OnButtonClick();
            return rock.Object.GetInChildren<T>(includeInactive: true)!;
        }

        static (int, int) Collect(Func<int> store, Action collect)
        {
            // Reads the store before and after collecting: the first is the promise, the second is
            // what stayed behind.
            int promised = store();
            collect();
            return (promised, store());
        }
    }

    [WorldFact]
    public void A_trade_that_does_not_fit_leads_to_the_bank_which_grows_on_the_spot()
    {
        EnterPark(new(xp: 8, coins: 2300, gems: 5) { Save = { _FactoryResources = [39, 35, 20] } });
        Travel(Place.Factory);
        Tap("COIN/ButtonSelect");
        Tap("ButtonStart");
        UntilDialog(nameof(DialogMentor));
        // Strikes Enter on each turn to get through the mentor's words, until the bank's dialog
        // follows.
        Until(() =>
        {
            Input.Strike(Key.Enter);
            return IsOpen(nameof(DialogDinoBank));
        });
        TapAndWait("ButtonUpgrade");
        // The upgrade took 1200 coins and 4 gems, and there is now room for one batch. Starting it
        // brings 500, from 1100 to 1600.
        Assert.Equal((1, 1100, 1), (Stored._BankLevel, Stored._CoinsNo, Only<FactoryPage>()._Batch.Most));
        Tap("ButtonStart");
        Assert.Equal(1600, Stored._CoinsNo);
        Travel(Place.Park);
        Assert.True(KroxyGameInput.IsActive);
    }

    [WorldFact]
    public void Nobody_promises_gems_that_the_piggy_bank_has_no_room_for()
    {
        var park = SampleSaves.Grown();
        park.Save._DiscoveredIDs.Add("piggy");
        EnterPark(park);
        var prize = Economy.Named<LotteryRewardSO>("piggy");
        var gifts = DialogManager.singleton.ShowDialog<DialogDailyGift>()!;
        // Draws anew on each call, so it answers for the state of the piggy bank at that moment.
        bool IsGiven() => gifts.DrawRandomGifts().Exists(gift => gift._Type == GiftOfTheDaySO.eRewardType.piggygem);
        Shared.Piggy.Init(0, max: 33);
        Assert.Equal((true, prize), (IsGiven(), LotteryContent.Prizes.Grant(prize).Reward));
        // Room for 5 gems is too little: the gift is left out of the draw and the wheel gives its
        // substitute, where an empty piggy bank allowed both.
        Shared.Piggy.Init(28, max: 33);
        Assert.Equal((false, LotteryContent.Prizes._Substitute), (IsGiven(), LotteryContent.Prizes.Grant(prize).Reward));
    }

    /// <summary>
    /// Returns at once if the place is already current, and leaves open dialogs alone then.
    /// Otherwise Escape closes them first. Journeys between two screens go by way of the park, and
    /// the one to MultidigLocal also by way of the DigSiteSelector.
    /// </summary>
    void GoTo(Place place)
    {
        if (Places.Current == place) return;
        Until(() =>
        {
            Input.Strike(Key.Escape);
            return !DialogManager.IsAnyOpen;
        });
        if (Places.Current != Place.Park) Travel(Place.Park);
        if (place == Place.MultidigLocal) Travel(Place.DigSiteSelector);
        if (place != Place.Park) Travel(place);
    }
}
