namespace Kroxy.Tests.DinoHome;

/// <summary>The base of tests in the lair of a cage of raptors. One straw hat is in stock.</summary>
public abstract class DinoHomeTest : ParkTest
{
    protected static DinoHomeManager Home => Only<DinoHomeManager>();
    protected static DinoHomeItem_Dino Dino => Home.SelectedDino!;

    protected void EnterHome(int coins = 2000, int gems = 10, int dinos = 3)
    {
        var park = new SamplePark(xp: 22, coins, gems) { Save = { _DressRoomUnlocked = true, _BankLevel = 4 } };
        park.Cage(eDinoID.Dino5, 1, 2, 3)._Dinos.RemoveRange(dinos, 3 - dinos);
        park.DressRoom.IncDecorationItem("hat_straw");
        EnterPark(park);
        Park.GetCage(0)!.OnButtonLairPressed();
        UntilIn(Place.DinoLair);
        Host.Run(1);
    }
}
