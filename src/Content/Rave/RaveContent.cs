/*
 * Ties the rave room to the game: its cell template, its event routes, its park manager and its
 * two dialogs with their samples. Register also runs RaveDances.Choreograph over the party
 * settings. The looks themselves come from RaveFloor, RaveDialog and DinoListLook.
 */
namespace Kroxy.Content;

/// <summary>The party and its DJ.</summary>
public sealed class RaveContent : RoomContent
{
    public static readonly Template<KroxyParkCell> Cell = new("CellRaveParty", RaveFloor.Build);

    public override Component Routes => new RaveRoutes();

    /// <summary>
    /// Named takes the asset's name from this property's own name, so renaming the property makes
    /// it look for another asset.
    /// </summary>
    public static BoolVariable DjPresent => Named<BoolVariable>();

    public override void AddToPark(KroxyParkManager park) => park.Object.Add<DancersOuting>();

    public override void Register()
    {
        Resources.Register("Cells", Cell);
        Economy.Finish<RavePartySettingsSO>(RaveDances.Choreograph);

        Dialogs.Register<DialogRaveParty>(RaveDialog.Build);
        Dialogs.Sample<DialogRaveParty>(dialog => dialog.Describe(djPresent: true, partying: false, hasDancers: true));
        Dialogs.Register<DialogRaveDinoSelector>(dialog =>
        {
            dialog._List = DinoListLook.Build(dialog, "ID_RAVE_PICK", "ID_RAVE_DANCE", dialog.HideDialog, "ID_RAVE_GAIN");
            dialog._TrainingSharedData = TrainingContent.Training;
        });
        Dialogs.Sample<DialogRaveDinoSelector>(dialog => dialog._List.Show(DinoListLook.Sample(), offerRemove: true));
    }
}
