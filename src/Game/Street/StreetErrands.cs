namespace Kroxy.Street;

/// <summary>What the park and its camera do for the gate, the booths and the decorations.</summary>
public sealed class StreetErrands : Component
{
    public KroxyParkManager _Park = null!;

    protected override void OnCreated()
    {
        KroxyParkCellObject_TicketBooth.EventParkOpened.Listen(this, _ => KroxyParkManager.EventParkOpened.FastInvoke(_Park));
        KroxyParkCell_FoodBooth.EventButtonBackToGatePressed.Listen(this, _ => _Park._ParkCamera.FastTravelTo(0));
        ObjectSelectableType.EventObjectPressed.Listen(this, _ => Decorate(true));
        DialogSelectDecoration.EventDialogClosed.Listen(this, () => Decorate(false));
    }

    void Decorate(bool on) => _Park.BlackVisible = _Park._ParkCamera.DecorationsActive = on;
}

/// <summary>The food booths among the park's cells.</summary>
public static class ParkFoodBooths
{
    extension(KroxyParkManager park)
    {
        public int NumFoodBooths => park.GetAllCells().OfType<KroxyParkCell_FoodBooth>().Count();

        /// <summary>Counted from the gate.</summary>
        public KroxyParkCell_FoodBooth? GetFoodBooth(int index) =>
            park.GetAllCells().OfType<KroxyParkCell_FoodBooth>().ElementAtOrDefault(index);
    }
}
