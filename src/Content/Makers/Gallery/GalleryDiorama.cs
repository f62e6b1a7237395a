/*
 * Builds the gallery's park page: a cage with dinosaurs, a fence with totems, visitors and a crate
 * of surprises. Unlike the other pages it lies in the world and not on a paper sheet, so it brings
 * its own camera. Build makes one layer for each depth and lets a helper fill it. Dino and Person
 * assemble a single figure with its shadow; after that, GalleryDino moves the dinosaurs and the
 * puppets play the visitors' clips.
 */
using static Kroxy.Content.Cells;
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The gallery's first page: a cage with a dinosaur of every family, visitors, and a crate of effects.</summary>
public static class GalleryDiorama
{
    /// <summary>The camera looks so much lower that the gallery's drawer hides nobody's feet.</summary>
    const float BehindDrawer = 0.5f;

    /// <summary>Builds the world and its camera below an object that is on no canvas.</summary>
    public static void Build(SceneObject world)
    {
        world.Add("Camera").Add<Camera>().Transform.LocalPosition = new(0, EyeHeight - BehindDrawer);
        Backdrop(world);
        Ground(Layer(world, "Ground", SortingLayers.Ground));
        Dinos(Layer(world, "Lawn", SortingLayers.Zoo));
        Fence(Layer(world, "Fence", SortingLayers.Fences));
        Visitors(Layer(world, "Path", SortingLayers.Visitors));
        Foreground(Layer(world, "Foreground", SortingLayers.Foreground));
    }

    static void Ground(SceneObject ground)
    {
        Put(ground, "cage;wall1", Left, 3.35f);
        Put(ground, "cage;lawn3", Left, 0);
        Put(ground, "path;paving", Left, 0);
        Put(ground, "cage;lair", -2.3f, 2.45f, 0.85f);
        Put(ground, "cage;decor1", -0.85f, 3.05f, 0.9f).Add<Sway>();
        Put(ground, "cage;decor3", 2.75f, 3, 0.9f).Add<Sway>();
    }

    static void Dinos(SceneObject lawn)
    {
        // A patch without height keeps its dinosaur walking along one line, here at 5.05.
        Dino(lawn, eDinoID.Dino8, level: 2, new(1.5f, 5.05f, 1, 0), scale: 0.85f);
        Dino(lawn, eDinoID.Dino50, level: 2, new(-1.4f, 5.05f, 1.2f, 0), scale: 0.75f);
        Dino(lawn, eDinoID.Dino2, level: 6, new(-0.4f, 2.15f, 0.5f, 0.3f), scale: 1.2f);
        // Dino returns the figure, so a hat, a direction or a special look can be added
        // afterwards.
        Dino(lawn, eDinoID.Dino7, level: 3, new(-2.35f, 2, 0.6f, 0.2f))._Decorations.SetDecoration(Piece("hat_straw"));
        Dino(lawn, eDinoID.Dino5, level: 2, new(0.9f, 1.2f, 0.5f, 0.5f));
        Dino(lawn, eDinoID.Dino1, level: 4, new(-1.85f, 0.85f, 0.55f, 0.2f), scale: 1.1f).FacesRight = true;
        Dino(lawn, eDinoID.Dino4, level: 1, new(2, 0.8f, 0.35f, 0.4f), scale: 0.8f);
        // The swimmer: its feet are 0.25 under water. The patch has no height because GalleryDino
        // sets the water line only when it is put down.
        Dino(lawn, eDinoID.Dino9, level: 1, new(1.6f, 2.75f, 0.35f, 0), scale: 0.85f, draught: 0.25f);

        var special = Dino(lawn, eDinoID.Dino3, level: 2, new(-0.4f, 0.75f, 0.6f, 0.3f));
        special.IsSpecial = true;
        // The aura hangs on the figure and so moves with it; it has to stay when its effect is
        // done.
        Effects.SpecialAura.Instantiate(special.Object).DestroyWhenDone = false;
    }

    static void Fence(SceneObject fence)
    {
        Row(fence, "path;kerb", Left, 0.05f, 1.3f, 5);
        Row(fence, "cage;fence", Left, 0, 1.3f, 5);
        // The posts stand at 0.65, half the 1.3 given to the fence rows, from -2.92 to -2.92 + 9 x
        // 0.65 = 2.93. The two kinds take turns.
        for (int i = 0; i < 10; i++) Put(fence, i % 2 == 0 ? "cage;fence-post" : "cage;fence-post2", -2.92f + 0.65f * i, 0);
        Put(fence, "cage;totem-stand", -0.9f, -0.14f, 0.7f);
        // The three totems stand 0.39 apart, with the middle one on the centre of the stand at
        // -0.9.
        Put(fence, "cage;totem1", -1.29f, 0, 0.7f);
        Put(fence, "cage;totem2", -0.9f, 0, 0.7f);
        Put(fence, "cage;totem-free", -0.51f, 0, 0.7f);
    }

    static void Visitors(SceneObject path)
    {
        Person(path, "visitor1_front", "watch", -2.5f, -0.85f, facesRight: true);
        Person(path, "child1", "watch", -1.75f, -0.95f, facesRight: true);
        Person(path, "child4", "dance_1", 1.45f, -0.9f, facesRight: false);
        Person(path, "visitor2_front", "talk", 2.3f, -0.85f, facesRight: false);

        var crate = Put(path, "buildings;gift4", 0.3f, -0.9f, 0.7f).Named("Surprises");
        path.AddWorldLabel("Hint", Words.Plain("Tap me!"), Styles.Caption).At(0.3f, -1.06f);
        crate.Add<Pulse>().Period = 1.4f;
        // The box is taken from the picture as it is now, so the sprite must be in place first.
        crate.Add(new BoxCollider { Box = crate.Get<SpriteRenderer>()!.Bounds });
        crate.Add(new GallerySurprises { _Stage = new(0, 2.6f) });
    }

    static void Foreground(SceneObject front)
    {
        // The periods of 5 and 6 keep the two bunches of leaves from swaying in step.
        Put(front, "backdrop;leaves-left", -3.2f, -1.85f, 0.65f).Add(new Sway { Degrees = 1.5f, Period = 5 });
        Put(front, "backdrop;leaves-right", 3.2f, -1.85f, 0.65f).Add(new Sway { Degrees = 1.5f, Period = 6 });
        var treetops = ParticleShape.Box(7, 1) with { Position = new(-1, 6) };
        Effects.Stream(front.Add("Falling leaves"), Particles.Leaves, 0.5f, treetops).HeadStart = 6;
    }

    static DinosaurDecorationSO Piece(string id) => Economy.Named<DinosaurDecorationSO>(id);

    /// <summary>
    /// Builds a dinosaur on a plain parent that marks its feet. Only the figure is scaled, so the
    /// patch, the position and the shadow stay in the lawn's own measures. The figure's box and the
    /// shadow need its bounds, so the figure is made before them.
    /// </summary>
    static DinoFigure Dino(SceneObject lawn, eDinoID id, int level, Rect patch, float scale = 1, float draught = 0)
    {
        var dino = lawn.Add(id.ToString());
        dino.Sorting = new(SortingLayers.Zoo, ByHeight: true);
        dino.Transform.LocalPosition = patch.Center;
        // GalleryDino takes this group for granted when it lifts the dinosaur to the front.
        dino.Add<SortingGroup>();

        var shadow = Put(dino, "effects;shadow", 0, 0);
        var figure = DinoFigure.Make(Shared.Gameplay.GetDino(id)!, level, dino.Add("Root"))!;
        figure.Transform.Scale = new(scale);
        // Unscaled bounds are right here, because the collider sits on the figure and is scaled
        // with it.
        figure.Object.Add(new BoxCollider { Box = figure.Bounds });
        // The shadow is not below the figure, so the scale has to be worked in. Bounds 2 wide at a
        // scale of 0.85 give 2 x 0.85 x 0.65 = 1.105 across and 0.5 + 2 x 0.25 = 1 in height.
        shadow.Transform.Scale = new(figure.Bounds.Width * scale * 0.65f, 0.5f + figure.Bounds.Width * 0.25f);
        dino.Add(new GalleryDino { _Figure = figure, _Shadow = shadow, _Patch = patch, _Draught = draught });
        return figure;
    }

    static void Person(SceneObject path, string picture, string clip, float x, float y, bool facesRight)
    {
        Put(path, "effects;shadow", x, y, 0.5f);
        var person = path.Add(picture).At(x, y);
        // The pictures look to the left, so facing right means mirroring them. The shadow is a
        // separate object and is not flipped.
        person.Transform.Scale = new(facesRight ? -1 : 1, 1);
        person.Add(new Puppet { Figure = $"people;{picture}", Motion = "people", DefaultClip = clip });
    }
}
