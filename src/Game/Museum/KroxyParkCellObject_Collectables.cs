/*
 * Ties the museum's cell to the save: the unlock flag lives there, and a press goes out through a
 * static event. The gem keeps no state of its own. It is worked out again when the park is
 * enabled, when a find is added and when the active state is set up.
 */
namespace Kroxy.Museum;

/// <summary>The museum. A gem floats over it while a row of finds can be traded.</summary>
public sealed class KroxyParkCellObject_Collectables : KroxyParkCellObject_UnlockablePlace
{
    public static QelEvent EventPressed;

    public GameplaySO _Gameplay = null!;
    public SceneObject _GemsNotification = null!;

    public override bool IsUnlocked
    {
        get => SaveGame.File._TrashBestiaryUnlocked;
        // One chained assignment keeps the save's flag and the shared variable equal.
        set => SaveGame.File._TrashBestiaryUnlocked = _VariableUnlocked.Value = value;
    }

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        KroxyParkManager.EventParkEnabled.Listen(this, _ => RereshGemsNotification());
        SaveFile.EventCollectableAdded.Listen(this, (_, _) => RereshGemsNotification());
    }

    public override void OnButtonClick()
    {
        base.OnButtonClick();
        EventPressed.FastInvoke();
    }

    protected override void InitStateActive()
    {
        base.InitStateActive();
        RereshGemsNotification();
    }

    void RereshGemsNotification() => _GemsNotification.SetActive(_Gameplay._Trash.IsAnyLineComplete);
}
