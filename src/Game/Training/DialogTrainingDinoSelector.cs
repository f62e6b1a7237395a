/*
 * Lists the dinosaurs it is given and reports the chosen one through EventDinoSelected, then hides
 * itself.
 */
namespace Kroxy.Training;

/// <summary>Asks who is to train. One whose boost still runs has to wait.</summary>
public sealed class DialogTrainingDinoSelector : TDialog
{
    public static QelEvent<ArenaManagerDinoData> EventDinoSelected;

    public DinoList _List = null!;
    public string _LIDBoosted = "";

    /// <summary>
    /// A dinosaur with an active boost gets the text of _LIDBoosted beside it, and the others get
    /// null, which stands for no objection.
    /// </summary>
    public void InitDialogForTraining(IEnumerable<ArenaManagerDinoData> dinos) =>
        _List.Show(dinos, dino => dino.IsBoostActive ? _LIDBoosted : null);

    public override void CloseDialog() => HideDialog();

    protected override void OnCreated()
    {
        base.OnCreated();
        _List.EventBtnSelectPressed.Listen(this, EvSlotBtnSelectPressed);
    }

    void EvSlotBtnSelectPressed(ArenaManagerDinoData? dino)
    {
        EventDinoSelected.FastInvoke(dino!);
        HideDialog();
    }
}
