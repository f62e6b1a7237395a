/*
 * Fills the largest sample park with visitors, starts its rave party and measures it late in the
 * show. Run is one fixed sequence: the gate opens before the park can fill, the dancers take their
 * slots before the party starts, and its routines stop before anything is measured.
 */
using Kroxy.Content;

namespace Kroxy.Bench;

/// <summary>The rave party at its wildest: four dancers, the visitors that they draw, lights and confetti.</summary>
sealed class FullParty : Scenario
{
    const int FramesToFillPark = 60 * Time.StepsPerSecond, FramesToLastDance = 40 * Time.StepsPerSecond;
    const int WatchedFrames = 60 * Time.StepsPerSecond;

    public override void Run(string[] arguments)
    {
        var park = OpenPark(SampleSaves.Huge());
        park.Object.GetInChildren<KroxyParkCellObject_TicketBooth>()!.OnButtonCollectPressed();   // which opens the gate
        Play(FramesToFillPark);

        var party = park.GetAllCells().OfType<KroxyParkCell_RaveParty>().Single();
        park._ParkCamera.MoveToParkCellNow(party.ParkPosition);
        // Zip ends with the shorter side, so spare slots stay empty. ToList settles who dances
        // before the first SelectDino.
        foreach (var (slot, dino) in party._Slots.Zip(DinoList.AtHome().Where(dino => dino._Level >= 4).ToList()))
            slot.SelectDino(dino);
        party._DjBrunsel._StateActive.SetActive(true);
        party.StartParty();
        Play(FramesToLastDance);
        party.StopAllRoutines();   // the song must outlast the measuring
        AwaitPictures();

        ReportAllocations(WatchedFrames);
        // A visitor counts when standing within the party's own cell, wherever the camera's edges
        // are.
        Report("visitors in view", Scenes.Roots.SelectMany(root => root.GetAllInChildren<KroxyHuman>())
            .Count(visitor => party.IsInCellRect(visitor.Transform.Position)), "");
        Report("logic and draw list", FrameCost.Of(Logic).Milliseconds, "ms", atMost: 1);
        Report("draw calls", Host.DrawCalls, "", atMost: 60);
    }
}
