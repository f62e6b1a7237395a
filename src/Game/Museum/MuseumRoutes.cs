namespace Kroxy.Museum;

/// <summary>The dialogs of the finds and their album, and the events that open them.</summary>
public sealed class MuseumRoutes : Component
{
    /// <summary>The find whose explanation also leads to the shop.</summary>
    public TrashSO _PiggyData = null!;

    protected override void OnCreated()
    {
        KroxyParkCellObject_Collectables.EventPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Collectables));
        KroxyCollectablesPage.EventButtonBackPressed.Listen(this, () => KroxyParkFader.GoTo(Place.Park));
        TrashBestiaryItem.EventPressed.Listen(this, EvCollectablesBestiaryItemPressed);
    }

    void EvCollectablesBestiaryItemPressed(TrashSO item, bool special)
    {
        if (!special) DialogManager.ShowMentor(item._LIDDescription);
        else (item == _PiggyData ? RouteTo.InfoPiggyBank : RouteTo.Info)
            .Open<DialogInfo>(it => it.InitDialog(item, item._LIDDescription, showMax: false));
    }
}
