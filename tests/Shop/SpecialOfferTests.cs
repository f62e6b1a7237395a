/*
 * Buys offers through the real shop and checks what reaches the save, the screen and the offer
 * manager. Offers with bones bring up a chest, which Unpack opens with Enter until only the shop
 * is left; a chest must wait while another one, a journey or a battle is going on. Offers with
 * decorations close the shop and lead to the gate or to the photo booth. Which offer appears
 * depends on the xp, gems and offer data put into the save before booting, or on a call of
 * Offers.Init after the conditions have changed.
 */
namespace Kroxy.Tests.Shop;

/// <summary>Every kind of offer, bought by taps.</summary>
public sealed class SpecialOfferTests : ShopTest
{
    static KroxyInAppSpecialOfferManager Offers => KroxyInAppSpecialOfferManager.Current!;

    [WorldFact]
    public void A_free_crate_needs_no_store_is_saved_at_once_and_is_then_unpacked()
    {
        // With the store closed, a crate that went through a payment could not arrive.
        ShopTrial.Switches = ShopTrial.Switch.Closed;
        BootIntoPark(Small(xp: 3));
        Host.Run(1);
        Tap("MarkerOffer/Button");
        UntilDialog(nameof(DialogIAPShop));
        Choose("Offer/ButtonFree");
        Tap("DialogIAPShop/List");
        // Read before the chest is opened: the 10 gems on top of the first 20 and the 4 bones must
        // already be in the save, so that quitting during the unpacking loses nothing.
        Assert.Equal((30, 4), (Stored._BillsNo, Stored.GetBoneChest("Dino7").GetAllBonesNo()));

        Unpack();
        UntilSettled();
        Assert.Equal(30, Shared.Gems.RealValue);
        Assert.False(Offers.AnySpecialOfferActive);
    }

    [WorldFact]
    public void A_dragon_is_offered_to_who_has_a_bone_of_it_and_sold_once()
    {
        var park = Small(xp: 3);
        // The new bone chest for Dino51 is what the save gets to bring on the dragon; it must be
        // there before the park boots.
        park.Save.SetBoneChest("Dino51", new());
        BootIntoPark(park);
        Host.Run(1);
        Assert.True(Find("MarkerOffer/Alert").IsActive);
        OpenShop();
        Offers.Init(true);
        Assert.True(Offers.SpecialOfferDragonAvailable);

        Choose("Dragon/ButtonBuy");
        Pay();
        UntilDialog(nameof(DialogIAPShopDragonChest));
        Assert.True(Find("DialogIAPShopDragonChest/cave").IsActive);
        // The bones are complete in the save while the chest is still shut, so unpacking only
        // shows what has been given.
        Assert.True(Stored.IsFullDinoBonesAvailable(Shared.Gameplay, "Dino51"));
        Unpack();
        Assert.False(Find("DialogIAPShop/Dragon").IsActive);
        Assert.False(Offers.SpecialOfferDragonAvailable);
        Assert.Equal("starter_crate", Offers.SelectedSpecialOffer?._ID);   // goes on, and the player has seen it
        Assert.False(Find("MarkerOffer/Alert").IsActive);
    }

    /// <summary>
    /// The second purchase comes at two moments: while the first reward is still on the screen, and
    /// while it is already hiding.
    /// </summary>
    [WorldTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_second_chest_waits_until_the_first_has_gone(bool firstIsLeaving)
    {
        var park = Small(xp: 20);
        park.Save.SetBoneChest("Dino51", new());
        BootIntoPark(park);
        OpenShop();
        Choose("Dragon/ButtonBuy");
        Pay();
        Until(() =>
        {
            Input.Strike(Key.Enter);
            // While the reward dialog does not exist the left side is null, which equals neither
            // true nor false, so the loop goes on in both cases until the dialog is there.
            return DialogManager.singleton[nameof(DialogIAPShopSpecialOffertReward)]?.IsHiding == firstIsLeaving;
        }, seconds: 60);

        int chests = 0;
        // Listening begins only after the first chest has given way to its reward, so the count of
        // 1 stands for the second.
        DialogIAPShopDragonChest.EventDragonChestPressed += _ => chests++;
        // Invoked directly, not tapped, so that the purchase happens whatever lies over the shop
        // at that moment.
        Find("DialogIAPShop/Offer/ButtonFree").Get<Button>()!._Pressed.Invoke();
        Unpack();
        Assert.Equal(1, chests);
    }

    [WorldFact]
    public void A_chest_that_comes_during_a_journey_waits_for_its_end()
    {
        BootIntoPark(Small(xp: 20));
        KroxyParkFader.GoTo(Place.Arena);
        // Raised straight after GoTo, while the journey is under way; the dialog may come into
        // being only when Underway is null again.
        QelInAppGameSpecific.EventSpecialOfferPurchased.FastInvoke(Economy.All<InAppSpecialOfferSO>().First(it => it.HasBones));
        Until(() => DialogManager.singleton[nameof(DialogIAPShopDragonChest)] is not null);
        Assert.Null(KroxyParkFader.Underway);
    }

    [WorldFact]
    public void A_chest_that_comes_during_a_battle_waits_for_its_end()
    {
        var park = SampleSaves.Grown();
        park.Save._ArenaTutorialShowed = true;
        BootIntoPark(park);
        KroxyParkFader.GoTo(Place.Arena);
        UntilIn(Place.Arena);
        Host.Run(2);
        Tap("ButtonStart");
        // The pattern asks for exactly one marker, and a moving one, as the sign that the battle
        // is running before the purchase is reported.
        Until(() => Scenes.FindAll<ArenaAttackUIMarker>() is [{ IsMoving: true }]);
        QelInAppGameSpecific.EventSpecialOfferPurchased.FastInvoke(Economy.All<InAppSpecialOfferSO>().First(it => it.HasBones));
        bool isOver = false;
        // Either outcome will do, since the test depends on the end of the battle and not on who
        // wins.
        ArenaManager.EventPlayerWon += _ => isOver = true;
        ArenaManager.EventPlayerLost += _ => isOver = true;
        UntilDialog(nameof(DialogIAPShopDragonChest), seconds: 300);
        Assert.True(isOver);
    }

    [WorldFact]
    public void The_golden_gate_closes_the_shop_and_is_put_up_before_the_players_eyes()
    {
        var park = Small(xp: 20);
        // The starter crate would otherwise take the card on which the gate is offered.
        park.Save.GetSpecialOfferData("starter_crate")._Available = false;
        BootIntoPark(park);
        var camera = KroxyParkManager.singleton._ParkCamera;
        // Moved away from the entrance at cell 0, so that the final X of 0 proves that the camera
        // was brought to the gate.
        camera.MoveToParkCellNow(new(-4));
        OpenShop();
        Choose("Offer/ButtonBuy");
        Pay();
        Until(() => !DialogIAPShop.IsShowing);
        UntilSettled();

        var gate = KroxyParkManager.singleton.GetCell<KroxyParkCell_Entrance>(new(0))!._DecorationGate;
        Assert.Equal("gate_palace", gate._AllTypes[gate.SelectedTypeIndex]!.AssetName);
        // 20 gems at the start and 30 from the offer make 50.
        Assert.Equal((0, 50), (camera.ParkPosition.X, Shared.Gems.RealValue));

        // The player puts the first gate back. After a journey there and back it must still stand,
        // so the purchase is put up once and not again when the park returns; the cell is looked
        // up afresh for that.
        gate.SelectType(0);
        KroxyParkFader.GoTo(Place.Arena);
        UntilIn(Place.Arena);
        KroxyParkFader.GoTo(Place.Park);
        UntilIn(Place.Park);
        Assert.Equal(0, KroxyParkManager.singleton.GetCell<KroxyParkCell_Entrance>(new(0))!._DecorationGate.SelectedTypeIndex);
    }

    [WorldFact]
    public void The_set_of_the_season_does_not_carry_off_whoever_came_to_the_shop_for_something_else()
    {
        var park = Small(gems: 900);
        park.Save._PhotoBoothUnlocked = true;
        BootIntoPark(park);
        // The bank is opened first, so the shop lies on top of a dialog the player was using. The
        // purchase may close the shop, but must neither close the bank nor start the journey to
        // the photo booth.
        DialogManager.singleton.ShowDialog(nameof(DialogDinoBank));
        DialogManager.singleton.ShowDialog(nameof(DialogIAPShop));
        UntilDialog(nameof(DialogIAPShop));
        DialogIAPShopSpecialOfferSlotHalloween.EventPurchasedDecorations.FastInvoke();
        Until(() => !DialogIAPShop.IsShowing);
        Host.Run(2);
        Assert.True(IsInPark && IsOpen(nameof(DialogDinoBank)));
    }

    /// <summary>
    /// 59 and 60 lie on both sides of the price. The last number is how many new items the season's
    /// tab announces, and 0 also marks the row where nothing is sold.
    /// </summary>
    [WorldTheory]
    [InlineData("Halloween", 59, "entrance_pumpkin", 0)]
    [InlineData("Halloween", 60, "entrance_pumpkin", 5)]
    [InlineData("Christmas", 60, "entrance_snowman", 6)]
    public void The_set_of_the_season_costs_gems_and_leads_to_the_photo_booth(string season, int gems, string look, int news)
    {
        var park = Small(gems: gems);
        park.Save._PhotoBoothUnlocked = true;
        BootIntoPark(park);
        (Shared.Halloween.Value, Shared.Christmas.Value) = (season == "Halloween", season == "Christmas");
        // The seasons are switched after booting, so the offers must be worked out again before
        // the shop opens.
        Offers.Init(true);
        OpenShop();
        Choose($"{season}/ButtonBuy");
        Host.Run(0.3f);
        bool sold = news > 0;
        Assert.Equal(!sold, KroxyGameInput.IsActive);   // nothing can be opened on the way there
        Host.Run(0.7f);
        // A sale takes all 60 gems; a failed one leaves the 59 untouched, the shop open and the
        // offer available.
        Assert.Equal(sold ? 0 : gems, Stored._BillsNo);
        Assert.Equal(sold, Stored.IsObjectSelectableTypePurchased(look));
        string offer = $"{season.ToLowerInvariant()}_wardrobe";
        Assert.Equal((!sold, !sold), (DialogIAPShop.IsShowing, Stored.GetSpecialOfferData(offer)._Available));
        if (!sold) return;

        // The tab exists only once the photo booth has been reached, so a missing object simply
        // means waiting on.
        Until(() => Scenes.Find($"Tab{season}/Alert") is { IsActive: true });
        Assert.Equal(news, Find($"Tab{season}").Get<CategoryButton>()!.NumItems);
    }

    /// <summary>
    /// 16 gems bring no offer and 15 do, so paying a single one crosses the line. The offer's time
    /// is cut to 5 so that the two runs, 1 and 5 long, outlast it.
    /// </summary>
    [WorldFact]
    public void Running_short_of_gems_starts_an_offer_and_its_time_ends_it()
    {
        var park = Small(xp: 12, gems: 16);
        park.Save.GetSpecialOfferData("starter_crate")._Available = false;
        Economy.Named<InAppSpecialOfferSO>("gem_rain")._AvailableTime = 5;
        BootIntoPark(park);
        Assert.False(Find("MarkerOffer/Button").IsActive);

        Assert.True(new Price(Gems: 1).TryPay());
        Host.Run(1);
        Assert.True(Find("MarkerOffer/Alert").IsActive);
        Host.Run(5);
        Assert.False(Find("MarkerOffer/Button").IsActive);
    }

    /// <summary>Enter is all it takes, however impatiently it is struck.</summary>
    void Unpack()
    {
        UntilDialog(nameof(DialogIAPShopDragonChest));
        Until(() =>
        {
            Input.Strike(Key.Enter);
            // Met only when the shop is the one open dialog, so this helper needs a purchase made
            // from an open shop.
            return DialogManager.singleton.OpenedDialogs is [DialogIAPShop];
        }, seconds: 60);
    }
}
