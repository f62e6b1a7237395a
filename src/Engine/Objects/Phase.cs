/*
 * Admit fills a list that Run walks, dropping hidden or destroyed members; a component's Enlisted
 * bits tell which phases hold it.
 */
namespace Kroxy.Engine;

/// <summary>The shown components that override one of the per-step callbacks, in creation order.</summary>
sealed class Phase(Abilities ability)
{
    readonly List<Component> m_vMembers = [];
    bool m_bUnsorted;

    public void Admit(Component component)
    {
        // Passes only a component that has the ability and is not yet enlisted for it, so a second
        // call adds nothing.
        if ((component.Abilities & ~component.Enlisted & ability) == 0) return;
        component.Enlisted |= ability;
        m_bUnsorted |= m_vMembers.Count > 0 && m_vMembers[^1].Order > component.Order;
        m_vMembers.Add(component);
    }

    public void Run()
    {
        if (m_bUnsorted) m_vMembers.Sort(Lifecycle.ByOrder);
        m_bUnsorted = false;

        int kept = 0;
        for (int i = 0; i < m_vMembers.Count; i++)
        {
            var member = m_vMembers[i];
            if (!member.IsShown || !member.IsAlive)
            {
                // Without this, Admit would refuse the component when it is shown again.
                member.Enlisted &= ~ability;
                continue;
            }
            // Closes gaps in order: with the second of three dropped, the third moves to index 1.
            if (kept < i) m_vMembers[kept] = member;
            kept++;
            try { member.RunPhase(ability); }
            catch (Exception failure) { Log.Exception(failure, member); }
        }
        m_vMembers.RemoveRange(kept, m_vMembers.Count - kept);
    }
}
