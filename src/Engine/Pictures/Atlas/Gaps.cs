namespace Kroxy.Engine;

/// <summary>The free stretches of a line, from which lengths are taken and given back.</summary>
sealed class Gaps(int total)
{
    readonly List<(int Start, int End)> m_vFree = [(0, total)];

    public bool IsUnused => m_vFree is [var only] && only == (0, total);

    /// <summary>Where the length begins; none if no gap is wide enough.</summary>
    public int? Take(int length)
    {
        for (int i = 0; i < m_vFree.Count; i++)
        {
            var (start, end) = m_vFree[i];
            if (end - start < length) continue;
            if (end - start == length) m_vFree.RemoveAt(i);
            else m_vFree[i] = (start + length, end);
            return start;
        }
        return null;
    }

    public void GiveBack(int start, int length)
    {
        int end = start + length, at = ~m_vFree.BinarySearch((start, end));
        if (at < m_vFree.Count && m_vFree[at].Start == end)
        {
            end = m_vFree[at].End;
            m_vFree.RemoveAt(at);
        }
        if (at > 0 && m_vFree[at - 1].End == start) m_vFree[at - 1] = (m_vFree[at - 1].Start, end);
        else m_vFree.Insert(at, (start, end));
    }
}
