/*
 * Makes the template of an egg lying in a park cell. The animator goes from "Laid" to "Wobble" by
 * itself, and its trigger leads to "Collect Egg" from any state; each state has a clip of the same
 * name in the ClipPlayer. A click on the circle goes to the egg object, and the last clip reports
 * back to it through onCollectAnimDone when nest and glow have shrunk to nothing.
 */
namespace Kroxy.Content;

/// <summary>An egg in its nest: it plops out, wobbles for attention, and leaps at the player when it is tapped.</summary>
static class CageEgg
{
    const float Size = 0.4f, CollectSeconds = 0.9f;

    /// <summary>
    /// These names must stay the same as those of the clips below, and "Collect Egg" is the name of
    /// the trigger too.
    /// </summary>
    static readonly AnimatorController Moves = new AnimatorController()
        .State("Laid").State("Wobble").State("Collect Egg")
        .Go(AnimatorController.Any, "Collect Egg", When.Trigger("Collect Egg")).Go("Laid", "Wobble", When.Ended);

    public static readonly Template<KroxyParkCellObject_Egg> Template = new("Egg", root =>
    {
        // Before the animals, or its mother would stand on it.
        root.Sorting = new(SortingLayers.Drops);
        var glow = Scenery.Put(root, "effects;rays", 0, 0.45f, scale: 0.4f);
        glow.Add(new Spin { Period = 8 });
        glow.Get<SpriteRenderer>()!.Color = Palette.Gold;

        var nest = Scenery.Put(root, "eggs;plain_nest", 0, 0.4f, Size);
        var egg = root.Add(new KroxyParkCellObject_Egg { _EggSprite = nest.Get<SpriteRenderer>()! });
        root.Add(new KroxyParkButton { _Collider = root.Add(new CircleCollider { Center = new(0, 0.45f), Radius = 0.55f }) })
            ._OnClick.Add(egg.onPointerClick);

        // The nest pops up to 0.48 before it settles at 0.4, the size from which the other two
        // clips start.
        root.Add<ClipPlayer>()
            .Add(new Clip("Laid").Scale(nest, (0, 0), (0.2f, Size * 1.2f), (0.35f, Size))
                .At(0.05f, () => KroxySfxManager.PlayOnceSfx("sfx/dinos/poo")))
            .Add(new Clip("Wobble", 1.8f).Looping().Scale(nest, (0, Size))
                .Turn(nest, (0, 0), (0.1f, 9), (0.25f, -9), (0.4f, 6), (0.55f, 0)))
            .Add(new Clip("Collect Egg")
                .Move(nest, (0, 0, 0.4f), (0.45f, 0, 1.5f)).Move(glow, (0, 0, 0.45f), (0.45f, 0, 1.55f))
                .Scale(nest, (0, Size), (0.4f, Size * 2), (0.65f, Size * 2.1f), (CollectSeconds, 0))
                .Scale(glow, (0, 0.4f), (0.4f, 1), (CollectSeconds, 0))
                .At(0.02f, () => KroxySfxManager.PlayOnceSfx("sfx/ui/unlock"))
                .At(CollectSeconds, egg.onCollectAnimDone));
        egg._Animator = root.Add(new Animator { Controller = Moves });
    });
}
