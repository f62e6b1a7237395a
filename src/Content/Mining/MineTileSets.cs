/*
 * Lays the four tile layers of a mine under one object and tells MineTiles where the pictures of a
 * theme come from. AddMineTiles makes the layers at once but loads no theme: it stores SetOf as a
 * function, which builds its picture names when called with a theme.
 */
namespace Kroxy.Content;

/// <summary>The earth of a mine in each of its themes.</summary>
public static class MineTileSets
{
    /// <summary>Finds lie between the two sortings: over the shadows, under the earth.</summary>
    public static MineTiles AddMineTiles(this SceneObject parent, Sorting shadow, Sorting ground)
    {
        var tiles = parent.Add("Tiles").Add<MineTiles>();
        tiles._Shadow = Layer("Shadow", shadow, size: 0.5f);
        tiles._Ground = Layer("Ground", ground, size: 0.5f);
        // Wall and outer rock use tiles of a whole unit, twice as wide as those of shadow and
        // ground.
        tiles._Wall = Layer("Wall", ground, size: 1);
        tiles._Outer = Layer("Outer rock", ground, size: 1);
        (tiles._Wall.Alpha, tiles._Outer.Alpha) = (0.4f, 0.55f);
        tiles._SetOfTheme = SetOf;
        return tiles;

        TileLayer Layer(string name, Sorting sorting, float size)
        {
            var layer = tiles.Object.Add(name).Add<TileLayer>();
            (layer.Object.Sorting, layer.TileSize) = (sorting, size);
            return layer;
        }
    }

    static MineTiles.Set SetOf(string theme) =>
        new(Rims(theme, "wall"), Rims(theme, "wall", look: "b"), Rims(theme, "shadow"), $"mine;{theme}_hard");

    /// <summary>
    /// The place in the array is the rim number, so the order matters. For a theme "t", part "wall"
    /// and look "b", rim 3 becomes "mine;t_wall_3b".
    /// </summary>
    static Sprite[] Rims(string theme, string part, string look = "") =>
        [.. Enumerable.Range(0, MineRims.Count).Select(rim => Pictures.Get($"mine;{theme}_{part}_{rim}{look}"))];
}
