/*
 * Grows the gas by at most one cell per interval while enabled. Gas items register through Add,
 * which also restarts the spreading after Halt, and leave through Remove. Tick counts unscaled
 * time and calls Expend, which picks a gas with a free side and releases the new item there.
 */
namespace Kroxy.Mining;

/// <summary>Lets the gas of a grid creep into the free cells beside it, one cell at a time. An explosion halts it.</summary>
public sealed class GasSpread : Component
{
    public QelEvent<GasSpread> EventGasCreated;

    public float _ExpendingTime = 0.1f;
    public Template<MineItem> _ExplosiveGas = null!;

    readonly List<MineItem_Gas> m_vActiveGas = [], m_vWithRoom = [];
    readonly List<GridPoint> m_vRoom = [];
    float m_fTimer;

    public int NumActiveGas => m_vActiveGas.Count;

    public void Resume() => Enabled = true;

    internal void Halt() => Enabled = false;

    internal void Add(MineItem_Gas gas)
    {
        m_vActiveGas.Add(gas);
        Resume();
        EventGasCreated.FastInvoke(this);
    }

    internal void Remove(MineItem_Gas gas) => m_vActiveGas.Remove(gas);

    protected override void Tick()
    {
        m_fTimer += Time.UnscaledDelta;
        if (m_fTimer < _ExpendingTime) return;
        // Drops the surplus, so a 0.35 s frame at the default 0.1 s adds one cell, not three.
        m_fTimer = 0;
        Expend();
    }

    void Expend()
    {
        m_vWithRoom.Clear();
        foreach (var gas in m_vActiveGas)
            if (RoomBeside(gas).Count > 0) m_vWithRoom.Add(gas);
        if (m_vWithRoom.Count == 0) return;
        var parent = Dice.Pick(m_vWithRoom);
        parent.Grid.Release(_ExplosiveGas, Dice.Pick(RoomBeside(parent))).Transform.Position = parent.Transform.Position;
    }

    /// <summary>
    /// Returns the shared m_vRoom, which the next call clears, so Expend must ask again for the
    /// parent it picked.
    /// </summary>
    List<GridPoint> RoomBeside(MineItem_Gas gas)
    {
        m_vRoom.Clear();
        foreach (var side in MineGrid.Sides)
            if (gas.Grid.IsEmptyCell(gas.Place + side)) m_vRoom.Add(gas.Place + side);
        return m_vRoom;
    }
}
