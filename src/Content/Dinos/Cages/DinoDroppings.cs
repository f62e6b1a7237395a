using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The heaps that dinosaurs leave, and the bin that is hungry for them.</summary>
static class DinoDroppings
{
    public static readonly Template Plain = new("Poo", root => Heap(root, new KroxyParkCageItem_Poo(), "poo", "coin_poo"));

    public static readonly Template Golden = new("GoldenPoo", root =>
    {
        var heap = Heap(root, new KroxyParkCageItem_PooEpic(), "poo-gold", "gem");
        Effects.Stream(heap._ItemRoot.Object.Add("Sparkles").At(0, 0.3f), Particles.Sparkles, 3, ParticleShape.Disc(0.3f));
    });

    static readonly AnimatorController Appetite = new AnimatorController()
        .State("Shut").State("Open").State("Gulp")
        .Go("Shut", "Open", When.On("Open")).Go("Open", "Gulp", When.Off("Open"))
        .Go("Gulp", "Open", When.On("Open")).Go("Gulp", "Shut", When.Ended);

    public static SceneObject Bin(KroxyParkCell_Cage cage, Vector2 place)
    {
        const float Size = 0.8f, Eager = 1;
        var bin = Cells.Stand(cage.Object, "cage;bin", place.X, place.Y, Size);
        var face = bin.Get<SpriteRenderer>()!;
        bin.Add<ClipPlayer>()
            .Add(new Clip("Shut", 0.1f).Frames(face, (0, "cage;bin")).Scale(bin, (0, Size)))
            .Add(new Clip("Open").Looping().Frames(face, (0, "cage;bin-open"))
                .Stretch(bin, (0, Eager, Eager), (0.2f, Eager * 0.95f, Eager * 1.08f), (0.4f, Eager, Eager)))
            .Add(new Clip("Gulp").Frames(face, (0, "cage;bin"))
                .Stretch(bin, (0, Eager, Eager), (0.1f, Eager, Size * 0.8f), (0.22f, Size * 0.9f, Eager), (0.35f, Size, Size)));
        cage._PooTrashAnimator = bin.Add(new Animator { Controller = Appetite });
        cage._PooTrash = cage.Object.Add("BinMouth").At(place.X, place.Y + 0.5f).Transform;
        return bin;
    }

    static T Heap<T>(SceneObject root, T heap, string picture, string reward) where T : KroxyParkCageItem_Poo
    {
        root.Sorting = new(SortingLayers.Zoo, ByHeight: true);
        root.Add(heap);
        (heap._Order, heap._Water, heap._WaterOffset) = (root.Add<SortingGroup>(), root.Add<Group>(), 2);
        (heap._Gameplay, heap._PooCoin) = (Shared.Gameplay, ParkDrops.Named(reward));
        heap._PooStages = [$"cage;{picture}1", $"cage;{picture}2", $"cage;{picture}3"];
        (heap._MinScale, heap._DeltaScale, heap._GrabbedHeight) = (1, 0.06f, 0.18f);
        (heap._SfxGrabbed, heap._SfxDropped, heap._GrabbedIconForHumans) = ("sfx/dinos/grab", "sfx/dinos/poo", "cage;poo2");

        var shadow = root.Add("Shadow");
        heap._ShadowSprite = shadow.Add(new SpriteRenderer { Sprite = "habitats;shadow", Centered = true, PixelsPerUnit = 240 });
        var body = Put(root, heap._PooStages[0].Name, 0, 0).Named("Heap");
        (heap._ItemRoot, heap._ItemSprite) = (body.Transform, body.Get<SpriteRenderer>()!);
        body.Add(new CircleCollider { Center = new(0, 0.22f), Radius = 0.36f });

        heap._ScaleControllerItem = body.Add(new ObjectInOutScaleFromTo { _ScaleCurve = Curve.Overshoot });
        heap._ScaleControllerShadow = shadow.Add<ObjectInOutScaleFromTo>();
        heap._ScaleGroup = root.Add(new ObjectInOutGroup { _TimeInOut = 0.4f })
            .Drives(heap._ScaleControllerItem).Drives(heap._ScaleControllerShadow);
        return heap;
    }
}
