/*
 * Hooks the dig site into the game: Register sets the economy's finishing steps for locations and
 * bones, the scene's builder and the dialogs, and the two variables hold the pickaxes and the haul
 * shared by them all.
 */
namespace Kroxy.Content;

/// <summary>The field in which bones are dug up.</summary>
public sealed class DigSiteContent : RoomContent
{
    public static IntVariable Pickaxes => Named<IntVariable>();
    public static CollectedDigItemsSet Haul => Named<CollectedDigItemsSet>();

    public override Component Routes => new DigSiteRoutes();

    public override void Register()
    {
        Economy.Finish<LocationSO>(FinishLocation);
        Economy.Finish<BoneSO>(DigBoxes.Finish);
        Scenes.Register(Place.DigSite.SceneName, DigSiteScene.Build);
        DigDialogs.Register();
    }

    static void FinishLocation(LocationSO location)
    {
        (location._DigButtonTemplate2, location._DigStoneTemplate) = (DigThings.Cell, DigStoneLook.Stone);
        // The resource and amount are fixed inside the template, so each location gets its own.
        location._FxFactoryResourceCollected = DigEffects.Yield(location._FactoryResource, location._FactoryResourceValue);
    }
}
