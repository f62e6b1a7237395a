/*
 * Builds both shell halves and the clip that opens them, and hands them to a DinoShells component.
 */
namespace Kroxy.Content;

/// <summary>The two halves of a hatchling's egg: the lid flies off and the cup tips over.</summary>
static class EggShells
{
    /// <summary>
    /// Middle is the height at which both halves start, and Seconds the moment the fade ends and
    /// the shells are hidden.
    /// </summary>
    const float Middle = 0.5f, Seconds = 1.1f;

    public static DinoShells Add(SceneObject top)
    {
        var (cup, lid) = (Half(top, "eggs;plain_front"), Half(top, "eggs;plain_top"));
        var shells = top.Add(new DinoShells { _Colors = Shared.Colors, _SfxCrack = "sfx/dinos/egg_crack" });
        // The lid stays still until 0.08 and the cup until 0.25, so the lid leaves first. The
        // group sits on top itself, so the fade covers everything below it.
        var burst = new Clip("Burst")
            .Move(lid, (0, 0, Middle), (0.08f, 0, Middle), (0.3f, 0.35f, 1.45f), (0.5f, 0.65f, 1.4f), (0.9f, 1.05f, 0.35f))
            .Turn(lid, (0.08f, 0), (0.9f, -170))
            .Move(cup, (0.25f, 0, Middle), (0.6f, -0.55f, 0.42f), (0.9f, -0.7f, 0.42f))
            .Turn(cup, (0.25f, 0), (0.6f, 65), (0.9f, 85))
            .Fade(top.Add<Group>(), (0.85f, 1), (Seconds, 0))
            .At(Seconds, () => shells.SetShellsVisible(false));
        shells._Burst = top.Add(new ClipPlayer { DefaultClip = burst }.Add(burst));
        return shells;
    }

    /// <summary>
    /// The renderer starts disabled, so a half stays unseen until it is switched on.
    /// </summary>
    static SceneObject Half(SceneObject top, Sprite picture) =>
        top.Add(picture.Name).Add(new SpriteRenderer { Sprite = picture, PixelsPerUnit = 200, Enabled = false }).Object;
}
