namespace Kroxy.Park;

/// <summary>The cages under construction, and how each gives way to its finished cage.</summary>
sealed class BuildingSites(KroxyParkManager park)
{
    const float SecondsToVanishInDust = 0.3f;

    readonly List<KroxyParkCell_CageUnderConstruction> m_vCagesUnderConstruction = [];

    // As a rule one; a second can join it while another journey comes to its end.
    readonly Queue<KroxyParkCell_CageUnderConstruction> m_vFinished = [];

    public IReadOnlyList<KroxyParkCell_CageUnderConstruction> All => m_vCagesUnderConstruction;

    public void RegisterStaticEvents() => KroxyParkFader.EventFadeInCompleted.Listen(park, journey =>
    {
        if (journey == Journeys.CageConstruction) park.StartRoutine(CompleteCageConstructions());
    });

    public void Add(KroxyParkCell_CageUnderConstruction site, GridPoint position, bool isNew)
    {
        site.EventConstructionCompleted.Listen(site, EvCageUnderConstructionCompleted);
        m_vCagesUnderConstruction.Add(site);
        park.AddCell(site, position, isNew);
    }

    void RemoveCageUnderConstruction(KroxyParkCell_CageUnderConstruction site)
    {
        m_vCagesUnderConstruction.Remove(site);
        park.RemoveCell(site);
        site.DestroyCell();
    }

    void EvCageUnderConstructionCompleted(KroxyParkCell_CageUnderConstruction site)
    {
        KroxyGameInput.IsActive = false;   // first, for a drag that it ends may send the camera next door
        park._ParkCamera.TurnTo(site);
        m_vFinished.Enqueue(site);
        KroxyParkManager.EventFadeInToCompleteCageConstruction.FastInvoke(park);
    }

    /// <summary>The new cage comes in the dust of the scaffold, which then folds up before it.</summary>
    IEnumerator<Wait> CompleteCageConstructions()
    {
        foreach (var site in m_vFinished) site._FXScaffoldFalls.Instantiate(park.Object, site.GlobalPosition);
        yield return Wait.UnscaledSeconds(SecondsToVanishInDust);
        while (m_vFinished.TryDequeue(out var site)) CompleteCageConstruction(site);
    }

    void CompleteCageConstruction(KroxyParkCell_CageUnderConstruction site)
    {
        var position = site.ParkPosition;
        RemoveCageUnderConstruction(site);
        park.Row.CreateCellCage(site.DinoData, ref position, site.SaveData, isNew: true);
        KroxyParkManager.EventCageUnderconstructionCompleted.FastInvoke(site);
    }
}
