namespace Kroxy.Workshop;

/// <summary>Has a rebuilt dinosaur taken to its cage, and the player back to the park with it.</summary>
public sealed class RebuiltDinos : Component
{
    protected override void OnCreated() => KroxyReconstructionPage.EventDinoCompleted.Listen(this, (_, species, dino) =>
    {
        KroxyParkManager.singleton.Deliveries.Deliver(species, dino);
        KroxyParkFader.Go(Journeys.DinoRebuilt);
    });
}
