using static Kroxy.Content.Cells;
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>Furnishes a cell that is no cage: houses, the doors among them, and what grows and stands around them.</summary>
public static class Houses
{
    static readonly TextStyle Painted = Styles.Body with { Size = 21 };

    /// <summary>A cell with a lawn on it.</summary>
    public static T Garden<T>(SceneObject root, T cell, string lawn = GardenGround) where T : KroxyParkCell
    {
        Lawn(root, lawn);
        CellSlots.Garden(Cell(root, cell));
        return cell;
    }

    extension(KroxyParkCell cell)
    {
        public SceneObject Thing(string picture, float x, float y, float scale = 1) => Stand(cell.Object, picture, x, y, scale);

        public void Plant(int kind, float x, float y, float scale = 1) =>
            cell.Thing($"cage;decor{kind}", x, y, scale).Add(new Sway { Degrees = 2, Period = 4 + kind % 3 });

        /// <summary>A butterfly that flits about over a point of the lawn.</summary>
        public void Butterfly(float x, float y) => Spot(cell.Object, "Air", 0, y).AddButterfly(x, 0.7f);

        /// <summary>A paved way from the path up to a house.</summary>
        public void Drive(float x, float length, float width = 0.7f) =>
            Put(Layer(cell.Object, "Drive", SortingLayers.Ground, order: 1).Dusky(), "path;drive", x, 0)
                .Transform.Scale = new(width, length / 3.4f);

        /// <summary>Fills the left (-1) or right (1) back corner of the lawn with something tall and something low.</summary>
        public void Grove(int side, string tall, string low)
        {
            cell.Thing(tall, 2.35f * side, 3.6f, scale: 1.1f);
            cell.Thing(low, 1.25f * side, 3.9f, scale: 0.8f);
        }

        /// <summary>Lays out a plot at the back, at the end of its drive, and one in front on the other side.</summary>
        public (Vector2 Back, Vector2 Front) TwoPlots(int backOn)
        {
            cell.Drive(1.25f * backOn, length: 2.7f, width: 0.55f);
            cell.Thing("path;flowerbed", 2.6f * backOn, 1.7f, scale: 0.62f);
            cell.Butterfly(3 * backOn, 1.5f);
            cell.Butterfly(-1.6f * backOn, 3.4f);
            cell.Thing("path;lamp", 2.35f * backOn, -0.25f, scale: 0.9f);
            cell.Hideouts(easyOn: backOn, hardOn: backOn);
            return (new(1.1f * backOn, 2.6f), new(-1.35f * backOn, 0.5f));
        }

        /// <summary>A house that is entered by a tap, with its rules and with its name on a board before it.</summary>
        public SceneObject Door(
            Place place, string picture, Vector2 plot, float scale, KroxyParkCellObject rules, Action entered)
        {
            var house = Spot(cell.Object, $"Door{place}", plot.X, plot.Y);
            house.Add<SortingGroup>();
            var bounds = Put(house, picture, 0, 0, scale).Get<SpriteRenderer>()!.Bounds * scale;
            Board(house, Screens.TitleOf(place), 0, -0.32f);
            Doorway(house, new(bounds.Center.X - bounds.Width / 2, -0.4f, bounds.Width, bounds.Height + 0.3f), entered);
            cell._CellElements.Add(house.Add(rules));
            return house;
        }
    }

    public static void AddButterfly(this SceneObject parent, float x, float y)
    {
        var butterfly = parent.Add("Butterfly").At(x, y);
        butterfly.Add(new Bob { Reach = new(0.45f, 0), Period = 7 + x });
        butterfly.Add(new Bob { Reach = new(0, 0.15f), Period = 2.3f });
        butterfly.Add(new Puppet
        {
            Figure = "workshop;butterfly", Motion = "workshop", DefaultClip = "butterfly_fly", PixelsPerUnit = 100,
        });
    }

    /// <summary>A wooden board on two posts.</summary>
    public static SceneObject Board(SceneObject parent, Words words, float x, float y)
    {
        var board = parent.Add("Board").At(x, y).Scaled(0.01f);
        board.AddPicture("Wood", "map;sign").Sized(350, 130).Scaled(0.56f).At(0, 30);
        board.AddLabel("Name", words, Painted).At(0, 41).Sized(160, 32).MinSize = Labels.SmallestInWorld;
        return board;
    }
}
