/*
 * Sends a dinosaur into another cage or hides it behind a bush. Each start draws the cast, stores
 * it in Preferences and ends in SendOver or Hide; each restart recalls the stored dinosaur and
 * ends in the same method. Both refuse a null dinosaur, so a cast that can no longer be found
 * makes the restart return false.
 */
namespace Kroxy.Visitors;

/// <summary>The zoo events in which a dinosaur is where it should not be: behind a bush, or in another's cage.</summary>
public static class ZooEventStrays
{
    extension(KroxyHumanManager crowd)
    {
        public bool StartParkEventDinoSwitchedCage()
        {
            // Two cages are needed because the dinosaur's own is taken out of the list, which
            // keeps it from being drawn again as the other cage.
            if (crowd.InhabitedCages() is not [_, _, ..] cages || cages.RemoveRandom().CastDino() is not { } dino) return false;
            cages.RandomItem().Remember(ZooEventCast.OtherCage);
            return crowd.SendOver(dino);
        }

        public bool ReStartParkEventDinoSwitchedCage() => crowd.SendOver(crowd.Park.RecallDino());

        public bool StartParkEventDinoHiding()
        {
            if (crowd.InhabitedCages() is not [_, ..] cages || crowd.Hideouts() is not [_, ..] hideouts) return false;
            var unseen = hideouts.FindAll(place => !place.Cell.IsInView);
            var drawn = (unseen.Count > 0 ? unseen : hideouts).RandomItem();
            // The index counts in the full list, not in the unseen one, because Hide looks it up
            // there.
            Preferences.SetInt(ZooEventCast.HideIndex, hideouts.IndexOf(drawn));
            return crowd.Hide(cages.RandomItem().CastDino());
        }

        public bool ReStartParkEventDinoHiding() => crowd.Hide(crowd.Park.RecallDino());

        List<KroxyParkCell_Cage> InhabitedCages() => crowd.Park.EligibleCages().FindAll(cage => cage.FitDinos().Count > 0);

        /// <summary>The cells with easy places, from the last to the first, and then those with hard ones.</summary>
        List<(KroxyParkCell Cell, bool Hard)> Hideouts()
        {
            var cells = Enumerable.Reverse(crowd.Park.GetAllCells()).ToList();
            // With easy places in the first and third cells and hard ones in the second, the
            // indices are 0 for the third, 1 for the first and 2 for the second.
            return
            [
                .. from cell in cells where cell._HidingPlacesEasy.Count > 0 select (cell, false),
                .. from cell in cells where cell._HidingPlacesHard.Count > 0 select (cell, true),
            ];
        }

        bool Hide(KroxyParkCageDino? dino)
        {
            if (dino is null || crowd.Hideouts() is not [_, ..] hideouts) return false;
            // The list may be shorter than when the index was stored: 7 in a list of 5 becomes 4.
            var (cell, hard) = hideouts[Math.Clamp(Preferences.GetInt(ZooEventCast.HideIndex), 0, hideouts.Count - 1)];
            var place = (hard ? cell._HidingPlacesHard : cell._HidingPlacesEasy).RandomItem();
            var bush = (hard ? crowd._HidingDinoTemplateHard : crowd._HidingDinoTemplateEasy).Instantiate(place.Object);
            bush.Init(crowd.Park, cell);
            bush.InitDino(dino);
            return true;
        }

        bool SendOver(KroxyParkCageDino? dino)
        {
            if (dino is null || crowd.Park.RecallCage(ZooEventCast.OtherCage) is not { } other) return false;
            dino.StartEventSwitchCage(other);
            dino.WhenCancelled(ZooEventsSO.eEventType.FindDinoVisitor, () =>
            {
                // The listener outlasts the event, so this check spares a dinosaur that is no
                // longer astray.
                if (dino.FSM.State is FSMDinoStateSwitchedCage) dino.EvDinoSwitchedCageDeactivated();
            });
            return true;
        }
    }
}
