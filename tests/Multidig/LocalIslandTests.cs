/*
 * Plays the island behind the portal through its real dialogs and taps, from the park to the dig
 * and back. Visitor makes the park, StartDig moves its clock to an open day and pays the way in,
 * and Tap and Dig turn cell numbers into touches. Results are read from the live save, from the
 * stored one and from the running scene. A stored value that is right just after a blow shows that
 * nothing waits for the exit.
 */
[assembly: Kroxy.Tests.ChangingLabel("DialogMultidigExit/Window/Title", "ID_(DIG_EXIT_TITLE.*|ISLAND_TIMEOUT|MINE_SUMMARY_NOTHING)", "")]

namespace Kroxy.Tests.Multidig;

/// <summary>The island behind the portal: its two days, and what the save keeps of a dig.</summary>
public sealed class LocalIslandTests : ParkTest
{
    static SaveFile.cMultiDigLocal Record => SaveGame.File.MultidigLocal;
    /// <summary>
    /// Looked up anew at each use, so it works only while the island is open and follows along when
    /// the scene is entered again.
    /// </summary>
    static IslandView View => Only<IslandView>();
    static IslandMap Map => View.Dig.Map;
    static IntVariable Pickaxes => MultidigContent.IslandPickaxes;

    [WorldFact]
    public void A_day_of_rest_is_skipped_for_gems_and_the_next_day_digs_on_another_island()
    {
        var park = Visitor();
        OpenPortal(park);
        var (rest, gems) = (LocalIslandCycle.Now, Shared.Gems.RealValue);
        Assert.Equal((5, 2, false), (rest.Days, rest.Level, rest.IsActive));
        TapAndWait("DialogMultiDigLocal/ButtonSkip");
        // Read while the offer is open, since the gems are compared with this price after the
        // purchase.
        int price = Only<DialogMultiDigLocal>().SpeedUpPrice;
        TapAndWait("DialogSpeedUpMultidigLocal/ButtonSpeedUp");
        var today = LocalIslandCycle.Now;
        Assert.Equal((6, 3, true, gems - price), (today.Days, today.Level, today.IsActive, Shared.Gems.RealValue));

        int coins = Shared.Coins.RealValue;
        // Tapped twice on purpose: the fee may be taken off once only, as the coins show below.
        Tap("DialogMultiDigLocal/ButtonDig");
        Tap("DialogMultiDigLocal/ButtonDig");
        Host.Press(Key.Escape);   // who has paid gets there
        UntilIn(Place.MultidigLocal);
        Host.Run(0.5f);
        Assert.Equal(coins - MultidigContent.Fee.Now.Coins, Shared.Coins.RealValue);
        Assert.Equal((3, 10), (Record._IslandIndex, Pickaxes.Value));
    }

    [WorldFact]
    public void Five_islands_take_turns_every_two_days_whatever_the_clock_says()
    {
        EnterPark(Visitor());
        // A new save starts on day 5, so the days are 5 plus the age of the timer. The level is
        // half the days, rounded down, modulo five: day 12 gives 6 and so island 1. The last case
        // is a timer that lies in the future.
        foreach (var (daysAgo, days, level) in ((double, int, int)[])
            [(0, 5, 2), (1, 6, 3), (5, 10, 0), (6, 11, 0), (7, 12, 1), (15, 20, 0), (-30, -25, 0)])
        {
            SaveGame.File._MultidigZeroTimer = UtilTime.SaveTime(TimeManager.Now.AddDays(-daysAgo));
            var today = LocalIslandCycle.Now;
            Assert.Equal((days, level, days % 2 == 0), (today.Days, today.Level, today.IsActive));
            Assert.InRange(today.SecondsLeft, 1, LocalIslandCycle.SecondsPerDay);
            today.Skip();
            // A skip moves on by exactly one day. The next round sets the timer anew, so skips do
            // not add up.
            Assert.Equal(days + 1, LocalIslandCycle.Now.Days);
        }
        // A timer that cannot be read counts as a new one.
        SaveGame.File._MultidigZeroTimer = "soon";
        Assert.Equal(5, LocalIslandCycle.Now.Days);
    }

    [WorldFact]
    public void Every_blow_is_kept_at_once_and_a_whole_bone_lies_in_its_chest_before_it_is_picked_up()
    {
        StartDig();
        // The smallest bone takes the fewest of the ten pickaxes.
        var bone = Map.Bones.MinBy(bone => bone.Cells.Count)!;
        Dig(bone.Cells[0]);
        Assert.Equal([bone.Cells[0]], Stored.MultidigLocal._StoneMap);
        Assert.Equal(9, Pickaxes.Value);
        foreach (int cell in bone.Cells.Skip(1)) Dig(cell);
        // The last cell alone puts the bone into the stored chest. Nobody has tapped the finished
        // bone yet.
        Assert.Equal([bone.Bone._ID], Stored.GetBoneChest($"{bone.Bone._DinoID}").GetAllChestBonesIDs());

        Host.Run(2);
        Tap(bone.Cells[0]);
        // The second tap on the same bone must not pick it up again.
        Tap(bone.Cells[0]);
        Host.Run(1.5f);
        Assert.Equal(1, Only<IslandPage>().NumBonesPickedUp);

        TapAndWait("ButtonExit");
        TapAndWait("DialogMultidigExit/ButtonPark");
        UntilIn(Place.Park);
        // Neither picking up nor leaving adds the bone a second time.
        Assert.Single(SaveGame.File.GetBoneChest($"{bone.Bone._DinoID}").GetAllChestBonesIDs());
    }

    [WorldFact]
    public void A_set_of_bones_that_has_lain_there_is_no_news_until_the_island_yields_one_more()
    {
        StartDig();
        foreach (var bone in View.Dig.Island._Dinosaur!.GetAllBones()) SaveGame.File.AddBone(bone);
        // The order matters, as both rounds share one dig: first an exit with nothing won, then
        // one after another bone completes a set that was already full.
        foreach (bool hasBone in (bool[])[false, true])
        {
            if (hasBone) foreach (int cell in Map.Bones.MinBy(bone => bone.Cells.Count)!.Cells) Dig(cell);
            Host.Run(2);
            TapAndWait("ButtonExit");
            Assert.Equal((!hasBone, hasBone),
                (Find("DialogMultidigExit/Nothing").IsActive, Find("DialogMultidigExit/FullDino").IsActive));
            Host.Press(Key.Escape);
            Host.Run(1);
        }
    }

    [WorldFact]
    public void Trees_coins_and_a_second_tap_cost_no_pickaxe_and_the_last_one_brings_the_offer()
    {
        StartDig();
        Tap(Map.Decorations.Keys.First());
        int coins = Shared.Coins.RealValue, left = Record._CoinsLeftNo, pile = MultidigContent.Fee.Now.Coins / 10;
        // The piles are still hidden under the ground, so inactive ones have to be searched too.
        int cell = Scenes.FindAll<IslandTreasure>(includeInactive: true).First(it => it._Fee is not null).Index;
        Tap(cell);
        Tap(cell);   // is being dug
        Assert.Equal(9, Pickaxes.Value);
        Host.Run(2);
        // The hole is open by now: the first tap collects the pile and the second finds nothing
        // more.
        Tap(cell);
        Tap(cell);
        Assert.Equal((9, coins + pile, left - 1), (Pickaxes.Value, Stored._CoinsNo, Stored.MultidigLocal._CoinsLeftNo));

        // Twelve taps meet nine pickaxes. Nine holes open and, with the one over the coins, ten
        // are dug.
        foreach (int free in Map.FreeCells().Take(12)) Tap(free);
        Assert.Equal((0, 10), (Pickaxes.Value, Map.Dug.Count));
        Host.Run(1);
        TapAndWait("ButtonBuyTools");
        // The purchase costs a full fee and brings ten pickaxes again.
        Assert.Equal((10, coins + pile - MultidigContent.Fee.Now.Coins), (Pickaxes.Value, Shared.Coins.RealValue));
    }

    [WorldFact]
    public void A_set_of_pickaxes_is_not_sold_when_the_day_has_just_ended()
    {
        StartDig();
        foreach (int free in Map.FreeCells().Take(10)) Tap(free);
        Host.Run(1.5f);
        int coins = Shared.Coins.RealValue;
        Time.Device.Advance(TimeSpan.FromDays(1));
        // Tapped before the scene has run a single step, so the sale itself must look at the clock
        // and cannot rely on the button being hidden.
        Tap("ButtonBuyTools");
        Host.Run(1);
        Assert.Equal((0, coins, false), (Pickaxes.Value, Shared.Coins.RealValue, Find("ButtonBuyTools").IsActive));
    }

    [WorldFact]
    public void Pickaxes_that_are_left_lead_back_for_free_and_land_without_a_bone_is_sold_to_nobody()
    {
        StartDig();
        // Taken before the first blow, so that the fourth cell is sure to be undug when it is used
        // further down.
        var cells = Map.FreeCells();
        foreach (int cell in cells.Take(3)) Dig(cell);
        Assert.Equal(7, Stored.MultidigLocal._PickaxesLeftNo);   // also for whoever is thrown out now
        int coins = Shared.Coins.RealValue;
        GoHome();
        KnockAtPortal();
        TapAndWait("DialogMultiDigLocal/ButtonDig");
        UntilIn(Place.MultidigLocal);
        Host.Run(1.5f);
        Assert.Equal((coins, 7), (Shared.Coins.RealValue, Pickaxes.Value));

        // Digs through the dig itself and not by taps, with Assert.True as the callback that must
        // hear of success.
        foreach (int cell in Map.Bones.SelectMany(bone => bone.Cells)) View.Dig.TryDig(cell, Assert.True);
        Record._PickaxesLeftNo = 1;   // for the coins that are left
        Dig(cells[3]);
        Host.Run(2);
        Assert.Equal((true, false), (Find("DugUp").IsActive, Find("BuyTools/Plank").IsActive));
        GoHome();
        KnockAtPortal();
        Assert.False(Scenes.Find("DialogMultiDigLocal/ButtonDig") is { IsActive: true });
        // Calls the handler although its button is gone: even then nothing is paid and the dialog
        // stays open.
        Only<DialogMultiDigLocal>().OnStarDig();
        Assert.Equal((coins, false), (Shared.Coins.RealValue, Only<DialogMultiDigLocal>().IsHiding));
    }

    [WorldFact]
    public void When_the_day_ends_nobody_digs_but_what_has_been_won_is_taken_home()
    {
        StartDig();
        var bone = Map.Bones.MinBy(bone => bone.Cells.Count)!;
        var pile = Scenes.FindAll<IslandTreasure>(includeInactive: true).First(it => it._Fee is not null);
        foreach (int cell in bone.Cells.Append(pile.Index)) Dig(cell);
        int coins = Shared.Coins.RealValue;
        Time.Device.Advance(TimeSpan.FromDays(1));
        // A little over a second passes so that the open scene can notice the end of the day.
        Host.Run(1.1f);
        Tap(bone.Cells[0]);
        Tap(Map.FreeCells()[0]);
        // Neither tap has worked: no new hole, and the finished bone still lies there.
        Assert.Equal((bone.Cells.Count + 1, 0), (Map.Dug.Count, Only<IslandPage>().NumBonesPickedUp));
        TapAndWait("ButtonExit");
        // The exit itself collects the bone and the pile that were left lying.
        Assert.Equal((1, coins + MultidigContent.Fee.Pile), (Only<IslandPage>().NumBonesPickedUp, Shared.Coins.RealValue));
        Assert.Single(SaveGame.File.GetBoneChest($"{bone.Bone._DinoID}").GetAllChestBonesIDs());
        Host.Press(Key.Escape);
        UntilIn(Place.Park);
    }

    [WorldFact]
    public void Whoever_pays_after_the_clock_was_set_back_gets_untouched_land()
    {
        // Days 16 and 6 both lead to island 3, as 8 modulo 5 is 3. The index alone therefore
        // cannot tell the old dig from a new one, and the fully dug map must go.
        var park = Visitor();
        (park.Save._MultidigLocalZeroTimerPlayed, park.Save.MultidigLocal._IslandIndex) = (16, 3);   // today is day 6
        (park.Save.MultidigLocal._MapReady, park.Save.MultidigLocal._StoneMap) = (true, [.. Enumerable.Range(0, 72)]);
        StartDig(park);
        Assert.Empty(Map.Dug);
        Assert.NotEmpty(Map.Bones);
    }

    static SamplePark Visitor()
    {
        var park = new SamplePark(xp: 20, coins: 5000, gems: 200);
        park.Cage(eDinoID.Dino5, 1);
        return park;
    }

    void OpenPortal(SamplePark park)
    {
        EnterPark(park);
        KnockAtPortal();
    }

    void GoHome()
    {
        // Leaves through the fader directly, without the exit dialog and what it would collect.
        KroxyParkFader.GoTo(Place.Park);
        UntilIn(Place.Park);
    }

    void KnockAtPortal()
    {
        Travel(Place.DigSiteSelector);
        Host.Run(2);
        KroxyDigSiteSelector_LocationPortal.EventPressed.FastInvoke(Only<KroxyDigSiteSelector_LocationPortal>());
        UntilDialog("DialogMultiDigLocal");
    }

    /// <summary>On the second day of a new save the fort's island is open.</summary>
    void StartDig(SamplePark? park = null)
    {
        park ??= Visitor();
        // One day back makes it day 6, an even and so an open day. It has to be set before the
        // park is entered with this save.
        park.Save._MultidigZeroTimer = UtilTime.SaveTime(TimeManager.Now.AddDays(-1));
        OpenPortal(park);
        TapAndWait("DialogMultiDigLocal/ButtonDig");
        UntilIn(Place.MultidigLocal);
        Host.Run(1.5f);
    }

    void Tap(int cell)
    {
        var (x, y) = Map.PlaceOf(cell);
        // Goes from cell to place, world and screen, so a blow passes through the same touch
        // handling as a player's.
        Host.Tap(Camera.Main!.WorldToScreen(View.Transform.ToWorld(new(x, y))));
    }

    void Dig(int cell)
    {
        Tap(cell);
        // Checked without a step in between: the hole must be on the map as soon as the tap is
        // handled.
        Assert.True(Map.Dug.ContainsKey(cell));
    }
}
