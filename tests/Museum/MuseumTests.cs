/*
 * Checks what finds are worth, both as rows traded in the album and as bonuses for the park. The
 * first test walks from the park into the album, trades, looks at entries and comes back for a
 * second visit. The second stays in the park, changes the number of finds in the save and compares
 * the coins with their limit. The attributes here apply to the whole test assembly.
 */
[assembly: Kroxy.Tests.ChangingLabel("DialogInfo/.*/Title", "ID_FIND_[A-Z]+", "")]
[assembly: Kroxy.Tests.ChangingLabel("DialogInfo/.*/Message", "ID_FIND_.*_TEXT", "")]
[assembly: Kroxy.Tests.ChangingLabel("Treasures/.*/Bonus", "ID_FIND_.*_BONUS", "")]
[assembly: Kroxy.Tests.ChangingLabel("StartScreen/Hint", "ID_START_HINT.*", "")]

namespace Kroxy.Tests.Museum;

/// <summary>The album, and what its finds are good for.</summary>
public sealed class MuseumTests : ParkTest
{
    static bool GemFloats => Find("DoorCollectables/Notification").IsActiveSelf;

    [WorldFact]
    public void A_full_row_is_traded_once_and_a_new_find_is_new_once()
    {
        EnterPark(SampleSaves.Grown());
        Eye.MoveToParkCellNow(new(-4));
        Host.Step();
        Assert.True(GemFloats);
        Host.Tap(Screen.PointOf(Find("DoorCollectables/Open")) + new Vector2(0, 100));
        UntilIn(Place.Collectables);
        Assert.Equal((4, true), (Scenes.FindAll<TrashBestiaryGroup>().Count(), Find("lamp/New").IsActive));
        Assert.InRange(Screen.PointOf(Find("lamp")).Y, 400, 800);   // the album opens there

        int gems = Shared.Gems.RealValue;
        // The place is taken once, before the first tap can change the button.
        var button = Screen.PointOf(Find("Trade/ButtonCollect"));
        Host.Tap(button);
        Host.Tap(button);
        var stored = Json.Read<SaveFile>(SaveGame.GetSaveData())!;
        // Two taps pay 5 gems once, and the finds are taken once too: one boot and three teapots
        // remain.
        Assert.Equal([gems + 5, 1, 0, 3, 0],
            [stored._BillsNo, .. "boot can teapot toycar".Split().Select(stored.CollectableGet)]);
        // A find still owned, one that was traded away but stays known, and one never found look
        // different.
        Assert.Equal((true, true, true),
            (Find("boot/Held").IsActive, Find("can/Discovered").IsActive, Find("compass/Locked").IsActive));

        foreach (var (entry, dialog) in ((string, string)[])[("ring", "DialogInfo_PiggyBank"),
            ("piratemap", "DialogInfo"), ("boot", "DialogMentor")])
        {
            Tap(entry);
            UntilDialog(dialog);
            DialogManager.singleton[dialog]!.HideDialog();
            Host.Run(1);
        }
        Host.Press(Key.Escape);
        UntilIn(Place.Park);
        Assert.False(GemFloats);
        // Makes another find the new one, so the lamp must have lost its mark since the first
        // visit.
        SaveGame.File._NewDiscoveredIDs.Add("tooth");
        Travel(Place.Collectables);
        Assert.False(Find("lamp/New").IsActive);
        Host.Run(2);
        Assert.Equal(Screen.PointOf(Find("tooth")), Screen.PointOf(Find("tooth/Held/Picture")));   // it has dropped into its frame
    }

    [WorldFact]
    public void Special_finds_give_their_bonus_from_the_start_and_at_once_and_a_load_takes_no_coins()
    {
        // Twice what the bank holds, to show that coins above the limit are not cut.
        int bank = Economy.One<DinoBankSO>().CapacityAt(0), rich = 2 * bank;
        var park = new SamplePark(xp: 8, coins: rich, gems: 0);
        park.Save._Trashe.Add("crystalball", 2);
        park.Save._Trashe.Add("piratemap", 3);
        EnterPark(park);
        // Each crystal ball adds 2 percent: with a bank of 1000, two raise the limit to 1040.
        Assert.Equal((rich, bank + bank * 4 / 100, 3f), (Shared.Coins.RealValue, Shared.Coins.MaxValue, Shared.DigDiscount.Value));

        SaveGame.File.CollectableAdd("crystalball", "lagoon", 3);
        // Now five balls, so 10 percent, with no reload in between.
        Assert.Equal((rich, bank + bank / 10), (Shared.Coins.RealValue, Shared.Coins.MaxValue));

        SaveGame.File._Trashe.Set("crystalball", 1);
        // Set only changes the number, so the bonus is worked out again here. It replaces the old
        // one: a bank of 1000 gives 1020.
        TrashModifiersManager.HandleItem(Economy.Named<TrashSO>("crystalball"));
        Assert.Equal((rich, bank + bank * 2 / 100), (Shared.Coins.RealValue, Shared.Coins.MaxValue));
    }
}
