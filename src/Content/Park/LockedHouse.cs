using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>A house that shows its picture's "-locked" twin until a find opens it.</summary>
sealed class LockedHouse
{
    readonly KroxyParkCell m_pCell;
    readonly SceneObject m_pSpot, m_pClosed;
    readonly Rect m_pBounds;

    public LockedHouse(KroxyParkCell cell, Vector2 plot, Place place, string picture, float scale, string mentorLine)
    {
        m_pCell = cell;
        m_pSpot = Cells.Spot(cell.Object, $"Door{place}", plot.X, plot.Y).Add<SortingGroup>().Object;
        m_pClosed = Put(m_pSpot, $"{picture}-locked", 0, 0, scale).Answering(mentorLine);
        Open = m_pSpot.Add("Open");
        m_pBounds = Put(Open, picture, 0, 0, scale).Get<SpriteRenderer>()!.Bounds * scale;
        Houses.Board(m_pSpot, Screens.TitleOf(place), 0, -0.32f);
    }

    /// <summary>Holds what is seen only once it has opened.</summary>
    public SceneObject Open { get; }

    public float Roof => m_pBounds.Top;

    /// <summary>Gives the house its rules, and names the find that opens it.</summary>
    public void OpensWith(KroxyTutorialSO.eTutorialID find, KroxyParkCellObject_UnlockablePlace rules)
    {
        m_pCell._CellElements.Add(m_pSpot.Add(TutorialsContent.Unlockable(rules, find, Open, m_pClosed, Roof)));
        Cells.Doorway(Open, Rect.Between(m_pBounds.Min - new Vector2(0, 0.3f), m_pBounds.Max), rules.OnButtonClick);
    }
}
