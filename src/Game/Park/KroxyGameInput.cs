namespace Kroxy.Park;

/// <summary>
/// The one switch for the player's input. A change of scene does not reset it: who turns it off turns it on again.
/// </summary>
public static class KroxyGameInput
{
    public static QelEvent<bool> EventActiveChanged;

    /// <summary>Turning it off lets go of a held press.</summary>
    public static bool IsActive
    {
        get => Input.Enabled;
        set
        {
            if (value == IsActive) return;
            Input.Enabled = value;
            EventActiveChanged.FastInvoke(value);
        }
    }
}
