/*
 * Listens for finds, upgrades, parties, cage events and scares, and picks the people who respond.
 * Finds and upgrades take their people from Audience, which falls back on the staff while the park
 * is closed; parties and cage events go through EvCellEvent_ParkOpen and need an open park. After
 * certain tutorials a find is held back until the mentor has come and gone, and then goes through
 * EvNewDinoDiscovered again.
 */
namespace Kroxy.Visitors;

/// <summary>Sends visitors to whatever is worth seeing. Those are taken whom the player will not miss where they were.</summary>
sealed class CrowdReactions(KroxyHumanManager crowd)
{
    /// <summary>A dinosaur whose welcome waits until the mentor has spoken.</summary>
    (KroxyParkCell_Cage Cage, KroxyParkCageDino Dino)? m_pTutorialDino;

    /// <summary>
    /// The first is set when a listed tutorial completes, the second when the mentor starts to show
    /// after that. A mentor dialog that was already open at completion thus does not release the
    /// waiting dinosaur when it closes.
    /// </summary>
    bool m_bTutorialActive, m_bMentorHasCome;

    bool IsOpen => crowd._ParkIsOpen.Value;
    IEnumerable<KroxyHuman> Unattached => crowd.ActiveHumans.Where(human => !human.HasAnyChilds && human.CanBeCalledAway);
    IEnumerable<KroxyHuman> Unseen => Unattached.Where(human => !human.IsVisible);

    public void RegisterStaticEvents()
    {
        KroxyParkCell_Cage.EventNewDinoDiscovered.Listen(crowd, EvNewDinoDiscovered);
        KroxyParkCell_Cage.EventCageEventForHumans.Listen(crowd, EvCageEventForHumans);
        ObjectUpgradableTypeIncome.EventObjectUpgraded.Listen(crowd, booth => EvNewFoodBoothUpgraded(booth.Cell));
        KroxyNavPoint_RaveParty.EventPartyBegan.Listen(crowd, EvStartParty);
        DinoStateRunScareHumansSO.EventScaredHumans.Listen(crowd, EvScaredHumans);
        DialogMentor.EventMentorStartShowing.Listen(crowd, _ => m_bMentorHasCome = m_bTutorialActive);
        DialogMentor.EventMentorEndHiding.Listen(crowd, _ => EvMentorEndHiding());
        foreach (var tutorial in (KroxyTutorialSO[])[crowd._TutorialConnectDinos, crowd._TutorialFirstSpecialDino])
            if (!tutorial.IsCompleted) tutorial.EventCompleted.Listen(crowd, _ => m_bTutorialActive = true);
    }

    void EvNewDinoDiscovered(KroxyParkCell_Cage cage, KroxyParkCageDino dino)
    {
        if (!crowd.Park.IsIntroCompleted)
        {
            // Before the intro is completed, Populate lines up nobody before the closed gate, so
            // the first find brings the queue. The staff must be created before Staff[0] is sent.
            crowd.Arrivals.InitParkClosed(2);
            crowd.InitParkStaff();
            crowd.Staff[0].EvNewDinoDiscovered(cage, dino);
        }
        else if (m_bTutorialActive)
        {
            m_pTutorialDino = (cage, dino);
            return;
        }
        else
            foreach (var human in Audience(Unattached.Where(human => !human.IsVisible || !cage.IsInCellRect(human.Position))))
                human.EvNewDinoDiscovered(cage, dino);
        KroxyHumanManager.EventNewDinoDiscovered.FastInvoke(crowd, cage, dino);
    }

    /// <summary>In an open park some of these, made up to the number with new ones; in a closed park the staff.</summary>
    List<KroxyHuman> Audience(IEnumerable<KroxyHuman> candidates)
    {
        if (!IsOpen) return [.. crowd.Staff];
        var (min, max) = crowd._MinMaxNumHumansNewDinoDiscovered;
        // With 2 visitors per cage, 3 cages and limits of 4 and 10, 6 are wanted.
        int wanted = Math.Clamp(Maths.Round(crowd._NumHumansAdultPerCageNewDinoDiscovered * crowd.Park.NumCages), min, max);
        // ToList ends the lazy walk over the active humans before the loop below adds to them.
        var audience = candidates.Take(wanted).ToList();
        while (audience.Count < wanted)
            audience.Add(crowd.AddActiveHuman(crowd.InitForParkOpen(crowd._HumanAdult, isLate: true)));
        return audience;
    }

    void EvNewFoodBoothUpgraded(KroxyParkCell cell)
    {
        foreach (var human in Audience(Unseen)) human.ComeToSee(cell);
    }

    void EvStartParty(KroxyNavPoint_RaveParty floor, int numDinos)
    {
        // The added 1 gives even a party without dinosaurs one share of guests: at 3 per dinosaur,
        // two dinosaurs call for 9.
        if (IsOpen) EvCellEvent_ParkOpen(floor.Cell, about: null, crowd._RavePartyMaxNumHumansPerDino * (1 + numDinos));
    }

    void EvCageEventForHumans(KroxyParkCell_Cage cage, Sprite? about)
    {
        if (IsOpen && crowd.Park.IsIntroCompleted && !m_bTutorialActive)
            EvCellEvent_ParkOpen(cage, about, crowd._MaxNumHumansCageEvent);
    }

    void EvCellEvent_ParkOpen(KroxyParkCell cell, Sprite? about, int wanted)
    {
        var called = Unseen.Take(wanted).ToList();
        // Visitors in plain sight are taken only if no unseen one was found, and then up to the
        // cage event's limit, even for a party.
        if (called.Count == 0)
            called.AddRange(Unattached.Where(human => !cell.IsInCellRect(human.Position)).Take(crowd._MaxNumHumansCageEvent));
        foreach (var human in called)
        {
            human.EvCellEvent(cell);
            human.SelectedHappyMoodSprite = about;
        }
    }

    void EvScaredHumans(KroxyParkCageDino dino)
    {
        for (int i = 0; i < crowd.NumActiveHumans; i++)
            if (crowd.ActiveHumans[i] is { IsVisible: true } human && human.Route.CurrentNavPoint?.Cell == dino.Cage)
                human.EvScaredByDinoInCage();
    }

    void EvMentorEndHiding()
    {
        if (!m_bMentorHasCome) return;
        var waiting = m_pTutorialDino;
        (m_bTutorialActive, m_bMentorHasCome, m_pTutorialDino) = (false, false, null);
        // The fields are cleared first, since an active tutorial would make this call store the
        // dinosaur again. Cage or dinosaur may have gone during the wait, hence both checks.
        if (waiting is ({ IsAlive: true } cage, { IsAlive: true } dino)) EvNewDinoDiscovered(cage, dino);
    }
}
