namespace Kroxy.Content;

/// <summary>Builds the view at the head of a dialog: a place, on whose ground people, dinosaurs and things stand.</summary>
public static class Dioramas
{
    const float Ground = 26;

    extension(SceneObject body)
    {
        /// <summary>A card at the head of the body with a view of one of the "places": "park", "evening", "hall", "shop".</summary>
        public SceneObject AddDiorama(string place, float height = Dialogs.EmblemRoom) =>
            body.AddCard("Diorama", Cards.Width(), height).Pin(Anchor.Top, 0, 6).AddScenery("View").AddPlace(place);
    }

    /// <summary>All stand at so many pixels from the view's middle, and look towards it.</summary>
    extension(SceneObject view)
    {
        public SceneObject AddPlace(string place)
        {
            view.AddPicture("Place", $"places;{place}").Pin(Anchor.Bottom);
            return view;
        }

        /// <summary>A child is about 185 high; grown-ups need to be smaller than they are.</summary>
        public Puppet AddPerson(string figure, float x, string clip = "wave", float scale = 1)
        {
            var person = view.Stand("Person", x, width: 100 * scale).Add("Figure").Sized(0).At(0, 0);
            person.Transform.Scale = new(x < 0 ? -scale : scale, scale);
            return person.Add(new Puppet { Figure = $"people;{figure}", Motion = "people", PixelsPerUnit = 1 }).Passes(clip);
        }

        public DinoFigure AddDino(eDinoID species, int level, float x, float height, string clip = "idle")
        {
            var figure = DinoFigure.Make(Shared.Gameplay.GetDino(species)!, level, view.Stand("Dinosaur", x, width: height))!;
            figure.Scaled(height / figure.Bounds.Height).FacesRight = x < 0;
            figure._Puppet.Passes(clip);
            return figure;
        }

        /// <summary>A picture as large as fits into a square.</summary>
        public Image AddThing(string name, Sprite? picture, float x, float size) =>
            view.Stand(name, x, size).Add("Picture").Sized(size).Pin(Anchor.Bottom, 0, -8)
                .Add(new Image { Sprite = picture, KeepAspect = true, Lie = Anchor.Bottom });

        SceneObject Stand(string name, float x, float width)
        {
            var feet = view.Add(name).Sized(0).At(Anchor.Bottom, x, Ground);
            feet.AddPicture("Shadow", "effects;shadow").Sized(width, width * 0.2f);
            return feet;
        }
    }

    /// <summary>Lets a figure go on with a clip, or do it now and then if it is one that ends.</summary>
    static Puppet Passes(this Puppet figure, string clip)
    {
        bool ends = clip is "wave" or "point" or "jump_joy" or "happy" or "roar" or "ready";
        (figure.DefaultClip, figure.UnscaledTime) = (ends ? "idle" : clip, true);
        if (ends) figure.Object.Add(new Pastime { _Figure = figure, _Clip = clip });
        return figure;
    }

    sealed class Pastime : Component
    {
        public Puppet _Figure = null!;
        public string _Clip = "";

        protected override void OnShown() => StartRoutine(Pass());

        IEnumerator<Wait> Pass()
        {
            for (; ; )
            {
                yield return Wait.UnscaledSeconds(Dice.Range(0.3f, 1.5f));
                _Figure.PlayOnce(_Clip);
                yield return Wait.UnscaledSeconds(Dice.Range(3f, 5f));
            }
        }
    }
}
