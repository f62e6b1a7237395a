/*
 * Checks the rules behind a dig without playing it: how parts are laid out, how boxes are built,
 * how the queue of bones is dealt and which finds turn up. Most tests call the dealing code
 * directly, while the one about a crowded field starts a real dig. Beach and Queue reach into
 * shared content and the live save, so a change made through them is seen by the code under test.
 * A second class checks which bones a container accepts.
 */
namespace Kroxy.Tests.DigSite;

/// <summary>What is dealt, and what is buried where.</summary>
public sealed class DigFieldTests : DigTest
{
    static LocationSO Beach => Shared.Gameplay.GetLocation("beach")!;
    static List<int> Queue => Live.GetLocationDinoQueue("beach")._Queue;

    [WorldFact]
    public void Parts_that_fill_the_field_all_find_room()
    {
        // Three parts of two cells and six of four cells make 6 + 24 = 30, exactly the five by six
        // field. There is no spare cell to hide a poor arrangement.
        List<BoneBox.cBonePart> parts =
        [
            .. Enumerable.Repeat(new BoneBox.cBonePart(null!, BoneBox.eBonePartSize.Size1x2), 3),
            .. Enumerable.Repeat(new BoneBox.cBonePart(null!, BoneBox.eBonePartSize.Size2x2), 6),
        ];
        var cells = BoneLayout.Arrange(parts)
            .SelectMany(laid => laid.Part.GetOffsets().Select(cell => (X: laid.Anchor.X + cell.x, Y: laid.Anchor.Y + cell.y)));
        // Both sides are sorted by x and then y, so an overlap would show up as a duplicate and a
        // gap as a missing cell.
        Assert.Equal(from x in Enumerable.Range(0, 5) from y in Enumerable.Range(0, 6) select (x, y), cells.Order());
    }

    [WorldFact]
    public void Every_box_has_its_slots_inside_its_tray_and_no_decoy_that_would_fit()
    {
        foreach (var bone in Economy.All<BoneSO>())
        {
            var box = Resources.Load<Template<BoneBox>>(bone._BoneBoxAsset)!.Component;
            // Slots shrink a little so that neighbours that merely touch do not count as
            // overlapping.
            var slots = Array.ConvertAll(box._BoneParts, slot =>
                slot._Outline.Transform.Rect.Transformed(slot._Outline.Transform.Matrix).Grown(-1));
            // A slot cut by the tray's inner edge would have a smaller intersection than its own
            // size.
            Assert.All(slots, slot => Assert.Equal(slot.Size, slot.Intersection(box.Transform.Rect.Grown(-16)).Size));
            // Each slot may overlap just one slot in the list, namely itself.
            Assert.All(slots, slot => Assert.Single(slots, slot.Overlaps));
            // The last offset must be the far corner of the part. For example, a last offset of
            // (1, 0) means 2 by 1 cells and a sprite of 260 by 130.
            Assert.All(box.GetTrueElements().Concat(box.GetFalseElements()), part =>
                Assert.Equal(new Vector2(part.GetOffsets()[^1].x + 1, part.GetOffsets()[^1].y + 1) * 130, part._BonePart.Size));
            Assert.Empty(box.GetTrueElements().Intersect(box.GetFalseElements()));
        }
    }

    [WorldFact]
    public void The_queue_is_refilled_once_and_loses_exactly_the_bones_that_were_received()
    {
        EnterPark(Digger());
        // Entries 70 and 71 belong to no bone here, and the deal must drop them from the queue.
        Queue.AddRange(70, 71);
        Assert.Equal([0, 1, 2], DigBonesDispenser.GetBones(Beach, 3).Select(bone => bone._Entry).Order());
        Assert.Equal([0, 1, 2], Queue);

        // Asking for far more than there is adds one full round behind the three entries still
        // queued. The count is therefore 3 plus the bones on all cards, not 99.
        var dealt = DigBonesDispenser.GetBones(Beach, 99);
        Assert.Equal([0, 1, 2, 3, 4, 5, 0, 1, 2], Queue.Take(9));
        Assert.Equal(3 + Beach._TalieKart.Sum(card => card._AllBones.Length), dealt.Count);

        // A prize is drawn in the middle of the dig, and every later bone moves up.
        var (last, before) = (dealt.MaxBy(bone => bone._Index)!, Queue.ToList());
        // Cleaning up after the first removal shifts the queue, yet the bones dealt earlier must
        // still remove their own entries afterwards.
        DigBonesDispenser.RemoveBone(dealt.Single(bone => bone._Index == 0));
        DigBonesDispenser.Cleanup(Beach);
        DigBonesDispenser.RemoveBone(last);
        DigBonesDispenser.RemoveBone(dealt.Single(bone => bone._Index == 3));
        DigBonesDispenser.Cleanup(Beach);
        // Remove takes out one occurrence per entry, so a second copy of the same bone must
        // survive in the queue.
        foreach (int entry in (int[])[0, 3, last._Entry]) before.Remove(entry);
        Assert.Equal(before.Order(), Queue.Order());
    }

    [WorldFact]
    public void Finds_run_out_and_never_repeat_and_an_egg_left_in_the_sand_comes_back()
    {
        EnterPark(Digger());
        Beach._CommonItems = [new() { _Item = Economy.Named<TrashSO>("boot"), _Number = 2 },
            new() { _Item = Economy.Named<TrashSO>("can"), _Number = 9 }];
        // With the boot as the previous find, the can has to come first. After two boots nothing
        // but cans remains, and since a can was last, the pull ends with null.
        Live._PrevTrashID["beach"] = "boot";
        List<string> found = [];
        // The bound of 20 ends the loop should the finds never run out.
        while (DigFinds.PullAvailableTrashItem(Beach) is { } find && found.Count < 20)
        {
            found.Add(find._ID);
            Live.CollectableAdd(find._ID, "beach", 1);
        }
        Assert.Equal(["can", "boot", "can", "boot", "can"], found);

        Assert.Null(DigFinds.NextEgg(Shared.Gameplay, Shared.Gameplay.GetLocation("lagoon")!));
        var egg = Assert.Single(Enumerable.Range(0, 20).Select(_ => DigFinds.NextEgg(Shared.Gameplay, Beach)).Distinct());
        Assert.Equal(eDinoID.Dino5, egg?.Species._ID);
        // Three golds for the species end its eggs.
        Live._Cages["Dino5"]._GoldsNo = 3;
        Assert.Null(DigFinds.NextEgg(Shared.Gameplay, Beach));
    }

    /// <summary>
    /// Forty coins and forty stones exceed the thirty cells, so no cell is left for the tutorial's
    /// item. The exit must then show, or the player would be locked in.
    /// </summary>
    [WorldFact]
    public void A_field_without_room_for_a_tutorial_s_find_keeps_its_way_out()
    {
        (Beach._CoinsNoMin, Beach._CoinsNoMax, Beach._StonesNoMin, Beach._StonesNoMax) = (40, 40, 40, 40);
        StartDig(Digger(KroxyTutorialSO.eTutorialID.FirstItem));
        Assert.All(Site.Cells, cell => Assert.True(cell.HasPickableObject && cell.HasStone));
        Assert.True(ExitShows);
    }

    [WorldFact]
    public void Where_a_single_box_is_possible_it_comes_first_and_then_every_fifth_to_ninth_dig()
    {
        var location = new LocationSO { _RealBonesNoMin = 1, _RealBonesNoMax = 1 };
        string boxes = string.Concat(Enumerable.Range(0, 100).Select(_ => KroxyDigSitePage.DrawNumBoxes(location)));
        // A 1 followed by four to eight 2s puts the next 1 five to nine digs later. The last group
        // may be shorter because the draw stops at 100.
        Assert.Matches("^(12{4,8})+12{0,8}$", boxes);
    }
}

/// <summary>The shapes in which bones are buried.</summary>
public sealed class ContainerTests
{
    [Theory]
    [InlineData(2, 1, true)]
    [InlineData(1, 2, false)]
    [InlineData(1, 1, false)]
    [InlineData(2, 2, false)]
    public void A_container_fits_only_a_bone_of_exactly_its_cells(int width, int height, bool fits)
    {
        // The cells are listed with the far one first, so the fit must not depend on their order.
        // Together they span two by one.
        var container = new ContainerSO { _Offsets = [new(1, 0), new(0, 0)] };
        Assert.Equal(fits, container.canFit(new() { _Width = width, _Height = height }));
    }
}
