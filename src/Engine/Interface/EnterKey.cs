namespace Kroxy.Engine;

/// <summary>Lets Enter press the button on its object, whenever a click could.</summary>
public sealed class EnterKey : Component
{
    protected override void Tick()
    {
        if (!Input.WasStruck(Key.Enter) || !Input.Enabled || Input.Pointer.IsDown) return;
        if (Object.Get<Button>() is not { Interactable: true } button) return;
        if (Stage.Pick(Screen.PointOf(Object))?.IsInside(Object) == true && Input.Take(Key.Enter)) button.Press();
    }
}
