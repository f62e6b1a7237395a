/*
 * Assembles the ticket booth from two alternating parts, the locked booth under its tarpaulin and
 * the built one. Build creates the main component, then the node for the built part, and passes
 * that node's in-out group to Tarpaulin, whose construction component holds the groups of both
 * parts. Look adds the building with its window, cashier, shutter and alarm clock below the
 * booth's button. The till comes last, since AddTill writes its group and its text into the
 * finished look.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The ticket booth: under its tarpaulin, shut, and with the cashier at the window.</summary>
static class TicketBoothHouse
{
    public static KroxyParkCellObject_TicketBooth Build(KroxyParkCell cell, float x, float y)
    {
        var root = Cells.Spot(cell.Object, "TicketBooth", x, y);
        var booth = root.Add(new KroxyParkCellObject_TicketBooth
        {
            _Currency = Shared.Currencies,
            _CoinsNoInBooth = Shared.BoothCoins,
            _Gameplay = Shared.Gameplay,
            _ParkIsOpen = Shared.ParkOpen,
            _PowerUpIncome = Shared.Gameplay.GetPowerUp(PowerUpSO.eType.Income)!,
            _TicketBoothSettings = Economy.One<TicketBoothSO>(),
            _SfxSmallCoins = "sfx/currency/coin_small",
            _SfxBigCoins = "sfx/currency/coin_big",
        });
        // Everything that appears with the finished booth goes below this node; the till hangs on
        // the root, outside it, and has a popping group of its own.
        var built = root.Add("Built");
        booth._Construction = Tarpaulin(root, Hints.Popping(built));
        // Calls returns the button, so one object serves as the press area and as the parent of
        // the look and the board.
        booth._BoothButton = Cells.Button(built.Add("Booth"), new(-1, -0.4f, 2, 2.7f)).Calls(booth.OnButtonClicked);
        var look = booth._Look = Look(booth._BoothButton.Object);
        Houses.Board(booth._BoothButton.Object, "ID_TICKETS_TITLE", 0, -0.42f);
        booth._IncomeButton =
            root.AddTill(0.35f, 2.15f, booth.OnButtonCollectPressed, out look._IncomeInOut, out look._IncomeValue);
        // The button's object is the till's bubble, so the clock sits on its corner and moves with
        // it.
        look._WakeSign = booth._IncomeButton.Object.AddIcon("WakeSign", "buildings;alarm-clock", 76).At(Anchor.TopRight, -14, -18)
            .Object.Add(new Sway { Degrees = 12, Period = 0.9f }).Object;
        cell._CellElements.Add(booth);
        return booth;
    }

    static TicketBoothConstruction Tarpaulin(SceneObject root, ObjectInOutGroup built)
    {
        var locked = root.Add("Locked");
        var construction = root.Add(new TicketBoothConstruction
        {
            _Tutorial = Shared.Tutorials.GetTutorial<KroxyTutorial_TicketBooth>(KroxyTutorialSO.eTutorialID.TicketBooth)!,
            _TutorialArrowOffset = new(0, 2.2f),
            _StateLockedRootInOut = Hints.Popping(locked),
            _StateActiveInOut = built,
            _BoothButtonLocked = Cells.Button(Put(locked, "buildings;tickets-locked", 0, 0, scale: 0.8f)),
            _FX = Effects.Unlock,
            _SfxSwitching = "sfx/park/booth_build",
        });
        // Hooked up after the component exists, as its own method is the handler. Calls also plays
        // the button sound before that method runs.
        construction._BoothButtonLocked.Calls(construction.OnButtonClickedStateLocked);
        return construction;
    }

    static TicketBoothLook Look(SceneObject root)
    {
        var swap = root.AddSwap(Effects.Upgrade, "sfx/ui/upgrade");
        var building = Put(swap.Object, "buildings;tickets1", 0, 0);
        // The mask cuts the cashier off at the window's edges, 0.9 by 0.7, so sliding 0.8
        // downwards takes the figure out of view behind the wall.
        var window = building.Add("Open").At(0, 1.1f).Sized(0.9f, 0.7f).Add<Mask>().Object;
        var cashier = window.Add("Cashier").At(0, -0.98f);
        cashier.Add(new Puppet { Figure = "people;ticket_seller", Motion = "people", DefaultClip = "idle" });
        // The negative width mirrors the figure, and the equal amounts keep its proportions.
        cashier.Transform.Scale = new(-0.92f, 0.92f);
        // The curve lowers the scale as the picture gets wider: a width of 228 at 0.86 gives about
        // 196, and 462 at 0.57 about 263. A picture twice as wide thus looks only about a third
        // wider, and higher levels still fit the spot.
        return root.Add(new TicketBoothLook
        {
            _Swap = swap,
            _BoothSprite = building.Get<SpriteRenderer>()!,
            _ScaleByWidth = Curve.Through((228, 0.86f), (298, 0.76f), (372, 0.66f), (462, 0.57f)),
            _StateParkOpenRoot = window,
            _CashierInOut = cashier.AddInOut(0.4f).Slides(cashier, 0, -0.8f),
            _StateParkClosedRoot = Put(building, "buildings;tickets-shutter", 0, 0),
            _AlarmClock = AlarmClock(root),
            _SfxAlarmClock = "sfx/park/alarm_clock",
            _SfxOpened = "sfx/park/gate_open",
        });
    }

    static SceneObject AlarmClock(SceneObject root)
    {
        // Hangs beside the swap and not in it, so the clock is not scaled with the building. It
        // starts hidden.
        var clock = Put(root, "buildings;alarm-clock-ring1", 0.45f, 2.2f, scale: 1.1f).Hidden();
        clock.Sorting = new(SortingLayers.Overlay, 1);
        // Two pictures of 0.07 s each fill the 0.14 s loop, so both show equally long.
        clock.Plays(new Clip("Ringing", 0.14f).Looping()
            .Frames(clock.Get<SpriteRenderer>()!, (0, "buildings;alarm-clock-ring1"), (0.07f, "buildings;alarm-clock-ring2")));
        return clock;
    }
}
