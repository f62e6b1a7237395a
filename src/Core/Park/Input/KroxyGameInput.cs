namespace Kroxy.Park;

/// <summary>
/// The one switch for the player's input. A change of scene does not reset it: who turns it off turns it on again, which a
/// <see cref="Hold"/> does by itself.
/// </summary>
public static class KroxyGameInput
{
    public static QelEvent<bool> EventActiveChanged;

    static readonly List<InputHold> m_vHolds = [];
    static bool m_bSwitchedOn = true, m_bActive = true, m_bLocked;

    /// <summary>Turning it off lets go of a held press. Turning it on ends no hold and no lock.</summary>
    public static bool IsActive
    {
        get => m_bActive;
        set
        {
            m_bSwitchedOn = value;
            Settle();
        }
    }

    /// <summary>Open dialogs take input despite holds: the mentor stops the time in which a hold would run out.</summary>
    public static bool ReachesDialogs => Input.Enabled;

    /// <summary>The parent of the dialogs, while one of them is ready for the player.</summary>
    internal static SceneObject? Dialogs
    {
        get;
        set
        {
            field = value;
            Settle();
        }
    }

    /// <summary>Off until the hold is disposed or its owner destroyed. The last hold to end turns input on.</summary>
    public static IDisposable Hold(Component owner)
    {
        var hold = new InputHold();
        m_vHolds.Add(hold);
        owner.WhenDestroyed(hold.Dispose);
        Settle();
        return hold;
    }

    /// <summary>Off until <see cref="Unlock"/>, whatever dialogs come and go meanwhile: for the navigator's journeys.</summary>
    internal static void Lock() => (m_bLocked, IsActive) = (true, false);

    internal static void Unlock() => (m_bLocked, IsActive) = (false, true);

    // Letting go of a press runs the game's code, which may come back here: so each line reads the state anew.
    static void Settle()
    {
        bool was = m_bActive;
        bool now = m_bActive = IsOn && m_vHolds.Count == 0;
        Input.Within = m_vHolds.Count > 0 ? Dialogs : null;
        Input.Enabled = IsOn && (m_vHolds.Count == 0 || Dialogs is not null);
        if (now != was && now == m_bActive) EventActiveChanged.FastInvoke(now);
    }

    static bool IsOn => m_bSwitchedOn && !m_bLocked;

    sealed class InputHold : IDisposable
    {
        public void Dispose()
        {
            if (m_vHolds.Remove(this) && m_vHolds.Count == 0) IsActive = true;
        }
    }
}
