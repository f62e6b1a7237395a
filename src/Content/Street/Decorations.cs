/*
 * Registers a model for each look in the table and builds the spots in the park where a look is
 * shown. Register ties the two together through a path: the models are stored under Folder by row
 * id, and the look's data gets a path in the same folder. Decoration sets up an empty model
 * holder, a swap effect and a button for one spot.
 */
namespace Kroxy.Content;

/// <summary>The things whose look the player chooses, and a model for every look.</summary>
static class Decorations
{
    const string Folder = "Looks";

    public static void Register()
    {
        foreach (var row in Tables.RowsOf(typeof(ObjectSelectableTypeData)))
            Resources.Register(Folder, new Template(row.Id, model => Model(model, row.Id, row.Note("_ResourceMiniature"))));
        // The row gate_logs is registered in Looks under its id, so a look's AssetName has to
        // equal that id for the path to lead there.
        Economy.Finish<ObjectSelectableTypeData>(look => look._ResourceObjectPath = $"{Folder}/{look.AssetName}");
    }

    /// <summary>A decoration that chooses from the list of this id, which is also its name in the save.</summary>
    public static ObjectSelectableType Decoration(this KroxyParkCell cell, string id, string name, float x, float y)
    {
        var root = Cells.Spot(cell.Object, name, x, y);
        var swap = root.AddSwap(Effects.LookSwitch, "sfx/park/booth_build", effectHeight: id == "gate" ? 2 : 0.4f);
        var model = swap.Object.Add("Model");
        var button = Cells.Button(root, Rect.Around(default, Vector2.One));
        var decoration = root.Add(new ObjectSelectableType
        {
            _Id = id,
            _AllTypes = Economy.Named<ObjectSelectableTypeDataContainer>(id),
            _Root = model,
            _Switch = swap,
            _Group = root.Add<SortingGroup>(),
            _Collider = (BoxCollider)button._Collider,
            _SelectionMarker = swap.Object.Add("Glow").Add(new Group { Additive = true }).Object.Add<SpriteRenderer>(),
        });
        // Wired last, because the decoration needs the button's collider before the button can
        // call the decoration.
        button.Calls(decoration.EvObjectPressed);
        return decoration;
    }

    static void Model(SceneObject model, string id, Sprite picture)
    {
        model.Add(new SpriteRenderer { Sprite = picture });
        switch (id)
        {
            case "gate_ruined": Overgrow(model); break;
            case "gate_logs": Name(model, height: 2.74f, width: 290); break;
            case "gate_temple": Name(model, height: 3.14f, width: 216); break;
            case "gate_palace": Name(model, height: 2.47f, width: 204); break;
            case "gate_giant": break;
            // The gates listed above keep their size; a new gate without a case would be scaled
            // here. A picture 300 wide gets 0.45, one of 120 by 90 the limit of 0.85, and one of
            // 90 by 80 grows by 1.45.
            default: model.Scaled(ScaleOf(picture.Size)); break;
        }
    }

    /// <summary>Totems grow into statues; trees and carts shrink to fit their corner of the lawn.</summary>
    static float ScaleOf(Vector2 size) => size is { X: < 100, Y: < 100 } ? 1.45f : MathF.Min(0.85f, 135 / size.X);

    /// <summary>
    /// The letters follow the width of the board: 290 / 7 rounds to 41, 204 / 7 to 29.
    /// </summary>
    static void Name(SceneObject gate, float height, float width) =>
        gate.AddWorldLabel("Name", "ID_PARK_NAME", Styles.On(Hue.Yellow, MathF.Round(width / 7))).At(0, height).Sized(width, 56);

    static void Overgrow(SceneObject ruin)
    {
        Scenery.Put(ruin, "workshop;gate-weeds", 0, -2.1f);
        ruin.AddButterfly(0.96f, 3.55f);
        ruin.AddButterfly(2, -0.45f);
    }
}
