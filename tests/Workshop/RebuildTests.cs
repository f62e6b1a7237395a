/*
 * Plays the workshop by simulated drags, taps and passing time, then checks the page, the park and
 * the save. The usual path stocks a bone chest with ParkWith, loads it with EnterPark, opens the
 * crate with OpenCrate and moves bones with the helpers inherited from WorkshopTest. Results are
 * read both from the running objects and from the stored record, since a dinosaur or a sale has to
 * reach both. BonePriceTests needs no park and checks the price arithmetic alone.
 */
[assembly: Kroxy.Tests.ChangingLabel("Counting/Label", "ID_SELL_COUNTING")]

namespace Kroxy.Tests.Workshop;

/// <summary>From the crate to the dinosaur, by real drags.</summary>
public sealed class RebuildTests : WorkshopTest
{
    [WorldFact]
    public void Every_skeleton_can_be_put_together_from_its_bones_and_shows_each_part_once()
    {
        var park = new SamplePark(xp: 4, coins: 0, gems: 0);
        foreach (var species in Shared.Gameplay._Dinozaury)
        {
            // A bone that occurs twice in _AllBones is added twice, so each chest holds exactly
            // one full skeleton.
            park.Save.SetBoneChest($"{species._ID}", new());
            foreach (var bone in species._AllBones) park.Save.GetBoneChest($"{species._ID}").AddBone(bone._ID, 1);
            var slots = DinoReconstructionScheme.Of(species).Component.GetBonesList();
            var parts = species._ReconstructionDino.Prototype.Find("Parts")!.GetAllInChildren<Image>();
            Assert.Equal(species._AllBones.Length, slots.Length);
            // Distinct counts an image once even if two slots use it, so this compares the
            // different images in the slots with the images under Parts. An image that no slot
            // refers to makes the counts differ.
            Assert.Equal(parts.Count, slots.SelectMany(slot => slot._Pieces.Concat(slot._Outlines)).Distinct().Count());
            Assert.DoesNotContain(slots, slot => slot._Pieces.Length == 0 || slot._Sprite == Sprite.Placeholder);
        }
        EnterPark(park);
        Eye.MoveToParkCellNow(new(-1));
        Host.Run(0.1f);
        // Picking at the icon's own point shows that a tap there lands on this crate and not on
        // something drawn over it.
        Assert.All(Scenes.FindAll<KroxyParkCellObject_Crate>(), crate =>
            Assert.True(crate.IsFullDinoReady && Stage.Pick(Screen.PointOf(crate._DinoIcon.Object))!.IsInside(crate.Object)));

        // The rebuilds share one session, so each species starts from the park that the earlier
        // ones left. Rebuild returns only once input is active again, which the next OpenCrate
        // needs.
        foreach (var species in Shared.Gameplay._Dinozaury) Rebuild(species);
        Assert.All(Shared.Gameplay._Dinozaury, species =>
        {
            Assert.Single(Stored.getCage($"{species._ID}")!._Dinos);
            Assert.Equal(0, Stored.GetBoneChest($"{species._ID}").GetAllBonesNo());
        });
    }

    [WorldFact]
    public void A_building_site_takes_no_more_than_its_cage_holds_and_loses_none_that_it_has()
    {
        var species = Shared.Gameplay.GetDino(eDinoID.Dino1)!;
        // One bone more than the skeleton needs, so the chest is not empty when the crate is
        // opened a second time.
        var park = ParkWith(species._ID, [.. species.GetAllBonesIDs(), species._Bones[0]._ID]);
        // Three dinosaurs wait at the site and Rebuild adds the fourth, after which the box counts
        // as full.
        var record = park.BuildingSite(species._ID);
        while (record._Dinos.Count < 3) record.CreateDino("Dino1", 1);
        EnterPark(park);
        Rebuild(species);
        OpenCrate(species._ID);
        Assert.StartsWith("The box for their new cage is full.", Find("DialogMentor/Text").Get<Text>()!.Value);
        DialogManager.singleton.HideDialog(nameof(DialogMentor));
        Travel(Place.Park);

        record = SaveGame.File.getCage("Dino1")!;
        while (record._Dinos.Count < 13) record.CreateDino("Dino1", 1);   // as in a park from before this rule
        record._UnderConstructionTime = UtilTime.SaveTime(TimeManager.Now);
        // The record was changed directly, not through the park on screen. Leaving and coming back
        // makes the park show what the record now holds.
        Travel(Place.Lottery);
        Travel(Place.Park);
        Eye.MoveToParkCellNow(Park.GetCage(species)!.ParkPosition);
        Host.Run(3);
        // This is a fixed screen point, not a looked-up object, so it depends on where the eye was
        // moved above.
        Host.Tap(new(375, 520));
        Host.Run(8);
        // All thirteen must appear, though a fourth was already enough to refuse new bones: the
        // limit stops additions and removes nobody.
        Assert.Equal(13, Park.GetCage(species)!.NumDinosActive);
    }

    [WorldTheory]
    [InlineData(eDinoID.Dino1)]
    [InlineData(eDinoID.Dino28)]   // two pairs of legs
    [InlineData(eDinoID.Dino50)]   // eleven bones on two decks
    public void A_new_species_is_saved_with_its_last_bone_and_then_gets_a_building_site(eDinoID id)
    {
        var species = Shared.Gameplay.GetDino(id)!;
        // FitAll fits only as many bones as the skeleton has, so this extra one must still be in
        // the chest at the end.
        string spare = species._Bones[0]._ID;
        EnterPark(ParkWith(id, [.. species.GetAllBonesIDs(), spare]));
        OpenCrate(id);
        FitAll(species);

        // The page is still open here, yet the save already has the dinosaur and the chest has
        // lost its bones. Saving therefore does not wait for the trip back to the park.
        Assert.Equal(Place.Reconstruction, Places.Current);
        Assert.Single(Stored.getCage($"{id}")!._Dinos);
        Assert.Equal([spare], Stored.GetBoneChest($"{id}").GetAllChestBonesIDs());
        Until(() => Places.Current == Place.Park && KroxyGameInput.IsActive);
        Assert.Single(Park.GetCageUnderConstruction(species)!.SaveData._Dinos);
    }

    [WorldFact]
    public void A_half_built_skeleton_waits_and_a_known_species_joins_its_cage()
    {
        EnterPark(ParkWith(eDinoID.Dino5, "dino5_head", "dino5_head", "dino5_body", "dino5_tail"));
        OpenCrate(eDinoID.Dino5);
        Fit("dino5_head");
        Fit("dino5_head");   // its place is taken
        // The body is dropped on the tail's outline, which must refuse it. Only one head is in
        // place when the page is left.
        Carry("dino5_body", Find("Place_dino5_tail").Transform.Position);
        LetGo();
        Host.Press(Key.Escape);
        Until(() => Places.Current == Place.Park && KroxyGameInput.IsActive);
        Assert.Equal(new(3, 1, 2), Find("CrateDino5").Get<KroxyParkCellObject_Crate>()!.Progress);

        // The head is not fitted again: the skeleton can only be completed now if its place was
        // kept while the player was in the park.
        OpenCrate(eDinoID.Dino5);
        Fit("dino5_body");
        Fit("dino5_tail");
        Until(() => Places.Current == Place.Park && KroxyGameInput.IsActive, seconds: 3);
        // ParkWith puts one Dino5 in the cage, and the rebuilt one makes two.
        Assert.Equal(2, Park.GetCage(0)!.NumDinosActive);
    }

    [WorldTheory]
    [InlineData("escape")]
    [InlineData("dialog")]
    [InlineData("minimise")]
    public void An_interruption_puts_a_carried_bone_back_even_over_the_selling_box(string interruption)
    {
        EnterPark(ParkWith(eDinoID.Dino5, "dino5_head"));
        OpenCrate(eDinoID.Dino5);
        // There is no LetGo, so the bone is still held when the interruption comes. The open box
        // makes this the case where a mistaken drop would put it up for sale.
        Carry("dino5_head", Page._SellingBones._BoneDestPosition.Position);
        Assert.True(Page._SellingBones.IsOpen);
        if (interruption == "escape") Host.Press(Key.Escape);
        if (interruption == "dialog") DialogManager.ShowMentor("ID_OK");
        // Only "minimise" really pauses; in the other two cases both calls pass false.
        App.Pause(interruption == "minimise");
        App.Pause(false);
        Host.Run(1);
        Assert.Empty(Scenes.FindAll<DraggedBone>());
        Assert.Equal(("1", 0), (Find("dino5_head/Count/Value").Get<Text>()!.Value, Page._SellingBones.NumBonesToSell));
    }

    [WorldTheory]
    [InlineData(0)]        // the pointer is on the outline,
    [InlineData(0.1f)]     // or the bone that is held above it
    public void A_bone_that_is_dropped_within_a_tenth_of_a_second_counts(float height)
    {
        EnterPark(ParkWith(eDinoID.Dino5, "dino5_head"));
        OpenCrate(eDinoID.Dino5);
        // A single step separates press and release, where Carry would let 0.7 pass, so the drop
        // must count before the bone has had that time to follow the pointer.
        Input.Press(Screen.PointOf(Find("Truck/dino5_head")));
        Host.Step();
        // With 0.1 the pointer is released a tenth of the screen height below the place, the same
        // distance that Carry uses, so only the bone above it is over the outline.
        Input.Release(Find("Place_dino5_head").Transform.Position - new Vector2(0, height * Screen.Height));
        Host.Run(1);
        Assert.Equal(0, Page.BoneChest.GetBonesNo("dino5_head"));
    }

    [WorldFact]
    public void A_bone_fits_wherever_the_pointer_drops_it_on_its_outline()
    {
        EnterPark(ParkWith(eDinoID.Dino7, "dino7_legs"));
        OpenCrate(eDinoID.Dino7);
        var place = Find("Place_dino7_legs");
        // The outline part farthest from the slot's own position is the hardest case for a check
        // that measures distance from the centre.
        var foot = place.Get<BoneSlot>()!._Outlines.MaxBy(part => Vector2.Distance(part.Transform.Position, place.Transform.Position))!;
        Input.Press(Screen.PointOf(Find("Truck/dino7_legs")));
        Host.Step();
        Input.Release(foot.Transform.Position);
        Host.Run(1);
        Assert.Equal(0, Page.BoneChest.GetBonesNo("dino7_legs"));
    }

    [WorldFact]
    public void A_full_cage_takes_no_bone()
    {
        var park = ParkWith(eDinoID.Dino5, "dino5_head");
        // Levels 2, 3 and 4 join the one that ParkWith made, which gives the four that fill the
        // cage.
        for (int level = 2; level <= 4; level++) park.Save.getCage("Dino5")!.CreateDino("Dino5", level);
        EnterPark(park);
        OpenCrate(eDinoID.Dino5);
        Assert.StartsWith("Their cage is full.", Find("DialogMentor/Text").Get<Text>()!.Value);
        // The dialog has to go first, so that the refusal below comes from the full cage and not
        // from a covered page.
        DialogManager.singleton.HideDialog(nameof(DialogMentor));
        Host.Run(1);
        Fit("dino5_head");
        Assert.Equal(1, Page.BoneChest.GetBonesNo("dino5_head"));
    }

    [WorldFact]
    public void Bones_leave_the_chest_only_when_their_sale_is_confirmed_and_pay_once()
    {
        var park = ParkWith(eDinoID.Dino5, "dino5_head", "dino5_head", "dino5_head");
        park.Save._SellBonesFirstDay = 99_999;
        EnterPark(park);
        OpenCrate(eDinoID.Dino5);
        Assert.True(SaveGame.File._SellBonesFirstDay < 99_999, "The day of a wrong clock is forgotten.");
        Offer(bones: 3);
        Host.Press(Key.Escape);
        Host.Run(1.5f);
        // Offered bones stay in the chest until the sale is confirmed. Cancelling leaves all 3
        // bones and 100 coins, and empties the box.
        Assert.Equal((3, 100, 0), (Page.BoneChest.GetAllBonesNo(), Shared.Coins.RealValue, Page._SellingBones.TotalValue));

        Offer(bones: 2);
        // Read before the sale, because the final check needs the amount that was on offer.
        int offer = Page._SellingBones.TotalValue;
        var sell = Screen.PointOf(Find("DialogSellBones/ButtonSell"));
        Host.Tap(sell);
        // The second tap hits the same point and must not pay again: 3 - 2 leaves one bone, and
        // the coins rise by the offer once.
        Host.Tap(sell);
        Assert.InRange(offer, 2, 8);
        Assert.Equal((1, 100 + offer), (Stored.GetBoneChest("Dino5").GetAllBonesNo(), Stored._CoinsNo));

        void Offer(int bones)
        {
            for (int i = 0; i < bones; i++)
            {
                Carry("dino5_head", Page._SellingBones._BoneDestPosition.Position + new Vector2(0, 60));
                LetGo();
            }
            Host.Run(1);
            Tap("Box/ButtonSell");
            Host.Run(1);
        }
    }

    [WorldFact]
    public void A_spare_bone_fetches_no_less_while_digs_are_cheap()
    {
        var site = Shared.Gameplay.GetLocation("beach")!;
        // Equal values for both fields pin the price at 1000, so the figures below can be exact.
        site._LocationPrice = site._LocationPriceMax = 1000;
        EnterPark(ParkWith(eDinoID.Dino5, "dino5_head"));
        Shared.DigDiscount.Value = 10;
        site._PowerupPrice!.StartPowerup();
        Assert.Equal(450, site.GetPrice());
        OpenCrate(eDinoID.Dino5);
        Carry("dino5_head", Page._SellingBones._BoneDestPosition.Position + new Vector2(0, 60));
        LetGo();
        // The range is a tenth to an eighth of the full 1000. The same shares of the reduced 450
        // would be 45 to about 56 and fail.
        Assert.InRange(Page._SellingBones.TotalValue, 100, 125);
    }

    [WorldFact]
    public void A_first_bone_drops_its_crate_and_the_house_leads_to_it()
    {
        EnterPark(new SamplePark(xp: 4, coins: 100, gems: 5));
        Eye.MoveToParkCellNow(new(-1));
        Travel(Place.DigSiteSelector);
        // The chest is added away from the park, so its crate is new on return. An empty chest is
        // enough to make it drop.
        SaveGame.File.SetBoneChest("Dino1", new());
        List<string> dropped = [];
        // Subscribed before the trip back, or the drop could be missed.
        KroxyParkCellObject_Crate.EventDropCompleted += crate => dropped.Add(crate.Object.Name);
        Travel(Place.Park);
        // Input stays off while the crate comes down and must return within 2 seconds.
        Assert.False(KroxyGameInput.IsActive);
        Until(() => KroxyGameInput.IsActive, seconds: 2);
        Assert.Equal(["CrateDino1"], dropped);
        Tap("Depot/Floors/Roof/Name");
        UntilArrival();
        Assert.Equal(Place.Reconstruction, Places.Current);
    }
}

/// <summary>What the hungry chest pays.</summary>
public sealed class BonePriceTests
{
    /// <summary>
    /// 100 with 15 percent more is 115, and 1.5 with 20 percent is 1.8, which rounds up to 2. A
    /// plain value of 0 still pays 1, the least a bone can fetch here.
    /// </summary>
    [Theory]
    [InlineData(100, 15, 115)]
    [InlineData(0, 20, 1)]
    [InlineData(1.5f, 20, 2)]
    public void A_bone_fetches_its_share_with_the_bonus_rounded_up(float plain, int percent, int coins) =>
        Assert.Equal(coins, BonePrices.Value(plain, percent));
}
