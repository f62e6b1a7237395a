using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>A house that shows its picture's "-locked" twin until a find opens it.</summary>
sealed class LockedHouse
{
    readonly KroxyParkCell m_pCell;
    readonly SceneObject m_pSpot;
    readonly Rect m_pBounds;

    /// <param name="mentorLine">What the mentor says to whoever knocks; without one, the house has an answer of its own.</param>
    public LockedHouse(KroxyParkCell cell, Vector2 plot, Place place, string picture, float scale, string? mentorLine)
    {
        m_pCell = cell;
        m_pSpot = Cells.Spot(cell.Object, $"Door{place}", plot.X, plot.Y).Add<SortingGroup>().Object;
        Closed = Put(m_pSpot, $"{picture}-locked", 0, 0, scale).Answering(mentorLine);
        Open = m_pSpot.Add("Open");
        m_pBounds = Put(Open, picture, 0, 0, scale).Get<SpriteRenderer>()!.Bounds * scale;
        Houses.Board(m_pSpot, Screens.TitleOf(place), 0, -0.32f);
    }

    /// <summary>Hold what is seen only before it has opened, and only after.</summary>
    public SceneObject Closed { get; }

    /// <inheritdoc cref="Closed"/>
    public SceneObject Open { get; }

    public float Roof => m_pBounds.Top;

    /// <summary>Gives the house its rules, and names the find that opens it.</summary>
    public void OpensWith(KroxyTutorialSO.eTutorialID find, KroxyParkCellObject_UnlockablePlace rules)
    {
        m_pCell._CellElements.Add(m_pSpot.Add(TutorialsContent.Unlockable(rules, find, Open, Closed, Roof)));
        Cells.Doorway(Open, Rect.Between(m_pBounds.Min - new Vector2(0, 0.3f), m_pBounds.Max), rules.OnButtonClick);
    }
}
