using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>A cave that leads to the dress room: it wears a hat, somebody peeps out, and it lights up for a guest.</summary>
static class Lairs
{
    static readonly AnimatorController Moods =
        new AnimatorController().State("Peep").State("Invite").Switch("Peep", "Invite", "Open");

    /// <summary>The lair covers the plain cave that stands there until the dress room is unlocked.</summary>
    public static SceneObject Add(KroxyParkCell_Cage cage, string cave, Vector2 place, float scale)
    {
        var lair = cage._DressRoom = Cells.Stand(cage.Object, cave, place.X, place.Y, scale).Named("Lair");
        var bounds = lair.Get<SpriteRenderer>()!.Bounds;
        var eyes = Put(lair, "cage;lair-eyes", 0, 0).Get<SpriteRenderer>()!;
        var light = Put(lair, "effects;glow", 0, 0.5f, 1.3f).Get<SpriteRenderer>()!.Tinted(Color.Rgb(0xffe27a).WithAlpha(0));
        Houses.Board(lair, "ID_HOME_LAIR", 0, -0.3f).Transform.Scale /= scale;   // as large as all others
        var sign = lair.Add("HatStand").At(0.15f, bounds.Top - 0.05f);
        var hat = Put(sign, "icons;hat", 0, 0, 0.6f);
        hat.Get<SpriteRenderer>()!.Centered = true;

        var door = lair.Add(new KroxyParkButton
        {
            _Collider = lair.Add(new BoxCollider { Box = Rect.Between(new(-1.2f, 0), new(1.2f, bounds.Top + 0.25f)) }),
            _AnimationOnPointerDown = Cells.Press(sign),
        });
        door._OnClick.Add(() => KroxySfxManager.PlayOnceSfx("sfx/dinos/lair_open"));
        lair.Add(new ClipPlayer()
            .Add(new Clip("Peep").Looping()
                .Fade(eyes, (0, 1), (3.4f, 1), (3.5f, 0), (3.65f, 1), (6, 1))
                .Fade(light, (0, 0))
                .Turn(hat, (0, -14))
                .Scale(hat, (0, 0.6f)))
            .Add(new Clip("Invite").Looping()
                .Fade(eyes, (0, 0))
                .Fade(light, (0, 0.7f), (0.3f, 1), (0.6f, 0.7f))
                .Turn(hat, (0, -14), (0.3f, 10), (0.6f, -14))
                .Scale(hat, (0, 0.75f))));
        cage._DressRoomAnimator = lair.Add(new Animator { Controller = Moods });
        return lair;
    }
}
