/*
 * Checks that input stays off while anyone holds it and returns when the last hold ends, whether
 * by Dispose or with its owner's destruction.
 */
namespace Kroxy.Tests.Park;

/// <summary>Input that is held by owners.</summary>
public sealed class InputHoldTests : ParkTest
{
    [WorldFact]
    public void Input_comes_back_with_the_last_hold_however_that_ends()
    {
        var (first, second) = (NewOwner(), NewOwner());
        var hold = KroxyGameInput.Hold(first);
        KroxyGameInput.Hold(second);
        hold.Dispose();
        // Ending the same hold twice must not use up the second owner's hold.
        hold.Dispose();
        // Nor may switching input on directly override a hold.
        KroxyGameInput.IsActive = true;
        Assert.False(KroxyGameInput.IsActive);

        second.Object.Destroy();
        Host.Step();
        Assert.True(KroxyGameInput.IsActive);
    }

    [WorldFact]
    public void A_dialog_takes_input_during_a_hold_and_leaves_the_world_held()
    {
        EnterPark(SampleSaves.Grown());
        var hold = KroxyGameInput.Hold(NewOwner());
        DialogManager.singleton.ShowDialog<DialogExitGame>();
        Host.Run(1);
        Assert.False(KroxyGameInput.IsActive);

        Tap("DialogExitGame/ButtonNo");
        Host.Run(1);
        // Closing the dialog gives back only what it took; the older hold still stands.
        Assert.Equal((0, false), (DialogManager.singleton.NumOpenedDialogs, Input.Enabled));
        hold.Dispose();
        Assert.True(Input.Enabled && KroxyGameInput.IsActive);
    }

    static Group NewOwner() => new SceneObject("Owner").Add<Group>();
}
