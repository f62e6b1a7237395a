/*
 * Keeps frames on the cells that a press can reach in a straight line from the avatar. Grid events
 * only mark the frames stale, and LateTick redraws them once, however many events came.
 * SuperminerSteering reads FrameVisible to decide whether a press moves the avatar.
 */
namespace Kroxy.Superminer;

/// <summary>For those who steer by pressing cells: frames every cell that one press would walk to or hit.</summary>
public sealed class SuperminerReach : Component
{
    public SuperminerPlayer _Player = null!;
    public MineGrid _Grid = null!;

    readonly List<MineCell> m_vFramed = [];
    bool m_bStale, m_bShown;

    protected override void OnCreated()
    {
        _Grid.EventBuilt.Listen(this, () => m_bStale = true);
        _Grid.EventCellChanged.Listen(this, _ => m_bStale = true);
        _Grid.EventCellItemRemoved.Listen(this, _ => m_bStale = true);
        _Grid.EventEndMoving.Listen(this, _ => m_bStale = true);
    }

    protected override void LateTick()
    {
        bool shown = SuperminerSettings.PressCell.IsOn && _Player is { IsMoving: false, CanPlay: true };
        if (shown == m_bShown && !m_bStale) return;
        (m_bShown, m_bStale) = (shown, false);

        foreach (var cell in m_vFramed) cell.FrameVisible = false;
        m_vFramed.Clear();
        if (shown) Array.ForEach(MineGrid.Sides, FrameToward);
    }

    void FrameToward(GridPoint side)
    {
        for (var place = _Player.Place + side; _Grid[place] is { } cell; place += side)
        {
            cell.FrameVisible = true;
            m_vFramed.Add(cell);
            // The first cell that isn't free is framed too, because a press there hits it: two
            // free cells and a rock give three frames.
            if (!_Grid.IsEmptyCell(place)) return;
        }
    }
}
