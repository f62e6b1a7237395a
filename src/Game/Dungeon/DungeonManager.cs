namespace Kroxy.Dungeon;

/// <summary>A mine of the map, dug by hand: every press on the ground takes a shovel.</summary>
public sealed class DungeonManager : MineDig, IDigger
{
    public static QelEvent<DungeonManager> EventUsedShovel;

    public MineStageSettings[] _StagesSettings = [];
    public MineStageSettings _DefaultDungeonSettings = null!;
    public AdsSettingsSO _AdsSettings = null!;
    public DungeonCamera _DungeonCamera = null!;
    public DungeonToolbox _Toolbox = null!;
    public MineCar _Car = null!;
    public Vector3Variable _ParkFaderCircleScreenPos = null!;

    /// <summary>How many of the vehicle's charges may be used in one dig.</summary>
    public int _NumToolsFromCar = 1;

    bool m_bHasBegun;

    public override IDigger Digger => this;
    public override int DigPrice => Location.GetPrice();
    public bool CanPlay => _Toolbox.NumToolsShovels > 0;
    public bool HasWork => _Grid.CanDestroyCell;
    public bool MovesRocks => _Toolbox.Special is { NumLeft: > 0 };
    public bool IsOver => !HasWork || !CanPlay && _Toolbox.Special is not { HasUse: true };

    protected override bool HasAvatar => false;

    public void Pay(MinePiece piece)
    {
        Begin();
        _Toolbox.SpendShovel(leavesTrace: !BoughtTools);
        EventUsedShovel.FastInvoke(this);
    }

    public void Refill() => _Toolbox.Refill();

    /// <summary>Sets off the vehicle's tool, for one of its charges.</summary>
    public void Use(VehicleSO.eSpecialAbility tool, GridPoint place)
    {
        Begin();
        SaveGame.File.UseCarAbility(SaveGame.File._SelectedVehicleID!, _Gameplay._DefaultVehicle._ID);
        SaveGame.Save();
        if (tool == VehicleSO.eSpecialAbility.Dynamite) _Grid.DropDynamite(place);
        else _Grid.DropRadar(place, _Finds.Bones.Where(bone => !bone.IsCollected).SelectMany(bone => bone.Cells));
        _Car.ShowCharges();
    }

    protected override MineStageSettings ChooseStage() =>
        Array.Find(_StagesSettings, stage => stage._StageID == SaveGame.File.SelectedLocationID) ?? _DefaultDungeonSettings;

    protected override void SetUp()
    {
        var vehicle = _Gameplay.GetVehicle(SaveGame.File._SelectedVehicleID);
        m_bHasBegun = false;
        _DungeonCamera.Frame(Stage);
        _ParkFaderCircleScreenPos.Value = Screen.PointOf(_Car.Object);
        int uses = Math.Min(_NumToolsFromCar, vehicle?.Charges ?? 0);
        _Toolbox.InitTools(Stage._NumTools, vehicle?._SpecialAbility ?? default, uses);
    }

    protected override void OnCreated() =>
        _Grid.EventRockDestroyed.Listen(this, _ => MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.DigStones));

    /// <summary>A ticket counts as a dig from the first blow on, for all that goes by digs. The free mines count for nothing.</summary>
    void Begin()
    {
        if (m_bHasBegun) return;
        m_bHasBegun = true;
        SaveGame.File._GamesNoCounter++;
        SaveGame.File._NextTrashEvent--;
        _AdsSettings.UpdateNumGames();
        MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.DigExpeditions);
    }
}
