namespace Kroxy.Tests.Multidig;

/// <summary>The base of tests that go to the digging race as a player does: player 1, in a park with an open pier.</summary>
public abstract class RaceTest : GameTest
{
    protected const string Dialog = nameof(DialogMultiDig), Arena = RaceLine.ArenaID;

    protected RaceTest()
    {
        Server.BePlayer();
        var park = new SamplePark(xp: 30, coins: 50_000, gems: 10) { Save = { _MultiDigUnlocked = true } };
        park.Cage(eDinoID.Dino1, 1, 2);
        BootIntoPark(park);
        Park._ParkCamera.MoveToParkCellNow(Find("DoorMultidig").GetInParents<KroxyParkCell>()!.ParkPosition);
        Host.Run(1);
    }

    protected static MultiDigIslandSO Island => Shared.Gameplay.GetMultiDigIsland(MultiDigServer._IslandID)!;

    protected static int BonesInChest => Stored._Chests.GetValueOrDefault($"{Island._Dinosaur!._ID}")?.GetAllBonesNo() ?? 0;

    /// <summary>Opens the door, waits for a button there, and maybe presses it.</summary>
    protected void Knock(string button, bool andPress = true)
    {
        TapAndWait("DoorMultidig/Open");
        Until(() => IsOpen(Dialog) && Scenes.Find($"{Dialog}/{button}") is { IsActive: true }, what: button);
        if (andPress) Tap($"{Dialog}/{button}");
    }

    protected void Join()
    {
        Knock("ButtonJoin");
        UntilIn(Place.Multidig);
    }

    protected void GoHome()
    {
        KroxyParkFader.GoTo(Place.Park);
        UntilIn(Place.Park);
    }
}
