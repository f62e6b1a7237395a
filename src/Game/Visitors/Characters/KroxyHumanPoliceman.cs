namespace Kroxy.Visitors;

/// <summary>He walks his beat and has one wish, for which he pays: a safer bank.</summary>
public sealed class KroxyHumanPoliceman : KroxyHumanResident
{
    /// <summary>Saves store these numbers.</summary>
    public const int STATUS_NOT_ACTIVE = 0, STATUS_NEW_TASK = 1, STATUS_WAITING = 2;
    public const int STATUS_COLLECT_REWARD = 3, STATUS_COMPLETED = 4;

    public static QelEvent EventPressed;

    public CurrencyVariable _XPNo = null!;
    public int _XPActivateValue = 5;

    /// <summary>One for each status from the new task to the waiting reward.</summary>
    public SceneObject[] _Marker = [];

    /// <summary>His beat.</summary>
    public KroxyNavPoint[] _NavPoints = [];

    public static int Status
    {
        get => SaveGame.File._PoliceOfficerStatus;
        private set => SaveGame.File._PoliceOfficerStatus = value;
    }

    public override float TimeInPark => 0;

    protected override KroxyNavPoint Home => _NavPoints[0];

    public override void Init(KroxyParkManager parkManager, KroxyHumanManager humanManager)
    {
        base.Init(parkManager, humanManager);
        Home.ProcessHuman(this);
        _XPNo.EventRealValueChanged.Listen(this, _ => UpdateStatus());
        KroxyParkCellObject_Bank.EventUpgradeCompleted.Listen(this, _ => UpdateStatus());
        DialogPoliceman.EventClosed.Listen(this, EvDialogClosed);
        UpdateStatus();
    }

    /// <summary>Whoever has improved the bank before he could ask is never asked.</summary>
    public void UpdateStatus()
    {
        bool upgraded = SaveGame.File._BankLevel > 0;
        if (Status == STATUS_NOT_ACTIVE && !upgraded && _XPNo.RealValue >= _XPActivateValue) Status = STATUS_NEW_TASK;
        if (Status is STATUS_NEW_TASK or STATUS_WAITING && upgraded) Status = STATUS_COLLECT_REWARD;
        _Marker.ShowOnly(Status - 1);
    }

    public override void OnPointerClick(Pointer pointer) => EventPressed.FastInvoke();

    public override void EvNewDinoDiscovered(KroxyParkCell_Cage cage, KroxyParkCageDino dino) =>
        CallAfter(ParkManager.IsIntroCompleted ? 0 : _DelayNewDinoDiscovered, () => base.EvNewDinoDiscovered(cage, dino));

    public override void EvStateWalkingCompleted() => FSM.Rest(_Settings.GetWalkWaitTime());

    void EvDialogClosed()
    {
        if (Status is STATUS_NEW_TASK or STATUS_COLLECT_REWARD) Status++;
        UpdateStatus();
    }
}
