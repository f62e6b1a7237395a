/*
 * Shows in the park what the incubator is doing. Init subscribes to the egg events, and each of
 * them leads through EvEggsChanged to InitStateActive, which works everything out afresh from the
 * manager and the save. Repeated events therefore do no harm.
 */
namespace Kroxy.Hatchery;

/// <summary>The incubator's house, with the egg that it warms in its window.</summary>
public sealed class KroxyParkCellObject_Incubator : KroxyParkCellObject_UnlockablePlace
{
    public enum EState { EGG_READY, WORKING, IDLE }

    public static QelEvent EventUnlockCompleted, EventPressed;

    public SceneObject _Notification = null!;
    public SceneObject _StateActiveEggReady = null!, _StateActiveWorking = null!, _StateActiveIdle = null!;
    public SpriteRenderer _CloseEgg = null!, _OpenEgg = null!;

    public override bool IsUnlocked
    {
        get => SaveGame.File._IncubatorUnlocked;
        // Writes both the save and the shared variable, while the getter trusts the save alone;
        // setting only one would leave them apart.
        set => SaveGame.File._IncubatorUnlocked = _VariableUnlocked.Value = value;
    }

    KroxyEggsManager EggsManager => ParkManager.Object.Get<KroxyEggsManager>()!;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        // The events carry either a save record or an EggData, which is why the handler is
        // generic; it uses neither.
        KroxyEggsManager.EventCageEggCollected.Listen(this, EvEggsChanged);
        KroxyEggsManager.EventDigSiteEggCollected.Listen(this, EvEggsChanged);
        KroxyEggsManager.EventIncubatorEggStartIncubating.Listen(this, EvEggsChanged);
        KroxyEggsManager.EventIncubatorEggReadyToCollect.Listen(this, EvEggsChanged);
        KroxyEggsManager.EventIncubatorEggCollected.Listen(this, EvEggsChanged);
    }

    public override void OnButtonClick()
    {
        base.OnButtonClick();
        EventPressed.FastInvoke();
    }

    protected override void InitStateActive()
    {
        base.InitStateActive();
        _Notification.SetActive(KroxyEggsManager.NeedsAttention);
        // The window shows the first egg of the manager's list; with none, both pictures are
        // cleared.
        var egg = EggsManager.GetIncubatingEgg(0);
        (_OpenEgg.Sprite, _CloseEgg.Sprite) = (egg?.Kind?._EggIncubatorReadySprite, egg?.Kind?._EggIncubatorProgressSprite);
        // An empty list wins over readiness, and readiness is asked of the whole bag, not just of
        // the egg in the window.
        SetActiveState(egg is null ? EState.IDLE : KroxyEggsManager.IsEggReady ? EState.EGG_READY : EState.WORKING);
    }

    protected override void FireEventUnlockCompleted()
    {
        base.FireEventUnlockCompleted();
        EventUnlockCompleted.FastInvoke();
    }

    void SetActiveState(EState state)
    {
        _StateActiveEggReady.SetActive(state == EState.EGG_READY);
        _StateActiveWorking.SetActive(state == EState.WORKING);
        _StateActiveIdle.SetActive(state == EState.IDLE);
    }

    /// <summary>The very first egg is found before the house opens.</summary>
    void EvEggsChanged<TEgg>(KroxyEggsManager eggs, TEgg egg)
    {
        // A locked house must not be dressed as an active one, so changes before the unlocking are
        // passed over.
        if (IsUnlocked) InitStateActive();
    }
}
