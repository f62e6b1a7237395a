using Kroxy.Content;

namespace Kroxy.Bench;

/// <summary>The rave party at its wildest: four dancers, the visitors that they draw, lights and confetti.</summary>
sealed class FullParty : Scenario
{
    const int FramesToFillPark = 60 * Time.StepsPerSecond, FramesToLastDance = 40 * Time.StepsPerSecond;

    public override void Run(string[] arguments)
    {
        Frame();
        GameContent.Register();
        SampleSaves.Huge().Store();
        Opening.Scene(KroxyParkManager.SceneName);
        var park = KroxyParkManager.singleton;
        while (!park.InitCompleted) Frame();
        park.Object.GetInChildren<KroxyParkCellObject_TicketBooth>()!.OnButtonCollectPressed();   // which opens the gate
        for (int frame = 0; frame < FramesToFillPark; frame++) Logic();

        var party = park.GetAllCells().OfType<KroxyParkCell_RaveParty>().Single();
        park._ParkCamera.MoveToParkCellNow(party.ParkPosition);
        foreach (var (slot, dino) in party._Slots.Zip(DinoList.AtHome().Where(dino => dino._Level >= 4).ToList()))
            slot.SelectDino(dino);
        party._DjBrunsel._StateActive.SetActive(true);
        party.StartParty();
        for (int frame = 0; frame < FramesToLastDance; frame++) Logic();
        party.StopAllRoutines();   // the song must outlast the measuring
        AwaitPictures();

        // As it is played, with sounds, dropped coins, and visitors who come and go.
        Report("visitors in view", Scenes.Roots.SelectMany(root => root.GetAllInChildren<KroxyHuman>())
            .Count(visitor => party.IsInCellRect(visitor.Transform.Position)), "");
        Report("frames of 10 seconds that allocate", FramesThatAllocate(seconds: 10), "");
        Report("logic and draw list as played", FrameCost.Of(Logic).Milliseconds, "ms", atMost: 1);

        // A coin that drops and a visitor who comes or goes are new objects, and no steady frame.
        foreach (var visitor in KroxyHumanManager.singleton.ActiveHumans)
            (visitor.CanDropCoins, visitor.TimeCreate) = (false, double.MaxValue);

        // Starting a sound takes a few bytes, and whether anybody cheers in the measured frames is chance.
        foreach (var source in Scenes.Roots.SelectMany(root => root.GetAllInChildren<AudioSource>())) source.Enabled = false;

        Report("visitors in view", Scenes.Roots.SelectMany(root => root.GetAllInChildren<KroxyHuman>())
            .Count(visitor => party.IsInCellRect(visitor.Transform.Position)), "");
        Report("logic and draw list", FrameCost.Of(Logic), millisecondsAtMost: 1);
        Report("draw calls", Host.DrawCalls, "", atMost: 60);
    }
}
