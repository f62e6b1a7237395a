namespace Kroxy.Superminer;

/// <summary>A mine that the player steers an avatar through. It lies under the place where they have dug last.</summary>
public abstract class SuperminerDigManager : MineDig
{
    public static QelEvent EventButtonSettingsPressed;

    /// <summary>By rising XP of their places. Each also serves the places that open before the next one.</summary>
    public MineStageSettings[] _StagesSettings = [];

    public SuperminerPlayer _Player = null!;
    public SuperminerDigCamera _SuperminerCamera = null!;
    public GridPoint _PlayerInitIndexPos = new(8, 15);

    /// <summary>The ladder or the rig: it stands on the surface, above the avatar's start.</summary>
    public Transform _Entrance = null!;

    public CurrencyVariable _XPNo = null!;
    public Vector3Variable _ParkFaderCircleScreenPos = null!;

    public override IDigger Digger => _Player;

    public static void EvButtonSettingsPressed() => EventButtonSettingsPressed.FastInvoke();

    /// <summary>Entering is free, so the bones never come from a place that is still shut, nor from an epic one.</summary>
    protected override LocationSO ChooseLocation() =>
        SelectedLocation is { _Type: LocationSO.EType.NORMAL } selected ? selected : _Gameplay._Lokacje[0];

    protected override MineStageSettings ChooseStage() => _StagesSettings.LastOrDefault(
        stage => _Gameplay.GetLocation(stage._StageID)!._UnlockXP <= SelectedLocation?._UnlockXP, _StagesSettings[0]);

    protected override void SetUp()
    {
        var start = _PlayerInitIndexPos;
        _Entrance.Position = _Entrance.Position with { X = _Grid.CalcCellPosition(start).X };
        _Player.Init(start, _Grid);
        _SuperminerCamera.Init();
        _ParkFaderCircleScreenPos.Value = Screen.PointOf(_Player.Object);
    }

    /// <summary>Whoever stands in a find has it.</summary>
    protected override void LateTick()
    {
        if (!IsDungeonCompleted) _Finds.CollectFree(_Player.Place);
        base.LateTick();
    }

    protected override void OnCreated()
    {
        _Plank.EventEnterAnimCompleted.Listen(this, ReportTools);
        EventBoughtTools.Listen(this, _ => ReportTools());
        EventResetDungeon.Listen(this, _ => ReportTools());
        EventDungeonPreCompleted.Listen(this, _ => EvDungeonPreCompleted());

        static void ReportTools() => AdsManager.CustomAdEvent("KilofInc");
    }

    // The mine is larger than the view, and a bone that was missed should not show itself to nobody.
    void EvDungeonPreCompleted()
    {
        if (HasRefill) _Finds._Crate.Remind();
        else if (_Finds.Bones.FirstOrDefault(bone => !bone.IsCollected) is { } missed) _SuperminerCamera.Visit(missed.Cells[0]);
    }

    LocationSO? SelectedLocation =>
        _Gameplay.GetLocation(SaveGame.File.SelectedLocationID) is { } place && _XPNo.IsAvailable(place._UnlockXP) ? place : null;
}

/// <summary>The old mine: the miner begins in a hollow at the foot of his ladder.</summary>
public sealed class SuperminerDigManagerMiner : SuperminerDigManager
{
    protected override void Prepare(MinePlan plan) => plan[_PlayerInitIndexPos] = MineCellType.EMPTY;
}

/// <summary>The big drill: its shaft is clear from the surface to the bottom.</summary>
public sealed class SuperminerDigManagerDrill : SuperminerDigManager
{
    readonly bool m_bLeftSide = SuperminerSettings.DrillLeft.IsOn;

    protected override void Prepare(MinePlan plan)
    {
        _PlayerInitIndexPos = new(m_bLeftSide ? 0 : plan.NumColumns / 2, plan.NumRows - 1);
        for (int row = 0; row < plan.NumRows; row++) plan[_PlayerInitIndexPos.X, row] = MineCellType.EMPTY;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _Grid.EventCellDestroyed.Listen(this, dug =>
        {
            ShineThrough(dug.Place + MineGrid.Left);
            ShineThrough(dug.Place + MineGrid.Right);
        });
    }

    /// <summary>Behind a hole that has just been cut, a bone can be seen through the ground.</summary>
    void ShineThrough(GridPoint place)
    {
        bool hidesBone = _Finds.Bones.Any(bone => !bone.IsCollected && bone.Cells.Contains(place));
        if (hidesBone && !_Grid.IsOpen(place)) _Grid[place]?.Glow();
    }

    protected override void SetUp()
    {
        _Tiles.SetOpen(_PlayerInitIndexPos.X, Stage._NumRows, true);
        base.SetUp();
    }
}
