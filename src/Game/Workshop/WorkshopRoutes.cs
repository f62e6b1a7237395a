namespace Kroxy.Workshop;

/// <summary>The way from a crate of bones to the workshop and back, and its dialog.</summary>
public sealed class WorkshopRoutes : Component
{
    public static readonly Route SellBones = new("DialogSellBones");

    protected override void OnCreated()
    {
        KroxyParkCellObject_Crate.EventPressed.Listen(this,
            crate => KroxyParkFader.GoTo(Place.Reconstruction, luggage: crate.Order));
        KroxyReconstructionPage.EventButtonBackPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Park));
        KroxyReconstructionSellingBones.EventPressed.Listen(this,
            box => SellBones.Open<DialogSellBones>(it => it.InitDialog(box.TotalValue)));
    }
}
