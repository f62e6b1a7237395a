/*
 * Puts the bank, the coin tree and the coin flower into a cell that already exists. Each method
 * makes a spot, hangs pictures and a button on it, passes the component through Economy.Fill and
 * adds it to the spot. The last step enters the component in the cell's _CellElements, which is
 * how the cell comes to know of it.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The bank, and the two plants that bear coins.</summary>
static class SavingsHouses
{
    public static void Bank(KroxyParkCell cell, Vector2 plot)
    {
        var root = Cells.Spot(cell.Object, "Bank", plot.X, plot.Y);
        var swap = root.AddSwap(Effects.Upgrade, "sfx/ui/upgrade");
        Houses.Board(root, "ID_BANK_TITLE", 0, -0.32f);
        // The building is put inside the swap's node, so an upgrade can shrink and grow it while
        // the board and the marker on the root keep their size.
        var bank = root.Add(Economy.Fill(new KroxyParkCellObject_Bank
        {
            _DinoBank = Economy.One<DinoBankSO>(),
            _XPNo = Shared.XP,
            _Swap = swap,
            _Building = Put(swap.Object, "buildings;bank1", 0, 0, scale: 0.82f).Get<SpriteRenderer>()!,
            _UpgradeMarker = root.AddHouseAlert(0, 0),
        }));
        Cells.Button(root, new(-1.5f, -0.4f, 3, 2.8f)).Calls(bank.OnButtonClick);
        cell._CellElements.Add(bank);
    }

    public static void CoinTree(KroxyParkCell cell, float x, float y)
    {
        var root = Cells.Spot(cell.Object, "CoinTree", x, y);
        // The tree grows on a node of its own, which becomes _Root; the sign hangs beside it on
        // the spot and so is not scaled with a small tree.
        var growth = root.Add("Growth");
        var picture = Put(growth, "buildings;coin-tree-full", 0, 0, scale: 0.85f);
        picture.Add(new Sway { Degrees = 1, Period = 5 });
        var sign = Hints.Floating(root, "Sign", 0, -0.2f);
        sign.Sorting = null;
        sign.AddPlate("Days", "icons;calendar", out var days, width: 156).Scaled(0.85f);
        var tree = root.Add(Economy.Fill(new KroxyParkCellObject_TreeCoin
        {
            _Root = growth, _Tree = picture.Get<SpriteRenderer>()!, _TextNumDays = days, _Button = Cells.Button(picture),
            _Bare = "buildings;coin-tree-bare", _Growing = "buildings;coin-tree-growing", _Full = "buildings;coin-tree-full",
            _MinScale = new(0.75f), _SfxHarvest = "sfx/currency/coin_big",
        }));
        // The button is made inside the initializer, before the tree exists, so its handler can be
        // added only now. It is added directly and not through Calls, which would play the usual
        // button sound too.
        tree._Button._OnClick.Add(tree.OnPressed);
        cell._CellElements.Add(tree);
    }

    public static void CoinFlower(KroxyParkCell cell, float x, float y)
    {
        var root = Cells.Spot(cell.Object, "CoinFlower", x, y);
        // Sits on the spot itself, so the open flower and the bud sway alike.
        root.Add<Sway>();
        var flower = root.Add(Economy.Fill(new KroxyParkCellObject_FlowerCoin
        {
            _Root = Put(root, "buildings;coin-flower-open", 0, 0, scale: 0.8f),
            _Bud = Put(root, "buildings;coin-flower-closed", 0, 0, scale: 0.8f).Answering("ID_MENTOR_FLOWER_ASLEEP"),
            _SfxHarvest = "sfx/currency/coin_big",
        }));
        // Pressing the open flower harvests, while the bud answers with the mentor's line. Both
        // lie at the same point and neither is hidden here.
        Cells.Button(flower._Root)._OnClick.Add(flower.OnPressed);
        cell._CellElements.Add(flower);
    }
}
