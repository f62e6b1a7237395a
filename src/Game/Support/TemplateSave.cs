/*
 * Fills one SaveFile from a tier, the sums and the finds handed to Make, which returns it. The
 * save and the tally of bones are fields that Make never resets, so each call of Make needs a new
 * instance. Cages are filled before sites are opened, because FillCage counts the bones that
 * OpenSite then books to each site.
 */
using static Kroxy.Support.ConsoleTier;

namespace Kroxy.Support;

/// <summary>Makes up a whole save, for trials, and for players who have lost everything.</summary>
public sealed class TemplateSave(GameplaySO gameplay, ConsoleTier tier)
{
    const int VisitsToSites = 50;

    static readonly DateTime m_pFirstTaskDay = new(2018, 10, 10);

    readonly SaveFile m_pSave = new();
    readonly Dictionary<eDinoID, int> m_vBones = [];

    /// <param name="achievementTier">The group of goals that the player is at.</param>
    public SaveFile Make(int coins, int gems, int achievementTier, IEnumerable<TrashSO> finds)
    {
        m_pSave.SelectedLocationID = gameplay._StartLocation._ID;
        m_pSave._TicketBoothClickTime = DateText.Invariant(Time.Device.Now);
        m_pSave._PlayerName = "";
        (m_pSave._CoinsNo, m_pSave._BillsNo, m_pSave._GamesNoCounter) = (coins, gems, tier._Expeditions);
        m_pSave._SelectedVehicleID = gameplay._DefaultVehicle._ID;
        m_pSave.unlockVehicle(m_pSave._SelectedVehicleID);
        m_pSave._TopPanelUnlocked = true;
        ReachGoals(achievementTier);
        foreach (var dinos in tier._Dinos) FillCage(dinos);
        foreach (var site in tier._Locations) OpenSite(site);
        foreach (var tutorial in tier._Tutorials) m_pSave.TutorialCompleted(tutorial);
        foreach (var building in tier._Buildings) Open(building);
        foreach (var find in finds) m_pSave.CollectableAdd(find._ID, "", 1);
        // Days drops the part of a day: two and a half days after the first one gives 2.
        m_pSave._MiniAchievementDay = (Time.Device.Now - m_pFirstTaskDay).Days;
        return m_pSave;
    }

    /// <summary>The first group is 1. Below it there would never be a goal.</summary>
    void ReachGoals(int group)
    {
        group = Math.Max(1, group);
        m_pSave._AchievementGroupID = group;
        // Four XP for each group already passed: group 1 gives 0 and group 3 gives 8. Both
        // counters get the same number, so no XP is left over as not yet processed.
        m_pSave._XPNum = m_pSave._ProcessedXPNum = 4 * group - 4;
        foreach (var goal in gameplay._Achivements._Achievements.Where(goal => goal._GroupID < group))
        {
            m_pSave.AchievementUnlock(goal._ID);
            m_pSave.AchievementConsume(goal._ID);
        }
    }

    /// <summary>A dinosaur of each level has taken twice the bones of one of the level before.</summary>
    void FillCage(cDino dinos)
    {
        string id = dinos._ID.ToString();
        m_pSave.CreateCage(id);
        var cage = m_pSave._Cages[id];
        (cage._FirstTime, cage._DinoID) = (false, id);
        cage._UnderConstructionTime = DateText.Invariant(Time.Device.Now.AddMinutes(-1));
        // The species must be known to gameplay, as the result is used without a null check.
        int bones = gameplay.GetDino(dinos._ID)!._AllBones.Length;
        foreach (var (index, count) in dinos._Levels.Index())
        {
            // The counts are indexed from 0 but levels start at 1, hence index + 1.
            for (int number = 0; number < count; number++) cage.CreateDino(id, index + 1)._FirstTime = false;
            // The shift doubles the bones for each level above the first. With 5 bones in a
            // species, two dinosaurs at index 2 add 2 * 5 << 2 = 40, or 20 each.
            m_vBones[dinos._ID] = m_vBones.GetValueOrDefault(dinos._ID) + (count * bones << index);
        }
    }

    void OpenSite(LocationSO site)
    {
        m_pSave.UnlockLocation(site._ID);
        m_pSave._LocationVisitCounter.Add(site._ID, VisitsToSites);
        foreach (var config in site._Dinos)
        {
            string id = config._Dino._ID.ToString();
            var chest = m_pSave.GetBoneChest(id);
            chest._FirstTime = false;
            // Each site where the species occurs gets its full tally, not a share of it. A species
            // that the tier has no cage for gets 0.
            m_pSave.IncreaseBoneCounter(site._ID, id, m_vBones.GetValueOrDefault(config._Dino._ID));
            m_pSave.SetBoneChest(id, chest);
        }
    }

    /// <summary>
    /// A building without a case here leaves the save as it is.
    /// </summary>
    void Open(eBuilding building)
    {
        switch (building)
        {
            case eBuilding.TrashBestiary: m_pSave._TrashBestiaryUnlocked = true; break;
            case eBuilding.Expeditions: m_pSave._ExpeditionUnlocked = true; break;
            case eBuilding.Incubator: m_pSave._IncubatorUnlocked = true; break;
            case eBuilding.Arena: m_pSave._ArenaUnlocked = true; break;
            case eBuilding.Multiarena: m_pSave._ArenaMultiplayerUnlocked = true; break;
            case eBuilding.TicketBooth: m_pSave._TicketBoothLevel = 1; break;
            case eBuilding.PhotoBooth: m_pSave._PhotoBoothUnlocked = true; break;
        }
    }
}
