namespace Kroxy.Expeditions;

using EState = Expedition.EState;

/// <summary>The helicopters' tower: shows who is at home, who is away and who is back, and leads to the chart.</summary>
public sealed class KroxyParkCellObject_Expedition : KroxyParkCellObject_UnlockablePlace
{
    /// <summary>What stands at the tower for one trip, in each of its states.</summary>
    public sealed record Explorer(
        SceneObject _StateRootReadyToStart, SceneObject _StateRootUpdating, SceneObject _StateRootReadyToCollect);

    public static QelEvent EventPressed;

    /// <summary>Has the flag "Updating".</summary>
    public Animator _AnimUpdating = null!;

    public SceneObject _MarkerRoot = null!;

    /// <summary>With the server's time, and without.</summary>
    public SceneObject _StateActiveReady = null!, _StateActiveNotReady = null!;

    /// <summary>Short, long, epic.</summary>
    public Explorer[] _Explorers = [];

    public override bool IsUnlocked
    {
        get => SaveGame.File._ExpeditionUnlocked;
        set => _VariableUnlocked.Value = SaveGame.File._ExpeditionUnlocked = value;
    }

    static ExpeditionManager Expeditions => ExpeditionManager.singleton;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        ExpeditionManager.EventExpeditionStateChanged.Listen(this, (_, _) => Init());
        ExpeditionManager.EventNewExpeditionUnlocked.Listen(this, (_, _) => Init());
    }

    public override void OnButtonClick()
    {
        base.OnButtonClick();
        EventPressed.FastInvoke();
    }

    protected override void InitStateActive()
    {
        base.InitStateActive();
        _StateActiveReady.SetActive(!TimeManager.IsOffline);
        _StateActiveNotReady.SetActive(TimeManager.IsOffline);
        _MarkerRoot.SetActive(Expeditions.IsAnyExpeditionInState(EState.READY_TO_COLLECT));
        _AnimUpdating.SetBool("Updating", Expeditions.IsAnyExpeditionInState(EState.UPDATING));
        foreach (var (explorer, trip) in _Explorers.Zip(Expeditions._Expeditions))
        {
            explorer._StateRootReadyToStart.SetActive(trip is { CurrentState: EState.READY_TO_START, IsUnlocked: true });
            explorer._StateRootUpdating.SetActive(trip.IsUpdating);
            explorer._StateRootReadyToCollect.SetActive(trip.CurrentState == EState.READY_TO_COLLECT);
        }
    }
}
