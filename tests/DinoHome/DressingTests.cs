/*
 * Tests the lair's wardrobe with hats: wearing one from stock, trying on one that must be paid
 * for, buying it, and being refused. The tests enter through EnterHats, tap slots and compare the
 * hat on the dinosaur, the live stock from Count and the stored dress room from StoredDress. Live
 * and stored views differ while an offer is open, because an unpaid piece must not reach the
 * store.
 */
using Slot = Kroxy.Dinos.DinosaurDecorationSO.EType;

namespace Kroxy.Tests.DinoHome;

/// <summary>Trying on, buying and taking off.</summary>
public sealed class DressingTests : DinoHomeTest
{
    const string Straw = "Hat/Slot0", TopHat = "Hat/Slot1", Cap = "Hat/Slot2", Crown = "Hat/Slot3";

    static bool IsOffered => Find("Offer/Board").IsActive;
    /// <summary>
    /// Recovers the store anew at each use, so an assertion sees what has been saved by then and
    /// not the live file that Count reads.
    /// </summary>
    static DressRoomSaveFile StoredDress => LocalSave.RecoverDress()!;

    [WorldFact]
    public void A_piece_goes_from_the_stock_to_the_dinosaur_and_back()
    {
        EnterHats();
        var tab = Find("TabHat").Get<CategoryButton>()!;
        Assert.Equal(1, tab.NumItems);
        TapAndWait(Straw);
        Assert.Equal(("hat_straw", 0, false), (Hat(Dino), tab.NumItems, IsOffered));
        Assert.Equal("hat_straw", StoredDress.GetDecorationID(Dino.GUID, Slot.HEAD));

        TapAndWait("ButtonNext");
        // The second dinosaur wears nothing, so the slot must follow the selected dinosaur and not
        // the hat on the first.
        Assert.False(Find(Straw).Get<StripSlot>()!.IsSelected);
        TapAndWait("ButtonPrevious");
        TapAndWait(Straw);
        Assert.Equal((null, 1, 1), (Hat(Dino), tab.NumItems, StoredDress.NumAvailableItems("hat_straw")));
    }

    [WorldFact]
    public void However_the_offer_ends_the_unpaid_piece_comes_off_and_what_was_worn_returns()
    {
        EnterHats();
        var first = Dino;
        TapAndWait(Straw);
        // ButtonBack must stay last, because it leaves the lair that the other ways need.
        Action[] ways =
        [
            () => Tap("Board/ButtonClose"), () => Tap(Crown), () => Tap("TabTail"), () => Tap("ButtonNext"), () => Host.Press(Key.Right),
            () => Host.Drag(new(200, 1050), new(500, 1050), 0.2f), () => Host.Drag(new(640, 1050), new(60, 1050), 1),
            () => Host.Press(Key.Escape), () => Tap("ScreenDinoLair/ButtonBack"),
        ];
        foreach (var (index, end) in ways.Index())
        {
            // The way before may have moved on to another dinosaur or, with TabTail, hidden the
            // hats; both are undone here.
            if (Home.SelectedDinoIndex > 0) TapAndWait("ButtonPrevious");
            if (!Find(Straw).IsActive) TapAndWait("TabHat");
            TapAndWait(TopHat);
            TapAndWait(Crown);
            // The crown replaces the unpaid top hat. Worn without payment, it brings its stock
            // from 0 to -1, while the store still has the straw hat on the dinosaur.
            Assert.Equal(("hat_crown", -1, true), (Hat(first), Count("hat_crown"), IsOffered));
            Assert.Equal(("hat_straw", 0, 0), (StoredDress.GetDecorationID(first.GUID, Slot.HEAD),
                StoredDress.NumAvailableItems("hat_straw"), StoredDress.NumAvailableItems("hat_crown")));
            SaveGame.SaveDressRoom();   // as a gift of clothes does
            // A save in the middle of an offer stores neither hat as worn: the straw hat counts as
            // stock again, and the crown as 0 and not -1.
            Assert.Equal((null, 1, 0), (StoredDress.GetDecorationID(first.GUID, Slot.HEAD),
                StoredDress.NumAvailableItems("hat_straw"), StoredDress.NumAvailableItems("hat_crown")));

            end();
            // The last way is checked after 0.1 s, while the journey to the park has only begun.
            Host.Run(index < ways.Length - 1 ? 1 : 0.1f);
            Assert.Equal((index, "hat_straw", 0, 0), (index, Hat(first), Count("hat_crown"), Count("hat_straw")));
            Assert.Equal([first.GUID], StoredDress.m_vDinoDecorations.Keys);
        }
        Until(() => Places.Current == Place.Park && Park.InitCompleted);
        Assert.Equal("hat_straw", Park.GetCage(0)!.GetDinoActive(0)!.Figure._Decorations._DecorationsHead[0].Sprite!.Name[5..]);
    }

    [WorldFact]
    public void Buying_pays_both_prices_once_for_the_piece_tried_last_and_counts_for_the_task()
    {
        // The purse holds exactly the crown's price, so paying for it alone brings both balances
        // to 0.
        EnterHats(coins: 680, gems: 2);
        var tasks = Economy.One<MiniAchievementsSO>();
        tasks.SelectActiveMiniAchievement(tasks.GetTask("finery"), 0);
        TapAndWait(TopHat);
        TapAndWait(Crown);
        for (int tap = 0; tap < 2; tap++) Tap("Board/ButtonBuy");
        TapAndWait("ButtonNext");

        Assert.Equal((0, 0, 1), (Stored._CoinsNo, Stored._BillsNo, Stored._MiniAchievementVariableValue));
        Assert.Equal(("hat_crown", 0, 0), (StoredDress.GetDecorationID(Home.GetDino(0)!.GUID, Slot.HEAD),
            Count("hat_crown"), Count("hat_top_hat")));
    }

    [WorldTheory]
    [InlineData(679, 2, "coins")]
    [InlineData(679, 1, "gems")]
    public void Who_cannot_pay_is_led_to_the_shop_and_the_offer_stays(int coins, int gems, string missing)
    {
        // With 679 coins and 1 gem both are short, yet just the gems are reported; a second event
        // would lengthen the heard text and fail the comparison.
        EnterHats(coins, gems);
        string heard = "";
        DinoHomeDlg_BuyDecoration.EventButtonButtonBuyPressedButNoCoins.Listen(Home, _ => heard += "coins");
        DinoHomeDlg_BuyDecoration.EventButtonButtonBuyPressedButNoGems.Listen(Home, _ => heard += "gems");
        TapAndWait(Crown);
        TapAndWait("Board/ButtonBuy");
        Assert.Equal((missing, 1, true), (heard, DialogManager.singleton.NumOpenedDialogs, IsOffered));
        Assert.Equal((coins, gems, -1), (Shared.Coins.RealValue, Shared.Gems.RealValue, Count("hat_crown")));
    }

    [WorldFact]
    public void A_piece_from_an_expedition_is_never_sold()
    {
        EnterHats();
        ExpectRefusal();
        // One cap in stock lets this dinosaur wear it. That uses up the stock, so the next
        // dinosaur is refused again.
        SaveGame.DressRoomFile.SupportDecorationGive("hat_cap");
        TapAndWait(Cap);
        Assert.Equal("hat_cap", Hat(Dino));
        TapAndWait("ButtonNext");
        ExpectRefusal();

        void ExpectRefusal()
        {
            Tap(Cap);
            UntilDialog("DialogLockedDinoDecoration");
            TapAndWait("DialogLockedDinoDecoration/ButtonOK");
            Assert.Equal((null, false), (Hat(Dino), IsOffered));
        }
    }

    static string? Hat(DinoHomeItem_Dino dino) => dino.GetDecoration(Slot.HEAD)?._ID;

    static int Count(string id) => SaveGame.DressRoomFile.NumAvailableItems(id);

    void EnterHats(int coins = 2000, int gems = 10)
    {
        EnterHome(coins, gems);
        TapAndWait("TabHat");
    }
}
