/*
 * Plays digs from entry to summary and checks what is found, paid, sold and saved on the way. A
 * test enters with `EnterPlain`, shapes the grid with `ReplaceCell` where it needs a certain
 * layout, and digs with `DigUp` or raw taps. Blows spend shovels, freed bones are picked up by a
 * tap, and a dig without shovels leads to an offer or to the summary. Much depends on timing, so
 * values in memory are often compared with those in the save while something is still moving.
 */
[assembly: Kroxy.Tests.ChangingLabel("DialogMineSummary/Window/Title", "ID_MINE_SUMMARY_NOTHING|ID_DIG_EXIT_TITLE", "")]
[assembly: Kroxy.Tests.ChangingLabel("DialogMineNoTools/Window/Title", "ID_DUNGEON_TOOLS_TITLE|ID_MINE_REFILL_TITLE", "")]
[assembly: Kroxy.Tests.ChangingLabel("DialogMineNoTools/.*Message", "ID_DUNGEON_TOOLS_TEXT|ID_MINE_REFILL_TEXT", "")]

namespace Kroxy.Tests.Dungeon;

using EState = DungeonTool.EState;

/// <summary>
/// The arithmetic in these tests rests on ten shovels for a dig and one shovel for each plain cell.
/// `Live` and `Shared` show the running game, `Stored` what has been saved, and the two may differ
/// until the next save.
/// </summary>
public sealed class DungeonPlayTests : DungeonTest
{
    const string Pause = nameof(DialogDungeonPause), Summary = nameof(DialogMineSummary);

    [WorldFact]
    public void A_bone_is_taken_only_when_all_free_and_is_saved_once_before_it_has_landed()
    {
        EnterPlain();
        // The bone needs more than one cell, or it could not be half free.
        var bone = Dig._Finds.Bones.First(bone => bone.Cells.Length > 1);
        var dealt = bone.Dispenser._Bone;
        int queued = Live.GetLocationDinoQueue("mine_meadow")._Queue.Count;
        DigUp(bone.Cells[..1]);
        Input.Press(Grid.ScreenPointOf(bone.Cells[0]));
        Host.Run(0.2f);
        // Pressing a half-free bone tints it but does not collect it; once all its cells are open,
        // the colour is back to the initial one.
        Assert.Equal((false, bone._ColorNotCollected), (bone.IsCollected, bone._SpriteRenderer.Color));
        Input.Release(Grid.ScreenPointOf(bone.Cells[0]));
        DigUp(bone.Cells[1..]);
        Assert.Equal((bone.InitColor, 10 - bone.Cells.Length), (bone._SpriteRenderer.Color, Tools.NumToolsShovels));

        Host.Tap(Grid.ScreenPointOf(bone.Cells[0]));
        // The second tap hits a bone that is already on its way and must not count it again.
        Host.Tap(Grid.ScreenPointOf(bone.Cells[0]));
        // The bone is in the save while the crate still reads "0/2", so a game that ends during
        // the flight loses nothing.
        Assert.Equal(("0/2", 1), (CrateCount, Stored.GetBoneChest($"{dealt._DinoID}").GetBonesNo(dealt._ID)));
        // The queue entry is spent by turning negative, not by removal: the entries from zero up
        // are one fewer here, and the list itself is shorter only after leaving for the park.
        Assert.Equal(queued - 1, Stored.GetLocationDinoQueue("mine_meadow")._Queue.Count(entry => entry >= 0));
        Until(() => CrateCount == "1/2", seconds: 1);

        Host.Press(Key.Escape);
        Assert.Single(UntilDialog<DialogDungeonPause>()._Slots.Children);
        Choose(Pause, "ButtonPark");
        UntilIn(Place.Park);
        Assert.Equal(queued - 1, Stored.GetLocationDinoQueue("mine_meadow")._Queue.Count);
    }

    [WorldFact]
    public void Piles_and_the_collectable_are_paid_out_but_only_the_collectable_counts_for_the_crate()
    {
        var park = Digger();
        (park.Save._NextTrashEvent, park.Save._CoinsNo) = (1, 0);
        park.Save.DiscoverID(Shared.Gameplay._PiggyBankUnlockItem._ID);
        EnterPlain(park,
            new() { _Type = MineCellType.SAND_COIN_GEM, _MinNumCells = 1, _MaxNumCells = 1, _NumCoins = 40, _NumGems = 2 },
            new() { _Type = MineCellType.SAND_GEM_DUST, _MinNumCells = 1, _MaxNumCells = 1, _NumGemDust = 3 });
        var trash = Dig._Finds.All.OfType<HiddenTrash>().Single();
        GridPoint[] places = [.. Dig._Finds.All.Where(find => find is not HiddenBone).Select(find => find.Cells[0])];
        DigUp(places);
        // Uncovering credits the gem dust at once, while coins and gems still wait to be picked
        // up.
        Assert.Equal((0, Gems, 3), (Shared.Coins.RealValue, Shared.Gems.RealValue, Shared.Piggy.RealValue));

        // The places are open already, so these taps pick up. Each place comes twice, and the
        // second tap must not pay again: 40 coins, not 80.
        DigUp([.. places, .. places]);
        Host.Run(4);
        Assert.Equal((40, Gems + 2, 3), (Stored._CoinsNo, Shared.Gems.RealValue, Shared.Piggy.RealValue));
        // The crate expects three things, the two bones and the collectable; the piles add nothing
        // to it.
        Assert.Equal(("1/3", 1, true), (CrateCount, Stored.CollectableGet(trash.Kind._ID), Stored._NextTrashEvent > 0));
    }

    [WorldFact]
    public void One_refill_is_sold_and_the_last_blow_after_it_still_brings_its_bone_and_leads_to_another_dig()
    {
        EnterPlain();
        SpendShovels();
        Assert.True(Dig.IsDungeonCompleted && Dig._Finds._Crate.Reminder && Tools.Shovels.All(tool => tool.State == EState.USED));
        // Declining does not forfeit the refill, which is still for sale afterwards.
        ChooseFromOffer("ButtonNoThanks");
        ChooseFromOffer("ButtonBuy");
        Assert.Equal((Gems - 1, 10, false), (Shared.Gems.RealValue, Tools.NumToolsShovels, Dig.IsDungeonCompleted));
        Assert.Equal(Gems, Stored._BillsNo);   // a kill now would take the shovels too
        Host.Press(Key.Escape);
        Choose(Pause, "ButtonResume");

        var (found, missed) = (Dig._Finds.Bones.First(), Dig._Finds.Bones.Last());
        // Leaves just as many shovels as the bone has cells: for a bone of two, eight go into sand
        // and the last blow frees it.
        DigUp(PlainSand().Take(Tools.NumToolsShovels - found.Cells.Length));
        DigUp(found.Cells);
        UntilDialog(Summary, seconds: 4);
        // The bone was not tapped; the end of the dig collects it. The refill is not offered a
        // second time.
        Assert.Equal((true, "1/2", false), (found.IsCollected, CrateCount, Find("ButtonBuyMore").IsActive));
        Assert.Equal(Gems - 1, Stored._BillsNo);
        Assert.Equal(missed._ColorNotCollected, missed._SpriteRenderer.Color);

        int price = Dig.Location.GetPrice();
        Choose(Summary, "ButtonDigAgain");
        Assert.Equal(Coins - price, Shared.Coins.RealValue);
        // The new dig starts from nothing, including the right to buy a refill, and the bone that
        // was missed is gone with the old grid.
        Assert.Equal(("0/2", 10, false, false), (CrateCount, Tools.NumToolsShovels, Dig.BoughtTools, missed.IsAlive));
    }

    [WorldFact]
    public void A_ticket_counts_as_a_dig_with_its_first_blow_for_all_that_goes_by_digs()
    {
        EnterPlain();
        var tasks = SaveGame.singleton._Values._MiniAchievementsDatabase;
        tasks.SelectActiveMiniAchievement(tasks.GetTask("digs"), 0);
        (Dig._AdsSettings.NumAdsToWatch, Dig._AdsSettings.NumGamesToPlay) = (0, 9);
        // In order: the value of the task, the number of games, the digs left until the next
        // collectable, and the games left until ads. The first blow moves all four by one, and
        // further blows in the same dig move none.
        Assert.Equal((0, 0, 99, 9), Counts());
        DigUp(PlainSand().Take(3));
        Assert.Equal((1, 1, 98, 8), Counts());
        Tap("ButtonCrate");
        Choose(Pause, "ButtonDigAgain");
        Host.Run(4);
        // Paying for another dig changes no count yet; that waits for its first blow.
        Assert.Equal((10, (1, 1, 98, 8)), (Tools.NumToolsShovels, Counts()));
        DigUp(PlainSand().Take(1));
        Assert.Equal((2, 2, 97, 7), Counts());

        (int, int, int, int) Counts() => (tasks.ActiveMiniAchievement!.TaskValue, Live._GamesNoCounter, Live._NextTrashEvent,
            Dig._AdsSettings.NumGamesToPlay);
    }

    [WorldFact]
    public void A_full_haul_sells_no_shovels()
    {
        EnterPlain();
        Dig._Finds.Bones.ToList().ForEach(Take);
        Host.Run(1);
        Host.Press(Key.Escape);
        Assert.Equal(LocalizationManager.singleton["ID_DIG_EXIT_TITLE"], UntilDialog<DialogDungeonPause>()._Title.Value);
        Choose(Pause, "ButtonResume");
        SpendShovels();
        // With all bones taken there is nothing left to dig for, so empty hands lead straight to
        // the summary.
        UntilDialog(Summary, seconds: 3);
    }

    [WorldFact]
    public void No_shovels_are_sold_for_bones_under_rocks_that_hang_for_good()
    {
        // Has to be set before the dig is entered. Without gravity a rock stays where it is, and a
        // shovel cannot free what lies under it.
        Economy.Named<MineStageSettings>("mine_meadow")._GravityActive = false;
        EnterPlain(Digger("dynamite_truck"));
        UntilDialog<DialogMentor>().HideDialog();
        Host.Run(1);
        foreach (var bone in Dig._Finds.Bones) Grid.ReplaceCell(MineCellType.ROCK, bone.Cells[0]);
        SpendShovels();
        Host.Run(2);
        Assert.True(Dig.OffersRefill);   // the vehicle's dynamite can still push a rock away

        // Picks an open cell with no rock on any side, so the dynamite is spent without moving one
        // and no way to the bones remains.
        var aside = Grid.Cells.First(cell => Grid.IsEmptyCell(cell.Place)
            && !MineGrid.Sides.Any(side => Grid.Holds(cell.Place + side, MineItem.EType.ROCK)));
        Host.Drag(Screen.PointOf(Tools.Special!.Object), Grid.ScreenPointOf(aside.Place), 1);
        UntilDialog(Summary, seconds: 5);
    }

    [WorldFact]
    public void No_shovels_are_offered_while_a_stick_burns_beside_the_last_bone()
    {
        EnterPlain();
        var (first, last) = (Dig._Finds.Bones.First(), Dig._Finds.Bones.Last());
        Take(first);
        // The last covered cell needs plain sand to its left or right, because that is where the
        // stick will go.
        var covered = last.Cells.First(cell => PlainSand().Contains(cell + MineGrid.Left) || PlainSand().Contains(cell + MineGrid.Right));
        DigUp(last.Cells.Where(cell => cell != covered));
        // Keeps one shovel to light the stick, and spares the sand beside the covered cell.
        DigUp(PlainSand().Except(Around(covered)).Take(Tools.NumToolsShovels - 1));
        var stick = Around(covered).First(PlainSand().Contains);
        Grid.ReplaceCell(MineCellType.DYNAMITE, stick);
        Host.Tap(Grid.ScreenPointOf(stick));
        Host.Run(1);
        // No shovel is left, but the burning stick can still free the bone, so the offer has to
        // wait for the explosion.
        Assert.Equal((0, true, false), (Tools.NumToolsShovels, Grid.IsDigging, Find("ButtonBuyMore").IsActive));
        UntilDialog(Summary, seconds: 6);

        static GridPoint[] Around(GridPoint place) => [place + MineGrid.Left, place + MineGrid.Right];
    }

    [WorldFact]
    public void No_shovels_are_offered_while_the_last_blows_bring_the_last_bone()
    {
        EnterPlain();
        var (first, last) = (Dig._Finds.Bones.First(), Dig._Finds.Bones.Last());
        Take(first);
        DigUp(PlainSand().Take(Tools.NumToolsShovels - last.Cells.Length));
        // Taps without waiting between them, so all the last shovels are in use at once and the
        // bone is still covered when the count reaches zero.
        foreach (var cell in last.Cells) Host.Tap(Grid.ScreenPointOf(cell));
        Host.Run(0.4f);
        Assert.Equal((0, true, false), (Tools.NumToolsShovels, Grid.IsDigging, Find("ButtonBuyMore").IsActive));
        UntilDialog(Summary, seconds: 6);
    }

    [WorldFact]
    public void A_set_of_bones_that_has_lain_there_is_no_news_until_the_dig_brings_one_more()
    {
        var park = Digger();
        // All bones of the location are owned beforehand, so complete sets exist before the first
        // blow.
        foreach (var bone in Shared.Gameplay.GetLocation("mine_meadow")!.DinoList.SelectMany(species => species.GetAllBones()))
            park.Save.AddBone(bone);
        EnterPlain(park);
        Assert.Equal((true, false), LookIntoCrate());

        var found = Dig._Finds.Bones.First();
        DigUp(found.Cells);
        Host.Tap(Grid.ScreenPointOf(found.Cells[0]));
        // One more bone of a complete set is enough for the crate to show a whole dinosaur.
        Assert.Equal((false, true), LookIntoCrate());

        (bool IsEmpty, bool HoldsWhole) LookIntoCrate()
        {
            // Looks through the pause dialog and resumes, so the dig can go on after each look.
            Host.Press(Key.Escape);
            UntilDialog(Pause);
            var seen = (Find($"{Pause}/Nothing").IsActive, Find($"{Pause}/FullDino").IsActive);
            Choose(Pause, "ButtonResume");
            return seen;
        }
    }

    [WorldFact]
    public void A_dialog_that_lies_under_the_summary_is_answered_before_the_way_home()
    {
        EnterPlain();
        RouteTo.Info.Open();
        MiningRoutes.MineSummary.Open<DialogMineSummary>(it => it.InitDialog(Dig));
        Choose(Summary, "ButtonPark");
        Host.Run(3);
        // The summary has closed, but the dialog beneath it still holds the player at the dig;
        // Escape answers that one and the journey goes on.
        Assert.Equal(Place.SpecialDigSite, Places.Current);
        Host.Press(Key.Escape);
        Until(() => Places.Current == Place.Park);
    }

    [WorldFact]
    public void Digging_again_from_the_pause_needs_its_price_and_first_shows_what_was_missed()
    {
        EnterPlain();
        var (bone, free, price) = (Dig._Finds.Bones.First(), Dig._Finds.Bones.Last(), Dig.Location.GetPrice());
        Grid.ReplaceCell(MineCellType.ROCK, PlainSand()[^1]);
        DigUp(free.Cells);
        // Leaves the player one coin short of the price: from `Coins`, all but `price - 1` is paid
        // away.
        Assert.True(new Price(Coins - price + 1).TryPay());
        Tap("ButtonCrate");
        Choose(Pause, "ButtonDigAgain");
        // Without enough coins the shop opens and the dig stays as it was, with the covered bone
        // in place.
        Assert.True(bone.IsAlive && !Dig.IsDungeonCompleted && IsOpen(nameof(DialogIAPShop)));
        Host.Press(Key.Escape);
        Shared.Coins.Add(1, 1);

        Choose(Pause, "ButtonDigAgain");
        Host.Press(Key.Escape);
        Assert.Equal((0, true, bone._ColorNotCollected), (Shared.Coins.RealValue, bone.IsAlive, bone._SpriteRenderer.Color));
        // The bone that lay free is collected without a tap before the old grid goes. The payment
        // is live at once, but the save still holds the full price.
        Assert.Equal((true, price), (free.IsCollected, Stored._CoinsNo));   // a kill now would take the new dig too
        Host.Run(3);
        // After the reveal the new grid has replaced the old one, and the Escape pressed during it
        // has opened no dialog.
        Assert.Equal((false, true, 0), (bone.IsAlive, KroxyGameInput.IsActive, DialogManager.singleton.NumOpenedDialogs));
        Assert.Equal(0, Shared.StonesNo.Value);
    }

    /// <summary>
    /// The numbers are the neighbours blown open, the stones earned and the charges at the start.
    /// Dynamite opens all four sides of an empty or gas cell; the radar van's tool opens none but
    /// gains a stone from a rock.
    /// </summary>
    [WorldTheory]
    [InlineData("dynamite_truck", MineCellType.EMPTY, 4, 0, 6)]
    [InlineData("dynamite_truck", MineCellType.EXPLOSIVE_GAS, 4, 0, 1)]
    [InlineData("radar_van", MineCellType.ROCK, 0, 1, 2)]
    public void The_vehicles_tool_flies_home_from_sand_and_works_once_where_it_belongs(
        string vehicle, MineCellType target, int holes, int stones, int charges)
    {
        EnterPlain(Digger(vehicle, charges));
        var (home, place) = (Screen.PointOf(Tools.Special!.Object), new GridPoint(2, 5));
        // The place is still sand here, so the tool comes back and no charge is spent.
        Drop();
        Assert.Equal((EState.ACTIVE, charges), (Tools.Special.State, Live._VehiclesAbilityCounter.Get(vehicle)));

        for (int time = 0; time < 2; time++)
        {
            // The target is restored for the second round; a tool that worked twice would cost a
            // second charge.
            Grid.ReplaceCell(target, place);
            Drop();
        }
        Assert.Equal(holes, MineGrid.Sides.Count(side => Grid.IsOpen(place + side)));
        Assert.Equal((stones, charges - 1), (Shared.StonesNo.Value, Stored._VehiclesAbilityCounter.Get(vehicle)));
        // With 6 charges, 5 remain and the tool is merely used up for this dig. With 1, none
        // remains: the tool is disabled and the selected vehicle falls back to "jeep".
        Assert.Equal(charges > 1 ? (EState.USED, vehicle) : (EState.DISABLED, "jeep"),
            (Tools.Special.State, Live._SelectedVehicleID));

        Dig.DigAgain();
        Host.Run(3);
        // In the next dig the tool can be carried again if a charge is left; the pattern also
        // accepts that there is no tool.
        Assert.Equal(charges > 1, Tools.Special is { CanBeCarried: true });

        void Drop()
        {
            Host.Drag(home, Grid.ScreenPointOf(place), 1);
            Host.Run(1);
        }
    }

    [WorldFact]
    public void A_newcomer_is_told_once_and_the_hand_shows_a_bone_and_later_the_dynamite()
    {
        var park = Digger("dynamite_truck");
        park.Save._DungeonTutorialShowed = false;
        EnterPlain(park);
        Choose(nameof(DialogDungeonTutorial), "ButtonGo");
        var hand = Find("Tutorial/Hint");
        Host.Run(13);
        // The hint stays away for 13 seconds of idling and has to appear within the next three.
        Assert.True(Live._DungeonTutorialShowed && !hand.IsActive);
        Until(() => hand.IsActive, seconds: 3);
        Assert.Contains(Dig._Finds.Bones,
            bone => Vector2.Distance(Grid.ScreenPointOf(bone.Cells[0]), hand.Transform.Position) < 1);

        SpendShovels();
        Host.Run(2);
        // With the shovels gone, idling brings no hint, and the dig is not over because the
        // truck's dynamite is left.
        Assert.False(Host.RunUntil(() => hand.IsActive, seconds: 16) || Dig.IsDungeonCompleted);
        // These blows have no shovel behind them; trying in vain is what makes the hand point to
        // the dynamite.
        DigUp(PlainSand().Take(2));
        Assert.True(hand.IsActive && Vector2.Distance(Screen.PointOf(Tools.Special!.Object), hand.Transform.Position) < 1);
    }

    /// <summary>
    /// Costs one shovel for each covered cell of the bone; the tap that picks it up comes after all
    /// are open.
    /// </summary>
    void Take(HiddenBone bone)
    {
        DigUp(bone.Cells);
        Host.Tap(Grid.ScreenPointOf(bone.Cells[0]));
    }
}
