namespace Kroxy.Workshop;

/// <summary>The dialogs of the crates of bones and the rebuilding of dinosaurs, and the events that open them.</summary>
public sealed class WorkshopRoutes : Component
{
    public static readonly Route SellBones = new("DialogSellBones");

    protected override void OnCreated() => KroxyReconstructionSellingBones.EventPressed.Listen(this,
        box => SellBones.Open<DialogSellBones>(it => it.InitDialog(box.TotalValue)));
}
