/*
 * Describes four ready-made cells as templates: three food booths from one recipe, and the empty
 * plot. A template holds a lambda that furnishes the root it is given, so creating these fields
 * builds no scenery yet. Register stores all four under "Cells" and gives each special cage's
 * settings the booth that fits its asset name.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The cells between and after the cages: food booths and the empty plot.</summary>
public static class RoadsideCells
{
    public static readonly Template<KroxyParkCell_CageSpecial>
        Popcorn = FoodBooth("CellPopcorn", "popcorn"),
        IceCream = FoodBooth("CellIceCream", "icecream"),
        Burger = FoodBooth("CellBurger", "burger");

    public static readonly Template<KroxyParkCell> EmptyPlot = new("CellEmpty", root =>
    {
        var cell = Houses.Garden(root, new KroxyParkCell(), Cells.SiteGround);
        cell.Thing("buildings;plot", 0, 1.3f).Answering("ID_MENTOR_EMPTY_PLOT");
        cell.Thing("buildings;rock2-whole", -2.1f, 2.7f).Answering();
        cell.Thing("buildings;rock1-whole", 1.9f, 2.85f, 0.9f).Answering();
        cell.Thing("buildings;rock3-whole", -1.8f, 0.3f, 0.85f).Answering();
        cell.Thing("cage;decor10", 2.1f, 0.45f);
        cell.Plant(5, 0.3f, 3.15f, 0.8f);

        // The view can be dragged a little beyond the end of the row.
        var beyond = root.Add("Beyond").At(Cells.Width, 0);
        // Repeats the ground and the path one cell width further on, with the same ground as the
        // plot so that no seam shows.
        Cells.Lawn(beyond, Cells.SiteGround);
        Cells.Path(beyond);
    });

    public static void Register()
    {
        // The cast gives the list a common element type, as the booths and the plot are templates
        // of different cells.
        foreach (var cell in (Template[])[Popcorn, IceCream, Burger, EmptyPlot]) Resources.Register("Cells", cell);
        // Burger is the fallback: an asset name other than "popcorn" or "icecream" gets it too,
        // without an error.
        Economy.Finish<KroxyCageSpecialSettingsSO>(special => special._CageSpecialTemplate = special.AssetName switch
        {
            "popcorn" => Popcorn,
            "icecream" => IceCream,
            _ => Burger,
        });
    }

    static Template<KroxyParkCell_CageSpecial> FoodBooth(string name, string food) => new(name, root =>
    {
        var cell = Houses.Garden(root, new KroxyParkCell_CageSpecial());
        cell.Drive(0, 1.6f, width: 0.8f);
        // The booth is pictured at level 2 whatever the food, for example "buildings;burger2".
        var booth = cell.Thing($"buildings;{food}2", 0, 1.35f, 1.2f).OpeningLater();
        // Groups the booth with the portions added below, so that they are sorted among the
        // scenery as one thing.
        booth.Add<SortingGroup>();
        // Three portions at -0.38, 0 and 0.38, the places FoodBoothCells gives a booth of level 2;
        // popcorn is drawn smaller than the others.
        for (int i = -1; i <= 1; i++) Put(booth, $"buildings;food-{food}", 0.38f * i, 0.84f, food == "popcorn" ? 0.6f : 0.8f);
        cell.Plant(3, -2.4f, 2.9f, 1.1f);
        cell.Plant(1, 2.4f, 2.9f);
        cell.Thing("path;flowerbed", -2.2f, 1.1f, 0.8f);
        cell.Thing("path;flowerbed", 2.2f, 1.1f, 0.8f);
        cell.Thing("path;bench", -2.05f, -0.3f, 0.85f);
        cell.Thing("path;bin", 1.9f, -0.3f, 0.8f);
        cell.Thing("path;lamp", 2.7f, -0.3f);
    });
}
