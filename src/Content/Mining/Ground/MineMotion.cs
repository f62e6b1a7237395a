namespace Kroxy.Content;

/// <summary>How cells and things move on the spot. Clips cut one another off, so each sets the whole pose.</summary>
static class MineMotion
{
    static readonly Color Hot = new(1, 0.45f, 0.35f);

    /// <summary>The body gives a little under every thrust of the shovel.</summary>
    public static Clip Dug(SceneObject body) => Upright("Dig", body).Looping()
        .Stretch(body, (0, 1, 1), (0.1f, 1, 1), (0.15f, 1.03f, 0.93f), (0.3f, 1, 1))
        .Turn(body, (0.1f, 0), (0.16f, -2), (0.24f, 1), (0.3f, 0));

    public static Clip Trembling(SceneObject body) => Upright("Tremble", body)
        .Turn(body, [.. Shudder(0.75f).Select(key => (key.Time, 6 * key.Side))])
        .Move(body, [.. Shudder(0.75f).Select(key => (key.Time, -0.025f * key.Side, 0f))]);

    public static Clip Falling(SceneObject body) => Upright("Fall", body).Stretch(body, (0, 1, 1), (0.45f, 0.94f, 1.07f));

    public static Clip Landing(SceneObject body) => Upright("Land", body)
        .Stretch(body, (0, 1, 1), (0.06f, 1.14f, 0.82f), (0.17f, 0.97f, 1.04f), (0.28f, 1, 1))
        .Move(body, (0, 0, 0), (0.06f, 0, -0.09f), (0.17f, 0, 0.05f), (0.28f, 0, 0));

    public static Clip Rolling(SceneObject body, string name, float turn) =>
        Upright(name, body).Turn(body, (0, 0), (0.14f, 32 * turn), (0.25f, 0));

    public static Clip Flapping(SceneObject body) =>
        Upright("Rise", body).Looping().Stretch(body, (0, 1, 1), (0.06f, 0.75f, 1.1f), (0.12f, 1, 1));

    public static Clip Pouring(SceneObject body) =>
        Upright("Fall", body).Looping().Stretch(body, (0, 0.92f, 1.05f), (0.2f, 0.8f, 1.15f), (0.4f, 0.92f, 1.05f));

    public static Clip Swelling(SceneObject body) => new Clip("Appear").Scale(body, (0, 0.35f), (0.5f, 1)).Eased(Curve.EaseOut);

    /// <summary>The stick shakes, swells and reddens as its fuse burns down.</summary>
    public static Clip Fizzing(SpriteRenderer picture, float seconds) => Upright("Dig", picture.Object)
        .Turn(picture.Object, [.. Shudder(seconds).Select(key => (key.Time, 9 * key.Side))])
        .Scale(picture.Object, (0, 1), (seconds, 1.3f)).Eased(Curve.EaseIn)
        .Tint(picture, (seconds / 2, Color.White), (seconds, Hot));

    /// <summary>The last moment before a blast: it swells, and a light breaks out of it.</summary>
    public static Clip Armed(SceneObject body)
    {
        var heat = body.Add("Heat", active: false);
        heat.Add(new SpriteRenderer { Sprite = "effects;glow", Centered = true });
        return Upright("Armed", body).Active(heat, (0, true))
            .Scale(body, (0, 1), (0.08f, 1.22f), (0.16f, 1.05f), (0.3f, 1.3f))
            .Scale(heat, (0, 0.5f), (0.08f, 1.1f), (0.16f, 0.6f), (0.3f, 1.3f));
    }

    /// <summary>A blast has just missed it.</summary>
    public static Clip Rattling(SceneObject body) => Upright("Rattle", body)
        .Scale(body, (0, 1), (0.07f, 0.86f), (0.2f, 1.04f), (0.32f, 1))
        .Turn(body, (0, 0), (0.07f, 7), (0.16f, -4), (0.25f, 2), (0.32f, 0));

    public static Clip Sloshing(SceneObject body, string name, float lean) => Upright(name, body)
        .Stretch(body, (0, 1, 1), (0.12f, 1.25f, 0.72f), (0.25f, 1, 1))
        .Move(body, (0, 0, 0), (0.12f, 0, -0.13f), (0.25f, 0, 0))
        .Turn(body, (0, 0), (0.12f, 8 * lean), (0.25f, 0));

    static Clip Upright(string name, SceneObject body) =>
        new Clip(name).Move(body, (0, 0, 0)).Turn(body, (0, 0)).Scale(body, (0, 1));

    /// <summary>From side to side, ever wider, and back to the middle.</summary>
    static IEnumerable<(float Time, float Side)> Shudder(float seconds)
    {
        int swings = Maths.Round(seconds / 0.055f);
        for (int i = 0; i <= swings; i++)
            yield return (seconds * i / swings, i == 0 || i == swings ? 0 : (i % 2 * 2 - 1) * (0.3f + 0.7f * i / swings));
    }
}
