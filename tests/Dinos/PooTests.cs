/*
 * Checks how droppings arise during an absence and how heaps are dragged together and thrown into
 * the bin. The first test calls `RollPoos` on bare records, the second enters a park after five
 * hours away. The others start from `VisitHeaps`, which lays out three known heaps, and then work
 * the pointer with `Lift`, `Carry` and `LetGo`. What the player sees in `Heaps` is compared with
 * the counts kept in the cage record, where each entry is the size of one heap.
 */
namespace Kroxy.Tests.Dinos;

/// <summary>Droppings: how many an absence leaves, and their way over one another into the bin.</summary>
public sealed class PooTests : CageDinoTest
{
    /// <summary>
    /// Read from the cage on each use, so an index can mean another heap after a merge: `Heaps[0]`
    /// holds 12 once 8 and 4 are joined.
    /// </summary>
    IReadOnlyList<KroxyParkCageItem> Heaps => Cage.Items.All;

    /// <summary>
    /// With a plain chance of 1, three dinosaurs leave 3 in a minute, but six leave 4, and 2 in a
    /// quarter of it. No time or negative time adds none, and 130 old droppings are cut to 100. A
    /// golden one comes here with a special dinosaur, elapsed time and an epic chance of -1, and
    /// then no plain one is added.
    /// </summary>
    [WorldFact]
    public void An_absence_leaves_a_dropping_for_each_roll_or_one_golden_one()
    {
        (float Minutes, int Dinos, int Specials, float EpicChance, int Before, int Plain, int Golden)[] cases =
        [
            (0, 3, 0, 0, 2, 2, 0), (1, 3, 0, 0, 0, 3, 0), (1, 6, 0, 0, 0, 4, 0),
            (0.25f, 6, 0, 0, 0, 2, 0), (-60, 6, 0, 0, 0, 0, 0),
            (1, 3, 1, -1, 0, 0, 1), (1, 3, 1, 1, 0, 4, 0), (0, 3, 1, -1, 0, 0, 0), (1, 3, 0, 0, 130, 100, 0),
        ];
        foreach (var (minutes, dinos, specials, epicChance, before, plain, golden) in cases)
        {
            var record = new SaveFile.cDinoCage { _Poos = [.. Enumerable.Repeat(1, before)] };
            for (int i = 0; i < dinos + specials; i++) record._Dinos.Add(new() { _Special = i >= dinos });
            // The last argument counts the plain dinosaurs alone; the record holds the special
            // ones too, placed after them.
            CageItems.RollPoos(record, new() { _PooChance = 1, _EpicPooChance = epicChance }, minutes, dinos);
            Assert.Equal((plain, golden), (record._Poos.Count, record._EpicPoos.Count));
        }
    }

    [WorldFact]
    public void Hours_away_leave_droppings_in_open_cages_and_none_beside_a_box()
    {
        var sample = new SamplePark(xp: 22, coins: 0, gems: 0);
        sample.Save._ExitTime = UtilTime.SaveTime(TimeManager.Now.AddHours(-5));
        sample.Cage(eDinoID.Dino1, 1, 1, 1, 1);
        sample.Boxed(eDinoID.Dino2, 1, 1, 1, 1)._Poos.Add(2);
        Shared.Gameplay._PooChance = 1;
        EnterPark(sample);

        Assert.Equal([4, 0], Park.GetAllCages().Select(cage => cage.Items.All.Count));
        // The boxed cage shows no heap, yet its record keeps the old one of 2 and gains none.
        Assert.Equal([2], Park.GetCage(1)!.SaveData._Poos);
    }

    [WorldTheory]
    [InlineData(eDinoID.Dino1)]
    [InlineData(eDinoID.Dino9)]
    public void Heaps_of_one_kind_add_up_and_the_bin_pays_a_coin_for_each_dropping(eDinoID species)
    {
        VisitHeaps(species);
        Lift(Heaps[0]);
        Carry(PointOn(Heaps[2]));
        Assert.Equal(3, Heaps.Count);   // a golden one is no partner
        // Heaps join while the pointer is still down, so the hand is empty before `LetGo`.
        Carry(PointOn(Heaps[1]));
        Carry(new(20, 600));   // the hand that has lost its heap does not drag the park
        Assert.Equal(Cage.Transform.Position.X, Eye.Transform.Position.X, 0.01f);
        Host.Run(1);
        LetGo();
        Assert.Equal([12], Cage.SaveData._Poos);
        Assert.Equal("cage;poo2", Heaps[0]._ItemSprite.Sprite!.Name);

        Lift(Heaps[0]);
        Carry(Park.ParkToScreenPoint(Cage._PooTrash.Position));
        Assert.True(Cage._PooTrashAnimator.GetBool("Open"));
        LetGo();
        Host.Run(2.5f);

        // The heap of 12 pays with twelve separate coins worth 15 each, not with one sum.
        Assert.Equal(12, Park.Object.GetAllInChildren<KroxyParkDropItem>().Count(coin => coin._Value == 15 && coin.IsOnScreen()));
        Assert.Equal((0, 1, 1), (Cage.SaveData._Poos.Count, Cage.SaveData._EpicPoos.Count, Heaps.Count));
        Assert.True(Eye.IsFree && Eye.ParkPosition == Cage.ParkPosition && !Cage._PooTrashAnimator.GetBool("Open"));
    }

    [WorldFact]
    public void A_heap_is_never_lost_behind_the_board_nor_binned_by_an_interruption()
    {
        VisitHeaps(eDinoID.Dino1);
        Lift(Heaps[0]);
        Carry(Park.ParkToScreenPoint(Cage._InfoBoard.Transform.Position));
        LetGo();
        Host.Run(0.5f);

        // `Lift` asserts the grab, so this second lift proves that the heap can still be reached
        // after being dropped on the board.
        Lift(Heaps[0]);
        Carry(Park.ParkToScreenPoint(Cage._PooTrash.Position));
        // Taking input away for a moment ends the drag above the bin; that must not count as
        // letting go there.
        KroxyGameInput.Hold(Park).Dispose();
        Host.Run(2);

        Assert.Equal([8, 4], Cage.SaveData._Poos);
        Assert.True(Eye.IsFree && !Cage._PooTrashAnimator.GetBool("Open"));
    }

    [WorldFact]
    public void Visitors_remark_on_a_heap_that_is_picked_up_again_and_again()
    {
        VisitHeaps(eDinoID.Dino1);
        List<Sprite?> remarks = [];
        KroxyParkCell_Cage.EventCageEventForHumans += (_, icon) => remarks.Add(icon);
        for (int grab = 0; grab < 5; grab++)
        {
            Lift(Heaps[0]);
            LetGo();
            Host.Step(3);
        }
        // Five grabs of the same heap bring exactly one remark.
        Assert.Equal([Heaps[0]._GrabbedIconForHumans], remarks);
    }

    static Vector2 PointOn(KroxyParkCageItem heap) => Park.ParkToScreenPoint(heap.Position + new Vector2(0, 0.25f));

    /// <summary>
    /// Leaves heaps of 8 and 4 and a golden one at fixed spots; the tests rely on index 2 being the
    /// golden one.
    /// </summary>
    void VisitHeaps(eDinoID species)
    {
        Visit(species, [1], cage => (cage._Poos, cage._EpicPoos) = ([8, 4], [1]));
        Dinos[0].StartEventHiding();
        (Heaps[0].LocalPosition, Heaps[1].LocalPosition, Heaps[2].LocalPosition) = (new(-2, 0), new(2, 1), new(-1, 1));
        Host.Step();
    }

    /// <summary>
    /// Leaves the pointer pressed, so the caller has to finish with `LetGo` or an interruption.
    /// </summary>
    void Lift(KroxyParkCageItem heap)
    {
        Input.Press(PointOn(heap));
        Host.Step();
        Assert.True(heap.IsGrabbed);
    }
}
