/*
 * Turns workshop moves into pointer input and waiting time. A test builds its save with ParkWith
 * and enters the park before OpenCrate; Carry, LetGo and Fit work only while the page is open.
 */
namespace Kroxy.Tests.Workshop;

/// <summary>The base of tests that bring bones to the workshop.</summary>
public abstract class WorkshopTest : ParkTest
{
    protected static KroxyReconstructionPage Page => Only<KroxyReconstructionPage>();

    /// <summary>
    /// Naming a bone twice puts two in the chest. The cage with one Dino5 is there whatever the
    /// species.
    /// </summary>
    protected static SamplePark ParkWith(eDinoID species, params string[] bones)
    {
        var park = new SamplePark(xp: 4, coins: 100, gems: 5);
        park.Cage(eDinoID.Dino5, 1);
        park.Save.SetBoneChest($"{species}", new());
        foreach (string bone in bones) park.Save.GetBoneChest($"{species}").AddBone(bone, 1);
        return park;
    }

    protected void OpenCrate(eDinoID species)
    {
        Eye.MoveToParkCellNow(new(-1));
        Host.Run(0.1f);
        Tap($"Crate{species}/Head");
        UntilArrival();
        Host.Run(1.3f);
    }

    /// <summary>Picks a bone off the truck and holds it over a point.</summary>
    protected void Carry(string bone, Vector2 point)
    {
        Input.Press(Screen.PointOf(Find($"Truck/{bone}")));
        Host.Step();
        // A held bone floats above the pointer, so the pointer goes a tenth of the screen height
        // below the target.
        Input.Move(point - new Vector2(0, Screen.Height / 10f));
        Host.Run(0.7f);
    }

    protected void LetGo()
    {
        Input.Release(Input.Pointer.Position);
        Host.Run(0.5f);
    }

    /// <summary>
    /// Equal bones have slots of the same name, and place picks among them from 0.
    /// </summary>
    protected void Fit(string bone, int place = 0)
    {
        Carry(bone, Page.DinoBones.Where(slot => slot.Object.Name == $"Place_{bone}").ElementAt(place).Transform.Position);
        LetGo();
    }

    protected void FitAll(DinosaurSO species)
    {
        // A bone needed twice is fitted at places 0 and 1.
        foreach (var (bone, count) in species.GetAllBonesIDs().CountBy(bone => bone))
            for (int place = 0; place < count; place++) Fit(bone, place);
    }

    /// <summary>From its crate to the moment the park takes input again.</summary>
    protected void Rebuild(DinosaurSO species)
    {
        OpenCrate(species._ID);
        FitAll(species);
        Until(() => Places.Current == Place.Park && KroxyGameInput.IsActive);
    }
}
