using static Kroxy.Shop.ShopTrial;

[assembly: ChangingLabel("DialogIAPShop/.*/(Offer|Halloween|Christmas|Dragon)/Name", "ID_OFFER_.*", "")]
[assembly: ChangingLabel("DialogIAPShop/.*/PiggyBank/Level/Value", "ID_PIGGY_LEVEL", "12")]
[assembly: ChangingLabel("DialogIAPShop/.*/Reason", "ID_PIGGY_BONUS_.*", "12")]
[assembly: ChangingLabel("DialogInfo/Window/Body/Message", "ID_PIGGY_INFO_.*", "")]
[assembly: ChangingLabel("DialogPreIAPShop/.*/Title", "ID_SHOP_NO_.*_TITLE", "")]
[assembly: ChangingLabel("DialogPreIAPShop/.*/Message", "ID_SHOP_NO_.*_TEXT", "")]
[assembly: ChangingLabel("NativeAlert/.*/Title", "ID_IAP_SYS_TITLE|ID_CANNOT_OPEN", "")]
[assembly: ChangingLabel("NativeAlert/.*/Message", "ID_IAP_SYS_PERMISSION_ERR|ID_CANNOT_OPEN_.*", "")]

namespace Kroxy.Tests.Shop;

/// <summary>Packs and the piggy bank, from a store that works and from one that does not.</summary>
public sealed class PurchaseTests : ShopTest
{
    [WorldFact]
    public void Coins_are_sold_once_a_click_and_only_while_the_bank_has_room_for_the_whole_pack()
    {
        var park = Small();
        park.Save._BankLevel = 3;
        BootIntoPark(park);
        OpenShop();
        int pack = Counter._CoinsTiersSettings[0].BankPartFill;
        Shared.Coins.SetMax(100 + 3 * pack - 1, clampValues: false);
        foreach (int sold in (int[])[1, 2, 2])
        {
            Counter.onBuyCoinsButton(0);
            Counter.onBuyCoinsButton(0);   // a double click
            Assert.Equal((100 + sold * pack, 20 - 4 * sold), (Shared.Coins.RealValue, Shared.Gems.RealValue));
            Host.Run(0.6f);
        }
    }

    [WorldTheory]
    [InlineData(Switch.None, 6)]
    [InlineData(Switch.Twice, 6)]
    [InlineData(Switch.Late, 6)]
    [InlineData(Switch.Declined, 0)]
    [InlineData(Switch.Cancelled, 0)]
    [InlineData(Switch.Closed, 0)]
    [InlineData(Switch.Empty, 0)]
    public void A_gem_pack_is_granted_once_or_not_at_all_and_the_shop_can_always_be_left(Switch trial, int gems)
    {
        Switches = trial;
        BootIntoPark(Small());
        OpenShop();
        Choose("Gems2/ButtonBuy");
        if (trial is Switch.Closed or Switch.Empty)
        {
            UntilDialog(nameof(NativeAlert));
            Input.Strike(Key.Enter);
        }
        else if (trial != Switch.Cancelled) Pay();
        UntilSettled();

        Assert.Equal(20 + gems, Shared.Gems.RealValue);
        Assert.Equal(gems > 0 ? 1 : 0, Server.Database.Number("SELECT count(*) FROM purchases WHERE product = 'GemPack02'"));
        Input.Strike(Key.Escape);
        Until(() => DialogManager.singleton.NumOpenedDialogs == 0);
    }

    [WorldFact]
    public void A_pack_of_gems_is_sold_once_a_day()
    {
        BootIntoPark(Small());
        OpenShop();
        for (int click = 0; click < 2; click++) Counter.onBuyBillsButton(1);
        Pay();
        UntilSettled();
        Assert.Equal((true, false), (IsSoldOut(2), IsSoldOut(3)));
        Counter.onBuyBillsButton(1);   // as a click that was on its way would
        UntilSettled();
        Assert.Equal((26, false), (Shared.Gems.RealValue, IsOpen(nameof(DialogPayment))));

        Time.Device.Advance(TimeSpan.FromDays(1));
        HerokuSessionManager.RestartGame();
        Host.Step(2);
        PressPlay();
        Assert.False(StoreIAP.singleton.IsSoldOut("GemPack02"));

        static bool IsSoldOut(int pack) => Find($"DialogIAPShop/Gems{pack}/Off").IsActive;
    }

    [WorldFact]
    public void Services_that_come_late_neither_sell_a_pack_twice_nor_keep_one_back()
    {
        int today = TimeManager.DayOf(Time.Device.Now);
        Preferences.SetInt("StoreSoldOn.GemPack02", today);
        Preferences.SetInt("StoreSoldOn.GemPack03", today - 1);
        Server.Stop();
        BootIntoPark(Small());
        AssertOnlyTheSecondIsSoldOut();

        Server.Start();
        HerokuSessionManager.RestartGame();
        Host.Step(2);
        PressPlay();
        Assert.True(TimeManager.IsTimeUpdated);
        AssertOnlyTheSecondIsSoldOut();

        static void AssertOnlyTheSecondIsSoldOut() => Assert.Equal(
            (true, false), (StoreIAP.singleton.IsSoldOut("GemPack02"), StoreIAP.singleton.IsSoldOut("GemPack03")));
    }

    [WorldTheory]
    [InlineData(Switch.None, nameof(DialogPayment))]
    [InlineData(Switch.Closed, nameof(NativeAlert))]
    public void A_shop_that_is_opened_over_its_own_question_can_be_left(Switch trial, string question)
    {
        Switches = trial;
        BootIntoPark(Small());
        OpenShop();
        Choose("Gems1/ButtonBuy");
        UntilDialog(question);
        QelInAppGameSpecific.EventNoGems.FastInvoke();
        Host.Run(1);
        DialogManager.singleton.CloseDialogs();
        Host.Run(1);
        Assert.Equal((0, 20), (DialogManager.singleton.NumOpenedDialogs, Shared.Gems.RealValue));
    }

    [WorldFact]
    public void Gems_are_saved_before_they_are_shown_and_meanwhile_the_shop_stays_open()
    {
        BootIntoPark(Small());
        OpenShop();
        Choose("Gems1/ButtonBuy");
        UntilDialog(nameof(DialogPayment));
        Input.Strike(Key.Enter);
        Host.Run(0.5f);
        Assert.Equal(20, Shared.Gems.RealValue);

        Pay();
        Host.Run(1);
        Assert.Equal((23, 20), (Stored._BillsNo, Shared.Gems.CounterValue));
        Input.Strike(Key.Escape);
        UntilSettled();
        Assert.True(Counter.IsActive);
    }

    [WorldFact]
    public void What_was_paid_for_before_a_crash_arrives_at_the_next_start_without_a_shop()
    {
        Switches = Switch.Twice;
        Preferences.SetString("StoreOpenPurchases", "a1 GemPack01 \nb2 SpecialOffer2 golden_gate");
        BootIntoPark(Small());
        UntilSettled();
        Assert.Equal(20 + 3 + 30, Shared.Gems.RealValue);
        Assert.True(Stored.IsObjectSelectableTypePurchased("gate_palace"));
        Assert.Equal("", Preferences.GetString("StoreOpenPurchases"));
    }

    [WorldFact]
    public void The_piggy_bank_pays_what_its_card_says_and_the_next_is_a_level_higher_and_waits_for_tomorrow()
    {
        var park = Small();
        (park.Save._PiggyBank, park.Save._PiggyBankDestroyedCounter) = (150, 2);
        park.Save._Trashe.Add("ring", 3);
        BootIntoPark(park);
        OpenShop();
        Assert.Equal(184, Counter._PiggyBank.TotalGems);
        Choose("PiggyBank/ButtonBuy");
        Pay();
        UntilSettled();
        Assert.Equal((204, 0, 3), (Stored._BillsNo, Stored._PiggyBank, Stored._PiggyBankDestroyedCounter));
        Assert.Equal("Level 4", Counter._PiggyBank._PigLevelText.Value);
        Assert.True(Find("PiggyBank/TooLow").IsActive);

        Shared.Piggy.Add(150, 150);
        Counter._PiggyBank.Init();
        Assert.True(Find("PiggyBank/SoldOut").IsActive);
        Assert.False(Counter._PiggyBank._Button.Object.IsActive);
    }

    [WorldFact]
    public void A_price_that_cannot_be_paid_opens_the_shop_away_from_the_park_too_where_coins_sell_while_gems_and_room_last()
    {
        BootIntoPark(Small(xp: 5, coins: 100, gems: 7));
        Assert.True(KroxyParkFader.GoTo(Place.Lottery));
        UntilArrival();
        Assert.False(new Price(Coins: 101).TryPay());
        UntilDialog(nameof(DialogIAPShop));
        Assert.Null(Counter._SpecialOfferRegular.Offer);

        Choose("Coins1/ButtonBuy");
        Choose("Coins1/ButtonBuy");
        Assert.Equal((400, 3), (Stored._CoinsNo, Stored._BillsNo));
        Shared.Gems.Add(500, 500);
        Choose("Coins3/ButtonBuy");
        Assert.Equal((400, 503), (Shared.Coins.RealValue, Shared.Gems.RealValue));
    }

    [WorldFact]
    public void A_long_press_counts_a_full_purse_with_time_stopped_and_offers_the_shop_for_an_empty_one()
    {
        BootIntoPark(Small(coins: 100, gems: 20));
        Until(() => KroxyGameInput.IsActive);
        Hold("TopPanel/Gems");
        UntilDialog(nameof(DialogCurrency));
        Assert.Equal((0, false), (Time.Scale, DialogIAPShop.IsShowing));
        DialogManager.singleton.HideDialog(nameof(DialogCurrency));
        Until(() => DialogManager.singleton.NumOpenedDialogs == 0);
        Assert.Equal(1, Time.Scale);

        Hold("TopPanel/Coins");
        UntilDialog(nameof(DialogPreIAPShop));
        Input.Strike(Key.Enter);
        UntilDialog(nameof(DialogIAPShop));

        void Hold(string path) => Host.Drag(Screen.PointOf(Find(path)), Screen.PointOf(Find(path)), 1);
    }
}
