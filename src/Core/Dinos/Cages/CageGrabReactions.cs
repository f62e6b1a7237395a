/*
 * Turns repeated grabs in one cage into reactions of its other dinosaurs and events for visitors.
 * Each grab of a dinosaur is first counted, and the counts then decide between turned heads and a
 * scene. Items have a separate streak that leads only to an event. A streak lasts while the real
 * time between two grabs stays within _MaxDeltaTimeBtwGrab.
 */
namespace Kroxy.Dinos;

/// <summary>What the others do when one of them is picked up: look, then jump, and at last run around it.</summary>
sealed class CageGrabReactions(KroxyParkCell_Cage cage)
{
    KroxyParkCageDino? m_pLastGrabbedDino;
    KroxyParkCageItem? m_pLastGrabbedItem;
    int m_nNumGrabbedTheSameDino, m_nNumGrabbedDino, m_nNumGrabbedTheSameItem;
    double m_fLastTimeSinceGrabbedDino, m_fLastTimeSinceGrabbedItem;

    KroxyCageCommonSettingsSO Settings => cage._CommonSettings;

    public void EvDinoGrabbed(KroxyParkCageDino held)
    {
        CountGrab(held);
        if (m_nNumGrabbedTheSameDino >= Settings._MinGrabToTriggerAction) MakeAScene(held);
        else TurnHeads(held);
    }

    /// <summary>Visitors have their own thoughts about somebody who plays with droppings.</summary>
    public void EvGrabbedItem(KroxyParkCageItem item)
    {
        bool again = item == m_pLastGrabbedItem && Time.Real - m_fLastTimeSinceGrabbedItem <= Settings._MaxDeltaTimeBtwGrab;
        m_nNumGrabbedTheSameItem = again ? m_nNumGrabbedTheSameItem + 1 : 1;
        (m_pLastGrabbedItem, m_fLastTimeSinceGrabbedItem) = (item, Time.Real);
        if (m_nNumGrabbedTheSameItem < Settings._MinGrabToTriggerAction || item._GrabbedIconForHumans is not { } icon) return;

        // The next grab of this item counts as 1 again, so the event needs a whole new streak.
        m_pLastGrabbedItem = null;
        KroxyParkCell_Cage.EventCageEventForHumans.FastInvoke(cage, icon);
    }

    /// <summary>
    /// Leaves m_nNumGrabbedDino and the time alone, so the streak across all dinosaurs outlives a
    /// scene.
    /// </summary>
    public void Forget(KroxyParkCageDino dino)
    {
        if (dino == m_pLastGrabbedDino) (m_pLastGrabbedDino, m_nNumGrabbedTheSameDino) = (null, 0);
    }

    /// <summary>
    /// Quick grabs of A, A, B bring the count for the same dinosaur to 1, 2, 1, but the overall
    /// count to 1, 2, 3.
    /// </summary>
    void CountGrab(KroxyParkCageDino held)
    {
        bool quick = Time.Real - m_fLastTimeSinceGrabbedDino <= Settings._MaxDeltaTimeBtwGrab;
        m_nNumGrabbedTheSameDino = quick && held == m_pLastGrabbedDino ? m_nNumGrabbedTheSameDino + 1 : 1;
        m_nNumGrabbedDino = quick ? m_nNumGrabbedDino + 1 : 1;
        (m_pLastGrabbedDino, m_fLastTimeSinceGrabbedDino) = (held, Time.Real);
    }

    void MakeAScene(KroxyParkCageDino held)
    {
        var room = cage._MoveQuadSize - held._StateNewDinoFromReconstruction.Reach;
        bool hasRoom = Rect.Around(default, 2 * room).Contains(held.LocalPosition);
        if (Dice.Value <= Settings._ProbStartCageEventRunAround && hasRoom) RunAround(held);
        else TurnHeads(held);
        Forget(held);
        KroxyParkCell_Cage.EventCageEventForHumans.FastInvoke(cage, null);
    }

    void RunAround(KroxyParkCageDino held)
    {
        // Counts only the runners, so their places have no gap where the held one is skipped.
        int place = 0;
        foreach (var dino in cage.Residents.Active)
            if (dino != held) dino.RunAroundDino(held, place++);
    }

    /// <summary>One more head turns with every quick grab; after enough of them all turn, and some jump.</summary>
    void TurnHeads(KroxyParkCageDino held)
    {
        int extraGrabs = m_nNumGrabbedDino - Settings._EventJumpMinGrabs;
        float jumpChance = MathF.Min(Settings._EventJumpMaxProb, Settings._EventJumpExtraProbPerJump * extraGrabs);
        // With _EventJumpMinGrabs at 3, the third quick grab turns up to three heads, the fourth
        // all.
        int heads = extraGrabs > 0 ? cage.NumDinosActive : m_nNumGrabbedDino;
        foreach (var dino in cage.Residents.Active)
        {
            if (dino == held || dino.IsGrabbed || dino.IsInjured) continue;
            // Comes after the skip above, so held or injured dinosaurs use up no turn.
            if (heads-- == 0) return;
            dino.LookAtDino(held);
            if (Dice.Chance(jumpChance)) dino.Jump();
        }
    }
}
