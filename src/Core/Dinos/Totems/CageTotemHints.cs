/*
 * Shows and removes an arrow at the info board and a spotlight on the totems, at most one of each
 * at a time.
 */
namespace Kroxy.Dinos;

/// <summary>Where the lessons about releasing and totems point in a cage.</summary>
sealed class CageTotemHints(KroxyParkCell_Cage cage)
{
    static readonly Vector2 AboveBoard = new(0, 2.2f), AboveTotem = new(0, 1.1f);

    KroxyTutorialArrow? m_COTutorialArrow;
    Spotlight? m_pSpotlight;

    public void PointAtBoard()
    {
        // Clears an earlier arrow and its subscription. It also makes the lair interactable, so
        // the line that turns this off has to follow.
        HideArrow(cage._InfoBoard);
        cage.DinoLairInteractable = false;
        m_COTutorialArrow = cage.ParkManager.PointAt(cage._InfoBoard.Transform.Position + AboveBoard);
        cage._InfoBoard.EventPressed += HideArrow;
    }

    public void LightTotems()
    {
        // Before the first totem there is no stand, and nothing is lit.
        if (cage.Release.Stand is { } stand)
            m_pSpotlight ??= Spotlight.On(stand.Object, arrowAt: stand.Totems[0].Transform.Position + AboveTotem);
    }

    public void DimTotems()
    {
        m_pSpotlight?.Dispose();
        m_pSpotlight = null;
    }

    void HideArrow(KroxyParkCellObject_CageInfoBoard board)
    {
        board.EventPressed -= HideArrow;
        cage.DinoLairInteractable = true;
        m_COTutorialArrow?.Hide();
        m_COTutorialArrow = null;
    }
}
