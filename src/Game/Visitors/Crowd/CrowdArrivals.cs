/*
 * Builds the starting crowd in Init, either spread through an open park or queued before a closed
 * one, and then lets newcomers in through a single routine. Admit starts and stops that routine as
 * the park opens, closes, is enabled or is disabled. When the park is enabled again, the crowd is
 * kept if it was built for the present state and otherwise replaced.
 */
namespace Kroxy.Visitors;

/// <summary>Fills the open park and keeps it filled, or lines up the queue before the closed one.</summary>
sealed class CrowdArrivals(KroxyHumanManager crowd)
{
    KroxyHumanGenderSO[] m_vAvailableVips = [];
    Routine? m_enumUpdateHumanEnterPark;
    float m_fCurrentProbVIPEnterPark;
    /// <summary>
    /// The state for which the crowd was last built, not the present one: Admit leaves it alone,
    /// and EvParkEnabled compares the two.
    /// </summary>
    bool m_bLastStateIsOpen;

    bool IsOpen => crowd._ParkIsOpen.Value;

    public void Init()
    {
        m_fCurrentProbVIPEnterPark = crowd._ProbVIPEnterPark;
        m_vAvailableVips = Array.FindAll(
            crowd._HumanVip.Component._SpritesContainer._Items, look => SaveGame.File.isDiscoveredID(look.ID));
        Populate();
        crowd._ParkIsOpen.EventValueChanged.Listen(crowd, Admit);
        KroxyParkManager.EventParkDisabled.Listen(crowd, _ => Admit(false));
        KroxyParkManager.EventParkEnabled.Listen(crowd, _ => EvParkEnabled());
    }

    public void InitParkClosed(int groups)
    {
        for (int i = 0; i < groups; i++) crowd.AddActiveHuman(crowd.Create(AnyGroup(), crowd.Entrance._HumansSpawnPoint));
        m_bLastStateIsOpen = false;
        Admit(IsOpen);
    }

    void InitParkOpen()
    {
        int target = crowd.MaxNumHumansInPark;
        // The share kept outside is left for the routine to bring in: with a target of 20 and a
        // share of 0.25, 15 groups start inside, if the limits allow. Math.Clamp throws if the
        // lower limit exceeds the upper.
        int groups = Math.Clamp(target - Maths.Round(crowd._ParkOpenAdultsOutsidePark * target),
            crowd._NumHumansAdultPerCageOpen, crowd._MaxNumHumansAdultPerCageOpen);
        for (int i = 0; i < groups; i++) crowd.AddActiveHuman(crowd.InitForParkOpen(AnyGroup()));
        m_bLastStateIsOpen = true;
        Admit(true);
    }

    void Populate()
    {
        if (IsOpen) InitParkOpen();
        else InitParkClosed(crowd.Park.IsIntroCompleted ? crowd.NumHumansWaitingToOpenGate : 0);
    }

    void EvParkEnabled()
    {
        if (IsOpen == m_bLastStateIsOpen)
        {
            Admit(IsOpen);
            return;
        }
        // The list is a copy, so that removing people does not disturb the walk through them.
        // Event actors stay.
        foreach (var human in crowd.ActiveHumans.Where(human => !human.IsEventActor).ToList()) crowd.RemoveActiveHuman(human);
        Populate();
    }

    void Admit(bool open)
    {
        // Several events can ask for the same thing, and ??= keeps a second routine from starting.
        // Stopping must therefore also clear the field, or no later call could start one.
        if (open && crowd.Park.IsParkEnabled) m_enumUpdateHumanEnterPark ??= crowd.StartRoutine(UpdateHumansEnterPark());
        else
        {
            m_enumUpdateHumanEnterPark?.Stop();
            m_enumUpdateHumanEnterPark = null;
        }
    }

    IEnumerator<Wait> UpdateHumansEnterPark()
    {
        while (true)
        {
            yield return Wait.Seconds(Dice.Range(crowd._MinMaxDelayHumanEnterPark.Min, crowd._MinMaxDelayHumanEnterPark.Max));
            if (crowd.NumActiveHumans < crowd.MaxNumHumansInPark) crowd.AddActiveHuman(Newcomer(Dice.Value));
        }
    }

    /// <summary>One draw decides on families and famous guests alike, so the guests' chance must outgrow the families'.</summary>
    KroxyHuman Newcomer(float draw)
    {
        var gate = crowd.Entrance._HumansEnterPoint;
        if (Family(draw) is { } family) return crowd.Create(family, gate);
        bool vipMayCome = m_vAvailableVips.Length > 0 && !crowd.ActiveHumans.OfType<KroxyHumanVip>().Any();
        // With a family chance of 0.3, a guest's chance of 0.2 and a step of 0.05, three misses
        // raise the latter to 0.35, and a draw of 0.32 then brings a guest. Draws that bring a
        // family do not raise it.
        if (!vipMayCome || draw > m_fCurrentProbVIPEnterPark)
        {
            if (vipMayCome) m_fCurrentProbVIPEnterPark += crowd._ExtraProbVIPEnterParkFailed;
            return crowd.Create(crowd._HumanAdult, gate);
        }
        m_fCurrentProbVIPEnterPark = crowd._ProbVIPEnterPark;
        var vip = crowd.Create(crowd._HumanVip, gate);
        vip.InitAsVisitor(Dice.Pick(m_vAvailableVips));
        return vip;
    }

    Template<KroxyHuman> AnyGroup() => Family(Dice.Value) ?? crowd._HumanAdult;

    Template<KroxyHuman>? Family(float draw) =>
        crowd._XPNo.RealValue < crowd._MinXPForFamily || draw > crowd._FamilyProbability ? null
        : crowd._XPNo.RealValue >= crowd._MinXPForSchooltrip && Dice.Value <= crowd._SchoolTripProbability
            ? crowd._HumanAdultSchoolTrip
            : crowd._HumanAdultFamily;
}
