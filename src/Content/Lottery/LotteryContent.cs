/*
 * Supplies the prize wheel's data, registers its scene and puts its house in the park. House
 * builds an open and a closed version on one spot and hands both to KroxyParkCellObject_Lottery,
 * together with the shared variables for visibility and spins. AddTurningWheel animates the open
 * one.
 */
namespace Kroxy.Content;

/// <summary>The prize wheel.</summary>
public sealed class LotteryContent : RoomContent
{
    const float HouseSize = 0.85f;

    public static BoolVariable LotteryFreeSpin => Named<BoolVariable>();
    public static BoolVariable LotteryVisible => Named<BoolVariable>();
    public static IntVariable LotteryNumSpins => Named<IntVariable>();
    /// <summary>
    /// Made on first use and then kept, so callers share one container and Economy is not asked
    /// before it is needed.
    /// </summary>
    public static LotteryRewardSetContainerSO Wheels => field ??= new() { _RewardSet = Economy.All<LotteryRewardSetSO>() };

    public static LotteryPrizes Prizes => field ??= new()
    {
        _Rewards = PrizesContent.Rewards,
        _AllRewards = Economy.All<LotteryRewardSO>(),
        _Substitute = Economy.Named<LotteryRewardSO>("coins_10"),
        _LocationForEpicBones = Economy.Named<LocationSO>("portal"),
    };

    public override Component Routes => new LotteryRoutes();

    public override void Register()
    {
        Economy.Finish<LotteryRewardSO>(LotteryRewardLook.Finish);
        LotteryRewardLook.Register();
        Scenes.Register(Place.Lottery.SceneName, LotteryScene.Build);
    }

    public override void AddToPark(KroxyParkManager park) => park.Object.Add(new LotteryOwedPrize { _Prizes = Prizes });

    public static void House(KroxyParkCell cell, Vector2 plot)
    {
        var spot = Cells.Spot(cell.Object, "DoorLottery", plot.X, plot.Y);
        spot.Add<SortingGroup>();
        var wheel = spot.Add(new KroxyParkCellObject_Lottery
        {
            _Root = spot.Add("Open"),
            _RootClosed = Scenery.Put(spot, "buildings;prize-wheel-locked", 0, 0, HouseSize).Named("Closed"),
            _ParkFaderCircleScreenPos = Shared.CircleScreenPos,
            _FreeSpin = LotteryFreeSpin,
            _Visible = LotteryVisible,
            _NumSpins = LotteryNumSpins,
            _GamePlay = Shared.Gameplay,
            _XpNo = Shared.XP,
            _Seal = new("icons;wheel", Screens.TitleOf(Place.Lottery).Value),
        });
        // The plate is laid out in interface units, so the scale of 0.01 turns its width of 130
        // into 1.3 in the park. The level is written once, while the house is built.
        wheel._Needs = spot.Add("Needs").At(0, 1.75f).Scaled(0.01f);
        wheel._Needs.AddPlate("Plate", "icons;xp", out var needed, width: 130);
        needed.Set(Shared.Gameplay._LotteryUnlockLevel);
        AddTurningWheel(wheel._Root.Add("Wheel").Scaled(HouseSize));
        Houses.Board(spot, Screens.TitleOf(Place.Lottery), 0, -0.32f);
        cell._CellElements.Add(wheel);
        Cells.Doorway(wheel._Root, new(-1.1f, -0.4f, 2.2f, 3.2f), wheel.OnClicked);
        // The text is chosen at the moment of the click, so it follows the wheel's state then and
        // not the state when the house was built.
        Cells.Button(wheel._RootClosed)._OnClick.Add(() =>
            DialogManager.ShowMentor(wheel.IsAvailable ? "ID_MENTOR_LOTTERY_AWAY" : "ID_MENTOR_LOTTERY_LOCKED"));
    }

    static void AddTurningWheel(SceneObject stand)
    {
        var puppet = stand.Add(new Puppet { Figure = "buildings;prize-wheel", PixelsPerUnit = 100 });
        // One full turn takes 4 seconds, followed by a rest of 1 second. As -360 degrees looks the
        // same as 0, the loop starts again without a visible jump.
        var turn = new Clip("Turn").Looping().Set(degrees => puppet.TurnPart("wheel", degrees), (0, 0), (4, -360), (5, -360));
        stand.Plays(turn);
        Effects.Stream(stand.Add("Sparkles").At(0, 1.9f), Particles.Sparkles, rate: 3, ParticleShape.Ring(1.2f));
    }
}
