namespace Kroxy.Engine;

/// <summary>Lets Enter press the button on its object, whenever a click could.</summary>
public sealed class EnterKey : Component
{
    protected override void Tick()
    {
        if (!Input.WasStruck(Key.Enter) || Input.Pointer.IsDown) return;
        if (Object.Get<Button>() is { Interactable: true } button && Input.Take(Key.Enter, Object)) button.Press();
    }
}
