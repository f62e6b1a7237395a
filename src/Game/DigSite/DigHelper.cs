namespace Kroxy.DigSite;

/// <summary>Nudges a player who has stopped: a part that could be taken pulses, or in the first dig a stone.</summary>
public sealed class DigHelper : Component
{
    const float FirstTick = 5;
    const int IdleTicks = 6;

    public IntVariable _KilofNo = null!;

    List<KroxyDigSiteCell> m_DigCells = [];
    bool m_ShowStonesHelper;
    int m_TickCounter;

    public void InitHelper(List<KroxyDigSiteCell> dig_cells)
    {
        (m_DigCells, m_TickCounter, m_ShowStonesHelper) = (dig_cells, 0, SaveGame.File._GamesNoCounter == 1);
        ResumeHelper();
    }

    public void ResumeHelper()
    {
        PauseHelper();
        CallEvery(FirstTick, 1, HelperTick);
    }

    public void PauseHelper() => CancelCalls();

    /// <summary>The player has done something.</summary>
    public void RestTickCounter() => m_TickCounter = 0;

    void HelperTick()
    {
        if (++m_TickCounter < IdleTicks) return;
        m_TickCounter = 0;
        var bones = m_DigCells.FindAll(cell => cell is { isDigged: true, HasStone: false, HasTrueBone: true, isBlocked: false });
        var stones = m_DigCells.FindAll(cell => cell is { isDigged: true, HasStone: true });
        if (bones.Count > 0) bones.RandomItem().PulseBone();
        else if (m_ShowStonesHelper && _KilofNo.Value > 0 && stones.Count > 0) stones.RandomItem().PulseStone();
    }
}
