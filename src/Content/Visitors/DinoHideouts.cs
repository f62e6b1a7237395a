/*
 * Builds two templates of a hiding dinosaur with one method, whose hard flag picks the bush, its
 * scale, the eyes and the area of the collider.
 */
namespace Kroxy.Content;

/// <summary>The bushes behind which a dinosaur hides: a thin one that it looks over, and a thick one that has eyes.</summary>
static class DinoHideouts
{
    public static readonly Template<KroxyParkCellObject_HidingDino>
        Easy = Bush("easy", hard: false), Hard = Bush("hard", hard: true);

    static Template<KroxyParkCellObject_HidingDino> Bush(string kind, bool hard) => new("HidingDino", root =>
    {
        root.Add<SortingGroup>();
        var dino = root.Add("Dino");
        dino.Add(new Bob { Reach = new(0, 0.1f), Period = 2.6f });
        var bush = Scenery.Put(root, $"cage;bush-{kind}", 0, 0, hard ? 0.75f : 1);
        // The sprite's bounds don't include the scale of the bush, so they are multiplied by it to
        // fit the collider to what is drawn.
        var leaves = bush.Get<SpriteRenderer>()!.Bounds * bush.Transform.Scale.X;
        var rustle = new Clip("Rustle", 3).Looping().Turn(bush, (0, 0), (0.1f, 3), (0.25f, -3), (0.4f, 2), (0.55f, 0));
        if (hard)
        {
            var eyes = bush.Add("Eyes").At(-0.2f, 0.75f);
            eyes.Add(new SpriteRenderer { Sprite = "cage;bush-eyes" });
            // The blink squashes the eyes to a tenth at 1.7 seconds, in the still part of the
            // three-second loop after the leaves settle at 0.55.
            rustle.Stretch(eyes, (1.6f, 1, 1), (1.7f, 1, 0.1f), (1.8f, 1, 1));
        }
        root.Plays(rustle);

        var room = new Rect(-0.95f, 0.2f, 1.9f, 1.55f);
        root.Add(new KroxyParkCellObject_HidingDino
        {
            _HardMode = hard, _DinoRoot = dino.Transform, _Room = room, _InOut = root.AddInOut(0.5f).Fades(Curve.Linear),
            _Collider = root.Add(new BoxCollider { Box = hard ? leaves : leaves.Union(room) }),
            _FX = Effects.NewDino, _SfxFound = "sfx/digsite/find_item",
        });
    });
}
