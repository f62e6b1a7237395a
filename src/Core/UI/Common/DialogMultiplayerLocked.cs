/*
 * Shows one of four looks in the same box: each Init method picks its own through Show, and the
 * caller still has to show the dialog.
 */
namespace Kroxy.UI;

/// <summary>Says why a place that needs other players lets nobody in: online arena, tournament or digging race.</summary>
public sealed class DialogMultiplayerLocked : TDialog
{
    public SceneObject _StateLocked = null!, _StateNeedUpdate = null!;
    public SceneObject _StateUnderMaintenance = null!, _StateParentalLock = null!;

    public void InitDialogLocked() => Show(_StateLocked);
    public void InitDialogNeedUpdate() => Show(_StateNeedUpdate);
    public void InitDialogUnderMaintenance() => Show(_StateUnderMaintenance);
    public void InitParentalLock() => Show(_StateParentalLock);

    public void Close() => HideDialog();

    public override void CloseDialog() => Close();

    public void EvButtonUpdatePressed() => Device.OpenStorePage();

    void Show(SceneObject state)
    {
        // Sets all four each time, so that no earlier reason stays visible: InitDialogNeedUpdate
        // after InitDialogLocked turns _StateLocked off and _StateNeedUpdate on.
        foreach (var look in (ReadOnlySpan<SceneObject>)
            [_StateLocked, _StateNeedUpdate, _StateUnderMaintenance, _StateParentalLock]) look.SetActive(look == state);
    }
}
