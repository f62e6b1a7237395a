/*
 * Checks two details of single mines: the look of the desert stage, and which collectable a mine
 * may hide. Both tests prepare a park with Digger, go down through the helpers of DungeonTest and
 * then look at the scene or the finds.
 */
namespace Kroxy.Tests.Dungeon;

public sealed class DungeonStageTests : DungeonTest
{
    [WorldFact]
    public void The_desert_has_its_own_crate_and_plank_and_a_truck_from_the_left_whose_number_reads_right()
    {
        Enter(Digger("dynamite_truck"), "mine_desert");
        Host.Run(2);

        Assert.All((string[])["Crate/Closed", "Crate/Open", "Plank/Board"],
            path => Assert.Contains("desert", Find(path).Get<Image>()!.Sprite!.Name));
        // A negative X scale mirrors the truck, while the number on it must keep a positive one to
        // stay readable.
        Assert.True(Find("Car/Vehicle").Transform.WorldScale.X < 0);
        Assert.True(Find("Car/Charges").Transform.WorldScale.X > 0);
        Assert.Equal(Screen.PointOf(Find("Surface/Car")), Shared.CircleScreenPos.Value);
    }

    [WorldFact]
    public void A_mine_may_hide_the_kind_of_collectable_that_it_gave_last()
    {
        var park = Digger();
        var mine = Shared.Gameplay.GetLocation("mine_meadow")!;
        // With one common item left, which is also noted as the previous one, the mine can only
        // repeat itself or hide nothing.
        mine._CommonItems = mine._CommonItems[..1];
        (park.Save._NextTrashEvent, park.Save._PrevTrashID[mine._ID]) = (1, mine._CommonItems[0]._Item._ID);
        EnterPlain(park);

        Assert.Single(Dig._Finds.All.OfType<HiddenTrash>());
    }
}
