namespace Kroxy.Tests.Dinos;

/// <summary>The base of tests about a cage: the real park, with the camera on a cage of raptors.</summary>
public abstract class CageTest : ParkTest
{
    protected const eDinoID Raptor = eDinoID.Dino5;

    protected CageTest() => Sample = new(xp: 0, coins: 500, gems: 5);

    protected static KroxyParkCell_Cage Cage => Park.GetCage(0)!;
    protected static SaveFile.cDinoCage StoredCage => Stored.getCage(Raptor.ToString())!;

    /// <summary>What <see cref="Enter"/> will find in the store.</summary>
    protected SamplePark Sample { get; }

    protected static int[] Levels(SaveFile.cDinoCage record) => [.. record._Dinos.Select(dino => dino._Level).Order()];

    protected static Vector2 PointOn(KroxyParkCageDino dino) =>
        Park.ParkToScreenPoint(dino.Position + new Vector2(0, dino._Posture.GripHeight));

    protected void Enter()
    {
        EnterPark(Sample);
        Eye.MoveToParkCellNow(Cage.ParkPosition);
        Host.Step(2);
    }
}
