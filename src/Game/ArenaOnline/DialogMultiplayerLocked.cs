/*
 * Shows one of three reasons for a closed place; each Init method picks its state and shares Show.
 */
namespace Kroxy.ArenaOnline;

/// <summary>Says why a place that needs other players cannot be entered.</summary>
public sealed class DialogMultiplayerLocked : TDialog
{
    public SceneObject _StateLocked = null!, _StateNeedUpdate = null!, _StateUnderMaintenance = null!;

    public void InitDialogLocked() => Show(_StateLocked);
    public void InitDialogNeedUpdate() => Show(_StateNeedUpdate);
    public void InitDialogUnderMaintenance() => Show(_StateUnderMaintenance);
    public void Close() => HideDialog();

    void Show(SceneObject state)
    {
        // Goes through all three, so that a reason left from an earlier opening is switched off.
        foreach (var root in (SceneObject[])[_StateLocked, _StateNeedUpdate, _StateUnderMaintenance])
            root.SetActive(root == state);
    }
}
