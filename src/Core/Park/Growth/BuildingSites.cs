namespace Kroxy.Park;

/// <summary>The cages under construction, and how each gives way to its finished cage behind a fade.</summary>
sealed class BuildingSites(KroxyParkManager park)
{
    readonly List<KroxyParkCell_CageUnderConstruction> m_vCagesUnderConstruction = [];

    // As a rule one; a second can join it while the fade waits for another journey to end.
    readonly Queue<KroxyParkCell_CageUnderConstruction> m_vAwaitingFade = [];

    public IReadOnlyList<KroxyParkCell_CageUnderConstruction> All => m_vCagesUnderConstruction;

    public void RegisterStaticEvents() => KroxyParkFader.EventFadeInCompleted.Listen(park, journey =>
    {
        if (journey == Journeys.CageConstruction) CompleteCageConstructions();
    });

    public void Add(KroxyParkCell_CageUnderConstruction site, GridPoint position, bool isNew)
    {
        site.EventConstructionCompleted.Listen(site, EvCageUnderConstructionCompleted);
        site.EventBtnSpeedUpPressed.Listen(site, TurnTo);
        m_vCagesUnderConstruction.Add(site);
        park.AddCell(site, position, isNew);
    }

    void RemoveCageUnderConstruction(KroxyParkCell_CageUnderConstruction site)
    {
        m_vCagesUnderConstruction.Remove(site);
        park.RemoveCell(site);
        site.DestroyCell();
    }

    void TurnTo(KroxyParkCell_CageUnderConstruction site)
    {
        if (park._ParkCamera.DestParkPosition.X == site.ParkPosition.X) return;
        park._ParkCamera.MoveToParkCell(site.ParkPosition);
        KroxyGameInput.IsActive = false;   // until the fade is over, which the site asks for when the camera arrives
    }

    void EvCageUnderConstructionCompleted(KroxyParkCell_CageUnderConstruction site)
    {
        KroxyGameInput.IsActive = false;   // first, for a drag that it ends may send the camera next door
        TurnTo(site);
        m_vAwaitingFade.Enqueue(site);
        KroxyParkManager.EventFadeInToCompleteCageConstruction.FastInvoke(park);
    }

    void CompleteCageConstructions()
    {
        while (m_vAwaitingFade.TryDequeue(out var site)) CompleteCageConstruction(site);
    }

    void CompleteCageConstruction(KroxyParkCell_CageUnderConstruction site)
    {
        var position = site.ParkPosition;
        RemoveCageUnderConstruction(site);
        park.Row.CreateCellCage(site.DinoData, ref position, site.SaveData, isNew: true);
        KroxyParkManager.EventCageUnderconstructionCompleted.FastInvoke(site);
    }
}
