/*
 * Opens the park at one cage and handles its dinosaurs with a simulated pointer. Visit comes
 * first, as it sets Cage, from which Dinos and LineUp read. Then Grab presses, Carry moves the
 * pressed pointer and LetGo releases it, in that order.
 */
namespace Kroxy.Tests.Dinos;

/// <summary>The base of tests that watch and handle the dinosaurs of one cage.</summary>
public abstract class CageDinoTest : ParkTest
{
    protected KroxyParkCell_Cage Cage { get; private set; } = null!;
    protected IReadOnlyList<KroxyParkCageDino> Dinos => Cage.ActiveDinos;

    protected void Visit(eDinoID species, int[] levels, Action<SaveFile.cDinoCage>? prepare = null)
    {
        var park = new SamplePark(xp: 22, coins: 0, gems: 0) { Save = { _DressRoomUnlocked = true } };
        var record = park.Cage(species, levels);
        // Must run before the park is entered, so that the cage is built from the changed record.
        prepare?.Invoke(record);
        EnterPark(park);
        Cage = Park.GetCell<KroxyParkCell_Cage>(new(1))!;
        Eye.MoveToParkCellNow(Cage.ParkPosition);
        Host.Run(3);
    }

    /// <summary>Has the dinosaurs wait in a row along the back of the cage.</summary>
    protected void LineUp(params float[] xs)
    {
        // Zip stops at the shorter side: given two values and three dinosaurs, the third keeps its
        // place and state.
        foreach (var (dino, x) in Dinos.Zip(xs))
        {
            dino.LocalPosition = new(x, 0.3f);
            dino.FSM.Change<FSMDinoStateIdle>().MaxIdleTime = 60;
        }
        Host.Step();
    }

    protected static Vector2 PointOn(KroxyParkCageDino dino) =>
        Eye._Camera.WorldToScreen(dino.Position + new Vector2(0, dino._Posture.GripHeight * 0.8f));

    protected void Grab(KroxyParkCageDino dino)
    {
        Input.Press(PointOn(dino));
        Host.Step();
    }

    protected void Carry(Vector2 screenPoint)
    {
        Input.Move(screenPoint);
        Host.Run(0.6f);
    }

    protected void LetGo(float flickPixels = 0)
    {
        // At 0 the pointer is released where it stands; another value shifts the release point
        // vertically, which makes a flick.
        Input.Release(Input.Pointer.Position + new Vector2(0, flickPixels));
        Host.Step();
    }
}
