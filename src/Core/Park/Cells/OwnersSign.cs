namespace Kroxy.Park;

/// <summary>Calls the park's owner: something waits for a click here. Visitors do not see it.</summary>
public sealed class OwnersSign : Component, IDrawScope
{
    void IDrawScope.Apply(ref DrawState state)
    {
        if (KroxySpectatorManager.SpectatorMode) state.Tint = default;
    }
}
