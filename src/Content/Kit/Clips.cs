namespace Kroxy.Content;

/// <summary>Builds what moves by itself, and has pictures ready that show only later.</summary>
public static class Clips
{
    extension(SceneObject piece)
    {
        /// <summary>Plays a clip from its beginning whenever the piece is shown.</summary>
        public ClipPlayer Plays(Clip clip, bool unscaledTime = false) =>
            piece.Add(new ClipPlayer { PlayOnShow = true, UnscaledTime = unscaledTime }.Add(clip));

        /// <summary>Played, it rattles the piece: the answer to a click from which nothing can come yet.</summary>
        public ClipPlayer Rattles(float degrees) => piece.Add(new ClipPlayer { UnscaledTime = true })
            .Add(new Clip("Rattle").Turn(piece, (0, 0), (0.08f, degrees), (0.2f, -degrees), (0.32f, degrees / 2), (0.45f, 0)));

        /// <summary>Has these pictures painted with the scene, so that each is there the moment it is needed.</summary>
        public void AddSpares(IEnumerable<Sprite> sprites) =>
            piece.Add("Spares", active: false).Add<Image>().Spares.AddRange(sprites);
    }

    /// <summary>The pictures whose names end in 1, 2, 3 and so on.</summary>
    public static Sprite[] Numbered(string family, int count) =>
        [.. Enumerable.Range(1, count).Select(number => Pictures.Get($"{family}{number}"))];

    /// <summary>Shows numbered pictures in turn, for ever, each for so many seconds.</summary>
    public static ClipPlayer Flickers(this SpriteRenderer picture, string family, int frames, float seconds) =>
        picture.Object.Plays(new Clip(family, frames * seconds).Looping()
            .Frames(picture, [.. Numbered(family, frames).Select((frame, index) => (index * seconds, frame))]));
}
