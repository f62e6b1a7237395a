namespace Kroxy.Content;

/// <summary>The picture in the dialogs among friends: a lawn before the jungle, with people and presents on it.</summary>
static class Meadow
{
    public const float Height = 290;

    const float Ground = 26;

    extension(SceneObject body)
    {
        /// <summary>A card at the head of a dialog's body. Things stand on it by their distance from the middle.</summary>
        public SceneObject AddMeadow(float height = Height)
        {
            var view = body.AddCard("Picture", Cards.Width(), height).Pin(Anchor.Top, 0, 6).AddScenery("View");
            view.AddSheet("Sky", Palette.Sky);
            view.AddIcon("Jungle", "backdrop;jungle-near", 900).At(Anchor.Bottom, 0, 150);
            view.AddSheet("Lawn", Color.Rgb(0x8fcf5f)).Pin(Anchor.Bottom).Sized(Cards.Width(), 84);
            return view;
        }
    }

    extension(SceneObject view)
    {
        public Puppet AddPerson(string figure, float x, string clip = "wave") => view.Add("Person").At(Anchor.Bottom, x, Ground)
            .Add(new Puppet { Figure = figure, Motion = "people", DefaultClip = clip, PixelsPerUnit = 1 });

        public SceneObject AddGift(int paper, float x, float scale = 1) =>
            view.AddPicture($"Gift{paper}", $"buildings;gift{paper}").Pin(Anchor.Bottom, x, Ground - 12).Scaled(scale).Object;
    }
}
