namespace Kroxy.Park;

/// <summary>
/// The one switch for the player's input. A change of scene does not reset it: who turns it off turns it on again.
/// </summary>
public static class KroxyGameInput
{
    public static QelEvent<bool> EventActiveChanged;

    static bool m_bLocked;

    /// <summary>Turning it off lets go of a held press. While it is locked it cannot be turned on.</summary>
    public static bool IsActive
    {
        get => Input.Enabled;
        set
        {
            if (value == IsActive || (value && m_bLocked)) return;
            Input.Enabled = value;
            EventActiveChanged.FastInvoke(value);
        }
    }

    /// <summary>Off until <see cref="Unlock"/>, whatever dialogs come and go meanwhile: for the navigator's journeys.</summary>
    internal static void Lock() => (m_bLocked, IsActive) = (true, false);

    internal static void Unlock() => (m_bLocked, IsActive) = (false, true);
}
